/*
 * Maps the fields of an order onto the general billing card and passes its three events on
 * unchanged. A missing service fee becomes 0 in the desktop layout and null otherwise, while a
 * missing amount for changes becomes 0 in both. The border goes only when the layout is desktop
 * and `resumoFinal` is set.
 */
import { Component, input, output } from '@angular/core';
import type { Compra } from '@core/records/compra';
import { CardDetalhesCobrancaComponent } from '@widgets/checkout/card-detalhes-cobranca.component';

/** The bill of an order; in a wide window with its products and what can be done next. */
@Component({
  selector: 'orv-card-cobranca-compra',
  imports: [CardDetalhesCobrancaComponent],
  template: `
    @let pedido = compra();
    <orv-card-detalhes-cobranca
      [isDesktop]="isDesktop()"
      [cardBasicBorder]="!isDesktop() || !resumoFinal()"
      [valorCompra]="pedido.valor_inicial"
      [taxaServico]="{
        valor_taxa: pedido.taxa_de_servico ?? (isDesktop() ? 0 : null),
        mensagem: '',
      }"
      [taxaEntrega]="pedido.frete"
      [valorDescontos]="pedido.valor_descontos"
      [valorAcrescimos]="pedido.valor_acrescimos"
      [valorAlteracoes]="pedido.valor_alteracoes ?? 0"
      [descontos]="pedido.compra_descontos"
      [produtos]="pedido.produtos"
      [isCompraLayout]="!resumoFinal()"
      [comprar_novamente]="pedido.comprar_novamente"
      [disableRastrearCompra]="!isRastreavel()"
      (novaCompra)="novaCompra.emit()"
      (repetirCompra)="repetirCompra.emit()"
      (rastrearCompra)="rastrearCompra.emit()"
    />
  `,
})
export class CardCobrancaCompraComponent {
  readonly compra = input.required<Compra>();
  readonly isDesktop = input(false);
  readonly resumoFinal = input(false);
  /**
   * Reaches the inner card negated, as `disableRastrearCompra`. By default, therefore, following
   * the delivery is disabled.
   */
  readonly isRastreavel = input(false);

  readonly novaCompra = output();
  readonly repetirCompra = output();
  readonly rastrearCompra = output();
}
