/*
 * Plays one customer's tries through the store: an offer, a lost answer, a refusal, an offer of
 * nothing and a cleared field. The API is a stub whose answers the test sends by hand, so the
 * steps depend on their order.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Failure, semResposta } from '@core/failures/failure';
import type { TipoEntrega } from '@core/records/entrega';
import { TipoEntregaApiService } from '@services/store/tipo-entrega-api.service';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { of, Subject } from 'rxjs';
import { FretesStore } from './fretes.store';

it('offers what the latest postcode gets, and tells a refusal from a lost answer', () => {
  let resposta$ = new Subject<Partial<TipoEntrega>[]>();
  // Each request gets a new subject, and `resposta$` is always the latest one.
  const getFretesPorCep = vi.fn(() => (resposta$ = new Subject()));
  TestBed.configureTestingModule({
    providers: [
      FretesStore,
      { provide: FilialFacade, useValue: { filialId$: of(5) } },
      { provide: TipoEntregaApiService, useValue: { getFretesPorCep } },
    ],
  });
  const store = TestBed.inject(FretesStore);
  const ids: number[][] = [];
  const recusas: boolean[] = [];
  store.data$.subscribe((tipos) => ids.push(tipos.map(({ id }) => id)));
  // False stands for a lost answer, true for a refusal.
  store.error$.subscribe((error) => error && recusas.push(!semResposta(error as Failure)));

  store.getFretesPorCep('04101300');
  expect(getFretesPorCep).toHaveBeenCalledWith(5, '04101300');
  resposta$.next([{ id: 1 }, { id: 2, exclusivo_televendas: true }]);
  store.getFretesPorCep('05407002');
  // The second request hasn't emitted a new list: the first offer stays while it runs.
  expect(ids).toEqual([[], [1]]);
  resposta$.error(new HttpErrorResponse({ status: 0 }));
  store.getFretesPorCep('99999999');
  resposta$.error(new HttpErrorResponse({ status: 400 }));
  store.getFretesPorCep('99999999');
  resposta$.next([{ id: 2, exclusivo_televendas: true }]);
  // In order: status 0, status 400, and an answer with nothing but a telesales type.
  expect(recusas).toEqual([false, true, true]);

  store.getFretesPorCep('04101300');
  const atrasada$ = resposta$;
  store.getFretesPorCep('');
  // If this late answer still counted, the last list would be [1].
  atrasada$.next([{ id: 1 }]);
  expect(ids.at(-1)).toEqual([]);
});
