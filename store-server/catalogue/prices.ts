import { centavos } from '../rules/precos.ts';
import { CD_PADRAO } from '../seed/filial.ts';
import { acaso, type Item } from './shelf.ts';

/** As shops write prices: 4,99 and 27,90. */
export const naPlaca = (valor: number) =>
  centavos(valor < 10 ? Math.round(valor * 10) / 10 - 0.01 : Math.round(valor) - 0.1);

/**
 * The label's price at a centre: of a kilo for what is weighed, else of the package. The shelves are
 * written with the prices of the main centre.
 */
export function precoNaPlaca({ id, preco }: Item, cdId: number): number {
  if (cdId === CD_PADRAO) return preco;
  return naPlaca(preco * (0.94 + 0.12 * acaso(id, cdId)));
}

/** Of one piece. */
export const precoDaPeca = ({ peso = 1 }: Item, placa: number) => centavos(placa * peso);

/** Where customers compare prices by kilo and litre. */
const COMPARADOS = [
  'Café e Achocolatados',
  'Arroz, Feijão e Grãos',
  'Óleos, Temperos e Conservas',
  'Sabão e Amaciante',
  'Pet',
];

/** The measure that a package is compared by, and how many of it the package holds. */
export function medidaComparada({ medida, secao }: Item) {
  const [, numero, unidade] = /^([\d,]+)(kg|g|L|ml)$/.exec(medida) ?? [];
  if (!unidade || !COMPARADOS.includes(secao.descricao)) return null;
  const quantidade = Number(numero.replace(',', '.'));
  return unidade === 'g' || unidade === 'ml'
    ? { fracao: 100, sigla: unidade, vezes: quantidade / 100 }
    : { fracao: 1, sigla: unidade.toLowerCase(), vezes: quantidade };
}
