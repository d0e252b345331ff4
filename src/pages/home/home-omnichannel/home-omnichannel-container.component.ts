/*
 * Connects the state layer to the omnichannel home. Each entry, and each change of customer or
 * centre, loads the configuration for the current kind of device, and so does a switch between
 * desktop and mobile. Product groups are requested one by one through onLoadGrupoVitrine, which
 * looks the request up in pedidos. The dedicated groups take one more step: their list of
 * showcases is loaded first, as soon as a configuration mentions them, and their products wait for
 * it.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { GrupoVitrine, TipoDispositivo } from '@core/enums';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import type { ClassificacaoMercadologica, VitrineDedicada } from '@core/records/produto';
import { IsApp } from '@core/settings/tokens';
import { ClassificacaoMercadologicaFacade } from '@state/catalogue/classificacao-mercadologica/classificacao-mercadologica.facade';
import { ConfiguracaoOmnichannelFacade } from '@state/catalogue/configuracao-omnichannel/configuracao-omnichannel.facade';
import { LoadStatus } from '@state/base/load-status';
import { ProdutosDestaquesStore } from '@state/catalogue/produto/produtos-destaques.store';
import { ProdutosFavoritosStore } from '@state/catalogue/produto/produtos-favoritos.store';
import { ProdutosIndisponiveisService } from '@state/catalogue/produto/produtos-indisponiveis.service';
import { ProdutosMaisVendidosStore } from '@state/catalogue/produto/produtos-mais-vendidos.store';
import { ProdutosOfertasExclusivasStore } from '@state/catalogue/produto/produtos-ofertas-exclusivas.store';
import { ProdutosVitrineDedicadaStore } from '@state/catalogue/produto/produtos-vitrine-dedicada.store';
import { ProdutosVitrinesEspecificasStore } from '@state/catalogue/produto/produtos-vitrines-especificas.store';
import { ProdutosVitrinesPatrocinadosStore } from '@state/catalogue/produto/produtos-vitrines-patrocinados.store';
import { VitrineDedicadaFacade } from '@state/catalogue/vitrine-dedicada/vitrine-dedicada.facade';
import { centroSelecionado } from '@state/context/centro-distribuicao/centro-selecionado';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { clienteId } from '@state/context/cliente/quem-compra';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { CashbackFacade } from '@state/purchase/cashback/cashback.facade';
import {
  asapScheduler,
  auditTime,
  combineLatest,
  distinctUntilChanged,
  filter,
  map,
  Observable,
  skip,
  skipWhile,
  switchMap,
  take,
} from 'rxjs';
import { logoDaLoja } from '../logo-da-loja';
import { PedidoVitrine } from '../vitrines/carousel-vitrine.component';
import { HomeOmnichannelComponent } from './home-omnichannel.component';

/**
 * Both groups share the ProdutosVitrineDedicadaStore and depend on the list that
 * vitrineDedicadaFacade.getVitrines loads.
 */
const DEDICADAS: readonly GrupoVitrine[] = [
  GrupoVitrine.DEDICADASPORPERFIL,
  GrupoVitrine.DEDICADASSEMPERFIL,
];

/**
 * Accepts whatever has a status$, so each product store can be passed as it is.
 */
const falhou = ({ status$ }: { status$: Observable<LoadStatus> }) =>
  status$.pipe(map((status) => status === LoadStatus.ERROR));

/** The shop's front page, where the branch has put one together. */
@Component({
  selector: 'orv-home-omnichannel-container',
  imports: [AsyncPipe, HomeOmnichannelComponent],
  templateUrl: './home-omnichannel-container.component.html',
  providers: [PageView],
})
export class HomeOmnichannelContainerComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly router = inject(Router);
  private readonly layoutUtils = inject(LayoutUtilsService);
  /**
   * Comes from this component's own providers, so the instance is created and destroyed with the
   * page.
   */
  private readonly pageView = inject(PageView);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly clienteId$ = clienteId();
  private readonly centro$ = centroSelecionado();
  private readonly configuracaoFacade = inject(ConfiguracaoOmnichannelFacade);
  private readonly vitrineDedicadaFacade = inject(VitrineDedicadaFacade);

  protected readonly cashbackFacade = inject(CashbackFacade);
  protected readonly dedicadas = inject(ProdutosVitrineDedicadaStore);
  protected readonly destaques = inject(ProdutosDestaquesStore);
  protected readonly especificas = inject(ProdutosVitrinesEspecificasStore);
  protected readonly exclusivas = inject(ProdutosOfertasExclusivasStore);
  protected readonly favoritos = inject(ProdutosFavoritosStore);
  protected readonly maisVendidos = inject(ProdutosMaisVendidosStore);
  protected readonly patrocinados = inject(ProdutosVitrinesPatrocinadosStore);

  /** Asks for the products of a group. */
  private readonly pedidos: Partial<Record<GrupoVitrine, (pedido: PedidoVitrine) => void>> = {
    [GrupoVitrine.DEDICADASPORPERFIL]: () =>
      this.getProdutosVitrines(this.vitrineDedicadaFacade.vitrinesComPerfil$),
    [GrupoVitrine.DEDICADASSEMPERFIL]: () =>
      this.getProdutosVitrines(this.vitrineDedicadaFacade.vitrinesSemPerfil$),
    [GrupoVitrine.DESTAQUES]: (pedido) => this.destaques.getVitrineById(pedido),
    [GrupoVitrine.OFERTASEXCLUSIVAS]: () => this.exclusivas.getOfertasExclusivas(),
    [GrupoVitrine.FAVORITOS]: () => this.favoritos.getFavoritos(),
    [GrupoVitrine.MAISVENDIDOS]: () => this.maisVendidos.getMaisVendidos(),
    // Without vitrinesId there is nothing to ask for, and the request is dropped.
    [GrupoVitrine.VITRINEESPECIFICA]: (pedido) =>
      pedido.vitrinesId && this.especificas.getVitrineById(pedido),
    [GrupoVitrine.PRODUTOSPATROCINADOS]: () => this.patrocinados.getMaisPatrocinados(),
  };

  /**
   * One flag per group, true while its store is in error. The two dedicated groups read the same
   * store, so they fail together. With requireSync each status$ has to emit on subscription; a
   * store that doesn't would make toSignal throw while the component is being created. A new group
   * needs an entry here as well as in pedidos.
   */
  protected readonly falhas = toSignal(
    combineLatest({
      [GrupoVitrine.DEDICADASPORPERFIL]: falhou(this.dedicadas),
      [GrupoVitrine.DEDICADASSEMPERFIL]: falhou(this.dedicadas),
      [GrupoVitrine.DESTAQUES]: falhou(this.destaques),
      [GrupoVitrine.OFERTASEXCLUSIVAS]: falhou(this.exclusivas),
      [GrupoVitrine.FAVORITOS]: falhou(this.favoritos),
      [GrupoVitrine.MAISVENDIDOS]: falhou(this.maisVendidos),
      [GrupoVitrine.VITRINEESPECIFICA]: falhou(this.especificas),
      [GrupoVitrine.PRODUTOSPATROCINADOS]: falhou(this.patrocinados),
    }),
    { requireSync: true },
  );

  protected readonly isApp = inject(IsApp);
  protected readonly logos = logoDaLoja('logo-home-omni.png');
  /**
   * Read once at creation, so later changes of the query go unnoticed. Any non-empty text turns it
   * on, 'false' included.
   */
  protected readonly showDepartamentos =
    !!inject(ActivatedRoute).snapshot.queryParams['departamentos'];
  /** Also while the customer's record is on its way: what is theirs has its place from the start. */
  protected readonly isLogged = toSignal(
    combineLatest([this.clienteFacade.cliente$, this.clienteFacade.reconhecendo$]).pipe(
      map(([cliente, reconhecendo]) => !!cliente || reconhecendo),
    ),
    { initialValue: false },
  );
  protected readonly filial$ = inject(FilialFacade).filial$;
  protected readonly adsParams$ = inject(ParametrosFacade).adsParams$;
  protected readonly arvore$ = inject(ClassificacaoMercadologicaFacade).arvore$;
  protected readonly aviseMeEnviados$ = inject(ProdutosIndisponiveisService).aviseMeEnviados$;

  /** What an earlier visit has left may be another centre's. */
  private readonly configuracoes$ = this.configuracaoFacade.configuracoes$.pipe(skip(1));
  /**
   * This and the subscription in the constructor each skip a first value of their own. Both have
   * to be in place before the first load; a later subscriber could lose the fresh configuration to
   * skip(1).
   */
  protected readonly configuracoes = toSignal(this.configuracoes$, { initialValue: null });
  /**
   * True while either the list of showcases or their products are loading.
   */
  protected readonly loadingDedicadas$ = combineLatest([
    this.vitrineDedicadaFacade.loading$,
    this.dedicadas.loading$,
  ]).pipe(map((loading) => loading.includes(true)));
  /** Also before there is a centre to ask for. */
  private readonly lendo = toSignal(
    this.configuracaoFacade.loading$.pipe(skipWhile((loading) => !loading)),
    { initialValue: true },
  );
  /**
   * A reload with a configuration already on screen doesn't bring the skeletons back. If the first
   * load ends without a configuration, lendo turns false and the skeletons go as well.
   */
  protected readonly isLoading = computed(() => this.lendo() && !this.configuracoes());

  constructor() {
    // The list of showcases is fetched only if the configuration has a dedicated group. A null
    // configuration asks for nothing.
    this.configuracoes$.pipe(takeUntilDestroyed()).subscribe((configuracoes) => {
      if (configuracoes?.some(({ grupo_vitrine }) => DEDICADAS.includes(grupo_vitrine))) {
        this.vitrineDedicadaFacade.getVitrines();
      }
    });
    // A visitor comes through as null: the home is loaded all the same, but no balance is
    // requested.
    this.getHomeUpdateObservable()
      .pipe(takeUntilDestroyed())
      .subscribe((clienteId) => {
        this.loadHomeOmni();
        if (clienteId) this.cashbackFacade.getSaldoCashback();
      });
    // The first value is just the current layout, for which the entry already loads the home,
    // hence skip(1). For true, true, false the first is skipped, the second is dropped as a repeat
    // and the third loads the mobile configuration.
    this.layoutUtils.isDesktop$
      .pipe(this.pageView.whenInView(), distinctUntilChanged(), skip(1), takeUntilDestroyed())
      .subscribe(() => this.loadHomeOmni());
  }

  protected isDesktop() {
    return this.layoutUtils.isDesktop();
  }

  /**
   * The app asks for APLICATIVO whatever the width of its window. In a browser a wide layout gives
   * SITE and a narrow one RESPONSIVO, read at the moment of the call.
   */
  protected loadHomeOmni() {
    const site = this.isDesktop() ? TipoDispositivo.SITE : TipoDispositivo.RESPONSIVO;
    this.configuracaoFacade.loadConfiguracaoOmnichannel(
      this.isApp ? TipoDispositivo.APLICATIVO : site,
    );
  }

  /**
   * A group without an entry in pedidos is ignored without an error.
   */
  protected onLoadGrupoVitrine(pedido: PedidoVitrine) {
    this.pedidos[pedido.grupoVitrine]?.(pedido);
  }

  /**
   * Adds the leading slash itself, so the link must come without one: 'ofertas' becomes
   * '/ofertas'.
   */
  protected handleShowMoreClick(link: string) {
    void this.router.navigateByUrl(`/${link}`);
  }

  /**
   * Here the link must bring its own slash, unlike in handleShowMoreClick: '/bebidas' becomes
   * '/departamentos/bebidas'.
   */
  protected handleCategoriaItemClick({ link }: ClassificacaoMercadologica) {
    void this.router.navigateByUrl(`/departamentos${link}`);
  }

  /** The customer, at each entry and whenever another customer or another centre has been chosen. */
  private getHomeUpdateObservable(): Observable<number | null> {
    const { reconhecendo$ } = this.clienteFacade;
    const entrada$ = this.pageView.entries$();
    // Nothing passes until all four sources have emitted. auditTime gathers a burst of changes,
    // such as a new customer together with a new centre, into one emission with the latest values.
    // Each emission is a new array, so the comparison goes by joined text: customer 7, centre 3
    // and entry 1 give '7,3,1,false', and the same text again is dropped. A source added here must
    // therefore have a distinct text for each distinct value.
    return combineLatest([this.clienteId$, this.centro$, entrada$, reconhecendo$]).pipe(
      // Until then the customer would be taken for a visitor.
      filter(([, , , reconhecendo]) => !reconhecendo),
      this.pageView.whenInView(),
      // What has changed beneath other pages is read with the entry.
      auditTime(0, asapScheduler),
      distinctUntilChanged((antes, agora) => antes.join() === agora.join()),
      map(([clienteId]) => clienteId),
    );
  }

  /** Once it is known which ones there are. */
  private getProdutosVitrines(vitrines$: Observable<VitrineDedicada[]>) {
    // Relies on getVitrines having been called, which the constructor does when the configuration
    // arrives; until the list is loaded the request just waits. take(1) stands after switchMap, so
    // it counts lists and not loaded flags, and one call makes at most one request. The DestroyRef
    // is passed explicitly because the method runs after construction, outside an injection
    // context.
    this.vitrineDedicadaFacade.isLoaded$
      .pipe(
        filter(Boolean),
        switchMap(() => vitrines$),
        take(1),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe((vitrines) => {
        // An empty list sends no request, so the store keeps the state it had.
        if (vitrines.length) this.dedicadas.getVitrines({ vitrines });
      });
  }
}
