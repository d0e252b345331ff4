/*
 * Shows the start of a product list with a count, and has one action for a filled list and another
 * for an empty one. With products, the card's button emits `verProdutosClick` and a press
 * elsewhere does nothing. Without products, a press anywhere on the card emits
 * `adicionarProdutosClick`. Both kinds of press arrive at the same card, so `clickCard` has to
 * tell them apart by the list.
 */
import { Component, computed, input, output } from '@angular/core';
import { qtdItensProdutos } from '@core/format/produto';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';
import {
  CardResumoProdutosItemComponent,
  ProdutoResumido,
} from './card-resumo-produtos-item.component';

/** The first products of a purchase or list, and how many there are. */
@Component({
  selector: 'orv-card-resumo-produtos',
  imports: [CardBasicoComponent, CardResumoProdutosItemComponent],
  template: `
    <!-- The keyboard presses the button inside. -->
    <orv-card-basico
      role="presentation"
      icon="icon-shopping_basket"
      [title]="title()"
      [quantity]="quantidade()"
      [button]="produtos().length ? 'Ver itens' : undefined"
      [disableRipple]="!!produtos().length"
      (buttonClick)="verProdutosClick.emit()"
      (click)="clickCard()"
    >
      @for (produto of resumoProdutos(); track $index) {
        <orv-card-resumo-produtos-item [produtoCompra]="produto" />
        <hr class="orv-divider" />
      } @empty {
        <button type="button">Adicionar produtos na lista</button>
      }
    </orv-card-basico>
  `,
  styles: `
    :host {
      display: block;
    }
    button {
      font-size: var(--text-sm);
      text-align: left;
    }
    .orv-divider {
      margin: var(--space-2) 0;
      border-width: 1px 0 0;

      &:last-child {
        margin-bottom: 0;
      }
    }
  `,
  host: { '[attr.title]': 'null' },
})
export class CardResumoProdutosComponent {
  readonly produtos = input<readonly ProdutoResumido[]>([]);
  /** How many are shown. */
  readonly limit = input(2);
  readonly title = input('Produtos');
  /** Where there are more products than these. */
  readonly total = input<number>();

  readonly verProdutosClick = output();
  readonly adicionarProdutosClick = output();

  protected readonly quantidade = computed(() => {
    const total = this.total();
    return qtdItensProdutos(typeof total === 'number' ? [{ quantidade: total }] : this.produtos());
  });
  /**
   * `slice` copies, so the readonly input stays as it is; a list shorter than the limit is shown
   * whole.
   */
  protected readonly resumoProdutos = computed(() => this.produtos().slice(0, this.limit()));

  protected clickCard() {
    // The button in the empty card has no handler of its own; its click bubbles up to here, from
    // mouse and keyboard alike. With products this check keeps presses inside the card from asking
    // to add some.
    if (!this.produtos().length) this.adicionarProdutosClick.emit();
  }
}
