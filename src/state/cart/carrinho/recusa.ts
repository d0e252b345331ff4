import { Failure, Refusal } from '@core/failures/failure';
import type { Carrinho } from '@core/records/carrinho';

/** The customer's cart at another store, as a refusal describes it. */
export type CarrinhoEmOutroCd = Pick<Carrinho, 'carrinho_id'> &
  Partial<Pick<Carrinho, 'loja_autonoma' | 'centro_distribuicao_id' | 'itens'>>;

interface Recusa extends Partial<CarrinhoEmOutroCd> {
  message?: string;
  /** The store takes no more items in one cart. */
  limiteCarrinho?: boolean;
}

const campos = (value: unknown): Recusa & { error?: unknown } =>
  value && typeof value === 'object' ? value : {};

/** Why the server refuses a change: it says so in the answer's body, in its `error`, or in both. */
export function getRecusa(failure: Failure): Recusa {
  const body = campos(failure instanceof Refusal ? failure : failure.error);
  return { ...body, ...campos(body.error) };
}

/** The cart that keeps the customer from having one here. */
export function getCarrinhoEmOutroCd(failure: Failure): CarrinhoEmOutroCd | null {
  const { carrinho_id, loja_autonoma, centro_distribuicao_id, itens } = getRecusa(failure);
  return carrinho_id ? { carrinho_id, loja_autonoma, centro_distribuicao_id, itens } : null;
}

/** Before the cart is asked for again when there was no answer. */
export const ESPERA = 2000;

/** No answer, or none that says whether the server has done what it was asked. */
export const semResposta = ({ status }: Failure) => status === 0 || status >= 500;
