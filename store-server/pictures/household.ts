/*
 * Maps the name of a form to a function that turns a Desenho into a string of joined SVG shapes.
 * SVG paints in text order, so the order of the pieces decides what covers what: a ground shadow
 * comes near the start, and caps, lids and highlights follow what they overlap. Packs hand `body`
 * an outline plus a `print`, usually made by `label` from the brand and detail, while plain goods
 * take just `cor`. Drawings share one coordinate frame with the object centred near x 100.
 * `satisfies` checks the keys against Forma and still keeps the exact set of them.
 */
import { body, cap, face, sticker, turned } from './bodies.ts';
import { label, lettering, seed } from './label.ts';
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
  ROUND,
  shadow,
  shine,
  sideways,
  SOFT,
} from './paint.ts';
import type { Desenho, Forma } from './shapes.ts';

/**
 * The side runs 26 to either side of `x`, and its bottom curve has control points at y + 64, so it
 * dips to y + 61. The top oval has the same half-width of 26 and must follow the side, because it
 * hides the flat upper edge.
 */
const roll = (x: number, y: number, cor: string) =>
  path(
    `M${x - 26} ${y}V${y + 52}C${x - 26} ${y + 64} ${x + 26} ${y + 64} ${x + 26} ${y + 52}V${y}Z`,
    sideways('#ffffff', '#d3d9e0'),
  ) +
  oval(x, y, 26, 10, '#ffffff') +
  oval(x, y, 25, 9.2, 'none', ' stroke="#dde2e8" stroke-width="1.5"') +
  oval(x, y, 9, 3.8, mix(cor, '#8a6a4a', 0.8));

/**
 * One path makes five petals, and all of them start and end at 0,0. The yellow disc comes second
 * to cover the point where they meet. Drawing around 0,0 lets `placed` scale the flower without
 * shifting its centre.
 */
const blossom = (cor: string, x: number, y: number, size: number) =>
  placed(
    path(
      'M0 0C-16-12-12-32 0-32C12-32 16-12 0 0C10-18 30-20 32-6C32 6 14 12 0 0C18 4 26 22 14 30C2 36-6 16 0 0C-4 18-16 34-26 26C-34 14-16 0 0 0C-18 6-34-2-30-14C-24-26-6-16 0 0Z',
      ball(cor),
    ) + oval(0, 0, 8, 8, '#f6c02e'),
    x,
    y,
    size,
  );

/** Cleaning, personal care, pets and the home. */
export const household = {
  // The cap comes after the body and ends at y 46, two units below the bottle's top at 44, so no
  // gap shows between them. The print area starts at x 70 and is 60 wide, which centres it on 100.
  detergente: (desenho: Desenho) =>
    shadow(100, 186, 42) +
    body({
      id: 'detergente',
      outline: turned([
        [12, 44],
        [14, 56, 36, 58, 36, 82],
        [32, 116],
        [36, 150],
        [36, 174],
        [36, 183, 32, 186, 26, 186],
      ]),
      cor: light(desenho.cor, 0.2),
      print: label(face(70, 76, 60, 94), desenho),
    }) +
    path(
      'M86 46V28H94V14H106V28H114V46Z',
      sideways(light(desenho.cor, 0.75), deep(desenho.cor, 0.3)),
    ),

  // The second subpath is the hole in the handle. It runs the opposite way round to the outer one,
  // which is what cuts a hole under SVG's default nonzero fill rule; reversing either would fill
  // it in. The sticker starts at y 118 to stay below the hole.
  desinfetante: (desenho: Desenho) =>
    shadow(100, 186, 54) +
    body({
      id: 'desinfetante',
      outline:
        'M76 40H104C106 50 146 56 148 84V172C148 182 144 186 136 186H62C54 186 50 182 50 174V92C50 64 74 64 76 40ZM118 76C112 76 112 100 118 112C126 118 134 112 134 104V88C134 80 126 76 118 76Z',
      cor: desenho.cor,
      print: sticker(face(58, 118, 82, 58), desenho, light(desenho.cor, 0.86)),
    }) +
    cap(74, 18, 32, 24, light(desenho.cor, 0.7)),

  // Head, nozzle and trigger come before the bottle, so the bottle is painted over them where they
  // touch. The head's neck is 24 wide and ends at y 58, exactly where the bottle's outline begins;
  // move both together.
  spray: (desenho: Desenho) =>
    shadow(100, 186, 46) +
    path(
      'M88 58V46H64C54 46 50 38 46 26H112C124 26 132 34 134 46H112V58Z',
      sideways(light(desenho.cor, 0.2), deep(desenho.cor, 0.7)),
    ) +
    path('M36 24h14v14H36Z', '#f4f6f9') +
    path('M70 46C70 60 64 70 54 76L62 80C74 72 80 60 80 46Z', deep(desenho.cor, 0.9)) +
    body({
      id: 'spray',
      outline: turned([
        [13, 58],
        [15, 76, 38, 82, 38, 112],
        [38, 172],
        [38, 182, 34, 186, 28, 186],
      ]),
      cor: light(desenho.cor, 0.5),
      print: sticker(face(68, 104, 64, 68), desenho),
    }),

  // Inside the print, the grey base strip must follow the label. Some label backgrounds run 60
  // below the face, here from 174 down to 234, and would otherwise paint over the strip, which
  // starts at 181.
  aerossol: (desenho: Desenho) =>
    shadow(100, 188, 40) +
    body({
      id: 'aerossol',
      outline: turned([
        [28, 50],
        [33, 58],
        [33, 180],
        [30, 188],
        [24, 188],
      ]),
      cor: desenho.cor,
      print: label(face(73, 66, 54, 108), desenho) + box(0, 181, 200, 8, 0, '#c9ced6'),
    }) +
    path(
      'M72 52V30C72 10 128 10 128 30V52C118 57 82 57 72 52Z',
      sideways(light(desenho.cor, 0.7), mix(desenho.cor, '#8a94a2', 0.5)),
    ) +
    oval(100, 26, 7, 3, deep(desenho.cor, 0.6), opacity(0.5)),

  // Both rolls are drawn first and the pack then hides their lower part. With `y` 40 they reach
  // down to 101, well under the pack's upper edge at about 74 to 82. The centres 70 and 130 leave
  // a gap of 8 between the rolls.
  rolo: (desenho: Desenho) =>
    shadow(100, 184, 74) +
    roll(70, 40, desenho.cor) +
    roll(130, 40, desenho.cor) +
    body({
      id: 'rolo',
      outline:
        'M36 74C56 82 84 82 100 76C116 82 144 82 164 74C168 110 168 144 164 172C150 186 114 186 100 180C86 186 50 186 36 172C32 144 32 110 36 74Z',
      cor: desenho.cor,
      light: SOFT,
      print: label(face(46, 82, 108, 94), desenho),
    }) +
    path('M44 90C40 116 40 140 44 164C50 140 50 116 44 90Z', '#fff', opacity(0.45)),

  'papel-toalha': (desenho: Desenho) =>
    shadow(100, 186, 66) +
    [68, 132]
      .map(
        (x) =>
          path(
            `M${x - 30} 30V168C${x - 30} 182 ${x + 30} 182 ${x + 30} 168V30Z`,
            sideways('#ffffff', '#cfd6de'),
          ) +
          oval(x, 30, 30, 10, '#ffffff') +
          oval(x, 30, 10, 4, '#a98c68'),
      )
      .join('') +
    body({
      id: 'papel-toalha',
      outline: 'M37 66C60 76 140 76 163 66V150C140 162 60 162 37 150Z',
      cor: desenho.cor,
      light: SOFT,
      print: label(face(48, 72, 104, 82), desenho),
    }),

  'saco-lixo': (desenho: Desenho) =>
    shadow(100, 160, 82) +
    path('M30 66H160V150H30Z', downwards('#4a4d55', '#17181c')) +
    oval(160, 108, 18, 42, '#2b2d33') +
    oval(160, 108, 11, 28, '#44474f') +
    oval(160, 108, 5, 13, '#15161a') +
    oval(30, 108, 18, 42, '#33353b') +
    body({
      id: 'saco-lixo',
      outline: 'M44 65H140C150 80 150 136 140 151H44C54 136 54 80 44 65Z',
      cor: desenho.cor,
      light: SOFT,
      print: label(face(52, 70, 94, 76), desenho),
    }),

  // Top, front and right side are separate shapes that share corners, such as 164,112 and 182,66,
  // so a corner has to be moved in all of them. The `v.1` strokes are a tenth of a unit long but 7
  // wide and therefore show as pores, not lines.
  esponja: ({ cor }: Desenho) =>
    shadow(100, 158, 84) +
    path('M24 112L50 66H182L164 112Z', ball(cor)) +
    path(
      'M24 112H164V146C164 152 160 156 154 156H34C28 156 24 152 24 146Z',
      downwards(light(cor, 0.12), deep(cor, 0.5)),
    ) +
    path('M164 112L182 66V104L164 150Z', deep(cor, 0.9)) +
    path('M50 66L57 52H188L182 66Z', '#3f8f4a') +
    path('M182 66L188 52V64L182 78Z', '#2a6a34') +
    line(
      'M44 128v.1M64 140v.1M84 124v.1M104 142v.1M126 128v.1M146 142v.1M72 90v.1M98 100v.1M120 82v.1M148 96v.1M56 100v.1M92 80v.1',
      deep(cor),
      7,
      opacity(0.55),
    ),

  // The stick is two strokes: a dark one 8 wide and a pale one 3 wide, shifted 2 to the left as
  // its lit side. The brush spans x 42 to 150, so its middle is 96, and that is why the shadow is
  // not centred on 100.
  vassoura: ({ cor }: Desenho) =>
    shadow(96, 184, 54) +
    line('M128 14L106 104', '#b98a52', 8) +
    line('M126 14L104 104', '#e3bd86', 3) +
    path('M68 108C74 98 134 106 138 116L142 128C120 122 84 118 60 122Z', ball(cor)) +
    path('M60 120C84 116 120 120 142 128L150 184H42Z', ball(light(cor, 0.35))) +
    line(
      'M66 124L52 180M78 122L70 180M90 122L88 180M104 123L106 180M118 125L124 180M130 127L140 180',
      deep(cor, 0.7),
      2,
      opacity(0.5),
    ),

  // The cuff is painted over the glove and is 4 wider on both sides, 62 to 136 against 66 to 132.
  // Its lower curve dips to 186, which hides the glove's straight end at 184.
  luva: ({ cor }: Desenho) =>
    shadow(100, 186, 44) +
    path(
      'M66 184V128C48 112 34 90 38 82C44 72 58 86 68 98L60 44C58 32 74 28 78 42L86 84L90 28C91 16 107 16 107 28L108 84L118 38C121 26 136 30 134 42L126 90L140 62C146 52 158 58 154 70C148 94 140 116 132 132V184Z',
      ball(cor),
    ) +
    path('M62 164H136V180C136 188 62 188 62 180Z', ball(light(cor, 0.2))) +
    line(
      'M74 104C86 112 110 112 122 104M78 118C90 124 108 124 118 118',
      deep(cor),
      2.4,
      opacity(0.45),
    ) +
    shine(96, 54, 3, 18, 0),

  // The cap follows the body because it has to cover the bottle's top edge: it reaches y 54 at the
  // sides and 57 in the middle, while the bottle starts at 52. The thin line at y 40 divides the
  // cap in two.
  shampoo: (desenho: Desenho) =>
    shadow(100, 186, 46) +
    body({
      id: 'shampoo',
      outline: turned([
        [26, 52],
        [44, 58, 42, 84, 42, 110],
        [42, 150, 38, 170, 36, 178],
        [34, 186, 28, 186, 22, 186],
      ]),
      cor: desenho.cor,
      print: label(face(68, 68, 64, 104), desenho),
    }) +
    path(
      'M72 54V30C72 20 128 20 128 30V54C120 58 80 58 72 54Z',
      sideways(light(desenho.cor, 0.5), deep(desenho.cor, 0.8)),
    ) +
    line('M74 40H126', deep(desenho.cor), 1.6, opacity(0.5)),

  // The pump's stem goes in first and the collar last. The collar runs from y 52 to 68 and so
  // hides two joins at once: the stem's end at 56 and the bottle's top at 66.
  bomba: (desenho: Desenho) =>
    shadow(100, 186, 50) +
    path(
      'M94 56V30H60C52 30 50 36 50 42H42C42 26 50 18 62 18H120C126 18 128 30 120 30H106V56Z',
      sideways('#ffffff', '#b6c0cc'),
    ) +
    body({
      id: 'bomba',
      outline: turned([
        [18, 66],
        [40, 70, 44, 84, 44, 100],
        [44, 172],
        [44, 182, 38, 186, 30, 186],
      ]),
      cor: light(desenho.cor, 0.16),
      print: label(face(66, 82, 68, 90), desenho),
    }) +
    cap(80, 52, 40, 16, '#eef1f5'),

  // Drawn lying flat around 0,0, then moved to 100,98 and tilted by -12 degrees, so coordinates in
  // here are relative to the tube's middle. The cap starts at x 70 and the tube, painted over it,
  // ends at 74. The 140 by 60 face is wide enough for `label` to put brand and picture side by
  // side.
  tubo: (desenho: Desenho) =>
    shadow(100, 142, 88) +
    placed(
      path('M70-16H92C95-16 96-12 96 0C96 12 95 16 92 16H70Z', downwards('#ffffff', '#aeb9c6')) +
        body({
          id: 'tubo',
          outline:
            'M-92-36H-86C-40-36 20-34 60-28C72-24 74-10 74 0C74 10 72 24 60 28C20 34-40 36-86 36H-92Z',
          cor: desenho.cor,
          light: SOFT,
          print: label(face(-78, -30, 140, 60), desenho),
        }) +
        line('M-88-34V34', '#fff', 2, opacity(0.7)) +
        line('M-76-26C-30-28 20-26 56-20', '#fff', 4, opacity(0.45)),
      100,
      98,
      1,
      -12,
    ),

  // The same rounded shape twice, the darker one lower down, gives the bar its thickness. The
  // brand is lettered straight onto the soap without `label`, so `detalhe` has no effect here.
  // Passing `seed` of the brand picks the typeface that a label would use.
  sabonete: (desenho: Desenho) =>
    shadow(100, 158, 84) +
    path(
      'M24 108C24 78 62 70 100 70C138 70 176 78 176 108V122C176 148 138 156 100 156C62 156 24 148 24 122Z',
      ball(deep(desenho.cor, 0.3)),
    ) +
    path(
      'M24 104C24 76 62 68 100 68C138 68 176 76 176 104C176 132 138 140 100 140C62 140 24 132 24 104Z',
      ball(desenho.cor),
    ) +
    oval(
      100,
      104,
      56,
      24,
      'none',
      ` stroke="${deep(desenho.cor, 0.6)}" stroke-width="2" opacity=".6"`,
    ) +
    lettering(desenho.rotulo, 100, 105, 86, 22, deep(desenho.cor, 0.9), seed(desenho.rotulo)) +
    placed(motifs.bolha, 40, 52, 0.6) +
    placed(motifs.bolha, 160, 48, 0.42),

  // The lid is wider than the jar, 30 to 170, and is painted over its top edge. The lid's front
  // curve dips to y 91 in the middle, so it also covers the first 3 units of the face, which
  // starts at 88.
  creme: (desenho: Desenho) =>
    shadow(100, 160, 76) +
    body({
      id: 'creme',
      outline: turned([
        [66, 84],
        [66, 146],
        [64, 157, 56, 160, 48, 160],
      ]),
      cor: light(desenho.cor, 0.3),
      print: label(face(48, 88, 104, 66), desenho),
    }) +
    path(
      'M30 56C30 42 170 42 170 56V82C170 94 30 94 30 82Z',
      sideways(light(desenho.cor, 0.6), deep(desenho.cor, 0.6)),
    ) +
    oval(100, 55, 70, 11, light(desenho.cor, 0.55)),

  // The cap's lower curve dips to y 93.75, and the face starts at 94, so the label just clears it.
  // Lengthening the cap means moving the face down too.
  desodorante: (desenho: Desenho) =>
    shadow(100, 184, 40) +
    body({
      id: 'desodorante',
      outline: turned([
        [32, 88],
        [36, 110, 34, 150, 32, 172],
        [31, 181, 27, 184, 22, 184],
      ]),
      cor: light(desenho.cor, 0.35),
      print: label(face(72, 94, 56, 80), desenho),
    }) +
    path(
      'M66 90V46C66 16 134 16 134 46V90C122 95 78 95 66 90Z',
      sideways(light(desenho.cor, 0.25), deep(desenho.cor, 0.85)),
    ) +
    shine(84, 54, 4, 20, 4, 0.5),

  'escova-dental': ({ cor }: Desenho) =>
    shadow(100, 160, 80) +
    [0, 1]
      .map((i) =>
        placed(
          box(
            -88,
            -7,
            176,
            13,
            6.5,
            downwards(
              light(i ? mix(cor, '#e2323f', 0.9) : cor, 0.3),
              deep(i ? mix(cor, '#e2323f', 0.9) : cor, 0.6),
            ),
          ) +
            box(-60, -4, 60, 5, 2.5, '#fff', opacity(0.55)) +
            [46, 53, 60, 67, 74]
              .map((x, j) =>
                box(
                  x,
                  -26,
                  6,
                  20,
                  2,
                  j % 2 ? '#9bd0f2' : '#ffffff',
                  ' stroke="#c2ced9" stroke-width=".8"',
                ),
              )
              .join(''),
          100,
          78 + i * 46,
          1,
          -16,
        ),
      )
      .join(''),

  // Built from the handle upwards, as the later part covers the join: the neck ends at y 78 over
  // the handle's top at 72, and the head ends at 62 over the neck's top at 58. Blades and strip
  // lie on the head and so come last.
  aparelho: ({ cor }: Desenho) =>
    shadow(100, 184, 34) +
    path('M92 72C84 110 86 150 92 178C96 186 104 186 108 178C114 150 116 110 108 72Z', ball(cor)) +
    line('M93 112H107M92 122H108M92 132H108M92 142H108', light(cor, 0.5), 3) +
    path('M88 58H112L108 78H92Z', deep(cor, 0.6)) +
    box(54, 22, 92, 40, 8, sideways(light(cor, 0.35), deep(cor, 0.5))) +
    line('M62 32H138M62 40H138M62 48H138', '#eef2f6', 4) +
    box(60, 54, 80, 5, 2, '#8fd6b4'),

  // `cor` colours the measuring marks and the collar, not the bottle, which stays pale blue. The
  // label gets a Desenho of its own with a white pack and a heart, so the product's `detalhe` is
  // not used. The milk box starts at y 104 and runs past the base at 184. The marks end at x 82,
  // just left of the face at 84.
  mamadeira: ({ cor, rotulo }: Desenho) =>
    shadow(100, 184, 42) +
    path(
      'M90 40C90 24 94 14 100 14C106 14 110 24 110 40C118 44 122 50 122 58H78C78 50 82 44 90 40Z',
      ball('#f3c583'),
    ) +
    body({
      id: 'mamadeira',
      outline: turned([
        [30, 78],
        [38, 88, 36, 104, 32, 124],
        [36, 148, 38, 160, 36, 174],
        [34, 182, 30, 184, 24, 184],
      ]),
      cor: '#e6f2fa',
      print:
        box(0, 104, 200, 90, 0, '#fffdf8') +
        line('M70 118h12M70 130h8M70 142h12M70 154h8M70 166h12', cor, 3) +
        label(face(84, 108, 44, 70), {
          forma: 'mamadeira',
          cor: '#ffffff',
          rotulo,
          detalhe: 'coracao',
        }),
    }) +
    cap(66, 56, 68, 24, cor),

  // Here the glow comes even before the shadow, since it is the largest shape, 12 to 188 across,
  // and would tint whatever it covered. The thread lines fall 4 units from right to left, which
  // makes the base look screwed.
  lampada: ({ cor }: Desenho) =>
    oval(100, 80, 88, 78, ball('#fff3b8'), opacity(0.35)) +
    shadow(100, 184, 34) +
    path(
      'M100 16C138 16 158 44 156 74C154 100 134 112 128 134H72C66 112 46 100 44 74C42 44 62 16 100 16Z',
      ball(mix(cor, '#fffbe6', 0.55)),
    ) +
    line('M86 130L80 84L92 92L100 80L108 92L120 84L114 130', '#f0a52a', 3) +
    shine(68, 58, 8, 22, 30, 0.7) +
    path(
      'M74 134H126V168C126 174 120 176 116 176L110 184H90L84 176C80 176 74 174 74 168Z',
      sideways('#e3e7ec', '#8a94a2'),
    ) +
    line('M74 146L126 142M74 157L126 153M75 168L125 164', '#7a8492', 3),

  // The name is lettered around 0,0 and only then turned by -90 degrees and moved, so it reads
  // upwards. Its limit of 92 becomes a height: around y 128 it fills at most 82 to 174, inside the
  // dark part below the coloured band. The ROUND box is laid last so that it shades band and name
  // alike.
  pilha: (desenho: Desenho) =>
    shadow(100, 184, 62) +
    [68, 132]
      .map(
        (x) =>
          box(x - 9, 16, 18, 14, 3, sideways('#f1f3f6', '#98a2af')) +
          box(x - 25, 26, 50, 156, 6, '#2b2d33') +
          box(x - 25, 26, 50, 46, 6, desenho.cor) +
          line(`M${x - 7} 48h14M${x} 41v14`, '#fff', 4) +
          placed(
            lettering(desenho.rotulo, 0, 0, 92, 24, '#fff', seed(desenho.rotulo)),
            x,
            128,
            1,
            -90,
          ) +
          box(x - 25, 26, 50, 156, 6, ROUND),
      )
      .join(''),

  // The pairs hold a candle's middle and its top; the height is 180 - y, so all three stand on the
  // same ground. For a top at 64 that gives 116. The flame's centre is 24 above the top and its
  // lower end, at scale 0.4, comes to about 5 above it, so it wraps the wick's tip at 9.
  vela: ({ cor }: Desenho) =>
    shadow(100, 184, 66) +
    [
      [58, 84],
      [142, 96],
      [100, 64],
    ]
      .map(
        ([x, y]) =>
          box(x - 18, y, 36, 180 - y, 5, cor) +
          box(x - 18, y, 36, 180 - y, 5, ROUND) +
          oval(x, y + 2, 18, 5, light(cor, 0.5)) +
          line(`M${x} ${y}v-9`, '#4a3a30', 2.4) +
          placed(motifs.chama, x, y - 24, 0.4),
      )
      .join(''),

  // The pot's outline appears twice, once filled with `cor` and once with ROUND as shading on top,
  // and the two paths must stay identical. The lid follows and covers the straight rim at y 82;
  // the knob comes after the lid.
  panela: ({ cor }: Desenho) =>
    shadow(100, 164, 78) +
    line('M30 96H12M170 96H188', '#33363d', 12) +
    path('M30 82H170V138C170 156 156 164 140 164H60C44 164 30 156 30 138Z', cor) +
    path('M30 82H170V138C170 156 156 164 140 164H60C44 164 30 156 30 138Z', ROUND) +
    path('M26 80C30 50 170 50 174 80C174 88 26 88 26 80Z', downwards('#f2f5f8', '#9fa9b6')) +
    path('M92 58C88 38 112 38 108 58Z', '#33363d') +
    shine(76, 66, 22, 4, -6, 0.8),

  // `cor` is the drink, not the glass. The drink is painted after the bowl, whose fill is partly
  // see-through, so the bowl does not dull its colour. The stem starts at y 118, slightly inside
  // the bowl, to leave no gap.
  taca: ({ cor }: Desenho) =>
    shadow(100, 184, 40) +
    path(
      'M96 118H104V172C112 176 128 178 132 184H68C72 178 88 176 96 172Z',
      sideways('#f4f8fb', '#a9bac8'),
    ) +
    path(
      'M60 22H140C148 76 140 120 100 122C60 120 52 76 60 22Z',
      '#dfeaf2',
      ' fill-opacity=".7" stroke="#b8c8d4" stroke-width="2"',
    ) +
    path('M57 62C80 68 120 56 143 62C144 92 132 116 100 117C68 116 56 92 57 62Z', ball(cor)) +
    line('M70 34C66 60 68 84 78 100', '#fff', 5, opacity(0.7)),

  // The four blossoms are shades of one `cor`, so a single colour still gives a varied bunch. The
  // pot comes last because it must hide the stems' lower ends at y 132 to 136; its rim covers 122
  // to 134 and the pot itself starts at 128.
  flor: ({ cor }: Desenho) =>
    shadow(100, 186, 42) +
    line('M100 136V78M96 136L66 74M104 136L136 72M98 132L82 96M102 132L122 104', '#4c8f38', 4) +
    path(
      'M100 120C74 122 62 104 60 96C80 94 96 102 100 120ZM102 118C126 120 140 104 142 96C122 94 106 100 102 118Z',
      ball('#5ba43e'),
    ) +
    blossom(cor, 64, 66, 1) +
    blossom(light(cor, 0.18), 138, 64, 1) +
    blossom(deep(cor, 0.25), 100, 42, 1.12) +
    blossom(light(cor, 0.08), 100, 88, 0.9) +
    path(
      'M62 128H138L130 178C129 184 124 186 118 186H82C76 186 71 184 70 178Z',
      sideways('#d9814e', '#a04e26'),
    ) +
    path('M58 122H142V134H58Z', sideways('#e69462', '#ab5429')),
} satisfies Partial<Record<Forma, (desenho: Desenho) => string>>;
