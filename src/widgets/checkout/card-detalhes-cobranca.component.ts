/*
 * Adds up a bill from parts that may be missing and offers the customer's next steps. The inputs
 * flow through computed signals: `subtotal` sums the charges, `total` takes the discounts off, and
 * `linhasDesconto` sorts the same discounts into rows for display. The two ways of reading
 * discounts are separate, so the rows need not add up to what `total` subtracts. Nothing is
 * ordered or paid here; the steps leave as outputs for the parent to act on.
 */
import { Component, computed, input, output, signal } from '@angular/core';
import { MotivoDesconto } from '@core/enums';
import { valorFrete } from '@core/format/pagamento';
import { formatReais } from '@core/format/text';
import type { CompraDesconto, CompraProduto, TaxaServico } from '@core/records/compra';
import { ButtonComponent } from '@ui/button/button.component';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';
import { CardDetalhesCobrancaSkeletonComponent } from './card-detalhes-cobranca-skeleton.component';
import { CardResumoProdutosDesktopComponent } from './card-resumo-produtos-desktop.component';

/**
 * These two reasons get a row each in `linhasDesconto`; the discounts with other reasons are
 * summed into one row.
 */
const { MOTIVO_CASHBACK, MOTIVO_FIDELIDADE } = MotivoDesconto;

/**
 * The starting 0 makes an empty list sum to 0; without it `reduce` would throw on one.
 */
const somar = (descontos: readonly CompraDesconto[]) =>
  descontos.reduce((soma, { valor }) => soma + valor, 0);

/** What a purchase costs, and in a wide window the way on from it. */
@Component({
  selector: 'orv-card-detalhes-cobranca',
  imports: [
    ButtonComponent,
    CardBasicoComponent,
    CardDetalhesCobrancaSkeletonComponent,
    CardResumoProdutosDesktopComponent,
  ],
  templateUrl: './card-detalhes-cobranca.component.html',
  styleUrl: './card-detalhes-cobranca.component.scss',
  host: {
    '[attr.title]': 'null',
    '[class.desktop]': 'isDesktop()',
    '[class.sombra]': 'isDesktop() && !isCompraLayout()',
  },
})
export class CardDetalhesCobrancaComponent {
  readonly isLoading = input(false);
  readonly isDesktop = input(false);
  readonly title = input('');
  readonly showIcon = input(true);
  readonly cardBasicBorder = input(true);
  /** A press on the title folds the lines. */
  readonly accordion = input(false);
  readonly expanded = input(true);

  readonly valorCompra = input<number>();
  /** Changes of the order after it was placed; below 0 they lower the bill. */
  readonly valorAlteracoes = input(0);
  /** Nothing until the branch knows the fee. */
  readonly taxaEntrega = input<number>();
  readonly taxaEntregaAnterior = input<number>();
  /** Its line has its place before the branch has told the fee. */
  readonly taxaServico = input<TaxaServico | null>(null);
  readonly valorAcrescimos = input<number>();
  /** All that comes off the bill: as much as `descontos` tell of, unless said otherwise. */
  readonly valorDescontos = input<number>();
  readonly descontos = input<readonly CompraDesconto[]>();

  readonly produtos = input<readonly CompraProduto[] | null>(null);
  readonly confirmButtonText = input('');
  readonly disablePagamentoButton = input(false);
  readonly hideConfirmButton = input(false);
  readonly showContinuarComprando = input(false);
  /** The card belongs to an order that can be repeated and tracked. */
  readonly isCompraLayout = input(false);
  readonly comprar_novamente = input<boolean>();
  readonly disableRastrearCompra = input(false);

  readonly irParaPagamento = output();
  readonly continuarComprando = output();
  readonly novaCompra = output();
  readonly repetirCompra = output();
  readonly rastrearCompra = output();

  /**
   * Kept as fields because a template reaches only the members of its class, not the imports of
   * the module.
   */
  protected readonly formatReais = formatReais;
  protected readonly valorFrete = valorFrete;
  protected readonly disclaimer = signal(false);
  protected readonly temProdutos = computed(() => !!this.produtos()?.length);
  /**
   * Tells two kinds of "no fee" apart. Without a `taxaServico` the fee is still unknown and
   * `valorFrete(undefined)` words that; a `taxaServico` whose `valor_taxa` is null gives null, for
   * which the spec expects no line at all. A fee of 0 is not null and still goes through
   * `valorFrete`.
   */
  protected readonly valorTaxaServico = computed(() => {
    const taxa = this.taxaServico();
    return taxa && taxa.valor_taxa == null ? null : valorFrete(taxa?.valor_taxa);
  });
  /**
   * An earlier fee of 0 or none counts as no change. With 9 before and 5 now it is true, and it is
   * also true while the new fee is still undefined.
   */
  protected readonly mudouFrete = computed(() => {
    const anterior = this.taxaEntregaAnterior();
    return !!anterior && anterior !== this.taxaEntrega();
  });
  /**
   * Unknown parts count as 0, so the sum is usable before the fees arrive: 40 with a service fee
   * of 2.9 gives 42.9. `valorAlteracoes` carries its own sign: 40 + 5 - 3.5 gives 41.5.
   */
  protected readonly subtotal = computed(
    () =>
      (this.valorCompra() ?? 0) +
      (this.taxaEntrega() ?? 0) +
      (this.taxaServico()?.valor_taxa ?? 0) +
      (this.valorAcrescimos() ?? 0) +
      this.valorAlteracoes(),
  );
  protected readonly total = computed(() => {
    // `??` lets a given 0 stand as "no discount"; the list is summed only when `valorDescontos` is
    // undefined.
    const descontos = this.valorDescontos() ?? somar(this.descontos() ?? []);
    // Discounts above the charges don't turn the bill negative: 40 - 50 gives 0.
    return Math.max(this.subtotal() - descontos, 0);
  });
  protected readonly linhasDesconto = computed(() => {
    const descontos = this.descontos() ?? [];
    // Cashback and loyalty are left out because they have rows below; counted here too, they would
    // show twice. Promotion 10 and coupon 5 make 15.
    const soma = somar(
      descontos.filter(({ motivo }) => motivo !== MOTIVO_CASHBACK && motivo !== MOTIVO_FIDELIDADE),
    );
    const de = (motivo: MotivoDesconto) => descontos.find((linha) => linha.motivo === motivo);
    // Rows with an undefined value are filtered out at the end. That is why a sum of 0 is turned
    // into undefined, while a cashback or loyalty entry of 0 would keep its row.
    return [
      { nome: 'Descontos', valor: soma > 0 ? soma : undefined },
      { nome: 'Saldo Cashback', valor: de(MOTIVO_CASHBACK)?.valor },
      {
        nome: 'Desconto por Fidelidade',
        valor: de(MOTIVO_FIDELIDADE)?.valor,
        icon: 'icon-discount_price',
      },
    ].filter(({ valor }) => valor !== undefined);
  });
}
