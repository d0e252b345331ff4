/*
 * Turns the facade's streams of recipes, loading and failure into signals for the template, and
 * asks for the recipes at entry. The recipes themselves stay in the facade's state, not in this
 * component. Banners take a separate path through bannersDaPagina().
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { ImagesPath } from '@core/settings/tokens';
import { bannersDaPagina } from '@state/catalogue/banner/banners-da-pagina';
import { ReceitasFacade } from '@state/lists/receitas/receitas.facade';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { GridCardComponent } from '@widgets/carousel/grid-card.component';
import { FalhaContinuacaoComponent } from '@widgets/listing/falha-continuacao.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { CabecaPaginaComponent } from '@widgets/page-head/cabeca-pagina.component';
import { ReceitaCardComponent } from './receita-card.component';

/** Every recipe, page by page. */
@Component({
  selector: 'orv-lista-receitas-container',
  imports: [
    CabecaPaginaComponent,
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
    .desktop {
      --content-inset: 0px;

      padding: var(--space-5) var(--page-inset);

      /* The title keeps the distance. */
      orv-grid-card {
        margin-top: calc(-1 * var(--space-3));
      }
    }
  `,
  providers: [PageView],
})
export class ListaReceitasContainerComponent {
  protected readonly layoutUtils = inject(LayoutUtilsService);
  /**
   * Protected and not private, so that the template can reach it.
   */
  protected readonly facade = inject(ReceitasFacade);

  /**
   * The empty array lets the template loop before anything has arrived. It does not by itself mean
   * that there are no recipes: isLoading and hasError tell waiting and failure apart from that.
   */
  protected readonly receitas = toSignal(this.facade.receitas$, { initialValue: [] });
  /**
   * No initial value is given, so this signal and hasError are undefined until their streams emit,
   * which a condition treats as false.
   */
  protected readonly isLoading = toSignal(this.facade.loading$);
  protected readonly hasError = toSignal(this.facade.hasError$);
  /**
   * The first argument names a stream of the banner facade and the callback makes the request that
   * belongs to it, so the two have to be changed together.
   */
  protected readonly banners = bannersDaPagina('bannersReceitas$', (facade) =>
    facade.getBannersReceitas(),
  );
  protected readonly imageUrl = `${inject(ImagesPath)}recipe.svg`;

  constructor() {
    inject(PageView).onEnter(() => this.facade.getReceitas());
  }
}
