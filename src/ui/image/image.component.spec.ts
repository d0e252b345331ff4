/*
 * Plays a browser that loads or fails pictures, since the tests send the load and error events
 * themselves. A shared helper creates the component, records what it tells about having nothing to
 * show, and waits for rendering after each change. The cases follow the order of replacements, the
 * hiding of a failed picture and the waiting state.
 */
import { TestBed } from '@angular/core/testing';
import { ImageComponent } from './image.component';

describe('ImageComponent', () => {
  async function show(inputs: Record<string, unknown>) {
    const fixture = TestBed.createComponent(ImageComponent);
    const gone: boolean[] = [];
    fixture.componentInstance.notShowingImage.subscribe((value) => gone.push(value));
    const set = async (changed: Record<string, unknown>) => {
      for (const [name, value] of Object.entries(changed))
        fixture.componentRef.setInput(name, value);
      await fixture.whenStable();
    };
    await set(inputs);
    const picture = (): HTMLImageElement | null => fixture.nativeElement.querySelector('img');
    // Undefined means that there is no img element at all; null means that it is there without an
    // address.
    const address = () => picture()?.getAttribute('src');
    const fire = async (event: string) => {
      picture()?.dispatchEvent(new Event(event));
      await fixture.whenStable();
    };
    const isWaiting = () => fixture.nativeElement.classList.contains('waiting');
    return { set, address, fire, isWaiting, gone };
  }

  it('tries each replacement once, and starts afresh with a new picture', async () => {
    const image = await show({
      imageUrl: 'a.png',
      fallbackImageUrl: 'b.png',
      defaultImageUrl: 'a.png',
      size: 'lg',
    });
    const tried = [image.address()];
    for (let i = 0; i < 3; i++) {
      await image.fire('error');
      tried.push(image.address());
    }
    // The default address equals the first one, which has already failed, so it is skipped and the
    // built-in picture of size "lg" follows. After that no address is left, but the element stays.
    expect(tried).toEqual(['a.png', 'b.png', 'assets/images/default_image_lg.png', null]);
    expect(image.gone).not.toContain(true);

    await image.set({ imageUrl: 'c.png' });
    expect(image.address()).toBe('c.png');
  });

  it('with hiddenOnError hides a picture that fails, until there is another address', async () => {
    const image = await show({ hiddenOnError: true });
    expect(image.address()).toBeUndefined();
    await image.set({ imageUrl: 'logo.png', fallbackImageUrl: 'store.png' });
    expect(image.address()).toBe('logo.png');
    await image.fire('error');
    expect(image.address()).toBe('store.png');
    await image.fire('error');
    expect(image.address()).toBeUndefined();
    // In order: no address yet, the logo, the store's picture after the first failure, nothing
    // after the second. The repeated false shows that a failure is told even when the answer stays
    // the same.
    expect(image.gone).toEqual([true, false, false, true]);
  });

  it('holds its place until the picture has loaded, and while its data loads', async () => {
    const image = await show({ imageUrl: 'a.png' });
    expect(image.isWaiting()).toBe(true);
    await image.fire('load');
    expect(image.isWaiting()).toBe(false);
    await image.set({ isLoading: true });
    expect(image.isWaiting()).toBe(true);
  });
});
