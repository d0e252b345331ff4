/*
 * Draws one type of delivery or pickup as a selectable card, with its fee and either a summary or
 * the reasons why it is blocked. All it shows is derived from its inputs, and it holds no
 * selection: a press is only emitted, and the parent answers by setting the inputs anew.
 */
import { Component, computed, input, output } from '@angular/core';
import { valorFrete } from '@core/format/pagamento';
import { formatReais } from '@core/format/text';
import type { TipoEntrega } from '@core/records/entrega';
import { SelectableCardComponent } from '@ui/selectable-card/selectable-card.component';

/** A type of delivery or pickup with its fee, and why it can't be chosen. */
@Component({
  selector: 'orv-card-tipo-entrega',
  imports: [SelectableCardComponent],
  template: `
    @let tipo = this.tipo();
    <orv-selectable-card
      [checked]="selecionado()"
      [disabled]="isBloqueado()"
      [error]="semHorarios()"
      [disableAutoToggle]="true"
      (changed)="changed.emit()"
    >
      <span title class="titulo">
        <strong>{{ tipo.descricao }}</strong>
        <span class="frete">
          @if (tipo.frete && tipo.desconto > 0) {
            <s>{{ formatReais(tipo.frete) }}</s>
          }
          <b>{{ valorFrete(tipo.frete, tipo.desconto || 0) }}</b>
        </span>
      </span>
      <div body>
        @if (isBloqueado()) {
          @for (bloqueio of tipo.bloqueios; track $index) {
            <p class="aviso">{{ bloqueio.mensagem }}</p>
          }
        } @else {
          <p>{{ resumo() }}</p>
          @if (tipo.quantidade_maxima_itens) {
            <p class="aviso">Limite de {{ tipo.quantidade_maxima_itens }} itens</p>
          }
        }
      </div>
    </orv-selectable-card>
  `,
  styles: `
    :host {
      display: block;
    }
    .titulo {
      display: flex;
      flex: 1;
      flex-wrap: wrap;
      justify-content: space-between;
      gap: 0 var(--space-3);
      min-width: 0;
    }
    .frete {
      white-space: nowrap;
    }
    s {
      margin-right: var(--space-1);
      color: var(--orv-color-secondary-default-main);
      font-size: var(--text-sm);
    }
    .aviso {
      color: var(--orv-color-error-main);
    }
  `,
})
export class CardTipoEntregaComponent {
  /**
   * The full fee is struck through only if there is a fee and a discount above zero. A fee of 10
   * with a discount of 4 shows 10 struck through beside what valorFrete makes of 10 and 4; without
   * a discount, valorFrete gets 0.
   */
  readonly tipo = input.required<TipoEntrega>();
  readonly selecionado = input(false);
  /**
   * Marks the card as an error but does not disable it; only blocks do that.
   */
  readonly semHorarios = input(false);

  readonly changed = output();

  /**
   * A template reaches only members of its class, so the imported functions are made available
   * here.
   */
  protected readonly formatReais = formatReais;
  protected readonly valorFrete = valorFrete;
  /**
   * A missing list and an empty one both mean that the type is free to choose.
   */
  protected readonly isBloqueado = computed(() => !!this.tipo().bloqueios?.length);
  /**
   * A summary of nothing but spaces is trimmed to an empty string and gives way to the general
   * sentence.
   */
  protected readonly resumo = computed(
    () =>
      this.tipo().resumo?.trim() || 'Escolha a melhor faixa de horários para receber sua compra.',
  );
}
