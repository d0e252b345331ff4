/*
 * Checks when the order is read: once per entry into the page, and again when the router skips a
 * navigation while the page is in view. Subjects take the place of page entries and router events,
 * so the test sets the moment of each.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap, NavigationSkipped, Router } from '@angular/router';
import { PageView } from '@core/navigation/page-view';
import { CompraFacade } from '@state/orders/compra/compra.facade';
import { BehaviorSubject, NEVER, Subject } from 'rxjs';
import { CompraSelecionadaService } from './compra-selecionada.service';

it('reads the order whenever the customer comes to it, also from a notification about it', () => {
  // Emits as soon as it is subscribed to, so building the service already counts as the first
  // entry.
  const entradas$ = new BehaviorSubject(0);
  const isInView = signal(true);
  const events = new Subject();
  const getCompra = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      CompraSelecionadaService,
      {
        provide: ActivatedRoute,
        useValue: { snapshot: { paramMap: convertToParamMap({ compra: '70' }) } },
      },
      {
        provide: CompraFacade,
        useValue: { compra$: NEVER, compraFalhou$: NEVER, selectCompra: vi.fn(), getCompra },
      },
      { provide: PageView, useValue: { entries$: () => entradas$, isInView } },
      { provide: Router, useValue: { events } },
    ],
  });
  TestBed.inject(CompraSelecionadaService);
  expect(getCompra.mock.calls).toEqual([[70]]);
  const tocar = () => events.next(new NavigationSkipped(1, '/minha-conta/detalhes-compra/70', ''));
  tocar();
  expect(getCompra).toHaveBeenCalledTimes(2);
  // Out of view, the same skipped navigation reads nothing. An entry still does, as that stream
  // isn't filtered by `isInView`.
  isInView.set(false);
  tocar();
  expect(getCompra).toHaveBeenCalledTimes(2);
  entradas$.next(1);
  expect(getCompra).toHaveBeenCalledTimes(3);
});
