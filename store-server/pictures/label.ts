/*
 * Prints a brand and a picture or word onto the face of a package. The brand's name is turned into
 * a number by `seed`, and that number picks typeface, accent and plate, so they stay together
 * without being stored. `label` chooses a layout by the face's proportions; both layouts then use
 * `plate`, `lettering` and `content`. Shapes may overrun the face, so the caller has to cope with
 * what sticks out.
 */
import { motifs } from './motifs.ts';
import { box, deep, isLight, light, mix, opacity, oval, path, placed } from './paint.ts';
import type { Desenho, Motivo } from './shapes.ts';

/** The part of a package that is printed on. */
export interface Face {
  /**
   * Left edge, with `y` as the top edge; the layouts work out the middle themselves, so 46 with a
   * width of 108 gives 100.
   */
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Always the same number for the same text: a brand looks the same on all its products. */
export const seed = (text = '') =>
  Array.from(text).reduce((sum, sign) => (sum * 31 + sign.charCodeAt(0)) % 9973, 7);

/**
 * Picked by brand % 6, so adding or reordering entries changes the look of existing brands.
 * `width` corrects the measured width for narrower families. The first entry also serves text
 * without a brand.
 */
const LETTERING = [
  { family: 'Arial,sans-serif', weight: 900, style: '', width: 1, capitals: false },
  { family: 'Times New Roman,serif', weight: 700, style: '', width: 0.92, capitals: false },
  {
    family: 'Arial,sans-serif',
    weight: 700,
    style: ' font-style="italic"',
    width: 1,
    capitals: false,
  },
  { family: 'Arial Narrow,Arial,sans-serif', weight: 700, style: '', width: 0.84, capitals: true },
  {
    family: 'Times New Roman,serif',
    weight: 700,
    style: ' font-style="italic"',
    width: 0.88,
    capitals: false,
  },
  { family: 'Arial,sans-serif', weight: 700, style: '', width: 1, capitals: true },
];

/** Width of bold letters as parts of their size. */
const letterWidth = (letter: string) =>
  /[iljtfrI.,'!\s]/.test(letter)
    ? 0.34
    : /[mwMW]/.test(letter)
      ? 0.87
      : /[A-ZÀ-Ý]/.test(letter)
        ? 0.7
        : 0.575;

/**
 * Measured in ems: "Leite" is 0.7 + 0.575 + 0.34 + 0.34 + 0.575 = 2.53.
 */
export const textWidth = (text: string) =>
  Array.from(text).reduce((sum, letter) => sum + letterWidth(letter), 0);

/**
 * The ampersand must go first, or the one in `&lt;` would be escaped again. Quotes stay, so this
 * suits text between tags, not attributes.
 */
export const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;');

/** Text that fits into a width, whatever fonts the reader's machine has. */
export function lettering(
  text = '',
  x: number,
  y: number,
  width: number,
  size: number,
  colour: string,
  brand = 0,
) {
  if (!text) return '';
  const font = LETTERING[brand % LETTERING.length];
  const shown = font.capitals ? text.toUpperCase() : text;
  const ems = textWidth(shown) * font.width;
  // Shrinks but does not enlarge: 2.53 ems in a width of 40 give 15.8, while in 86 they would
  // allow 34 and a `size` of 22 stays.
  const fitting = Math.min(size, width / ems);
  // `y` is the middle of the letters, so the baseline goes 0.35 of the size lower. `textLength`
  // makes the browser stretch or squeeze any substitute font to the computed width.
  return `<text x="${x}" y="${round(y + fitting * 0.35)}" font-family="${font.family}" font-weight="${font.weight}"${font.style} font-size="${round(fitting)}" textLength="${round(ems * fitting)}" lengthAdjust="spacingAndGlyphs" text-anchor="middle" fill="${colour}">${escaped(shown)}</text>`;
}

const round = (value: number) => Math.round(value * 10) / 10;

/** The colour that goes with a brand. */
export const accentOf = (brand: number) => ACCENTS[brand % ACCENTS.length];
const ACCENTS = [
  '#ffd23f',
  '#e4312b',
  '#1d4fa0',
  '#1f8a4c',
  '#ff8b00',
  '#5b2d82',
  '#0e3e86',
  '#c2185b',
];

/** What a brand prints its name on; `ink` is the colour of the letters. */
function plate(brand: number, cor: string, x: number, y: number, width: number, height: number) {
  const onPack = isLight(cor) ? deep(mix(cor, '#402020', 0.6)) : '#ffffff';
  const accent = accentOf(brand);
  const ink = isLight(cor) ? accent : deep(cor, 0.6);
  // The plates using this are white, so an accent that is itself light gives way to dark brown.
  const strong = isLight(ink) ? '#33241f' : ink;
  switch (brand % 5) {
    case 0:
      return { ink: strong, drawing: oval(x, y, width / 2, height / 2, '#fff') };
    case 1:
      return {
        ink: isLight(accent) ? '#33241f' : '#ffffff',
        drawing: box(x - width, y - height * 0.42, width * 2, height * 0.84, 0, accent),
      };
    // A product without a brand lands here, as the seed of an empty text is 7 and 7 % 5 is 2: no
    // empty plate is drawn.
    case 2:
      return { ink: onPack, drawing: '' };
    case 3:
      return {
        ink: strong,
        drawing: box(x - width / 2, y - height * 0.42, width, height * 0.84, 5, '#fff'),
      };
    default:
      return {
        ink: strong,
        drawing: path(
          `M${x - width} ${y - height * 4}h${width * 2}v${height * 4.3}q${-width} ${height * 0.5} ${-width * 2} 0Z`,
          '#fff',
        ),
      };
  }
}

/** Behind the picture: a disc, a hill, a slope or a frame. */
function scene(kind: number, cor: string, { x, y, width, height }: Face) {
  const [cx, bottom] = [x + width / 2, y + height];
  const bright = light(cor, 0.32);
  switch (kind % 4) {
    case 0:
      return oval(cx, y + height * 0.68, width * 0.46, width * 0.46, bright);
    case 1:
      return path(
        `M${x - width} ${bottom + 60}V${y + height * 0.7}q${width * 1.5} ${-height * 0.34} ${width * 3} 0V${bottom + 60}Z`,
        bright,
      );
    // The slope climbs over three widths. On a face 100 high it enters at 78 on the left and
    // leaves at 56 on the right.
    case 2:
      return path(
        `M${x - width} ${bottom + 60}V${bottom}L${x + width * 2} ${y + height * 0.34}V${bottom + 60}Z`,
        deep(cor, 0.55),
      );
    default:
      return box(x - width, y + height * 0.46, width * 3, height * 0.44, 0, light(cor, 0.82));
  }
}

/** The brand with a picture or a word of what is inside, below it or, on a wide face, beside it. */
export function label(face: Face, desenho: Desenho): string {
  // A face of 104 by 82 goes beside, as the limit is 102.5; one of 94 by 76 misses its limit of 95
  // and goes below.
  return face.width > face.height * 1.25 ? beside(face, desenho) : below(face, desenho);
}

function below(face: Face, { cor, rotulo = '', detalhe = '' }: Desenho) {
  const { x, y, width, height } = face;
  const cx = x + width / 2;
  const brand = seed(rotulo);
  const { ink, drawing } = plate(brand, cor, cx, y + height * 0.2, width, height * 0.36);
  return (
    scene(seed(cor + detalhe), cor, face) +
    drawing +
    lettering(rotulo, cx, y + height * 0.2, width * 0.88, height * 0.27, ink, brand) +
    content(detalhe, cor, cx, y + height * 0.7, Math.min(width * 0.92, height * 0.58))
  );
}

function beside({ x, y, width, height }: Face, { cor, rotulo = '', detalhe = '' }: Desenho) {
  const brand = seed(rotulo);
  // Without a detail the brand moves from a third of the width to the middle.
  const [cx, cy] = [x + width * (detalhe ? 0.33 : 0.5), y + height / 2];
  const { ink, drawing } = plate(brand, cor, cx, cy, width * 0.62, height * 0.6);
  const size = Math.min(width * 0.32, height * 0.86);
  const right = x + width * 0.82;
  return (
    drawing +
    lettering(rotulo, cx, cy, width * 0.56, height * 0.5, ink, brand) +
    (detalhe && oval(right, cy, size * 0.6, size * 0.6, light(cor, 0.4))) +
    content(detalhe, cor, right, cy, size)
  );
}

export const isMotif = (name: string): name is Motivo => Object.hasOwn(motifs, name);

/** A motif by its name, or a few words on a light strip. */
export function content(detalhe: string, cor: string, x: number, y: number, size: number) {
  // Motifs are about 100 wide, so a size of 54.5 becomes a scale of 0.545.
  if (isMotif(detalhe)) return placed(motifs[detalhe], x, y, round(size) / 100);
  if (!detalhe) return '';
  const ink = isLight(cor) ? '#33241f' : deep(cor, 0.7);
  return (
    box(x - size / 2, y - size * 0.18, size, size * 0.36, size * 0.18, '#fff', opacity(0.94)) +
    lettering(detalhe, x, y, size * 0.82, size * 0.27, ink)
  );
}
