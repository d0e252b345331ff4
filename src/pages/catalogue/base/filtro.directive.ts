import { Directive } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FilterType, PaginaFiltro } from '@core/enums';
import { isOrdem, isOrdenacao } from '@core/format/filtros';
import type { Filtro, OpcaoFiltro } from '@core/records/produto';
import { A_Z, comOpcao, marcar, substituir } from '@state/catalogue/filtro/filtros';
import { BehaviorSubject, combineLatest, distinctUntilChanged, map } from 'rxjs';
import { PaginaFiltravelDirective } from './pagina-filtravel.directive';

/** Base of the listings that begin by name until the customer chooses another order. */
@Directive()
export abstract class FiltroDirective extends PaginaFiltravelDirective {
  readonly filtroOrdenacao: Readonly<Filtro> = {
    ...this.filtroFacade.filtroOrdenacao,
    type: FilterType.EXTERNAL,
  };
  readonly ordenacao$ = new BehaviorSubject<OpcaoFiltro>({
    label: 'A - Z',
    value: A_Z,
    checked: true,
  });
  /** What the listing shows: the page's filters, then the order. */
  readonly filtrosAndOrdenacao$ = new BehaviorSubject<readonly Filtro[]>([]);
  /** The choices of the filters in the form that the request of the products takes. */
  readonly filtroQueryParam$ = new BehaviorSubject('');

  /** Where the state keeps the filters. */
  protected abstract readonly pagina: PaginaFiltro;

  /** Begins to follow the page's filters; to be called once. */
  setFiltros() {
    combineLatest([this.seguirFiltros(this.pagina), this.ordenacao$])
      .pipe(
        map(([filtros, escolhida]) => [
          ...filtros.filter((filtro) => !isOrdenacao(filtro)),
          this.getOrdenacao(escolhida),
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
    if (isOrdem(opcao)) this.ordenacao$.next(opcao);
    else this.aplicarFiltros(comOpcao(this.filtrosAndOrdenacao$.value, opcao));
  }

  protected aplicarFiltros(mudados: readonly Filtro[]) {
    const filtros = substituir(this.filtrosAndOrdenacao$.value, mudados);
    this.filtroFacade.aplicarFiltro(filtros, this.pagina);
  }

  private getOrdenacao({ value, checked }: OpcaoFiltro) {
    return marcar([this.filtroOrdenacao], (opcao) => checked && opcao.value === value)[0];
  }
}
