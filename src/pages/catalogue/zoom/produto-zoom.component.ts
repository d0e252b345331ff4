/*
 * Shows one photo large, which can be dragged and pinched, above a row of up to six thumbnails. A
 * tap on a thumbnail goes through alteraImagem to imagem, which drives both the large picture and
 * the marked thumbnail. Without photos imagem is undefined, and the title alone is rendered.
 */
import { Component, computed, input, linkedSignal } from '@angular/core';
import type { Banner, Produto } from '@core/records/produto';
import { ImageComponent } from '@ui/image/image.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { fotoEm } from '../produto/fotos/foto';
import { MiniaturasComponent } from '../produto/fotos/miniaturas.component';
import { PanZoomDirective } from './pan-zoom.directive';

/** The photos of a product on a phone. */
@Component({
  selector: 'orv-produto-zoom',
  imports: [ImageComponent, MiniaturasComponent, PanZoomDirective, ScreenTitleComponent],
  template: `
    <orv-screen-title
      leftIcon="icon-arrow_back"
      leftIconColor="secondary"
      [title]="produto().descricao"
    />
    @if (imagem(); as imagem) {
      <div class="foto">
        <orv-image
          orvPanZoom
          size="lg"
          [imageUrl]="fotoEm(imagem.src, '500x500')"
          [alt]="imagem.description"
        />
      </div>
      <orv-miniaturas
        [fotos]="miniaturas()"
        [selecionada]="imagem"
        (fotoClick)="alteraImagem($event)"
      />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      height: 100%;
    }
    .foto {
      flex: 1;
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      place-items: center;
      min-height: 0;
      overflow: hidden;
    }
    orv-image {
      width: min(100%, 31.25rem);
      aspect-ratio: 1;
      max-height: 100%;
      cursor: move;
    }
    orv-miniaturas {
      justify-content: center;
      padding: var(--space-4) var(--space-2) calc(var(--space-4) + env(safe-area-inset-bottom));
    }
  `,
})
export class ProdutoZoomComponent {
  readonly produto = input.required<Produto>();
  readonly imagens = input<readonly Banner[]>([]);

  /**
   * Templates reach only members of the component, so the imported function is held in a field.
   */
  protected readonly fotoEm = fotoEm;
  /**
   * Of eight photos the first six get a thumbnail; a shorter list is taken whole.
   */
  protected readonly miniaturas = computed(() => this.imagens().slice(0, 6));
  /**
   * Writable, yet it returns to the first photo whenever imagens changes, so that a photo from the
   * former list doesn't stay on display.
   */
  protected readonly imagem = linkedSignal<Banner | undefined>(() => this.imagens()[0]);

  protected alteraImagem(imagem: Banner) {
    this.imagem.set(imagem);
  }
}
