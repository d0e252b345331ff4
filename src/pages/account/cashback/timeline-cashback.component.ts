/*
 * Turns the first movements of the statement into lines with a title, a sign and an amount. linhas
 * works them out again when the statement or the limit changes, leaving the items themselves
 * untouched. The sign comes from the kind of movement, through isPositivo, and the amount is
 * printed without its own.
 */
import { Component, computed, input } from '@angular/core';
import { TipoTransacaoCashback as Tipo } from '@core/enums';
import { DataPipe } from '@core/format/data.pipe';
import { formatReais } from '@core/format/text';
import type { ExtratoCashbackItem } from '@state/purchase/cashback/extrato-cashback';

/**
 * Partial, so that the compiler treats a lookup as possibly undefined; a kind not listed gets the
 * title 'Transação'.
 */
const TITULOS: Partial<Record<string, string>> = {
  [Tipo.CREDITO]: 'Crédito',
  [Tipo.DEBITO]: 'Débito',
  [Tipo.COMPRA_CANCELADA]: 'Compra Cancelada',
  [Tipo.SALDO_VENCIDO]: 'Saldo Vencido',
  [Tipo.CANCELAMENTO]: 'Cancelamento',
  [Tipo.RESGATE]: 'Resgate',
  [Tipo.AJUSTE]: 'Ajuste',
};

/** The movements of the cashback, joined by a line. */
@Component({
  selector: 'orv-timeline-cashback',
  imports: [DataPipe],
  template: `
    <ol>
      @for (linha of linhas(); track $index) {
        <li>
          <div class="texts">
            <p class="title">{{ linha.titulo }}</p>
            <p>{{ linha.descricao }}</p>
          </div>
          @if (linha.id !== undefined) {
            <p class="nsu">NSU: {{ linha.id }}</p>
          }
          <div class="end">
            <p>{{ linha.data | data: 'dd/MM' }}</p>
            @if (linha.valor !== undefined) {
              <p class="amount" [class.positive]="linha.isPositivo">
                {{ linha.isPositivo ? '+' : '-' }} {{ getValor(linha.valor) }}
              </p>
            }
          </div>
        </li>
      }
    </ol>
  `,
  styleUrl: './timeline-cashback.component.scss',
  host: { '[class.desktop]': 'isDesktop()' },
})
export class TimelineCashbackComponent {
  readonly extrato = input<readonly ExtratoCashbackItem[]>([]);
  /** So many lines are shown. */
  readonly limit = input(10);
  readonly isDesktop = input(false);

  /**
   * A limit above the number of movements simply gives them all. A missing kind is looked up as an
   * empty text and gets the general title.
   */
  protected readonly linhas = computed(() =>
    this.extrato()
      .slice(0, this.limit())
      .map((item) => ({
        ...item,
        titulo: TITULOS[item.tipo_transacao ?? ''] ?? 'Transação',
        isPositivo: isPositivo(item),
      })),
  );

  /** The sign stands before it. */
  protected getValor(valor: number) {
    // Without Math.abs an adjustment of -3 would show two signs, as the template already prints
    // the minus.
    return formatReais(Math.abs(valor));
  }
}

/**
 * Only an adjustment goes by its value: 5 is positive, -3 negative, and 0 counts as positive.
 * Credits and cancellations add to the balance; the other kinds, a cancelled purchase and a
 * missing kind included, get a minus.
 */
function isPositivo({ tipo_transacao, valor = 0 }: ExtratoCashbackItem) {
  const tipo = String(tipo_transacao);
  if (tipo === Tipo.AJUSTE) return valor >= 0;
  // String() widens the list's type to plain text, so that includes accepts tipo.
  return [String(Tipo.CREDITO), Tipo.CANCELAMENTO].includes(tipo);
}
