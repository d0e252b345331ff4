/*
 * Turns product names into ids and builds the customers' shopping lists from them. MES, CHURRASCO
 * and DE_TUDO are worked out once, when the module loads, and serve orders, favourites and
 * notifications too; the lists themselves are made anew on each call.
 */
import { SeletorDePeso } from '../../src/core/enums.ts';
import { escolher, ITENS } from '../catalogue/shelf.ts';
import type { ListaGuardada } from '../state.ts';
import { ANA, BRUNO, ELISA } from './clientes.ts';

export const produtos = (nomes: string) => escolher(nomes).map(({ id }) => id);

/**
 * Others pick from this by position: the notification about rice links to the first entry, and one
 * of Fábio's orders takes MES[9]. Add new names at the end.
 */
export const MES = produtos(
  `Arroz Branco Tipo 1 Terralva 5kg; Feijão Carioca; Açúcar Refinado; Café Tradicional;
  Leite Integral Mimosela; Ovos Vermelhos; Papel Higiênico Folha Tripla; Detergente Limão;
  Lava-Roupas em Pó; Banana Prata`,
);
/**
 * The first entry goes with the notification about picanha, and Ana's cancelled order leaves out
 * the first two.
 */
export const CHURRASCO = produtos(
  `Picanha Bovina; Fraldinha; Pão de Alho; Farofa Pronta; Cerveja Pilsen Lata; Carvão Vegetal;
  Refrigerante Guaraná Borbulhê; Limão Taiti`,
);

/** Sixty products of all departments. */
const DE_TUDO = ITENS.filter((_, i) => i % Math.floor(ITENS.length / 60) === 0)
  .slice(0, 60)
  .map(({ id }) => id);

/**
 * Quantities run 1, 2, 3 and start again; no ids give a list without items.
 */
const lista = (
  id: number,
  nome: string,
  slug: string,
  donoId: number,
  ids: number[],
  participantes: number[] = [],
): ListaGuardada => ({
  id,
  nome,
  slug,
  donoId,
  participantes,
  itens: ids.map((produto_id, i) => ({
    produto_id,
    quantidade: 1 + (i % 3),
    seletor_medida_id: SeletorDePeso.UNIDADE,
  })),
});

export const listas = () => [
  lista(6001, 'Compras do mês', 'compras-do-mes', ANA, MES, [BRUNO]),
  lista(
    6002,
    'Café da manhã',
    'cafe-da-manha',
    ANA,
    produtos('Pão de Forma; Geleia; Café Gourmet'),
  ),
  lista(6003, 'Churrasco da turma', 'churrasco-da-turma', BRUNO, CHURRASCO, [ANA]),
  lista(6004, 'Festa da Lia', 'festa-da-lia', BRUNO, produtos('Refrigerante; Vela; Torta')),

  // A list of each kind.
  lista(6005, 'De tudo um pouco', 'de-tudo-um-pouco', ELISA, DE_TUDO),
  lista(6006, 'Falta um', 'falta-um', ELISA, produtos('Limão; Cachaça; Açúcar')),
  lista(
    6007,
    'Faltam vários',
    'faltam-varios',
    ELISA,
    produtos('Bacalhau; Extrato; Batata Lavada'),
  ),
  lista(6008, 'Vazia', 'vazia', ELISA, []),
  lista(6009, '', 'sem-nome', ELISA, produtos('Vela')),
  lista(6010, 'Pão <& queijo>', 'pao-e-queijo', ELISA, produtos('Pão Francês; Queijo Prato')),
];
