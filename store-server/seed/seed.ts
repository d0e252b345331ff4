/*
 * Builds the complete starting state of the store, both when the server starts and when a reset
 * asks for it. The customers are created first, because the purchases and returns are made out for
 * those same objects. A reset's parameters are then laid over the branch's own values, and
 * whatever they leave out keeps its seeded value.
 */
import type { CampanhaIndicacao } from '../../src/core/records/cliente';
import type {
  ConfiguracaoFidelidade,
  Filial,
  ParametrosFilial,
} from '../../src/core/records/filial';
import type { State } from '../state.ts';
import { campanha as campanhaIndicacao } from './campanha.ts';
import { clientes } from './clientes.ts';
import { compras } from './compras.ts';
import { contexto, ORVALIS_FILIAL_ID } from './filial.ts';
import { listas } from './listas.ts';
import { TEMAS } from './temas.ts';
import { trocas } from './trocas.ts';

/** What a reset may change: it is laid over the branch as seeded. */
export interface ResetParameters {
  /**
   * Replaces single parameters; those not named stay as seeded.
   */
  parametros?: Partial<ParametrosFilial>;
  /**
   * Laid over one level deep: a nested object given here replaces the seeded one whole.
   */
  filial?: Partial<Filial>;
  /** By partner. */
  fidelidade?: ConfiguracaoFidelidade['configuracoes'];
  /** Without a title there is none. */
  campanha?: Partial<CampanhaIndicacao>;
  /**
   * Left out, the theme is "feira".
   */
  tema?: keyof typeof TEMAS;
}

export function seed(
  address: string,
  { parametros, filial, fidelidade, campanha, tema }: ResetParameters = {},
): State {
  const base = contexto(address);
  // Called once and shared, so that the purchases refer to the customers that the state holds.
  const pessoas = clientes();
  return {
    address,
    aplicativo: {
      filiais: [{ id: ORVALIS_FILIAL_ID }],
      tema: TEMAS[tema ?? 'feira'],
      revisao: false,
      versao_min_android: 1,
      versao_min_ios: 1,
    },
    contexto: {
      ...base,
      filial: { ...base.filial, ...filial },
      parametros: { ...base.parametros, ...parametros },
      fidelidade: { configuracoes: { ...base.fidelidade.configuracoes, ...fidelidade } },
    },
    campanha: { ...campanhaIndicacao(), ...campanha },
    clientes: pessoas,
    tokens: new Map(),
    operadores: new Set(),
    chaves: new Map(),
    mensagens: [],
    carrinhos: [],
    compras: [...compras(pessoas, address), ...trocas(pessoas)],
    listas: listas(),
    avaliacoes: [],
    avisosCep: new Set(),
    proximoId: 900_000,
  };
}
