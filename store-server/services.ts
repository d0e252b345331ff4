/*
 * Spreads the areas over the address prefixes of the chain's services and hands each of them the
 * same state. What one area changes is therefore visible to the others, across prefixes too. The
 * prefixes have to agree with the addresses that settings.ts gives to the program.
 */
import type { FastifyInstance } from 'fastify';
import { acesso, acessoWs } from './areas/acesso.ts';
import { carrinhos } from './areas/carrinhos.ts';
import { cartoes } from './areas/cartoes.ts';
import { avaliacoesWs, catalogo } from './areas/catalogo.ts';
import { clientes } from './areas/clientes.ts';
import { compras } from './areas/compras.ts';
import { aplicativos, contexto, organizacoes } from './areas/contexto.ts';
import { descontos } from './areas/descontos.ts';
import { entregas } from './areas/entregas.ts';
import { faleConosco } from './areas/fale-conosco.ts';
import { listas, listasWs } from './areas/listas.ts';
import { notificacoes } from './areas/notificacoes.ts';
import { pagamentos } from './areas/pagamentos.ts';
import { paginas } from './areas/paginas.ts';
import { receitas } from './areas/receitas.ts';
import { sessao } from './areas/sessao.ts';
import { televendas, televendasWs } from './areas/televendas.ts';
import { termos } from './areas/termos.ts';
import { trocas } from './areas/trocas.ts';
import type { State } from './state.ts';

/**
 * Registers its routes before it returns, for nobody waits for a promise.
 */
type Area = (service: FastifyInstance, state: State) => void;

/** The chain's four services, each below its own address. */
export function services(app: FastifyInstance, state: State) {
  // Each call opens a Fastify scope of its own, whose prefix goes before the areas' paths. Within
  // one scope two areas may not claim the same method and path, as Fastify refuses duplicates.
  const service = (prefix: string, ...areas: Area[]) =>
    app.register(async (instance) => areas.forEach((area) => area(instance, state)), { prefix });

  service('/apps/v1', aplicativos);
  service('/organizacoes', organizacoes);
  // Every route below it receives orgId among its parameters.
  service(
    '/api-admin/v1/org/:orgId',
    sessao,
    contexto,
    catalogo,
    acesso,
    clientes,
    termos,
    listas,
    receitas,
    carrinhos,
    entregas,
    compras,
    televendas,
  );
  service(
    '/ws',
    acessoWs,
    avaliacoesWs,
    notificacoes,
    paginas,
    faleConosco,
    listasWs,
    descontos,
    cartoes,
    pagamentos,
    trocas,
    televendasWs,
  );
}
