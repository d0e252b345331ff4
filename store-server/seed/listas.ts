import { SeletorDePeso } from '../../src/core/enums.ts';
import { escolher } from '../catalogue/shelf.ts';
import type { ListaGuardada } from '../state.ts';
import { ANA, BRUNO } from './clientes.ts';

export const produtos = (nomes: string) => escolher(nomes).map(({ id }) => id);

export const MES = produtos(
  `Arroz Branco Tipo 1 Terralva 5kg; Feijão Carioca; Açúcar Refinado; Café Tradicional;
  Leite Integral Mimosela; Ovos Vermelhos; Papel Higiênico Folha Tripla; Detergente Limão;
  Lava-Roupas em Pó; Banana Prata`,
);
export const CHURRASCO = produtos(
  `Picanha Bovina; Fraldinha; Pão de Alho; Farofa Pronta; Cerveja Pilsen Lata; Carvão Vegetal;
  Refrigerante Guaraná Borbulhê; Limão Taiti`,
);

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
];
