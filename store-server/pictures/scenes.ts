/*
 * Composes larger pictures out of finished product drawings: an icon for a department or section,
 * and a laid table for a recipe. Both start from a name, which is looked up first and has a
 * fallback when nothing fits. In `recipe` a single seed from the name picks the cloth, the things
 * beside the plate and, if need be, the dish.
 */
import { SECOES } from '../catalogue/departments.ts';
import { ITENS } from '../catalogue/shelf.ts';
import { dishes } from './dishes.ts';
import { seed } from './label.ts';
import { ball, box, deep, downwards, inset, light, line, opacity, oval, svg } from './paint.ts';
import { placeholder } from './marks.ts';
import { product } from './product.ts';
import type { Desenho } from './shapes.ts';

/** Two things that stand for a department, drawn so that they read at the size of an icon. */
const DEPARTMENTS = new Map<string, Desenho[]>(
  Object.entries({
    hortifruti: [
      { forma: 'tomate', cor: '#dd3424' },
      { forma: 'folhas', cor: '#7cc04a' },
    ],
    'carnes-e-peixes': [
      { forma: 'carne', cor: '#b3262c' },
      { forma: 'peixe', cor: '#6f93a8' },
    ],
    'frios-e-laticinios': [
      { forma: 'queijo', cor: '#f5c243' },
      { forma: 'caixa-leite', cor: '#2a6fdb', detalhe: 'vaca' },
    ],
    'padaria-e-matinais': [
      { forma: 'croissant', cor: '#dd9640' },
      { forma: 'baguete', cor: '#d8964a' },
    ],
    mercearia: [
      { forma: 'lata-conserva', cor: '#d3302a', detalhe: 'tomate' },
      { forma: 'pacote', cor: '#2e8b43', detalhe: 'arroz' },
    ],
    bebidas: [
      { forma: 'lata', cor: '#1f8a4c', detalhe: 'limao' },
      { forma: 'garrafa-suco', cor: '#f5901e', detalhe: 'laranja' },
    ],
    'limpeza-e-casa': [
      { forma: 'esponja', cor: '#f7d02e' },
      { forma: 'spray', cor: '#2a8fd0', detalhe: 'bolha' },
    ],
    'higiene-e-bebe': [
      { forma: 'mamadeira', cor: '#f28cb1' },
      { forma: 'shampoo', cor: '#8a4fb5', detalhe: 'flor' },
    ],
  }),
);

/** A department or a section, by the last word of its address. */
export function category(name: string): string {
  // The slash makes the name match a whole last segment, not just the end of a longer word. Items
  // are then compared with this very object, so they must refer to the entries of `SECOES`
  // themselves.
  const secao = SECOES.find(({ link }) => link.endsWith(`/${name}`));
  const drawn =
    DEPARTMENTS.get(name) ??
    ITENS.filter((item) => item.secao === secao)
      .slice(0, 2)
      .map(({ desenho }) => desenho);
  if (!drawn.length) return placeholder();
  // The first drawing lies in front, so it is painted last. Alone it fills the 200 by 200 picture;
  // with a second one it shrinks to 148 and sits at the bottom left.
  const [front, back] = drawn.map(product);
  return svg(
    200,
    200,
    (back ? inset(back, 'b', 62, 0, 138) : '') +
      inset(front, 'a', 0, back ? 52 : 0, back ? 148 : 200),
  );
}

const CLOTHS = ['#d8574a', '#3f8f6a', '#e0a12c', '#3f7fb5', '#b5651d', '#8a4f9c'];
/** What lies beside a plate: salty, then sweet. */
const BESIDE: Desenho[][] = [
  [
    { forma: 'tomate', cor: '#dd3424' },
    { forma: 'alho', cor: '#f3eef2' },
    { forma: 'limao', cor: '#7fb335' },
    { forma: 'ervas', cor: '#4f9e3a' },
    { forma: 'cebola', cor: '#d8963f' },
  ],
  [
    { forma: 'morango', cor: '#e02f36' },
    { forma: 'ovos', cor: '#d99a6a' },
    { forma: 'laranja', cor: '#f5901e' },
    { forma: 'saco', cor: '#f4efe2', detalhe: 'trigo' },
    { forma: 'manteiga', cor: '#f6d743', detalhe: 'vaca' },
  ],
];

/** A laid table seen from above, with the dish that the file is named after. */
export function recipe(name: string): string {
  // Used as an index below, so it has to be a whole number, not negative. A seed of 13 gives cloth
  // 1 and, for a salty dish, `ervas` (3) and `tomate` (0).
  const at = seed(name);
  const cloth = CLOTHS[at % CLOTHS.length];
  const [width, height] = [800, 500];
  const checks = Array.from(
    { length: 8 },
    (_, i) => `M${i * 100 + 50} 0V500M0 ${i * 100 + 50}H800`,
  ).join('');
  // The first dish whose words match wins, so the order of `dishes` matters where several would
  // fit.
  const dish = dishes.find(({ words }) => words.test(name)) ?? dishes[at % dishes.length];
  // Both lists must keep five entries, as the remainders below count on it. The offset of 2
  // ensures that the two things differ.
  const beside = BESIDE[dish.sweet ? 1 : 0];
  return svg(
    width,
    height,
    box(0, 0, width, height, 0, downwards(light(cloth, 0.66), light(cloth, 0.5))) +
      line(checks, cloth, 50, opacity(0.16)) +
      inset(product(beside[at % 5]), 'l', 24, 250, 210) +
      inset(product(beside[(at + 2) % 5]), 'r', 580, 30, 200) +
      oval(404, 268, 208, 204, deep(cloth), opacity(0.25)) +
      oval(400, 252, 208, 208, ball('#f4f6f8')) +
      oval(400, 252, 164, 164, downwards('#e4e8ed', '#ffffff')) +
      inset(svg(200, 200, dish.drawing), 'd', 240, 92, 320),
  );
}
