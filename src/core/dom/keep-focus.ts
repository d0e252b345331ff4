const FOCUSABLE = [
  'a[href]',
  'button:not([disabled])',
  'input:not([disabled])',
  'select:not([disabled])',
  'textarea:not([disabled])',
  'iframe',
  '[tabindex]:not([tabindex="-1"])',
].join();

/** Leads the Tab key from the last element of a box to its first and back, never outside. */
export function keepFocus(event: KeyboardEvent, box: HTMLElement) {
  if (event.key !== 'Tab') return;
  const elements = [...box.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(
    (element) => element.getClientRects().length,
  );
  const from = event.shiftKey ? elements[0] : elements.at(-1);
  const to = event.shiftKey ? elements.at(-1) : elements[0];
  const active = box.ownerDocument.activeElement;
  if (active !== from && elements.includes(active as HTMLElement)) return;
  event.preventDefault();
  to?.focus();
}
