/*
 * Lists the coupons and the promotional code applied to a purchase, and lets the customer add or
 * remove them. It changes nothing itself: presses go out as events, and the card shows whatever
 * the inputs bring back. From the inputs, computed signals work out which buttons appear, whether
 * the card as a whole can be pressed and what the code is worth.
 */
import { Component, computed, input, output } from '@angular/core';
import { TipoCupom } from '@core/enums';
import { formatDecimal, formatReais } from '@core/format/text';
import type { Cupom } from '@core/records/cliente';
import type { CodigoPromocional } from '@state/purchase/desconto/desconto.reducer';
import { emReais } from '@state/purchase/pagamento/conta';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';
import { LinhaAlteravelComponent } from '@widgets/checkout/linha-alteravel.component';
import { LinhaEscolhaComponent } from '@widgets/checkout/linha-escolha.component';

/** The coupons and the code that lower a purchase. */
@Component({
  selector: 'orv-card-cupons-compra',
  imports: [CardBasicoComponent, LinhaAlteravelComponent, LinhaEscolhaComponent],
  template: `
    @if (editable() || cupons().length) {
      <!-- The keyboard presses the buttons inside. -->
      <orv-card-basico
        role="presentation"
        icon="icon-local_activity"
        title="Cupons de Desconto"
        [button]="temBotao() ? 'Adicionar Cupom' : undefined"
        [disableRipple]="!podeEscolher()"
        (buttonClick)="escolherClick.emit()"
        (click)="clickCard()"
      >
        @for (cupom of cupons(); track cupom.id) {
          <orv-linha-alteravel
            [oQue]="'o cupom de ' + formatReais(cupom.valor)"
            [botao]="remover()"
            (botaoClick)="removerClick.emit(cupom)"
          >
            <p class="orv-color-success-main">Cupom Ativado</p>
            <p>{{ formatReais(cupom.valor) }}</p>
          </orv-linha-alteravel>
          <hr class="orv-divider" />
        }
        @if (codigo(); as codigo) {
          <orv-linha-alteravel
            [oQue]="'o código ' + codigo"
            [botao]="remover()"
            (botaoClick)="removerCodigoPromocionalClick.emit(codigo)"
          >
            <p class="orv-color-success-main">Código {{ codigo }} Ativado</p>
            <p>{{ codigoPromocionalValor() }}</p>
          </orv-linha-alteravel>
          <hr class="orv-divider" />
        } @else if (!cupons().length) {
          <orv-linha-escolha>Selecionar cupom de desconto</orv-linha-escolha>
        }
      </orv-card-basico>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    .orv-divider {
      margin: var(--space-3) 0 0;
      border-width: 1px 0 0;

      + orv-linha-alteravel {
        margin-top: var(--space-3);
      }
    }
  `,
})
export class CardCuponsCompraComponent {
  readonly cupons = input<readonly Cupom[]>([]);
  readonly codigoPromocional = input<CodigoPromocional | null>(null);
  /** What a code for the delivery takes off the fee, which changes with the type. */
  readonly descontoFrete = input(0);
  /**
   * When false, coupons are listed without the label for removing them, and without coupons the
   * card isn't drawn.
   */
  readonly editable = input(true);

  readonly escolherClick = output();
  readonly removerClick = output<Cupom>();
  readonly removerCodigoPromocionalClick = output<string>();

  protected readonly formatReais = formatReais;
  protected readonly codigo = computed(() => this.codigoPromocional()?.codigo);
  protected readonly remover = computed(() => (this.editable() ? 'Remover' : null));
  /**
   * While there is no coupon the whole card acts as the button for choosing one. After that a
   * press on it does nothing.
   */
  protected readonly podeEscolher = computed(() => this.editable() && !this.cupons().length);
  /**
   * The separate button appears once a coupon or a code is there, in place of the line that
   * invites to choose.
   */
  protected readonly temBotao = computed(
    () => this.editable() && (!!this.cupons().length || !!this.codigo()),
  );
  /** "R$ 15,50 (15%)". */
  protected readonly codigoPromocionalValor = computed(() => {
    // Without a code the list is empty, so the sums below start from zero and need no further
    // check.
    const descontos = this.codigoPromocional()?.descontosCodigoPromocional ?? [];
    // A code for the delivery takes its amount from the input, any other from the sum of its
    // discounts in reais.
    const total = this.codigoPromocional()?.descontoFrete
      ? this.descontoFrete()
      : descontos.reduce((soma, desconto) => soma + emReais(desconto), 0);
    // Only discounts given as a percentage count here: 10 and 5 add up to 15, and a fixed amount
    // beside them is left out.
    const porcentagem = descontos
      .filter(({ desconto }) => desconto === TipoCupom.PORCENTAGEM)
      .reduce((soma, { valor }) => soma + valor, 0);
    // With no percentage the sum is 0 and the brackets are dropped, leaving the amount alone.
    return formatReais(total) + (porcentagem ? ` (${formatDecimal(porcentagem)}%)` : '');
  });

  /**
   * The check is needed because the card stays clickable in the template; disableRipple is bound
   * to the same condition, so ripple and effect go together.
   */
  protected clickCard() {
    if (this.podeEscolher()) this.escolherClick.emit();
  }
}
