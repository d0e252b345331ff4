/*
 * Serves the delivery choices of the checkout: ways of receiving at an address, time slots,
 * questions to the customer, and the payment and invoice forms of a centre. The delivery routes
 * start from the seeded types, narrow them by centre and postcode and turn each into an answer
 * with tipoEntrega. Two things are remembered between requests: which agendas a customer has
 * opened, which affects later delivery answers, and the replies stored on a purchase.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { PerguntaTipo } from '../../src/core/enums.ts';
import type { AgendaEntrega, PerguntaResposta, TipoEntrega } from '../../src/core/records/entrega';
import type { FormasPagamentoResposta, OpcaoFaturamento } from '../../src/core/records/pagamento';
import { ok, refuse } from '../answers.ts';
import { cliente, clienteLogado } from '../owner.ts';
import { type Call, CENTRO, FILIAL } from '../routes.ts';
import { centro } from '../rules/carrinho.ts';
import { emProcesso, semPagamentoOnline } from '../rules/compra.ts';
import { horarios, tipoEntrega, tiposDaLoja } from '../rules/entrega.ts';
import { entregaEm } from '../seed/ceps.ts';
import { PERGUNTAS, TIPOS_ENTREGA } from '../seed/entregas.ts';
import { CD_CENTRO, CD_PADRAO } from '../seed/filial.ts';
import { NA_ENTREGA, ONLINE } from '../seed/pagamentos.ts';
import type { State } from '../state.ts';
import { minhaCompra } from './compras.ts';

/**
 * Common beginning of three routes. The total of items is part of the path, but no handler here
 * reads it.
 */
const FRETE = `${CENTRO}/compras/checkout/calcular_frete/endereco/:enderecoId/total_itens/:totalItens`;

/** Ways of receiving a purchase, and what the checkout asks for. */
export function entregas(api: FastifyInstance, state: State) {
  /** What can be had at an address of the customer's: far away, only pickup. */
  function tipos(request: FastifyRequest<Call>): TipoEntrega[] {
    const { cdId, enderecoId } = request.params;
    const quem = cliente(request, state);
    // Stays undefined without a customer or when the address is not among theirs.
    const cep = quem?.enderecos.find(({ id }) => id === Number(enderecoId))?.cep;
    // An unknown postcode counts as within reach, so the types are cut down only when a known
    // address lies outside the centre's area. The last argument of tipoEntrega is true once this
    // customer has opened the agenda of that type, which the agenda route records.
    return tiposDaLoja(Number(cdId), cep === undefined || entregaEm(cep, Number(cdId))).map(
      (tipo) => tipoEntrega(tipo, Number(cdId), quem?.agendas.has(tipo.id) ?? false),
    );
  }

  api.get(`${FILIAL}/tipo_entregas/realiza_entrega`, () => ok(true));
  api.get<Call>(`${FILIAL}/tipo_entregas/calcular_frete_cep/cep/:cep`, ({ params }) => {
    // Asked without a centre, unlike in tipos, so this tests the postcode in general.
    if (!entregaEm(params.cep)) return refuse(400, 'CEP não atendido.');
    // Worked out for CD_PADRAO, since this route looks at nothing but the postcode.
    return ok(tiposDaLoja(CD_PADRAO).map((tipo) => tipoEntrega(tipo, CD_PADRAO, true)));
  });
  api.get<Call>(FRETE, (request) => ok(tipos(request)));
  api.get<Call>(`${FRETE}/tipo_entrega/:tipoId`, (request) => {
    const { cdId, tipoId } = request.params;
    // The filter keeps the answer an array, which is empty when the centre does not have the type.
    // The address plays no part here.
    return ok(
      tiposDaLoja(Number(cdId))
        .filter(({ id }) => id === Number(tipoId))
        .map((tipo) => tipoEntrega(tipo, Number(cdId), true)),
    );
  });
  /** Products are collected the way they came; those picked up, by the first way there is. */
  api.get<Call>(`${FRETE}/compra/:compraId/tipo_entrega_padrao`, (request) => {
    const { compra } = minhaCompra(request, state, request.params.compraId);
    const opcoes = tipos(request);
    // The earlier way is kept only if it is a delivery and still on offer at this address. If the
    // purchase came by a type that the address cannot have, the find fails and the first option is
    // taken.
    const mesma = opcoes.find(({ id, retirada }) => id === compra.tipo_entrega.id && !retirada);
    return ok([mesma ?? opcoes[0]]);
  });
  /** The id in this path alone is the type's `tipo_entrega_id`. */
  api.get<Call>(`${CENTRO}/tipo_entregas/:tipoEntregaId/agenda`, (request) => {
    // The search goes by tipo_entrega_id, but what is remembered below is tipo.id, because that is
    // the id tipos looks for in agendas.
    const tipo = TIPOS_ENTREGA.find(
      ({ tipo_entrega_id }) => tipo_entrega_id === Number(request.params.tipoEntregaId),
    );
    if (!tipo) return refuse(400, 'Tipo de entrega não encontrado.');
    // Must use the same set that tipos reads. Opening an agenda again changes nothing, and without
    // a customer nothing is recorded.
    cliente(request, state)?.agendas.add(tipo.id);
    // One list fills both fields of the answer, so the plain view and the calendar show the same
    // slots.
    const slots = horarios(tipo);
    return ok<AgendaEntrega>({
      horarios_formatados: slots,
      horarios_formatados_calendario: slots,
    });
  });

  api.get(`${FILIAL}/clientes/perguntas`, () => ok(PERGUNTAS));
  // One centre asks a single question before the purchase, to be answered with one press.
  api.get<Call>(`${FILIAL}/clientes/perguntas/cd/:cdId`, ({ params }) =>
    ok(
      PERGUNTAS.filter(
        ({ tipo }) => tipo === PerguntaTipo.LISTA || Number(params.cdId) !== CD_CENTRO,
      ),
    ),
  );
  api.post<Call<PerguntaResposta[]>>(
    `${FILIAL}/clientes/perguntas/respostas/adicionar`,
    (request) => {
      // Each answer names its own purchase, so one request may touch several, and minhaCompra is
      // asked for every one of them.
      for (const resposta of request.body) {
        const compra = minhaCompra(request, state, resposta.compra_id);
        const { cliente_pergunta_id: id } = resposta;
        // Leaves out an earlier reply to the same question before adding the new one, so a
        // purchase holds at most one reply per question and the last one sent wins.
        const outras = compra.respostas.filter((outra) => outra.cliente_pergunta_id !== id);
        compra.respostas = [...outras, resposta];
      }
      return ok(true);
    },
  );

  api.get<Call>(`${CENTRO}/compras/checkout/forma_pagamentos/tipo_entrega/:tipoId`, (request) => {
    const { loja_autonoma } = centro(request.params.cdId);
    const { cliente } = clienteLogado(request, state);
    // The spread makes a copy, so switching payment at the door off for an autonomous centre
    // leaves the shared NA_ENTREGA as it was for the others. The order matters: the answer below
    // takes index 0 as online and index 1 as at the door.
    const grupos = [ONLINE, { ...NA_ENTREGA, ativo: !loja_autonoma }];
    // An inactive group adds nothing to the flat formas_pagamento, yet is still sent in its own
    // field with ativo false.
    return ok<FormasPagamentoResposta>({
      formas_pagamento: grupos.flatMap(({ ativo, tipos }) =>
        ativo ? tipos.flatMap(({ disponiveis }) => disponiveis) : [],
      ),
      remover_prepagos: semPagamentoOnline(state, emProcesso(state, cliente.id)),
      pagamentos_online: grupos[0],
      pagamentos_na_entrega: grupos[1],
    });
  });
  // The same centre gives invoices only.
  api.get<Call>(`${CENTRO}/compras/checkout/forma_faturamento`, ({ params }) =>
    ok<OpcaoFaturamento>(
      Number(params.cdId) === CD_CENTRO
        ? { valorFormaFaturamento: 'NF', valorFaturamentoPadrao: 'NF' }
        : { valorFormaFaturamento: 'AM', valorFaturamentoPadrao: 'CF' },
    ),
  );
}
