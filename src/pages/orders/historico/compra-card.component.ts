/*
 * Turns an order into what its card shows: the number of items, the colour of its status and
 * whether it can be tracked. All three are computed from the `compra` input and follow it.
 */
import { Component, computed, input } from '@angular/core';
import { CompraStatus } from '@core/enums';
import { DataPipe } from '@core/format/data.pipe';
import type { Compra } from '@core/records/compra';
import { RippleDirective } from '@ui/ripple/ripple.directive';
import { enderecoDeRastreio } from '../acoes/acoes-da-compra';

/**
 * A status without an entry here falls back to 'primary' in `cor`.
 */
const CORES: Partial<Record<CompraStatus, string>> = {
  [CompraStatus.FINALIZADA]: 'success',
  [CompraStatus.CANCELADA]: 'error',
};

/** An order in a list of the phone. The whole card is pressed. */
@Component({
  selector: 'orv-compra-card',
  imports: [DataPipe, RippleDirective],
  templateUrl: './compra-card.component.html',
  styleUrl: './compra-card.component.scss',
})
export class CompraCardComponent {
  readonly compra = input.required<Compra>();
  readonly showStatus = input(true);

  protected readonly itens = computed(() => {
    // 1 gives "1 item" and 3 gives "3 itens"; 0 or a missing total gives an empty text.
    const total = this.compra().total_itens;
    return total ? `${total} ${total === 1 ? 'item' : 'itens'}` : '';
  });
  protected readonly cor = computed(
    () => `var(--orv-color-${CORES[this.compra().compra_status_id] ?? 'primary'}-main)`,
  );
  protected readonly isRastreavel = computed(() => !!enderecoDeRastreio(this.compra()));
}
