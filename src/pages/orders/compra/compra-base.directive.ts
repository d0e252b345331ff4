import { Directive, input, output } from '@angular/core';
import type { Compra } from '@core/records/compra';
import type { Pergunta } from '@core/records/entrega';
import type { Respostas } from '@state/purchase/perguntas/perguntas.actions';

/** An order that has just been placed, as a phone and a wide window show it. */
@Directive()
export abstract class CompraBaseDirective {
  readonly compra = input.required<Compra>();
  readonly perguntas = input<readonly Pergunta[]>([]);
  /** At least one of the questions has been answered. */
  readonly temRespostas = input(false);

  readonly novaCompra = output();
  /** With the answers, where they are given in place. */
  readonly responderPerguntas = output<Respostas | undefined>();
}
