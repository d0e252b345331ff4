/*
 * Lays the wallet's payment out for phones, on the same base directive and stylesheet as the wide
 * layout.
 */
import { Component } from '@angular/core';
import { formatReais } from '@core/format/text';
import { ButtonComponent } from '@ui/button/button.component';
import { ImageComponent } from '@ui/image/image.component';
import { CountdownBarComponent } from './countdown-bar.component';
import { PagamentoCarteiraDigitalBaseDirective } from './pagamento-carteira-digital-base.directive';

@Component({
  selector: 'orv-pagamento-carteira-digital',
  imports: [ButtonComponent, CountdownBarComponent, ImageComponent],
  templateUrl: './pagamento-carteira-digital.component.html',
  styleUrl: './pagamento-carteira-digital.scss',
})
export class PagamentoCarteiraDigitalComponent extends PagamentoCarteiraDigitalBaseDirective {
  /**
   * Templates see only members of their class, so the imported function is held in a field.
   */
  protected readonly formatReais = formatReais;
}
