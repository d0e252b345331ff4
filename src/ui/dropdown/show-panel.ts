/**
 * Shows a panel above the whole page, where no scrolling box cuts it: below its anchor, or above it
 * where only there is room. It follows the anchor until the returned function hides it.
 */
export function showPanel(panel: HTMLElement, anchor: HTMLElement, gap = 0): () => void {
  let frame = 0;
  const follow = () => {
    place(panel, anchor.getBoundingClientRect(), gap);
    frame = requestAnimationFrame(follow);
  };
  panel.showPopover?.();
  follow();
  return () => {
    cancelAnimationFrame(frame);
    panel.hidePopover?.();
  };
}

function place(panel: HTMLElement, anchor: DOMRect, gap: number) {
  const { offsetWidth, offsetHeight, style } = panel;
  const { clientWidth, clientHeight } = panel.ownerDocument.documentElement;
  const isTooWide = anchor.left + offsetWidth > clientWidth;
  const left = isTooWide ? Math.max(0, anchor.right - offsetWidth) : anchor.left;
  const below = anchor.bottom + gap;
  const above = anchor.top - gap - offsetHeight;
  const opensUp = below + offsetHeight > clientHeight && above >= 0;
  style.inset = `${opensUp ? above : below}px auto auto ${left}px`;
  style.setProperty('--anchor-width', `${anchor.width}px`);
  panel.classList.toggle('open-up', opensUp);
}
