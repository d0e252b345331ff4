import { Component, inject, input, OnInit, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationCancel, NavigationEnd, Router } from '@angular/router';
import { MenuItem } from '@core/navigation/menu-itens';
import { StepBackService } from '@core/navigation/step-back.service';
import { NavController } from '@ionic/angular/common';
import { lateService } from '@services/program/late-code.service';
import { AuthService } from '@state/context/cliente/auth.service';
import { NavigationBarItemComponent } from './navigation-bar-item.component';

/** The tab of every screen that has none of its own. */
const DEFAULT_VALUE = 'menu';

const segmentsOf = (url: string) => url.split('?')[0].split('/').slice(1);

@Component({
  selector: 'orv-navigation-bar',
  imports: [NavigationBarItemComponent],
  templateUrl: './navigation-bar.component.html',
  styleUrl: './navigation-bar.component.scss',
})
export class NavigationBarComponent implements OnInit {
  private readonly router = inject(Router);
  private readonly navController = inject(NavController);
  private readonly stepBackService = inject(StepBackService);
  private readonly authService = inject(AuthService);
  private readonly televendasFacade = lateService(() =>
    import('@state/context/televendas/televendas.facade').then((m) => m.TelevendasFacade),
  );

  readonly type = input('type_1');
  readonly tabItens = input.required<readonly MenuItem[]>();
  readonly itensInCart = input(0);

  /** The tab in use and the one before it, by their values. */
  protected readonly value = signal('');
  private oldValue = '';

  /** Tabs that open no page. */
  private readonly acoes: Partial<Record<string, () => unknown>> = {
    logout: () => this.authService.logout(),
    encerrar_sessao: async () => (await this.televendasFacade()).encerrarSessao(),
  };

  constructor() {
    this.router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      // A tab that was refused gives way to the one of the page that stays.
      if (event instanceof NavigationEnd || event instanceof NavigationCancel) {
        this.follow(this.router.url);
      }
    });
  }

  ngOnInit() {
    this.follow(this.router.url);
  }

  /** The button in the middle opens the cart, and on the cart it leads back. */
  protected handleItemClick(item: MenuItem) {
    const acao = this.acoes[item.value];
    if (acao) return void acao();
    if (item.center && item.value === this.value()) return this.goBack(item);
    this.activate(item.value);
    this.redirectTo(item);
  }

  /** To the page before the cart. Whoever began with the cart goes to the last tab, or to the menu. */
  private goBack(center: MenuItem) {
    const isOnCart = segmentsOf(this.router.url)[0] === center.value;
    const known = this.oldValue && this.oldValue !== center.value;
    const target = this.tabItens().find(
      ({ value }) => value === (known ? this.oldValue : DEFAULT_VALUE),
    );
    if (target) this.activate(target.value);
    if (isOnCart && this.stepBackService.canGoBack()) this.stepBackService.back();
    else if (target) this.redirectTo(target);
  }

  private follow(url: string) {
    const [area, page] = segmentsOf(url);
    if (area) this.activate(this.tabOf(area, page));
  }

  private activate(value: string) {
    if (value === this.value()) return;
    this.oldValue = this.value() || value;
    this.value.set(value);
  }

  /**
   * The account holds pages with a tab of their own, and the branch's own home may be the start page.
   * Other screens without a tab belong to the menu.
   */
  private tabOf(area: string, page: string) {
    const own = [`${area}/${page}`, area];
    if (area === 'minha-conta') own.unshift(page);
    if (area === 'loja') own.push('home');
    const values = this.tabItens().map(({ value }) => value);
    return own.find((value) => values.includes(value)) ?? DEFAULT_VALUE;
  }

  private redirectTo({ value, center }: MenuItem) {
    if (center) void this.router.navigateByUrl(`/${value}`);
    else {
      void this.navController.navigateRoot(`/${value}`, {
        animated: true,
        queryParams: { bottomNavigation: true },
      });
    }
  }
}
