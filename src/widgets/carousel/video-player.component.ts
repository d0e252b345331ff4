/*
 * Turns a video link into a still picture with a play button, a caption and stars. The id taken
 * from the link feeds both the picture's address and the player, which a service opens. Everything
 * in the template hangs on the picture: without one, the caption and the rating are left out too.
 */
import { Component, computed, inject, input } from '@angular/core';
import { formatDecimal } from '@core/format/text';
import { ENVIRONMENT } from '@core/settings/environment';
import { estrelas } from '@ui/classificacao/estrelas';
import { videoId } from '@ui/video/video-id';
import { VideoModalService } from '@ui/video/video-modal.service';

/** Stands where a video belongs: its still picture, and a button that plays it over the page. */
@Component({
  selector: 'orv-video-player',
  template: `
    @if (picture(); as picture) {
      <img alt="" loading="lazy" decoding="async" [src]="picture" />
      <button
        type="button"
        [attr.aria-label]="'Assistir ao vídeo' + (descricao() ? ': ' + descricao() : '')"
        (click)="play()"
      ></button>
      <div class="caption">
        @if (descricao(); as descricao) {
          <h2>{{ descricao }}</h2>
        }
        @if (stars().length) {
          <div role="img" [attr.aria-label]="'Nota ' + formatDecimal(rate() ?? 0) + ' de 5'">
            @for (star of stars(); track $index) {
              <i [class]="star"></i>
            }
          </div>
        }
      </div>
    }
  `,
  styleUrl: './video-player.component.scss',
})
export class VideoPlayerComponent {
  private readonly videos = inject(ENVIRONMENT).videos;
  private readonly videoModalService = inject(VideoModalService);

  readonly link_video = input<string>();
  /** Shown as stars, in halves. */
  readonly rate = input<number>();
  readonly descricao = input<string>();
  readonly iframeOpenMode = input<'spaced' | 'flat'>('spaced');

  /**
   * A missing link is read as an empty one, so videoId gets a string in either case.
   */
  private readonly id = computed(() => videoId(this.link_video() ?? ''));
  protected readonly formatDecimal = formatDecimal;
  /**
   * For the id abc the address ends in /vi/abc/0.jpg. It is falsy without an id or without video
   * settings, and then there is no button, so play runs only with an id.
   */
  protected readonly picture = computed(
    () => this.id() && this.videos && `${this.videos.picturesUrl}/vi/${this.id()}/0.jpg`,
  );
  /**
   * No rate counts as 0; the template leaves the rating out when the list is empty.
   */
  protected readonly stars = computed(() => estrelas(this.rate() ?? 0));

  protected play() {
    this.videoModalService.play(this.id(), this.iframeOpenMode() === 'flat');
  }
}
