/*
 * Connects the captcha widget with Angular forms. After the first render the service draws the
 * widget into the placeholder; its answers go to the form through the registered callback, and an
 * empty value written by the form resets it. If loading fails, a message with a retry button
 * appears.
 */
import {
  afterNextRender,
  Component,
  ElementRef,
  forwardRef,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { CaptchaService } from './captcha.service';

/**
 * The captcha's answer as a form control. Emptying the control asks the customer anew; without a
 * captcha nothing is shown.
 */
@Component({
  selector: 'orv-captcha',
  template: `
    <div #place></div>
    @if (failed()) {
      <p role="alert">
        A verificação de segurança não carregou.
        <button type="button" (click)="render()">Tentar novamente</button>
      </p>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    p {
      font-size: var(--text-sm);
    }
    button {
      color: var(--orv-color-primary-main);
      text-decoration: underline;
    }
  `,
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => CaptchaComponent), multi: true },
  ],
})
export class CaptchaComponent implements ControlValueAccessor {
  private readonly captcha = inject(CaptchaService);
  private readonly place = viewChild.required<ElementRef<HTMLElement>>('place');
  private answered: (answer: string) => void = () => undefined;
  /**
   * Does nothing until a widget exists, since forms may write an empty value before that.
   */
  private reset: () => void = () => undefined;

  protected readonly failed = signal(false);

  constructor() {
    // The placeholder must be in the page before the widget can be drawn into it.
    afterNextRender(() => this.render());
  }

  writeValue(answer: string) {
    // An answer can't be put into the widget, so other values are ignored.
    if (!answer) this.reset();
  }

  registerOnChange(answered: (answer: string) => void) {
    this.answered = answered;
  }

  registerOnTouched() {
    // The widget doesn't tell when it loses the focus.
  }

  protected async render() {
    if (!this.captcha.isOn) return;
    this.failed.set(false);
    try {
      // The arrow function looks up the callback at the moment of the answer, so one registered
      // after rendering still gets it. An expired answer arrives here as empty text.
      this.reset = await this.captcha.render(this.place().nativeElement, (answer) =>
        this.answered(answer),
      );
    } catch {
      // Offers the retry, which calls render again; after a failed load the service fetches the
      // script anew.
      this.failed.set(true);
    }
  }
}
