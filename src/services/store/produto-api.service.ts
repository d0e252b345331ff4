/*
 * Reads products for listings, showcases, offers and the product page, and sends two wishes of the
 * customer: a notice when a product is back, and a product to be sold. The methods keep nothing
 * between calls; they build an address, name the shape of the answer and leave the rest to
 * ApiService. Most addresses begin with branch and cd, but reviews and suggestions need the branch
 * alone. Filters arrive as query text and join the address through filter or optional.
 */
import { inject, Service } from '@angular/core';
import {
  Avaliacao,
  Combo,
  Produto,
  ProdutoDetalhesResposta,
  type SolicitacaoProduto,
} from '@core/records/produto';
import { orNull } from '@core/records/shape';
import { ApiService } from '../clients/api.service';
import { mayHaveArrived, namedByAddress } from '../clients/http-error.interceptor';
import { filter, ids, optional, path } from '../clients/path';

@Service()
export class ProdutoApiService {
  private readonly api = inject(ApiService);

  /**
   * The ampersand is fixed text here, ahead of what filter makes of filtro. In getTodasOfertas it
   * is handed to optional instead. Whoever changes one form for the other has to move the
   * ampersand, too, or it is doubled or lost.
   */
  getProdutosByDepartamento = (
    filialId: number,
    cdId: number,
    departamentoId: number,
    filtro: string,
    page: number,
  ) =>
    this.api.get<Produto[]>(
      'getProdutosByDepartamento',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/classificacoes_mercadologicas/departamentos/${departamentoId}/produtos?page=${page}&${filter(filtro)}`,
      [Produto],
    );

  /**
   * The address has /ativos after the products, as has that of getFiltroApiSecao; the one for
   * departments does not.
   */
  getProdutosBySecao = (
    filialId: number,
    cdId: number,
    secaoId: number,
    filtro: string,
    page: number,
  ) =>
    this.api.get<Produto[]>(
      'getProdutosBySecao',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/classificacoes_mercadologicas/secoes/${secaoId}/produtos/ativos?page=${page}&${filter(filtro)}`,
      [Produto],
    );

  /**
   * Looks up a tag by its number, whereas getOfertasByTag takes a text.
   */
  getProdutosByTag = (filialId: number, cdId: number, tagId: number) =>
    this.api
      .get<Produto[]>(
        'getProdutosByTag',
        this.api.filialAndCdUrl(filialId, cdId) + path`/produtos/tag/${tagId}`,
        [Produto],
      )
      .pipe(namedByAddress(tagId));

  /**
   * Neither arguments nor address name the customer whose favourites are meant.
   */
  getFavoritos = (filialId: number, cdId: number) =>
    this.api.get<Produto[]>(
      'getFavoritos',
      this.api.filialAndCdUrl(filialId, cdId) + '/produtos/favoritos',
      [Produto],
    );

  /**
   * Knows no pages, unlike getProdutosByDepartamento, so the filter comes directly after the
   * question mark.
   */
  getFavoritosByDepartamento = (
    filialId: number,
    cdId: number,
    departamentoId: number,
    filtro: string,
  ) =>
    this.api.get<Produto[]>(
      'getFavoritosByDepartamento',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/classificacoes_mercadologicas/departamentos/${departamentoId}/produtos/favoritos?${filter(filtro)}`,
      [Produto],
    );

  /** The highlights. */
  getVitrine = (filialId: number, cdId: number) =>
    this.api.get<Produto[]>(
      'getVitrine',
      this.api.filialAndCdUrl(filialId, cdId) +
        '/vitrines/produtos/disponiveis?oferta_exclusiva=false',
      [Produto],
    );

  /**
   * Reads one showcase by its id; for several at once there is getVitrinesEspecificas.
   */
  getVitrinesDedicadas = (filialId: number, cdId: number, vitrineId: number) =>
    this.api
      .get<Produto[]>(
        'getVitrinesDedicadas',
        this.api.filialAndCdUrl(filialId, cdId) + path`/vitrines/${vitrineId}/produtos`,
        [Produto],
      )
      .pipe(namedByAddress(vitrineId));

  /**
   * Fetches the products of several showcases with one request. The answer is typed as one flat
   * list, not grouped by showcase, so a caller who has to keep them apart can use
   * getVitrinesDedicadas for each.
   */
  getVitrinesEspecificas = (filialId: number, cdId: number, vitrineIds: number[]) =>
    this.api.get<Produto[]>(
      'getVitrinesEspecificas',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/vitrines/produtos?vitrine_ids=${ids(vitrineIds)}`,
      [Produto],
    );

  getOfertasExclusivas = (filialId: number, cdId: number) =>
    this.api.get<Produto[]>(
      'getOfertasExclusivas',
      this.api.filialAndCdUrl(filialId, cdId) + '/ofertas_exclusivas/produtos',
      [Produto],
    );

  /**
   * The page comes before the filter here, but after it in getOfertasById and getTodasOfertas in
   * one case or the other; check the signature before copying a call.
   */
  getOfertasByTag = (filialId: number, cdId: number, tag: string, page: number, filtro: string) =>
    this.api
      .get<Produto[]>(
        'getOfertasByTag',
        this.api.filialAndCdUrl(filialId, cdId) +
          path`/ofertas/tag/${tag}/produtos?page=${page}${optional('&', filtro)}`,
        [Produto],
      )
      .pipe(namedByAddress(tag));

  getOfertasById = (
    filialId: number,
    cdId: number,
    ofertaId: number,
    filtro: string,
    page: number,
  ) =>
    this.api
      .get<Produto[]>(
        'getOfertasById',
        this.api.filialAndCdUrl(filialId, cdId) +
          path`/ofertas/${ofertaId}/produtos?page=${page}&${filter(filtro)}`,
        [Produto],
      )
      .pipe(namedByAddress(ofertaId));

  /**
   * Leaves the ampersand to optional, since the page already opens the query and a filter can only
   * follow it.
   */
  getTodasOfertas = (filialId: number, cdId: number, filtro: string, page: number) =>
    this.api.get<Produto[]>(
      'getTodasOfertas',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/produtos/em-oferta?page=${page}${optional('&', filtro)}`,
      [Produto],
    );

  getMaisVendidos = (filialId: number, cdId: number) =>
    this.api.get<Produto[]>(
      'getMaisVendidos',
      this.api.filialAndCdUrl(filialId, cdId) + '/produtos/mais_vendidos',
      [Produto],
    );

  /**
   * Gives the products of one collection, not collections; those come from the method of the same
   * name in ColecaoApiService. The page is last and is 1 when left out.
   */
  getColecoes = (filialId: number, cdId: number, colecaoId: number, filtro: string, page = 1) =>
    this.api.get<Produto[]>(
      'getColecoes',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/colecoes/${colecaoId}/produtos?page=${page}&${filter(filtro)}`,
      [Produto],
    );

  /**
   * The advertised products stand under /vitrines, but are asked for without the id of a showcase.
   */
  getProdutosPatrocinados = (filialId: number, cdId: number) =>
    this.api.get<Produto[]>(
      'getProdutosPatrocinados',
      this.api.filialAndCdUrl(filialId, cdId) + '/vitrines/anunciados',
      [Produto],
    );

  /**
   * The default limit takes the place of undefined only, so 0 is sent as 0. Product 42 without a
   * limit ends in /produtos/42/similares_comparacao?limit=10.
   */
  getSimilaresCompare = (filialId: number, cdId: number, produtoId: number, limit = 10) =>
    this.api.get<Produto[]>(
      'getSimilaresCompare',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/produtos/${produtoId}/similares_comparacao?limit=${limit}`,
      [Produto],
    );

  /**
   * Takes the same arguments as getSimilaresCompare and differs in the segment /disponiveis, so
   * the two can be exchanged without changing the caller's code.
   */
  getSimilaresCompareDisponiveis = (
    filialId: number,
    cdId: number,
    produtoId: number,
    limit = 10,
  ) =>
    this.api.get<Produto[]>(
      'getSimilaresCompareDisponiveis',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/produtos/${produtoId}/similares_comparacao/disponiveis?limit=${limit}`,
      [Produto],
    );

  /** What others bought with it. */
  getLeveTambem = (filialId: number, cdId: number, produtoId: number, limit = 10) =>
    this.api.get<Produto[]>(
      'getLeveTambem',
      this.api.filialAndCdUrl(filialId, cdId) +
        path`/produtos/${produtoId}/associados?limit=${limit}`,
      [Produto],
    );

  /**
   * Answers with ProdutoDetalhesResposta, not with the Produto of the listings, so the two cannot
   * stand in for each other.
   */
  getDetalhes = (filialId: number, cdId: number, produtoId: number) =>
    this.api
      .get<ProdutoDetalhesResposta>(
        'getDetalhes',
        this.api.filialAndCdUrl(filialId, cdId) + path`/produtos/${produtoId}/detalhes`,
        ProdutoDetalhesResposta,
      )
      .pipe(namedByAddress(produtoId));

  /** The combo that the product belongs to. */
  getCombo = (filialId: number, cdId: number, produtoId: number) =>
    this.api.get<Combo | null>(
      'getCombo',
      this.api.filialAndCdUrl(filialId, cdId) + path`/produtos/${produtoId}/combos_pertencente`,
      orNull(Combo),
    );

  /**
   * The data may be null, which orNull allows for, so check it before reading a review. The cd
   * plays no part here.
   */
  getAvaliacoes = (filialId: number, produtoId: number) =>
    this.api.get<Avaliacao | null>(
      'getAvaliacoes',
      this.api.filialUrl(filialId) + path`/produtos/${produtoId}/avaliacoes`,
      orNull(Avaliacao),
    );

  /** The customer wants to know when the product is back. */
  aviseMeProdutoIndisponivel = (filialId: number, cdId: number, produtoId: number, body = {}) =>
    this.api.post(
      'aviseMeProdutoIndisponivel',
      this.api.filialAndCdUrl(filialId, cdId) + path`/avisos/produto/${produtoId}/quando_chegar`,
      body,
    );

  /** Asks the branch to sell a product that the customer did not find. */
  solicitarProduto = (filialId: number, solicitacao: SolicitacaoProduto) =>
    this.api
      .post(
        'solicitarProduto',
        this.api.filialUrl(filialId) + '/produtos/solicitacao/adicionar',
        solicitacao,
      )
      .pipe(mayHaveArrived('a sua sugestão'));
}
