import { afterRenderEffect, computed, linkedSignal, Signal } from '@angular/core';

/**
 * The beginning of a list, which grows by `passo` until it is all of it. Many things drawn in one go
 * would hold up the customer's finger.
 */
export function aosPoucos<T>(lista: Signal<readonly T[]>, passo: number): Signal<readonly T[]> {
  const quantos = linkedSignal<readonly T[], number>({
    source: lista,
    // What is drawn already stays when the list gets longer.
    computation: ({ length }, previous) => Math.max(passo, Math.min(previous?.value ?? 0, length)),
  });
  afterRenderEffect((onCleanup) => {
    if (quantos() >= lista().length) return;
    const timer = setTimeout(() => quantos.update((n) => n + passo));
    onCleanup(() => clearTimeout(timer));
  });
  return computed(() => (quantos() < lista().length ? lista().slice(0, quantos()) : lista()));
}
