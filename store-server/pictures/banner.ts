/*
 * Draws a banner as one SVG text: a backdrop, the products, the words and, when the text names a
 * price or a discount, a star with it. LAYOUT gives each format its places as parts of the
 * banner's size, and banner scales them before anything is drawn. SVG paints in the order of the
 * text, so the order in which the strings are joined decides what covers what.
 */
import { type Formato, FORMATOS, type TextoBanner } from '../catalogue/banners.ts';
import { desenho } from '../catalogue/products.ts';
import { FONT, fitted, headline, LINE } from './headline.ts';
import { textWidth } from './label.ts';
import {
  box,
  deep,
  downwards,
  inset,
  light,
  mix,
  opacity,
  oval,
  path,
  placed,
  svg,
} from './paint.ts';
import { product } from './product.ts';

interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** How wide a thing is, as a part of its picture: as wide as its shadow on the ground. */
const breadth = (drawing: string) =>
  Number(/rx="(\d+)" ry="[\d.]+" fill="url\(#ground\)"/.exec(drawing)?.[1] ?? 80) / 100;

/**
 * Each product takes 84% of its breadth in the row, so neighbours overlap a little: 0.8 counts as
 * 0.672.
 */
const OVERLAP = 0.84;

/**
 * Products on one ground, the first one in front, in the middle; what would get too small side by
 * side stands in two rows.
 */
export function group(drawings: string[], stage: Area): string {
  const things = drawings.map((drawing, i) => ({
    drawing,
    i,
    breadth: breadth(drawing) * OVERLAP,
  }));
  const [front, back] = [things.filter(({ i }) => i % 2 === 0), things.filter(({ i }) => i % 2)];
  const { x, y, width, height } = stage;
  // One row is kept if its products get larger than 60% of the height, or if there are fewer than
  // four. Five of breadth 0.8 on a stage of 400 by 300 would have a size of 119, under 180, so
  // they go in two rows and reach about 198.
  if (sizeOf(things, stage) > height * 0.6 || things.length < 4) {
    // Five products stand as 3, 1, 0, 2, 4, which keeps the first in the middle.
    return side([...[...back].reverse(), ...front], stage);
  }
  // The back row comes first in the text, so the front row is painted over it; its ground lies
  // higher, at 66% of the height.
  return (
    side(back, { x: x + width * 0.1, y, width: width * 0.8, height: height * 0.66 }) +
    side(front, { x, y: y + height * 0.2, width, height: height * 0.8 })
  );
}

interface Thing {
  drawing: string;
  /**
   * Place in the whole group, kept when that is split in rows, so that `p0`, `p1` and so on stay
   * distinct in one banner.
   */
  i: number;
  breadth: number;
}

/**
 * The largest size at which the row fits both ways. With no things the division gives Infinity, so
 * the height is the answer.
 */
const sizeOf = (things: Thing[], { width, height }: Area) =>
  Math.min(height, width / things.reduce((sum, thing) => sum + thing.breadth, 0));

function side(things: Thing[], stage: Area) {
  const size = sizeOf(things, stage);
  const breadths = things.reduce((sum, thing) => sum + thing.breadth, 0);
  let left = stage.x + (stage.width - breadths * size) / 2;
  // The middles are worked out from left to right before the sort, which only sets the painting
  // order: the highest index first, the first product last and on top.
  return things
    .map((thing) => {
      const middle = left + (thing.breadth * size) / 2;
      left += thing.breadth * size;
      return { ...thing, middle };
    })
    .sort((one, other) => other.i - one.i)
    .map(({ drawing, i, middle }) =>
      inset(drawing, `p${i}`, middle - size / 2, stage.y + stage.height - size, size),
    )
    .join('');
}

/** "30%" or "R$ 1,99" out of the banner's text, with the words that belong to it. */
function price(texto = ''): [before: string, value: string, after: string] | undefined {
  const [, from, value] = /(até|a partir de)?\s*(\d+%|R\$ \d+(?:,\d\d)?)/.exec(texto) ?? [];
  // "até 30%" gives "até", "30%" and "OFF"; "R$ 1,99" gives empty words on both sides.
  return value ? [from ?? '', value, value.endsWith('%') ? 'OFF' : ''] : undefined;
}

/**
 * Corners lie in turn at the full radius and at 88% of it; 18 points make 36 corners, 10 degrees
 * apart.
 */
const star = (points: number, radius: number) =>
  'M' +
  Array.from({ length: points * 2 }, (_, i) => {
    const angle = (i / points) * Math.PI;
    const far = i % 2 ? radius * 0.88 : radius;
    return `${Math.round(Math.cos(angle) * far)} ${Math.round(Math.sin(angle) * far)}`;
  }).join('L') +
  'Z';

function flash(
  [before, value, after]: [string, string, string],
  x: number,
  y: number,
  radius: number,
) {
  // With a radius of 100 the value gets a size of 62, or 50 if its textWidth is 3, so a long price
  // shrinks to stay in the star.
  const size = Math.min(radius * 0.62, (radius * 1.5) / textWidth(value));
  const middle = ' text-anchor="middle"';
  return placed(
    path(
      star(18, radius),
      '#7a0d0d',
      `${opacity(0.25)} transform="translate(0 ${radius * 0.07})"`,
    ) +
      path(star(18, radius), '#ffd426') +
      headline(before, 0, -size * 0.52, radius * 0.25, '#7a0d0d', middle) +
      headline(value, 0, size * 0.33, size, '#b3120f', middle) +
      headline(after, 0, size * 0.33 + radius * 0.36, radius * 0.34, '#7a0d0d', middle),
    x,
    y,
    1,
    -9,
  );
}

/** Rays of light, a bright disc behind the products and a table under them. */
function backdrop(cor: string, width: number, height: number, stage: Area, centred: boolean) {
  const [cx, bottom] = [stage.x + stage.width / 2, stage.y + stage.height];
  const radius = Math.min(stage.width * 0.46, stage.height * 0.6);
  const cy = bottom - stage.height * 0.5;
  // Longer than the diagonal, so rays from a centre inside the banner reach past its edges.
  const far = width + height;
  const edge = (step: number) =>
    `${Math.round(cx + Math.cos((step / 8) * Math.PI) * far)} ${Math.round(cy + Math.sin((step / 8) * Math.PI) * far)}`;
  const rays = Array.from(
    { length: 16 },
    (_, i) => `M${Math.round(cx)} ${Math.round(cy)}L${edge(i)}L${edge(i + 0.5)}Z`,
  );
  const table = light(mix(cor, '#ffe9c7', 0.8), 0.3);
  return (
    box(0, 0, width, height, 0, downwards(light(cor, 0.08), deep(cor, 0.45))) +
    path(rays.join(''), '#fff', opacity(0.05)) +
    oval(cx, cy, radius * 1.2, radius * 1.2, light(cor, 0.5), opacity(0.3)) +
    oval(cx, cy, radius, radius, light(cor, 0.75), opacity(0.5)) +
    (centred
      ? path(
          `M0 ${height}V${bottom - stage.height * 0.12}Q${cx} ${bottom - stage.height * 0.3} ${width} ${bottom - stage.height * 0.12}V${height}Z`,
          table,
        )
      : oval(cx, bottom + height * 0.05, stage.width * 0.62, height * 0.17, table))
  );
}

function words(
  { titulo, texto }: TextoBanner,
  { x, y, width, height }: Area,
  largest: number,
  centred: boolean,
) {
  const title = fitted(titulo, width, texto ? height * 0.66 : height, largest);
  const text = texto
    ? fitted(texto, width, height * 0.34, title.size * 0.46)
    : { size: 0, lines: [] };
  const total = title.lines.length * title.size * LINE + text.lines.length * text.size * 1.12;
  const left = centred ? x + width / 2 : x;
  const anchor = centred ? ' text-anchor="middle"' : '';
  // Moved on by each line as it is drawn, so title lines must come before text lines. The first
  // text line moves by 1.5 sizes instead of 1.12, which sets it off from the title.
  let line = y + (height - total) / 2 - title.size * 0.2;
  return [
    ...title.lines.map((words) =>
      headline(words, left, (line += title.size * LINE), title.size, '#fff', anchor),
    ),
    ...text.lines.map((words, i) =>
      headline(
        words,
        left,
        (line += text.size * (i ? 1.12 : 1.5)),
        text.size,
        '#fff',
        `${anchor}${opacity(0.94)}`,
      ),
    ),
  ].join('');
}

const area = (x: number, y: number, width: number, height: number): Area => ({
  x,
  y,
  width,
  height,
});

/** Where the words, the products and the price stand, as parts of the banner's size. */
const LAYOUT: Record<
  Formato,
  { words: Area; stage: Area; flash: [number, number, number]; centred?: boolean }
> = {
  painel: {
    words: area(0.1, 0.12, 0.36, 0.72),
    stage: area(0.47, 0.08, 0.42, 0.86),
    flash: [0.9, 0.26, 0.18],
  },
  capa: {
    words: area(0.06, 0.21, 0.88, 0.31),
    stage: area(0.03, 0.53, 0.94, 0.44),
    flash: [0.87, 0.6, 0.13],
    centred: true,
  },
  grande: {
    words: area(0.05, 0.1, 0.42, 0.8),
    stage: area(0.48, 0.08, 0.44, 0.86),
    flash: [0.92, 0.28, 0.2],
  },
  largo: {
    words: area(0.05, 0.1, 0.44, 0.8),
    stage: area(0.49, 0.14, 0.48, 0.8),
    flash: [0.9, 0.24, 0.18],
  },
  pequeno: {
    words: area(0.05, 0.08, 0.47, 0.84),
    stage: area(0.53, 0.08, 0.44, 0.86),
    flash: [0.91, 0.3, 0.22],
  },
  quadrado: {
    words: area(0.05, 0.04, 0.9, 0.32),
    stage: area(0.04, 0.36, 0.92, 0.6),
    flash: [0.82, 0.5, 0.14],
    centred: true,
  },
  vertical: {
    words: area(0.07, 0.05, 0.86, 0.3),
    stage: area(0.03, 0.4, 0.94, 0.55),
    flash: [0.82, 0.48, 0.13],
    centred: true,
  },
  faixa: {
    words: area(0.05, 0.1, 0.46, 0.8),
    stage: area(0.52, 0.04, 0.38, 0.9),
    flash: [0.94, 0.4, 0.32],
  },
  cartaz: {
    words: area(0.05, 0.1, 0.46, 0.8),
    stage: area(0.52, 0.1, 0.44, 0.84),
    flash: [0.91, 0.27, 0.2],
  },
};

export function banner(texto: TextoBanner & { formato: Formato }): string {
  const [width, height] = FORMATOS[texto.formato];
  const layout = LAYOUT[texto.formato];
  const scaled = ({ x, y, ...size }: Area) =>
    area(x * width, y * height, size.width * width, size.height * height);
  // On a banner of 1000 by 400, the stage of `painel` is 420 by 344 and starts at 470, 32.
  const stage = scaled(layout.stage);
  const offer = price(texto.texto);
  const [x, y, radius] = layout.flash;
  // Ids without a drawing are dropped before the group is numbered, so the next known product
  // takes the front.
  const drawings = texto.produtos
    .map((id) => desenho(id))
    .filter((found) => found !== undefined)
    .map(product);
  // The star is joined last so that it lies over products and words. Its radius is a part of the
  // shorter side, which keeps it in proportion on long, low banners.
  return svg(
    width,
    height,
    FONT +
      backdrop(texto.cor, width, height, stage, !!layout.centred) +
      group(drawings, stage) +
      words(
        texto,
        scaled(layout.words),
        height * (width > height * 1.5 ? 0.26 : 0.15),
        !!layout.centred,
      ) +
      (offer ? flash(offer, x * width, y * height, radius * Math.min(height, width)) : ''),
  );
}
