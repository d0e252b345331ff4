import type { Carrinho } from '@core/records/carrinho';

/** The branch sells only what costs more than its minimum. */
export const isCarrinhoValido = (carrinho?: Pick<Carrinho, 'preco' | 'valor_minimo'> | null) =>
  !!carrinho && carrinho.preco > carrinho.valor_minimo;
