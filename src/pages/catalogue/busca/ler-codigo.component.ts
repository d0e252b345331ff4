/*
 * Draws one full-width button for scanning a bar code or QR code and turns its click into an
 * output without a value. The camera isn't touched here: the parent has to listen to the output
 * and start the scan, or the click leads nowhere.
 */
import { Component, output } from '@angular/core';
import { RippleDirective } from '@ui/ripple/ripple.directive';

/** The way to a search by the phone's camera. */
@Component({
  selector: 'orv-ler-codigo',
  imports: [RippleDirective],
  template: `
    <button type="button" orvRipple (click)="scanCode.emit()">
      <i class="icon-barcode"></i>
      <i class="icon-qr_code_scanner"></i>
      <span>Ler código de barras ou QR code</span>
      <i class="orv-seta icon-chevron_right"></i>
    </button>
  `,
  styles: `
    :host {
      display: block;
      border-block: 1px solid var(--orv-component-divider-color-background);
    }
    button {
      display: flex;
      align-items: center;
      gap: var(--space-3);
      width: 100%;
      padding: var(--space-4);
      text-align: left;
    }
    i:not(.orv-seta) {
      color: var(--orv-color-primary-main);
      font-size: 1.5rem;
    }
    span {
      flex: 1;
    }
  `,
})
export class LerCodigoComponent {
  readonly scanCode = output();
}
