import { inject, Service } from '@angular/core';
import type { Produto, SolicitacaoProduto } from '@core/records/produto';
import { CampanhaPatrocinadoService } from '@services/store/campanha-patrocinado.service';
import { ProdutoApiService } from '@services/store/produto-api.service';

/** What is done with products and leaves no state. */
@Service()
export class ProdutoFacade {
  private readonly api = inject(ProdutoApiService);
  private readonly campanhaPatrocinado = inject(CampanhaPatrocinadoService);

  /** Asks the branch to sell a product; the caller reads the answer's `success`. */
  solicitarProduto(filialId: number, solicitacao: SolicitacaoProduto) {
    return this.api.solicitarProduto(filialId, solicitacao);
  }

  /** Reports the sponsored ones among the products that a list has brought. */
  enviaImpressao(produtos: Produto[]) {
    this.campanhaPatrocinado.impressao(produtos);
  }
}
