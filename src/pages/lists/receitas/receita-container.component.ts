/*
 * Shows one dish, picked by the id in the route, and in the desktop layout the products of the
 * list tied to it. Each entry to the page asks the facade for the dish; the answer comes back
 * through `resposta`, from which failure, dish and list id are derived. Once the layout is desktop
 * and the dish has a list id, an effect loads the products into the store this component provides
 * for itself. Groups, item count and total are all computed from that store, so they follow it
 * without further calls.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, effect, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router, RouterLink } from '@angular/router';
import { formatReais } from '@core/format/text';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import type { CarrinhoItem } from '@core/records/carrinho';
import type { Produto } from '@core/records/produto';
import { LoadStatus } from '@state/base/load-status';
import { itensPorDepartamento } from '@state/cart/carrinho/itens-por-departamento';
import { IngredienteReceitaFacade } from '@state/lists/ingredientes-receita/ingrediente-receita.facade';
import { IngredientesStore } from '@state/lists/ingredientes-receita/ingredientes.store';
import { ReceitasFacade } from '@state/lists/receitas/receitas.facade';
import { PageHeadComponent } from '@ui/breadcrumb/page-head.component';
import { ButtonComponent } from '@ui/button/button.component';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { HtmlComponent } from '@ui/html/html.component';
import { ImageComponent } from '@ui/image/image.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { VideoPlayerComponent } from '@widgets/carousel/video-player.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { ListaProdutosSelecionadosSkeletonComponent } from '@widgets/listing/lista-produtos-selecionados-skeleton.component';
import { ListaProdutosSelecionadosComponent } from '@widgets/listing/lista-produtos-selecionados.component';

/** Each line of a list with its number, whatever kind of list it is. */
const NUMEROS = `
  ol, ul { margin: 0; padding: 0; counter-reset: linha; list-style: none; }
  li { display: flex; gap: 0.75rem; padding: 0.375rem 0; counter-increment: linha; }
  li::before {
    content: counter(linha);
    flex: none;
    width: 1.5rem;
    height: 1.5rem;
    border-radius: 50%;
    background: var(--orv-color-primary-main);
    color: var(--orv-color-primary-contrast);
    font-size: 0.75rem;
    line-height: 1.5rem;
    text-align: center;
  }
`;

/** How a dish is made; a wide window also shows what the branch sells for it. */
@Component({
  selector: 'orv-receita-container',
  imports: [
    ButtonComponent,
    EmptyComponent,
    FalhaComponent,
    HtmlComponent,
    ImageComponent,
    ListaProdutosSelecionadosComponent,
    ListaProdutosSelecionadosSkeletonComponent,
    NgTemplateOutlet,
    PageHeadComponent,
    RouterLink,
    ScreenTitleComponent,
    SkeletonDirective,
    VideoPlayerComponent,
  ],
  templateUrl: './receita-container.component.html',
  styleUrl: './receita-container.component.scss',
  providers: [IngredientesStore, PageView],
})
export class ReceitaContainerComponent {
  private readonly router = inject(Router);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly receitasFacade = inject(ReceitasFacade);
  private readonly ingredienteFacade = inject(IngredienteReceitaFacade);
  protected readonly ingredientes = inject(IngredientesStore);

  /**
   * Read once from the snapshot, so it stays the same for the life of the component. The child
   * routes of this page declare no `id`; it has to come down from a parent route. A missing or
   * non-numeric value becomes NaN.
   */
  private readonly id = Number(inject(ActivatedRoute).snapshot.params['id']);
  /**
   * With `requireSync` the stream must emit during subscription, or `toSignal` throws. In return
   * the signal has a value from the start.
   */
  private readonly resposta = toSignal(this.receitasFacade.receita$(this.id), {
    requireSync: true,
  });
  protected readonly falhou = computed(() => this.resposta() === 'falha');
  /**
   * Turns the failure marker into null, so that readers of the dish needn't know about 'falha'.
   * Ask `falhou` to tell a failure from a dish that isn't there yet.
   */
  protected readonly receita = computed(() => {
    const receita = this.resposta();
    return receita === 'falha' ? null : receita;
  });
  /** None where the branch sells nothing for it. */
  private readonly listaId = computed(() => this.receita()?.lista_id);

  protected readonly isDesktop = computed(() => this.layoutUtils.isDesktop());
  /**
   * The last label is empty until the dish has arrived.
   */
  protected readonly breadcrumbs = computed(() => [
    { label: 'Home', link: '/' },
    { label: 'Receitas', link: '/receitas' },
    { label: this.receita()?.descricao ?? '', link: '' },
  ]);
  /**
   * The grouping works on cart lines, so each product is reshaped first.
   */
  protected readonly grupos = computed(() =>
    itensPorDepartamento(this.ingredientes.produtos().map(linhaDaReceita)),
  );
  /**
   * Adds up units, not products: quantities 2 and 3 give 5. An empty store gives 0.
   */
  protected readonly qtdItens = computed(() =>
    this.ingredientes.produtos().reduce((soma, { quantidade }) => soma + (quantidade ?? 0), 0),
  );
  /**
   * Price times quantity over all products: 2 at 10 and 3 at 5 come to 35, which is then formatted
   * as text.
   */
  protected readonly valorTotal = computed(() =>
    formatReais(
      this.ingredientes
        .produtos()
        .reduce((soma, { preco, quantidade }) => soma + preco * (quantidade ?? 1), 0),
    ),
  );
  protected readonly LoadStatus = LoadStatus;
  protected readonly numeros = NUMEROS;

  constructor() {
    const pageView = inject(PageView);
    // Its value is of no interest; the effect reads it only to run again at each entry.
    const entrada = toSignal(pageView.entries$());
    pageView.onEnter(() => this.buscar());
    // The list id is read only in the desktop layout, so a phone makes no request, while a switch
    // to desktop triggers one. A dish without a list id makes none either. Fetching the dish again
    // with an unchanged list id doesn't by itself rerun this, since a computed signal reports only
    // changed values. `untracked` keeps signals read inside the store call from becoming triggers.
    effect(() => {
      entrada();
      const listaId = this.isDesktop() && this.listaId();
      if (listaId) untracked(() => this.ingredientes.getIngredientes(listaId));
    });
  }

  /**
   * Only starts the request; the result shows up in `resposta`.
   */
  protected buscar() {
    this.receitasFacade.getReceita(this.id);
  }

  protected comprar(listaId: number) {
    this.ingredienteFacade.comprarIngredientes(listaId);
  }

  protected abrir(link: string) {
    void this.router.navigateByUrl(link);
  }
}

/** A product as a line of a cart would show it. */
function linhaDaReceita(produto: Produto): CarrinhoItem {
  // The spread comes first, so the fields after it win over those of the product. The limit of an
  // offer goes before the product's own: 3 on the offer and 10 on the product give 3, and without
  // an offer it is 10.
  const { id, produto_id, preco, quantidade = 0, oferta } = produto;
  return {
    ...produto,
    item_id: id,
    mercadoria_id: produto_id,
    quantidade,
    quantidade_maxima: oferta?.quantidade_maxima ?? produto.quantidade_maxima,
    observacao: '',
    classe_oferta: oferta?.classe_oferta ?? '',
    preco_antigo: preco,
    tipo: 0,
  };
}
