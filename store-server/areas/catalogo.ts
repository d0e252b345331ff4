/*
 * Serves the catalogue: product listings and their filters, searches, product pages, collections,
 * showcases, banners and frames. Product lists mostly pass through one prateleira function, built
 * in catalogo, which turns shelf items into products for the centre in the path and for a visitor
 * who is signed in or not. Listings are then narrowed, filtered and sorted before paged cuts them.
 * In listagens and filtros a table maps each path to the function that makes its content, and a
 * loop registers the whole table alike. Past searches are held in memory inside buscas, while
 * reviews and stock notices go into the shared state.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import {
  FilterType,
  TipoDispositivo,
  TipoVisualizacaoOmnichannel as Tipo,
} from '../../src/core/enums.ts';
import type {
  Filtro,
  Produto,
  ProdutoComentario,
  SolicitacaoProduto,
} from '../../src/core/records/produto.ts';
import { ok, paged, refuse, refuseWithToast } from '../answers.ts';
import { colecoes, tema } from '../catalogue/collections.ts';
import { arvore } from '../catalogue/departments.ts';
import { avaliacoes, detalhes } from '../catalogue/details.ts';
import { filtrar, filtro, ordenar } from '../catalogue/filters.ts';
import { encarte, frames } from '../catalogue/flyer.ts';
import { home } from '../catalogue/home.ts';
import { bannersEm } from '../catalogue/places.ts';
import { comboDoProduto, naLoja } from '../catalogue/products.ts';
import { associados, similares } from '../catalogue/related.ts';
import { buscar, sugerir } from '../catalogue/search.ts';
import { type Item, item, ITENS } from '../catalogue/shelf.ts';
import {
  DESTAQUES,
  MAIS_VENDIDOS,
  PATROCINADOS,
  vitrine,
  VITRINES,
} from '../catalogue/showcases.ts';
import { cliente, clienteLogado } from '../owner.ts';
import { type Call, CENTRO, FILIAL } from '../routes.ts';
import { CD_PADRAO } from '../seed/filial.ts';
import type { State } from '../state.ts';
import { minhaLista } from './listas.ts';

type Request = FastifyRequest<Call>;
/** Products at the prices of the centre in the path, with the offers that the customer gets. */
type Prateleira = (request: Request, itens?: Item[]) => Produto[];

const CLASSIFICACAO = '/classificacoes_mercadologicas';

export function catalogo(api: FastifyInstance, state: State) {
  // Leaving out itens means the whole shelf, but an empty array stays empty. Callers that may find
  // nothing therefore have to pass an empty array, not undefined. The centre and the customer are
  // read anew on each request.
  const prateleira: Prateleira = (request, itens = ITENS) =>
    itens.map((i) => naLoja(i, Number(request.params.cdId), !!cliente(request, state)));

  listagens(api, state, prateleira);
  filtros(api, state, prateleira);
  buscas(api, prateleira);
  produtos(api, state);
  colecoesVigentes(api, prateleira);
  vitrines(api, state);
}

const disponivel = (produto: Produto) => produto.disponivel;
/**
 * The id comes as path text, so it is turned into a number before comparing. A product without a
 * departamento matches no id.
 */
const doDepartamento = (produtos: Produto[], id: string) =>
  produtos.filter(({ departamento }) => departamento?.id === Number(id));
const daSecao = (produtos: Produto[], id: string) =>
  produtos.filter((produto) => produto.classificacao_mercadologica_id === Number(id));
const emOferta = (produtos: Produto[]) => produtos.filter((produto) => produto.em_oferta);
/**
 * An id without an item disappears from the result, because flatMap flattens the empty array to
 * nothing. The order of the ids is kept, and so are repeats.
 */
const porIds = (ids: number[]) => ids.flatMap((id) => item(id) ?? []);

/** Every list of products. */
function listagens(api: FastifyInstance, state: State, prateleira: Prateleira) {
  const favoritos = (request: Request) =>
    prateleira(request, porIds(clienteLogado(request, state).favoritos));
  // An unknown collection must become an empty array here: undefined would trigger the default of
  // prateleira and list the whole shelf.
  const daColecao = (request: Request) => prateleira(request, tema(request.params.id)?.itens ?? []);
  // Products without an offer are dropped before quais runs, so the conditions passed in can read
  // the offer's fields without a check.
  const ofertas = (request: Request, quais: (oferta: NonNullable<Produto['oferta']>) => boolean) =>
    prateleira(request).filter(({ oferta }) => oferta && quais(oferta));
  // The default is the opposite of the one in prateleira: no itens means no products. That is how
  // an unknown showcase id ends in an empty list.
  const emEstoque = (request: Request, itens: Item[] = []) =>
    prateleira(request, itens).filter(disponivel);
  // Going through porIds means that an unknown product yields an empty list, and quais is not
  // called with undefined.
  const relacionados = (request: Request, quais: (item: Item) => Item[]) =>
    prateleira(request, porIds([Number(request.params.id)]).flatMap(quais));

  // Fastify prefers a fixed path segment to a parameter, whatever the order of registration. The
  // entry for produto-anunciado is therefore not swallowed by the one with :tag, nor are the fixed
  // names under /vitrines and /produtos taken for ids.
  const listas: Record<string, (request: Request) => Produto[]> = {
    [`${CLASSIFICACAO}/departamentos/:id/produtos`]: (request) =>
      doDepartamento(prateleira(request), request.params.id),
    [`${CLASSIFICACAO}/departamentos/:id/produtos/favoritos`]: (request) =>
      doDepartamento(favoritos(request), request.params.id),
    [`${CLASSIFICACAO}/secoes/:id/produtos/ativos`]: (request) =>
      daSecao(prateleira(request), request.params.id),
    '/colecoes/:id/produtos': daColecao,
    '/ofertas/:id/produtos': (request) =>
      ofertas(request, ({ oferta_id }) => oferta_id === Number(request.params.id)),
    '/ofertas/tag/:tag/produtos': (request) =>
      ofertas(request, ({ tag }) => tag === request.params.tag),
    '/ofertas/tag/produto-anunciado/produtos': (request) =>
      emEstoque(request, PATROCINADOS).map(anunciado(request, state)),
    // The highlights page asks like this when the customer orders or filters it.
    '/ofertas/tag//produtos': (request) => emEstoque(request, DESTAQUES),
    '/ofertas_exclusivas/produtos': (request) =>
      ofertas(request, ({ classe_oferta }) => classe_oferta === 'oferta-exclusiva'),
    '/produtos/em-oferta': (request) => emOferta(prateleira(request)),
    '/produtos/favoritos': favoritos,
    '/produtos/mais_vendidos': (request) => emEstoque(request, MAIS_VENDIDOS),
    '/produtos/tag/:id': daColecao,
    '/produtos/:id/associados': (request) => relacionados(request, associados),
    '/produtos/:id/similares_comparacao': (request) => relacionados(request, similares),
    '/produtos/:id/similares_comparacao/disponiveis': (request) =>
      relacionados(request, similares).filter(disponivel),
    '/vitrines/anunciados': (request) =>
      emEstoque(request, PATROCINADOS).map(anunciado(request, state)),
    '/vitrines/produtos/disponiveis': (request) => emEstoque(request, DESTAQUES),
    '/vitrines/produtos': (request) => {
      // The ids come as one comma-separated text: '3,8' gives the items of showcase 3 followed by
      // those of 8. An unknown id adds nothing, and a product found in both appears twice.
      const ids = (request.query['vitrine_ids'] ?? '').split(',');
      return emEstoque(
        request,
        ids.flatMap((id) => vitrine(id)?.itens ?? []),
      );
    },
    '/vitrines/:id/produtos': (request) => emEstoque(request, vitrine(request.params.id)?.itens),
  };

  for (const [path, produtos] of Object.entries(listas)) {
    api.get<Call>(CENTRO + path, (request) => {
      const { page, limit, orderby } = request.query;
      // Filtering comes before paging, so the pages count only products that match. Without a
      // page, the size is the first usable value of limit, list length and 1: limit=20 gives 20,
      // no limit with 37 matches gives 37, and an empty list gives 1, so the size is not zero.
      // With a page, the size is left to paged.
      const lista = ordenar(filtrar(produtos(request), request.query), orderby);
      // Who names no page wants the whole list.
      return paged(lista, page, page ? undefined : Number(limit) || lista.length || 1);
    });
  }
  api.post('/loja/anuncios/:evento/:id', () => ok(true));
}

/** Marks a sponsored product, which reports to this server that it was shown, seen and tapped. */
function anunciado(request: Request, { address }: State) {
  // Keeps whatever precedes '/filial/' in the requested path as the prefix: a request to
  // /x/filial/1/... gives the server's address followed by /x/loja/anuncios. The function returned
  // below copies each product, so the one passed in stays unmarked.
  const url = `${address}${request.url.split('/filial/')[0]}/loja/anuncios`;
  return (produto: Produto): Produto => ({
    ...produto,
    anunciado: true,
    urls_eventos_ads: {
      url_impressao: `${url}/impressao/${produto.id}`,
      url_visualizacao: `${url}/visualizacao/${produto.id}`,
      url_click: `${url}/clique/${produto.id}`,
    },
  });
}

/** What each listing can be narrowed by. */
function filtros(api: FastifyInstance, state: State, prateleira: Prateleira) {
  // The side panel of a wide window and the filter screen of a phone each take their own type.
  const marcas = (produtos: Produto[]): Filtro[] => [
    filtro('marca', produtos, { type: FilterType.EXTERNAL }),
    filtro('marca', produtos),
    filtro('tag', produtos),
  ];
  const departamentos = (request: Request, ids: number[]): Filtro[] => [
    filtro('departamento', prateleira(request, porIds(ids)), { ...PILULAS, todos: true }),
  ];

  // The options are worked out from the listing before any query filter is applied, so they do not
  // shrink as the customer makes choices. Each path is that of its listing with /filtro at the
  // end, and both must select the same products.
  const listas: Record<string, (request: Request) => Filtro[]> = {
    [`${CLASSIFICACAO}/departamentos/:id/produtos/filtro`]: (request) =>
      marcas(doDepartamento(prateleira(request), request.params.id)),
    [`${CLASSIFICACAO}/secoes/:id/produtos/ativos/filtro`]: (request) =>
      marcas(daSecao(prateleira(request), request.params.id)),
    '/produtos/favoritos/filtro': (request) =>
      departamentos(request, clienteLogado(request, state).favoritos),
    '/listas/:id/filtro': (request) => {
      // A list stores only product ids, so they are looked up on the shelf again before the
      // departments can be gathered.
      const { itens } = minhaLista(request, state, request.params.id);
      return departamentos(
        request,
        itens.map(({ produto_id }) => produto_id),
      );
    },
    '/produtos/em-oferta/filtro': (request) => [
      filtro('tipo_oferta', emOferta(prateleira(request)), PILULAS),
    ],
  };
  for (const [path, opcoes] of Object.entries(listas)) {
    api.get<Call>(CENTRO + path, (request) => ok({ filtro: opcoes(request) }));
  }
  api.get<Call>(`${CENTRO}/colecoes/:id/produtos/filtro`, (request) => {
    const produtos = prateleira(request, tema(request.params.id)?.itens ?? []);
    // Unlike the filters in the table above, these also receive the query, as the search filters
    // do.
    return ok(['departamento', 'marca'].map((nome) => filtro(nome, produtos, {}, request.query)));
  });
}

/** One choice, shown on the listing itself. */
const PILULAS = { type: FilterType.EXTERNAL, multiple: false };

function buscas(api: FastifyInstance, prateleira: Prateleira) {
  /** What was searched for, by the search's id. */
  const feitas: string[] = [];
  // A plus sign in the path stands for a space: 'arroz+integral' becomes 'arroz integral'. All the
  // routes that take a term read it through here, so equal searches share one spelling of the
  // spaces.
  const termoDe = ({ params }: Request) => params.termo.replaceAll('+', ' ').trim();
  const filtrosDe = (produtos: Produto[], { query }: Request) => [
    filtro('departamento', produtos, { multiple: false, todos: true }, query),
    ...['secao', 'marca', 'tag'].map((nome) => filtro(nome, produtos, {}, query)),
  ];

  api.get<Call>(`${CENTRO}/buscas/produtos/termo/:termo`, (request) => {
    const { query } = request;
    const termo = termoDe(request);
    // Kept unfiltered, because the filter options in the answer are drawn from everything found,
    // while only the product page goes through filtrar and ordenar.
    const achados = prateleira(request, buscar(termo));
    const { data, paginator } = paged(ordenar(filtrar(achados, query), query.orderby), query.page);
    // The id is the term's position plus one. Since push returns the new length, the first term
    // gets 1, the second gets 2, and repeating the first gives 1 again. Removing or reordering
    // entries would make ids already handed out point to other terms. The ids last only as long as
    // this closure.
    const busca_id = feitas.includes(termo) ? feitas.indexOf(termo) + 1 : feitas.push(termo);
    return ok(
      { busca_id, termo, produtos: data, filtros: filtrosDe(achados, request) },
      { paginator },
    );
  });
  api.get<Call>(`${CENTRO}/buscas/produtos/termo/:termo/rapida`, (request) => {
    // Availability is checked before the cut to ten below, so that sold-out products do not take
    // up places.
    const produtos = prateleira(request, buscar(termoDe(request))).filter(disponivel);
    return ok({ produtos: produtos.slice(0, 10) });
  });
  api.get<Call>(`${CENTRO}/buscas/filtro/:id`, (request) => {
    // Undoes the plus one from the search: id 1 reads position 0. An id that was not handed out
    // falls back to an empty term, so buscar still receives a string.
    const termo = feitas[Number(request.params.id) - 1] ?? '';
    return ok(filtrosDe(prateleira(request, buscar(termo)), request));
  });
  api.get<Call>(`${FILIAL}/buscas/semelhantes/termo/:termo`, (request) =>
    ok(sugerir(termoDe(request)).map((termo) => ({ termo }))),
  );
}

/** The product page, and what a customer says about products. */
function produtos(api: FastifyInstance, state: State) {
  api.get<Call>(`${CENTRO}/produtos/:id/detalhes`, (request) => {
    const { id, cdId } = request.params;
    // This relies on refuse not returning: past this line produto is a real shelf item.
    const produto = item(Number(id)) ?? refuse(400, 'Produto não encontrado');
    return ok(detalhes(produto, Number(cdId), !!cliente(request, state)));
  });
  // A product that belongs to no combo is a normal case and is answered with null, not refused.
  api.get<Call>(`${CENTRO}/produtos/:id/combos_pertencente`, ({ params }) =>
    ok(comboDoProduto(Number(params.id), Number(params.cdId)) ?? null),
  );
  api.get<Call>(`${FILIAL}/produtos/:id/avaliacoes`, ({ params }) =>
    ok(avaliacoes(Number(params.id))),
  );
  api.post<Call>(`${CENTRO}/avisos/produto/:id/quando_chegar`, (request) => {
    const { avisos } = clienteLogado(request, state);
    const id = Number(request.params.id);
    // A product id is kept once per customer. Asking again adds nothing and gets the same answer.
    if (!avisos.includes(id)) avisos.push(id);
    return ok(true);
  });
  api.post<Call<Partial<SolicitacaoProduto> | null>>(
    `${FILIAL}/produtos/solicitacao/adicionar`,
    ({ body }) => {
      // A missing body, a missing product and one made only of blanks are all refused alike, hence
      // the optional chaining at each step.
      if (!body?.produto?.trim()) refuseWithToast('Por favor, informe um produto.');
      return ok(true, { message: 'Obrigado pela sua sugestão!' });
    },
  );
}

export function avaliacoesWs(ws: FastifyInstance, state: State) {
  ws.post<{ Body: ProdutoComentario }>('/loja/produto-comentarios/add', (request) => {
    // Called for its check alone: the result is not used, but a request without a signed-in
    // customer must stop before a review is stored.
    clienteLogado(request, state);
    if (!request.body.descricao?.trim()) refuseWithToast('Escreva um comentário.');
    state.avaliacoes.push(request.body);
    return { success: true, produtoComentario: { id: state.proximoId++, ...request.body } };
  });
}

function colecoesVigentes(api: FastifyInstance, prateleira: Prateleira) {
  // Each collection shows at most twelve products, counted after the unavailable ones are left
  // out.
  api.get<Call>(`${CENTRO}/colecoes/vigentes`, (request) =>
    ok(colecoes((itens) => prateleira(request, itens).filter(disponivel).slice(0, 12))),
  );
  api.get<Call>('/loja/colecoes/:id', ({ params }) => {
    // The path names no centre here, so the products are taken at CD_PADRAO, and naLoja is not
    // told whether anyone is signed in.
    const todas = colecoes((itens) => itens.map((i) => naLoja(i, CD_PADRAO)));
    const colecao = todas.find(({ id }) => id === Number(params.id));
    return ok(colecao ?? refuse(400, 'Coleção não encontrada'));
  });
  api.get<Call>(`${CENTRO}${CLASSIFICACAO}/departamentos/arvore`, (request) => {
    // Worked out once, outside the callback, so that the shelf is not priced again for every
    // section. The callback then counts the offers in one section; it converts the id to text
    // because daSecao expects ids as they come from a path.
    const ofertas = emOferta(prateleira(request));
    return ok(arvore((secaoId) => daSecao(ofertas, String(secaoId)).length));
  });
}

/** The home page, its showcases, the banners and the pages in frames. */
function vitrines(api: FastifyInstance, state: State) {
  api.get<Call>(`${CENTRO}/omnichannel/home/dispositivo/:device`, ({ params }) => {
    const elementos = home(params.device === TipoDispositivo.SITE, state.address);
    // A branch that sells nothing online has only its banners to show.
    return ok(
      state.contexto.filial.filial_sem_ecommerce
        ? elementos.filter(({ tipo_visualizacao: { id } }) => id !== Tipo.VITRINE)
        : elementos,
    );
  });
  api.get(`${CENTRO}/vitrines/dedicadas`, () =>
    ok(
      VITRINES.filter(({ dedicada }) => dedicada).map(({ id, descricao, perfil_ids }) => ({
        id,
        descricao,
        perfil_ids,
      })),
    ),
  );
  api.get<Call>(`${CENTRO}/banner/localizacao/:lugar/dispositivo/:device`, ({ params, query }) =>
    ok(bannersEm(params.lugar, params.device, query)),
  );
  api.post('/loja/banner/add', () => ok(true));
  api.post('/loja/banner/home/add', () => ok(true));

  api.get(`${CENTRO}/injecao_iframe/:device/listar`, () => ok(frames(state.address)));
  api.get<Call>(`${CENTRO}/injecao_iframe/:id`, ({ params }) =>
    ok(frames(state.address).find(({ id }) => id === Number(params.id)) ?? null),
  );
  // The type is set by hand because Fastify would send a plain string as text/plain, and this
  // answer is a page. Any non-empty value of clube switches that variant on, even '0'.
  api.get<Call>('/loja/encarte', ({ query }, reply) =>
    reply.type('text/html; charset=utf-8').send(encarte(!!query['clube'])),
  );
}
