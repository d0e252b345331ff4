/*
 * Draws a card with one radio button for each billing document the branch offers, and reports the
 * one that is pressed. The offer and the current choice come in as inputs and the press goes out
 * through changed, so the card stores no choice: whoever uses it has to pass the new one back in.
 */
import { Component, computed, input, output } from '@angular/core';
import { TipoFiscal } from '@core/enums';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';
import { RadioButtonComponent } from '@ui/radio/radio-button.component';
import { RadioGroupComponent } from '@ui/radio/radio-group.component';

const { AMBOS, CUPOM_FISCAL, NOTA_FISCAL } = TipoFiscal;

const OPCOES = [
  { valor: CUPOM_FISCAL, nome: 'Cupom Fiscal' },
  { valor: NOTA_FISCAL, nome: 'Nota Fiscal' },
];

/** A company chooses between a receipt and an invoice. */
@Component({
  selector: 'orv-card-opcao-faturamento',
  imports: [CardBasicoComponent, RadioButtonComponent, RadioGroupComponent],
  template: `
    <orv-card-basico icon="icon-description" title="Opções de Faturamento" [disableRipple]="true">
      <orv-radio-group aria-label="Opções de Faturamento">
        @for (opcao of opcoes(); track opcao.valor) {
          <orv-radio-button
            [value]="opcao.valor"
            [checked]="opcao.valor === opcaoFaturamento()"
            (changed)="changed.emit(opcao.valor)"
          >
            {{ opcao.nome }}
          </orv-radio-button>
        }
      </orv-radio-group>
    </orv-card-basico>
  `,
  styles: `
    :host {
      display: block;
    }
    orv-radio-button {
      flex-direction: row-reverse;
      justify-content: space-between;

      + orv-radio-button {
        padding-top: var(--space-2);
        border-top: 1px solid var(--orv-component-divider-color-background);
      }
    }
  `,
})
export class CardOpcaoFaturamentoComponent {
  /** What the branch offers. */
  readonly opcoesFaturamento = input<TipoFiscal | null>(null);
  /**
   * Null leaves both buttons unchecked, as no entry of OPCOES has that value.
   */
  readonly opcaoFaturamento = input<TipoFiscal | null>(null);

  readonly changed = output<TipoFiscal>();

  protected readonly opcoes = computed(() => {
    const oferecidas = this.opcoesFaturamento();
    // AMBOS lets both entries through and a single type its own: NOTA_FISCAL gives one button,
    // null gives none. The order on screen is that of OPCOES.
    return OPCOES.filter(({ valor }) => oferecidas === AMBOS || oferecidas === valor);
  });
}
