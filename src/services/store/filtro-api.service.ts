/*
 * Asks which filters go with a listing: a department, a section, the favourites, a search, a
 * collection, a shopping list or the offers. The methods build the address and name the shape of
 * the answer, of which there are two. Search and collection give the bare list of filters, the
 * others an object that holds it under filtro, so callers cannot treat them alike.
 */
import { inject, Service } from '@angular/core';
import { Filtro } from '@core/records/produto';
import { type Shape } from '@core/records/shape';
import { ApiService } from '../clients/api.service';
import { optional, path } from '../clients/path';

interface Filtros {
  filtro: Filtro[];
}
/**
 * Shares its name with the interface. That one exists only for the compiler, this one at run time,
 * and the calls below need both: one as type argument, one as value.
 */
const Filtros: Shape<Filtros> = { filtro: [Filtro] };

/** The filters that a listing offers. */
@Service()
export class FiltroApiService {
  private readonly api = inject(ApiService);

  getFiltroApiDepartamento = (filialId: number, cdId: number, departamentoId: number) =>
    this.api.get<Filtros>(
      'getFiltroApiDepartamento',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/classificacoes_mercadologicas/departamentos/${departamentoId}/produtos/filtro`,
      Filtros,
    );

  getFiltroApiSecao = (filialId: number, cdId: number, secaoId: number) =>
    this.api.get<Filtros>(
      'getFiltroApiSecao',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/classificacoes_mercadologicas/secoes/${secaoId}/produtos/ativos/filtro`,
      Filtros,
    );

  getFiltroApiFavoritos = (filialId: number, cdId: number) =>
    this.api.get<Filtros>(
      'getFiltroApiFavoritos',
      this.api.filialAndCdUrl(filialId, cdId) + '/produtos/favoritos/filtro',
      Filtros,
    );

  /**
   * The question mark comes from optional, so filtro is to be passed without one.
   */
  getFiltrosBusca = (filialId: number, cdId: number, buscaId: number, filtro: string) =>
    this.api.get<Filtro[]>(
      'getFiltrosBusca',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/buscas/filtro/${buscaId}${optional('?', filtro)}`,
      [Filtro],
    );

  getFiltrosColecao = (filialId: number, cdId: number, colecaoId: number, filtro: string) =>
    this.api.get<Filtro[]>(
      'getFiltrosColecao',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/colecoes/${colecaoId}/produtos/filtro${optional('?', filtro)}`,
      [Filtro],
    );

  /**
   * Here the list comes first, before branch and cd; the compiler does not notice a wrong order of
   * the three numbers.
   */
  getFiltroApiMinhaLista = (listaId: number, filialId: number, cdId: number) =>
    this.api.get<Filtros>(
      'getFiltroApiMinhaLista',
      this.api.filialAndCdUrl(filialId, cdId) + path`/listas/${listaId}/filtro`,
      Filtros,
    );

  getFiltrosOfertas = (filialId: number, cdId: number) =>
    this.api.get<Filtros>(
      'getFiltrosOfertas',
      this.api.filialAndCdUrl(filialId, cdId) + '/produtos/em-oferta/filtro',
      Filtros,
    );
}
