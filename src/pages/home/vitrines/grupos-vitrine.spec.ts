/*
 * Checks what `grupoDe` makes of a home and an element, group by group, with each showcase written
 * as title, product ids and link. One fake home serves all cases, and no product id occurs twice
 * in it, so that reading the wrong list shows in the result.
 */
import { GrupoVitrine } from '@core/enums';
import type { Produto } from '@core/records/produto';
import type { HomeVitrinesBaseDirective } from '@widgets/listing/home-vitrines-base.directive';
import { grupoDe } from './grupos-vitrine';

const produto = (id: number, tag?: string) => ({ id, oferta: tag && { tag } }) as Produto;
const lista = (id: number | string, ...produtos: Produto[]) => ({
  id,
  title: `Lista ${id}`,
  produtos,
});

/**
 * Wraps each value in a function, because the table reads the members of a home by calling them as
 * signals. The loading flags are left out, so `isLoading` can't be called with this home.
 */
const HOME = Object.fromEntries(
  Object.entries({
    isMobile: false,
    ofertasExclusivas: [produto(1, 'só p/ você'), produto(2, 'outra')],
    vitrinesDedicadasPerfil: [lista(21, produto(3))],
    vitrinesDedicadas: [lista(11, produto(4)), lista(12)],
    destaques: [lista('7', produto(5)), lista('8', produto(6))],
    ofertas: [produto(7)],
    produtosPatrocinados: [produto(8)],
    favoritos: [produto(9)],
    maisVendidos: [produto(10)],
    vitrinesEspecificas: [lista('12', produto(11))],
  }).map(([nome, valor]) => [nome, () => valor]),
) as unknown as HomeVitrinesBaseDirective;

// The cases for 'destaques' cover an id with a list (8 gives product 6), an id without one (9
// gives no products) and no id, which falls back to `ofertas` and product 7. The first case shows
// that the tag of the first product makes the link, with its slash escaped. Element id 12 finds
// list '12' although one is a number and the other a string.
it.each<[GrupoVitrine, { id?: number; descricao?: string; vitrines?: number[] }, string[]]>([
  ['ofertas-exclusivas', {}, ['Ofertas exclusivas: 1 2 -> oferta/s%C3%B3%20p%2F%20voc%C3%AA']],
  ['dedicadas-por-perfil', { descricao: 'Sua cara' }, ['Lista 21: 3 -> vitrines/21']],
  ['dedicadas-sem-perfil', {}, ['Lista 11: 4 -> vitrines/11', 'Lista 12:  -> vitrines/12']],
  ['destaques', { id: 8, descricao: 'Da semana' }, ['Da semana: 6 -> destaques']],
  ['destaques', { id: 9 }, ['Destaques:  -> destaques']],
  ['destaques', {}, ['Destaques: 7 -> destaques']],
  ['produtos-patrocinados', {}, ['Produtos Patrocinados: 8 -> produtos-patrocinados']],
  ['favoritos', {}, ['Favoritos: 9 -> minha-conta/favoritos']],
  ['mais-vendidos', {}, ['Mais vendidos: 10 -> mais-vendidos']],
  [
    'vitrine-especifica',
    { id: 12, vitrines: [3, 7], descricao: 'Frutas & Verduras' },
    [
      'Frutas & Verduras: 11 -> vitrines/12?type=vitrine-especifica&vitrine_ids=3,7&title=Frutas%20%26%20Verduras',
    ],
  ],
  ['nenhum', {}, []],
])('a home shows of "%s" with %o', (grupo, elemento, esperadas) => {
  const vitrines = grupoDe(grupo)
    .vitrines(HOME, elemento)
    .map(
      ({ title, produtos, link }) =>
        `${title}: ${produtos.map(({ id }) => id).join(' ')} -> ${link}`,
    );
  expect(vitrines).toEqual(esperadas);
});
