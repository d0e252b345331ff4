/*
 * Frames the account's child pages with a menu, a title and breadcrumbs. The address and the
 * selected list's name go through `paginaDaConta`, so the heading follows navigation and also a
 * list name that arrives late. Entering the view asks the facades for notifications and the
 * cashback balance, and the answers come back through their observables as signals for the
 * template.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { enderecoNaArea } from '@core/navigation/endereco-na-area';
import { MINHA_CONTA_MENU_ITEMS, MinhaContaMenuItem } from '@core/navigation/menu-itens';
import { PageView } from '@core/navigation/page-view';
import { AuthService } from '@state/context/cliente/auth.service';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { NotificacaoFacade } from '@state/context/notificacao/notificacao.facade';
import { ListaFacade } from '@state/lists/lista/lista.facade';
import { CashbackFacade } from '@state/purchase/cashback/cashback.facade';
import { PageOutletComponent } from '@ui/page/page-outlet.component';
import { MenuContentComponent } from '@widgets/menu/menu-content.component';
import { CONTA, paginaDaConta } from './paginas-da-conta';

/** The frame of the account's pages in the storefront. */
@Component({
  selector: 'orv-minha-conta-container',
  imports: [MenuContentComponent, PageOutletComponent],
  template: `
    <orv-menu-content
      title="Minha Conta"
      [isDesktop]="layoutUtils.isDesktop()"
      [menuItens]="minhaContaMenuItems"
      [username]="username()"
      [activeMenuTitle]="pagina().titulo"
      [breadcrumbs]="pagina().trilha"
      [hiddenMainCard]="!!pagina().semTitulo"
      [showBorder]="!!pagina().comBorda"
      [noPaddingLeft]="true"
      [exibeCashback]="exibeCashback() ?? false"
      [cashbackIsLoaded]="cashbackIsLoaded()"
      [saldoCashback]="saldoCashback() ?? 0"
      [saldoCashbackError]="saldoCashbackError()"
      [notificationsCount]="notificationsCount()"
      (itemMenuClick)="onMenuItemClick($event)"
      (breadCrumbClick)="abrir($event)"
    >
      <orv-page-outlet />
    </orv-menu-content>
  `,
  providers: [PageView],
})
export default class MinhaContaContainerComponent {
  protected readonly layoutUtils = inject(LayoutUtilsService);
  private readonly router = inject(Router);
  private readonly authService = inject(AuthService);
  private readonly cashbackFacade = inject(CashbackFacade);
  private readonly notificacaoFacade = inject(NotificacaoFacade);
  /**
   * Undefined until `cliente$` emits, hence the fallbacks where it is read.
   */
  private readonly cliente = toSignal(inject(ClienteFacade).cliente$);

  protected readonly minhaContaMenuItems = MINHA_CONTA_MENU_ITEMS;
  /**
   * Without an initial value these signals may be undefined at first; the template then falls back
   * to false for the display and to 0 for the balance.
   */
  protected readonly exibeCashback = toSignal(this.cashbackFacade.exibeCashback$);
  protected readonly saldoCashback = toSignal(this.cashbackFacade.saldoCashback$);
  protected readonly saldoCashbackError = toSignal(this.cashbackFacade.saldoCashbackError$);
  /**
   * One of three signs that waiting is over: a balance was read, an error is present, or the
   * customer's record lacks the key `informacoes_cashback`. `in` tests for the key, so a key
   * holding null still means there is a balance to wait for. Without a customer, the empty object
   * lacks the key too.
   */
  private readonly saldoLido = toSignal(this.cashbackFacade.ultimaAtualizacaoSaldo$);
  /** Whom the partner doesn't know has no balance to wait for. */
  protected readonly cashbackIsLoaded = computed(
    () =>
      !!this.saldoLido() ||
      this.saldoCashbackError() !== null ||
      !('informacoes_cashback' in (this.cliente() ?? {})),
  );
  protected readonly notificationsCount = toSignal(this.notificacaoFacade.quantidadeNaoLidas$);
  protected readonly username = computed(() => {
    const cliente = this.cliente();
    return cliente ? `${cliente.nome} ${cliente.sobrenome}` : '';
  });

  private readonly url = enderecoNaArea(CONTA);
  private readonly lista = toSignal(inject(ListaFacade).listaSelecionada$);
  /**
   * Without a selected list the name is undefined, which `paginaDaConta` turns into an empty
   * string and, on a list's detail page, into the crumb "Lista".
   */
  protected readonly pagina = computed(() => paginaDaConta(this.url(), this.lista()?.nome));

  constructor() {
    // PageView is among this component's own providers, so the callback is registered on the
    // frame's instance and not on one from further up.
    inject(PageView).onEnter(() => {
      this.notificacaoFacade.getNotificacoes();
      this.cashbackFacade.getSaldoCashback();
    });
  }

  protected async onMenuItemClick({ value }: MinhaContaMenuItem) {
    // "sair" is an action and has no page. Other values become a path segment: "cashback" opens
    // "/minha-conta/cashback".
    if (value === 'sair') await this.authService.logout();
    else await this.abrir(`/minha-conta/${value}`);
  }

  /**
   * Takes an address from the root, which is why the crumbs carry "/minha-conta" in their links.
   */
  protected abrir(url: string) {
    return this.router.navigateByUrl(url);
  }
}
