import { DestroyRef, Directive, ElementRef, inject } from '@angular/core';

/** Gives its element the class "perto" while it is in view or a few screens away. */
@Directive({ selector: '[orvPerto]' })
export class PertoDirective {
  constructor() {
    if (!('IntersectionObserver' in globalThis)) return;
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    const observer = new IntersectionObserver(
      (entries) => {
        const [{ isIntersecting, boundingClientRect }] = entries.slice(-1);
        // On a hidden page nothing has a size: it comes back as it was.
        if (boundingClientRect.width) nativeElement.classList.toggle('perto', isIntersecting);
      },
      { scrollMargin: '300%' },
    );
    observer.observe(nativeElement);
    inject(DestroyRef).onDestroy(() => observer.disconnect());
  }
}
