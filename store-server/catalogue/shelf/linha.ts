import type { Desenho } from '../../pictures/shapes.ts';
import type { Marca } from '../brands.ts';

/**
 * A product as its shelf label reads: name, brand and size, then the price, and how its picture is
 * drawn. A number as size is what is weighed: the kilos of one piece, with the price of a kilo.
 */
export type Linha = [
  nome: string,
  marca: Marca | '',
  medida: string | number,
  preco: number,
  forma: Desenho['forma'],
  cor: string,
  detalhe?: Desenho['detalhe'],
];

/** The sections of a department. Ids follow the order: add at the end of a section. */
export type Prateleira = Record<string, Linha[]>;
