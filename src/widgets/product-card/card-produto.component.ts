/*
 * Draws one product as a tile and works out, from the product and its line in the cart, whether
 * the tile gets a spinner and whether it is marked as sponsored. The product, the cart's lines and
 * the event that reports a change come from the base directive; this class adds the layout and a
 * few facts for the template. The layout inputs end up as classes on the host element, so the
 * stylesheet does the arranging.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { RouterLink } from '@angular/router';
import { ButtonIconRoundedComponent } from '@ui/button/button-icon-rounded.component';
import { ButtonComponent } from '@ui/button/button.component';
import { ImageComponent } from '@ui/image/image.component';
import { RippleDirective } from '@ui/ripple/ripple.directive';
import { ProdutoPrecoComponent } from '../price/produto-preco.component';
import { DestinoDasQuantidades } from '../spin/destino-das-quantidades';
import { ProdutoSpinComponent } from '../spin/produto-spin.component';
import { TagComponent } from '../tag/tag.component';
import { AdicionarNaLista } from './adicionar-na-lista';
import { CardProdutoBaseDirective } from './card-produto-base.directive';
import { ObserveVisibilityDirective } from './observe-visibility.directive';
import type { ProdutoCard } from './produto-changed-event';
import { TagCollectionGroupComponent } from './tag-collection-group.component';

/** The tile of a product: picture, offer, price, and the "+" that puts it into the cart. */
@Component({
  selector: 'orv-card-produto',
  imports: [
    ButtonComponent,
    ButtonIconRoundedComponent,
    ImageComponent,
    ObserveVisibilityDirective,
    ProdutoPrecoComponent,
    ProdutoSpinComponent,
    RippleDirective,
    RouterLink,
    TagCollectionGroupComponent,
    TagComponent,
  ],
  templateUrl: './card-produto.component.html',
  styleUrl: './card-produto.component.scss',
  host: {
    '[class.large-picture]': "size() === 'medium'",
    '[class.small-text]': "fontSize() === 'small'",
    '[class.horizontal]': 'isHorizontal()',
    '[class.vertical]': '!isHorizontal()',
    '[class.sold-out]': '!produto()?.disponivel',
  },
})
export class CardProdutoComponent extends CardProdutoBaseDirective {
  /** The picture beside the texts. */
  readonly isHorizontal = input(false);
  readonly showAddListButton = input(true);
  /** Of the picture. */
  readonly size = input<'small' | 'medium'>('small');
  /** Of texts and controls. */
  readonly fontSize = input<'small' | 'medium'>('medium');

  /** The customer has seen the whole tile of a sponsored product; told once. */
  readonly visible = output<ProdutoCard>();

  /**
   * Only the presence of a provider counts here: where a page has none, optional injection gives
   * null instead of an error, and the tile still works there.
   */
  protected readonly hasListas = !!inject(AdicionarNaLista, { optional: true });
  /**
   * Read once, when the tile is created. A destination that leaves the field out, as the default
   * one does, counts as a no.
   */
  private readonly retiraEsgotados = inject(DestinoDasQuantidades).retiraEsgotados;
  /**
   * What is sold out keeps its spinner only where the destination lets it be taken out and the
   * cart still holds some: a quantity of 2 shows it, 0 or no line hides it. Without a product the
   * result is falsy.
   */
  protected readonly hasSpin = computed(() => {
    const { disponivel, produto_id = 0 } = this.produto() ?? {};
    return (
      disponivel || (this.retiraEsgotados && !!this.produtosNoCarrinho()?.[produto_id]?.quantidade)
    );
  });
  /**
   * Three things must agree: the page allows sponsored products, the product is an advertised one,
   * and it has addresses to report to. An empty object of addresses is enough, since only its
   * presence is tested.
   */
  protected readonly isPatrocinado = computed(() => {
    const produto = this.produto();
    return !this.semPatrocinados && !!produto?.urls_eventos_ads && produto.anunciado;
  });
}
