import { getFailureMessage } from '@core/failures/failure';
import type { Pergunta } from '@core/records/entrega';
import { createEntityAdapter, EntityState } from '@ngrx/entity';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { PerguntasActions as Actions, Respostas } from './perguntas.actions';

export const PERGUNTAS_KEY = 'perguntas';

export interface PerguntasState extends SliceState<EntityState<Pergunta>> {
  /** The customer wants to answer none of them. */
  pulouPerguntas: boolean;
}

export const perguntasAdapter = createEntityAdapter<Pergunta>();

const initialState: PerguntasState = {
  ...pending(perguntasAdapter.getInitialState()),
  pulouPerguntas: false,
};

const semResposta = (pergunta: Pergunta): Pergunta => ({
  ...pergunta,
  cliente_pergunta_resposta: undefined,
});

const responder = (state: PerguntasState, { respostas }: { respostas: Respostas }) => ({
  ...state,
  data: perguntasAdapter.map((pergunta) => {
    const resposta = respostas[pergunta.id];
    if (resposta === undefined) return pergunta;
    if (!resposta) return semResposta(pergunta);
    const cliente_pergunta_resposta = { cliente_pergunta_id: pergunta.id, resposta };
    return { ...pergunta, cliente_pergunta_resposta };
  }, state.data),
});

export const perguntasReducer = createReducer(
  initialState,
  on(Actions.getPerguntas, (state): PerguntasState => ({ ...state, ...loading })),
  // Answers that have been given stay.
  on(Actions.getPerguntasSuccess, (state, { perguntas }): PerguntasState => ({
    ...state,
    data: perguntasAdapter.upsertMany(perguntas, state.data),
    ...loaded,
  })),
  on(
    Actions.responderPerguntas,
    Actions.popularRespostasPerguntasCompra,
    Actions.responderPerguntasResumo,
    responder,
  ),
  on(Actions.limparRespostas, Actions.salvarRespostasSuccess, (state): PerguntasState => ({
    ...state,
    data: perguntasAdapter.map(semResposta, state.data),
  })),
  on(Actions.pulouPerguntas, (state, { pulouPerguntas }): PerguntasState => ({
    ...state,
    pulouPerguntas,
  })),
  on(
    Actions.getPerguntasFailure,
    Actions.salvarRespostasFailure,
    Actions.salvarRespostasResumoFailure,
    (state, { error }): PerguntasState => ({ ...state, ...failed(getFailureMessage(error)) }),
  ),
);
