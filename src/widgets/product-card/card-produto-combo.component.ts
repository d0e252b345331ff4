/*
 * Shows a combo and turns what the customer does with it into outputs. The combo input describes
 * the offer, and combosNoCarrinho, looked up by offer id, supplies the quantity, line id and notes
 * already in the cart. The overridden id and observacao feed the inherited tellChange, so a change
 * is reported for the combo's line and not for a single product.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { formatReais } from '@core/format/text';
import type { ProdutosNoCarrinho } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import { ButtonIconRoundedComponent } from '@ui/button/button-icon-rounded.component';
import { DialogService } from '@ui/dialog/dialog.service';
import { confirmarRemocao } from '../spin/confirmar-remocao';
import { DestinoDasQuantidades } from '../spin/destino-das-quantidades';
import { SpinComponent } from '../spin/spin.component';
import { TagComponent } from '../tag/tag.component';
import { CardProdutoBaseDirective } from './card-produto-base.directive';
import { CardProdutoListaComponent } from './card-produto-lista.component';
import type { ProdutoChangedEvent } from './produto-changed-event';

/** Several products for one price. In the cart they are one line, with a note for each product. */
@Component({
  selector: 'orv-card-produto-combo',
  imports: [ButtonIconRoundedComponent, CardProdutoListaComponent, SpinComponent, TagComponent],
  templateUrl: './card-produto-combo.component.html',
  styleUrl: './card-produto-combo.component.scss',
})
export class CardProdutoComboComponent extends CardProdutoBaseDirective {
  private readonly destino = inject(DestinoDasQuantidades);
  private readonly dialogService = inject(DialogService);

  /** The form of the product's page: what is saved, and a large button. */
  readonly showResume = input(false);
  readonly showTagOferta = input(true);
  readonly loading = input(false);
  readonly editable = input(true);
  /** By offer id. */
  readonly combosNoCarrinho = input<ProdutosNoCarrinho | null>();
  readonly disabled = input(false);
  readonly isDesktop = input(false);

  /** The line's id, once the customer has confirmed the removal. */
  readonly deleteItemClick = output<number>();

  /**
   * Held as a field because a template reaches only members of its class.
   */
  protected readonly formatReais = formatReais;
  protected readonly podeAlterar = () => this.destino.podeAlterar();

  private readonly noCarrinho = computed(
    () => this.combosNoCarrinho()?.[this.combo()?.oferta_id ?? 0],
  );
  /**
   * The cart's count goes before the combo's own, and a 0 from the cart is kept because ?? skips
   * just null and undefined.
   */
  protected readonly quantidade = computed(
    () => this.noCarrinho()?.quantidade ?? this.combo()?.quantidade ?? 0,
  );
  /** In a cart, that of all combos bought. */
  protected readonly total = computed(() => {
    // With an offer price of 20 and a quantity of 3 this gives 60, or 20 when showResume is set.
    // Without a combo it is 0.
    const { preco_oferta = 0 } = this.combo() ?? {};
    return this.showResume() ? preco_oferta : preco_oferta * this.quantidade();
  });
  protected readonly valorDiferenca = computed(() => {
    // What one combo saves, whatever the quantity: 25 before and 20 now give 5.
    const { preco_antigo = 0, preco_oferta = 0 } = this.combo() ?? {};
    return preco_antigo - preco_oferta;
  });

  override get id(): number {
    // The offer id is the last resort, for a combo that has no cart line yet.
    const combo = this.combo();
    return combo?.item_id ?? this.noCarrinho()?.item_id ?? combo?.oferta_id ?? 0;
  }

  override get observacao(): Record<string, string> {
    // The notes are stored as one JSON object, keyed by product id. An empty text would make
    // JSON.parse throw, hence the '{}'.
    return JSON.parse(this.noCarrinho()?.observacao || '{}');
  }

  /** One of the products has another note. */
  protected handleProdutoAlterado({ event, produto }: ProdutoChangedEvent) {
    // Copies the other notes first, because the whole object is sent each time: {"7": "a"} and a
    // note "b" on product 9 give {"7": "a", "9": "b"}.
    const notes = { ...this.observacao, [produto.produto_id ?? 0]: String(produto.observacao) };
    // The quantity is that of the combo, not the one reported for the product.
    this.tellChange({ event, quantity: this.quantidade() }, notes);
  }

  protected async handleDeleteItemClick() {
    const { item_id, nome = '' } = this.combo() ?? {};
    // Without a cart line there is nothing to remove, and the customer isn't asked when changes
    // aren't possible now.
    if (!item_id || !this.podeAlterar()) return;
    if (await confirmarRemocao(this.dialogService, nome)) {
      this.deleteItemClick.emit(item_id);
    }
  }
}
