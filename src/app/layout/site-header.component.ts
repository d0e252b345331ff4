import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NavigationEnd, NavigationStart, Router, RouterLink } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { loginPage } from '@core/navigation/login-page';
import { CampoDoCabecalho } from '@pages/catalogue/busca/campo-do-cabecalho';
import { logoDaLoja } from '@pages/home/logo-da-loja';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { ImageComponent } from '@ui/image/image.component';
import { SearchEvent } from '@ui/search/search-event';
import { SearchComponent } from '@ui/search/search.component';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';
import { ThemeService } from '@ui/theme/theme.service';
import { map } from 'rxjs';
import { LaterService } from '../startup/later.service';
import { SiteHeaderPlaceComponent } from './site-header-place.component';
import { SiteNavigationComponent } from './site-navigation.component';
import { tabItens } from './tab-itens';

/** The logo leads home, and the header has a search field of its own. */
const NOT_IN_HEADER = ['home', 'shop', 'search'];
const SHOPPING = ['shopping_cart'];

/** Pages that lead in: nobody wants to come back to them. */
const ACCESS = /^\/(cadastrar|clientes|validar-telefone)\b/;

/** The storefront's bar above its pages. What a narrow window has no room for stands in the tab bar. */
@Component({
  selector: 'orv-site-header',
  imports: [
    BaseSkeletonComponent,
    ImageComponent,
    RouterLink,
    SearchComponent,
    SiteHeaderPlaceComponent,
    SiteNavigationComponent,
  ],
  templateUrl: './site-header.component.html',
  styleUrl: './site-header.component.scss',
  host: { role: 'region', 'aria-label': 'Loja', '[class.coloured]': 'isColoured()' },
})
export class SiteHeaderComponent {
  private readonly router = inject(Router);
  private readonly themeService = inject(ThemeService);
  protected readonly layoutUtils = inject(LayoutUtilsService);
  protected readonly campo = inject(CampoDoCabecalho);
  private readonly clienteFacade = inject(ClienteFacade);

  protected readonly logos = logoDaLoja('header-site-omni.png');
  protected readonly hasNoLogo = signal(false);
  protected readonly sells = toSignal(
    inject(FilialFacade).filial$.pipe(map((filial) => !filial.filial_sem_ecommerce)),
  );
  protected readonly isVisitor = toSignal(this.clienteFacade.isVisitante$);
  protected readonly cliente = toSignal(this.clienteFacade.cliente$);
  protected readonly itensInCart = toSignal(inject(CarrinhoFacade).qtdItensCarrinho$);
  protected readonly isColoured = computed(
    () => !!this.themeService.theme.component.headerDesktop.color.background,
  );

  private readonly url = toSignal(this.router.events.pipe(map(() => this.router.url)), {
    initialValue: this.router.url,
  });
  /** Leads back to the page on screen, unless that one leads in, too. */
  protected readonly login = computed(() => {
    const url = this.url();
    if (url.startsWith('/login')) return this.router.parseUrl(url);
    return loginPage(this.router, ACCESS.test(url) ? undefined : url);
  });

  private readonly tabItens = tabItens(() => this.themeService.theme.component.bottomNavigation);
  /** The cart, as everywhere, at the end. */
  protected readonly buttons = computed(() => {
    const left = this.sells() ? NOT_IN_HEADER : [...NOT_IN_HEADER, ...SHOPPING];
    return this.tabItens()
      .filter(({ key }) => !left.includes(key))
      .sort((a, b) => Number(!!a.center) - Number(!!b.center));
  });

  /** The place is kept by slices that come after the first screen. */
  protected readonly knowsPlace = signal(false);
  private readonly search = viewChild(SearchComponent);

  constructor() {
    void inject(LaterService).hasArrived.then(() => this.knowsPlace.set(true));
    this.campo.focus
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.search()?.input()?.nativeElement.focus());
    this.esquecerAoSair();
  }

  /** What was typed on a page goes with it; what was typed while the next one was on its way stays. */
  private esquecerAoSair() {
    const getPath = () => this.router.url.split(/[?#]/)[0];
    let path = getPath();
    let termo = '';
    this.router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      if (event instanceof NavigationStart) termo = this.campo.termo();
      if (!(event instanceof NavigationEnd) || path === getPath()) return;
      path = getPath();
      // The search page says itself what stands in the field.
      if (!this.campo.search.observed && termo === this.campo.termo()) this.campo.termo.set('');
    });
  }

  /** Elsewhere than on the search page only Enter leads away: a form there may be half filled in. */
  protected buscar(event: SearchEvent) {
    const termo = event.value.trim();
    if (this.campo.search.observed) this.campo.search.next(event);
    else if (termo && event.type === 'SearchEvent.enter') {
      void this.router.navigate(['/busca'], { queryParams: { termo } });
    }
  }
}
