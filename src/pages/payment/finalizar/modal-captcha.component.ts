/*
 * Shows either the captcha or a waiting message, as one input decides. A solved captcha reaches
 * the caller as a token through the output; the component doesn't close itself, so that is left to
 * whoever opened it.
 */
import { Component, input, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { CaptchaComponent } from '@services/captcha/captcha.component';
import { LoadingSpinnerComponent } from '@ui/spinner/loading-spinner.component';
import { filter } from 'rxjs';

/** Covers the page from the captcha, if there is one, until the branch has answered the order. */
@Component({
  selector: 'orv-modal-captcha',
  imports: [CaptchaComponent, LoadingSpinnerComponent, ReactiveFormsModule],
  template: `
    @if (captchaValidado()) {
      <div role="status">
        <h2 class="orv-modal-title">Por favor, aguarde...</h2>
        <orv-loading-spinner aria-hidden="true" />
      </div>
    } @else {
      <h2 class="orv-modal-title">Verificação de segurança</h2>
      <orv-captcha [formControl]="captcha" />
    }
  `,
  styles: `
    :host {
      display: grid;
      justify-items: center;
      gap: var(--space-4);
    }
    div {
      display: contents;
    }
    orv-captcha {
      min-height: 5rem;
    }
  `,
})
export class ModalCaptchaComponent {
  /**
   * False asks for the captcha, true shows the spinner while the order is sent.
   */
  readonly captchaValidado = input(false);

  /** The token for the branch. */
  readonly captchaChange = output<string>();

  protected readonly captcha = new FormControl('', { nonNullable: true });

  constructor() {
    // Empty values are filtered out, so a captcha that is cleared or reset emits no token.
    // takeUntilDestroyed without an argument needs the injection context of the constructor.
    this.captcha.valueChanges
      .pipe(filter(Boolean), takeUntilDestroyed())
      .subscribe((token) => this.captchaChange.emit(token));
  }
}
