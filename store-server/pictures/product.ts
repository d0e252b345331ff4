/*
 * Turns a `Desenho` into SVG markup, choosing the painter by its `forma`. Shapes of `produce` and
 * `counter` are painted from the colour alone, and `counter` goods then get a sticker on top,
 * while the packaged shapes receive the whole `Desenho`. `product` wraps the result in its own
 * svg, and `view` reworks that finished string.
 */
import { counter } from './counter.ts';
import { household } from './household.ts';
import { accentOf, content, lettering, seed } from './label.ts';
import { packages } from './packages.ts';
import { box, downwards, inset, isLight, light, oval, placed, svg } from './paint.ts';
import { produce } from './produce.ts';
import type { Desenho, Forma } from './shapes.ts';

/** What a maker's goods from the counter are wrapped with. */
function sticker({ cor, rotulo, detalhe }: Desenho) {
  if (!rotulo) return '';
  const brand = seed(rotulo);
  const accent = accentOf(brand);
  return placed(
    box(-48, -16, 96, 32, 9, accent, ' stroke="#fff" stroke-width="3"') +
      lettering(rotulo, 0, 0, 80, 20, isLight(accent) ? '#33241f' : '#fff', brand) +
      (detalhe
        ? oval(40, -30, 18, 18, light(cor, 0.8), ' stroke="#fff" stroke-width="3"') +
          content(detalhe, cor, 40, -30, 28)
        : ''),
    100,
    146,
  );
}

type Unpacked = keyof typeof produce | keyof typeof counter;
/**
 * The `Exclude` makes the compiler demand a painter for each remaining `Forma`, so the lookup in
 * `drawing` needs no fallback.
 */
const packed: Record<Exclude<Forma, Unpacked>, (desenho: Desenho) => string> = {
  ...packages,
  ...household,
};

const isAmong = <T extends object>(shapes: T, forma: Forma): forma is Forma & keyof T =>
  Object.hasOwn(shapes, forma);

function drawing(desenho: Desenho): string {
  const { forma, cor } = desenho;
  if (isAmong(produce, forma)) return produce[forma](cor);
  if (isAmong(counter, forma)) return counter[forma](cor) + sticker(desenho);
  return packed[forma](desenho);
}

/** A product on transparent ground, 200 by 200. */
export const product = (desenho: Desenho) => svg(200, 200, drawing(desenho));

/** Further pictures of a product: with one more of it on a coloured ground, and from close by. */
export function view(desenho: Desenho, picture: number): string {
  const drawing = product(desenho);
  // Odd numbers crop closer as they grow: 1 gives the viewBox "46 60 106 106", 3 gives "48 60 98
  // 98". The replacement needs exactly this viewBox text in the markup; otherwise the picture
  // comes back uncropped.
  if (picture % 2) {
    const side = 110 - 4 * picture;
    return drawing.replace('viewBox="0 0 200 200"', `viewBox="${45 + picture} 60 ${side} ${side}"`);
  }
  const ground = light(desenho.cor, 0.78);
  return svg(
    200,
    200,
    box(0, 0, 200, 200, 0, downwards(light(ground, 0.5), ground)) +
      oval(100, 176, 96, 20, '#fff', ' opacity=".7"') +
      inset(drawing, 'b', 74, 38, 118) +
      inset(drawing, 'a', 6, 32, 150),
  );
}
