import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import type { InjecaoIframe } from '@core/records/produto';
import { IframeService } from '@services/phone/iframe.service';
import { ImageComponent } from '@ui/image/image.component';
import { LinkTitleSkeletonComponent } from './link-title-skeleton.component';

/** What stands over an element of the home, and where it leads. */
@Component({
  selector: 'orv-link-title',
  imports: [ImageComponent, LinkTitleSkeletonComponent, NgTemplateOutlet, RouterLink],
  template: `
    @if (isLoading()) {
      <orv-link-title-skeleton />
    } @else if (title() || subtitle() || icon()) {
      @if (iframe()?.url) {
        <button type="button" class="row" (click)="openIframe()">
          <ng-container [ngTemplateOutlet]="content" />
        </button>
      } @else if (destino(); as destino) {
        <a class="row" [routerLink]="destino">
          <ng-container [ngTemplateOutlet]="content" />
        </a>
      } @else {
        <div class="row"><ng-container [ngTemplateOutlet]="content" /></div>
      }
    }

    <ng-template #content>
      @if (icon()) {
        <orv-image alt="" [imageUrl]="icon()" [hiddenOnError]="true" />
      }
      <span class="texts">
        <span class="title" role="heading" aria-level="2">{{ title() }}</span>
        @if (subtitle()) {
          <span class="subtitle">{{ subtitle() }}</span>
        }
      </span>
      @if (iframe()?.url || destino()) {
        <i class="icon-chevron_right"></i>
      }
    </ng-template>
  `,
  styleUrl: './link-title.component.scss',
})
export class LinkTitleComponent {
  private readonly router = inject(Router);
  private readonly iframeService = inject(IframeService);

  readonly title = input('');
  readonly subtitle = input('');
  readonly icon = input('');
  /** A page of the shop, with its query. */
  readonly route = input('');
  /** A page from outside, which goes before `route`. */
  readonly iframe = input<InjecaoIframe | null>();
  readonly isLoading = input(false);

  protected readonly destino = computed(() => this.route() && this.router.parseUrl(this.route()));

  protected openIframe() {
    const iframe = this.iframe();
    if (!iframe) return;
    const { url, necessita_login: isLoginRequired, id: iframeId } = iframe;
    void this.iframeService.open(url, { isLoginRequired, iframeId });
  }
}
