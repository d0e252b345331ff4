/*
 * Draws a banner as a link when its destination has an address and as a button otherwise, both
 * with the same picture and click handler. The destination is derived once from the banner and its
 * surroundings; the link's address and the click both read it, so they can't disagree on the
 * target. A plain click is taken from the browser and goes to the router, the iframe service or a
 * dialog, while one with a key held down is left to the browser. Either way the click is counted.
 */
import { Location, NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, output, ViewEncapsulation } from '@angular/core';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { texto } from '@core/html/texto';
import type { Banner } from '@core/records/produto';
import { EnvironmentService } from '@core/settings/environment.service';
import { IsApp } from '@core/settings/tokens';
import { IframeService } from '@services/phone/iframe.service';
import { BannerApiService } from '@services/store/banner-api.service';
import { DialogService } from '@ui/dialog/dialog.service';
import { ImageComponent } from '@ui/image/image.component';
import { bannerDestino } from './banner';

/**
 * A banner's picture, which opens what the branch has chosen for it. It is as wide as its place and
 * as high as `--banner-ratio` (width / height) tells, so that nothing moves when the picture comes.
 */
@Component({
  selector: 'orv-banner-imagem',
  imports: [ImageComponent, NgTemplateOutlet],
  template: `
    @if (banner(); as banner) {
      @if (href(); as href) {
        <a
          [attr.href]="href"
          [attr.aria-label]="banner.description"
          (click)="onClick($event, banner)"
        >
          <ng-container [ngTemplateOutlet]="picture" />
        </a>
      } @else {
        <button
          type="button"
          [attr.aria-label]="banner.description"
          (click)="onClick($event, banner)"
        >
          <ng-container [ngTemplateOutlet]="picture" />
        </button>
      }
      <ng-template #picture>
        <orv-image [imageUrl]="banner.src" [alt]="banner.description" [hiddenOnError]="true" />
      </ng-template>
    }
  `,
  styles: `
    orv-banner-imagem {
      display: block;

      > a,
      > button {
        position: relative;
        display: block;
        width: 100%;
        overflow: hidden;
        aspect-ratio: var(--banner-ratio, 2);
        border-radius: var(--banner-corner, var(--corner-md));

        /* On the picture, as a carousel cuts off what lies around it. */
        &:focus-visible {
          outline: none;
        }
        &:focus-visible::after {
          content: '';
          position: absolute;
          inset: 0;
          border: 4px solid var(--orv-color-secondary-main);
          border-radius: inherit;
        }
      }
      orv-image {
        --waiting-shape: none;

        height: 100%;
      }
      orv-image > img[alt] {
        object-fit: cover;
      }
      /* Where its height is limited, all of it is still seen. */
      @media (orientation: landscape) and ((pointer: coarse) or (width <= 64em)) {
        justify-self: center;
        width: 100%;
        max-width: calc(var(--banner-height) * var(--banner-ratio, 2));

        &:only-of-type {
          margin-inline: auto;
        }
      }
    }
  `,
  // The picture belongs to the control that shows it.
  encapsulation: ViewEncapsulation.None,
})
export class BannerImagemComponent {
  private readonly environmentService = inject(EnvironmentService);
  private readonly isApp = inject(IsApp);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly router = inject(Router);
  private readonly location = inject(Location);
  private readonly iframeService = inject(IframeService);
  private readonly dialogService = inject(DialogService);
  private readonly bannerApi = inject(BannerApiService);

  readonly banner = input<Banner>();
  /** It stands on the configurable home, which counts its own clicks. */
  readonly isHomeOmni = input(false);

  /** The page of a recipe, a collection, a product and so on is about to open. */
  readonly redirectInternal = output();

  /**
   * Undefined without a banner, and also for one that bannerDestino gives no target; open tells
   * these apart by the banner's model and details.
   */
  private readonly destino = computed(() => {
    const banner = this.banner();
    if (!banner) return undefined;
    return bannerDestino(banner, {
      isApp: this.isApp,
      isDesktop: this.layoutUtils.isDesktop(),
      domainKey: this.environmentService.getDomainKey(),
    });
  });
  /**
   * An iframe with an id gets a page of its own as address: id 5 gives /iframe/5, whatever its
   * url. Without an id the url itself is used. An undefined result makes the template draw a
   * button.
   */
  protected readonly href = computed(() => {
    const destino = this.destino();
    if (!destino) return undefined;
    if ('rota' in destino) return this.addressOf(destino.rota);
    const { url, iframe } = destino;
    return iframe?.iframeId ? this.addressOf(`/iframe/${iframe.iframeId}`) : url;
  });

  protected onClick(event: MouseEvent, banner: Banner) {
    // With a key held down the browser opens the link elsewhere.
    if (!event.ctrlKey && !event.metaKey && !event.shiftKey) {
      // Without this the browser would follow the link too and load the whole page anew.
      event.preventDefault();
      this.open(banner);
    }
    // Stands outside the condition, so that clicks which open a new tab or window, or lead
    // nowhere, count as well.
    this.count(banner);
  }

  /**
   * A banner without a destination opens the dialog only if it has a model but no details. One
   * whose details lead nowhere, or that has no model, does nothing.
   */
  private open({ model, details }: Banner) {
    const destino = this.destino();
    if (!destino) {
      if (model && !details) void this.tellUnavailable(model);
    } else if ('rota' in destino) {
      // Told before the navigation starts, and only for destinations marked as a record, such as a
      // recipe.
      if (destino.isRegistro) this.redirectInternal.emit();
      void this.router.navigateByUrl(destino.rota);
    } else {
      void this.iframeService.open(destino.url, destino.iframe);
    }
  }

  /**
   * Passes the route through the router's parser and then adds the base of the application, since
   * the browser reads this address without the router when a link opens in a new tab. With the
   * base /loja/, /receita/3/bolo becomes /loja/receita/3/bolo.
   */
  private addressOf(rota: string) {
    return this.location.prepareExternalUrl(this.router.serializeUrl(this.router.parseUrl(rota)));
  }

  private tellUnavailable(model: string) {
    return this.dialogService.perguntar({
      title: `${model} Indisponível`,
      subTitle: texto`Infelizmente essa ${model} não está mais disponível no sistema!`,
    });
  }

  /**
   * Calls one of the two counters, never both. Nothing waits for the answer, and the empty handler
   * is needed because RxJS reports an error without one as uncaught.
   */
  private count({ id }: Banner) {
    const answer$ = this.isHomeOmni()
      ? this.bannerApi.addCliqueHomeOmni(id)
      : this.bannerApi.addClique(id);
    // The customer is on the way already: a click that wasn't counted is nobody's trouble.
    answer$.subscribe({ error: () => undefined });
  }
}
