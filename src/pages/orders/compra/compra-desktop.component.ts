import { Component } from '@angular/core';
import { CardPerguntasSobreCompraComponent } from '@widgets/checkout/card-perguntas-sobre-compra.component';
import { CardCobrancaCompraComponent } from './card-cobranca-compra.component';
import { CardDetalhesCompraComponent } from './card-detalhes-compra.component';
import { CardEnderecoCompraComponent } from './card-endereco-compra.component';
import { CardPagamentoCompraComponent } from './card-pagamento-compra.component';
import { CompraBaseDirective } from './compra-base.directive';

/** An order beside its bill. */
@Component({
  selector: 'orv-compra-desktop',
  imports: [
    CardCobrancaCompraComponent,
    CardDetalhesCompraComponent,
    CardEnderecoCompraComponent,
    CardPagamentoCompraComponent,
    CardPerguntasSobreCompraComponent,
  ],
  templateUrl: './compra-desktop.component.html',
  styleUrl: './colunas.scss',
})
export class CompraDesktopComponent extends CompraBaseDirective {}
