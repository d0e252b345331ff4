/*
 * Lays the wallet's payment out for wide windows. Inputs, outputs and logic are all inherited from
 * the base directive, so a change there reaches the phone's layout too.
 */
import { Component } from '@angular/core';
import { ButtonComponent } from '@ui/button/button.component';
import { CountdownBarComponent } from './countdown-bar.component';
import { PagamentoCarteiraDigitalBaseDirective } from './pagamento-carteira-digital-base.directive';

@Component({
  selector: 'orv-pagamento-carteira-digital-desktop',
  imports: [ButtonComponent, CountdownBarComponent],
  templateUrl: './pagamento-carteira-digital-desktop.component.html',
  styleUrl: './pagamento-carteira-digital.scss',
})
export class PagamentoCarteiraDigitalDesktopComponent extends PagamentoCarteiraDigitalBaseDirective {}
