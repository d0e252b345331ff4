import { Failure, Refusal } from '@core/failures/failure';
import { type Carrinho, CarrinhoItem } from '@core/records/carrinho';
import { complete } from '@core/records/shape';

/** The customer's cart at another centre, as a refusal describes it. */
export type CarrinhoEmOutroCd = Pick<Carrinho, 'carrinho_id'> &
  Partial<Pick<Carrinho, 'loja_autonoma' | 'centro_distribuicao_id' | 'itens'>>;

const campos = (value: unknown): Partial<CarrinhoEmOutroCd> & { error?: unknown } =>
  value && typeof value === 'object' ? value : {};

/** The cart that keeps the customer from having one here. It is in the answer or in its `error`. */
export function getCarrinhoEmOutroCd(failure: Failure): CarrinhoEmOutroCd | null {
  const body = campos(failure instanceof Refusal ? failure : failure.error);
  const { carrinho_id, loja_autonoma, centro_distribuicao_id, itens } = {
    ...body,
    ...campos(body.error),
  };
  if (!carrinho_id) return null;
  return {
    carrinho_id,
    loja_autonoma,
    centro_distribuicao_id,
    itens: itens && complete(itens, [CarrinhoItem]),
  };
}
