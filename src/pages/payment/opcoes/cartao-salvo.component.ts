/*
 * Shows one saved card with its brand and number, and reports presses on it and on its delete
 * button to the parent. It changes neither the selection nor the list of cards itself: checked
 * comes in from the parent, and the two outputs carry no value because the parent already knows
 * which card it passed. The service is asked just whether an online credit method fits the card,
 * and without one the card is disabled with a note.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { PagamentoTextoPipe } from '@core/format/pagamento.pipes';
import type { CartaoSalvo } from '@core/records/pagamento';
import { ButtonIconRoundedComponent } from '@ui/button/button-icon-rounded.component';
import { ImageComponent } from '@ui/image/image.component';
import { SelectableCardComponent } from '@ui/selectable-card/selectable-card.component';
import { OpcoesPagamentoService } from './opcoes-pagamento.service';

/**
 * A card that the customer has left with the branch, as a row or as a tile. The button that deletes
 * it stands on the card, but is none of its parts: it works on a card that is not taken.
 */
@Component({
  selector: 'orv-cartao-salvo',
  imports: [
    ButtonIconRoundedComponent,
    ImageComponent,
    PagamentoTextoPipe,
    SelectableCardComponent,
  ],
  template: `
    <orv-selectable-card
      [checked]="checked()"
      [disableAutoToggle]="true"
      [fullHeight]="tile()"
      [showIcon]="false"
      [disabled]="!isAceito()"
      (changed)="escolhido.emit()"
    >
      <span title class="cartao">
        <orv-image alt="" [imageUrl]="cartao().logomarca" />
        <span>
          <span class="bandeira">{{ cartao().bandeira }}</span>
          {{ cartao().numero_cartao | pagamentoTextoPipe }}
        </span>
      </span>
      @if (!isAceito()) {
        <span body>Não é aceito nesta compra</span>
      }
    </orv-selectable-card>
    <orv-button-icon-rounded
      type="normal"
      [ariaLabel]="'Excluir cartão com final ' + cartao().numero_cartao.slice(-4)"
      (btnClick)="excluirClick.emit()"
    >
      <i class="icon-delete_outline"></i>
    </orv-button-icon-rounded>
  `,
  styles: `
    :host {
      position: relative;
      display: block;
    }
    .cartao {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--space-3);
      padding-right: 2.75rem;
    }
    .bandeira {
      display: block;
      text-transform: capitalize;
    }
    orv-image {
      flex: none;
      width: 2.5rem;
      height: 1.625rem;
    }
    orv-button-icon-rounded {
      position: absolute;
      top: 50%;
      right: var(--space-3);
      transform: translateY(-50%);
    }

    :host(.tile) {
      height: 100%;

      orv-selectable-card {
        height: 100%;
      }
      .cartao {
        display: grid;
        padding: 0;
      }
      orv-button-icon-rounded {
        top: var(--space-2);
        right: var(--space-2);
        transform: none;
      }
    }
  `,
  host: { '[class.tile]': 'tile()' },
})
export class CartaoSalvoComponent {
  private readonly opcoes = inject(OpcoesPagamentoService);

  readonly cartao = input.required<CartaoSalvo>();
  readonly checked = input(false);
  /**
   * Also sets the class on the host, which makes the card fill the height and moves the delete
   * button from the middle of the right side to the top corner.
   */
  readonly tile = input(false);

  readonly escolhido = output();
  /**
   * Still available for a card that is not accepted, since the button lies outside the disabled
   * card.
   */
  readonly excluirClick = output();

  /**
   * Computed from the methods as well as the card, so it turns true once a method with the same
   * adquirente_id and the same brand, in whatever case, has been read.
   */
  protected readonly isAceito = computed(() => !!this.opcoes.formaDoCartao(this.cartao()));
}
