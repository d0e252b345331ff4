import { DestroyRef, Directive, ElementRef, inject } from '@angular/core';

/** Gives its element the class "perto" while it is in view or a few screens away. */
@Directive({ selector: '[orvPerto]' })
export class PertoDirective {
  constructor() {
    if (!('IntersectionObserver' in globalThis)) return;
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    const observer = new IntersectionObserver(
      (entries) => nativeElement.classList.toggle('perto', !!entries.at(-1)?.isIntersecting),
      { scrollMargin: '300%' },
    );
    observer.observe(nativeElement);
    inject(DestroyRef).onDestroy(() => observer.disconnect());
  }
}
