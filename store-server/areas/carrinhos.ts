/*
 * Serves a shopping cart: reading it, changing its lines, moving it to another centre and filling
 * it from an earlier purchase, a list or a recipe. Handlers mostly begin by fetching the caller's
 * cart, and the three ways to do so differ when it belongs to another centre than the path's:
 * meuCarrinho hands it over anyway, carrinhoDaLoja refuses with details of that cart, and
 * carrinhoParaIncluir refuses with a text. After a login, doisCarrinhos compares the session's
 * cart with the customer's, and one of two routes settles which of them stays.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { CompraStatus } from '../../src/core/enums.ts';
import type {
  CarrinhoItemPayload,
  CarrinhoVariosItensPayload,
  SituacaoCarrinhoSessao,
} from '../../src/core/records/carrinho';
import { ok, refuse } from '../answers.ts';
import { clienteLogado, dono, sessao } from '../owner.ts';
import { type Call, CENTRO, FILIAL } from '../routes.ts';
import { acimaDoLimite, cabecalho, centro, item, itens, PRODUTO } from '../rules/carrinho.ts';
import { menorDeIdade } from '../rules/cliente.ts';
import { emProcesso, situacao } from '../rules/compra.ts';
import { alteradas, alterar, carrinhoDe, guardar, incluir } from '../rules/mudancas.ts';
import { CD_PADRAO } from '../seed/filial.ts';
import type { CarrinhoGuardado, State } from '../state.ts';
import { minhaCompra } from './compras.ts';
import { minhaLista } from './listas.ts';
import { ingredientesDaLista } from './receitas.ts';

export function carrinhos(api: FastifyInstance, state: State) {
  // The cart that comes back may be at another centre than the one asked for, so callers that
  // depend on the centre must compare `cdId` themselves.
  const meuCarrinho = (request: FastifyRequest<Call>) =>
    carrinhoDe(state, dono(request, state), request.params.cdId);

  /** The cart at the centre that the path names. One with goods of another centre is refused. */
  function carrinhoDaLoja(request: FastifyRequest<Call>): CarrinhoGuardado {
    const carrinho = meuCarrinho(request);
    // Path parameters are strings, so without Number the strict comparison would refuse every
    // cart.
    if (carrinho.cdId !== Number(request.params.cdId)) {
      // Inside this block `itens` is the header's field and hides the imported function of that
      // name.
      const { carrinho_id, loja_autonoma, centro_distribuicao_id, itens } = cabecalho(carrinho);
      refuse(400, {
        error: {
          message: `Você possui um carrinho na loja ${centro(carrinho.cdId).nome_site}.`,
          carrinho_id,
          loja_autonoma,
          centro_distribuicao_id,
          itens,
        },
      });
    }
    return carrinho;
  }

  api.get<Call>(`${CENTRO}/carrinhos`, (request) => ok(cabecalho(carrinhoDaLoja(request))));
  api.get<Call>(`${CENTRO}/carrinhos/itens-completo`, (request) =>
    ok(itens(carrinhoDaLoja(request))),
  );

  api.post<Call<CarrinhoItemPayload>>(
    `${CENTRO}/carrinhos/atualizar_item/omnichannel`,
    (request) => {
      const carrinho = carrinhoDaLoja(request);
      return ok(alteradas(carrinho, () => [alterar(state, carrinho, request.body)]));
    },
  );
  api.post<Call<CarrinhoVariosItensPayload[]>>(
    `${CENTRO}/carrinhos/atualizar_varios/omnichannel`,
    (request) => {
      const carrinho = carrinhoDaLoja(request);
      // The changes run one after another on the same cart, in the order of the body. The header
      // is read afterwards, so it shows the result of them all.
      const itemAtualizado = alteradas(carrinho, () =>
        request.body.map((mudanca) => alterar(state, carrinho, mudanca)),
      );
      return ok({ carrinho: cabecalho(carrinho), itemAtualizado });
    },
  );
  api.delete<Call>(`${CENTRO}/carrinhos/remover_item/:itemId`, (request) => {
    // Uses meuCarrinho, so a line can be removed even while the cart is at another centre than the
    // path's. An unknown item id takes nothing out.
    const carrinho = meuCarrinho(request);
    const { itemId } = request.params;
    const itens_atualizados = alteradas(carrinho, () => {
      carrinho.linhas = carrinho.linhas.filter(({ item_id }) => item_id !== Number(itemId));
      guardar(state, carrinho);
      return [];
    });
    return ok({ itens_atualizados });
  });
  api.delete<Call>('/loja/carrinhos/:id', (request) => {
    const de = dono(request, state);
    // A cart goes only if both id and owner match. The id of somebody else's cart leaves the list
    // as it was, and the answer is still true.
    state.carrinhos = state.carrinhos.filter(
      (carrinho) => carrinho.id !== Number(request.params.id) || carrinho.dono !== de,
    );
    return ok(true);
  });

  api.post<Call<{ novo_cd_id: number }>>(
    `${CENTRO}/carrinhos/alterar_centro_distribuicao/omnichannel`,
    (request) => {
      const carrinho = meuCarrinho(request);
      const novo = centro(request.body.novo_cd_id);
      // The cart may be at the centre being left or already at the new one, so a repeated request
      // passes. Moving from 1 to 2 accepts a cart at 1 or 2 and refuses one at 3.
      if (![Number(request.params.cdId), novo.id].includes(carrinho.cdId)) {
        const message = `Você já possui um carrinho na loja ${centro(carrinho.cdId).nome_site}.`;
        refuse(400, { error: { message, carrinho: { centro_distribuicao_id: carrinho.cdId } } });
      }
      // Checked before the cart is touched, so a refusal leaves its lines and centre as they were.
      const message = acimaDoLimite(novo.id, cabecalho(carrinho).quantidade);
      if (message) refuse(400, { error: { message } });
      // What is bought in an autonomous store is taken from its shelves.
      if (novo.loja_autonoma) carrinho.linhas = [];
      carrinho.cdId = novo.id;
      guardar(state, carrinho);
      return ok(cabecalho(carrinho));
    },
  );

  /** Takes out what the cart's centre doesn't sell, and tells once. */
  api.post<Call>(`${CENTRO}/carrinhos/verifica_itens_desativados`, (request) => {
    const carrinho = meuCarrinho(request);
    // A line for which `item` finds nothing at the cart's centre is one to take out. Since they
    // are then removed, the next call answers with null.
    const retiradas = carrinho.linhas.filter((linha) => !item(linha, carrinho));
    if (!retiradas.length) return ok({ mensagem: null });
    carrinho.linhas = carrinho.linhas.filter((linha) => !retiradas.includes(linha));
    guardar(state, carrinho);
    // The cart's own centre has no entry for these lines, so their names are looked up as if the
    // cart were at the default centre. The spread makes a copy, and the real cart keeps its
    // centre.
    const nomes = retiradas
      .map((linha) => item(linha, { ...carrinho, cdId: CD_PADRAO })?.descricao)
      .join(', ');
    return ok({
      mensagem:
        retiradas.length > 1
          ? `${nomes} não são vendidos nesta loja.`
          : `O produto ${nomes} não é vendido nesta loja.`,
    });
  });

  /** After a login there may be two carts: the one filled before it, and the customer's own. */
  const doisCarrinhos = (request: FastifyRequest, cdId: number | string) => {
    const cliente = clienteLogado(request, state);
    const daSessao = carrinhoDe(state, sessao(request), cdId);
    // For a minor, alcoholic drinks are left out. A line whose item isn't found stays, as it can't
    // be told to be one.
    const permitidas = menorDeIdade(cliente.cliente)
      ? daSessao.linhas.filter((linha) => !item(linha, daSessao)?.bebida_alcoolica)
      : daSessao.linhas;
    return { id: cliente.cliente.id, daSessao, permitidas };
  };

  api.get<Call>(`${CENTRO}/carrinhos/situacao_carrinho_sessao_cliente`, (request) => {
    const { cdId } = request.params;
    const { id, daSessao, permitidas } = doisCarrinhos(request, cdId);
    const itensCarrinhoAntigo = itens(carrinhoDe(state, id, cdId));
    // Tells beforehand what sincroniza_carrinho_sessao_cliente would do: which items it replaces,
    // whether an order would be cancelled and whether drinks are left out. With 3 lines in the
    // session and 2 permitted, the drinks flag is true.
    return ok<SituacaoCarrinhoSessao>({
      possui_carrinho_cliente: itensCarrinhoAntigo.length > 0,
      pedido_em_processo: !!emProcesso(state, id),
      bebida_alcoolica_menor_idade_removida: permitidas.length < daSessao.linhas.length,
      itensCarrinhoAntigo,
    });
  });

  api.post<Call>(`${CENTRO}/carrinhos/sincroniza_carrinho_sessao_cliente`, (request) => {
    const { id, daSessao, permitidas } = doisCarrinhos(request, request.params.cdId);
    // Sent twice, the second call finds nothing that could replace the customer's cart.
    if (daSessao.linhas.length) {
      // Both calls get fresh objects, so emptying the session's cart here doesn't empty
      // `daSessao`, from which the customer's cart is built next.
      guardar(state, { ...daSessao, linhas: [] });
      guardar(state, { ...daSessao, dono: id, linhas: permitidas });
    }
    // Stands outside the condition above, so an order in process is cancelled even when the
    // session's cart was empty.
    const pedido = emProcesso(state, id)?.compra;
    if (pedido) Object.assign(pedido, situacao(CompraStatus.CANCELADA));
    return ok({ pedido_cancelado: pedido?.id ?? null });
  });

  api.post(`${FILIAL}/carrinhos/mantem_apenas_carrinho_cliente_logado`, (request) => {
    // This path names no centre, so the default one is used for the search. The answer gives the
    // centre where the customer's cart really is, which may be another.
    const { id, daSessao } = doisCarrinhos(request, CD_PADRAO);
    guardar(state, { ...daSessao, linhas: [] });
    return ok({ cd: centro(carrinhoDe(state, id, CD_PADRAO).cdId) });
  });

  api.post<Call<{ compra_id: number }>>(
    `${CENTRO}/carrinhos/incluir_compra_anterior`,
    (request) => {
      const { linhas } = minhaCompra(request, state, request.body.compra_id);
      return ok(incluir(state, carrinhoParaIncluir(request), linhas));
    },
  );

  api.post<Call<{ minha_lista_id: number }>>(
    `${CENTRO}/carrinhos/incluir_minha_lista`,
    (request) => {
      const lista = minhaLista(request, state, request.body.minha_lista_id);
      // Gives the list's entries the shape of cart lines and keeps the measure chosen for each, by
      // weight or by unit.
      const linhas = lista.itens.map(({ produto_id, quantidade, seletor_medida_id }) => ({
        mercadoria_id: produto_id,
        tipo: PRODUTO,
        quantidade,
        observacao: '',
        seletor_medida_id,
      }));
      return ok(incluir(state, carrinhoParaIncluir(request), linhas));
    },
  );

  api.post<Call<{ lista_ingrediente_id: number }>>(
    `${CENTRO}/carrinhos/incluir_lista_ingredientes`,
    (request) => {
      const ingredientes = ingredientesDaLista(request.body.lista_ingrediente_id);
      // Each ingredient is a pair of product and quantity. Unlike a list's entries, it brings no
      // choice of measure.
      const linhas = ingredientes.map(([{ id }, quantidade]) => ({
        mercadoria_id: id,
        tipo: PRODUTO,
        quantidade,
        observacao: '',
      }));
      return ok(incluir(state, carrinhoParaIncluir(request), linhas));
    },
  );

  /** These callers show a refusal's text, not the other cart. */
  function carrinhoParaIncluir(request: FastifyRequest<Call>): CarrinhoGuardado {
    const carrinho = meuCarrinho(request);
    if (carrinho.cdId === Number(request.params.cdId)) return carrinho;
    // Passing a string puts the text directly in the body's `error`, where carrinhoDaLoja puts an
    // object.
    return refuse(400, `Seu carrinho está na loja ${centro(carrinho.cdId).nome_site}.`);
  }
}
