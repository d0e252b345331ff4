/*
 * Keeps the customers' shopping lists: creating, renaming, leaving, filling and sharing them.
 * Stored lists hold only product ids and quantities; products, prices and counts are looked up
 * again for each answer, for the centre in the path. Routes that name a list by id go through
 * minhaLista, which admits the owner and the participants. An invitation instead carries the
 * list's slug, and accepting it adds the customer to the participants.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { randomUUID } from 'node:crypto';
import type {
  AlteracaoItemLista,
  Lista,
  ListaItem,
  ListaParticipante,
} from '../../src/core/records/lista';
import { ok, paged, refuse, refuseWithToast } from '../answers.ts';
import { produto } from '../catalogue/products.ts';
import { clienteLogado } from '../owner.ts';
import { type Call, CENTRO, FILIAL } from '../routes.ts';
import { centavos, total } from '../rules/precos.ts';
import type { ListaGuardada, State } from '../state.ts';

/** A list that the customer owns or takes part in. */
export function minhaLista(request: FastifyRequest, state: State, id: unknown): ListaGuardada {
  const eu = clienteLogado(request, state).cliente.id;
  // Ids arrive as text from a path or as numbers from a body, so they are converted; anything that
  // is no number becomes NaN and matches no list.
  const lista = state.listas.find((lista) => lista.id === Number(id));
  // A list that does not exist and one that belongs to others get the same answer.
  const minha = lista && (lista.donoId === eu || lista.participantes.includes(eu));
  return minha ? lista : refuseWithToast('Lista não encontrada.');
}

/**
 * Falls back to an empty name when no customer has this id.
 */
const nome = ({ clientes }: State, clienteId: number) =>
  clientes.find(({ cliente }) => cliente.id === clienteId)?.cliente.nome_completo ?? '';

export function listas(api: FastifyInstance, state: State) {
  // Joins each stored item with its product at the given centre. Items whose product is not found
  // are left out of the answer but stay in the list, so the same list may look shorter at one
  // centre than at another.
  const itens = (lista: ListaGuardada, cdId: string): ListaItem[] =>
    lista.itens.flatMap((item) => {
      const encontrado = produto(item.produto_id, Number(cdId), true);
      return encontrado ? { ...item, produto: encontrado } : [];
    });

  // The view depends on who asks and where. Of three items with one not found at this centre,
  // quantidade is 2 and preco covers those two; quantidade counts items, not pieces. compartilhada
  // is false for the owner and true for a participant of the same list.
  function paraMostrar(request: FastifyRequest<Call>, lista: ListaGuardada): Lista {
    const { id, nome: titulo, slug, donoId, participantes } = lista;
    const conteudo = itens(lista, request.params.cdId);
    return {
      id,
      lista_id: id,
      nome: titulo,
      slug,
      compartilhada: donoId !== clienteLogado(request, state).cliente.id,
      quantidade: conteudo.length,
      quantidade_participantes: participantes.length,
      preco: centavos(conteudo.reduce((soma, i) => soma + total(i.produto, i.quantidade), 0)),
      nome_criador: nome(state, donoId),
    };
  }
  // Shared by the two listing routes: quais gets each stored list and the id of the customer
  // asking, and decides whether it is shown.
  const minhas = (
    request: FastifyRequest<Call>,
    quais: (lista: ListaGuardada, eu: number) => boolean,
  ) => {
    const eu = clienteLogado(request, state).cliente.id;
    return ok(
      state.listas.filter((lista) => quais(lista, eu)).map((lista) => paraMostrar(request, lista)),
    );
  };

  api.get<Call>(`${CENTRO}/listas/personalizadas/minhas_listas`, (request) =>
    minhas(request, ({ donoId }, eu) => donoId === eu),
  );
  api.get<Call>(`${CENTRO}/listas/personalizadas/compartilhadas`, (request) =>
    minhas(request, ({ participantes }, eu) => participantes.includes(eu)),
  );
  api.get<Call>(`${CENTRO}/listas/personalizadas/:id`, (request) =>
    ok(paraMostrar(request, minhaLista(request, state, request.params.id))),
  );

  api.post<Call<{ nome: string }>>(`${FILIAL}/listas/add`, (request) => {
    // The number comes from the counter that payments and saved cards also use, so it must be
    // advanced on every use. The random slug is what an invitation is later found by.
    const nova: ListaGuardada = {
      id: state.proximoId++,
      nome: request.body.nome,
      slug: randomUUID(),
      donoId: clienteLogado(request, state).cliente.id,
      participantes: [],
      itens: [],
    };
    state.listas.push(nova);
    return ok(paraMostrar(request, nova));
  });
  api.put<Call<{ nome: string }>>(`${CENTRO}/listas/edit/:id`, (request) => {
    // minhaLista admits participants too, so they can rename the list as well as its owner can.
    const lista = minhaLista(request, state, request.params.id);
    lista.nome = request.body.nome;
    return ok(paraMostrar(request, lista));
  });
  /** Whoever only takes part in a list leaves it. */
  api.delete<Call>(`${FILIAL}/listas/delete/:id`, (request) => {
    const lista = minhaLista(request, state, request.params.id);
    const eu = clienteLogado(request, state).cliente.id;
    // The owner's deletion takes the list away from everybody. The next line matters only to a
    // participant, as an owner cannot also join the list. state.listas is replaced by a new array,
    // so a reference to the old one would go stale.
    if (lista.donoId === eu) state.listas = state.listas.filter((outra) => outra !== lista);
    lista.participantes = lista.participantes.filter((id) => id !== eu);
    return ok(true);
  });

  api.get<Call>(`${CENTRO}/listas/personalizadas/:id/itens`, (request) => {
    const { id, cdId } = request.params;
    const { departamento, page } = request.query;
    // No department, 0 or a text that is no number all mean no filter. The filter runs before the
    // paging, so pages are counted over what is left.
    const conteudo = itens(minhaLista(request, state, id), cdId).filter(
      ({ produto }) => !Number(departamento) || produto.departamento?.id === Number(departamento),
    );
    return paged(conteudo, page);
  });
  api.post<Call<AlteracaoItemLista>>(
    `${CENTRO}/listas/personalizadas/atualizar-produto-lista`,
    (request) => {
      // The list's id is split off so that it is not stored along with the item.
      const { minha_lista_id, ...item } = request.body;
      const lista = minhaLista(request, state, minha_lista_id);
      const encontrado = produto(item.produto_id, Number(request.params.cdId), true);
      if (!encontrado) return refuseWithToast('Produto não encontrado.');
      // The quantity sent replaces the old one and is not added to it: 3 followed by 5 gives 5.
      // Object.assign works on the stored object itself and keeps fields that were not sent.
      const antigo = lista.itens.find(({ produto_id }) => produto_id === item.produto_id);
      if (antigo) Object.assign(antigo, item);
      else lista.itens.push(item);
      // Removal is just a change to 0: the item is updated first and dropped here. A new item with
      // 0 is added and dropped in the same request.
      lista.itens = lista.itens.filter(({ quantidade }) => quantidade > 0);
      return ok({ ...item, produto: encontrado });
    },
  );

  api.post<Call<{ slug: string }>>(`${FILIAL}/listas/personalizadas/aceitar_convite`, (request) => {
    const eu = clienteLogado(request, state).cliente.id;
    const lista = state.listas.find(({ slug }) => slug === request.body.slug);
    if (!lista) return refuse(400, 'Lista não encontrada.');
    // The code counts on refuse not returning; if it did, the push below would enter a participant
    // twice or make the owner a participant.
    if (lista.donoId === eu || lista.participantes.includes(eu)) {
      refuse(400, 'Cliente já cadastrado.');
    }
    lista.participantes.push(eu);
    return ok(true);
  });
}

/** What a list's invitation and its participants look like. */
export function listasWs(ws: FastifyInstance, state: State) {
  ws.get<Call>('/loja/minha-listas/view/:slug', ({ params }) => {
    // The slug alone opens this view, with no customer asked for, so an invitation can be shown
    // before it is accepted.
    const lista = state.listas.find(({ slug }) => slug === params.slug);
    if (!lista) return { message: 'Lista não encontrada.' };
    const { id, slug, donoId } = lista;
    return { minhaLista: { id, nome: lista.nome, slug, cliente: { nome: nome(state, donoId) } } };
  });
  ws.get<Call>('/loja/minha-lista-clientes/users/:id', (request) => {
    // Goes through minhaLista, so only the owner and the participants see who takes part. The
    // owner is not among the users listed.
    const { participantes } = minhaLista(request, state, request.params.id);
    const users: ListaParticipante[] = participantes.map((id) => ({
      id,
      cliente: { nome_completo: nome(state, id) },
    }));
    return { users };
  });
}
