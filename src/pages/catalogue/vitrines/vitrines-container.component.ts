/*
 * Feeds one listing from either of two product stores, chosen by the query string: the specific
 * store answers when type equals GrupoVitrine.VITRINEESPECIFICA and vitrine_ids is filled,
 * otherwise the dedicated one. An effect asks for the products on page entries and whenever the
 * ids or the showcase change. A dedicated showcase has to be found before its products can be
 * requested, so listar may run twice: first to load the showcases, then again when the one with
 * this id arrives.
 */
import { Component, computed, effect, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { GrupoVitrine } from '@core/enums';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { LoadStatus } from '@state/base/load-status';
import type { ListaDeProdutos } from '@state/catalogue/produto/listagem.store';
import type { ListasProdutosStore } from '@state/catalogue/produto/listas-produtos.store';
import { ProdutosVitrineDedicadaStore } from '@state/catalogue/produto/produtos-vitrine-dedicada.store';
import { ProdutosVitrinesEspecificasStore } from '@state/catalogue/produto/produtos-vitrines-especificas.store';
import { VitrineDedicadaFacade } from '@state/catalogue/vitrine-dedicada/vitrine-dedicada.facade';
import { combineLatest } from 'rxjs';
import { ListagemComponent } from '../base/listagem.component';

/**
 * All products of a showcase: of a dedicated one by its id, or of those that an element of the home
 * shows as one, which the address then lists.
 */
@Component({
  selector: 'orv-vitrines-container',
  imports: [ListagemComponent],
  template: `<orv-listagem [title]="title()" [isSite]="isSite()" [lista]="lista" />`,
  providers: [PageView, ProdutosVitrineDedicadaStore, ProdutosVitrinesEspecificasStore],
})
export class VitrinesContainerComponent {
  private readonly route = inject(ActivatedRoute);
  private readonly vitrineFacade = inject(VitrineDedicadaFacade);
  private readonly dedicadas = inject(ProdutosVitrineDedicadaStore);
  private readonly especificas = inject(ProdutosVitrinesEspecificasStore);
  private readonly layoutUtils = inject(LayoutUtilsService);
  protected readonly isSite = computed(() => this.layoutUtils.isDesktop());

  /**
   * Read once from the snapshot, so an instance keeps the id it began with, while the query below
   * is followed as it changes.
   */
  private readonly id: string = this.route.snapshot.params['id'];
  private readonly query = toSignal(this.route.queryParams, {
    initialValue: this.route.snapshot.queryParams,
  });
  /** Empty for a dedicated showcase. */
  private readonly vitrinesId = computed<string>(() => {
    // Both parts are needed: the right type without vitrine_ids still gives '' and the page acts
    // as a dedicated showcase.
    const { type, vitrine_ids } = this.query();
    return (type === GrupoVitrine.VITRINEESPECIFICA && vitrine_ids) || '';
  });

  private readonly vitrine = toSignal(this.vitrineFacade.getVitrineById(this.id));
  private readonly isLoadingVitrines = toSignal(this.vitrineFacade.loading$);
  private readonly vitrinesFalharam = toSignal(this.vitrineFacade.hasError$);

  /**
   * Both lists are subscribed from the start, whichever is shown. listaDe reads id and the stores,
   * so these two fields must stay below them.
   */
  private readonly daDedicada = this.listaDe(this.dedicadas);
  private readonly dasEspecificas = this.listaDe(this.especificas);
  private readonly recebida = computed(() =>
    this.vitrinesId() ? this.dasEspecificas() : this.daDedicada(),
  );
  protected readonly lista: ListaDeProdutos = {
    produtos: computed(() => this.recebida().produtos ?? []),
    /** Of the products, or before them of the showcase whose they are. */
    status: computed(() => {
      // While a dedicated showcase is still unknown, its product list says nothing useful, so the
      // request for the showcases decides: failed gives ERROR, running gives LOADING, and neither
      // gives SUCCESS.
      if (this.vitrinesId() || this.vitrine()) return this.recebida().status;
      if (this.vitrinesFalharam()) return LoadStatus.ERROR;
      return this.isLoadingVitrines() ? LoadStatus.LOADING : LoadStatus.SUCCESS;
    }),
    repetir: () => this.listar(),
  };

  /**
   * The showcase's description comes before the title in the address. The fallback stays blank
   * during loading, so that 'Vitrines' doesn't flash up before the real name.
   */
  protected readonly title = computed<string>(
    () =>
      (!this.vitrinesId() && this.vitrine()?.descricao) ||
      this.query()['title'] ||
      (this.lista.status() === LoadStatus.LOADING ? '' : 'Vitrines'),
  );

  constructor() {
    const entrada = toSignal(inject(PageView).entries$());
    effect(() => {
      // These reads only register dependencies. listar runs untracked because it also reads
      // isLoadingVitrines: if that counted, a finished request that didn't bring this showcase
      // would start the next one, and so on without end.
      entrada();
      this.vitrinesId();
      this.vitrine();
      untracked(() => this.listar());
    });
  }

  /** Asks for the products, or before them for the showcase whose they are. */
  private listar() {
    const vitrine = this.vitrine();
    if (this.vitrinesId()) {
      // "12,15" becomes [12, 15].
      const vitrinesId = this.vitrinesId().split(',').map(Number);
      this.especificas.getVitrineById({ vitrineId: this.id, vitrinesId });
    } else if (vitrine) {
      this.dedicadas.getVitrineById({ vitrine });
    } else if (!this.isLoadingVitrines()) {
      // A request already running is left alone; when it brings the showcase, the effect calls
      // listar again.
      this.vitrineFacade.getVitrines();
    }
  }

  private listaDe(store: ListasProdutosStore) {
    // With requireSync the signal is never undefined, but toSignal throws unless both streams emit
    // at once on subscription.
    const lista$ = combineLatest({ produtos: store.produtos$(this.id), status: store.status$ });
    return toSignal(lista$, { requireSync: true });
  }
}
