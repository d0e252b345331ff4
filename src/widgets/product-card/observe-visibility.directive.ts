import { afterRenderEffect, Directive, ElementRef, inject, input, output } from '@angular/core';

/** Time of rest after which what is in view counts as seen. */
const REST = 200;

/** Tells once that its element has been in full view. */
// eslint-disable-next-line @angular-eslint/directive-selector -- named before the prefix was agreed
@Directive({ selector: '[observeVisibility]' })
export class ObserveVisibilityDirective {
  /** Nobody asks about the others. */
  readonly active = input(true, { alias: 'observeVisibility' });

  readonly visible = output();

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    afterRenderEffect((onCleanup) => {
      if (this.active() && 'IntersectionObserver' in globalThis) onCleanup(this.observe());
    });
  }

  private observe() {
    let timer: ReturnType<typeof setTimeout>;
    const stop = () => {
      clearTimeout(timer);
      observer.disconnect();
    };
    const observer = new IntersectionObserver(
      (entries) => {
        clearTimeout(timer);
        if (entries.at(-1)?.intersectionRatio !== 1) return;
        timer = setTimeout(() => {
          stop();
          this.visible.emit();
        }, REST);
      },
      { threshold: 1 },
    );
    observer.observe(this.element);
    return stop;
  }
}
