import { inject } from '@angular/core';
import { combineLatest, distinctUntilChanged, filter, map, Observable, pairwise } from 'rxjs';
import { Centro, centroSelecionado } from '../centro-distribuicao/centro-selecionado';
import { ClienteFacade } from './cliente.facade';

/** Who buys; null for a visitor. To be called where injection is possible. */
export const clienteId = (): Observable<number | null> =>
  inject(ClienteFacade).cliente$.pipe(
    map((cliente) => cliente?.id ?? null),
    distinctUntilChanged(),
  );

/** A customer has logged out, or another one has taken their place. */
export const saidaDoCliente = () =>
  clienteId().pipe(
    pairwise(),
    filter(([antes]) => antes !== null),
  );

/**
 * The selected centre as one customer sees it: the next customer counts as another centre, and a
 * visitor has none.
 */
export const centroDoCliente = (): Observable<Centro | null> =>
  combineLatest([centroSelecionado(), clienteId()]).pipe(
    map(([[filialId, cdId], cliente]) => (cliente === null ? null : [filialId, cdId])),
  );
