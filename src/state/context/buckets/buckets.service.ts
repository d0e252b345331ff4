/*
 * Builds picture addresses from a bucket's address and a relative path, for products, payment
 * logos and saved cards. Combos and purchases pass their parts to the simpler methods. The records
 * that come in are left as they are, so objects from the store can be given.
 */
import { Service } from '@angular/core';
import type { Compra, CompraPagamento } from '@core/records/compra';
import type { CartaoSalvo, FormaPagamento } from '@core/records/pagamento';

const LOGOS = 'files/forma_pagamentos';

interface ComImagem {
  imagem?: string | null;
}

/** Copies of records whose relative picture paths have become addresses. */
@Service()
export class BucketsService {
  addBucketProduto<T extends ComImagem>(produto: T, bucket = ''): T {
    return { ...produto, imagem: produto.imagem && `${bucket}/${produto.imagem}` };
  }

  addBucketCombo<T extends { produtos: ComImagem[] }>(combo: T, bucket = ''): T {
    return {
      ...combo,
      produtos: combo.produtos.map((produto) => this.addBucketProduto(produto, bucket)),
    };
  }

  addBucketFormaPagamento<T extends Partial<Pick<FormaPagamento, 'logomarca'>>>(
    formaPagamento: T,
    bucket = '',
  ): T {
    const { logomarca } = formaPagamento;
    return { ...formaPagamento, logomarca: logomarca && `${bucket}/${LOGOS}/${logomarca}` };
  }

  addBucketCompraPagamento(compraPagamento: CompraPagamento, bucket = ''): CompraPagamento {
    const { forma_pagamento } = compraPagamento;
    const { logo } = forma_pagamento;
    return {
      ...compraPagamento,
      forma_pagamento: { ...forma_pagamento, logo: logo && `${bucket}/${LOGOS}/${logo}` },
    };
  }

  /**
   * Product pictures and logos have separate addresses. A purchase without `compra_pagamentos`
   * keeps it undefined.
   */
  addBucketCompra<T extends Compra>(compra: T, produtos?: string, logos?: string): T {
    return {
      ...compra,
      produtos: compra.produtos.map((produto) => this.addBucketProduto(produto, produtos)),
      compra_pagamentos: compra.compra_pagamentos?.map((linha) =>
        this.addBucketCompraPagamento(linha, logos),
      ),
    };
  }

  /** A saved card shows the logo of its brand. */
  addBucketCartao(cartao: CartaoSalvo, bucket = ''): CartaoSalvo {
    const { bandeira } = cartao;
    // The brand alone decides: 'elo' gives '/elo.png' after the folder, and without a brand
    // `logomarca` becomes undefined.
    return { ...cartao, logomarca: bandeira && `${bucket}/${LOGOS}/${bandeira}.png` };
  }
}
