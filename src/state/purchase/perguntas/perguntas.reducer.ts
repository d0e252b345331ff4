/*
 * Keeps the questions by id, with the customer's answer inside the question it belongs to. An
 * answer starts without a purchase's id and gets one when a purchase has it, which is how the
 * effects know what is still to be sent. Giving, clearing and marking answers go through mudar; a
 * new reading replaces the list but carries over the answers to questions that come again.
 */
import { InsercaoPergunta } from '@core/enums';
import type { Pergunta } from '@core/records/entrega';
import { createEntityAdapter, EntityState } from '@ngrx/entity';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { PerguntasActions as Actions } from './perguntas.actions';

export const PERGUNTAS_KEY = 'perguntas';

export interface PerguntasState extends SliceState<EntityState<Pergunta>> {
  /** The customer wants to answer none of them. */
  pulouPerguntas: boolean;
}

/**
 * Identifies a question by its id field and doesn't sort, so the list keeps the order in which the
 * branch sent it.
 */
export const perguntasAdapter = createEntityAdapter<Pergunta>();

const initialState: PerguntasState = {
  ...pending(perguntasAdapter.getInitialState()),
  pulouPerguntas: false,
};

/** What did not change keeps its identity. */
const mudar = (state: PerguntasState, como: (pergunta: Pergunta) => Pergunta): PerguntasState => ({
  ...state,
  data: perguntasAdapter.map(como, state.data),
});

/**
 * Builds a new answer without a compra_id, so it counts as unsent even if the text is the same as
 * before. Null, an empty text or no argument takes the answer away.
 */
const comResposta = (pergunta: Pergunta, resposta?: string | null): Pergunta => ({
  ...pergunta,
  cliente_pergunta_resposta: resposta ? { cliente_pergunta_id: pergunta.id, resposta } : undefined,
});

export const perguntasReducer = createReducer(
  initialState,
  on(Actions.getPerguntas, (state): PerguntasState => ({ ...state, ...loading })),
  // Another centre asks other things; answers that have been given stay.
  on(Actions.getPerguntasSuccess, (state, { perguntas }): PerguntasState => ({
    ...state,
    data: perguntasAdapter.setAll(
      perguntas.map((pergunta) => ({
        ...pergunta,
        cliente_pergunta_resposta:
          pergunta.cliente_pergunta_resposta ??
          state.data.entities[pergunta.id]?.cliente_pergunta_resposta,
      })),
      state.data,
    ),
    ...loaded,
  })),
  on(Actions.responderPerguntas, Actions.responderPerguntasResumo, (state, { respostas }) =>
    mudar(state, (pergunta) => {
      // Undefined means that the command says nothing about this question. With { 2: '' } question
      // 1 keeps its answer and question 2 loses its own; an id that no question has is passed
      // over.
      const resposta = respostas[pergunta.id];
      return resposta === undefined ? pergunta : comResposta(pergunta, resposta);
    }),
  ),
  // Those of one order take the place of another's, and never reach the purchase being made.
  on(Actions.popularRespostasPerguntasCompra, (state, { respostas }) =>
    mudar(state, (pergunta) =>
      pergunta.insercao === InsercaoPergunta.RESUMO
        ? comResposta(pergunta, respostas[pergunta.id])
        : pergunta,
    ),
  ),
  // Whoever has changed an answer meanwhile has it sent again.
  on(Actions.salvarRespostasSuccess, (state, { compraId, respostas }) =>
    mudar(state, (pergunta) => {
      const resposta = pergunta.cliente_pergunta_resposta;
      // Compares objects, not texts. If 'Sim' was sent and has become 'Não' meanwhile, the object
      // in the state is another one, stays unmarked and goes with the next save.
      return resposta && respostas.includes(resposta)
        ? { ...pergunta, cliente_pergunta_resposta: { ...resposta, compra_id: compraId } }
        : pergunta;
    }),
  ),
  on(Actions.limparRespostas, (state) => mudar(state, (pergunta) => comResposta(pergunta))),
  on(Actions.pulouPerguntas, (state, { pulouPerguntas }): PerguntasState => ({
    ...state,
    pulouPerguntas,
  })),
  on(
    Actions.getPerguntasFailure,
    Actions.salvarRespostasFailure,
    Actions.salvarRespostasResumoFailure,
    (state, { error }): PerguntasState => ({ ...state, ...failed(error) }),
  ),
);
