/*
 * Loads one product with its combo, rating, similar products and suggestions, and carries out
 * sharing, rating, zooming and breadcrumb navigation. PageView triggers the requests; their
 * answers land in stores that the component itself provides, so this state belongs to one page
 * instance, and reach the template as signals. The arrival of the details also feeds the analytics
 * event, the page description and the timer that releases the lower part of the page. Customer,
 * shop, cart and department tree come from facades instead.
 */
import { Component, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageDescriptionService } from '@core/navigation/page-description.service';
import { PageView } from '@core/navigation/page-view';
import { StepBackService } from '@core/navigation/step-back.service';
import type { Banner, Produto } from '@core/records/produto';
import { ShareService } from '@services/phone/share.service';
import { LateCodeService } from '@services/program/late-code.service';
import { LoadStatus } from '@state/base/load-status';
import { AtualizarCarrinhoService } from '@state/cart/carrinho-itens/atualizar-carrinho.service';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { ClassificacaoMercadologicaFacade } from '@state/catalogue/classificacao-mercadologica/classificacao-mercadologica.facade';
import { LeveTambemStore } from '@state/catalogue/produto/leve-tambem.store';
import { ProdutoDetalhesStore } from '@state/catalogue/produto/produto-detalhes.store';
import { ProdutosIndisponiveisService } from '@state/catalogue/produto/produtos-indisponiveis.service';
import { ProdutosIndisponiveisStore } from '@state/catalogue/produto/produtos-indisponiveis.store';
import { SimilaresCompareStore } from '@state/catalogue/produto/similares-compare.store';
import { AnalyticsFacade } from '@state/context/analytics/analytics.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { BreadcrumbComponent } from '@ui/breadcrumb/breadcrumb.component';
import { MessageService } from '@ui/message/message.service';
import { ModalService } from '@ui/modal/modal.service';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { AdicionarNaLista } from '@widgets/product-card/adicionar-na-lista';
import { combineLatest, delay, filter, map, merge, take } from 'rxjs';
import type { EnviarAvaliacao } from './avaliacoes/avaliar-produto.component';
import { produtoBreadcrumbs } from './produto-breadcrumbs';
import { ProdutoSkeletonComponent } from './produto-skeleton.component';
import { ProdutoComponent } from './produto.component';

/** How long what stands below a product waits for what would push it away. */
const LONGEST_WAIT = 1000;

/** Reads the product that the address names, and does what the customer wants with it. */
@Component({
  selector: 'orv-produto-container',
  imports: [BreadcrumbComponent, FalhaComponent, ProdutoComponent, ProdutoSkeletonComponent],
  templateUrl: './produto-container.component.html',
  styles: `
    .trilha {
      padding: var(--space-5) var(--page-inset) var(--space-3);
    }
    /* Where it stands above the photo, too. */
    .voltar {
      position: absolute;
      top: var(--space-2);
      left: var(--space-2);
      width: 2.75rem;
      height: 2.75rem;
      font-size: 1.5rem;
    }
    .voltar + orv-falha {
      margin-top: 3.375rem;
    }
  `,
  providers: [
    LeveTambemStore,
    PageView,
    ProdutoDetalhesStore,
    ProdutosIndisponiveisService,
    ProdutosIndisponiveisStore,
    SimilaresCompareStore,
  ],
})
export class ProdutoContainerComponent {
  private readonly router = inject(Router);
  private readonly store = inject(ProdutoDetalhesStore);
  private readonly similaresCompareStore = inject(SimilaresCompareStore);
  private readonly leveTambemStore = inject(LeveTambemStore);
  private readonly shareService = inject(ShareService);
  private readonly messageService = inject(MessageService);
  private readonly code = inject(LateCodeService);
  private readonly modalService = inject(ModalService);
  private readonly layoutUtils = inject(LayoutUtilsService);
  protected readonly stepBack = inject(StepBackService);
  protected readonly atualizarCarrinhoService = inject(AtualizarCarrinhoService);
  protected readonly produtosIndisponiveisService = inject(ProdutosIndisponiveisService);
  /**
   * Optional, so the page also works where no list feature is provided; the value is then null.
   */
  protected readonly listas = inject(AdicionarNaLista, { optional: true });

  /**
   * Taken once from the route snapshot: a later change of the address does not reach this
   * instance, so another product needs a new one.
   */
  private readonly produtoId = Number(inject(ActivatedRoute).snapshot.params['id']);

  private readonly filial = toSignal(inject(FilialFacade).filial$);
  private readonly cliente = toSignal(inject(ClienteFacade).cliente$);
  /**
   * Starts empty, so until the tree arrives the breadcrumbs show only the start and the product.
   */
  private readonly arvore = toSignal(inject(ClassificacaoMercadologicaFacade).arvore$, {
    initialValue: [],
  });
  private readonly carrinho = inject(CarrinhoItensFacade);
  protected readonly produtosNoCarrinho = toSignal(this.carrinho.produtosNoCarrinho$);
  protected readonly combosNoCarrinho = toSignal(this.carrinho.combosNoCarrinho$);
  protected readonly aviseMeEnviados = toSignal(this.produtosIndisponiveisService.aviseMeEnviados$);

  /**
   * A missing product is told by null details, which both chegou$ and breadcrumbs() take as not
   * there yet.
   */
  protected readonly detalhes = this.store.selectSignal(({ data }) => data.detalhes);
  protected readonly combo = this.store.selectSignal(({ data }) => data.combo);
  protected readonly avaliacao = this.store.selectSignal(({ data }) => data.avaliacao);
  protected readonly falhou = this.store.selectSignal(({ status }) => status === LoadStatus.ERROR);
  protected readonly similaresCompare = toSignal(this.similaresCompareStore.produtos$);
  protected readonly leveTambem = toSignal(this.leveTambemStore.produtos$);
  /**
   * Declared before isCompleto, whose initializer uses it. It emits again whenever the store
   * brings new details, not only the first time.
   */
  private readonly chegou$ = this.store.detalhes$.pipe(filter((detalhes) => detalhes !== null));
  /**
   * Turns true once and stays so, because take(1) ends the stream. Either combo, similar products
   * and suggestions have all answered, or LONGEST_WAIT has passed since the details arrived. If
   * the details come at 300 ms and the suggestions are still open, the page is released at 1300
   * ms. A null combo counts as an answer, undefined does not.
   */
  protected readonly isCompleto = toSignal(
    merge(
      combineLatest([
        this.store.combo$.pipe(filter((combo) => combo !== undefined)),
        this.similaresCompareStore.loaded$.pipe(filter(Boolean)),
        this.leveTambemStore.loaded$.pipe(filter(Boolean)),
      ]),
      this.chegou$.pipe(delay(LONGEST_WAIT)),
    ).pipe(
      take(1),
      map(() => true),
    ),
    { initialValue: false },
  );

  constructor() {
    const analytics = inject(AnalyticsFacade);
    // Each arrival of details is reported as a view of the product. The subscription is made
    // before loading is arranged below, so that no arrival is missed.
    this.chegou$
      .pipe(takeUntilDestroyed())
      .subscribe(({ produto }) => analytics.visualizarItem(produto));
    this.descreverPagina();
    // Loading hangs on entering the page instead of on construction, so the requests are made from
    // the callback that PageView runs.
    inject(PageView).onEnter(() => this.getProductData());
  }

  /**
   * The five requests start side by side and none waits for another; what each brings shows up in
   * its own store. Calling this again asks for everything anew, but isCompleto does not fall back
   * to false.
   */
  protected getProductData() {
    const { produtoId } = this;
    this.store.getDetalhes({ produtoId });
    this.store.getCombo({ produtoId });
    this.store.getAvaliacao({ produtoId });
    this.similaresCompareStore.getSimilaresCompare({ produtoId });
    this.leveTambemStore.getLeveTambem({ produtoId });
  }

  protected isDesktop() {
    return this.layoutUtils.isDesktop();
  }

  /**
   * Also false while the customer facade has not emitted yet, since the signal is undefined until
   * then.
   */
  protected isLogged() {
    return !!this.cliente();
  }

  /**
   * Empty until the details are there. It reads the details and the tree as signals, so a template
   * that calls it follows both.
   */
  protected breadcrumbs() {
    const { produto } = this.detalhes() ?? {};
    return produto ? produtoBreadcrumbs(produto, this.arvore()) : [];
  }

  /**
   * Breadcrumb links carry no leading slash, so it is put in front here: "home" leads to "/home".
   */
  protected onBreadCrumbClick(link: string) {
    void this.router.navigateByUrl(`/${link}`);
  }

  /**
   * In the app the phone's share dialog gets the link built for the shop's site; elsewhere the
   * browser's current address is shared, and the customer is told whether that worked.
   */
  protected async compartilhar(produto: Produto) {
    if (this.shareService.checkIfIsApp()) {
      await this.shareService.shareLink({
        title: '',
        text: `${produto.descricao}\n`,
        url: this.getLinkProduto(produto),
        dialogTitle: 'Compartilhar com:',
      });
    } else if (await this.shareService.shareLinkOnDesktop(location.href)) {
      void this.messageService.openInfoMessage('Link do produto copiado!', 2);
    } else {
      this.messageService.openErrorMessage('Não foi possível copiar o link do produto.', 2);
    }
  }

  /**
   * An arrow function in a field keeps its "this" when it is handed on as a value, which a plain
   * method would lose. Without a customer nothing is sent and the answer is false. The fields
   * after the spread win over fields of the same name in what the form sends, so product and
   * customer are set here.
   */
  protected readonly avaliar: EnviarAvaliacao = async (avaliacao) => {
    const cliente = this.cliente();
    if (!cliente) return false;
    return this.store.addAvaliacao({
      ...avaliacao,
      aprovado: false,
      produto_id: this.produtoId,
      cliente_id: cliente.id,
    });
  };

  /** A phone has a page for it, all others a modal. */
  protected async abrirZoom(imagemSelecionada?: Banner) {
    // Without details or without photos there is nothing to enlarge, and the call ends quietly.
    const { produto, imagens } = this.detalhes() ?? {};
    if (!imagens?.length) return;
    const state = { produto, imagens };
    if (this.isDesktop() || this.layoutUtils.isTablet()) {
      // The zoom code is fetched only when a modal is needed, which keeps it out of this page's
      // own code. An empty result ends the attempt.
      const zoom = await this.code.fetch(() => import('../zoom/produto-zoom-container.component'));
      if (!zoom) return;
      this.modalService.openModal(
        zoom.ProdutoZoomContainerComponent,
        { ultraLarge: true, paddingZoom: true, ariaLabel: 'Fotos do produto' },
        { ...state, imagemSelecionada },
      );
    } else {
      // Product and photos travel as navigation state and not in the address.
      void this.router.navigateByUrl('/produtoImagem', { state });
    }
  }

  /**
   * Used for both sharing and the page description, so the two name the same address for a
   * product.
   */
  private getLinkProduto({ produto_id, link }: Produto) {
    const page = `produtos/detalhe/${produto_id}/${link}`;
    return this.shareService.getLink(this.filial()?.site_url, page);
  }

  /**
   * Must run during construction, since inject and takeUntilDestroyed without an argument need the
   * injection context. The description is set only while details exist and the page is in view;
   * otherwise null withdraws it. Passing "this" tells the service whose description is meant.
   */
  private descreverPagina() {
    const descriptions = inject(PageDescriptionService);
    combineLatest([this.store.detalhes$, inject(PageView).isInView$])
      .pipe(takeUntilDestroyed())
      .subscribe(([detalhes, isInView]) =>
        descriptions.describePage(
          this,
          detalhes && isInView
            ? {
                title: detalhes.produto.descricao,
                description: detalhes.informacoes || '',
                image: detalhes.imagens[0]?.src,
                url: this.getLinkProduto(detalhes.produto),
              }
            : null,
        ),
      );
    // Leaving for good ends the subscription above, which then can no longer withdraw the
    // description, so this does it.
    inject(DestroyRef).onDestroy(() => descriptions.describePage(this, null));
  }
}
