import { Component, input, output } from '@angular/core';
import type { Compra } from '@core/records/compra';
import { CardDetalhesCobrancaComponent } from '@widgets/checkout/card-detalhes-cobranca.component';

/** The bill of an order; in a wide window with its products and the way to the next one. */
@Component({
  selector: 'orv-card-cobranca-compra',
  imports: [CardDetalhesCobrancaComponent],
  template: `
    @let pedido = compra();
    <orv-card-detalhes-cobranca
      [isDesktop]="isDesktop()"
      [cardBasicBorder]="!isDesktop()"
      [valorCompra]="pedido.valor_inicial"
      [taxaServico]="{ valor_taxa: pedido.taxa_de_servico, mensagem: '' }"
      [taxaEntrega]="pedido.frete"
      [valorDescontos]="pedido.valor_descontos"
      [valorAcrescimos]="pedido.valor_acrescimos"
      [valorAlteracoes]="pedido.valor_alteracoes ?? 0"
      [descontos]="pedido.compra_descontos"
      [produtos]="pedido.produtos"
      (novaCompra)="novaCompra.emit()"
    />
  `,
})
export class CardCobrancaCompraComponent {
  readonly compra = input.required<Compra>();
  readonly isDesktop = input(false);

  readonly novaCompra = output();
}
