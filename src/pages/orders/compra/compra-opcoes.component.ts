/*
 * Lists the actions an order allows on a phone and answers with the one chosen. Most choices are
 * emitted at once for the opener to carry out. Cancelling instead swaps the list for the
 * cancellation form in the same sheet, and null is emitted when that has succeeded.
 */
import { Component, computed, input, output, signal } from '@angular/core';
import type { Compra } from '@core/records/compra';
import { RippleDirective } from '@ui/ripple/ripple.directive';
import { AcaoDaCompra, opcoesDaCompra, podeFazer } from '../acoes/acoes-da-compra';
import { CancelarCompraModalComponent } from '../acoes/cancelar-compra-modal.component';

const OPCOES = opcoesDaCompra(
  ['trocar', 'Fazer uma troca ou devolução'],
  ['pagar', 'Realizar Pagamento'],
  ['cancelar', 'Cancelar compra'],
);

/**
 * Exported so that the order page can tell beforehand whether the sheet would have any entries,
 * using the same list and rights as the sheet.
 */
export const opcoesDoCelular = (compra: Compra) =>
  OPCOES.filter((opcao) => podeFazer(compra, opcao));

/** What a phone offers to do with an order. A cancellation is asked for in place. */
@Component({
  selector: 'orv-compra-opcoes',
  imports: [CancelarCompraModalComponent, RippleDirective],
  template: `
    @if (estaCancelando()) {
      <orv-cancelar-compra-modal
        [compra]="compra()"
        [linhas]="4"
        (confirmarCancelamento)="escolher.emit(null)"
      />
    } @else {
      <ul>
        @for (opcao of opcoes(); track opcao.acao) {
          <li>
            <button type="button" orvRipple (click)="handleClick(opcao.acao)">
              <i [class]="opcao.icon" [style.color]="opcao.cor" aria-hidden="true"></i>
              {{ opcao.label }}
            </button>
          </li>
        }
      </ul>
    }
  `,
  styles: `
    li + li {
      border-top: 1px solid var(--orv-component-divider-color-background);
    }
    button {
      display: flex;
      align-items: center;
      gap: var(--space-3);
      width: 100%;
      padding: var(--space-4) 0;
      text-align: start;
    }
  `,
})
export class CompraOpcoesComponent {
  readonly compra = input.required<Compra>();

  /** Null once there is nothing left to do. */
  readonly escolher = output<AcaoDaCompra | null>();

  /**
   * Goes from false to true only; the list doesn't come back within the same sheet.
   */
  protected readonly estaCancelando = signal(false);
  protected readonly opcoes = computed(() => opcoesDoCelular(this.compra()));

  protected handleClick(acao: AcaoDaCompra) {
    // 'cancelar' is never emitted: the opener would pass it to `AcoesCompraService`, which opens a
    // cancellation modal of its own.
    if (acao === 'cancelar') this.estaCancelando.set(true);
    else this.escolher.emit(acao);
  }
}
