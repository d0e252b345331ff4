/*
 * Turns a customer's cart into an order and serves the orders afterwards, through to cancellation.
 * Each entry in state.compras pairs the order with a clienteId, and both minhaCompra and minhas
 * match on it, so customers reach only their own orders. Creating an order is a chain of checks,
 * and nothing is stored until all have passed. A purchase that emProcesso still finds blocks a new
 * one until it leaves that condition, for instance by being dropped through continuar-comprando.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { CompraStatus } from '../../src/core/enums.ts';
import type { CriarCompraPayload, PrazoTrocaDevolucao } from '../../src/core/records/compra';
import { ok, paged, refuse, refuseWithToast } from '../answers.ts';
import { clienteLogado } from '../owner.ts';
import { type Call, CENTRO, FILIAL } from '../routes.ts';
import { cabecalho } from '../rules/carrinho.ts';
import { emProcesso, novaCompra, situacao, taxaServico } from '../rules/compra.ts';
import { horarios, tipoEntrega, tiposDaLoja } from '../rules/entrega.ts';
import { carrinhoDe } from '../rules/mudancas.ts';
import { TARDE_DEMAIS } from '../seed/compras.ts';
import { LOJA_AUTONOMA, PERGUNTAS } from '../seed/entregas.ts';
import type { CompraGuardada, State } from '../state.ts';

/** One of the customer's own orders. */
export function minhaCompra(request: FastifyRequest, state: State, id: unknown): CompraGuardada {
  // Another customer's order gets the same refusal as an id that does not exist. The id may come
  // as path text, so '12' is compared as 12.
  const eu = clienteLogado(request, state).cliente.id;
  return (
    state.compras.find(({ clienteId, compra }) => clienteId === eu && compra.id === Number(id)) ??
    refuseWithToast('Compra não encontrada.')
  );
}

export function compras(api: FastifyInstance, state: State) {
  api.get<Call>(`${CENTRO}/taxa_servico`, (request) =>
    ok(taxaServico(Number(request.query['valorCompra'] ?? 0))),
  );

  api.post<Call<CriarCompraPayload>>(`${CENTRO}/compras/add`, (request) => {
    const quem = clienteLogado(request, state);
    const { cdId } = request.params;
    const { carrinho_id, data_entrega, endereco_id, tipo_entrega_id } = request.body;
    if (emProcesso(state, quem.cliente.id)) refuse(400, 'Você já tem uma compra em andamento.');
    const carrinho = carrinhoDe(state, quem.cliente.id, cdId);
    const { preco, valor_minimo, loja_autonoma, itens } = cabecalho(carrinho);
    // The body must name the cart that the server holds now, at the centre in the path. Otherwise
    // the order would be made from a cart other than the one the customer confirmed.
    if (carrinho.id !== carrinho_id || carrinho.cdId !== Number(cdId)) {
      refuse(400, 'O carrinho mudou. Confira os produtos e tente novamente.');
    }
    if (preco <= valor_minimo) refuse(400, 'O valor da compra está abaixo do mínimo.');
    // Only the first unavailable item is named, even if several are missing.
    const falta = itens.find(({ disponivel }) => !disponivel);
    if (falta) refuse(400, `O produto ${falta.descricao} não está mais disponível.`);

    // A centre that offers the LOJA_AUTONOMA type can match on it even if the body names another
    // type or none.
    const tipo =
      tiposDaLoja(carrinho.cdId).find(({ id }) => id === tipo_entrega_id || id === LOJA_AUTONOMA) ??
      refuse(400, 'Escolha como quer receber a sua compra.');
    const horario = horarios(tipo).find(({ key }) => key === data_entrega);
    // Past this check, horario can be undefined only for a loja_autonoma.
    if (!horario && !loja_autonoma) {
      refuse(400, 'O horário escolhido não está mais disponível. Escolha outro.');
    }
    // Likewise, the address may be missing only when the delivery type is a pickup.
    const entregarEm = quem.enderecos.find(({ id }) => id === endereco_id);
    if (!entregarEm && !tipo.retirada) refuse(400, 'Endereço não encontrado.');

    const nova = novaCompra({
      id: state.proximoId++,
      carrinho,
      endereco: entregarEm,
      tipo: tipoEntrega(tipo, carrinho.cdId, true),
      horario,
    });
    // New orders go to the front, so the lists below show them before older ones.
    state.compras.unshift(nova);
    return ok(nova.compra);
  });

  api.get(`${FILIAL}/compra-em-processo`, (request) =>
    ok(emProcesso(state, clienteLogado(request, state).cliente.id)?.compra ?? null),
  );
  /** The purchase goes, the cart it was made from is still there. */
  api.post(`${FILIAL}/compras/continuar-comprando/:compraId`, (request) => {
    const antiga = emProcesso(state, clienteLogado(request, state).cliente.id);
    // With no purchase in process antiga is undefined, no entry equals it, and the list keeps all
    // its orders.
    state.compras = state.compras.filter((compra) => compra !== antiga);
    return ok(true);
  });

  const minhas = (request: FastifyRequest, tipos: string) => {
    const eu = clienteLogado(request, state).cliente.id;
    // tipos is the raw path text, and includes looks for the order's type inside it, so one
    // request can name several types: 'A,B' finds orders of A and of B.
    return state.compras
      .filter(({ clienteId, compra }) => clienteId === eu && tipos.includes(compra.tipo_compra))
      .map(({ compra }) => compra);
  };
  api.get<Call>(`${FILIAL}/compras/:tipos`, (request) =>
    paged(minhas(request, request.params.tipos), request.query['page'], 10),
  );
  /** The orders that are in none of the named statuses. */
  api.get<Call>(`${FILIAL}/compras/:tipos/:encerradas`, (request) => {
    // '3,7' becomes [3, 7], because the status ids on the orders are numbers.
    const encerradas = request.params.encerradas.split(',').map(Number);
    return ok(
      minhas(request, request.params.tipos).filter(
        ({ compra_status_id }) => !encerradas.includes(compra_status_id),
      ),
    );
  });
  api.get<Call>(`${FILIAL}/compra/:compraId`, (request) =>
    ok(minhaCompra(request, state, request.params.compraId).compra),
  );
  api.get<Call>(`${FILIAL}/clientes/perguntas/compra-respostas/:compraId`, (request) => {
    const { respostas } = minhaCompra(request, state, request.params.compraId);
    // All questions are returned, answered or not. An unanswered one gets undefined, which JSON
    // leaves out of the answer.
    return ok(
      PERGUNTAS.map((pergunta) => ({
        ...pergunta,
        cliente_pergunta_resposta: respostas.find(
          ({ cliente_pergunta_id }) => cliente_pergunta_id === pergunta.id,
        ),
      })),
    );
  });

  api.post<Call>(`${FILIAL}/compras/delete/:compraId`, (request) => {
    const { compra } = minhaCompra(request, state, request.params.compraId);
    if (!compra.efetuar_cancelamento) refuseWithToast('Esta compra não pode mais ser cancelada.');
    // The table maps an order's id to the HTTP status of its refusal. An order that is not in it
    // gives undefined and goes on to be cancelled.
    const status = TARDE_DEMAIS[compra.id];
    if (status) refuse(status, 'Sua compra já está a caminho e não pode mais ser cancelada.');
    // Changes the stored order in place, so later lists and details show it as cancelled.
    Object.assign(compra, situacao(CompraStatus.CANCELADA));
    return ok('Compra cancelada com sucesso!');
  });
  api.get('/loja/compras/prazo-troca-devolucao', () =>
    ok<PrazoTrocaDevolucao>({ troca: 30, devolucao: 7 }),
  );
}
