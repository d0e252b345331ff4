import { inject } from '@angular/core';
import { distinctUntilChanged, map, Observable, skip, switchMap, take } from 'rxjs';
import { CdFacade } from './cd.facade';

/** The ids of the branch and of the centre whose prices and stock are shown. */
export type Centro = readonly [filialId: number, cdId: number];

/**
 * The selected centre, once there is one. It counts as the same when only its records were read
 * anew. To be called where injection is possible.
 */
export const centroSelecionado = (): Observable<Centro> =>
  inject(CdFacade).filialECdSelecionado$.pipe(
    map(([filial, cd]): Centro => [filial.id, cd.id]),
    distinctUntilChanged((antes, agora) => antes.join() === agora.join()),
  );

/** Once something has been asked for: each centre that takes the place of another. */
export const outroCentro = (centro$: Observable<Centro>) => (pedidos$: Observable<unknown>) =>
  pedidos$.pipe(
    take(1),
    switchMap(() => centro$),
    skip(1),
  );
