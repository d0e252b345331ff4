/*
 * Defines what can happen to the filters of the listings. Pages open, activate or apply filters,
 * and ask for those of a listing; every such request has its own success and failure, which the
 * effects dispatch and the reducer takes. The requests differ in what they carry, while the
 * answers share their props, so one helper on each side can serve them all.
 */
import type { PaginaFiltro } from '@core/enums';
import type { Failure } from '@core/failures/failure';
import type { Filtro } from '@core/records/produto';
import { createAction, props } from '@ngrx/store';

/**
 * Shared by the successes: the full list for a listing, already joined with the page's own filters
 * or marked where that applies.
 */
const filtros = props<{ filtros: Filtro[] }>();
/**
 * The failure goes along whole; the reducer makes the description from it.
 */
const error = props<{ error: Failure }>();
/** The page's own filters go before those of the service. */
const classificacao = props<{ cmId: number; filtrosLocais: Filtro[] }>();

/**
 * `filtrosLocais` comes in two forms. For a department or a section it is a list of filters that
 * is put before the answer; for a search or a collection it is the chosen options as text, such as
 * `marca=12`. Effects and reducer tell actions apart by their text, so no two may share it. The
 * spec finds the answers by the ending `Success`, which a new one needs in order to be covered.
 */
export const FiltroActions = {
  abrirFiltro: createAction('[Filtro/Page] Abrir Filtro', props<{ paginaFiltro: PaginaFiltro }>()),
  setFiltroAtivo: createAction(
    '[Filtro/Page] Setar filtro ativo',
    props<{ paginaFiltro: PaginaFiltro }>(),
  ),
  aplicarFiltro: createAction(
    '[Filtro/Page] Aplicar Filtro',
    props<{ filtros: Filtro[]; paginaFiltro: PaginaFiltro }>(),
  ),

  getFiltroDepartamento: createAction('[Filtro/API] Buscar Filtro Departamento', classificacao),
  getFiltroDepartamentoSuccess: createAction(
    '[Filtro/API] Load Filtro Departamento Success',
    filtros,
  ),
  getFiltroDepartamentoFailure: createAction(
    '[Filtro/API] Load Filtro Departamento Failure',
    error,
  ),

  getFiltroSecao: createAction('[Filtro/API] Buscar Filtro Secao', classificacao),
  getFiltroSecaoSuccess: createAction('[Filtro/API] Load Filtro Secao Success', filtros),
  getFiltroSecaoFailure: createAction('[Filtro/API] Load Filtro Secao Failure', error),

  getFiltroFavoritos: createAction('[Filtro/Page] Buscar Filtro Favoritos '),
  getFiltroFavoritosSuccess: createAction('[Filtro/API] Load Filtro Favoritos Success', filtros),
  getFiltroFavoritosFailure: createAction('[Filtro/API] Load Filtro Favoritos Failure', error),

  /** With `filtros`, those of the search's answer, there is nothing to ask for. */
  getFiltrosBusca: createAction(
    '[Busca/Page] Buscar Filtros de busca',
    props<{ buscaId: number; filtrosLocais: string; filtros?: Filtro[] }>(),
  ),
  getFiltrosBuscaSuccess: createAction('[Filtro/API] Load Filtros de busca Success', filtros),
  getFiltrosBuscaFailure: createAction('[Filtro/API] Load Filtros de busca Failure', error),

  getFiltrosColecao: createAction(
    '[Busca/Page] Buscar Filtros de Colecao',
    props<{ colecaoId: number; filtrosLocais: string }>(),
  ),
  getFiltrosColecaoSuccess: createAction('[Filtro/API] Load Filtros de Colecao Success', filtros),
  getFiltrosColecaoFailure: createAction('[Filtro/API] Load Filtros de Colecao Failure', error),

  getFiltrosMinhasListas: createAction(
    '[Busca/Page] Buscar Filtros de Minhas Listas',
    props<{ listaId: number }>(),
  ),
  getFiltrosMinhasListasSuccess: createAction(
    '[Filtro/API] Load Filtros de Minhas Listas Success',
    filtros,
  ),
  getFiltrosMinhasListasFailure: createAction(
    '[Filtro/API] Load Filtros de Minhas Listas Failure',
    error,
  ),

  getFiltrosOfertas: createAction('[Filtro/Page] Buscar Filtro Ofertas '),
  getFiltrosOfertasSuccess: createAction('[Filtro/API] Load Filtro Ofertas Success', filtros),
  getFiltrosOfertasFailure: createAction('[Filtro/API] Load Filtro Ofertas Failure', error),
};
