import type { Failure } from '@core/failures/failure';
import type { Pergunta } from '@core/records/entrega';
import { createAction, props } from '@ngrx/store';

/** By the question's id. No text: no answer. */
export type Respostas = Readonly<Record<string, string | null>>;

const failure = props<{ error: Failure }>();
const respostas = props<{ respostas: Respostas }>();
const salvas = props<{ success: boolean }>();

export const PerguntasActions = {
  getPerguntas: createAction('[Perguntas Page] Get perguntas'),
  getPerguntasSuccess: createAction(
    '[Perguntas/API] Get Perguntas Success',
    props<{ perguntas: Pergunta[] }>(),
  ),
  getPerguntasFailure: createAction('[Perguntas/API] Get Perguntas Failure', failure),

  /** Kept here until there is a purchase that they belong to. */
  responderPerguntas: createAction('[Perguntas/API] Responder Perguntas', respostas),
  popularRespostasPerguntasCompra: createAction(
    '[Perguntas/API] Popular Respostas Perguntas da Compra',
    respostas,
  ),
  pulouPerguntas: createAction(
    '[Resumo Compra/Page] Pular Perguntas',
    props<{ pulouPerguntas: boolean }>(),
  ),
  limparRespostas: createAction('[Resumo Compra/Page] Limpar Respostas'),
  fechouPerguntas: createAction('[Resumo Compra/Page] Fechou Perguntas'),

  salvarRespostas: createAction(
    '[Resumo Compra/Page] Salvar Respostas',
    props<{ compraId: number }>(),
  ),
  salvarRespostasSuccess: createAction('[Perguntas/API] Salvar Respostas Success', salvas),
  salvarRespostasFailure: createAction('[Perguntas/API] Salvar Respostas Failure', failure),

  /** To the questions that are asked after the order. */
  responderPerguntasResumo: createAction(
    '[Perguntas/API] Salvar Respostas Resumo',
    props<{ respostas: Respostas; idCompra: number | string }>(),
  ),
  salvarRespostasResumoSuccess: createAction(
    '[Perguntas/API] Salvar Respostas Resumo Success',
    salvas,
  ),
  salvarRespostasResumoFailure: createAction(
    '[Perguntas/API] Salvar Respostas Resumo Failure',
    failure,
  ),
};
