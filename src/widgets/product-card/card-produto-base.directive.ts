import { computed, Directive, inject, input, linkedSignal, output } from '@angular/core';
import { Router } from '@angular/router';
import { SeletorDePeso } from '@core/enums';
import { ProdutoUtilsService } from '@core/format/produto-utils.service';
import { ROTAS_SEM_PATROCINADO } from '@core/text/patterns';
import { SlugifyUtils } from '@core/text/slugify-utils';
import type { ProdutosNoCarrinho } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import type { SpinChangedEvent } from '../spin/spin-changed-event';
import type { ComboCard, ProdutoCard, ProdutoChangedEvent } from './produto-changed-event';

/**
 * What every card of a product takes and tells. A card never changes the cart: it tells the page
 * what the customer wants.
 */
@Directive()
export abstract class CardProdutoBaseDirective {
  private readonly produtoUtilsService = inject(ProdutoUtilsService);

  readonly produto = input<ProdutoCard>();
  /** Stands in for the product on the card of a combo. */
  readonly combo = input<ComboCard | null>();
  readonly produtosNoCarrinho = input<ProdutosNoCarrinho | null>();
  readonly defaultImageUrl = input<string>();
  /** A press doesn't open the product's page. */
  readonly disableClick = input(false);
  /** The customer has asked to be told when the product is back. */
  readonly showUnavailableMessage = input(false);
  /** The branch has sponsored products. Their mark finds its place without being told. */
  readonly adsValueParams = input(false);

  readonly produtoChanged = output<ProdutoChangedEvent>();
  readonly addListClick = output<ProdutoCard>();
  readonly aviseMeClick = output<number>();
  readonly getClickAds = output<ProdutoCard>();

  /** This page shows sponsored products like any other, and reports nothing of them. */
  protected readonly semPatrocinados = ROTAS_SEM_PATROCINADO.test(inject(Router).url);

  protected readonly rota = computed(() => {
    const produto = this.produto();
    return produto?.produto_id && !this.disableClick()
      ? ['/produto', produto.produto_id, SlugifyUtils.slugify(produto.descricao)]
      : null;
  });

  /** How much there is of the product in the unit that it is priced in. */
  readonly totalUnidade = computed(() => {
    const produto = this.produto();
    if (!produto) return 0;
    const unidade = produto.faturamento_unidade ?? produto.quantidade_unidade_diferente;
    return produto.total_unidade || unidade * (produto.quantidade ?? 1);
  });

  /** The measure chosen on this card or in the cart, whichever spoke last. */
  private readonly seletorDePesoMedida = linkedSignal(() => {
    const id = this.produto()?.produto_id ?? 0;
    return this.produtosNoCarrinho()?.[id]?.seletor_medida_id ?? SeletorDePeso.UNIDADE;
  });

  /** The cart line; of what has none yet, the id of the product or combo itself. */
  get id(): number {
    const { produto_id, item_id } = this.produto() ?? {};
    return item_id || this.produtosNoCarrinho()?.[produto_id ?? 0]?.item_id || produto_id || 0;
  }

  /** The customer's note. */
  get observacao(): string | Record<string, string> {
    return this.produtoUtilsService.getObservacao(this.produto(), this.produtosNoCarrinho());
  }

  protected handleSpinAlterado({ event, quantity, seletor_medida_id }: SpinChangedEvent) {
    this.seletorDePesoMedida.set(seletor_medida_id);
    this.tellChange({ event, quantity, seletor_medida_id });
  }

  protected tellChange(
    change: Omit<ProdutoChangedEvent, 'produto'>,
    observacao: string | Record<string, string> = this.observacao,
  ) {
    const { seletor_medida_id } = { ...this.produto(), ...change };
    this.produtoChanged.emit({
      ...change,
      produto: {
        ...(this.combo() ?? this.produto()),
        produto_id: this.produto()?.produto_id,
        item_id: this.id,
        observacao,
        seletor_medida_id,
      },
    });
  }

  protected handleListClick() {
    const produto = this.produto();
    if (!produto) return;
    this.addListClick.emit({ ...produto, seletor_medida_id: this.seletorDePesoMedida() });
  }

  /** A press on a sponsored product, for the advertiser. */
  protected chamarClickAds() {
    const produto = this.produto();
    if (produto?.urls_eventos_ads && !this.semPatrocinados) this.getClickAds.emit(produto);
  }
}
