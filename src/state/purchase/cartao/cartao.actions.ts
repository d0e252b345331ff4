/*
 * Declares the requests to read and to delete saved cards, each with a success and a failure,
 * which the effects answer and the reducer records.
 */
import type { Failure } from '@core/failures/failure';
import type { CartaoSalvo } from '@core/records/pagamento';
import { createAction, props } from '@ngrx/store';

const failure = props<{ error: Failure }>();
/**
 * The success repeats the id, so the reducer can drop the card without another read.
 */
const id = props<{ id: number }>();

export const CartaoActions = {
  getCartoes: createAction('[Pagamento/Page] Get Cartoes'),
  getCartoesSuccess: createAction(
    '[Cartoes/WS] Get Cartoes Success',
    props<{ cartoes: CartaoSalvo[] }>(),
  ),
  getCartoesFailure: createAction('[Cartoes/WS] Get Cartoes Failure', failure),

  deletarCartao: createAction('[Pagamento/Page] Deletar Cartao', id),
  deletarCartaoSuccess: createAction('[Cartoes/WS] Deletar Cartao Success', id),
  deletarCartaoFailure: createAction('[Cartoes/WS] Deletar Cartao Failure', failure),
};
