import { Service } from '@angular/core';

/** Pixels that a hand moves while it clicks. */
const TREMBLE = 3;
/** The click that ends a drag arrives after the button's release. */
const CLICK_DELAY = 50;

const FORM_FIELDS = 'input, textarea, select';

/** Lets a mouse pull one strip sideways; each strip provides its own. */
@Service({ autoProvided: false })
export class ScrollableService {
  slider?: HTMLElement;
  isDown = false;
  disableClick = false;
  startX = 0;
  scrollLeft = 0;

  /** Makes the element the strip until the returned function is called. */
  listenTo(slider: HTMLElement): () => void {
    this.slider = slider;
    const listeners = new AbortController();
    // Not in a template, where each move of the mouse would have Angular look for changes.
    const listen = <K extends keyof HTMLElementEventMap>(
      type: K,
      listener: (event: HTMLElementEventMap[K]) => void,
      capture = false,
    ) => slider.addEventListener(type, listener, { capture, signal: listeners.signal });

    listen('mousedown', (event) => this.onMouseDown(event));
    listen('mousemove', (event) => this.onMouseMove(event));
    listen('mouseup', () => this.disableIsDown());
    listen('mouseleave', () => this.disableIsDown());
    listen('click', (event) => this.ignoreClickOfDrag(event), true);
    return () => listeners.abort();
  }

  onMouseDown(event: MouseEvent) {
    if (event.button !== 0 || (event.target as Element).closest(FORM_FIELDS)) return;
    event.preventDefault();
    this.isDown = true;
    this.startX = this.pointerInSlider(event);
    this.scrollLeft = this.slider?.scrollLeft ?? 0;
  }

  onMouseMove(event: MouseEvent) {
    if (!this.isDown) return;
    event.preventDefault();
    const travel = this.pointerInSlider(event) - this.startX;
    this.disableClick ||= Math.abs(travel) > TREMBLE;
    if (this.slider) this.slider.scrollLeft = this.scrollLeft - travel;
  }

  disableIsDown() {
    this.isDown = false;
    setTimeout(() => (this.disableClick = false), CLICK_DELAY);
  }

  private ignoreClickOfDrag(event: Event) {
    if (!this.disableClick) return;
    event.preventDefault();
    event.stopPropagation();
  }

  private pointerInSlider({ pageX }: MouseEvent) {
    return pageX - (this.slider?.offsetLeft ?? 0);
  }
}
