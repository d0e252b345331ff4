/*
 * Drives the service with mouse events sent to elements that are never attached to the page, with
 * fake timers in place of the release delay. Each strip comes with a service of its own, so a pull
 * on one can be checked against another that has to stay still.
 */
import { ScrollableService } from './scrollable.service';

function createStrip() {
  const slider = document.createElement('div');
  slider.innerHTML = '<button>Item</button><input />';
  const service = new ScrollableService();
  const stop = service.listenTo(slider);
  const clicks = vi.fn();
  const item = slider.firstElementChild as HTMLElement;
  item.addEventListener('click', clicks);
  // Events bubble from the item to the strip, where the service listens, and are cancelable so
  // that `defaultPrevented` can show whether it took them.
  const point = (type: string, clientX: number, target: Element = item) => {
    const event = new MouseEvent(type, { clientX, bubbles: true, cancelable: true });
    target.dispatchEvent(event);
    return event;
  };
  return { slider, item, clicks, point, stop };
}

describe('ScrollableService', () => {
  beforeEach(() => vi.useFakeTimers());

  it('pulls its own strip, and the click that ends the pull reaches no item', () => {
    const [strip, other] = [createStrip(), createStrip()];
    strip.slider.scrollLeft = 100;
    strip.point('mousedown', 300);
    // The pointer travels 240 - 300 = -60, so the strip scrolls to 100 + 60 = 160.
    strip.point('mousemove', 240);
    strip.point('mouseup', 240);
    strip.item.click();
    expect([strip.slider.scrollLeft, other.slider.scrollLeft]).toEqual([160, 0]);
    expect(strip.clicks).not.toHaveBeenCalled();

    // The block on clicks ends 50 ms after release.
    vi.advanceTimersByTime(50);
    strip.item.click();
    strip.point('mousemove', 0);
    expect(strip.clicks).toHaveBeenCalledOnce();
    expect(strip.slider.scrollLeft).toBe(160);
  });

  it('lets a click of an unsteady hand through', () => {
    const { item, clicks, point } = createStrip();
    point('mousedown', 300);
    // A travel of 2 stays within the tremble of 3.
    point('mousemove', 302);
    point('mouseup', 302);
    item.click();
    expect(clicks).toHaveBeenCalledOnce();
  });

  it('leaves form fields and, once stopped, everything alone', () => {
    const { slider, point, stop } = createStrip();
    expect(point('mousedown', 0, slider.lastElementChild as Element).defaultPrevented).toBe(false);
    expect(point('mousedown', 0).defaultPrevented).toBe(true);
    stop();
    expect(point('mousedown', 0).defaultPrevented).toBe(false);
  });
});
