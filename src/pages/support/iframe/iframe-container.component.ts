/*
 * Loads a record by the id in the route and shows its address in a frame. Reading starts when the
 * page is entered, when the route's parameters change or when the customer retries. Once the
 * record is loaded, the page either shows the frame, goes to the login, or reports a failure. On
 * leaving, the cart is read again.
 */
import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { DomSanitizer } from '@angular/platform-browser';
import { ActivatedRoute, Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { isEnderecoWeb } from '@core/navigation/endereco-externo';
import { loginPage } from '@core/navigation/login-page';
import { PageView } from '@core/navigation/page-view';
import { takePlace } from '@core/navigation/take-place';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { IframeStore } from '@state/context/iframe/iframe.store';
import { MessageService } from '@ui/message/message.service';
import { combineLatest, distinctUntilChanged, endWith, filter } from 'rxjs';
import { IframeComponent } from './iframe.component';

/** A partner's page inside the shop, alone or among the pages about the branch. */
@Component({
  selector: 'orv-iframe-container',
  imports: [IframeComponent],
  template: `
    <orv-iframe
      [url]="url()"
      [titulo]="slide()?.descricao_botao ?? ''"
      [loading]="!loaded()"
      [isDesktop]="layoutUtils.isDesktop()"
      [isDesktopResponsive]="layoutUtils.isDesktopResponsive()"
      (repetirClick)="buscar()"
    />
  `,
  providers: [IframeStore, PageView],
  host: { class: 'orv-page-content', role: 'main' },
})
export class IframeContainerComponent {
  private readonly route = inject(ActivatedRoute);
  private readonly router = inject(Router);
  private readonly store = inject(IframeStore);
  private readonly sanitizer = inject(DomSanitizer);
  private readonly clienteToken = inject(ClienteTokenService);
  private readonly messageService = inject(MessageService);
  protected readonly layoutUtils = inject(LayoutUtilsService);

  protected readonly slide = toSignal(this.store.slide$);
  protected readonly loaded = toSignal(this.store.loaded$);
  /** A text, so that the frame stays as it is when only the record was read anew. */
  private readonly endereco = computed(() => {
    // An empty text stands for "nothing to show", be it a missing record, an address that isn't a
    // web one or a login still due.
    const url = this.slide()?.url;
    return isEnderecoWeb(url) && !this.exigeLogin() ? url : '';
  });
  /**
   * The bypass makes a new object at each call and turns off Angular's own check, so only what
   * passed isEnderecoWeb may get here. As endereco is a text, an equal one doesn't run this again
   * and the frame isn't reloaded.
   */
  protected readonly url = computed(
    () => this.endereco() && this.sanitizer.bypassSecurityTrustResourceUrl(this.endereco()),
  );

  constructor() {
    const pageView = inject(PageView);
    // The cart is read at each change to out of view, destruction included: takeUntilDestroyed
    // stands before endWith, so the closing false still gets through. distinctUntilChanged
    // prevents a second reading when the page was already out of view.
    const carrinhoFacade = inject(CarrinhoFacade);
    this.store.loaded$
      .pipe(filter(Boolean), pageView.whenInView(), takeUntilDestroyed())
      .subscribe(() => this.onLoaded());
    combineLatest([this.route.paramMap, pageView.entries$()])
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.buscar());
    // The partner's page may have changed the cart.
    pageView.isInView$
      .pipe(
        takeUntilDestroyed(),
        endWith(false),
        distinctUntilChanged(),
        filter((isInView) => !isInView),
      )
      .subscribe(() => carrinhoFacade.getAllCarrinho());
  }

  protected buscar() {
    // Takes the id from the snapshot, so a retry uses the route as it is now.
    this.store.getIframeById({ iframeId: Number(this.route.snapshot.params['iframeId']) });
  }

  private onLoaded() {
    const { url } = this.router;
    // Checked first, because a login that is due empties endereco as well and would otherwise be
    // reported as a failure.
    if (this.exigeLogin()) {
      // Replaces the history entry, so "back" from the login doesn't lead here again.
      void this.router.navigateByUrl(loginPage(this.router, url), { replaceUrl: true });
    } else if (!this.endereco()) {
      this.messageService.openErrorMessage('Falha ao carregar iframe', 1.5);
      // Compares whole segments: "/institucional/x?y=1" splits into "", "institucional", "x" and
      // "y=1". Among the branch's pages the customer stays; elsewhere the home page takes over.
      const isInstitucional = url.split(/[/?#]/).includes('institucional');
      if (!isInstitucional) void takePlace(this.router, '/');
    }
  }

  /** The token is there before the customer's record is. */
  private exigeLogin() {
    // Without a record no login is asked for.
    return !!this.slide()?.necessita_login && !this.clienteToken.getToken();
  }
}
