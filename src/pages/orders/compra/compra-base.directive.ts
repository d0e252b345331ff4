import { computed, Directive, input, output } from '@angular/core';
import type { Compra } from '@core/records/compra';
import type { Pergunta } from '@core/records/entrega';
import type { Respostas } from '@state/purchase/perguntas/perguntas.actions';
import { enderecoDeRastreio } from '../acoes/acoes-da-compra';

/** An order, as a phone and a wide window show it. */
@Directive()
export abstract class CompraBaseDirective {
  readonly compra = input.required<Compra>();
  readonly perguntas = input<readonly Pergunta[]>([]);
  /** The questions are on their way. */
  readonly isLoading = input(false);
  /** The order has just been placed. */
  readonly resumoFinal = input(false);
  /** At least one of the questions has been answered. */
  readonly temRespostas = input(false);

  readonly repetirCompra = output();
  /** With the address that follows the delivery. */
  readonly rastrearCompra = output<string>();
  readonly novaCompra = output();
  /** With the answers, where they are given in place. */
  readonly responderPerguntas = output<Respostas | undefined>();

  protected readonly rastreio = computed(() => enderecoDeRastreio(this.compra()));

  protected rastrear() {
    const endereco = this.rastreio();
    if (endereco) this.rastrearCompra.emit(endereco);
  }
}
