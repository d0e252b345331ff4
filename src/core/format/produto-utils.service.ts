import { Service } from '@angular/core';

interface ComObservacao {
  observacao?: string;
}

@Service()
export class ProdutoUtilsService {
  /** The customer's note on a product: that of its cart line, else the product's own. */
  getObservacao(
    produto?: (ComObservacao & { produto_id: number }) | null,
    produtosNoCarrinho?: Readonly<Partial<Record<number, ComObservacao>>> | null,
  ) {
    if (!produto) return '';
    return produtosNoCarrinho?.[produto.produto_id]?.observacao || produto.observacao || '';
  }
}
