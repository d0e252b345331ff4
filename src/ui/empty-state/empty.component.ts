/*
 * Renders a centred placeholder of up to four parts: picture, title, text and subtitle. A part is
 * left out when its input is empty, so passing an empty `text` removes the default sentence. The
 * picture reaches the styles as a custom property, used both as background and as mask.
 */
import { Component, computed, inject, input } from '@angular/core';
import { ImagesPath } from '@core/settings/tokens';

/** What a list shows that has nothing in it. */
@Component({
  selector: 'orv-empty',
  template: `
    @if (image()) {
      <div class="image" [style.--image]="address()"></div>
    }
    @if (title()) {
      <h2 class="title">{{ title() }}</h2>
    }
    @if (text()) {
      <h2>{{ text() }}</h2>
    }
    @if (subtitle()) {
      <p>{{ subtitle() }}</p>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      align-items: center;
      padding: var(--space-7) var(--space-4) var(--space-5);
      color: var(--orv-color-secondary-default-main);
      text-align: center;
    }
    /* The picture's lights and shades in the branch's colour. */
    .image {
      width: 10rem;
      aspect-ratio: 6 / 5;
      margin-bottom: var(--space-3);
      background: var(--image) center / contain no-repeat var(--orv-color-primary-main);
      background-blend-mode: luminosity;
      mask: var(--image) center / contain no-repeat;
    }
    h2 {
      padding: 0 10%;
      overflow-wrap: anywhere;
      font-size: var(--text-md);
      font-weight: 500;

      &.title {
        font-size: var(--text-lg);
        font-weight: 700;
      }
    }
    p {
      margin-top: var(--space-1);
      font-size: var(--text-sm);
    }
  `,
  // The browser would show the attribute as a tooltip.
  host: { '[attr.title]': 'null' },
})
export class EmptyComponent {
  /**
   * The token's value and the file name are joined with nothing between them, so the path has to
   * bring its own trailing separator.
   */
  readonly image = input(`${inject(ImagesPath)}invitation.svg`);
  readonly title = input('');
  readonly text = input('Nenhum Registro Encontrado.');
  readonly subtitle = input('');

  /**
   * `JSON.stringify` adds the quotes and escapes those inside, so spaces or brackets can't end the
   * address early: `a (1).svg` becomes `url("a (1).svg")`.
   */
  protected readonly address = computed(() => `url(${JSON.stringify(this.image())})`);
}
