/*
 * Keeps the list of centres that offer pickup, and how its loading went, in two signals. Nothing
 * is asked before the first `buscar()`, as `combineLatest` waits for a value from each source.
 * After that, another branch or another postcode of a visitor asks again by itself.
 */
import { inject, Service, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { CentroDistribuicao } from '@core/records/filial';
import { CentroDistribuicaoService } from '@services/store/centro-distribuicao.service';
import { LoadStatus } from '@state/base/load-status';
import { CepFacade } from '@state/context/cep/cep.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { catchError, combineLatest, distinctUntilChanged, map, of, Subject, switchMap } from 'rxjs';

/** Where a purchase can be picked up: of a visitor, by the postcode that the purchase goes by. */
@Service({ autoProvided: false })
export class CdsRetiradaService {
  private readonly api = inject(CentroDistribuicaoService);
  private readonly buscar$ = new Subject<void>();
  /**
   * A customer's postcode is blanked, so `distinctUntilChanged` keeps its changes from repeating
   * the request.
   */
  private readonly cep$ = combineLatest([
    inject(ClienteFacade).isVisitante$,
    inject(CepFacade).cep$,
  ]).pipe(
    map(([isVisitante, cep]) => (isVisitante ? cep : '')),
    distinctUntilChanged(),
  );

  readonly cds = signal<readonly CentroDistribuicao[]>([]);
  readonly status = signal<LoadStatus>(LoadStatus.PENDING);

  constructor() {
    // A newer request drops the older answer. The error is caught inside `switchMap`, or the first
    // failure would end the stream and `buscar()` would do nothing any more.
    combineLatest([inject(FilialFacade).filial$, this.cep$, this.buscar$])
      .pipe(
        switchMap(([{ id }, cep]) =>
          this.api.getCdsRetirada(id, cep).pipe(
            map(({ data }) => data.filter((cd) => !cd.exclusivo_televendas)),
            catchError(() => of(null)),
          ),
        ),
        takeUntilDestroyed(),
      )
      .subscribe((cds) => {
        // Null means failure and leaves the old list; an empty list is still a success.
        if (cds) this.cds.set(cds);
        this.status.set(cds ? LoadStatus.SUCCESS : LoadStatus.ERROR);
      });
  }

  /** The centres known stay until the answer comes. */
  buscar() {
    if (this.status() === LoadStatus.ERROR) this.status.set(LoadStatus.PENDING);
    this.buscar$.next();
  }
}
