/*
 * Shows the first usable address out of a list of candidates, and moves on to the next when the
 * browser reports an error. The failed addresses are the shared state: the current address, the
 * hiding and the message to the parent all follow from them. An error adds to that list, which
 * makes the address be worked out anew. The waiting look depends on the first load and on the
 * parent's own loading flag.
 */
import {
  Component,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  output,
  signal,
} from '@angular/core';
import { ImagesPath } from '@core/settings/tokens';

/** How large a picture's place is. */
export const ImageSizesEnum = { sm: 'sm', md: 'md', lg: 'lg' } as const;
export type ImageSizesEnum = keyof typeof ImageSizesEnum;

/**
 * A picture that fills its host: a grey shape until it has loaded, and replaced by another one when
 * it fails. Give the host its size, so that nothing moves when the picture arrives.
 */
@Component({
  selector: 'orv-image',
  template: `
    @if (!hiddenImage()) {
      <img
        loading="lazy"
        decoding="async"
        [attr.src]="address()"
        [alt]="alt()"
        [class]="classNames()"
        [class.orv-img-custom-size]="customSize()"
        [attr.aria-label]="ariaLabel() || null"
        (load)="loadImg()"
        (error)="handleError()"
      />
    }
  `,
  styles: `
    :host {
      display: block;
      position: relative;
    }
    img {
      width: 100%;
      height: 100%;
      object-fit: var(--orv-img-fit, contain);
    }
    /*
     * A still block, without elements of its own: moving ones would hold up the scrolling. Most
     * pictures show something with room around it; a banner fills its place.
     */
    :host(.waiting) {
      background: var(--orv-color-fourth-default-main);
      clip-path: var(--waiting-shape, inset(10% 17.5% round 12%));
    }
    /* Keeps its place: a lazy picture without one is never asked for. */
    :host(.waiting) img {
      visibility: hidden;
    }
    .orv-img-custom-size {
      width: var(--orv-img-width, unset);
      height: var(--orv-img-height, unset);
    }
  `,
  host: { '[class.waiting]': 'isWaiting()' },
})
export class ImageComponent {
  private readonly imagesPath = inject(ImagesPath);

  readonly imageUrl = input<string | null>();
  readonly isLoading = input(false);
  readonly size = input<ImageSizesEnum>('md');
  readonly defaultImageUrl = input<string | null>();
  readonly fallbackImageUrl = input<string | null>();
  readonly hiddenOnError = input(false);
  readonly alt = input('');
  readonly classNames = input('');
  readonly ariaLabel = input('');
  readonly customSize = input(false);

  /** Whether there is nothing to show, told again after each failure. */
  readonly notShowingImage = output<boolean>();
  readonly imageLoaded = output<boolean>();

  /** Each address is tried once; a new picture starts afresh. */
  private readonly failed = linkedSignal<unknown, readonly string[]>({
    source: this.imageUrl,
    // Only a change of imageUrl empties the list; a new fallback or default address leaves the
    // failures standing.
    computation: () => [],
  });
  /**
   * Empty and missing addresses are passed over. With "a.png" failed and candidates "a.png", null,
   * "b.png", the answer is "b.png"; when all have failed it is undefined and the src attribute
   * goes away.
   */
  protected readonly address = computed(() =>
    this.candidates().find((address) => address && !this.failed().includes(address)),
  );
  protected readonly hiddenImage = computed(() => !this.address() && this.hiddenOnError());
  /**
   * Set by the first load and not taken back, so a later change of address doesn't bring the grey
   * shape back by itself.
   */
  private readonly imageLoadComplete = signal(false);
  protected readonly isWaiting = computed(() => !this.imageLoadComplete() || this.isLoading());

  constructor() {
    effect(() => {
      // Read only to make the effect run again: hiddenImage alone would stay silent when one
      // failure follows another with the same answer.
      this.failed();
      this.notShowingImage.emit(this.hiddenImage());
    });
  }

  protected loadImg() {
    this.imageLoadComplete.set(true);
    this.imageLoaded.emit(true);
  }

  protected handleError() {
    const address = this.address();
    // A new array instead of a push, because a signal tells its readers only when the value is a
    // different one.
    if (address) this.failed.update((failed) => [...failed, address]);
  }

  private candidates() {
    // The order is the order of trying. With hiddenOnError the list ends here, so it can run out
    // and the picture is taken away.
    const asked = [this.imageUrl(), this.fallbackImageUrl()];
    if (this.hiddenOnError()) return asked;
    // The path and the file name are joined without a separator, so the path must bring its own
    // slash at the end.
    return [...asked, this.defaultImageUrl(), `${this.imagesPath}default_image_${this.size()}.png`];
  }
}
