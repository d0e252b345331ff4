import { computed, Directive, inject, input, output, TemplateRef } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { Paginator } from '@core/records/comum';
import type { Filtro, OpcaoFiltro, Produto } from '@core/records/produto';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import type { ProdutosNoCarrinho } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import type { ProdutoCard, ProdutoChangedEvent } from '../product-card/produto-changed-event';

/** What every view of many products takes and tells. */
@Directive()
export abstract class ListaProdutosBaseDirective {
  readonly products = input<readonly Produto[]>([]);
  readonly filters = input<readonly Filtro[]>([]);
  /** By product id: the customer has asked to be told when it is back. */
  readonly aviseMeEnviados = input<Readonly<Record<number, boolean>>>({});
  /** Unless given, those of the cart. */
  readonly produtosNoCarrinho = input<ProdutosNoCarrinho | null>();
  /** Undefined where the page tells only of `loading`. */
  readonly loaded = input<boolean>();
  readonly loading = input(false);
  readonly paginator = input<Paginator | null>();
  /** The place of the page's banners is kept for them. */
  readonly isLoadingBanners = input(false);
  /** The branch has sponsored products. */
  readonly adsValue = input(false);
  /** In place of the usual words where there are no products. */
  readonly vazio = input<TemplateRef<unknown>>();

  readonly produtoChanged = output<ProdutoChangedEvent>();
  readonly addListClick = output<ProdutoCard>();
  readonly aviseMeClick = output<number>();
  /** The customer has seen a sponsored product. */
  readonly visible = output<ProdutoCard>();
  /** The customer wants to see all filters. */
  readonly filterClick = output();
  /** The filters as the customer wants them; from the side panel only its own. */
  readonly filtersChange = output<readonly Filtro[]>();
  /** The option as it is to be. */
  readonly externalFilterClick = output<OpcaoFiltro>();
  readonly loadMore = output();
  readonly pageClick = output<number>();

  readonly produtosNoCarrinho$ = inject(CarrinhoItensFacade).produtosNoCarrinho$;
  private readonly doCarrinho = toSignal(this.produtosNoCarrinho$);
  readonly carrinho = computed(() => this.produtosNoCarrinho() ?? this.doCarrinho());

  /** Where there is more than one. */
  protected readonly pages = computed(() => {
    const paginator = this.paginator();
    return paginator && paginator.total_pages > 1 ? paginator : null;
  });
}
