/*
 * Looks up the page for the slug in the address among those the state holds, and works out whether
 * it leads elsewhere or has nothing to show. The frame around this route asks for the pages when
 * it is entered; this class itself asks only for the banners. The rest is derived by signals, so
 * it follows the list whenever that arrives.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { bannersDaPagina } from '@state/catalogue/banner/banners-da-pagina';
import { InstitucionalFacade } from '@state/context/institucional/institucional.facade';
import { ButtonComponent } from '@ui/button/button.component';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { PaginaNaoEncontradaViewComponent } from '../pagina-nao-encontrada/pagina-nao-encontrada-view.component';
import { InstitucionalComponent } from './institucional.component';
import { ListaInstitucionalBaseDirective } from './lista-institucional-base.directive';

/** The page that the address names. */
@Component({
  selector: 'orv-institucional-container',
  imports: [
    ButtonComponent,
    EmptyComponent,
    FalhaComponent,
    InstitucionalComponent,
    PaginaNaoEncontradaViewComponent,
    ScreenTitleComponent,
    SkeletonDirective,
  ],
  templateUrl: './institucional-container.component.html',
  styles: `
    .orv-page-content {
      display: flex;
      flex-direction: column;
    }
    .placeholder {
      display: grid;
      gap: var(--space-3);
      padding: var(--space-4);
    }
    .abrir {
      align-self: center;
      margin: var(--space-5) var(--space-4);
    }
  `,
  providers: [PageView],
})
export class InstitucionalContainerComponent extends ListaInstitucionalBaseDirective {
  protected readonly facade = inject(InstitucionalFacade);
  protected readonly layoutUtils = inject(LayoutUtilsService);
  /**
   * Read once, at creation: a later change of the parameter doesn't reach this instance, so
   * another slug needs another instance.
   */
  private readonly slug: string = inject(ActivatedRoute).snapshot.params['slug'];
  private readonly paginas = toSignal(this.facade.paginas$, { requireSync: true });

  protected readonly isLoading = toSignal(this.facade.loading$);
  protected readonly falhou = toSignal(this.facade.hasError$);
  /**
   * Undefined both before the list has come and when it holds no such slug; `isLoading` and
   * `falhou` help to tell these apart.
   */
  protected readonly pagina = computed(() => this.paginas().find(({ slug }) => slug === this.slug));
  /** Of a page that stands elsewhere, and has no text here. */
  protected readonly temDestino = computed(() => {
    // Resolved without `isDesktop`, so an iframe page with id 3 yields its own url here, not
    // '/institucional/iframe/3'. An external page without a link yields undefined, and so false.
    const pagina = this.pagina();
    return !!pagina && pagina.tipo !== 'interna' && !!this.destinoDaPagina(pagina);
  });
  protected readonly carousel = bannersDaPagina('bannersInstitucionais$', (facade) =>
    facade.getBannersInstitucionais(this.slug),
  );
  /** The branch has not written the page yet. */
  protected readonly estaVazia = computed(() => {
    // Undefined banners are still on their way, so nothing is called empty yet; null and an empty
    // `slides` both count as none. A page without text but with one slide isn't empty. The result
    // is also true when `pagina()` is undefined, so ask for the page first.
    const banners = this.carousel();
    return !this.pagina()?.conteudo && banners !== undefined && !banners?.slides.length;
  });
}
