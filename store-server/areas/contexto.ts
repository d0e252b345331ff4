/*
 * Tells the apps which branch they are dealing with and what it serves: its centres, the postcodes
 * for pickup and delivery, the app's settings and the organisation behind a domain. Most answers
 * are picked from seed tables, while the state supplies the current branch, the app's record and
 * purchases in process. The handlers themselves write only one thing, the set of postcode
 * requests.
 */
import type { FastifyInstance } from 'fastify';
import { Antifraude } from '../../src/core/enums.ts';
import type { Aplicativo, StoreConfig } from '../../src/core/records/aplicativo';
import { ok, refuse } from '../answers.ts';
import { cliente } from '../owner.ts';
import { type Call, CENTRO, FILIAL, site } from '../routes.ts';
import { emProcesso } from '../rules/compra.ts';
import { CEP_COM_FALHA, consultarCep, entregaEm, retiradaEm } from '../seed/ceps.ts';
import {
  CENTROS,
  centrosDaFilial,
  ORVALIS_FILIAL_ID,
  TODOS_CENTROS,
  ZONA_NORTE,
} from '../seed/filial.ts';
import { LOJA } from '../settings.ts';
import type { State } from '../state.ts';

/** The branch, its centres and the postcodes that they serve. */
export function contexto(api: FastifyInstance, state: State) {
  api.get<Call>('/loja/omnichannel/:orvalisFilialId', (request) => {
    const { contexto } = state;
    // Copied before site_url is added, because that address depends on the request and must not
    // end up in the shared state.
    const filial = { ...contexto.filial, site_url: site(request) };
    const procurada = Number(request.params.orvalisFilialId);
    if (procurada === filial.orvalis_filial_id) return ok({ ...contexto, filial });
    if (procurada !== ZONA_NORTE.orvalis_filial_id) return refuse(200, '');
    // The second branch is the first one with its own fields laid on top, so what ZONA_NORTE does
    // not define keeps the first branch's value. Its nome is taken out because it is sent as
    // titulo_site.
    const { nome, ...outra } = ZONA_NORTE;
    return ok({ ...contexto, filial: { ...filial, ...outra, titulo_site: nome } });
  });

  api.get('/loja/filiais/:filialId/scripts', () => ok([]));
  api.get('/build/app/configuracao/:filialId', () => ok<StoreConfig>({ apple_id: '0000000000' }));
  api.get<Call>('/loja/antifraudes/:provider/ativo', ({ params }) =>
    ok(params.provider === Antifraude.CLEARSALE),
  );
  api.get('/loja/antifraudes/:provider/appid', () => ok('quitandix'));

  api.get<Call>('/loja/centros_distribuicoes/:cdId', ({ params }) =>
    ok(
      TODOS_CENTROS.find(({ id }) => id === Number(params.cdId)) ??
        refuse(400, 'Loja não encontrada.'),
    ),
  );
  // Without a cep in the query, all the branch's centres except the autonomous ones are listed;
  // with one, only those that retiradaEm accepts.
  api.get<Call>(`${FILIAL}/centros_distribuicoes/retiradas`, ({ params, query }) =>
    ok(
      centrosDaFilial(params.filialId).filter(
        ({ id, loja_autonoma }) => !loja_autonoma && (!query.cep || retiradaEm(query.cep, id)),
      ),
    ),
  );
  api.get<Call>(`${FILIAL}/centros_distribuicoes/cep/:cep/entrega`, ({ params }) =>
    ok(
      centrosDaFilial(params.filialId).filter(
        ({ id, loja_autonoma, exclusivo_televendas }) =>
          !loja_autonoma && !exclusivo_televendas && entregaEm(params.cep, id),
      ),
    ),
  );
  api.get<Call>(`${CENTRO}/validar_loja_autonoma`, (request) => {
    const cd = CENTROS.find(({ id }) => id === Number(request.params.cdId));
    if (!cd?.loja_autonoma) return refuse(400, { message: 'Loja autônoma não encontrada.' });
    // A visitor who is not signed in gets an answer too: the optional chaining passes on undefined
    // where there is no customer.
    return ok({ compra_processo: !!emProcesso(state, cliente(request, state)?.cliente.id), cd });
  });

  // The postcode in CEP_COM_FALHA is answered with status 500 each time, without consulting the
  // table.
  api.get<Call>(`${FILIAL}/consultar/cep/:cep`, ({ params }) =>
    params.cep === CEP_COM_FALHA ? refuse(500, 'Erro interno') : ok(consultarCep(params.cep)),
  );
  api.post<Call<{ cep: string; email: string }>>('/loja/solicitacao_ceps', ({ body }) => {
    // Postcode and e-mail form the key together, so one person can ask about several postcodes,
    // but only once about each.
    const pedido = `${body.cep} ${body.email}`;
    if (state.avisosCep.has(pedido)) refuse(400, 'Solicitação já cadastrada para este CEP.');
    state.avisosCep.add(pedido);
    return ok(true);
  });
}

/** The service that configures the chain's apps. */
export function aplicativos(apps: FastifyInstance, state: State) {
  // Both routes ignore their id and send the same record, read from the state on each request.
  const aplicativo = () => ok<{ aplicativo: Aplicativo }>({ aplicativo: state.aplicativo });
  apps.get('/aplicativos/:id', aplicativo);
  apps.get('/aplicativos/filiais/:id/aplicativos', aplicativo);
}

/** The service that knows which organisation a domain belongs to. */
export function organizacoes(app: FastifyInstance) {
  // The domain is not looked up: each one gets the same ids and has its own name echoed back.
  app.get<Call>('/filiais/dominio/:dominio', ({ params }) =>
    ok({
      id: ORVALIS_FILIAL_ID,
      organizacao: { id: LOJA.orgId, enderecoServidor: params.dominio },
    }),
  );
}
