import { TEMAS } from './collections.ts';
import { KITS } from './offers.ts';
import { type Item, ITENS } from './shelf.ts';
import { vendas, VITRINES } from './showcases.ts';

const porVendas = (a: Item, b: Item) => vendas(b.id) - vendas(a.id);
const tipo = ({ nome }: Item) => nome.split(' ')[0];

/** What a customer may take instead: the same kind of product, then its section. */
export const similares = (item: Item): Item[] =>
  ITENS.filter((outro) => outro !== item && outro.secao === item.secao).sort(
    (a, b) => Number(tipo(b) === tipo(item)) - Number(tipo(a) === tipo(item)) || porVendas(a, b),
  );

const JUNTOS = [
  ...KITS.map(({ itens }) => itens.map(({ item }) => item)),
  ...VITRINES.map(({ itens }) => itens),
  ...TEMAS.map(({ itens }) => itens),
];

/** What others bought with it: from other shelves, for the same occasion. */
export const associados = (item: Item): Item[] => {
  const juntos = JUNTOS.filter((itens) => itens.includes(item)).flat();
  const outros = [...new Set(juntos)].filter(({ secao }) => secao !== item.secao);
  return outros.length
    ? outros
    : ITENS.filter(
        ({ secao }) => secao.departamento === item.secao.departamento && secao !== item.secao,
      ).sort(porVendas);
};
