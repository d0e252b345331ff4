/*
 * Checks the reducer and the selectors without a store or effects. A row of the table is a list of
 * actions, run in order from the initial state, and the result is read through the selectors. So a
 * case can be added as one more row with its actions and the three expected values.
 */
import type { InsercaoPergunta } from '@core/enums';
import type { Pergunta } from '@core/records/entrega';
import type { Action } from '@ngrx/store';
import { PerguntasActions as Actions } from './perguntas.actions';
import { PERGUNTAS_KEY, perguntasReducer, PerguntasState } from './perguntas.reducer';
import { PerguntasSelectors as selectors } from './perguntas.selectors';

const pergunta = (id: number, insercao: InsercaoPergunta) =>
  ({ id, insercao, obrigatoria: true }) as Pergunta;
/**
 * Both are mandatory, yet question 2 comes after the order and mustn't count as missing before it.
 */
const perguntas = [pergunta(1, 'pagamento'), pergunta(2, 'resumo')];
const lidas = Actions.getPerguntasSuccess({ perguntas });
const responder = Actions.responderPerguntas({ respostas: { 1: 'A' } });

function depois(...actions: Action[]) {
  // Undefined makes the reducer begin with its own initial state.
  const slice = actions.reduce<PerguntasState | undefined>(perguntasReducer, undefined);
  // The selectors look the slice up under its key, as in the whole store.
  const state = { [PERGUNTAS_KEY]: slice as PerguntasState };
  const textos = (respostas: { resposta: string }[]) => respostas.map(({ resposta }) => resposta);
  return {
    daCompra: textos(selectors.getRespostas(state)),
    doPedido: textos(selectors.getRespostasResumo(state)),
    falta: selectors.temPerguntaObrigatoriaSemResposta(state),
  };
}

// After the name and the actions come the answers for the purchase, those for the order, and
// whether a mandatory one is missing. In the 'velha' row question 1 keeps 'A', since an old order
// fills in question 2 alone.
it.each([
  ['a mandatory question', [lidas], [], [], true],
  ['one that is asked after the order', [lidas, responder], ['A'], [], false],
  ['a second reading', [lidas, responder, lidas], ['A'], [], false],
  [
    'another store’s questions',
    [lidas, Actions.getPerguntasSuccess({ perguntas: [pergunta(3, 'resumo')] })],
    [],
    [],
    false,
  ],
  [
    'an old order’s answers',
    [
      lidas,
      responder,
      Actions.popularRespostasPerguntasCompra({ respostas: { 1: 'velha', 2: 'B' } }),
    ],
    ['A'],
    ['B'],
    false,
  ],
  [
    'answers to the order itself',
    [lidas, responder, Actions.responderPerguntasResumo({ respostas: { 2: 'B' }, idCompra: 7 })],
    ['A'],
    ['B'],
    false,
  ],
  [
    'an answer taken back',
    [lidas, responder, Actions.responderPerguntas({ respostas: { 1: '' } })],
    [],
    [],
    true,
  ],
])('the answers after %s', (_, actions, daCompra, doPedido, falta) => {
  expect(depois(...actions)).toEqual({ daCompra, doPedido, falta });
});
