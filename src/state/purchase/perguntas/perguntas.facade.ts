/*
 * Gives pages one place to read the questions and to act on them, without knowing the store. What
 * they read comes from selectors; what they do becomes an action for the reducer and the effects.
 * Some streams follow the actions instead of the state: they tell of a moment, and whoever
 * subscribes later doesn't hear of it.
 */
import { inject, Service } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { ask } from '@state/base/ask';
import { PerguntasActions, Respostas } from './perguntas.actions';
import { PerguntasSelectors as selectors } from './perguntas.selectors';

/** What the branch asks with a purchase. */
@Service()
export class PerguntasFacade {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);

  readonly perguntas$ = this.store.select(selectors.getPerguntasArray);
  readonly perguntasDoPagamento$ = this.store.select(selectors.getPerguntasDoPagamentoArray);
  /** Asked after the order. */
  readonly perguntasDoResumo$ = this.store.select(selectors.getPerguntasDoResumoArray);
  /**
   * Stays true after the answers were sent, since saving marks them and doesn't remove them.
   */
  readonly temRespostas$ = this.store.select(selectors.temRespostas);
  readonly temRespostasResumo$ = this.store.select(selectors.temRespostasResumo);
  readonly temPerguntaObrigatoriaSemResposta$ = this.store.select(
    selectors.temPerguntaObrigatoriaSemResposta,
  );
  readonly pulouPerguntas$ = this.store.select(selectors.getPulouPerguntas);
  readonly loading$ = this.store.select(selectors.isLoading());
  readonly hasError$ = this.store.select(selectors.hasError());
  readonly responderPerguntasDispatched$ = this.actions$.pipe(
    ofType(PerguntasActions.responderPerguntas),
  );
  readonly fechouPerguntas$ = this.actions$.pipe(ofType(PerguntasActions.fechouPerguntas));
  /**
   * Follows the save of answers given after the order; salvarRespostas has no such stream here.
   */
  readonly perguntasRespondidasSuccess$ = this.actions$.pipe(
    ofType(PerguntasActions.salvarRespostasResumoSuccess),
  );

  getPerguntas() {
    // No compraId, so the branch isn't asked for answers; those already in the store stay.
    this.store.dispatch(PerguntasActions.getPerguntas({}));
  }

  /** With the answers that the branch has got with a purchase. Tells whether they could be read. */
  async lerPerguntas(compraId: number) {
    const comando = PerguntasActions.getPerguntas({ compraId });
    // Waits for the outcome of the command; a read that brings no success resolves to false.
    return !!(await ask(this.store, comando, PerguntasActions.getPerguntasSuccess)).answer;
  }

  /** Keeps the answers until there is a purchase. */
  responderPerguntas(respostas: Respostas) {
    this.store.dispatch(PerguntasActions.responderPerguntas({ respostas }));
  }

  /**
   * Unlike responderPerguntas this needs an order that exists, because the answers are sent
   * straight away under idCompra.
   */
  responderPerguntasResumo(respostas: Respostas, idCompra: number | string) {
    this.store.dispatch(PerguntasActions.responderPerguntasResumo({ respostas, idCompra }));
  }

  /**
   * Called without an argument it takes an earlier skip back.
   */
  pularPerguntas(pulouPerguntas = false) {
    this.store.dispatch(PerguntasActions.pulouPerguntas({ pulouPerguntas }));
  }

  fechouPerguntas() {
    this.store.dispatch(PerguntasActions.fechouPerguntas());
  }

  /**
   * Clears the answers to both kinds of question, but leaves the questions and the skip as they
   * are.
   */
  limparRespostas() {
    this.store.dispatch(PerguntasActions.limparRespostas());
  }

  /** Sends the answers that the branch hasn't got with this purchase. */
  salvarRespostas(compraId: number) {
    this.store.dispatch(PerguntasActions.salvarRespostas({ compraId }));
  }
}
