import type { Failure } from '@core/failures/failure';
import type { Compra } from '@core/records/compra';
import type { Pergunta } from '@core/records/entrega';
import { createAction, props } from '@ngrx/store';

const failure = props<{ error: Failure }>();
const daCompra = props<{ compraId: number }>();

export const CompraActions = {
  select: createAction(
    '[Select Effects] Select Compra',
    props<{ compraSelecionadaId: number | null }>(),
  ),

  getCompra: createAction('[Compras/API] Get Compra', daCompra),
  getCompraSuccess: createAction('[Compras/API] Get Compra Success', props<{ compra: Compra }>()),
  getCompraFailure: createAction('[Compras/API] Get Compra Failure', failure),

  getPerguntasCompraComResposta: createAction(
    '[Compras/API] Get Perguntas Compra Com Resposta',
    daCompra,
  ),
  getPerguntasCompraComRespostaSuccess: createAction(
    '[Compras/API] Get Perguntas Compra Success Com Resposta',
    props<{ perguntas: Pergunta[] }>(),
  ),
  getPerguntasCompraComRespostaFailure: createAction(
    '[Compras/API] Get Perguntas Compra Failure Com Resposta',
    failure,
  ),
};
