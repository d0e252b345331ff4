import type { Desenho } from '../pictures/shapes.ts';
import type { Marca } from './brands.ts';
import { SECOES, type Secao } from './departments.ts';

/** A product of the shelves, before a centre puts its price and stock to it. */
export interface Item {
  id: number;
  /** As the label reads: "Café Tradicional Torradim 500g". */
  descricao: string;
  /** The same without brand and size. */
  nome: string;
  marca: Marca | '';
  /** Size on the package; empty where it is weighed or sold singly. */
  medida: string;
  /** Kilos of one piece, for what is weighed; `preco` is then the price of a kilo. */
  peso?: number;
  preco: number;
  secao: Secao;
  desenho: Desenho;
}

export const ITENS: Item[] = SECOES.flatMap((secao) =>
  secao.linhas.map(([nome, marca, tamanho, preco, forma, cor, detalhe], i) => {
    const pesado = typeof tamanho === 'number';
    const medida = pesado ? '' : tamanho;
    return {
      id: secao.id * 100 + i + 1,
      descricao: [nome, marca, medida].filter(Boolean).join(' '),
      nome,
      marca,
      medida,
      peso: pesado ? tamanho : undefined,
      preco,
      secao,
      desenho: { forma, cor, detalhe, rotulo: marca || undefined },
    };
  }),
);

const porId = new Map(ITENS.map((item) => [item.id, item]));
export const item = (id: number) => porId.get(id);

/**
 * Products in the order asked for: "Vinho; Queijo Brie; Cervejas; *Integral" are those whose labels
 * begin with the first two, a whole section, and all with that word anywhere. A name that finds
 * nothing is a slip of the pen: the store doesn't start with it.
 */
export function escolher(nomes: string): Item[] {
  const escolhidos = nomes.split(/;\s*/).flatMap((nome) => {
    const achados = ITENS.filter(({ descricao, secao }) =>
      nome.startsWith('*')
        ? descricao.includes(nome.slice(1))
        : descricao.startsWith(nome) || secao.descricao === nome,
    );
    if (!achados.length) throw new Error(`No product is called ${nome}`);
    return achados;
  });
  return [...new Set(escolhidos)];
}

/** Between 0 and 1, and the same again for the same numbers. */
export function acaso(...numeros: number[]): number {
  let valor = 7;
  for (const numero of numeros) {
    valor = Math.imul(valor ^ numero, 0x9e3779b1);
    valor ^= valor >>> 15;
  }
  return (valor >>> 0) / 2 ** 32;
}
