import { Component, computed, inject, input } from '@angular/core';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Banner, CarrosselBanners } from '@core/records/produto';
import { CarouselBaseDirective } from '@ui/carousel/carousel-base.directive';
import { StripComponent } from '@ui/carousel/strip.component';
import { bannerPermanencia } from './banner';
import { BannerImagemSkeletonComponent } from './banner-imagem-skeleton.component';
import { BannerImagemComponent } from './banner-imagem.component';

/**
 * Size of the pictures where the branch doesn't tell it. Of the small kinds, which don't turn, as
 * many stand side by side as this width allows.
 */
const TIPOS = {
  lg: { largura: 1300, altura: 400, turns: true },
  md: { largura: 1300, altura: 240, turns: true },
  sm: { largura: 200, altura: 200, turns: false },
  xs: { largura: 200, altura: 200, turns: false },
  vt: { largura: 300, altura: 420, turns: false },
};

/** Measures of the slides on a phone. */
const CARTAZ = { largura: 780, altura: 300 };

/** Of the content in a wide window. */
const LARGURA_DO_CONTEUDO = 1280;

/**
 * The banners of one place. On a phone `bannersPerPage` of them fill the width; in a wide window as
 * many as their size allows, and the large kinds (`lg`, `md`) turn by themselves. While they load it
 * keeps their place, and takes none where there are no banners.
 */
@Component({
  selector: 'orv-carousel',
  imports: [BannerImagemComponent, BannerImagemSkeletonComponent, StripComponent],
  template: `
    @if (slides().length && !isLoading()) {
      <orv-strip [arrows]="!isStrip()" [stays]="stays()">
        @for (banner of slides(); track banner) {
          <orv-banner-imagem [banner]="banner" [isHomeOmni]="isHomeOmni()" />
        }
      </orv-strip>
    } @else {
      <orv-banner-imagem-skeleton [quantity]="perView()" />
    }
  `,
  styleUrl: './carousel.component.scss',
  host: {
    role: 'group',
    'aria-label': 'Banners',
    '[class]': 'type()',
    '[class.strip]': 'isStrip()',
    '[class.empty]': '!isLoading() && !slides().length',
    '[class.turns]': 'turns()',
    '[class.no-margins]': 'removeBlockMargins()',
    '[style.--banner-ratio]': 'ratio()',
    '[style.--banner-width]': 'width()',
  },
})
export class CarouselComponent extends CarouselBaseDirective<Banner> {
  private readonly layoutUtils = inject(LayoutUtilsService);

  readonly type = input<keyof typeof TIPOS>('sm');
  /** Tells the pictures' size before they arrive. */
  readonly configuracoes = input<Pick<CarrosselBanners['configuracoes'], 'largura' | 'altura'>>();
  /** Unless given, as the window is. */
  readonly isMobile = input<boolean>();
  /** In a wide window each banner fills the width. */
  readonly wide = input(false);
  readonly removeBlockMargins = input(false);
  /** The banners stand on the configurable home, which counts its own clicks. */
  readonly isHomeOmni = input(false);

  protected readonly isStrip = computed(() => this.isMobile() ?? this.layoutUtils.isMobile());
  private readonly told = computed(() => {
    const { largura, altura } = this.configuracoes() ?? {};
    return largura && altura ? { largura, altura } : undefined;
  });
  private readonly tipo = computed(() => {
    const told = this.told();
    // A wide picture can't be read at the width of a small one.
    const isWide = !!told && told.largura > 2 * told.altura;
    return TIPOS[isWide && this.type() === 'sm' ? 'md' : this.type()];
  });
  private readonly size = computed(() => this.told() ?? (this.isStrip() ? CARTAZ : this.tipo()));
  protected readonly turns = computed(() => this.tipo().turns && !this.isStrip());
  /** How many banners fill the width. */
  protected readonly perView = computed(() => {
    if (this.isStrip()) return this.bannersPerPage() || 1;
    if (this.wide()) return 1;
    const { largura } = this.turns() ? this.size() : this.tipo();
    return Math.max(1, Math.round(LARGURA_DO_CONTEUDO / largura));
  });

  protected readonly stays = computed(() =>
    this.turns() ? this.slides().map(bannerPermanencia) : [],
  );
  protected readonly ratio = computed(() => this.size().largura / this.size().altura);
  protected readonly width = computed(() => {
    const perView = this.perView();
    return `calc((100cqi - 2 * var(--strip-inset) - ${perView - 1} * var(--strip-gap)) / ${perView})`;
  });
}
