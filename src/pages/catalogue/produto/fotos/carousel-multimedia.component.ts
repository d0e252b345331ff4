/*
 * Shows a product's photos and videos in a strip, with buttons, a counter and tags around it. The
 * strip owns the current position; the counter and the look of the buttons are derived from its
 * index. Videos are put in place only when their slot comes into view, with their code fetched
 * after three seconds, while photos are buttons that ask for enlargement. Every action is only
 * emitted, so the parent carries it out.
 */
import { Component, computed, inject, input, output, viewChild } from '@angular/core';
import type { Banner, ColecaoResumo, Oferta } from '@core/records/produto';
import { StripComponent } from '@ui/carousel/strip.component';
import { ImageComponent } from '@ui/image/image.component';
import { VideoPlayerComponent } from '@widgets/carousel/video-player.component';
import { AdicionarNaLista } from '@widgets/product-card/adicionar-na-lista';
import { CarouselTagsComponent } from './carousel-tags.component';

/** The photos and videos of a product on a phone, one at a time, and what can be done with it. */
@Component({
  selector: 'orv-carousel-multimedia',
  imports: [CarouselTagsComponent, ImageComponent, StripComponent, VideoPlayerComponent],
  template: `
    <orv-strip [arrows]="false">
      @for (slide of slides(); track slide) {
        @if (slide.details?.is_video) {
          @defer (on viewport; prefetch on timer(3s)) {
            <orv-video-player
              iframeOpenMode="flat"
              [link_video]="slide.src"
              [descricao]="slide.description"
            />
          } @placeholder {
            <div class="picture"></div>
          }
        } @else {
          <button
            type="button"
            class="picture"
            [attr.aria-label]="'Ampliar a foto ' + ($index + 1)"
            (click)="openImage.emit()"
          >
            <orv-image size="lg" [imageUrl]="slide.src" [alt]="slide.description" />
          </button>
        }
      } @empty {
        <div class="picture"><orv-image size="lg" /></div>
      }
    </orv-strip>

    <div class="actions" [class.light]="isVideo()">
      <button type="button" aria-label="Voltar" (click)="arrowBackBtnClick.emit()">
        <i class="icon-arrow_back"></i>
      </button>
      <button type="button" aria-label="Compartilhar" (click)="sharedBtnClick.emit()">
        <i class="icon-share"></i>
      </button>
      @if (hasListas) {
        <button type="button" aria-label="Adicionar à lista" (click)="addToListBtnClick.emit()">
          <i class="icon-playlist_add"></i>
        </button>
      }
    </div>
    @if (slides().length) {
      <span class="counter">{{ currentIndex() + 1 }}/{{ slides().length }}</span>
    }
    <orv-carousel-tags [oferta]="oferta()" [collections]="collections()" />
  `,
  styleUrl: './carousel-multimedia.component.scss',
})
export class CarouselMultimediaComponent {
  /**
   * Slides are tracked by identity, so passing new objects rebuilds their elements. An empty list
   * gives an image without an address and no counter.
   */
  readonly slides = input<readonly Banner[]>([]);
  readonly oferta = input<Oferta | null>();
  readonly collections = input<readonly ColecaoResumo[]>([]);

  /**
   * Carries no slide: the parent learns that a photo was pressed, not which one.
   */
  readonly openImage = output();
  readonly arrowBackBtnClick = output();
  readonly sharedBtnClick = output();
  readonly addToListBtnClick = output();

  /**
   * The provider is optional. Where none is set up the injection gives null and the button for
   * lists is not drawn. This is settled once, at creation.
   */
  protected readonly hasListas = !!inject(AdicionarNaLista, { optional: true });
  /**
   * Can be read only once the view exists, as a required query throws before that. The computed
   * signals below are lazy and first run when the template asks for them.
   */
  private readonly strip = viewChild.required(StripComponent);
  /**
   * Counts from zero: index 2 of five slides is shown as "3/5".
   */
  protected readonly currentIndex = computed(() => this.strip().index());
  /**
   * With no slides there is nothing at the index, and the result is false. While a video is
   * current, the actions get the `light` class.
   */
  protected readonly isVideo = computed(
    () => !!this.slides()[this.currentIndex()]?.details?.is_video,
  );
}
