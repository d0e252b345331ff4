/*
 * Derives from the slice what the pages show and what the effects send. The list of questions is
 * split by the moment at which they are asked, and the answers and the yes-or-no results build on
 * those two parts. That keeps answers for the purchase apart from those given after the order.
 */
import { InsercaoPergunta } from '@core/enums';
import type { Pergunta } from '@core/records/entrega';
import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { PERGUNTAS_KEY, perguntasAdapter, PerguntasState } from './perguntas.reducer';

const { selectAll } = perguntasAdapter.getSelectors();

/**
 * An unanswered question becomes an empty array, which flatMap drops, so the result holds just the
 * answers and may be shorter than the list.
 */
const respostasDe = (perguntas: Pergunta[]) =>
  perguntas.flatMap(({ cliente_pergunta_resposta: resposta }) => resposta ?? []);

class Selectors extends BaseSelectors<PerguntasState> {
  /**
   * Must stay above the fields that call feitasEm: they read it while the object is being built,
   * and would find undefined.
   */
  readonly getPerguntasArray = createSelector(this.getData(), selectAll);
  readonly getPerguntasDoPagamentoArray = this.feitasEm(InsercaoPergunta.PAGAMENTO);
  readonly getPerguntasDoResumoArray = this.feitasEm(InsercaoPergunta.RESUMO);
  /** What goes with the purchase. */
  readonly getRespostas = createSelector(this.getPerguntasDoPagamentoArray, respostasDe);
  readonly getRespostasResumo = createSelector(this.getPerguntasDoResumoArray, respostasDe);
  readonly temRespostas = createSelector(this.getRespostas, ({ length }) => length > 0);
  readonly temRespostasResumo = createSelector(this.getRespostasResumo, ({ length }) => length > 0);
  /** Questions asked after the order can't be answered before it. */
  readonly temPerguntaObrigatoriaSemResposta = createSelector(
    this.getPerguntasDoPagamentoArray,
    (perguntas) =>
      perguntas.some((pergunta) => pergunta.obrigatoria && !pergunta.cliente_pergunta_resposta),
  );
  readonly getPulouPerguntas = createSelector(
    this.createFeatureSelector,
    ({ pulouPerguntas }) => pulouPerguntas,
  );

  /**
   * Makes a new memoised selector per call, so it belongs in a field; called at each read, it
   * would lose its cache.
   */
  private feitasEm(onde: InsercaoPergunta) {
    return createSelector(this.getPerguntasArray, (perguntas) =>
      perguntas.filter(({ insercao }) => insercao === onde),
    );
  }
}

/**
 * One shared instance, so that the facade and the effects use the same memoised results.
 */
export const PerguntasSelectors = new Selectors(PERGUNTAS_KEY);
