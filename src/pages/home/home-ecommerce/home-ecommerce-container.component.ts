/*
 * Loads what the start page shows and reacts to the customer, the postcode and the page being
 * entered. The method carregar starts the requests that wait for no other, while subscriptions
 * made in the constructor take care of those that follow from an earlier answer, such as products
 * after their showcases or addresses after a login. The product stores and PageView are provided
 * by the component itself, so each instance of the page has its own and they end with it. The
 * facades come from outside and outlast it.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import type { ClassificacaoMercadologica } from '@core/records/produto';
import { IsApp } from '@core/settings/tokens';
import { LoadStatus } from '@state/base/load-status';
import { BannerFacade } from '@state/catalogue/banner/banner.facade';
import { ClassificacaoMercadologicaFacade } from '@state/catalogue/classificacao-mercadologica/classificacao-mercadologica.facade';
import { ProdutosFavoritosStore } from '@state/catalogue/produto/produtos-favoritos.store';
import { ProdutosIndisponiveisService } from '@state/catalogue/produto/produtos-indisponiveis.service';
import { ProdutosMaisVendidosStore } from '@state/catalogue/produto/produtos-mais-vendidos.store';
import { ProdutosOfertasExclusivasStore } from '@state/catalogue/produto/produtos-ofertas-exclusivas.store';
import { ProdutosOfertasStore } from '@state/catalogue/produto/produtos-ofertas.store';
import { ProdutosVitrineDedicadaStore } from '@state/catalogue/produto/produtos-vitrine-dedicada.store';
import { ProdutosVitrinesPatrocinadosStore } from '@state/catalogue/produto/produtos-vitrines-patrocinados.store';
import { VitrineDedicadaFacade } from '@state/catalogue/vitrine-dedicada/vitrine-dedicada.facade';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CepFacade } from '@state/context/cep/cep.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { combineLatest, filter, map, merge, skip, skipWhile, switchMap, take } from 'rxjs';
import { logoDaLoja } from '../logo-da-loja';
import { lugarDaCompra } from '../lugar-da-compra';
import { HomeEcommerceComponent } from './home-ecommerce.component';

/** The start page of the app, where the branch has put none together. */
@Component({
  selector: 'orv-home-ecommerce-container',
  imports: [AsyncPipe, FalhaComponent, HomeEcommerceComponent],
  templateUrl: './home-ecommerce-container.component.html',
  styles: 'orv-falha { padding-top: 15vh; }',
  providers: [
    PageView,
    ProdutosFavoritosStore,
    ProdutosMaisVendidosStore,
    ProdutosOfertasExclusivasStore,
    ProdutosOfertasStore,
    ProdutosVitrineDedicadaStore,
    ProdutosVitrinesPatrocinadosStore,
  ],
})
export class HomeEcommerceContainerComponent {
  private readonly router = inject(Router);
  private readonly pageView = inject(PageView);
  private readonly cdFacade = inject(CdFacade);
  private readonly cepFacade = inject(CepFacade);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly tipoEntregaFacade = inject(TipoEntregaFacade);
  private readonly vitrineDedicadaFacade = inject(VitrineDedicadaFacade);
  private readonly departamentos = inject(ClassificacaoMercadologicaFacade);

  protected readonly bannerFacade = inject(BannerFacade);
  protected readonly enderecoFacade = inject(EnderecoFacade);
  protected readonly exclusivas = inject(ProdutosOfertasExclusivasStore);
  protected readonly ofertas = inject(ProdutosOfertasStore);
  protected readonly patrocinados = inject(ProdutosVitrinesPatrocinadosStore);
  protected readonly favoritos = inject(ProdutosFavoritosStore);
  protected readonly maisVendidos = inject(ProdutosMaisVendidosStore);
  protected readonly dedicadas = inject(ProdutosVitrineDedicadaStore);

  protected readonly isApp = inject(IsApp);
  protected readonly layoutUtils = inject(LayoutUtilsService);
  protected readonly logos = logoDaLoja('logo-busca.png');
  protected readonly adsParams$ = inject(ParametrosFacade).adsParams$;
  protected readonly arvore$ = this.departamentos.arvore$;
  protected readonly aviseMeEnviados$ = inject(ProdutosIndisponiveisService).aviseMeEnviados$;

  /** Also before there is a centre to ask for. */
  protected readonly isInitialLoading$ = combineLatest(
    [
      this.exclusivas,
      this.ofertas,
      this.favoritos,
      this.maisVendidos,
      this.departamentos,
      this.vitrineDedicadaFacade,
      this.dedicadas,
    ].map(({ loading$ }) => loading$),
  ).pipe(
    map((loading) => loading.includes(true)),
    skipWhile((loading) => !loading),
  );

  /** None of the rows that are there for everybody could be read. */
  protected readonly falhou$ = combineLatest([
    this.ofertas.status$,
    this.maisVendidos.status$,
  ]).pipe(map((status) => status.every((status) => status === LoadStatus.ERROR)));

  /**
   * The initial value spares readers an undefined before the facade has emitted.
   */
  protected readonly isLogged = toSignal(this.clienteFacade.isLogged$, { initialValue: false });
  protected readonly lugar = lugarDaCompra();

  /**
   * The three methods called last use takeUntilDestroyed without an argument, which works only in
   * an injection context. Called later, for example from a click, they would throw.
   */
  constructor() {
    this.pageView.onEnter(() => this.carregar());
    this.getProdutosVitrines();
    this.getBannersInferiores();
    this.verificaClienteLogado();
  }

  /**
   * Starts everything without waiting for an answer. Products of the dedicated showcases and the
   * lower banners are missing here on purpose: getProdutosVitrines and getBannersInferiores ask
   * for them once the showcases and the upper banners have arrived.
   */
  protected carregar() {
    this.maisVendidos.getMaisVendidos();
    this.ofertas.getVitrine();
    this.departamentos.loadArvore();
    this.cdFacade.getCentroDistribuicaoRetirada();
    this.bannerFacade.getBannersVitrineSuperior();
    this.vitrineDedicadaFacade.getVitrines();
    this.patrocinados.getMaisPatrocinados();
    // These two wait for a customer.
    this.favoritos.getFavoritos();
    this.exclusivas.getOfertasExclusivas();
  }

  /**
   * Puts the slash in front itself, so 'ofertas' opens '/ofertas'. The promise is not waited for,
   * hence the void.
   */
  protected handleShowMoreClick(link: string) {
    void this.router.navigateByUrl(`/${link}`);
  }

  protected handleSearchClick() {
    void this.router.navigateByUrl('/busca');
  }

  /**
   * Here link has to bring its own slash: '/bebidas' opens '/departamentos/bebidas', while
   * 'bebidas' would run into the word before it.
   */
  protected handleCategoriaItemClick({ link }: ClassificacaoMercadologica) {
    void this.router.navigateByUrl(`/departamentos${link}`);
  }

  protected handleEnderecoClick() {
    void this.router.navigateByUrl('/entrega-retirada');
  }

  /** Each centre has showcases of its own. */
  private getProdutosVitrines() {
    // Waits for a finished load and then reads the list once. Because of take(1), a change of
    // vitrines$ alone asks for no products; only another true from isLoaded$ does. switchMap then
    // drops a read that is still waiting.
    this.vitrineDedicadaFacade.isLoaded$
      .pipe(
        filter(Boolean),
        switchMap(() => this.vitrineDedicadaFacade.vitrines$.pipe(take(1))),
        takeUntilDestroyed(),
      )
      .subscribe((vitrines) => this.dedicadas.getVitrines({ vitrines }));
  }

  /** The lower banners follow the upper ones. */
  private getBannersInferiores() {
    // An empty array is truthy and passes the filter, so the lower banners are asked for even
    // where there are no upper ones. Each further value that passes asks for them again.
    this.bannerFacade.bannersVitrine$
      .pipe(filter(Boolean), takeUntilDestroyed())
      .subscribe(() => this.bannerFacade.getBannersVitrineInferior());
  }

  /** A customer to whom nothing can be delivered picks the purchase up. */
  private verificaClienteLogado() {
    // Each true from isLogged$ starts a new check and drops the one before. The second filter lets
    // only a true result through, so a customer who can be delivered to keeps the form of delivery
    // as it is.
    this.clienteFacade.isLogged$
      .pipe(
        filter(Boolean),
        switchMap(() => this.verificaEnderecoAtendido()),
        filter(Boolean),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.tipoEntregaFacade.setFormaEntrega(false));
    // Emits when either side does, once both have a value, so a login on the open page and a later
    // entry both refresh the addresses. It is subscribed after the check above, which has to be
    // watching the address list before this request replaces it.
    combineLatest([this.clienteFacade.isLogged$, this.pageView.entries$()])
      .pipe(
        filter(([isLogged]) => isLogged),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.enderecoFacade.getEnderecosEntrega());
  }

  /** Whether nothing can be delivered: to the postcode looked up, or for want of an address. */
  private verificaEnderecoAtendido() {
    // Compared with false on purpose: an undefined cepAtendido says nothing about delivery and
    // must not switch the customer to pickup. An apenasRetirada of true does count, even if
    // cepAtendido is true.
    const isCepSemEntrega$ = this.cepFacade.getData$.pipe(
      map(({ cepAtendido, apenasRetirada }) => cepAtendido === false || !!apenasRetirada),
    );
    // The addresses of now may be those of before the login.
    const isSemEndereco$ = this.enderecoFacade.enderecosEntregaArray$.pipe(
      skip(1),
      take(1),
      map((enderecos) => !enderecos.length),
    );
    // Either source may give the answer. The address side gives at most one, from the second list
    // it sees: with an empty list held from before and one address loaded after the login, it
    // gives false and nothing changes. The postcode side goes on answering with each new lookup.
    return merge(
      isCepSemEntrega$.pipe(this.pageView.whenInView()),
      isSemEndereco$.pipe(this.pageView.whenInView()),
    );
  }
}
