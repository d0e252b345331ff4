import { Directive } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FilterType, PaginaFiltro } from '@core/enums';
import type { Filtro, OpcaoFiltro } from '@core/records/produto';
import { isOrdenacao, marcar } from '@state/catalogue/filtro/filtros';
import { BehaviorSubject, combineLatest, distinctUntilChanged, map } from 'rxjs';
import { PaginaFiltravelDirective } from './pagina-filtravel.directive';

/** Base of the listings on which the customer also chooses the order: searches and collections. */
@Directive()
export abstract class FiltroDirective extends PaginaFiltravelDirective {
  readonly filtroOrdenacao: Readonly<Filtro> = {
    ...this.filtroFacade.filtroOrdenacao,
    type: FilterType.EXTERNAL,
  };
  readonly ordenacao$ = new BehaviorSubject<OpcaoFiltro>({
    label: 'A - Z',
    value: 'produto.descricao:asc',
    checked: true,
    isDefault: true,
  });
  /** What the listing shows: the page's filters, then the order. */
  readonly filtrosAndOrdenacao$ = new BehaviorSubject<readonly Filtro[]>([]);
  /** The same choices for the request of the products. */
  readonly filtroQueryParam$ = new BehaviorSubject('');

  /** Begins to follow the page's filters; to be called once. */
  setFiltros(pagina: PaginaFiltro, iniciais?: Filtro[]) {
    combineLatest([this.seguirFiltros(pagina, iniciais), this.ordenacao$])
      .pipe(
        map(([filtros, escolhida]) => [
          ...filtros.filter((filtro) => !isOrdenacao(filtro)),
          this.getOrdenacao(escolhida, pagina),
        ]),
        distinctUntilChanged((antes, agora) => JSON.stringify(antes) === JSON.stringify(agora)),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe((filtros) => {
        this.filtrosAndOrdenacao$.next(filtros);
        this.filtroQueryParam$.next(this.filtroFacade.getQueryParams(filtros));
      });
  }

  externalFilterClick(opcao: OpcaoFiltro) {
    this.ordenacao$.next(opcao);
  }

  /** A search comes in the order of its relevance until the customer chooses another. */
  private getOrdenacao({ value, checked, isDefault }: OpcaoFiltro, pagina: PaginaFiltro) {
    const isEscolhida = checked && !(isDefault && pagina === PaginaFiltro.busca);
    return marcar([this.filtroOrdenacao], (opcao) => isEscolhida && opcao.value === value)[0];
  }
}
