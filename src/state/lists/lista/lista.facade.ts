/*
 * Offers pages the shopping lists as streams and the requests that change them as methods. Most
 * methods dispatch an action and let effects and reducer bring the result back through the
 * streams. Creating and editing also return a promise of the outcome, and deleting asks for
 * confirmation first. The invitation methods go straight to the services and leave the store
 * alone.
 */
import { inject, Service } from '@angular/core';
import { texto } from '@core/html/texto';
import type { Lista } from '@core/records/lista';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { ListaApiService } from '@services/store/lista-api.service';
import { ListaWsService } from '@services/ws/lista-ws.service';
import { ask } from '@state/base/ask';
import { DialogService } from '@ui/dialog/dialog.service';
import { map } from 'rxjs';
import { ListaActions } from './lista.actions';
import { ListaSelectors as selectors } from './lista.selectors';

/** The customer's shopping lists, and those that others share with the customer. */
@Service()
export class ListaFacade {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly api = inject(ListaApiService);
  private readonly ws = inject(ListaWsService);
  private readonly dialog = inject(DialogService);

  readonly error$ = this.store.select(selectors.getError());
  readonly loading$ = this.store.select(selectors.isLoading());
  readonly minhasListas$ = this.store.select(selectors.getMinhasListasArray);
  readonly compartilhadas$ = this.store.select(selectors.getListasCompartilhadasArray);
  readonly minhasListasECompartilhadas$ = this.store.select(selectors.getListasArray);
  /** Of all lists together. */
  readonly statusListas$ = this.store.select(selectors.getStatusListas);
  /** The list on show; null while it is on its way, and when `listaFalhou$`. */
  readonly listaSelecionada$ = this.store.select(selectors.getListaSelecionada);
  /**
   * Tells the two cases of a null listaSelecionada$ apart: true means the selected list could not
   * be read.
   */
  readonly listaFalhou$ = this.store.select(selectors.isListaSelecionadaComFalha);
  /** Each list that is created from now on. */
  readonly criarListaSuccess$ = this.actions$.pipe(
    ofType(ListaActions.criarListaSuccess),
    map(({ lista }) => lista),
  );

  getListas() {
    this.store.dispatch(ListaActions.loadListas());
  }

  /**
   * Also clears the mark of the last failed list, so listaFalhou$ turns false while a new attempt
   * runs.
   */
  getLista(listaId: number) {
    this.store.dispatch(ListaActions.getLista({ listaId }));
  }

  /** Answers nothing when there is no new list. */
  async criarLista(novaLista: Pick<Lista, 'nome'>): Promise<Lista | undefined> {
    const comando = ListaActions.criarLista({ novaLista });
    const { answer } = await ask(this.store, comando, ListaActions.criarListaSuccess);
    return answer?.lista;
  }

  /** `lista` has its new name already. Tells whether it is stored. */
  async editarLista(lista: Lista): Promise<boolean> {
    const comando = ListaActions.editarLista({ lista });
    // Only the presence of an answer counts here; the stored list itself reaches the pages through
    // the store.
    const { answer } = await ask(this.store, comando, ListaActions.editarListaSuccess);
    return !!answer;
  }

  /**
   * Records the id without reading the list. If the list is not in the store yet,
   * listaSelecionada$ stays null until getLista or getListas brings it.
   */
  selecionarLista(listaId: number) {
    this.store.dispatch(ListaActions.selecionarLista({ listaId }));
  }

  limparListaSelecionada() {
    this.store.dispatch(ListaActions.limparListaSelecionada());
  }

  /**
   * Any reply but 'sim' changes nothing. The promise ends with the dispatch, not with the
   * deletion, so its end does not tell whether the list is gone.
   */
  async excluirLista({ lista_id: listaId, nome }: Lista) {
    const resposta = await this.dialog.perguntar({
      title: 'Excluir lista?',
      subTitle: texto`Tem certeza que deseja excluir a lista "${nome}"`,
      buttonConfirmText: 'Excluir lista!',
      buttonCancelText: 'Manter lista!',
    });
    if (resposta === 'sim') this.store.dispatch(ListaActions.excluirLista({ listaId }));
  }

  /** The list of an invitation. */
  getListaPerSlug(filialId: number, slug: string) {
    return this.ws.getListaPerSlug(filialId, slug);
  }

  /**
   * Nothing is dispatched, so compartilhadas$ does not change until the lists are read again.
   */
  participarLista(filialId: number, convite: Pick<Lista, 'slug'>) {
    return this.api.participarLista(filialId, convite);
  }
}
