/*
 * Draws a row of photo buttons and reports which one was pressed. The parent holds the selection
 * and passes it back in, so a press alone changes nothing here. When photos are left over, the
 * last button becomes the way to all of them.
 */
import { Component, input, output } from '@angular/core';
import type { Banner } from '@core/records/produto';
import { ImageComponent } from '@ui/image/image.component';

/** Small photos, one of them chosen. */
@Component({
  selector: 'orv-miniaturas',
  imports: [ImageComponent],
  template: `
    @for (foto of fotos(); track foto) {
      @let isMais = $last && mais() > 0;
      <button
        type="button"
        [attr.aria-label]="isMais ? 'Ver todas as fotos' : 'Foto ' + (primeira() + $index)"
        [attr.aria-current]="foto === selecionada()"
        (click)="isMais ? maisClick.emit() : fotoClick.emit(foto)"
      >
        <orv-image size="lg" [imageUrl]="foto.src" />
        @if (isMais) {
          <span>+{{ mais() }}</span>
        }
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: flex-start;
      gap: var(--space-2);
    }
    button {
      position: relative;
      width: 3.75rem;
      min-width: 0;
      aspect-ratio: 1;
      padding: 0.125rem;
      border: 2px solid transparent;
      border-radius: var(--corner-sm);

      &:hover {
        border-color: var(--orv-color-fourth-default-main);
      }
      &[aria-current='true'] {
        border-color: var(--orv-color-primary-main);
      }
    }
    orv-image {
      height: 100%;
    }
    span {
      position: absolute;
      inset: 0;
      display: grid;
      place-items: center;
      border-radius: inherit;
      background: #000a;
      color: #fff;
      font-weight: 600;
    }
  `,
})
export class MiniaturasComponent {
  /**
   * Tracked by identity, and handed back as the same objects when pressed.
   */
  readonly fotos = input.required<readonly Banner[]>();
  /**
   * Compared by identity, so it has to be an object out of `fotos`; an equal copy marks none. With
   * `primeira` at 4, the third button is labelled "Foto 6".
   */
  readonly selecionada = input<Banner>();
  /** Number of the first one among all photos. */
  readonly primeira = input(1);
  /** Photos for which there is no place here; the last one shown stands for them. */
  readonly mais = input(0);

  readonly fotoClick = output<Banner>();
  /**
   * Takes the place of `fotoClick` on the last button while `mais` is above zero: with five photos
   * and `mais` at 3, the fifth shows "+3" and cannot be chosen itself.
   */
  readonly maisClick = output();
}
