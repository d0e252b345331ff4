/*
 * Fetches the filters of each kind of listing and opens the filter screen. Every request goes
 * through `load`, which calls the API with the selected centre, brings the answer into a plain
 * list and dispatches the matching success or failure. When the centre changes, the last request
 * is made again, unless something has made it forgotten in the meantime.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import type { Failure } from '@core/failures/failure';
import type { ApiResponse } from '@core/records/comum';
import type { Filtro } from '@core/records/produto';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { Action, ActionCreator } from '@ngrx/store';
import { FiltroApiService } from '@services/store/filtro-api.service';
import { loadFor } from '@state/base/load-for';
import { Centro, centroSelecionado } from '@state/context/centro-distribuicao/centro-selecionado';
import { saidaDoCliente } from '@state/context/cliente/quem-compra';
import { map, Observable, of, tap } from 'rxjs';
import { FiltroActions } from './filtro.actions';
import { marcarFiltros } from './filtros';

/**
 * Searches and collections answer with the list itself.
 */
const semEnvelope = map(({ data }: ApiResponse<Filtro[]>) => data);
/**
 * The other listings wrap the list in `filtro`. Local filters come first: `secoes` and `orderby`
 * with the answer `marca` give `secoes,orderby,marca`.
 */
const daResposta = (locais: Filtro[] = []) =>
  map(({ data }: ApiResponse<{ filtro: Filtro[] }>) => [...locais, ...data.filtro]);

@Service()
export class FiltroEffects {
  /**
   * These fields have to stay above the effects, whose initialisers already read them through
   * `load`.
   */
  private readonly actions$ = inject(Actions);
  private readonly api = inject(FiltroApiService);
  private readonly router = inject(Router);
  private readonly centro$ = centroSelecionado();
  private readonly saidaDoCliente$ = saidaDoCliente();

  /** A department and a section share their place: only the one asked for last is renewed. */
  readonly departamento$ = this.load(
    FiltroActions.getFiltroDepartamento,
    (centro, { cmId, filtrosLocais }) =>
      this.api.getFiltroApiDepartamento(...centro, cmId).pipe(daResposta(filtrosLocais)),
    FiltroActions.getFiltroDepartamentoSuccess,
    FiltroActions.getFiltroDepartamentoFailure,
    this.actions$.pipe(ofType(FiltroActions.getFiltroSecao)),
  );

  /**
   * The counterpart of the department: both answers fill the same list in the state, so asking for
   * one has to end the other.
   */
  readonly secao$ = this.load(
    FiltroActions.getFiltroSecao,
    (centro, { cmId, filtrosLocais }) =>
      this.api.getFiltroApiSecao(...centro, cmId).pipe(daResposta(filtrosLocais)),
    FiltroActions.getFiltroSecaoSuccess,
    FiltroActions.getFiltroSecaoFailure,
    this.actions$.pipe(ofType(FiltroActions.getFiltroDepartamento)),
  );

  /**
   * Belongs to the customer: after they leave, a change of centre must not ask for it again.
   */
  readonly favoritos$ = this.load(
    FiltroActions.getFiltroFavoritos,
    (centro) => this.api.getFiltroApiFavoritos(...centro).pipe(daResposta()),
    FiltroActions.getFiltroFavoritosSuccess,
    FiltroActions.getFiltroFavoritosFailure,
    this.saidaDoCliente$,
  );

  /**
   * Filters that came with the search skip the API and only get the choices in the text marked.
   * `of` gives them the shape of a request, so both ways end in the same success.
   */
  readonly busca$ = this.load(
    FiltroActions.getFiltrosBusca,
    (centro, { buscaId, filtrosLocais, filtros }) =>
      filtros
        ? of(marcarFiltros(filtros, filtrosLocais))
        : this.api.getFiltrosBusca(...centro, buscaId, filtrosLocais).pipe(semEnvelope),
    FiltroActions.getFiltrosBuscaSuccess,
    FiltroActions.getFiltrosBuscaFailure,
  );

  readonly colecao$ = this.load(
    FiltroActions.getFiltrosColecao,
    (centro, { colecaoId, filtrosLocais }) =>
      this.api.getFiltrosColecao(...centro, colecaoId, filtrosLocais).pipe(semEnvelope),
    FiltroActions.getFiltrosColecaoSuccess,
    FiltroActions.getFiltrosColecaoFailure,
  );

  /**
   * This call takes its own id before the centre, unlike the others.
   */
  readonly minhasListas$ = this.load(
    FiltroActions.getFiltrosMinhasListas,
    (centro, { listaId }) => this.api.getFiltroApiMinhaLista(listaId, ...centro).pipe(daResposta()),
    FiltroActions.getFiltrosMinhasListasSuccess,
    FiltroActions.getFiltrosMinhasListasFailure,
    this.saidaDoCliente$,
  );

  readonly ofertas$ = this.load(
    FiltroActions.getFiltrosOfertas,
    (centro) => this.api.getFiltrosOfertas(...centro).pipe(daResposta()),
    FiltroActions.getFiltrosOfertasSuccess,
    FiltroActions.getFiltrosOfertasFailure,
  );

  /**
   * The reducer has made the listing active before this runs, so the screen finds its filters.
   * Without `dispatch: false` the same action would be dispatched again, without end.
   */
  readonly abrirFiltro$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(FiltroActions.abrirFiltro),
        tap(() => void this.router.navigateByUrl('/filtro')),
      ),
    { dispatch: false },
  );

  /** Another centre has other filters. */
  private load<C extends ActionCreator>(
    pedido: C,
    request: (centro: Centro, pedido: ReturnType<C>) => Observable<Filtro[]>,
    success: (props: { filtros: Filtro[] }) => Action,
    failure: (props: { error: Failure }) => Action,
    esquecer$?: Observable<unknown>,
  ) {
    // `mapResponse` is on the inner request, so a failure ends only that request and the next
    // centre can still be asked. `esquecer$` closes an open request and stops its renewal; a
    // listing that leaves it out is renewed for as long as the effect lives.
    return createEffect(() =>
      this.actions$.pipe(
        ofType(pedido),
        loadFor(
          this.centro$,
          (centro, pedido) =>
            request(centro, pedido as ReturnType<C>).pipe(
              mapResponse({
                next: (filtros) => success({ filtros }),
                error: (error: Failure) => failure({ error }),
              }),
            ),
          esquecer$,
        ),
      ),
    );
  }
}
