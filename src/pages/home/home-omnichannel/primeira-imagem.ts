import { ElementRef, inject, Signal, signal } from '@angular/core';

/**
 * Whether the first picture of the component has arrived, or can't: until then others would only
 * hold it up. The logo doesn't count. To be called where injection is possible.
 */
export function hasPrimeiraImagem(): Signal<boolean> {
  const chegou = signal(false);
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const ouvir = ({ target }: Event) => {
    if (target instanceof Element && !target.closest('orv-header')) chegou.set(true);
  };
  // These two don't bubble.
  host.addEventListener('load', ouvir, { capture: true });
  host.addEventListener('error', ouvir, { capture: true });
  return chegou.asReadonly();
}
