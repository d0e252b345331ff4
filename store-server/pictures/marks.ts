/*
 * Draws the pictures that belong to no product: the shop's name, ways to pay, round icons and an
 * empty bag. The exported functions return whole SVG documents, unlike the fragments they are
 * built from. Names decide the rest: a known word or motif picks a drawing, and otherwise `seed`
 * picks a colour that stays the same for that name.
 */
import { FONT, headline } from './headline.ts';
import { isMotif, lettering, seed } from './label.ts';
import { motifs } from './motifs.ts';
import {
  ball,
  box,
  deep,
  downwards,
  light,
  line,
  mix,
  opacity,
  oval,
  path,
  placed,
  shine,
  svg,
} from './paint.ts';

/** What the signboard says. */
const NAME = 'Quitandix';

/** An orange with a leaf for the Q. */
function orange(cx: number, cy: number, radius: number) {
  // Starts inside the ring and ends at 1.3 radii right and down, outside it, so it doubles as the
  // tail of the Q.
  const leaf = path(
    `M${cx + radius * 0.2} ${cy + radius * 0.35}q${radius * 0.95} ${radius * 0.1} ${radius * 1.1} ${radius * 0.95}q${-radius} ${radius * 0.05} ${-radius * 1.1} ${-radius * 0.95}Z`,
    '#2f9e44',
  );
  // The stroke lies half inside and half outside its radius, so the ring covers 0.51 to 1.01 of
  // `radius`. The white disc behind, at 1.12, shows as hole and as edge.
  const ring = oval(
    cx,
    cy,
    radius * 0.76,
    radius * 0.76,
    'none',
    ` stroke="#ff8b00" stroke-width="${radius * 0.5}"`,
  );
  return oval(cx, cy, radius * 1.12, radius * 1.12, '#fff') + ring + leaf;
}

/** The orange and the rest of the name, white around everything: it reads on any header. */
function wordmark(x: number, y: number, size: number) {
  // At size 78 the radius is about 25. The letters start at 2.25 radii, just past the disc's right
  // edge at 2.22.
  const radius = size * 0.32;
  const rest = headline(NAME.slice(1), x + radius * 2.25, y, size, '#0b7a43');
  // Half of the stroke falls outside the letters, about 5.5 at size 78. The outlined copy goes
  // first, so its white edge cannot cover the orange or the green letters.
  const edge = ` stroke="#fff" stroke-width="${size * 0.14}" stroke-linejoin="round"`;
  return (
    headline(NAME.slice(1), x + radius * 2.25, y, size, '#fff', edge) +
    orange(x + radius * 1.1, y - radius * 0.94, radius) +
    rest
  );
}

export const logo = () => svg(440, 64, FONT + wordmark(8, 55, 78));
/** For the small square beside a search field. */
export const emblem = () => svg(64, 64, box(0, 0, 64, 64, 0, '#fff') + orange(30, 30, 25));
export const siteLogo = () => svg(250, 50, FONT + wordmark(4, 42, 53));

const COLOURS = [
  '#0e3e86',
  '#b3392f',
  '#0b7a43',
  '#5b2d82',
  '#b45309',
  '#0f6f7d',
  '#9d174d',
  '#334155',
];
/**
 * Depends on the exact letters, so callers pass the name in lower case.
 */
const colourOf = (name: string) => COLOURS[seed(name) % COLOURS.length];

/** "ticket_alimentacao.png" is written "Ticket Alimentação". */
const spoken = (name: string) =>
  name
    .replace(/cao\b/g, 'ção')
    .replace(/[_-]+/g, ' ')
    .replace(/(^| )\S/g, (letter) => letter.toUpperCase());

/**
 * The first match wins, so a name with both "pix" and "troco" gets the first sign. Drawings are
 * centred on 0,0 for `placed`, and the colour is that of the words below.
 */
const SIGNS: [pattern: RegExp, colour: string, drawing: string][] = [
  [
    /pix/,
    '#16857a',
    path(
      'M0-21L21 0L0 21L-21 0Z',
      '#2bb5a6',
      ' stroke="#2bb5a6" stroke-width="7" stroke-linejoin="round"',
    ) +
      path(
        'M0-10L10 0L0 10L-10 0Z',
        '#fff',
        ' stroke="#fff" stroke-width="3" stroke-linejoin="round"',
      ),
  ],
  [
    /dinheiro|troco/,
    '#2f7d4f',
    box(-34, -19, 68, 38, 5, downwards('#7cc596', '#3f9a63')) +
      oval(0, 0, 11, 11, '#e4f5ea') +
      line('M0-6V6M-25-10h6M19 10h6', '#2f7d4f', 4),
  ],
  [
    /aliment|refei|restaurante|ticket|vale/,
    '#b45309',
    box(-34, -20, 68, 40, 7, downwards('#ffb347', '#f08a1f')) +
      line('M-12-10V10M-17-10v5q5 5 10 0v-5M12-10q-7 8 0 12V10', '#fff', 3.6),
  ],
  [
    /bolsinho|carteira|wallet/,
    '#5b2d82',
    box(-32, -18, 64, 40, 9, downwards('#9a6cc9', '#6a3a9c')) +
      box(8, -5, 28, 15, 7, '#f0e4fb') +
      oval(17, 2.5, 3.4, 3.4, '#6a3a9c'),
  ],
];

/** A way to pay: a neutral sign of its kind, or a card, with its name. */
export function payment(file: string): string {
  const name = file.toLowerCase();
  const colour = colourOf(name);
  const sign = SIGNS.find(([pattern]) => pattern.test(name));
  // A recognised kind uses the sign's own colour; `colour` matters just for the card further down.
  if (sign) {
    return svg(
      120,
      76,
      box(1, 1, 118, 74, 10, '#fff', ' stroke="#d9dee6"') +
        placed(sign[2], 60, 28, 0.86) +
        lettering(spoken(name), 60, 61, 104, 17, sign[1]),
    );
  }
  return svg(
    120,
    76,
    box(1, 1, 118, 74, 10, downwards(light(colour, 0.14), deep(colour, 0.3))) +
      path(
        'M1 52C40 30 70 78 119 40V65a10 10 0 0 1-10 10H11a10 10 0 0 1-10-10Z',
        '#fff',
        opacity(0.12),
      ) +
      box(12, 12, 20, 14, 3, downwards('#ffe08a', '#d9a632')) +
      line('M92 13q5 6 0 12M99 10q8 9 0 18', '#fff', 2.4, opacity(0.8)) +
      lettering(spoken(name), 60, 51, 100, 23, '#fff'),
  );
}

/** A small round sign: a motif by its name, else the name's first letter. */
export function icon(file: string): string {
  const name = file.toLowerCase();
  const colour = colourOf(name);
  // At 0.66 a motif is about 66 wide and fits the disc of 94.
  if (isMotif(name))
    return svg(96, 96, oval(48, 48, 47, 47, '#fff3dc') + placed(motifs[name], 48, 48, 0.66));
  // An empty name leaves the disc blank, since `lettering` returns nothing for empty text.
  return svg(
    96,
    96,
    oval(48, 48, 47, 47, ball(colour)) +
      shine(28, 26, 7, 13, 45, 0.3) +
      lettering(name.slice(0, 1).toUpperCase(), 48, 48, 60, 56, '#fff'),
  );
}

/** A bag without a picture on it. */
export const placeholder = () =>
  svg(
    200,
    200,
    path(
      'M56 74H144L152 158C152 164 148 168 142 168H58C52 168 48 164 48 158Z',
      mix('#e3e8f0', '#ffffff', 0.3),
    ) +
      line('M78 84V66C78 36 122 36 122 66V84', '#cfd6e2', 8) +
      line('M82 120Q100 138 118 120', '#cfd6e2', 7),
  );
