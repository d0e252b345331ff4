/*
 * Pairs patterns for recipe names with finished SVG fragments, which are built once when the
 * module loads, partly by calling counter and produce with fixed colours. The order of the list
 * decides between several matches: "torta de frango" meets the frango entry before the torta one
 * and so gets a stew. The patterns are lower case, without accents and unanchored, so a name has
 * to be brought into that form before it is tested, and a stem such as macarr is enough. The
 * turned used here comes from paint.ts and takes an angle and a centre, unlike the one in
 * bodies.ts.
 */
import { counter } from './counter.ts';
import { ball, deep, line, opacity, oval, path, placed, shine, turned } from './paint.ts';
import { produce, ruffled } from './produce.ts';

/**
 * The stem lies at the origin and the leaf runs 36 units to the right, so x and y give the stem
 * and degrees swings the tip around it. In a stew the leaf at 88, 94 with -20 degrees points right
 * and slightly up, while the one at 104, 96 with 140 points down to the left, so the two cross
 * near their stems. The vein is inside the same group and turns along with the leaf.
 */
const basil = (x: number, y: number, degrees: number) =>
  placed(
    path('M0 0C10-14 28-14 36-2C26 8 10 10 0 0Z', ball('#58a53c')) +
      line('M4 0H28', '#a5d488', 1.6),
    x,
    y,
    1,
    degrees,
  );

/** A clay pot of stew, seen from above. */
const stew = (cor: string, pieces: [colour: string, x: number, y: number, size: number][]) =>
  oval(100, 100, 92, 90, '#7c3f22') +
  oval(100, 98, 90, 87, ball('#a85a32')) +
  oval(100, 100, 76, 73, deep(cor, 0.8)) +
  oval(100, 102, 74, 70, ball(cor)) +
  pieces
    .map(
      ([colour, x, y, size]) =>
        path(ruffled(x, y, size, size * 0.86, 6, 1.12), ball(colour)) +
        shine(x - size / 3, y - size / 3, size / 7, size / 4, 45, 0.35),
    )
    .join('') +
  basil(88, 94, -20) +
  basil(104, 96, 140);

/** Strands of pasta wound into a nest. */
const nest = (colour: string, width: number) =>
  Array.from({ length: 13 }, (_, i) =>
    oval(
      100,
      100,
      14 + i * 4.6,
      11 + i * 4.2,
      'none',
      ` stroke="${colour}" stroke-width="${width}"${turned(i * 37, 100, 100)}`,
    ),
  ).join('');

/**
 * The paper cup is larger than the ball and centred 3 lower, so it shows 4 units at each side and
 * 6 below but ends level with the ball at the top, as if seen slightly from the front. The crumbs
 * have fixed offsets from x and y, so each sweet carries the same six. Neighbours may stand closer
 * than a cup is wide, as at 92, 104 and 58, 122; the one later in the list then covers the edge of
 * the earlier.
 */
const sweet = (x: number, y: number) =>
  oval(x, y + 3, 25, 23, '#f3e3c3') +
  oval(x, y, 21, 20, ball('#5a2f1c')) +
  line(
    `M${x - 10} ${y - 6}l4 3M${x} ${y - 13}l4 2M${x + 8} ${y - 3}l2 5M${x - 6} ${y + 7}l5 1M${x + 3} ${y + 12}l5-2M${x - 14} ${y + 3}l2 4`,
    '#a8714c',
    3,
  );

/** What a recipe can end up as; the first one that its name mentions is on the plate. */
export const dishes: { words: RegExp; drawing: string; sweet?: true }[] = [
  {
    words: /massa|macarr|espague|penne|lasanha|nhoque/,
    drawing:
      oval(100, 100, 74, 68, '#e5ad4c') +
      nest('#d08f2c', 7.5) +
      nest('#f8d685', 4.6) +
      path(ruffled(100, 98, 36, 32, 9, 1.15), ball('#cf3a24')) +
      [
        [86, 88],
        [112, 94],
        [96, 112],
      ]
        .map(([x, y]) => oval(x, y, 10, 9, ball('#8c4a2a')))
        .join('') +
      basil(96, 84, -50) +
      basil(104, 88, 10),
  },
  {
    words: /salada|vegan|tabule/,
    drawing:
      path(ruffled(100, 100, 80, 76, 17), ball('#5fa83c')) +
      path(ruffled(84, 92, 44, 42, 11), ball('#8cc860')) +
      path(ruffled(124, 112, 42, 38, 11), ball('#a5d474')) +
      [
        [70, 72],
        [134, 78],
        [92, 136],
        [146, 128],
      ]
        .map(
          ([x, y]) =>
            oval(x, y, 15, 15, ball('#dd3424')) +
            oval(x, y, 10, 10, '#f58a70') +
            line(`M${x - 8} ${y}H${x + 8}M${x} ${y - 8}V${y + 8}`, '#dd3424', 2.6),
        )
        .join('') +
      [
        [104, 84],
        [60, 112],
        [122, 144],
      ]
        .map(
          ([x, y]) =>
            oval(x, y, 15, 14, '#4f8f3a') +
            oval(x, y, 12.5, 11.5, '#e4f0b8') +
            oval(x, y, 6, 5, '#cfe39a'),
        )
        .join('') +
      line('M80 104l16-5M112 110l14 6M96 58l12 7', '#f08a3a', 5),
  },
  {
    words: /feijoada|feij|tropeiro/,
    drawing: stew('#4a2a20', [
      ['#2f1a16', 64, 80, 13],
      ['#c25a48', 130, 74, 20],
      ['#3a201a', 92, 62, 11],
      ['#d98a6a', 72, 124, 20],
      ['#2f1a16', 112, 136, 12],
      ['#a8402f', 140, 118, 17],
      ['#3a201a', 50, 102, 10],
    ]),
  },
  {
    words: /moqueca|peixe|camar|bobo|caldo|sopa|curry|ensopado/,
    drawing: stew('#f0962c', [
      ['#fbeedd', 66, 78, 21],
      ['#dd3424', 128, 70, 14],
      ['#fbeedd', 136, 118, 22],
      ['#f58f6c', 74, 126, 17],
      ['#6ba544', 106, 140, 12],
      ['#f6c440', 100, 62, 12],
    ]),
  },
  {
    words: /strogon|estrogon|frango|galinha|xinxim/,
    drawing: stew('#eeb488', [
      ['#f9e2c4', 66, 78, 20],
      ['#d98f5a', 128, 72, 18],
      ['#efe0cc', 138, 118, 17],
      ['#f9e2c4', 82, 130, 21],
      ['#efe0cc', 108, 108, 13],
    ]),
  },
  {
    sweet: true,
    words: /brigadeiro|docinho|beijinho|bombom/,
    drawing: [
      [64, 66],
      [118, 56],
      [150, 100],
      [92, 104],
      [58, 122],
      [124, 142],
      [84, 156],
    ]
      .map(([x, y]) => sweet(x, y))
      .join(''),
  },
  {
    sweet: true,
    words: /pudim|flan|manjar/,
    drawing:
      oval(100, 104, 80, 74, ball('#b5651d'), opacity(0.8)) +
      oval(100, 100, 66, 62, ball('#f2c062')) +
      path(
        `${ruffled(100, 96, 60, 54, 12, 1.08)}M82 96a18 16 0 0 0 36 0a18 16 0 0 0-36 0`,
        ball('#a8521a'),
      ) +
      shine(66, 70, 7, 20, 50, 0.5),
  },
  { words: /pizza/, drawing: counter.pizza('#c8382c') },
  { sweet: true, words: /torta|quiche|empad/, drawing: counter.torta('#c9303c') },
  { words: /pao|queijo|escond/, drawing: counter['pao-queijo']('#efc46c') },
  { sweet: true, words: /bolo|cuca/, drawing: counter.bolo('#e58a2c') },
  { words: /churrasco|carne|picanha|costela|assad/, drawing: counter.linguica('#b5452f') },
  { sweet: true, words: /suco|vitamina|limonada|caipi/, drawing: produce.laranja('#f5901e') },
  { sweet: true, words: /cookie|biscoito|rosqu|sonho/, drawing: counter.rosquinha('#f283ad') },
];
