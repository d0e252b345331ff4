/*
 * Draws fruit, vegetables and herbs as SVG text, most of them from one colour, in the same space
 * 200 units wide as the packages. Repeated things such as a leaf, a carrot or a potato are drawn
 * around 0,0, and placed() then moves, sizes and turns them about that point. Later elements cover
 * earlier ones, so the order of the strings is the depth of the picture: shadow first, then what
 * lies behind, then the front. Pieces at the back are often darkened with deep(). The colour must
 * be # and six lower-case hex digits, because it becomes part of gradient addresses that svg()
 * later looks up by pattern.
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
  turned,
} from './paint.ts';
import type { Forma } from './shapes.ts';

const LEAF = '#5aa53c';
const STEM = '#7a5a34';

/** A leaf from its stalk at 0,0 upwards. */
export const leaf = (x: number, y: number, size: number, degrees: number, colour = LEAF) =>
  placed(
    path('M0 0C-16-12-14-36 0-50C14-36 16-12 0 0Z', ball(colour)) +
      line('M0 0V-38', light(colour, 0.35), 1.6),
    x,
    y,
    size,
    degrees,
  );

/** A closed wavy outline: lettuce, florets, herbs. */
export function ruffled(x: number, y: number, rx: number, ry: number, waves: number, depth = 1.16) {
  // Gives a point on the oval as a fraction of a full turn, starting at the right and going
  // clockwise, as y grows downwards. The factor far pushes it outwards along both radii. The count
  // of waves has to be at least 1, since 0 would put NaN into the path.
  const point = (step: number, far: number) => {
    const angle = (step / waves) * 2 * Math.PI;
    return `${Math.round(x + Math.cos(angle) * rx * far)} ${Math.round(y + Math.sin(angle) * ry * far)}`;
  };
  // One curve per wave: the control point sits half a step on and outside the oval, the end point
  // on the oval itself. For ruffled(100, 92, 74, 66, 15) the path starts M174 92Q184 108 168 119.
  // A curve goes only halfway towards its control point, so a depth of 1.16 with 15 waves bulges
  // by about 7%, not 16%.
  const curves = Array.from(
    { length: waves },
    (_, i) => `Q${point(i + 0.5, depth)} ${point(i + 1, 1)}`,
  );
  // The last curve ends after a full turn, and rounding brings it back to the very same numbers as
  // the start, so closing the path adds no visible edge.
  return `M${point(0, 1)}${curves.join('')}Z`;
}

/**
 * A cut fruit as discs of shrinking size: peel, pale pith at 0.9 of the radius and pulp at 0.8,
 * then the membranes and the core. The order matters, since a larger disc painted later would hide
 * the rest.
 */
function citrusHalf(x: number, y: number, radius: number, peel: string) {
  const pulp = light(peel, 0.18);
  // Five lines through the centre, 36 degrees apart, make ten segments, so half a turn is enough.
  // They reach 0.82 of the radius, a little past the pulp, and so run into the pith, which has
  // almost the same tint.
  const spokes = Array.from({ length: 5 }, (_, i) => {
    const angle = (i / 5) * Math.PI + 0.3;
    const [dx, dy] = [Math.cos(angle) * radius * 0.82, Math.sin(angle) * radius * 0.82];
    // For a centre of 136, 130 and radius 40 the first line is M105 120L167 140.
    return `M${Math.round(x - dx)} ${Math.round(y - dy)}L${Math.round(x + dx)} ${Math.round(y + dy)}`;
  });
  return (
    oval(x, y, radius, radius, ball(peel)) +
    oval(x, y, radius * 0.9, radius * 0.9, light(peel, 0.82)) +
    oval(x, y, radius * 0.8, radius * 0.8, ball(pulp)) +
    line(spokes.join(''), light(peel, 0.8), radius / 16) +
    oval(x, y, radius * 0.1, radius * 0.1, light(peel, 0.8))
  );
}

const CROWN =
  'M0 0C-10-2-22-12-26-22C-16-18-8-14-4-12C-6-20-4-28 0-34C4-28 6-20 4-12C8-14 16-18 26-22C22-12 10-2 0 0Z';

/**
 * Drawn around 0,0 so that it can be placed anywhere. The crown comes after the reflection and the
 * stalk after the crown, as they sit on top of the fruit.
 */
export const tomato = (cor: string) =>
  path('M0-42C22-52 58-44 58-4C58 34 28 48 0 48C-28 48-58 34-58-4C-58-44-22-52 0-42Z', ball(cor)) +
  shine(-26, -14, 8, 18, 35) +
  placed(path(CROWN, '#4d9a38'), 0, -32, 0.9, 8) +
  line('M0-36C0-46 3-50 7-55', '#3f7f2e', 5);

export const strawberry = (cor: string) =>
  path('M0-30C28-44 48-22 40 4C32 30 12 48 0 50C-12 48-32 30-40 4C-48-22-28-44 0-30Z', ball(cor)) +
  line(
    'M-22-10v3M0-12v3M22-10v3M-28 8v3M-11 6v3M11 6v3M28 8v3M-16 24v3M2 22v3M18 24v3M0 37v3',
    '#ffe28a',
    3,
  ) +
  shine(-20, -14, 5, 11) +
  path(
    'M0-28C-14-14-30-20-36-26C-24-34-14-38-5-38L-2-50L5-49L5-38C14-38 26-34 36-26C28-20 14-14 0-28Z',
    '#4f9f3a',
  );

/**
 * The stalk end lies at the origin and the fruit hangs down to the left, as far as x -104. Turning
 * it with placed() therefore swings it about the stalk, which is what lets several form a bunch.
 */
const banana = (cor: string) =>
  path(
    'M-6 0C-4 60-36 104-98 112C-104 114-104 124-98 126C-34 134 22 92 14 0Z',
    sideways(deep(cor, 0.5), cor),
  ) +
  path('M4 0C10 66-36 108-100 119C-34 126 18 88 14 0Z', light(cor, 0.25), opacity(0.7)) +
  path('M-98 112C-104 114-104 124-98 126L-90 126V111Z', '#6b4a22');

const carrot = (cor: string) =>
  path(
    'M-17-50C-14-62 14-62 17-50C18-10 8 40 0 66C-8 40-18-10-17-50Z',
    sideways(light(cor, 0.25), deep(cor, 0.7)),
  ) + line('M-15-30h10M6-16h8M-12 0h9M2 16h6M-6 30h6', deep(cor, 0.9), 2, opacity(0.6));

const potato = (cor: string) =>
  path('M-52 2C-54-26-26-38 2-36C32-36 54-20 52 6C50 32 22 38-4 37C-30 38-50 28-52 2Z', ball(cor)) +
  line(
    'M-24-8l5 2M6-18l5 1M24 8l4-2M-8 16l5 2M34-10l3 2M-34 12l3 1',
    deep(cor, 0.9),
    3,
    opacity(0.55),
  );

/**
 * The kernels are a repeating tile of 13 units: a dark ground with a cell of 11.6 set in by 0.7,
 * which leaves dark seams of 1.4 between neighbours. svg() has no paint called graos and skips
 * that address, so the pattern has to travel inside the string. The husk is painted last to wrap
 * the lower part of the cob.
 */
const cob = (cor: string) =>
  `<pattern id="graos" width="13" height="13" patternUnits="userSpaceOnUse">${box(0, 0, 13, 13, 0, deep(cor, 0.8))}${box(0.7, 0.7, 11.6, 11.6, 4.5, cor)}${box(3, 2, 5, 4, 2, light(cor, 0.5))}</pattern>` +
  path(
    'M0-82C22-74 28-30 26 10C24 48 12 66 0 66C-12 66-24 48-26 10C-28-30-22-74 0-82Z',
    'url(#graos)',
  ) +
  path('M0-82C22-74 28-30 26 10C24 48 12 66 0 66C10 20 12-50 0-82Z', '#7a4a00', opacity(0.18)) +
  path(
    'M-34-10C-30 30-22 74 0 88C22 74 34 34 40-18C28 8 16 30 4 46C-12 34-26 14-34-10Z',
    ball('#7db84a'),
  ) +
  path('M-34-10C-30 30-22 74 0 88C-8 66-2 54 4 46C-12 34-26 14-34-10Z', ball('#9ccc62'));

/**
 * A plain string, not a function, because its colours are fixed. The cap covers the top of the
 * stem, and the last path shades the underside of the cap.
 */
const mushroom =
  path(
    'M-16 0C-14 20-18 38-14 46C-6 52 8 52 14 46C18 38 14 20 16 0Z',
    sideways('#f6ead9', '#cdb79c'),
  ) +
  path('M-46 4C-46-30-22-46 0-46C22-46 46-30 46 4C32 14-32 14-46 4Z', ball('#efe0cc')) +
  path('M-46 4C-32 14 32 14 46 4C30 8-30 8-46 4Z', '#a98e70', opacity(0.6));

/** Fruit and vegetables, as they lie on the stand. */
export const produce = {
  // The dark oval is the hollow at the top of the apple; the stalk starts at y 65, inside it, and
  // so has to be painted after it.
  maca: (cor: string) =>
    shadow(100, 173, 62) +
    path(
      'M100 62C88 48 52 46 40 78C28 112 48 168 78 173C90 175 94 170 100 170C106 170 110 175 122 173C152 168 172 112 160 78C148 46 112 48 100 62Z',
      ball(cor),
    ) +
    oval(100, 63, 20, 6, deep(cor, 1), opacity(0.55)) +
    line('M100 65C99 52 102 42 109 34', STEM, 5.5) +
    leaf(106, 50, 0.95, 62) +
    shine(66, 94, 9, 22),

  pera: (cor: string) =>
    shadow(100, 175, 58) +
    path(
      'M100 42C84 42 82 62 78 78C72 100 46 108 46 138C46 164 72 176 100 176C128 176 154 164 154 138C154 108 128 100 122 78C118 62 116 42 100 42Z',
      ball(cor),
    ) +
    line('M100 44C99 34 102 26 107 20', STEM, 5.5) +
    leaf(103, 34, 0.8, 70) +
    shine(74, 118, 9, 20) +
    line(
      'M120 120v.1M132 136v.1M112 146v.1M124 156v.1M100 132v.1M92 156v.1',
      deep(cor),
      2.6,
      opacity(0.5),
    ),

  // The whole orange ends at y 156 and the cut half at 130 + 40 = 170, level with the shadow.
  // Painted last and standing lower, the half reads as lying in front.
  laranja: (cor: string) =>
    shadow(104, 170, 78) +
    oval(84, 96, 62, 60, ball(cor)) +
    shine(60, 72, 10, 18, 40) +
    oval(96, 41, 8, 3.5, '#5d7a2c') +
    leaf(98, 42, 0.9, 58) +
    citrusHalf(136, 130, 40, cor),

  limao: (cor: string) =>
    shadow(102, 166, 76) +
    path(
      'M30 92C30 58 66 36 104 46C122 50 130 60 144 62C150 68 148 76 142 82C134 116 96 132 62 124C50 122 44 116 32 116C24 110 26 100 30 92Z',
      ball(cor),
    ) +
    shine(64, 68, 8, 18, 55) +
    oval(66, 136, 36, 31, ball(deep(cor, 0.15))) +
    shine(52, 124, 5, 10, 40) +
    citrusHalf(128, 128, 41, cor),

  // Three fruits hang from almost the same point and fan out by their angles of 24, 6 and -14
  // degrees, the back ones darker. The brown path then hides the place where their ends overlap.
  // The outer placed() shrinks the whole bunch to 0.92 without touching the shadow.
  banana: (cor: string) =>
    shadow(100, 172, 70) +
    placed(
      placed(banana(deep(cor, 0.25)), 134, 38, 1, 24) +
        placed(banana(deep(cor, 0.1)), 136, 38, 1.02, 6) +
        placed(banana(cor), 138, 40, 1, -14) +
        path(
          'M126 46C124 34 126 24 130 18L146 18C148 28 152 38 154 46C146 52 134 52 126 46Z',
          '#a58a2c',
        ) +
        path('M130 18h16l1 7h-18Z', '#5c4420'),
      18,
      8,
      0.92,
    ),

  uva: (cor: string) => {
    // Rows run from top to bottom, 22 units or less apart, while a grape is 32 across, so a row
    // overlaps the one above it. That works because the list is also the painting order.
    const rows: [y: number, xs: number[]][] = [
      [62, [52, 78, 104, 130, 150]],
      [84, [44, 68, 94, 120, 144]],
      [106, [58, 82, 108, 132]],
      [128, [70, 96, 120]],
      [149, [84, 108]],
      [167, [97]],
    ];
    // A grape is defined once and only referred to here, which keeps twenty of them short. The id
    // must stay in the form href="#...", since inset() renames that form together with id="..."
    // when it puts one drawing inside another.
    const grapes = rows.flatMap(([y, xs]) =>
      xs.map((x) => `<use href="#baga" x="${x}" y="${y}"/>`),
    );
    return (
      shadow(98, 180, 46) +
      line('M100 60C98 42 104 28 112 18M104 34L126 26', STEM, 5.5) +
      leaf(104, 44, 1.1, -62) +
      `<defs><g id="baga">${oval(0, 0, 16, 16, ball(cor))}${oval(-5, -6, 3.6, 3, '#fff', opacity(0.65))}</g></defs>` +
      grapes.join('')
    );
  },

  abacaxi: (cor: string) => {
    // Outer leaves come first and the tall middle one last, so that they close up like a tuft. A
    // leaf is 50 units long, so a size of 1.45 from y 82 reaches up to about y 10.
    const crown: [degrees: number, size: number, colour: string][] = [
      [-62, 0.9, '#3f8a3a'],
      [62, 0.9, '#3f8a3a'],
      [-38, 1.15, '#4a9a42'],
      [38, 1.15, '#4a9a42'],
      [-18, 1.35, '#5aab4c'],
      [18, 1.35, '#5aab4c'],
      [0, 1.45, '#6cbc58'],
    ];
    // Painted twice with the same outline, once with the pattern of the skin and once with
    // transparent light on top, hence the constant.
    const body =
      'M100 72C132 72 146 98 146 128C146 160 128 180 100 180C72 180 54 160 54 128C54 98 68 72 100 72Z';
    // The crown's feet at y 82 lie below the top of the fruit at 72, so the body has to follow the
    // leaves. The pattern is written out here because svg() knows no paint called casca, whereas
    // url(#round) is the address held in ROUND, and svg() adds that definition by itself.
    return (
      shadow(100, 180, 52) +
      `<pattern id="casca" width="19" height="19" patternUnits="userSpaceOnUse" patternTransform="rotate(45 100 100)">${box(0, 0, 19, 19, 0, deep(cor, 1))}${box(1.3, 1.3, 16.4, 16.4, 5, cor)}${box(5, 5, 6, 6, 3, deep(cor, 0.9))}</pattern>` +
      crown.map(([degrees, size, colour]) => leaf(100, 82, size, degrees, colour)).join('') +
      path(body, 'url(#casca)') +
      path(body, 'url(#round)')
    );
  },

  // The slice is three half discs on one straight edge, with radii 84, 77 and 70, so rind and pale
  // rim both show 7 units wide. They are tilted together with the seeds.
  melancia: (cor: string) =>
    shadow(100, 170, 76) +
    oval(112, 90, 72, 66, ball(cor)) +
    line(
      'M66 44C52 78 56 112 76 142M100 25C90 60 92 116 108 156M134 27C140 62 142 110 134 152M160 44C176 74 178 100 166 126',
      deep(cor),
      8,
      opacity(0.75),
    ) +
    placed(
      path('M-84 0A84 84 0 0 0 84 0Z', deep(cor, 0.4)) +
        path('M-77 0A77 77 0 0 0 77 0Z', '#e9f3cf') +
        path('M-70 0A70 70 0 0 0 70 0Z', downwards('#ee5a5f', '#dd3038')) +
        line(
          'M-44 14l1 4M-22 16l1 4M0 14v4M22 16l-1 4M44 14l-1 4M-30 34l1 4M-8 36v4M14 36v4M34 32l-2 4M-14 54l1 3M8 54v3',
          '#3a1414',
          5,
        ),
      90,
      92,
      1,
      -14,
    ),

  // The turned() used here comes from paint.ts and makes a rotate attribute. It repeats the centre
  // of the oval, 90, 96; without that the fruit would swing about the corner of the picture.
  melao: (cor: string) =>
    shadow(100, 168, 78) +
    oval(90, 96, 72, 62, ball(cor), turned(-12, 90, 96)) +
    line(
      'M34 84C60 60 110 50 150 62M28 106C60 86 120 74 160 86M40 132C74 116 122 104 158 108',
      light(cor, 0.5),
      2.5,
      opacity(0.7),
    ) +
    placed(
      path('M-62-8C-50 44 50 44 62-8C40 10-40 10-62-8Z', ball(cor)) +
        path('M-62-8C-48 36 48 36 62-8C40 10-40 10-62-8Z', '#fff3d0') +
        path('M-58-5C-44 27 44 27 58-5C40 10-40 10-58-5Z', '#ffd98a'),
      124,
      144,
      1,
      -8,
    ),

  mamao: (cor: string) => {
    const whole =
      'M0-74C16-74 24-56 30-34C40-6 46 14 42 38C38 62 20 74 0 74C-20 74-38 62-42 38C-46 14-40-6-30-34C-24-56-16-74 0-74Z';
    // The seeds look scattered but follow a fixed formula, so the same colour always gives the
    // same drawing. They go down in steps of 5, while the sine and the cycle of four widths push
    // them sideways: seed 3 lands at x 10, y 1.
    const seeds = Array.from({ length: 14 }, (_, i) =>
      oval(
        Math.round(Math.sin(i * 2.4) * (3 + (i % 4) * 3)),
        -14 + i * 5,
        5,
        5.6,
        ball(i % 2 ? '#2b2a2c' : '#454244'),
      ),
    );
    // The cut half uses the outline of the whole fruit again at 0.92, which leaves a thin rim of
    // skin around the flesh. The hollow and the seeds have to come after it.
    return (
      shadow(100, 174, 70) +
      placed(
        path(whole, ball(mix(cor, '#7fae3c', 0.45))) + shine(-16, -10, 7, 24, 8),
        76,
        96,
        1,
        -14,
      ) +
      placed(
        path(whole, ball(mix(cor, '#c9a030', 0.5))) +
          placed(path(whole, ball(cor)), 0, 0, 0.92) +
          path('M0-40C14-30 20 4 18 34C16 56-16 56-18 34C-20 4-14-30 0-40Z', deep(cor, 0.8)) +
          seeds.join(''),
        128,
        104,
        0.95,
        12,
      )
    );
  },

  // The second path follows the right side of the first and lays the plain colour over it at half
  // strength, as a blush on the yellower skin. The two share their points from 118, 40 to 164,
  // 112, so they have to be changed together.
  manga: (cor: string) =>
    shadow(100, 168, 66) +
    path(
      'M118 40C154 44 172 78 164 112C156 148 120 170 84 166C50 162 30 138 36 110C42 84 66 80 82 62C92 50 102 38 118 40Z',
      ball(mix(cor, '#f2b430', 0.45)),
    ) +
    path(
      'M118 40C154 44 172 78 164 112C158 138 140 154 118 162C140 120 120 70 82 62C92 50 102 38 118 40Z',
      cor,
      opacity(0.5),
    ) +
    line('M120 42C120 34 123 28 128 24', STEM, 6) +
    leaf(124, 34, 1, 74) +
    shine(78, 98, 9, 22, 40),

  // The front berry is last, largest and in the plain colour, the others slightly deeper. The
  // shares are small on purpose of contrast only: at 0.15 a channel of 200 drops to 194.
  morango: (cor: string) =>
    shadow(100, 170, 72) +
    placed(strawberry(deep(cor, 0.15)), 66, 78, 0.95, -14) +
    placed(strawberry(deep(cor, 0.08)), 134, 84, 0.98, 14) +
    placed(strawberry(cor), 100, 118, 1.06, 2),

  abacate: (cor: string) => {
    // Used for the whole fruit and, scaled to 0.93 and 0.8, for the layers of the cut one. A
    // half-height of 72 becomes 67 and then 58, so skin and green edge appear as thin rings.
    const outline =
      'M0-72C18-72 24-50 32-28C42-4 50 10 48 32C46 58 24 72 0 72C-24 72-46 58-48 32C-50 10-42-4-32-28C-24-50-18-72 0-72Z';
    return (
      shadow(100, 172, 74) +
      placed(path(outline, ball(cor)) + shine(-20, 0, 7, 22, 10, 0.3), 72, 94, 1, -12) +
      placed(
        path(outline, deep(cor, 0.8)) +
          placed(path(outline, '#c4d668'), 0, 0, 0.93) +
          placed(path(outline, ball('#f0eda0')), 0, 2, 0.8) +
          oval(0, 26, 25, 26, ball('#96602e')) +
          shine(-8, 16, 5, 8, 35),
        128,
        100,
        1,
        10,
      )
    );
  },

  // The hollow is dark at the top and bright at the bottom, the reverse of a ball lit from above,
  // and that makes it look sunk in.
  coco: (cor: string) =>
    shadow(100, 170, 74) +
    oval(78, 92, 58, 60, ball(cor)) +
    line(
      'M40 64C58 50 84 44 106 48M30 92C50 72 90 60 124 70M32 116C56 96 96 86 132 94M46 136C66 120 96 112 126 118',
      deep(cor),
      2.5,
      opacity(0.5),
    ) +
    oval(126, 124, 52, 45, ball(deep(cor, 0.6))) +
    oval(126, 121, 46, 38, '#fffdf6') +
    oval(126, 124, 35, 27, downwards('#d9d3c6', '#f8f4ea')),

  // Leaves go from the dark one at the back to the lightest in front, which gives the head its
  // depth. The side leaves are turned about their own centres, so those numbers have to match the
  // ones given to ruffled().
  folhas: (cor: string) =>
    shadow(100, 174, 64) +
    path(ruffled(100, 92, 74, 66, 15), ball(deep(cor, 0.55))) +
    path(ruffled(72, 104, 46, 54, 11), ball(deep(cor, 0.2)), turned(-18, 72, 104)) +
    path(ruffled(128, 104, 46, 54, 11), ball(deep(cor, 0.25)), turned(18, 128, 104)) +
    path(ruffled(100, 112, 42, 56, 11), ball(light(cor, 0.14))) +
    line(
      'M100 170C98 140 98 110 101 78M99 146C88 132 80 122 74 116M100 146C112 132 120 122 126 114M100 122C92 112 88 104 84 98M100 122C108 112 112 106 117 98',
      light(cor, 0.68),
      4,
    ) +
    path(
      'M84 168C90 152 94 146 100 140C106 146 110 152 116 168C110 178 90 178 84 168Z',
      light(cor, 0.8),
    ),

  // The list alternates left and right, and odd positions get the deeper colour, so the leaves
  // leaning right are the darker ones. Reordering the list changes the shading as well as what
  // covers what. The red band goes last, over the stems.
  maco: (cor: string) =>
    shadow(100, 184, 34) +
    line(
      'M84 182L96 96M116 182L104 96M100 184V90M92 184L98 110M108 184L102 110',
      light(cor, 0.35),
      6,
    ) +
    [
      [-52, 1.5],
      [52, 1.5],
      [-34, 1.9],
      [34, 1.9],
      [-16, 2.15],
      [16, 2.15],
      [0, 2.2],
    ]
      .map(([degrees, size], i) => leaf(100, 134, size, degrees, i % 2 ? deep(cor, 0.3) : cor))
      .join('') +
    box(82, 138, 36, 11, 4, ball('#d8453a')),

  ervas: (cor: string) => {
    const sprigs: [x: number, y: number, size: number][] = [
      [58, 70, 24],
      [142, 70, 24],
      [78, 48, 24],
      [124, 46, 24],
      [100, 36, 22],
      [66, 94, 22],
      [136, 94, 22],
      [100, 66, 28],
      [84, 86, 22],
      [118, 88, 22],
    ];
    // Stems first, then the tufts, which hide their upper ends, and the tie last. With only 7
    // waves and a depth of 1.45 the tufts bulge by about 18%, much rougher than lettuce. Odd and
    // even entries differ in tint so that overlapping tufts stay apart.
    return (
      shadow(100, 180, 34) +
      line(
        'M88 176L64 80M96 178L86 70M104 178L114 70M112 176L138 80M100 178V60',
        deep(cor, 0.3),
        5,
      ) +
      sprigs
        .map(([x, y, size], i) =>
          path(ruffled(x, y, size, size * 0.9, 7, 1.45), ball(i % 2 ? cor : deep(cor, 0.35))),
        )
        .join('') +
      box(80, 130, 40, 10, 4, ball('#e8b23a'))
    );
  },

  brocolis: (cor: string) => {
    const florets: [x: number, y: number, size: number][] = [
      [46, 84, 26],
      [154, 84, 26],
      [66, 58, 28],
      [134, 58, 28],
      [100, 46, 30],
      [62, 102, 24],
      [138, 102, 24],
      [84, 82, 30],
      [118, 84, 30],
      [100, 106, 24],
    ];
    // The stalk starts at y 100, behind the florets, which are painted from the outer ones to
    // those in front. They share a single paint; the gradient fits itself to the box of the shape
    // it fills, so each floret is still lit from its own upper left.
    return (
      shadow(100, 178, 44) +
      path(
        'M66 100C80 118 82 140 80 172C92 180 108 180 120 172C118 140 120 118 134 100Z',
        sideways('#c2dc8e', '#86ae52'),
      ) +
      path(
        'M84 170C88 140 84 122 76 110M116 170C112 140 116 122 124 110',
        'none',
        ' stroke="#7aa048" stroke-width="2"',
      ) +
      florets
        .map(([x, y, size]) => path(ruffled(x, y, size, size * 0.9, 9, 1.25), ball(cor)))
        .join('') +
      line(
        'M60 52v.1M74 46v.1M94 36v.1M108 40v.1M130 50v.1M82 72v.1M92 80v.1M112 76v.1M124 86v.1M44 78v.1M150 78v.1M98 100v.1M66 96v.1M138 98v.1M76 88v.1',
        light(cor, 0.4),
        5,
        opacity(0.6),
      )
    );
  },

  // The tuft of three leaves is defined once and used for three carrots. Their stalks sit at y 66,
  // below the tops of the carrots, which are painted later and cover them.
  cenoura: (cor: string) =>
    shadow(100, 172, 66) +
    `<defs><g id="rama">${leaf(-2, 0, 0.95, -22)}${leaf(2, 0, 0.95, 22)}${leaf(0, 0, 1.05, 0, '#6db548')}</g></defs>` +
    [60, 102, 142].map((x) => `<use href="#rama" x="${x}" y="66"/>`).join('') +
    placed(carrot(deep(cor, 0.2)), 62, 112, 1, 12) +
    placed(carrot(deep(cor, 0.1)), 140, 112, 1, -10) +
    placed(carrot(cor), 101, 112, 1.08, 2),

  batata: (cor: string) =>
    shadow(100, 166, 80) +
    placed(potato(deep(cor, 0.2)), 70, 84, 0.98, -18) +
    placed(potato(deep(cor, 0.1)), 136, 94, 0.95, 24) +
    placed(potato(cor), 92, 130, 1.06, -4),

  cebola: (cor: string) =>
    shadow(100, 172, 64) +
    path(
      'M100 32C96 52 92 62 76 72C48 84 34 100 34 124C34 154 64 172 100 172C136 172 166 154 166 124C166 100 152 84 124 72C108 62 104 52 106 34Z',
      ball(cor),
    ) +
    line(
      'M98 56C84 76 56 90 56 124C56 146 74 164 92 171M102 56C98 80 86 96 86 126C86 150 94 166 99 172M104 56C108 80 120 98 120 126C120 150 110 166 103 172M106 56C122 78 146 92 146 124C146 146 128 164 110 171',
      deep(cor),
      2,
      opacity(0.5),
    ) +
    line('M92 172l-4 7M100 173v8M108 172l4 7', '#b89a6a', 2.5) +
    shine(64, 106, 7, 18, 25),

  // The tinted path begins with the same curve as the left line, so the shade ends exactly at the
  // crease. Both have to move together.
  alho: (cor: string) =>
    shadow(100, 170, 62) +
    path(
      'M94 24C96 50 92 62 74 76C48 92 38 108 40 130C42 156 68 168 100 168C132 168 158 156 160 130C162 108 152 92 126 76C108 62 106 50 110 26Z',
      ball(cor),
    ) +
    line(
      'M98 62C80 84 66 104 68 134C69 150 78 162 90 167M104 62C122 84 134 104 132 134C131 150 122 162 110 167',
      '#a99bb0',
      2.5,
      opacity(0.7),
    ) +
    path(
      'M98 62C80 84 66 104 68 134C69 150 78 162 90 167C66 164 42 154 40 130C38 108 48 92 74 76C86 68 94 64 98 62Z',
      '#b48ab0',
      opacity(0.16),
    ) +
    line('M84 168l-3 5M94 169v6M106 169v6M116 168l3 5', '#b89a6a', 2.5),

  tomate: (cor: string) =>
    shadow(100, 168, 78) +
    placed(tomato(deep(cor, 0.15)), 132, 88, 0.95, 10) +
    placed(tomato(cor), 78, 116, 1.05, -6),

  pimentao: (cor: string) =>
    shadow(100, 174, 58) +
    path(
      'M100 60C112 46 150 48 158 76C166 108 150 166 126 174C116 176 112 172 100 172C88 172 84 176 74 174C50 166 34 108 42 76C50 48 88 46 100 60Z',
      ball(cor),
    ) +
    line('M84 62C70 94 72 140 84 170M116 62C130 94 128 140 116 170', deep(cor), 4, opacity(0.4)) +
    path('M76 60C84 46 116 46 124 60C116 68 108 62 100 70C92 62 84 68 76 60Z', ball('#5c9c3a')) +
    line('M100 56C98 42 102 32 114 28', '#4f8a32', 10) +
    shine(60, 92, 7, 22, 8),

  pepino: (cor: string) => {
    // Built around 0,0 and placed twice at the same angle; the one further down is painted second
    // and lies in front.
    const whole =
      box(-76, -20, 152, 40, 20, downwards(light(cor, 0.25), deep(cor, 0.9))) +
      line('M-58-6h30M-14-4h36M36-7h24M-40 6h40M20 6h34', light(cor, 0.45), 2, opacity(0.7));
    const slice =
      oval(0, 0, 25, 25, deep(cor, 0.5)) +
      oval(0, 0, 22, 22, '#e4f0b8') +
      oval(0, 0, 13, 13, '#cfe39a') +
      line('M-7 0h2M7 0h-2M0-7v2M0 7v-2M-5-5l1 1M5 5l-1-1M5-5l-1 1M-5 5l1-1', '#fffbe0', 3);
    return (
      shadow(100, 164, 78) +
      placed(whole, 96, 74, 1, -24) +
      placed(whole, 104, 110, 1, -24) +
      placed(slice, 66, 146, 0.95) +
      placed(slice, 106, 150, 1)
    );
  },

  berinjela: (cor: string) =>
    shadow(96, 172, 62) +
    path(
      'M142 50C154 64 150 84 142 100C132 124 124 164 82 170C48 174 28 148 36 118C44 90 80 88 104 68C118 54 130 42 142 50Z',
      ball(cor),
    ) +
    path(
      'M150 66C140 62 136 70 128 62C122 66 116 62 110 62C118 48 130 36 146 40C154 46 154 56 150 66Z',
      ball('#6ba544'),
    ) +
    line('M144 44C148 34 154 28 162 26', '#5a8f38', 9) +
    shine(62, 120, 7, 22, 48, 0.5),

  // The ribs are painted from the outside in, and the plain colour is kept for the middle one. On
  // both levels the right rib is a little deeper than the left, in keeping with light from the
  // upper left.
  abobora: (cor: string) =>
    shadow(100, 170, 76) +
    oval(48, 114, 32, 46, ball(deep(cor, 0.4))) +
    oval(152, 114, 32, 46, ball(deep(cor, 0.5))) +
    oval(70, 114, 32, 53, ball(deep(cor, 0.12))) +
    oval(130, 114, 32, 53, ball(deep(cor, 0.2))) +
    oval(100, 115, 30, 56, ball(cor)) +
    path(
      'M88 66C94 54 92 42 82 32L100 26C108 38 108 54 114 66C106 72 96 72 88 66Z',
      ball('#7f9a45'),
    ),

  // One number sets both the tilt of a leaf and the lean of its stem: -34 ends the stem at x 69.4.
  // The last two entries are the inner leaves and get the brighter green, so their place in the
  // list counts. The root covers the foot of the stems.
  beterraba: (cor: string) =>
    shadow(100, 176, 40) +
    [-34, 34, -10, 12]
      .map(
        (turn, i) =>
          leaf(100, 66, 1.2, turn, i > 1 ? '#5aa53c' : '#3f8a34') +
          line(`M100 84L${100 + turn * 0.9} 34`, light(cor, 0.15), 4),
      )
      .join('') +
    path(
      'M100 76C140 74 158 94 154 118C150 144 122 154 106 166C102 170 100 178 99 186C96 178 96 170 92 166C78 154 50 144 46 118C42 94 60 74 100 76Z',
      ball(cor),
    ) +
    line(
      'M66 130C80 140 96 144 110 144M78 146C90 152 100 153 108 152',
      light(cor, 0.3),
      2,
      opacity(0.5),
    ) +
    shine(72, 102, 7, 16, 35, 0.35),

  milho: (cor: string) =>
    shadow(100, 178, 62) +
    placed(cob(deep(cor, 0.1)), 126, 96, 0.94, 20) +
    placed(cob(cor), 80, 96, 0.98, -10),

  // Takes no colour, which still fits the type, as a function may ignore an argument it is given.
  // The front mushroom has no angle, so placed() leaves out its rotation.
  cogumelo: () =>
    shadow(100, 168, 74) +
    placed(mushroom, 132, 92, 0.95, 12) +
    placed(mushroom, 66, 96, 0.9, -12) +
    placed(mushroom, 100, 116, 1.12),
} satisfies Partial<Record<Forma, (cor: string) => string>>;
