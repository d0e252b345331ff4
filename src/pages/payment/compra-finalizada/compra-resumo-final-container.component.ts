/*
 * Shows the order whose number is in the route and takes care of what follows a purchase. Entering
 * the page selects and fetches the order. Its first arrival may report the payment to analytics,
 * and also starts the loading of the questions, which in turn leads to the answers given with the
 * order. On a desktop the conversion code of the branch is added to the page as well, unless the
 * order was counted before. The steps that need the order read it from compra$, which lets no
 * other order through.
 */
import { Component, computed, DestroyRef, ElementRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import type { Compra } from '@core/records/compra';
import { AcoesCompraService } from '@pages/orders/acoes/acoes-compra.service';
import { CompraDesktopComponent } from '@pages/orders/compra/compra-desktop.component';
import { CompraSkeletonComponent } from '@pages/orders/compra/compra-skeleton.component';
import { CompraComponent } from '@pages/orders/compra/compra.component';
import { NetworkService } from '@services/phone/network.service';
import { AnalyticsFacade } from '@state/context/analytics/analytics.facade';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { CompraFacade } from '@state/orders/compra/compra.facade';
import { PedidoPendenteService } from '@state/purchase/compra-em-processo/pedido-pendente.service';
import type { Respostas } from '@state/purchase/perguntas/perguntas.actions';
import { PerguntasFacade } from '@state/purchase/perguntas/perguntas.facade';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { CabecalhoCheckoutComponent } from '@widgets/checkout/cabecalho-checkout.component';
import { passosCheckout } from '@widgets/checkout/passos-checkout';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { combineLatest, filter, switchMap, take, tap } from 'rxjs';

/** The order that has just been placed. */
@Component({
  selector: 'orv-compra-resumo-final-container',
  imports: [
    CabecalhoCheckoutComponent,
    CompraComponent,
    CompraDesktopComponent,
    CompraSkeletonComponent,
    FalhaComponent,
    ScreenTitleComponent,
  ],
  templateUrl: './compra-resumo-final-container.component.html',
  styles: `
    .pagina {
      padding: var(--space-4);

      &.desktop {
        margin-top: 75px;
        padding: var(--space-6) max(var(--space-5), (100% - var(--width-content)) / 2);
      }
    }
  `,
  host: { class: 'orv-page-content', role: 'main' },
  providers: [PageView],
})
export class CompraResumoFinalContainerComponent {
  private readonly router = inject(Router);
  /**
   * Needed by buscarPerguntas, which runs after construction: there takeUntilDestroyed has no
   * injection context to take it from.
   */
  private readonly destroyRef = inject(DestroyRef);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly network = inject(NetworkService);
  private readonly analyticsFacade = inject(AnalyticsFacade);
  private readonly pedidoPendente = inject(PedidoPendenteService);
  private readonly compraFacade = inject(CompraFacade);
  private readonly compraEmProcessoFacade = inject(CompraEmProcessoFacade);
  /** As the branch has it now: the device's own copy of its record runs nothing. */
  private readonly filial$ = inject(FilialFacade).filial$.pipe(
    filter(({ fromCache }) => !fromCache),
  );
  private readonly perguntasFacade = inject(PerguntasFacade);
  protected readonly acoes = inject(AcoesCompraService);

  /**
   * The route gives text, while compra$ compares with ===: '70' has to become 70 or no order would
   * ever match.
   */
  private readonly compraId = Number(inject(ActivatedRoute).snapshot.params['compra']);
  /** Another page may have another order on show. */
  private readonly compra$ = this.compraFacade.compra$.pipe(
    filter((compra): compra is Compra => compra?.id === this.compraId),
  );
  /**
   * True from the sending of answers until the store reports success. A failed save leaves it
   * true, so the answers do not pass as given.
   */
  private readonly isSalvando = signal(false);
  private readonly temRespostas = toSignal(this.perguntasFacade.temRespostasResumo$);
  private readonly isLoadingCompra = toSignal(this.compraFacade.loading$);
  private readonly isLoadingPerguntas = toSignal(this.perguntasFacade.loading$);

  protected readonly isDesktop = computed(() => this.layoutUtils.isDesktop());
  protected readonly passos = passosCheckout('Revisão');
  protected readonly falha =
    `Não foi possível mostrar a compra n° ${this.compraId} agora. ` +
    'Se você acabou de finalizá-la, não precisa comprar de novo.';
  /**
   * Keeps the last match: when the store moves on to order 71, the filter holds that back and
   * order 70 stays on show.
   */
  protected readonly compra = toSignal(this.compra$);
  protected readonly hasError = toSignal(this.compraFacade.hasError$);
  protected readonly perguntas = toSignal(this.perguntasFacade.perguntasDoResumo$, {
    initialValue: [],
  });
  /**
   * The store may already hold answers that are still being sent, so having them is not enough:
   * the save must be over too.
   */
  protected readonly perguntasRespondidas = computed(
    () => !!this.temRespostas() && !this.isSalvando(),
  );
  protected readonly isLoading = computed(
    () => !!this.isLoadingCompra() || !!this.isLoadingPerguntas(),
  );

  /**
   * The subscriptions live as long as the component. In the one on hasError$, switchMap's index
   * starts at 0, so the first failure asks worthAnotherTry$ with 1 and the second with 2; false
   * values are filtered out before and do not count. A new failure drops the wait of the one
   * before it.
   */
  constructor() {
    const pageView = inject(PageView);
    pageView.onEnter(() => {
      this.compraFacade.selectCompra(this.compraId);
      this.buscar();
    });
    // Nobody wonders whether the order has been sent.
    this.compraFacade.hasError$
      .pipe(
        filter(Boolean),
        switchMap((_, falhas) => this.network.worthAnotherTry$(falhas + 1)),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.buscar());
    // The payment is reported for an order that this device noted as pending. Forgetting the note
    // afterwards keeps a later visit to the same order from reporting it again, and take(1) does
    // so for later fetches on this visit.
    this.compra$.pipe(take(1), takeUntilDestroyed()).subscribe((compra) => {
      if (this.pedidoPendente.compraId === compra.id) {
        this.analyticsFacade.pagamento(compra);
        this.pedidoPendente.esquecer();
      }
    });
    // Waits for the order, then runs again with each later entry to the page, since the order's
    // side has already given its one value.
    combineLatest([this.compra$.pipe(take(1)), pageView.entries$()])
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.buscarPerguntas());
    // The width is read once, here: a window that is widened later does not start the count. The
    // call must stay in the constructor, as contarConversao uses takeUntilDestroyed without a
    // DestroyRef.
    if (this.isDesktop()) this.contarConversao();
    this.perguntasFacade.perguntasRespondidasSuccess$
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.isSalvando.set(false));
  }

  protected buscar() {
    this.compraFacade.getCompra(this.compraId);
  }

  protected handleVerProdutos() {
    void this.router.navigate(['/minha-conta/detalhes-compra', this.compraId, 'itens']);
  }

  /**
   * Starting a new purchase drops the answers; going to the products of this order, as above,
   * keeps them.
   */
  protected handleNovaCompra() {
    void this.router.navigateByUrl('/loja');
    this.perguntasFacade.limparRespostas();
  }

  /** A phone has a page for them. */
  protected handleClickPerguntas(respostas?: Respostas) {
    if (!respostas) {
      void this.router.navigate(['/resumo-compra/perguntas/resumo'], {
        queryParams: { idCompra: this.compraId },
      });
      return;
    }
    // Set before the answers are sent, so that a success which comes at once is not overwritten by
    // this line.
    this.isSalvando.set(true);
    this.perguntasFacade.responderPerguntasResumo(respostas, this.compraId);
    this.page.scrollTo({ top: 0, behavior: 'smooth' });
  }

  /** What was answered with this order fills the questions, so they have to be there. */
  private buscarPerguntas() {
    this.perguntasFacade.getPerguntas();
    // Answers are fetched once the first non-empty list is there. A list that stays empty leads to
    // no request for them.
    this.perguntasFacade.perguntasDoResumo$
      .pipe(
        filter(({ length }) => length > 0),
        take(1),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(() => this.compraFacade.getPerguntasCompraComResposta(this.compraId));
  }

  /**
   * The advertising service learns of an order by its own code, which the branch keeps in its back
   * office: the one text from there that is meant to run.
   */
  private contarConversao() {
    const { gAdWords$ } = this.compraEmProcessoFacade;
    // Null means that it is not known yet whether the order was counted. It sets off the request,
    // and the filter holds everything back until true or false arrives.
    const jaContada$ = gAdWords$.pipe(
      tap((jaContada) => {
        if (jaContada === null) this.compraEmProcessoFacade.getcompraView(this.compraId);
      }),
      filter((jaContada) => jaContada !== null),
    );
    // Needs both the answer and a fresh record of the branch. With take(1) the code is added at
    // most once, however often either stream emits afterwards.
    combineLatest([jaContada$, this.filial$])
      .pipe(take(1), takeUntilDestroyed())
      .subscribe(([jaContada, { google_adwords: codigo }]) => {
        if (jaContada || !codigo) return;
        // Only the first occurrence is replaced; a text without that name is added as it stands.
        const texto = codigo.replace('conversion.js', 'conversion_async.js');
        // Scripts in a fragment made this way run when they are inserted, whereas scripts set
        // through innerHTML do not.
        this.page.append(document.createRange().createContextualFragment(texto));
      });
  }
}
