import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { ImagesPath } from '@core/settings/tokens';
import { BannerFacade } from '@state/catalogue/banner/banner.facade';
import { ReceitasFacade } from '@state/lists/receitas/receitas.facade';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { GridCardComponent } from '@widgets/carousel/grid-card.component';
import { FalhaContinuacaoComponent } from '@widgets/listing/falha-continuacao.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { ReceitaCardComponent } from './receita-card.component';

/** Every recipe, page by page. */
@Component({
  selector: 'orv-lista-receitas-container',
  imports: [
    EmptyComponent,
    FalhaComponent,
    FalhaContinuacaoComponent,
    GridCardComponent,
    ReceitaCardComponent,
    ScreenTitleComponent,
    SkeletonDirective,
  ],
  templateUrl: './lista-receitas-container.component.html',
  styles: `
    .conteudo {
      max-width: 81.25rem;
      margin: 0 auto;
    }
    h1 {
      padding: var(--space-5) var(--space-3) 0;
      font-size: var(--text-xl);
    }
  `,
})
export class ListaReceitasContainerComponent {
  private readonly bannerFacade = inject(BannerFacade);
  protected readonly layoutUtils = inject(LayoutUtilsService);
  protected readonly facade = inject(ReceitasFacade);

  protected readonly receitas = toSignal(this.facade.receitas$, { initialValue: [] });
  protected readonly isLoading = toSignal(this.facade.loading$);
  protected readonly hasError = toSignal(this.facade.hasError$);
  protected readonly banners = toSignal(this.bannerFacade.bannersReceitas$);
  private readonly lendoBanners = toSignal(this.bannerFacade.loading$);
  protected readonly isLoadingBanners = computed(() => !this.banners() && !!this.lendoBanners());
  protected readonly imageUrl = `${inject(ImagesPath)}recipe.svg`;

  constructor() {
    this.bannerFacade.getBannersReceitas();
    this.facade.getReceitas();
  }
}
