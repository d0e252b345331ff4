const FOCUSABLE = [
  'a[href]',
  'button:not([disabled])',
  'input:not([disabled])',
  'select:not([disabled])',
  'textarea:not([disabled])',
  'iframe',
  '[tabindex]:not([tabindex="-1"])',
].join();

/** What the keyboard reaches in an element, or the element itself. */
export const findFocusable = (element: Element) =>
  [element, ...element.querySelectorAll(FOCUSABLE)].filter(
    (found): found is HTMLElement => found.matches(FOCUSABLE) && !!found.getClientRects().length,
  );

/** Leads the Tab key from the last element of a box to its first and back, never outside. */
export function keepFocus(event: KeyboardEvent, box: HTMLElement) {
  if (event.key !== 'Tab') return;
  const elements = findFocusable(box);
  const [edge, start] = event.shiftKey
    ? [elements[0], elements.at(-1)]
    : [elements.at(-1), elements[0]];
  const ahead = event.shiftKey
    ? Node.DOCUMENT_POSITION_PRECEDING
    : Node.DOCUMENT_POSITION_FOLLOWING;
  const active = box.ownerDocument.activeElement;
  // On the way there the browser leads, which also stops at texts that scroll.
  if (edge && box.contains(active) && (active?.compareDocumentPosition(edge) ?? 0) & ahead) return;
  event.preventDefault();
  start?.focus();
}
