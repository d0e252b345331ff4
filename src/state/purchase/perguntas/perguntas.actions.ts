/*
 * Declares the messages that the facade, the effects and the reducer of the questions exchange.
 * Reading and both kinds of saving have a command, a success and a failure; the remaining actions
 * change the state or tell that something happened, and need no reply. Answers given before the
 * order and after it have separate commands, because the first wait in the store for
 * salvarRespostas while the second are sent at once.
 */
import type { Failure } from '@core/failures/failure';
import type { Pergunta, PerguntaResposta } from '@core/records/entrega';
import { createAction, props } from '@ngrx/store';

/** By the question's id. No text: no answer. */
export type Respostas = Readonly<Record<string, string | null>>;

/**
 * Shared by the three failures, so that the reducer can treat them in one case.
 */
const failure = props<{ error: Failure }>();
/**
 * An id that is left out means something different from an empty text: responderPerguntas leaves
 * that question as it is, while popularRespostasPerguntasCompra clears it if it is asked after the
 * order.
 */
const respostas = props<{ respostas: Respostas }>();

export const PerguntasActions = {
  /** With the answers that the branch has got with a purchase. */
  getPerguntas: createAction('[Perguntas Page] Get perguntas', props<{ compraId?: number }>()),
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
  salvarRespostasSuccess: createAction(
    '[Perguntas/API] Salvar Respostas Success',
    props<{ compraId: number; respostas: PerguntaResposta[] }>(),
  ),
  salvarRespostasFailure: createAction('[Perguntas/API] Salvar Respostas Failure', failure),

  /** To the questions that are asked after the order. */
  responderPerguntasResumo: createAction(
    '[Perguntas/API] Salvar Respostas Resumo',
    props<{ respostas: Respostas; idCompra: number | string }>(),
  ),
  salvarRespostasResumoSuccess: createAction(
    '[Perguntas/API] Salvar Respostas Resumo Success',
    props<{ success: boolean }>(),
  ),
  salvarRespostasResumoFailure: createAction(
    '[Perguntas/API] Salvar Respostas Resumo Failure',
    failure,
  ),
};
