/*
 * Turns pointer events into a CSS transform on the host element. A press registers the pointer, a
 * move applies the step since its last stored position to offset and scale, and the last lift
 * resets both. The map of pointers decides the gesture: with one entry a move drags, with another
 * one present it pinches.
 */
import { Directive, ElementRef, inject } from '@angular/core';

const MAX_SCALE = 3;
/** Growth of the scale for each pixel by which the fingers part. */
const STEP = 0.3 / 80;

interface Point {
  x: number;
  y: number;
}

/**
 * Lets the customer pull a picture about with one pointer and enlarge it with two. It returns to its
 * place when the last one is lifted.
 */
@Directive({
  selector: '[orvPanZoom]',
  host: {
    '[style.touch-action]': "'none'",
    '(pointerdown)': 'press($event)',
    '(pointermove)': 'move($event)',
    '(pointerup)': 'lift($event)',
    '(pointercancel)': 'lift($event)',
    '(dragstart)': '$event.preventDefault()',
  },
})
export class PanZoomDirective {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly pointers = new Map<number, Point>();
  private offset: Point = { x: 0, y: 0 };
  private scale = 1;

  protected press(event: PointerEvent) {
    // The main mouse button and a touch both report 0; other buttons are ignored.
    if (event.button) return;
    // Capture keeps events coming after a mouse leaves the element. Without it, a release outside
    // would leave its entry in the map and the picture would never return.
    this.host.setPointerCapture(event.pointerId);
    this.pointers.set(event.pointerId, pointOf(event));
    // The transition left by lift would make the picture lag behind the finger.
    this.host.style.transition = 'none';
  }

  protected move(event: PointerEvent) {
    const before = this.pointers.get(event.pointerId);
    if (!before) return;
    const now = pointOf(event);
    // With three fingers down, the one pressed earliest among the others is the partner.
    const [other] = [...this.pointers].filter(([id]) => id !== event.pointerId);
    if (other) this.pinch(other[1], before, now);
    else this.offset = { x: this.offset.x + now.x - before.x, y: this.offset.y + now.y - before.y };
    this.pointers.set(event.pointerId, now);
    this.draw();
  }

  protected lift({ pointerId }: PointerEvent) {
    this.pointers.delete(pointerId);
    if (this.pointers.size) return;
    this.offset = { x: 0, y: 0 };
    this.scale = 1;
    this.host.style.transition = 'transform 0.2s ease-in-out';
    this.draw();
  }

  /** What lies between the fingers stays there. */
  private pinch(still: Point, before: Point, now: Point) {
    // Fingers that go from 100 to 180 pixels apart add 80 * 0.3 / 80 = 0.3, so a scale of 1
    // becomes 1.3.
    const scale = this.scale + STEP * (distance(still, now) - distance(still, before));
    const next = Math.min(MAX_SCALE, Math.max(1, scale));
    const { left, top, width, height } = this.host.getBoundingClientRect();
    // The measured box already includes the current transform. From 1 to 1.3 the growth is 0.3, so
    // a midpoint 50 pixels right of the centre moves the offset 15 pixels left. At a limit of the
    // scale the growth is 0 and nothing shifts.
    const growth = next / this.scale - 1;
    this.offset = {
      x: this.offset.x - ((still.x + now.x) / 2 - left - width / 2) * growth,
      y: this.offset.y - ((still.y + now.y) / 2 - top - height / 2) * growth,
    };
    this.scale = next;
  }

  private draw() {
    const { x, y } = this.offset;
    // translate stands before scale so that the offset counts in screen pixels; the other way
    // round it would be multiplied by the scale.
    this.host.style.transform = `translate(${x}px, ${y}px) scale(${this.scale})`;
  }
}

const pointOf = ({ clientX: x, clientY: y }: PointerEvent): Point => ({ x, y });
const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);
