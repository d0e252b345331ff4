/*
 * Gathers what the main menu shows and carries out what is clicked in it. The facades' streams
 * become signals, from which the situation is built that filters the rows. PageView's entries
 * drive the refreshing: on each one the partners' pages are requested, and for a known customer
 * also open purchases, cashback balance and notifications. Rows that could shift the list are
 * taken once per entry instead of live. A click opens a partner's page, runs an action of the
 * menu's own or navigates.
 */
import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { ValidarCepContainerService } from '@pages/delivery/validar-cep/validar-cep-container.service';
import { IframeService } from '@services/phone/iframe.service';
import { AuthService } from '@state/context/cliente/auth.service';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { IframeFacade } from '@state/context/iframe/iframe.facade';
import { NotificacaoFacade } from '@state/context/notificacao/notificacao.facade';
import { AtendimentoService } from '@state/context/televendas/atendimento.service';
import { TelevendasFacade } from '@state/context/televendas/televendas.facade';
import { CompraFacade } from '@state/orders/compra/compra.facade';
import { CashbackFacade } from '@state/purchase/cashback/cashback.facade';
import { ModalService } from '@ui/modal/modal.service';
import { ThemeService } from '@ui/theme/theme.service';
import { combineLatest, filter, map, Observable, switchMap, take } from 'rxjs';
import { availableItem, LinhaMenu, linhasDoMenu } from './linhas-do-menu';
import { MainMenuComponent } from './main-menu.component';
import { SelecionarClienteTelevendasComponent } from './selecionar-cliente-televendas.component';

/** Where the tab bar's "Menu" leads. */
@Component({
  selector: 'orv-main-menu-container',
  imports: [MainMenuComponent],
  template: `
    <orv-main-menu
      [menuItens]="menuItens()"
      [logged]="logged()"
      [username]="cliente()?.nome"
      [notificationsCount]="notificationsCount() ?? 0"
      [cashbackValue]="cashbackValue() ?? 0"
      [cashbackFalhou]="!!cashbackError()"
      [lastUpdate]="lastUpdate()"
      [compras]="compras()"
      [isTelevendas]="isTelevendas()"
      [isMobile]="!isWeb"
      [isDesktop]="layoutUtils.isDesktop()"
      (menuItemClick)="menuItemClick($event)"
      (compraClick)="goToRoute('minha-conta/detalhes-compra/' + $event.id)"
      (notificationsClick)="goToRoute('notifications')"
      (loginClick)="goToRoute('login')"
      (createAccountClick)="validarCep()"
    />
  `,
  providers: [PageView],
})
export class MainMenuContainerComponent {
  private readonly router = inject(Router);
  private readonly authService = inject(AuthService);
  private readonly cashbackFacade = inject(CashbackFacade);
  private readonly compraFacade = inject(CompraFacade);
  private readonly iframeFacade = inject(IframeFacade);
  private readonly notificacaoFacade = inject(NotificacaoFacade);
  private readonly televendasFacade = inject(TelevendasFacade);
  private readonly atendimento = inject(AtendimentoService);
  private readonly iframeService = inject(IframeService);
  private readonly modalService = inject(ModalService);
  private readonly themeService = inject(ThemeService);
  private readonly validarCepService = inject(ValidarCepContainerService);
  protected readonly layoutUtils = inject(LayoutUtilsService);
  /**
   * Read once at creation, unlike isDesktop() in the template, which is asked again on each check.
   * The child gets its opposite as isMobile, so there that means "not the storefront" and not a
   * narrow window.
   */
  protected readonly isWeb = this.layoutUtils.isDesktopWithoutScreenWidth();

  /**
   * Has to stand above the fields that use it: initialisers run from top to bottom, and aoAbrir
   * reads it while exibeCashback and iframes are being set up.
   */
  private readonly inView$ = inject(PageView).entries$();
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly cliente$ = this.clienteFacade.cliente$;
  protected readonly cliente = toSignal(this.cliente$);
  /**
   * Undefined until the facade first emits, which logged turns into true.
   */
  private readonly isVisitante = toSignal(this.clienteFacade.isVisitante$);
  /** Also while the record is on its way: its rows would push the others from under the finger. */
  protected readonly logged = computed(() => !this.isVisitante());
  /**
   * The facade's flag is a plain property, so it is read anew on each entry. A change while the
   * menu is open shows at the next one.
   */
  protected readonly isTelevendas = toSignal(
    this.inView$.pipe(map(() => this.televendasFacade.isTelevendas)),
    { initialValue: false },
  );
  protected readonly notificationsCount = toSignal(this.notificacaoFacade.quantidadeNaoLidas$);
  protected readonly cashbackValue = toSignal(this.cashbackFacade.saldoCashback$);
  protected readonly cashbackError = toSignal(this.cashbackFacade.saldoCashbackError$);
  protected readonly lastUpdate = toSignal(this.cashbackFacade.ultimaAtualizacaoSaldo$);
  /**
   * Undefined until the first value arrives, and menuItens then leaves the cashback row out.
   */
  private readonly exibeCashback = toSignal(this.aoAbrir(this.cashbackFacade.exibeCashback$));
  private readonly filial = toSignal(inject(FilialFacade).filial$);
  /**
   * While the branch is unknown it counts as one that sells online.
   */
  private readonly semEcommerce = computed(() => this.filial()?.filial_sem_ecommerce ?? false);
  private readonly comprasEmAberto = toSignal(this.compraFacade.comprasEmAberto$);
  /**
   * Visitors and branches without online sales get an empty list, whatever the facade still holds
   * from before.
   */
  protected readonly compras = computed(() =>
    this.logged() && !this.semEcommerce() ? (this.comprasEmAberto() ?? []) : [],
  );

  private readonly iframes = toSignal(this.aoAbrir(this.iframeFacade.iframes$));
  /**
   * Kept apart from menuItens, so that a change of login or branch only filters again and does not
   * rebuild the rows.
   */
  private readonly linhas = computed(() => linhasDoMenu(this.iframes() ?? []));
  /**
   * Every signal read here, logged and isTelevendas among them, brings the list up to date when it
   * changes.
   */
  protected readonly menuItens = computed(() => {
    const situacao = {
      abas: this.themeService.theme.component.bottomNavigation.buttons,
      isWeb: this.isWeb,
      logged: this.logged(),
      showCashback: this.exibeCashback() ?? false,
      semEcommerce: this.semEcommerce(),
      isTelevendas: this.isTelevendas(),
    };
    return this.linhas().filter((item) => availableItem(item, situacao));
  });

  /** What the menu does itself; every other value is a page. */
  private readonly acoes: Partial<Record<string, () => unknown>> = {
    // Looked up by a row's value, not its key. The arrow functions put the call off until the
    // click.
    logout: () => this.authService.logout(),
    encerrar_sessao: () => this.televendasFacade.encerrarSessao(),
    selecionar_cliente: () => this.abrirModalSelecionarClienteTelevenda(),
  };

  constructor() {
    // Requested on each entry, though the rows keep the first value that iframes$ gives after it.
    // A list that comes later shows when the menu is next opened.
    this.inView$.pipe(takeUntilDestroyed()).subscribe(() => this.iframeFacade.getIframes());
    // Fires once there is both a customer and an entry, then again whenever either changes. So it
    // covers coming back to the menu as well as a record that arrives while the menu is open. The
    // filter spares visitors these requests.
    combineLatest([this.cliente$, this.inView$])
      .pipe(
        filter(([cliente]) => !!cliente),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        this.compraFacade.getComprasEmAberto();
        this.cashbackFacade.getSaldoCashback();
        this.notificacaoFacade.getNotificacoes();
      });
  }

  protected menuItemClick({ iframe, value }: LinhaMenu) {
    // A value without an action of its own is taken for a path. The row's iframe is tested first,
    // because a partner's value is a full address that the router could not follow.
    if (!iframe) return (this.acoes[value] ?? (() => this.goToRoute(value)))();
    return this.iframeService.open(iframe.url, {
      iframeId: iframe.id,
      isLoginRequired: iframe.necessita_login,
    });
  }

  /**
   * Adds the leading slash, so values are written without it: 'login' becomes '/login'.
   */
  protected goToRoute(url: string) {
    return this.router.navigateByUrl(`/${url}`);
  }

  /** Whoever signs up lives where the branch sells. */
  protected validarCep() {
    return this.validarCepService.validarCep('cadastrar');
  }

  /** As it is when the menu opens: a row that came later would push the others from under the finger. */
  private aoAbrir<T>(valor$: Observable<T>) {
    // switchMap starts over on each entry and take(1) then stops listening, so the signal changes
    // at most once per visit. If the stream has no value yet, the first to come is still let in.
    return this.inView$.pipe(switchMap(() => valor$.pipe(take(1))));
  }

  /**
   * Waits for the modal's itemSelected and goes on by what the choice holds. With customer and
   * branch, the service to that customer begins. With a branch alone, it is opened first, and the
   * postcode check follows only if that succeeds. Without a branch the check comes at once.
   */
  private async abrirModalSelecionarClienteTelevenda() {
    const escolha = await this.modalService.perguntar(
      SelecionarClienteTelevendasComponent,
      {},
      'itemSelected',
      { showCloseButton: false, ariaLabel: 'Selecionar cliente para compra' },
    );
    // Closed without a choice, the modal changes nothing.
    if (!escolha) return;
    const { cliente, filial } = escolha;
    if (cliente && filial) await this.atendimento.selectClienteTelevenda(cliente, filial);
    else if (!filial || (await this.atendimento.abrirFilial(filial))) await this.validarCep();
  }
}
