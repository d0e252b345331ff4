/*
 * Shows a titled HTML text as a modal dialog and tells its owner when it should go. The button,
 * Escape, a step back and a change of page all end in `closed`; the component never removes
 * itself, so its creator must listen.
 */
import {
  afterNextRender,
  Component,
  ElementRef,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { closeOnBack } from '@core/dom/close-on-back';
import { keepFocus } from '@core/dom/keep-focus';
import { returnFocus } from '@core/dom/return-focus';
import { closeWithPage } from '@core/navigation/close-with-page';
import { ButtonIconRoundedComponent } from '../button/button-icon-rounded.component';
import { ScreenTitleComponent } from '../screen-title/screen-title.component';

@Component({
  selector: 'orv-page',
  imports: [ButtonIconRoundedComponent, ScreenTitleComponent],
  template: `
    <orv-screen-title [title]="title()" [isShowDesktop]="true" [customActions]="true">
      <orv-button-icon-rounded
        class="close"
        type="outline"
        ariaLabel="Fechar"
        (btnClick)="closed.emit()"
      >
        <i class="icon-close orv-color-secondary-main"></i>
      </orv-button-icon-rounded>
    </orv-screen-title>
    <div class="text" [innerHTML]="text()"></div>
  `,
  styleUrl: './page.component.scss',
  host: {
    role: 'dialog',
    'aria-modal': 'true',
    tabindex: '-1',
    '[attr.aria-label]': 'title()',
    '(keydown)': 'onKeydown($event)',
  },
})
export class PageComponent {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly title = input('');
  /** HTML. */
  readonly text = input('');
  readonly closed = output<void>();

  constructor() {
    returnFocus();
    // The component exists only while it is open, so a constant true serves as its state here and
    // below.
    closeOnBack(signal(true), () => this.closed.emit());
    closeWithPage(signal(true), () => this.closed.emit());
    // The host can take the focus only once it is in the document, and only thanks to its
    // `tabindex`.
    afterNextRender(() => this.element.focus());
  }

  protected onKeydown(event: KeyboardEvent) {
    if (event.key === 'Escape') this.closed.emit();
    keepFocus(event, this.element);
  }
}
