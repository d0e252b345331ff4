/*
 * Lists the branch's pages as a screen of its own, where no menu stands beside it. The pages come
 * from the state that the surrounding frame fills; this screen asks for them only when the
 * customer retries. A tap goes through `redirectToPage` without the wide layout, so an iframe page
 * opens by its url. Pages already there win over a failure, which shows only when the list is
 * empty.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TipoPaginaInstitucional } from '@core/enums';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { IsApp } from '@core/settings/tokens';
import { InstitucionalFacade } from '@state/context/institucional/institucional.facade';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { ListaInstitucionalBaseDirective } from './lista-institucional-base.directive';
import { ListaPaginasComponent } from './lista-paginas.component';

/** All that the branch tells about itself. */
@Component({
  selector: 'orv-lista-institucional-container',
  imports: [FalhaComponent, ListaPaginasComponent, ScreenTitleComponent, SkeletonDirective],
  template: `
    <header>
      <orv-screen-title
        title="Institucional"
        leftIcon="icon-arrow_back"
        leftIconColor="secondary"
      />
    </header>
    <main class="orv-page-content">
      @if (paginas().length && !temMenu()) {
        <orv-lista-paginas [paginas]="paginas()" (cardClick)="redirectToPage($event)" />
      } @else if (falhou() && !temMenu()) {
        <orv-falha
          texto="Não foi possível carregar as páginas."
          (repetirClick)="facade.getPaginasInstitucionais()"
        />
      } @else {
        <div class="placeholder" aria-busy="true">
          <ng-container *orvSkeleton="true; repeat: 6; height: '1.5rem'; width: '100%'" />
        </div>
      }
    </main>
  `,
  styles: `
    main {
      display: flex;
      flex-direction: column;
    }
    .placeholder {
      display: grid;
      gap: 2rem;
      padding: var(--space-4);
    }
  `,
})
export class ListaInstitucionalContainerComponent extends ListaInstitucionalBaseDirective {
  protected readonly facade = inject(InstitucionalFacade);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly isSite = !inject(IsApp);
  private readonly todas = toSignal(this.facade.paginas$, { requireSync: true });

  /**
   * Kept apart from `todas` because the frame builds its menu from this list, and `temMenu` has to
   * foresee what the frame will do.
   */
  private readonly doSite = toSignal(this.facade.paginasSite$, { requireSync: true });

  /** The frame is about to open the first page of its menu in this one's place. */
  protected readonly temMenu = computed(
    () =>
      this.layoutUtils.isDesktop() &&
      this.doSite().some(({ tipo }) => tipo !== TipoPaginaInstitucional.EXTERNA),
  );
  protected readonly falhou = toSignal(this.facade.hasError$);
  /**
   * The website lists each page, the app only those with `exibir_aplicativo`: a page where it is
   * false shows on the site and is missing in the app.
   */
  protected readonly paginas = computed(() =>
    this.todas().filter(({ exibir_aplicativo }) => this.isSite || exibir_aplicativo),
  );
}
