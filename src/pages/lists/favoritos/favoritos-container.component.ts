/*
 * Lists favourite products and narrows them to one department. The chosen department lives in a
 * signal that both marks the active filter and decides which request buscar() sends. Entry asks
 * for products and filters, while a picked filter asks for the products alone.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageView } from '@core/navigation/page-view';
import type { OpcaoFiltro } from '@core/records/produto';
import { ImagesPath } from '@core/settings/tokens';
import { FiltroFacade } from '@state/catalogue/filtro/filtro.facade';
import { DEPARTAMENTOS_A_CAMINHO, marcar } from '@state/catalogue/filtro/filtros';
import { ProdutosFavoritosStore } from '@state/catalogue/produto/produtos-favoritos.store';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { ListagemComponent } from '../../catalogue/base/listagem.component';

/** What the customer buys again and again, by department. */
@Component({
  selector: 'orv-favoritos-container',
  imports: [EmptyComponent, ListagemComponent, ScreenTitleComponent],
  template: `
    <orv-listagem
      title="Favoritos"
      [isSite]="false"
      [lista]="store"
      [filters]="filtros()"
      (externalFilterClick)="externalFilterClick($event)"
    >
      <ng-template #cabecalho>
        <orv-screen-title
          title="Favoritos"
          leftIcon="icon-arrow_back"
          leftIconColor="secondary"
          [showSearchButton]="true"
        />
      </ng-template>
      <ng-template #vazio>
        <orv-empty text="Você ainda não favoritou nenhum produto." [image]="imageUrl" />
      </ng-template>
    </orv-listagem>
  `,
  providers: [PageView, ProdutosFavoritosStore],
})
export class FavoritosContainerComponent {
  private readonly filtroFacade = inject(FiltroFacade);
  protected readonly store = inject(ProdutosFavoritosStore);
  protected readonly imageUrl = `${inject(ImagesPath)}favorito.svg`;

  /** 0 for all of them. */
  private readonly departamentoId = signal(0);
  private readonly recebidos = toSignal(this.filtroFacade.filtroFavoritos$, { initialValue: [] });
  protected readonly filtros = computed(() => {
    // Only the first filter group is used. As long as there is none, DEPARTAMENTOS_A_CAMINHO takes
    // its place.
    const [departamentos = DEPARTAMENTOS_A_CAMINHO] = this.recebidos();
    // Values are compared as numbers: with departamentoId at 12, an option whose value is '12'
    // matches and one with '0' does not.
    return marcar([departamentos], ({ value }) => Number(value) === this.departamentoId());
  });

  constructor() {
    // buscar() reads the department still held in the signal, so a further entry asks for the same
    // one again and does not fall back to all.
    inject(PageView).onEnter(() => {
      this.buscar();
      this.filtroFacade.getFiltroApiFavoritos();
    });
  }

  protected externalFilterClick({ value }: OpcaoFiltro) {
    // Has to come first, because buscar() takes the department from this signal.
    this.departamentoId.set(Number(value));
    // Resetting before the request matters: done afterwards, it could undo what the request has
    // already set in the store.
    this.store.resetState();
    this.buscar();
  }

  private buscar() {
    const cmId = this.departamentoId();
    // A department of 0 is falsy and leads to the request for all favourites; 7 asks for
    // department 7. NaN, from a value that is not numeric, would also take the branch for all.
    if (cmId) this.store.getFavoritosByDepartamento({ cmId, filtro: '' });
    else this.store.getFavoritos();
  }
}
