/*
 * Holds the small pictures for labels and icons as ready SVG strings, keyed by name. They are
 * built once, when the module loads, so the helper constants must stand above the table that calls
 * them. Pictures are centred near 0,0 and have no place or size of their own; users such as
 * `content` and `icon` wrap them in `placed` to move and scale them, and a motif that outgrows its
 * 100 units would overrun its spot there. The Record type demands an entry for every Motivo, and
 * `isMotif` recognises a name by looking at these same keys.
 */
import {
  ball,
  box,
  deep,
  light,
  line,
  opacity,
  oval,
  path,
  placed,
  shine,
  sideways,
  turned,
} from './paint.ts';
import { leaf, strawberry, tomato } from './produce.ts';
import type { Motivo } from './shapes.ts';

/**
 * Calls `draw` with evenly spaced angles and joins the results: a count of 6 gives 0, 60, 120 and
 * so on to 300, and 360 is left out because it would repeat the first. It does no turning itself,
 * so `draw` has to use the angle, here by handing it to `placed`. A shape must therefore be drawn
 * away from 0,0 to form a circle: the flower's petals lie 7 to 47 from the middle, and the centre
 * disc of radius 13, drawn afterwards, hides their inner tips.
 */
const ring = (count: number, draw: (degrees: number) => string) =>
  Array.from({ length: count }, (_, i) => draw((i * 360) / count)).join('');

/**
 * The outline and its highlight are drawn around 0,0 and then turned and moved as one group, so
 * the highlight keeps its spot on the bean instead of staying at the upper left of the picture.
 * For the bean at 26,12 turned by 40 degrees, the highlight set at -6,-6 ends up near 25,4. The
 * scale is fixed at 1, so a pile varies by place, angle and colour alone.
 */
const bean = (x: number, y: number, degrees: number, cor: string) =>
  placed(
    path('M-20 4C-24-12-8-18 4-14C20-14 26 4 16 12C8 18 4 8-4 10C-10 12-18 12-20 4Z', ball(cor)) +
      shine(-6, -6, 3, 7, 70),
    x,
    y,
    1,
    degrees,
  );

/**
 * Unlike `bean`, this has fixed colours and differs just by place and angle. The seam must follow
 * the oval to be seen on it, and it runs from -23 to 23 so that it ends just within the oval's
 * half-height of 24. In the coffee motif the beans overlap, and the one listed last, at 2,-18,
 * lies on top of the other two.
 */
const coffeeBean = (x: number, y: number, degrees: number) =>
  placed(
    oval(0, 0, 17, 24, ball('#7a4526')) + line('M2-23C-8-8 8 6-2 23', '#3c1d0e', 3.4),
    x,
    y,
    1,
    degrees,
  );

/**
 * `x` is the distance of both eyes from the middle, not the place of one: 14 puts them at -14 and
 * 14. This suits faces that are symmetrical about x 0 and seen from the front; animals in profile
 * draw a single eye themselves. The ovals are 1.2 times as high as wide, so the default size of 4
 * gives 4.8. Call it after the head, which would otherwise cover the eyes.
 */
const eyes = (x: number, y: number, size = 4) =>
  oval(-x, y, size, size * 1.2, '#33241f') + oval(x, y, size, size * 1.2, '#33241f');

/**
 * The listed numbers are the tops of four pairs of grains; a pair's foot lies 22 lower, on the
 * stem. The tops are 16 apart, so neighbouring pairs overlap by 6 and leave no bare stem between
 * them. The lowest foot is at 24, and the stem goes on to 48 as the stalk. All grains are joined
 * into one path to share a fill and a stroke. The ear turns about 0,0, not about its foot, so the
 * leaning ears of the wheat motif cross there, with the upright one drawn last in front.
 */
const wheatEar = (degrees: number) =>
  placed(
    line('M0 48V-30', '#c98f2a', 3) +
      path(
        [-46, -30, -14, 2]
          .map((y) => `M0 ${y + 22}q-16-6-12-22q14 4 12 22q-2-18 12-22q4 16-12 22Z`)
          .join(''),
        '#f2bd48',
        ' stroke="#c98f2a" stroke-width="1.4"',
      ),
    0,
    0,
    1,
    degrees,
  );

/**
 * The circle is slightly flattened and sits 4 below the middle, from -38 to 46, which leaves room
 * above for a leaf. The orange adds its leaf afterwards at y -36, two units inside the top edge,
 * so that it looks attached. Change the height here and that leaf has to move as well.
 */
const fruit = (cor: string) => oval(0, 4, 44, 42, ball(cor)) + shine(-18, -10, 6, 12, 40);

/** Pictures for labels, about 100 by 100 around 0,0. */
export const motifs: Record<Motivo, string> = {
  abacaxi:
    [-40, 40, -20, 20, 0].map((degrees) => leaf(0, -14, 0.8, degrees)).join('') +
    oval(0, 18, 26, 32, ball('#eda92a')) +
    line(
      'M-22 4L10 48M-12-10L22 36M2-14L26 14M22 4L-10 48M12-10L-22 36M-2-14L-26 14',
      '#b26a12',
      2.4,
    ),
  alho:
    path(
      'M-4-48C-3-28-8-20-22-10C-42 2-44 34-22 42C-8 47 8 47 22 42C44 34 42 2 22-10C8-20 3-28 5-48Z',
      ball('#f5eef4'),
    ) + line('M-2-20C-18-2-20 24-8 44M2-20C18-2 20 24 8 44', '#b49cb4', 2.5),
  amendoim:
    path(
      'M-40 22C-50 2-28-14-14-10C-2-8 4-16 10-28C20-48 50-38 46-14C44 4 28 4 20 14C14 26 8 42-14 42C-28 42-36 34-40 22Z',
      ball('#dfa963'),
    ) +
    line(
      'M-28 8l4 4M-12 2l4 4M-24 24l4 3M-6 20l4 3M10-4l4 3M22-20l4 4M30-6l3 3M24-34l3 3M6 10l3 3',
      '#a4692c',
      3,
    ),
  arroz:
    path('M-42 4C-30-34 30-34 42 4Z', '#fffdf6') +
    line('M-20-10l6-4M-4-18l6 3M12-14l6 4M-28 0l6-2M0-6l7-2M22-2l5 3M-10-2l4 2', '#d9cfb8', 3) +
    path('M-48 2H48C46 34 24 44 0 44C-24 44-46 34-48 2Z', ball('#c8402e')),
  azeitona:
    leaf(2, -12, 0.9, 60, '#7c9a4c') +
    oval(-14, 12, 26, 30, ball('#8a9a34'), turned(20, -14, 12)) +
    oval(20, 18, 22, 27, ball('#6f8228'), turned(-20, 20, 18)) +
    oval(-8, -8, 6, 4, '#d3402c') +
    shine(-24, 8, 4, 8),
  bebe:
    oval(-38, 4, 8, 10, '#f3b98e') +
    oval(38, 4, 8, 10, '#f3b98e') +
    oval(0, 2, 38, 38, ball('#fbd0aa')) +
    eyes(14, 0) +
    line('M-10 16C-4 24 4 24 10 16', '#c25a4a', 3.4) +
    line('M2-36C-8-38-8-24 2-26C10-28 8-40-2-44', '#a8713a', 4) +
    oval(-24, 12, 6, 4, '#f59a86', opacity(0.7)) +
    oval(24, 12, 6, 4, '#f59a86', opacity(0.7)),
  biscoito:
    oval(0, 0, 42, 42, ball('#dba158')) +
    [
      [-16, -14],
      [14, -18],
      [20, 10],
      [-4, 6],
      [-22, 16],
      [4, 28],
    ]
      .map(([x, y]) => oval(x, y, 6, 5, '#5a3018'))
      .join(''),
  bolha: [
    [-14, 10, 30],
    [24, -20, 18],
    [26, 28, 11],
  ]
    .map(
      ([x, y, r]) =>
        oval(x, y, r, r, '#dff3ff', ' fill-opacity=".6" stroke="#fff" stroke-width="2.5"') +
        shine(x - r / 3, y - r / 3, r / 6, r / 3.4, 40, 0.95),
    )
    .join(''),
  cacau: placed(
    [
      [-22, -22],
      [2, -22],
      [-22, 2],
      [2, 2],
    ]
      .map(
        ([x, y]) =>
          box(x, y, 23, 23, 3, ball('#6d3b20')) +
          line(`M${x + 5} ${y + 17}V${y + 5}H${x + 17}`, '#a8714c', 2),
      )
      .join(''),
    0,
    0,
    1.4,
    -14,
  ),
  cachorro:
    path(
      'M-30-30C-50-30-50 10-38 16C-28 14-26-6-24-20ZM30-30C50-30 50 10 38 16C28 14 26-6 24-20Z',
      '#7a4a2a',
    ) +
    oval(0, 0, 32, 36, ball('#d9a066')) +
    oval(0, 16, 18, 16, '#fbeedd') +
    eyes(13, -6) +
    oval(0, 8, 7, 5, '#33241f') +
    line('M0 12V20M-8 22C-4 26 4 26 8 22', '#33241f', 2.6),
  cafe: coffeeBean(-22, 6, -30) + coffeeBean(24, 10, 28) + coffeeBean(2, -18, 10),
  cana: [-16, 0, 16]
    .map(
      (x) =>
        box(x - 7, -44, 14, 88, 5, ball(x ? '#93b548' : '#aecb5e')) +
        line(`M${x - 6}-16h12M${x - 6} 14h12`, '#5f7d28', 2.6),
    )
    .join(''),
  chama:
    path(
      'M4-50C10-24 36-16 34 14C32 38 14 48 0 48C-16 48-34 36-34 12C-34-4-24-12-18-26C-14-16-10-12-6-12C-2-24-4-38 4-50Z',
      ball('#f26a1b'),
    ) +
    path('M2-8C6 6 18 10 16 26C14 38 6 44 0 44C-8 44-16 36-16 26C-16 12-2 8 2-8Z', ball('#ffd23f')),
  coco:
    oval(0, 0, 44, 40, '#5b3a24') + oval(2, 0, 38, 34, '#fffdf8') + oval(4, 2, 27, 23, '#dfd9cc'),
  coracao:
    path(
      'M0 42C-62 0-42-42-18-40C-6-39 0-30 0-24C0-30 6-39 18-40C42-42 62 0 0 42Z',
      ball('#e2323f'),
    ) + shine(-22, -18, 5, 10, 35),
  dente:
    path(
      'M-30-30C-20-42-8-34 0-32C8-34 20-42 30-30C40-16 30 4 26 20C24 36 20 46 14 44C6 42 8 18 0 18C-8 18-6 42-14 44C-20 46-24 36-26 20C-30 4-40-16-30-30Z',
      ball('#f4faff'),
      ' stroke="#bcd6ea" stroke-width="2"',
    ) + line('M30-44v14M23-37h14', '#fff', 4),
  estrela: path('M0-46L13-16L46-13L21 8L29 42L0 24L-29 42L-21 8L-46-13L-13-16Z', ball('#ffc928')),
  feijao:
    bean(-22, -14, 10, '#8a4a2c') +
    bean(18, -22, -24, '#9c5a38') +
    bean(26, 12, 40, '#8a4a2c') +
    bean(-16, 20, -18, '#a4623c') +
    bean(6, 34, 14, '#7d4026'),
  flor:
    ring(6, (degrees) => placed(oval(0, -27, 13, 20, ball('#f58fb4')), 0, 0, 1, degrees)) +
    oval(0, 0, 13, 13, ball('#ffd23f')),
  floco: ring(6, (degrees) =>
    placed(line('M0 0V-44M-11-40L0-29L11-40M-9-22L0-14L9-22', '#e8f6ff', 5), 0, 0, 1, degrees),
  ),
  folha: leaf(0, 46, 1.85, 22) + leaf(-2, 44, 1.2, -38, '#8cc152'),
  galinha:
    path(
      'M-44 2C-48-14-38-24-30-26C-26-10-10-6 4-10C12-16 12-34 24-36C38-36 40-24 38-10C40 20 20 40-4 38C-30 36-42 20-44 2Z',
      ball('#fff4e2'),
    ) +
    path('M14-34C12-46 22-44 22-40C24-50 34-46 32-38ZM28-18C36-18 34-4 28-6Z', '#de3a2c') +
    path('M37-26L50-21L37-17Z', '#f2a52a') +
    oval(28, -25, 3, 3, '#33241f') +
    line('M-22 6C-14 18 2 18 10 8M-6 38v10M6 38v10', '#d8a25c', 3.4),
  gato:
    path(
      'M-36-40L-12-28H12L36-40C42-18 40 0 36 10C30 30 12 36 0 36C-12 36-30 30-36 10C-40 0-42-18-36-40Z',
      ball('#f0a24e'),
    ) +
    eyes(14, -4) +
    path('M-5 8H5L0 14Z', '#a4483c') +
    line(
      'M-12 14H-40M-12 18L-38 26M12 14H40M12 18L38 26M0 14C-2 22-10 22-12 18M0 14C2 22 10 22 12 18',
      '#7a4a22',
      2,
    ),
  gota:
    path(
      'M0-48C10-24 34-6 34 16C34 36 18 48 0 48C-18 48-34 36-34 16C-34-6-10-24 0-48Z',
      ball('#3aa6e8'),
    ) + shine(-16, 14, 5, 13, 15, 0.6),
  laranja: fruit('#f5901e') + leaf(0, -36, 0.7, 56),
  leite:
    path('M-30-42H30L23 42C23 47-23 47-23 42Z', '#eaf5fc', ' stroke="#8fb9d6" stroke-width="3"') +
    path('M-26-18C-10-26 8-10 26-18L21 40C21 43-21 43-21 40Z', sideways('#ffffff', '#d3e4f0')) +
    line('M-15-6L-12 28', '#b6d2e4', 4),
  limao:
    path(
      'M-46 4C-36-30 4-42 30-28C38-24 40-18 48-14C48-8 44-4 42 4C34 34-6 42-30 26C-36 20-42 14-46 4Z',
      ball('#8cc13c'),
    ) + shine(-14, -14, 6, 14, 60),
  maca:
    path(
      'M0-22C-12-36-44-32-44 0C-44 28-24 46-12 44C-4 42 4 42 12 44C24 46 44 28 44 0C44-32 12-36 0-22Z',
      ball('#d42f2c'),
    ) +
    line('M0-20C0-32 4-38 8-42', '#7a5a34', 4) +
    leaf(4, -32, 0.6, 62) +
    shine(-26, -4, 5, 12),
  mel:
    [
      [0, -24],
      [-21, 12],
      [21, 12],
    ]
      .map(([x, y]) =>
        path(
          `M${x} ${y - 24}l20 12v23l-20 12l-20-12v-23Z`,
          ball('#f7b52c'),
          ' stroke="#c87a12" stroke-width="2.4"',
        ),
      )
      .join('') + shine(-8, -32, 3, 7, 50),
  milho:
    path('M0-48C20-40 22 0 16 26C10 44-10 44-16 26C-22 0-20-40 0-48Z', ball('#fbce3e')) +
    line('M-6-40L-7 34M6-40L7 34M-15-20H15M-18-8H18M-18 4H18M-17 16H17M-11-32H11', '#d39318', 2.2) +
    path(
      'M-30-10C-28 24-14 46 0 50C14 46 28 24 30-10C16 6 6 20 0 32C-6 20-16 6-30-10Z',
      ball('#76b546'),
    ),
  montanha:
    path('M-50 34L-12-34L10 4L22-14L50 34Z', ball('#5c86ad')) +
    path('M-12-34L-25-10L-15-14L-8-6L2-10Z', '#fff') +
    path('M22-14L14-1L22-4L30 0Z', '#fff'),
  morango: strawberry('#e02f36'),
  pata:
    oval(0, 18, 23, 19, '#fff') +
    oval(-29, -3, 9, 13, '#fff', turned(-24, -29, -3)) +
    oval(-11, -23, 9, 14, '#fff') +
    oval(11, -23, 9, 14, '#fff') +
    oval(29, -3, 9, 13, '#fff', turned(24, 29, -3)),
  peixe:
    path('M-46 0C-30-26 6-28 26-6L46-22V22L26 6C6 28-30 26-46 0Z', ball('#5b9fc4')) +
    oval(-26, -5, 4, 4, '#fff') +
    oval(-26, -5, 2, 2, '#16232b') +
    line('M-12-14C-6-4-6 6-12 14M4-10q5 5 0 10M4 2q5 4 0 9', '#2f6f94', 2.4),
  pimenta:
    path(
      'M18-28C34-22 30 6 6 28C-10 42-32 46-44 40C-24 32-18 16-10-4C-6-22 6-34 18-28Z',
      ball('#dc2a22'),
    ) +
    path('M4-28C8-40 26-40 32-24C24-18 12-18 4-28Z', '#5c9c3a') +
    line('M22-34C24-42 30-46 38-46', '#4d8a30', 5) +
    shine(2, -2, 3, 14, 25),
  porco:
    path('M-34-34L-10-28L-30-8ZM34-34L10-28L30-8Z', deep('#f2a0a6', 0.5)) +
    oval(0, 2, 38, 35, ball('#f7b4b8')) +
    oval(0, 12, 17, 12, '#e98d95') +
    oval(-6, 12, 3, 4, '#9c4650') +
    oval(6, 12, 3, 4, '#9c4650') +
    eyes(17, -8, 3.4),
  queijo:
    path('M-46 2L20-30C36-26 46-14 46 2V30H-46Z', ball('#f8c846')) +
    line('M-46 2H46', light('#f8c846', 0.6), 3) +
    oval(-20, 16, 7, 7, '#dc9a1c') +
    oval(10, 18, 5, 5, '#dc9a1c') +
    oval(32, 12, 6, 6, '#dc9a1c') +
    oval(16, -13, 7, 4, '#dc9a1c'),
  sol:
    ring(10, (degrees) => placed(path('M-6-28L0-48L6-28Z', '#ffb62a'), 0, 0, 1, degrees)) +
    oval(0, 0, 26, 26, ball('#ffcf3a')),
  tomate: placed(tomato('#dd3424'), 0, 2, 0.78),
  trigo: wheatEar(-24) + wheatEar(24) + wheatEar(0),
  uva:
    [
      [-26, -14],
      [-9, -16],
      [9, -16],
      [26, -14],
      [-18, 2],
      [0, 1],
      [18, 2],
      [-9, 18],
      [9, 18],
      [0, 34],
    ]
      .map(([x, y]) => oval(x, y, 11, 11, ball('#7a3a8f')))
      .join('') +
    leaf(0, -22, 0.6, 50) +
    line('M0-22V-40', '#7a5a34', 4),
  vaca:
    path('M-24-24C-46-30-48-12-32-8ZM24-24C46-30 48-12 32-8Z', '#5a4038') +
    oval(0, 0, 28, 36, '#fff') +
    path('M-27-10C-26-30-10-36-2-36C2-20-8-2-22 2C-26-2-27-6-27-10Z', '#4a3530') +
    oval(0, 22, 22, 16, ball('#f7b7ae')) +
    oval(-8, 21, 3, 4, '#a85a52') +
    oval(8, 21, 3, 4, '#a85a52') +
    oval(-11, -8, 3.4, 4.2, '#fff') +
    oval(-11, -8, 2.2, 3, '#221') +
    oval(12, -8, 3.4, 4.4, '#33241f'),
};
