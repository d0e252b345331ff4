/*
 * Draws the title, line and hint that are seen during a scan, and passes a press on the back arrow
 * to `CodeScannerService`; it keeps no state of its own.
 */
import { Component, inject } from '@angular/core';
import { CodeScannerService } from '@services/phone/code-scanner.service';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';

/** Stands over the camera's picture while a code is being scanned. */
@Component({
  selector: 'orv-code-scanner-area',
  imports: [ScreenTitleComponent],
  template: `
    <div class="code-scanner-area">
      <orv-screen-title title="Leitor" leftIcon="icon-arrow_back" (goBackClicked)="exitScanner()" />
      <div class="code-scanner-line"></div>
      <p class="code-scanner-hint">Alinhe o código com a região para ser lido</p>
    </div>
  `,
  styleUrl: './code-scanner-area.component.scss',
})
export class CodeScannerAreaComponent {
  private readonly codeScannerService = inject(CodeScannerService);

  /**
   * Leaving means ending the scan: there is no navigation here, and nothing waits for the scanner
   * to finish.
   */
  protected exitScanner() {
    void this.codeScannerService.exitScan();
  }
}
