import { afterRenderEffect, linkedSignal, Signal } from '@angular/core';

/**
 * Counts up to a total, from `passo` or what is reached already: many things drawn in one go would hold
 * up the customer's finger.
 */
export function aosPoucos(
  total: Signal<number>,
  passo: number,
  primeiros = () => passo,
): Signal<number> {
  const quantos = linkedSignal<number, number>({
    source: total,
    computation: (total, previous) => Math.min(total, Math.max(primeiros(), previous?.value ?? 0)),
  });
  afterRenderEffect((onCleanup) => {
    if (quantos() >= total()) return;
    // Once what is drawn so far has come on screen.
    let timer: ReturnType<typeof setTimeout>;
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => quantos.update((n) => Math.min(total(), n + passo)));
    });
    onCleanup(() => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    });
  });
  return quantos.asReadonly();
}
