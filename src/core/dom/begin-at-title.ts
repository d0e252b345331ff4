/** A title may come with the page's records: then the focus goes there, unless it has moved on. */
export function beginAtTitle(page: HTMLElement) {
  const begin = (element: HTMLElement) => {
    Object.assign(element, { tabIndex: -1 }).style.outline = 'none';
    element.focus({ preventScroll: true });
  };
  const title = page.querySelector('h1');
  begin(title ?? page);
  if (title) return;
  new MutationObserver((_, observer) => {
    const title = page.querySelector('h1');
    const isWaiting = document.activeElement === page;
    if (title || !isWaiting) observer.disconnect();
    if (title && isWaiting) begin(title);
  }).observe(page, { childList: true, subtree: true });
}
