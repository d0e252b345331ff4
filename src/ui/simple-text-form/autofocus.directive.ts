import { afterNextRender, DestroyRef, Directive, ElementRef, inject, input } from '@angular/core';

/** Takes the focus when its element appears, and gives it back when the element goes. */
@Directive({ selector: '[orvAutofocus]' })
export class AutofocusDirective {
  readonly active = input(true, { alias: 'orvAutofocus' });

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const document = element.ownerDocument;
    let former: HTMLElement | null = null;
    afterNextRender(() => {
      former = document.activeElement as HTMLElement | null;
      if (this.active()) element.focus();
    });
    inject(DestroyRef).onDestroy(() => {
      // The user may have moved on meanwhile.
      if ([element, document.body].includes(document.activeElement as HTMLElement)) former?.focus();
    });
  }
}
