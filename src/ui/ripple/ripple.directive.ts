import { Directive, ElementRef, inject, input } from '@angular/core';

/** Presses that a ripple has answered: of nested ripples only the innermost reacts. */
const answered = new WeakSet<Event>();

/** A circle that grows from where the host is pressed and goes soon after the release. */
@Directive({ selector: '[orvRipple]', host: { style: 'position: relative' } })
export class RippleDirective {
  /** A colour of the theme, without its "--orv-". */
  readonly rippleColor = input<string>();
  readonly rippleTime = input(300);
  readonly rippleOpacity = input(0.15);
  /** The host's own corners, unless others are given. */
  readonly rippleBorderRadius = input<string>();
  readonly rippleDisabled = input(false);

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private container?: HTMLElement;

  constructor() {
    // Not in `host`, where each of these would have Angular look for changes in the page.
    this.host.addEventListener('mousedown', (event) => this.press(event));
    this.host.addEventListener('mouseup', () => this.release());
    this.host.addEventListener('mouseleave', () => this.release());
  }

  private press(event: MouseEvent) {
    if (this.rippleDisabled() || answered.has(event)) return;
    answered.add(event);

    this.container?.remove();
    const container = (this.container = this.createContainer());
    const circle = container.appendChild(this.createCircle(event));
    this.host.prepend(container);
    circle.getBoundingClientRect(); // has it drawn at scale 0 first, or it would not grow
    circle.style.transform = 'scale(1)';
  }

  private release() {
    const container = this.container;
    if (container) setTimeout(() => container.remove(), this.rippleTime());
  }

  private createContainer() {
    const container = this.createElement('orv-ripple-container');
    container.style.cssText = `position: absolute; inset: 0; z-index: 1; overflow: hidden;
      pointer-events: none; border-radius: ${this.rippleBorderRadius() || 'inherit'}`;
    return container;
  }

  private createCircle({ clientX, clientY }: MouseEvent) {
    const box = this.host.getBoundingClientRect();
    const diameter = 3 * Math.max(box.width, box.height);
    const circle = this.createElement('orv-ripple');
    circle.style.cssText = `position: absolute; border-radius: 50%; transform: scale(0);
      width: ${diameter}px; height: ${diameter}px;
      left: ${clientX - box.left - diameter / 2}px; top: ${clientY - box.top - diameter / 2}px;
      background: var(--orv-${this.rippleColor() || 'color-first-default-main'});
      opacity: ${this.rippleOpacity()}; transition: transform ${this.rippleTime()}ms ease-in`;
    return circle;
  }

  private createElement(className: string) {
    const element = this.host.ownerDocument.createElement('div');
    element.className = className;
    return element;
  }
}
