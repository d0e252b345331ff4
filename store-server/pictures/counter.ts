/*
 * Returns SVG fragments for unpacked goods on a field about 200 units wide, one function per shape
 * name, each given the main colour of the goods. Further tones are derived from that colour, while
 * plates, bones, leaves and the like keep fixed ones. Small shapes such as egg or roll are drawn
 * around the origin and moved, scaled and turned by placed. The order of joining is the order of
 * painting, so backgrounds and rear pieces come first. The satisfies clause checks the keys but
 * keeps the exact type, so dishes.ts can call an entry without testing whether it exists.
 */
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
  shadow,
  shine,
  sideways,
} from './paint.ts';
import { seed } from './label.ts';
import { ruffled } from './produce.ts';
import type { Forma } from './shapes.ts';

/** The butcher's tray seen from above, with its film. */
const tray = (content: string, colour = '#2d2f33') =>
  shadow(100, 168, 86) +
  box(12, 42, 176, 124, 18, deep(colour, 0.6)) +
  box(12, 38, 176, 122, 18, downwards(light(colour, 0.16), colour)) +
  box(22, 48, 156, 102, 12, deep(colour, 0.7)) +
  content +
  path('M22 60C22 52 26 48 34 48H82L40 150H34C26 150 22 146 22 138Z', '#fff', opacity(0.13)) +
  path('M96 48H110L68 150H54Z', '#fff', opacity(0.1));

/**
 * Shared by the rims of the cuts below and the band in the bacon, so a change here shows in both.
 */
const fat = '#f8e6d8';

/**
 * The bone and its two knuckles come first, so that the meat covers the inner end of the bone at
 * 24, 30.
 */
const drumstick = (cor: string) =>
  line('M24 30L50 62', '#efe3d0', 11) +
  oval(49, 66, 7, 6, '#fbf3e6') +
  oval(55, 59, 6.5, 6, '#f5ead8') +
  path(
    'M-50-22C-48-52-6-58 16-34C34-14 32 12 32 32C30 38 24 42 18 40C0 38-18 36-32 24C-46 12-52-4-50-22Z',
    ball(cor),
  ) +
  shine(-20, -26, 8, 17, 60, 0.35);

/**
 * Mirrored around x = 0 and, with its tied ends, 71 units long to either side. At the largest
 * scale used, 1.16, that is about 82, which still fits around a centre near 100.
 */
const sausage = (cor: string) =>
  path(
    'M-62-8C-66-24-44-30-36-24C-14-12 14-12 36-24C44-30 66-24 62-8C54 18-54 18-62-8Z',
    ball(cor),
  ) +
  line('M-40-14C-16-3 16-3 40-14', light(cor, 0.6), 4, opacity(0.55)) +
  line('M-62-14l-9-5M62-14l9-5', deep(cor, 0.4), 5);

/**
 * The tail and the eye are laid over the ringed body, and the feelers reach out to x = 72, much
 * further than the back does on the left. That uneven reach matters when a shrimp is placed near
 * the right edge.
 */
const shrimp = (cor: string) =>
  path(
    'M38-34C4-50-40-34-44 4C-46 30-26 46-4 44C-14 34-18 24-14 14C-8-4 14-8 34-10C46-14 48-30 38-34Z',
    ball(cor),
  ) +
  line(
    'M18-39C16-28 18-18 20-10M-4-39C-6-26-2-14 4-6M-26-28C-20-18-14-8-8 2M-42-4C-32-2-22 4-15 10M-40 20C-30 18-22 18-14 20',
    light(cor, 0.65),
    3,
  ) +
  path(
    'M-6 44C6 38 16 40 24 48C14 54 4 54-4 48C4 58 4 64 0 70C-10 64-14 54-12 44Z',
    deep(cor, 0.5),
  ) +
  oval(34, -25, 3, 3, '#2a1a1a') +
  line('M40-30C56-34 66-28 72-16M40-27C52-26 60-16 62-4', deep(cor, 0.4), 1.8);

const roll = (cor: string) =>
  path('M-62 4C-62-26-34-36 0-36C34-36 62-26 62 4C62 26 36 32 0 32C-36 32-62 26-62 4Z', ball(cor)) +
  path('M-46-6C-24-26 22-28 46-10C24-12-22-8-46-6Z', light(cor, 0.62)) +
  line('M-46-6C-22-8 24-12 46-10', deep(cor, 0.9), 2.5, opacity(0.55));

/**
 * The widest point lies at y = 6, below the middle, so the blunt end points down into the carton.
 */
const egg = (cor: string) =>
  path('M0-27C13-27 21-8 21 6C21 20 12 27 0 27C-12 27-21 20-21 6C-21-8-13-27 0-27Z', ball(cor));

/**
 * The ball-shaded shape is a few units smaller than the pale one beneath it, and the difference
 * shows as a rind. The inner placed only turns the slice around its own centre; the caller wraps
 * it in a second one for position and size.
 */
const slice = (cor: string, degrees: number) =>
  placed(
    path(
      'M-46-6C-48-34-24-44 4-42C34-42 50-26 48 0C48 26 26 40-2 38C-30 38-46 20-46-6Z',
      light(cor, 0.55),
    ) +
      path(
        'M-42-6C-44-30-22-40 4-38C32-38 46-24 44 0C44 22 24 36-2 34C-28 34-42 18-42-6Z',
        ball(cor),
      ) +
      line('M-18-12l9 3M10-22l8 5M16 6l-9 5M-14 14l7 4M28-6l4 6', light(cor, 0.5), 4, opacity(0.7)),
    0,
    0,
    1,
    degrees,
  );

/** Steaks, a roast with its layer of fat, a cut with marbling. */
const CUTS = [
  (cor: string) =>
    path(
      'M34 104C28 72 56 54 92 58C122 52 160 58 166 88C172 116 152 138 120 136C104 142 88 136 78 138C52 142 38 126 34 104Z',
      fat,
    ) +
    path(
      'M42 102C38 78 62 63 92 68C120 62 150 68 155 90C160 112 142 128 116 126C100 132 84 126 74 128C54 130 44 120 42 102Z',
      ball(cor),
    ) +
    line(
      'M62 92C74 84 82 92 94 84M70 112C82 106 88 114 100 108M108 82C118 78 124 86 136 82M112 108C122 100 130 108 142 100M94 98C100 94 106 98 112 94',
      light(cor, 0.62),
      3.2,
      opacity(0.85),
    ),
  (cor: string) =>
    [0, 1]
      .map((i) =>
        placed(
          path(
            'M-44-4C-46-30-18-42 8-36C36-34 48-12 42 12C38 34 10 42-10 36C-32 36-42 20-44-4Z',
            fat,
          ) +
            path(
              'M-38-2C-40-24-16-34 8-29C32-28 42-10 36 10C32 28 10 34-9 29C-28 29-36 18-38-2Z',
              ball(i ? cor : deep(cor, 0.15)),
            ) +
            line('M-22-6C-12-14-4-4 6-12M-14 14C-4 6 6 16 18 6', light(cor, 0.6), 3, opacity(0.8)),
          72 + i * 54,
          94 + i * 10,
          1,
          i * 24 - 8,
        ),
      )
      .join(''),
  (cor: string) =>
    path(
      'M30 118C32 82 66 56 108 56C146 56 172 76 170 96C168 112 148 110 128 118C96 134 52 146 38 136C32 132 30 126 30 118Z',
      ball(cor),
    ) +
    path(
      'M30 118C32 82 66 56 108 56C146 56 172 76 170 96C162 78 138 68 108 70C74 72 46 92 38 136C32 132 30 126 30 118Z',
      fat,
    ) +
    line(
      'M62 118C80 104 92 112 110 96M92 122C106 112 122 112 140 98M84 98C96 90 106 92 118 84',
      light(cor, 0.6),
      3,
      opacity(0.7),
    ),
];

/** What the butcher, the fishmonger, the dairy counter and the bakery lay out unpacked. */
export const counter = {
  // The colour alone selects the drawing, so the same colour gets the same cut each time. With
  // three cuts, a seed of 7 gives index 1, the two steaks. The seed must be a whole number of at
  // least 0, since -1 % 3 stays -1 and finds no entry. Adding a cut reshuffles which colour gets
  // which.
  carne: (cor: string) => tray(CUTS[seed(cor) % CUTS.length](cor)),

  // Five bones, 11 wide and 24 apart, with a radius of half their width for round ends. The lines
  // of fat run through the gaps: the first bone ends at 57, the next begins at 70, and the line
  // stands at 64.
  costela: (cor: string) =>
    tray(
      path(
        'M32 72C60 60 140 60 168 72C174 92 172 114 166 130C140 140 60 140 34 130C28 112 26 92 32 72Z',
        ball(cor),
      ) +
        [46, 70, 94, 118, 142]
          .map((x) => box(x, 58, 11, 82, 5.5, sideways('#fbf1e2', '#dcc6a8')))
          .join('') +
        line(
          'M64 76V124M88 74V126M112 74V126M136 76V124M160 80V120',
          light(cor, 0.5),
          2.6,
          opacity(0.6),
        ),
    ),

  'carne-moida': (cor: string) => {
    const strand = 'M-11 2q5-9 11-2t11-3';
    const strands = Array.from({ length: 40 }, (_, i) => {
      // Scattered by arithmetic instead of chance, so the drawing comes out the same each time. As
      // 31 and 113 share no factor, the 40 x values all differ and lie between 44 and 156. Eight
      // strands make a row, and i % 3 roughens it: strand 9 lands at x = 44 + 53 = 97 and y = 70 +
      // 14 + 0 = 84.
      const [x, y] = [44 + ((i * 31) % 113), 70 + Math.floor(i / 8) * 14 + (i % 3) * 3];
      // The rotation follows the translation, so a strand turns on its own centre and not around
      // the corner of the picture.
      return `<use href="#fio" transform="translate(${x} ${y})rotate(${(i * 67) % 180})"/>`;
    });
    // One strand is defined as three strokes of falling width, which gives it an edge and a gleam,
    // and is then used 40 times by its id. The box beneath fills the gaps between strands.
    return tray(
      `<defs><g id="fio">${line(strand, deep(cor, 0.7), 11)}${line(strand, light(cor, 0.12), 8)}${line('M-8-2q4-4 7-1', light(cor, 0.5), 2)}</g></defs>` +
        box(32, 57, 136, 84, 30, deep(cor, 0.9)) +
        strands.join(''),
    );
  },

  bacon: (cor: string) => {
    // The lower edge is the upper wave moved down by 26, so stacked strips nest. They are set 21
    // to 23 apart and overlap by 3 to 5 units, each covering the lower edge of the one above. The
    // last begins at 121 and ends near 149, just inside the tray's inner edge at 150.
    const strip = (y: number) =>
      placed(
        path(
          'M30 0C54-8 76 8 100 0C124-8 146 8 170 0V26C146 34 124 18 100 26C76 34 54 18 30 26Z',
          ball(cor),
        ) +
          line('M30 8C54 0 76 16 100 8C124 0 146 16 170 8', fat, 6) +
          line('M30 19C54 11 76 27 100 19C124 11 146 27 170 19', light(cor, 0.66), 3),
        0,
        y,
      );
    return tray(strip(54) + strip(77) + strip(100) + strip(121));
  },

  // The leg bone is painted before the body, which hides its inner end. The contour lines on thigh
  // and wing repeat parts of the paths they follow, for example the curve from 92, 118 to 130, 70,
  // so path and line have to be changed together.
  frango: (cor: string) =>
    shadow(100, 166, 86) +
    oval(100, 148, 90, 18, downwards('#ffffff', '#c6d0da')) +
    line('M158 74L180 56', '#efe3d0', 11) +
    oval(180, 50, 7, 6.5, '#fbf3e6') +
    oval(186, 57, 6.5, 6.5, '#f5ead8') +
    path(
      'M20 116C18 76 56 44 100 44C150 44 180 82 176 120C174 146 146 156 100 156C54 156 22 146 20 116Z',
      ball(cor),
    ) +
    path(
      'M92 118C84 92 104 70 130 70C146 70 156 66 162 72C168 80 164 90 162 104C158 130 138 142 118 138C104 136 96 130 92 118Z',
      ball(light(cor, 0.12)),
    ) +
    line(
      'M92 118C84 92 104 70 130 70M118 138C104 136 96 130 92 118',
      deep(cor),
      2.6,
      opacity(0.35),
    ) +
    path(
      'M30 108C36 92 56 90 68 102C76 112 70 126 56 128C46 130 36 126 28 130C24 124 26 116 30 108Z',
      ball(light(cor, 0.05)),
    ) +
    line('M68 102C76 112 70 126 56 128', deep(cor), 2.4, opacity(0.35)) +
    shine(72, 66, 7, 20, 62, 0.45) +
    leafPair(30, 150) +
    leafPair(150, 152),

  coxa: (cor: string) =>
    tray(
      placed(drumstick(deep(cor, 0.1)), 118, 92, 0.78, -28) +
        placed(drumstick(cor), 78, 98, 0.84, 4),
      '#e9ebee',
    ),

  // Rear sausages take a deep tone and the foremost one the plain colour, which separates them
  // where they overlap. The shrimps and rolls below are stacked in the same way.
  linguica: (cor: string) =>
    shadow(100, 162, 80) +
    placed(sausage(deep(cor, 0.25)), 102, 62, 1.12, -8) +
    placed(sausage(deep(cor, 0.12)), 98, 98, 1.16, 5) +
    placed(sausage(cor), 102, 134, 1.12, -4),

  peixe: (cor: string) => {
    const body =
      'M12 102C34 66 86 56 124 76C140 84 150 92 158 96C168 86 180 74 192 70C188 88 188 112 192 134C178 130 166 118 158 108C146 116 136 126 122 132C84 150 34 138 12 102Z';
    // Both fins come before the body so that it covers their roots; scales, gill, eye and side fin
    // have to follow it, or it would hide them.
    return (
      shadow(100, 162, 78) +
      path('M70 70C82 46 112 44 130 52C124 62 124 70 126 80Z', deep(cor, 0.5)) +
      path('M84 138C92 154 106 158 118 154C114 146 114 138 116 130Z', deep(cor, 0.5)) +
      path(body, downwards(deep(cor, 0.35), light(cor, 0.7))) +
      line(
        'M64 92q7 7 0 14M78 84q7 7 0 14M78 102q7 7 0 14M92 80q7 7 0 14M92 98q7 7 0 14M92 116q7 6 0 12M106 82q7 7 0 14M106 100q7 7 0 14M120 86q6 6 0 12M120 104q6 6 0 12M134 92q5 6 0 12M166 100l18-14M167 106l17 10',
        deep(cor, 0.9),
        1.8,
        opacity(0.45),
      ) +
      line('M52 78C60 94 60 112 52 128', deep(cor, 0.8), 3, opacity(0.6)) +
      oval(34, 94, 6.5, 6.5, '#fff') +
      oval(34, 94, 3.8, 3.8, '#1c2730') +
      path('M60 112C74 106 84 114 88 124C76 128 66 124 60 112Z', light(cor, 0.3)) +
      line('M18 106C24 110 28 110 32 108', deep(cor), 2)
    );
  },

  'file-peixe': (cor: string) =>
    tray(
      path(
        'M30 112C44 80 92 58 150 58C168 60 172 74 164 90C146 124 84 142 44 136C30 132 26 122 30 112Z',
        deep(cor, 0.7),
      ) +
        path(
          'M32 106C46 76 92 56 150 56C168 58 172 70 164 86C146 118 84 136 46 130C32 126 28 116 32 106Z',
          ball(cor),
        ) +
        line(
          'M52 126C48 112 54 96 64 88M74 128C68 112 74 92 86 78M98 122C92 106 98 84 110 70M122 112C116 98 122 76 134 64M146 96C142 86 146 72 154 62',
          light(cor, 0.6),
          4,
          opacity(0.75),
        ),
      '#e9ebee',
    ),

  camarao: (cor: string) =>
    shadow(100, 166, 78) +
    placed(shrimp(deep(cor, 0.15)), 138, 78, 0.82, 18) +
    placed(shrimp(deep(cor, 0.08)), 62, 74, 0.86, -10) +
    placed(shrimp(cor), 96, 118, 0.95, 4),

  // The wedge is a top face above y = 96 and a front below it. Each hole is two ovals, the inner
  // one at 0.8 of the radius and shifted down and right, which leaves a crescent of the outer tone
  // at the upper left. A radius of 13 gives an inner one of 10.4. The two holes on top are
  // flattened to suit the slanted view.
  queijo: (cor: string) =>
    shadow(100, 166, 80) +
    path('M16 96L132 44C160 50 180 72 184 96Z', downwards(light(cor, 0.5), light(cor, 0.22))) +
    box(16, 96, 168, 62, 4, downwards(cor, deep(cor, 0.5))) +
    path('M16 96h168v6H16Z', light(cor, 0.5), opacity(0.7)) +
    [
      [48, 124, 13],
      [92, 136, 9],
      [122, 116, 11],
      [158, 136, 12],
      [76, 108, 5],
      [148, 108, 5],
    ]
      .map(
        ([x, y, r]) =>
          oval(x, y, r, r, deep(cor, 0.95)) +
          oval(x + 1.5, y + 2, r * 0.8, r * 0.8, deep(cor, 0.55)),
      )
      .join('') +
    oval(126, 70, 14, 6, deep(cor, 0.6)) +
    oval(86, 84, 9, 4, deep(cor, 0.6)),

  'queijo-fresco': (cor: string) =>
    shadow(100, 160, 86) +
    oval(100, 146, 88, 15, downwards('#ffffff', '#c9d3dc')) +
    path(
      'M30 78V128C30 148 170 148 170 128V78Z',
      sideways(light(cor, 0.3), mix(cor, '#b3a98c', 0.5)),
    ) +
    oval(100, 78, 70, 24, light(cor, 0.6)) +
    path('M100 78L166 86C158 96 142 100 126 101Z', mix(cor, '#b3a98c', 0.42)) +
    path('M100 78L126 101V143C142 141 162 138 168 130V86Z', mix(cor, '#c9bd9a', 0.35)) +
    path('M100 78L126 101V143L100 118Z', light(cor, 0.5)) +
    leafPair(52, 140),

  // The third slice sits highest but is painted after the first two, so it lies on top of them;
  // the fourth, in the plain colour, covers all three in front.
  frios: (cor: string) =>
    shadow(100, 164, 82) +
    oval(100, 142, 88, 20, downwards('#ffffff', '#ccd5dd')) +
    placed(slice(deep(cor, 0.18), -22), 58, 92, 1) +
    placed(slice(deep(cor, 0.12), 16), 138, 90, 1) +
    placed(slice(deep(cor, 0.06), 4), 98, 76, 1) +
    placed(slice(cor, -6), 100, 112, 1.04) +
    leafPair(34, 138),

  ovos: (cor: string) => {
    const carton = '#b9aa98';
    // The size is matched to the spacing: an egg is 42 wide, so at 0.9 it takes about 38 of the 38
    // or 39 units between neighbours, and at 1.06 about 45 of 45 or 46. A larger size would make
    // them overlap.
    const row = (y: number, xs: number[], size: number) =>
      xs.map((x) => placed(egg(cor), x, y, size)).join('');
    // Eggs and cardboard alternate from back to front, so each strip of the carton hides the lower
    // part of the row before it. The dips in the front wall are centred under the front eggs at
    // 32, 77, 123 and 168.
    return (
      shadow(100, 168, 88) +
      path('M22 78H178L190 120H10Z', deep(carton, 0.5)) +
      row(82, [42, 81, 119, 158], 0.9) +
      path(
        'M14 106C24 92 42 92 52 104C62 92 84 92 94 104H106C116 92 138 92 148 104C158 92 176 92 186 106V112H14Z',
        deep(carton, 0.25),
      ) +
      row(104, [32, 77, 123, 168], 1.06) +
      path(
        'M8 118C18 132 46 132 55 118C64 132 91 132 100 118C109 132 136 132 145 118C154 132 182 132 192 118L184 156C183 162 180 166 174 166H26C20 166 17 162 16 156Z',
        downwards(light(carton, 0.25), carton),
      ) +
      line('M55 126V164M100 126V164M145 126V164', deep(carton, 0.6), 3, opacity(0.5))
    );
  },

  pizza: (cor: string) =>
    shadow(100, 172, 82) +
    oval(100, 98, 84, 78, ball('#dfa255')) +
    oval(100, 97, 72, 66, deep(cor, 0.3)) +
    path(ruffled(100, 97, 64, 58, 13, 1.07), ball('#f6cf6a')) +
    [
      [74, 72],
      [122, 64],
      [140, 102],
      [104, 100],
      [66, 112],
      [108, 136],
    ]
      .map(([x, y]) => oval(x, y, 13, 12, ball(cor)) + shine(x - 4, y - 4, 3, 4, 40, 0.3))
      .join('') +
    line(
      'M90 54l5 4M146 76l-5 5M52 90l6 2M86 90l4 7M126 122l7-2M86 132l-6 4M142 128l3-6M104 78l6 3',
      '#4e8f34',
      5,
    ) +
    line('M100 20V176M16 98H184', '#a8642c', 1.5, opacity(0.28)),

  // The stick starts at 130 and the ice ends at 148, so only its lower 34 units show. The coating
  // repeats the upper contour of the ice exactly, and it comes after the grooves to cover their
  // tops.
  picole: (cor: string) =>
    shadow(100, 182, 30) +
    box(91, 130, 18, 52, 9, sideways('#eccb96', '#c99c5e')) +
    path(
      'M58 66C58 34 76 16 100 16C124 16 142 34 142 66V138C142 144 138 148 132 148H68C62 148 58 144 58 138Z',
      ball(cor),
    ) +
    line('M84 56V116M116 56V116', deep(cor, 0.7), 9, opacity(0.35)) +
    path(
      'M58 66C58 34 76 16 100 16C124 16 142 34 142 66C142 84 134 72 128 84C122 98 114 74 104 82C94 90 92 102 82 88C74 76 60 92 58 66Z',
      ball(mix(cor, '#5a2d18', 0.82)),
    ) +
    shine(76, 46, 5, 14, 18),

  pao: (cor: string) =>
    shadow(100, 162, 84) +
    placed(roll(deep(cor, 0.15)), 66, 74, 0.86, -16) +
    placed(roll(deep(cor, 0.08)), 138, 80, 0.86, 12) +
    placed(roll(cor), 98, 122, 1.08, -4),

  // The two loaves are turned by -38 and -18 degrees. Their five cuts are 24 wide at steps of 28,
  // which leaves 4 units of crust between them, and the last ends at 74, short of the rounded end
  // at 88.
  baguete: (cor: string) =>
    shadow(100, 158, 72) +
    [-12, 8]
      .map((turn, i) =>
        placed(
          box(-88, -17, 176, 34, 17, downwards(light(cor, 0.22), deep(cor, 0.9))) +
            [-62, -34, -6, 22, 50]
              .map((x) =>
                path(
                  `M${x}-10C${x + 4}-18 ${x + 20}-8 ${x + 24} 8C${x + 14} 4 ${x + 4}-2 ${x}-10Z`,
                  light(cor, 0.66),
                ),
              )
              .join(''),
          98 + i * 6,
          80 + i * 38,
          1,
          turn - 26,
        ),
      )
      .join(''),

  // Painted from the tips inwards, so the middle piece overlaps its neighbours. The right half
  // mirrors the left, with 200 - x for each x, but takes other tones; an edit to one side needs
  // its counterpart on the other.
  croissant: (cor: string) =>
    shadow(100, 154, 82) +
    path(
      'M14 138C2 110 22 84 48 78L62 116C44 118 34 130 30 144C24 148 16 146 14 138Z',
      ball(deep(cor, 0.35)),
    ) +
    path(
      'M186 138C198 110 178 84 152 78L138 116C156 118 166 130 170 144C176 148 184 146 186 138Z',
      ball(deep(cor, 0.45)),
    ) +
    path(
      'M34 88C42 62 66 52 84 54L92 122C76 116 62 122 54 130C40 122 32 104 34 88Z',
      ball(deep(cor, 0.12)),
    ) +
    path(
      'M166 88C158 62 134 52 116 54L108 122C124 116 138 122 146 130C160 122 168 104 166 88Z',
      ball(deep(cor, 0.25)),
    ) +
    path(
      'M72 62C80 42 120 42 128 62C134 86 126 116 118 128C108 134 92 134 82 128C74 116 66 86 72 62Z',
      ball(cor),
    ) +
    line(
      'M86 56C82 80 84 104 90 124M102 50C104 76 104 104 102 128M54 68C54 86 60 104 68 116M146 68C146 86 140 104 132 116M28 98C28 108 30 114 36 124M172 98C172 108 170 114 164 124',
      light(cor, 0.55),
      3,
      opacity(0.55),
    ),

  'pao-queijo': (cor: string) => {
    const bun = (x: number, y: number, size: number) =>
      placed(
        path(ruffled(0, 0, 33, 29, 9, 1.04), ball(cor)) +
          line('M-12-8C-4-14 6-4 14-10M-6 10C2 4 8 14 16 8', deep(cor, 0.8), 2.5, opacity(0.45)) +
          oval(-14, 5, 3, 2, deep(cor, 0.8), opacity(0.5)),
        x,
        y,
        size,
      );
    // The rows run from back to front and the buns grow from 1 to 1.14, so the middle one in front
    // lies over its neighbours.
    return (
      shadow(100, 166, 86) +
      bun(100, 62, 1) +
      bun(66, 92, 1.05) +
      bun(134, 92, 1.05) +
      bun(38, 132, 1.08) +
      bun(162, 132, 1.08) +
      bun(100, 130, 1.14)
    );
  },

  // Only the side of the cake takes the colour; cream and icing are fixed. The icing is 2 units
  // wider on each side than the cake, so it covers the upper edge. A berry sits 5 above its listed
  // y: for 62 its centre is 57, its top 47, and the stalk starts at 48, just inside it.
  bolo: (cor: string) =>
    shadow(100, 172, 86) +
    oval(100, 156, 88, 17, downwards('#ffffff', '#c6d0da')) +
    path('M30 84V142C30 164 170 164 170 142V84Z', sideways(light(cor, 0.1), deep(cor, 0.6))) +
    path('M30 106C60 124 140 124 170 106V118C140 136 60 136 30 118Z', '#fff3df') +
    path(
      'M28 76C28 50 172 50 172 76V92C168 112 156 108 152 94C146 116 130 116 126 100C120 122 102 122 98 102C92 124 76 120 72 100C66 114 52 112 48 94C42 106 30 104 28 92Z',
      ball('#fff1dc'),
    ) +
    oval(100, 75, 70, 21, light('#fff1dc', 0.6)) +
    [
      [62, 72],
      [100, 62],
      [138, 72],
      [100, 84],
    ]
      .map(
        ([x, y]) =>
          oval(x, y - 5, 10, 10, ball('#d8283a')) +
          line(`M${x} ${y - 14}q1-8 7-10`, '#5a7a2c', 2.2) +
          shine(x - 3, y - 8, 2, 3, 30, 0.6),
      )
      .join(''),

  // Only the filling takes the colour. The lattice is stroked twice along the same path, 8 wide
  // and then 2 wide for the gleam, so both strings must stay alike.
  torta: (cor: string) =>
    shadow(100, 166, 84) +
    path('M18 98L30 146C34 160 166 160 170 146L182 98Z', sideways('#edb974', '#b97a38')) +
    line(
      'M36 108l8 44M58 112l5 44M80 114l2 44M102 114v44M122 114l-3 44M144 112l-6 43M164 108l-8 42',
      '#a86a2c',
      2.4,
      opacity(0.5),
    ) +
    path(ruffled(100, 92, 82, 32, 22, 1.08), ball('#e2a75c')) +
    oval(100, 90, 70, 24, ball(cor)) +
    line('M48 78L128 112M76 68L158 98M152 78L72 112M124 68L42 98', '#edbc7a', 8) +
    line('M48 78L128 112M76 68L158 98M152 78L72 112M124 68L42 98', '#fff', 2, opacity(0.25)),

  // The hole in the dough is a second subpath with the opposite sweep flag, which cuts it out of
  // the ring. The opening in the icing is wider, 26 against 22 across the half, so dough shows at
  // its sides.
  rosquinha: (cor: string) =>
    shadow(100, 164, 78) +
    path(
      `M22 104a78 62 0 0 0 156 0a78 62 0 0 0-156 0M78 98a22 12 0 0 1 44 0a22 12 0 0 1-44 0`,
      ball('#d9974e'),
    ) +
    path(
      `${ruffled(100, 94, 70, 52, 11, 1.1)}M74 93a26 16 0 0 0 52 0a26 16 0 0 0-52 0`,
      ball(cor),
    ) +
    path('M75 90C84 78 116 78 125 90C116 84 84 84 75 90Z', deep(cor), opacity(0.4)) +
    line(
      'M52 84l7 5M76 62l8-2M126 60l5 6M152 86l-3 8M140 112l-8 2M108 126l-8-2M66 116l-5-6M58 100l2-7M104 56l6 3M136 78l7-3M84 122l4-6M124 122l3-6',
      '#fff',
      4.5,
    ) +
    line('M64 74l6-4M146 102l6-4M92 130l7 2M112 66l7 3M70 96l-7 2', '#ffd54a', 4.5),

  bandeja: (cor: string) => {
    const spots = [
      [50, 72],
      [96, 68],
      [146, 72],
      [72, 94],
      [124, 94],
      [46, 118],
      [96, 122],
      [150, 118],
    ];
    const piece =
      path(
        'M-20-8C-18-20-2-22 10-19C22-18 24-4 21 8C18 20 2 21-10 18C-22 17-23 4-20-8Z',
        ball(cor),
      ) + line('M-12-6C-4-12 2-4 12-9', light(cor, 0.55), 2.4, opacity(0.7));
    // One piece is defined and used eight times, turned in steps of 25 degrees from -80 to 95, so
    // that the copies don't look alike.
    return tray(
      `<defs><g id="peca">${piece}</g></defs>` +
        spots
          .map(
            ([x, y], i) =>
              `<use href="#peca" transform="translate(${x} ${y})rotate(${i * 25 - 80})"/>`,
          )
          .join(''),
      '#e9ebee',
    );
  },
} satisfies Partial<Record<Forma, (cor: string) => string>>;

/**
 * The point given is the shared stem and not the middle: both leaves start at 0, 0 and are turned
 * around it, 36 degrees apart. At a scale of 0.8 they reach about 30 to the right, so leave that
 * much room there.
 */
function leafPair(x: number, y: number) {
  const one = path('M0 0C10-14 28-14 38-4C26 6 12 8 0 0Z', ball('#5ba43e'));
  return placed(one, x, y, 0.8, -24) + placed(one, x, y, 0.8, 12);
}
