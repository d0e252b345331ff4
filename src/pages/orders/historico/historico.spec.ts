/*
 * Drives `HistoricoService` through a facade made of subjects, so that each answer, status and
 * entry comes when a test sends it. The tests cover the choice of tab, the requests sent, the
 * loading states and the deadlines.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import type { Compra } from '@core/records/compra';
import type { Paginator } from '@core/records/comum';
import { LoadStatus } from '@state/base/load-status';
import { CompraFacade } from '@state/orders/compra/compra.facade';
import { BehaviorSubject, Subject } from 'rxjs';
import { AcoesCompraService } from '../acoes/acoes-compra.service';
import { HistoricoService } from './historico.service';
import { TextoTrocaDevolucaoPipe } from './texto-troca-devolucao.pipe';

const { PENDING, LOADING, SUCCESS, ERROR } = LoadStatus;
const TAB_KEY = 'historico-de-compras-tab';
const TROCAS = 'tab-trocas-e-devolucoes';

/**
 * Builds the service with everything still pending. Nothing is entered yet: a test calls `entrar`
 * for that.
 */
function abrir(isDesktop = false) {
  const entradas$ = new Subject<void>();
  // The router's signal holds this very object, so `entrar` can change how the page was reached by
  // writing to it.
  const trigger = { trigger: 'imperative' };
  const facade = {
    compras$: new BehaviorSubject<Partial<Compra>[]>([]),
    paginator$: new BehaviorSubject<Partial<Paginator> | null>(null),
    statusCompras$: new BehaviorSubject<LoadStatus>(PENDING),
    trocaDevolucao$: new BehaviorSubject<Partial<Compra>[]>([]),
    statusTrocaDevolucao$: new BehaviorSubject<LoadStatus>(PENDING),
    prazoTroca$: new BehaviorSubject<number | null>(null),
    prazoDevolucao$: new BehaviorSubject<number | null>(null),
    getCompras: vi.fn(),
    getTrocaDevolucao: vi.fn(),
    getPrazoTrocaDevolucao: vi.fn(),
  };
  TestBed.configureTestingModule({
    providers: [
      HistoricoService,
      { provide: AcoesCompraService, useValue: {} },
      { provide: CompraFacade, useValue: facade },
      { provide: LayoutUtilsService, useValue: { isDesktop: () => isDesktop } },
      { provide: PageView, useValue: { onEnter: (acao: () => void) => entradas$.subscribe(acao) } },
      {
        provide: Router,
        useValue: { currentNavigation: () => null, lastSuccessfulNavigation: signal(trigger) },
      },
    ],
  });
  const historico = TestBed.inject(HistoricoService);
  // The trigger is written first, because the service looks at it while the entry is being
  // handled.
  const entrar = (como = 'imperative') => {
    trigger.trigger = como;
    entradas$.next();
  };
  return { historico, facade, entrar };
}

describe('the order history', () => {
  // Per row: wide or not, the tab after each of two entries, and what is left in the storage. The
  // narrow window finds the key both times; the wide one removes it at the first.
  it.each([
    [false, [1, 1], TROCAS],
    [true, [1, 0], null],
  ])('opens on the tab asked for; wide window %s: %j', (isDesktop, tabs, key) => {
    sessionStorage.setItem(TAB_KEY, TROCAS);
    const { historico, entrar } = abrir(isDesktop);
    const abertas = [1, 2].map(() => {
      entrar();
      return historico.tab();
    });
    expect(abertas).toEqual(tabs);
    expect(sessionStorage.getItem(TAB_KEY)).toBe(key);
  });

  it('is as it was left for whoever steps back, with new requests', () => {
    const { historico, facade, entrar } = abrir();
    entrar();
    facade.paginator$.next({ page: 3, total_pages: 4 });
    historico.mudarTab(1);
    // One request came from the entry, the other from the change of tab in a narrow window.
    expect(facade.getCompras).toHaveBeenCalledTimes(2);
    // 'popstate' is the browser's own back or forward, so the tab is kept, yet all lists are asked
    // for again.
    entrar('popstate');
    expect(historico.tab()).toBe(1);
    expect(facade.getCompras).toHaveBeenCalledTimes(3);
    expect(facade.getTrocaDevolucao).toHaveBeenCalledTimes(2);
  });

  it('tells a list that is loading or has failed from an empty one', () => {
    const { historico, facade } = abrir();
    const situacoes = () => [historico.situacaoCompras(), historico.situacaoTrocas()];
    // An order that another page has read is no list.
    facade.compras$.next([{ id: 1, efetuar_troca: true }]);
    // Order 1 is held, but without a paginator or a SUCCESS the list still counts as loading.
    expect(situacoes()).toEqual(['carregando', 'carregando']);
    facade.statusTrocaDevolucao$.next(SUCCESS);
    facade.statusCompras$.next(ERROR);
    // The exchange requests did load; the failed orders alone make the second tab fail.
    expect(situacoes()).toEqual(['falhou', 'falhou']);
    // Order 1 would accept an exchange, but it is left out until the whole list is there.
    expect(historico.secoesTrocas()).toEqual([]);
    facade.paginator$.next({ page: 1, total_pages: 2 });
    facade.statusCompras$.next(SUCCESS);
    expect(situacoes()).toEqual(['carregada', 'carregada']);
    expect(historico.secoesTrocas()).toHaveLength(1);
    // For the orders the paginator alone is enough. The list of exchange requests is empty, so
    // there the earlier SUCCESS has to be remembered.
    for (const status of [LOADING, ERROR]) {
      facade.statusCompras$.next(status);
      facade.statusTrocaDevolucao$.next(status);
      expect(situacoes()).toEqual(['carregada', 'carregada']);
    }
  });

  it('tells the deadlines once they are known', () => {
    const { historico, facade } = abrir();
    // Can be taken off its instance because it doesn't use `this`.
    const { transform } = new TextoTrocaDevolucaoPipe();
    expect(historico.prazos()).toBeNull();
    facade.prazoTroca$.next(7);
    // One deadline alone isn't enough: the text needs both.
    expect(historico.prazos()).toBeNull();
    // 0 has to count as known, which a plain truth check would miss.
    facade.prazoDevolucao$.next(0);
    expect(historico.prazos()).toEqual({ prazoTroca: 7, prazoDevolucao: 0 });
    facade.prazoDevolucao$.next(30);
    expect(historico.prazos()).toEqual({ prazoTroca: 7, prazoDevolucao: 30 });
    expect(transform({ prazoTroca: 7, prazoDevolucao: 30 })).toBe(
      'Só é possível realizar trocas para compras feitas nos últimos 7 dias e devoluções para compras feitas nos últimos 30 dias.',
    );
    expect(transform({ prazoTroca: 7, prazoDevolucao: 7 })).toBe(
      'Só é possível realizar trocas/devoluções para compras feitas nos últimos 7 dias.',
    );
  });
});
