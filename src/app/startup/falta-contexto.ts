import { inject } from '@angular/core';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import {
  combineLatest,
  distinctUntilChanged,
  map,
  Observable,
  of,
  startWith,
  switchMap,
  timer,
} from 'rxjs';

/** Pages show placeholders meanwhile. */
const PACIENCIA = 6000;

/**
 * Whether customers have waited for the centre, or for their own record, for longer than they
 * understand without a word. To be called where injection is possible.
 */
export function faltaContexto(): Observable<boolean> {
  const temCentro$ = inject(CdFacade).cd$.pipe(
    map(() => true),
    startWith(false),
  );
  // While the shop can't open, a page of its own says so.
  const { aberta$ } = inject(FilialFacade);
  return combineLatest([aberta$, temCentro$, inject(ClienteFacade).isAusente$]).pipe(
    map(([aberta, temCentro, semRegistro]) => aberta && (!temCentro || semRegistro)),
    distinctUntilChanged(),
    switchMap((falta) =>
      falta
        ? timer(PACIENCIA).pipe(
            map(() => true),
            startWith(false),
          )
        : of(false),
    ),
  );
}
