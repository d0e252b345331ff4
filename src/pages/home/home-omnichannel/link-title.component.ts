/*
 * Draws a title row whose tag depends on where it leads: a button for a page opened through the
 * iframe service, an anchor for a route of the shop, a plain div without a destination.
 * `destinoDoLink` sorts `route` into one kind or the other, and `externo` and `rota` each pick out
 * theirs. Once loaded, a row without title, subtitle and icon isn't drawn at all.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { destinoDoLink } from '@core/navigation/endereco-externo';
import type { InjecaoIframe } from '@core/records/produto';
import { EnvironmentService } from '@core/settings/environment.service';
import { IsApp } from '@core/settings/tokens';
import { IframeService } from '@services/phone/iframe.service';
import { ImageComponent } from '@ui/image/image.component';
import { LinkTitleSkeletonComponent } from './link-title-skeleton.component';

/**
 * Fits both an embedded page and a bare destination that has just a `url`, so that `abrir` takes
 * either. Login flag and id may then be undefined.
 */
type Externo = Pick<InjecaoIframe, 'url'> & Partial<InjecaoIframe>;

/** What stands over an element of the home, and where it leads. */
@Component({
  selector: 'orv-link-title',
  imports: [ImageComponent, LinkTitleSkeletonComponent, NgTemplateOutlet, RouterLink],
  template: `
    @if (isLoading()) {
      <orv-link-title-skeleton />
    } @else if (title() || subtitle() || icon()) {
      @if (externo(); as externo) {
        <button type="button" class="row" (click)="abrir(externo)">
          <ng-container [ngTemplateOutlet]="content" />
        </button>
      } @else if (rota(); as rota) {
        <a class="row" [routerLink]="rota">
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
      @if (externo() || rota()) {
        <i class="icon-chevron_right"></i>
      }
    </ng-template>
  `,
  styleUrl: './link-title.component.scss',
})
export class LinkTitleComponent {
  /**
   * Read once at creation, because `inject` isn't possible later, when `destino` is computed
   * again.
   */
  private readonly ambiente = {
    isApp: inject(IsApp),
    domainKey: inject(EnvironmentService).getDomainKey(),
  };
  private readonly router = inject(Router);
  private readonly iframeService = inject(IframeService);

  readonly title = input('');
  readonly subtitle = input('');
  readonly icon = input('');
  /** A page of the shop with its query, or one from outside. */
  readonly route = input('');
  /** A page that the branch has embedded, which goes before `route`. */
  readonly iframe = input<InjecaoIframe | null>();
  readonly isLoading = input(false);

  private readonly destino = computed(() => destinoDoLink(this.route(), this.ambiente));
  /**
   * Parsed into a tree because `routerLink` would take a string as a path and escape its question
   * mark, which would lose the query. The value is falsy if the link leads outside or nowhere.
   */
  protected readonly rota = computed(() => {
    const destino = this.destino();
    return destino && 'rota' in destino && this.router.parseUrl(destino.rota);
  });
  /**
   * An embedded page counts only if it has a `url`; otherwise `route` decides. The template asks
   * for this value before `rota`, so an iframe also wins over a route of the shop.
   */
  protected readonly externo = computed(() => {
    const iframe = this.iframe();
    if (iframe?.url) return iframe;
    const destino = this.destino();
    return destino && 'url' in destino && destino;
  });

  protected abrir({ url, necessita_login: isLoginRequired, id: iframeId }: Externo) {
    void this.iframeService.open(url, { isLoginRequired, iframeId });
  }
}
