import { NgComponentOutlet } from '@angular/common';
import { Component, computed, inject, OnDestroy, signal, Type, viewChild } from '@angular/core';
import { takeUntilDestroyed, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { Plataforma } from '@core/enums';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageChangeService } from '@core/navigation/page-change.service';
import { Actions, ofType } from '@ngrx/effects';
import { NetworkService } from '@services/phone/network.service';
import { PhonePlugins } from '@services/phone/phone-plugins';
import { LateCodeService } from '@services/program/late-code.service';
import { logoutSuccess } from '@state/base/logout';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { LayoutStore } from '@state/context/layout/layout.store';
import { LoadingFacade } from '@state/context/loading/loading.facade';
import { LoadingComponent } from '@ui/loading/loading.component';
import { SemConexaoComponent } from '@ui/loading/sem-conexao.component';
import { PageOutletComponent } from '@ui/page/page-outlet.component';
import { ThemeService } from '@ui/theme/theme.service';
import { map, of, switchMap, timer } from 'rxjs';
import { BottomNavigationComponent } from './bottom-navigation.component';
import { CodeScannerAreaComponent } from './code-scanner-area.component';

/** In milliseconds; what comes sooner needs no sign. */
const UNNOTICED = 200;

/** The frame of every screen of the branch: header, tab bar, loading, offline and scanner. */
@Component({
  selector: 'orv-layout-container',
  imports: [
    BottomNavigationComponent,
    CodeScannerAreaComponent,
    LoadingComponent,
    NgComponentOutlet,
    PageOutletComponent,
    SemConexaoComponent,
  ],
  templateUrl: './layout-container.component.html',
  styleUrl: './layout-container.component.scss',
})
export class LayoutContainerComponent implements OnDestroy {
  private readonly themeService = inject(ThemeService);
  private readonly loadingFacade = inject(LoadingFacade);
  private readonly networkService = inject(NetworkService);
  private readonly plugins = inject(PhonePlugins);
  private readonly layoutStore = inject(LayoutStore);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly pages = viewChild(PageOutletComponent);
  private readonly listeners: Promise<{ remove(): Promise<void> }>[];

  protected readonly isSite = this.layoutUtils.isDesktopWithoutScreenWidth();
  /** Fetched by the storefront alone. */
  protected readonly siteHeader = signal<Type<unknown> | null>(null);
  private readonly wantsTabBar = toSignal(this.layoutStore.isVisible$);
  /** In a wide window the storefront's header has the tabs. */
  protected readonly hasTabBar = computed(
    () => !!this.wantsTabBar() && !this.layoutUtils.isDesktop(),
  );
  protected readonly qtdItensCarrinho = toSignal(inject(CarrinhoFacade).qtdItensCarrinho$);
  /** A press is on its way, be it a check before the next page or the page itself. */
  protected readonly isWaiting = toSignal(
    toObservable(inject(PageChangeService).isAwaited).pipe(
      switchMap((isAwaited) => (isAwaited ? timer(UNNOTICED).pipe(map(() => true)) : of(false))),
    ),
  );
  protected readonly isLoading = toSignal(this.loadingFacade.isLoading$);
  protected readonly textLoading = toSignal(this.loadingFacade.textLoading$);
  protected readonly bottomNavigationTheme = computed(
    () => this.themeService.theme.component.bottomNavigation,
  );
  protected readonly noConnection = signal(false);
  /** Nothing beneath can be used, neither by touch nor by keyboard. */
  protected readonly isCovered = computed(() => this.noConnection() || !!this.isLoading());
  protected readonly isPhone = this.plugins.platform !== Plataforma.WEB;

  constructor() {
    // With the customer go the pages that show what is theirs.
    inject(Actions)
      .pipe(ofType(logoutSuccess), takeUntilDestroyed())
      .subscribe(() => this.pages()?.dropPagesBeneath());
    if (this.isSite) void this.bringSiteHeader(inject(LateCodeService));
    void this.readStatus();
    this.listeners = [
      this.networkService.addListener('networkStatusChange', ({ connected }) =>
        this.noConnection.set(!connected),
      ),
      // The phone tells nothing of the network while the app sleeps.
      this.plugins.app.addListener('resume', () => void this.readStatus()),
    ];
  }

  ngOnDestroy() {
    this.listeners.forEach(async (listener) => (await listener).remove());
  }

  private async bringSiteHeader(code: LateCodeService) {
    const { SiteHeaderComponent } = await code.insist(() => import('./site-header.component'));
    this.siteHeader.set(SiteHeaderComponent);
  }

  private async readStatus() {
    this.noConnection.set(await this.networkService.isNotConnection());
  }
}
