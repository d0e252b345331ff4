/*
 * Draws packaged goods as SVG text, one function per shape, in a shared space 200 units wide whose
 * middle is x 100. A drawing is a string of elements joined with +, and SVG paints them in that
 * order, so the shadow comes before the package, and lids or highlights come after it. Tints are
 * worked out from desenho.cor, while desenho itself is handed on to the label helpers. The strings
 * hold only addresses of gradients, so they still have to pass through svg() in paint.ts, which
 * adds the definitions. The closing satisfies rejects a key that is not a Forma but lets a Forma
 * have no entry, so a lookup must allow for a miss.
 */
import {
  body,
  cap,
  carton,
  face,
  GLASS,
  METAL,
  pillow,
  sticker,
  turned,
  type Step,
} from './bodies.ts';
import { label } from './label.ts';
import {
  ball,
  box,
  deep,
  isLight,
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
  SOFT,
} from './paint.ts';
import type { Desenho, Forma } from './shapes.ts';

/**
 * One side of the bottle from mouth to base, as distance from the middle and height. A step of two
 * numbers is a corner; one of six is a curve whose last pair is the end point, so the shoulder
 * ends at 38, 94 and the wall runs straight down from there to 38, 170. The turned() that takes
 * this list comes from bodies.ts; paint.ts has another function of that name, which makes a rotate
 * attribute, so the import matters.
 */
const BOTTLE: Step[] = [
  [13, 26],
  [13, 40],
  [14, 60, 38, 64, 38, 94],
  [38, 170],
  [38, 180, 34, 184, 28, 184],
];

/** Everything that comes in a printed package. */
export const packages = {
  // The cap starts at x 85 and is 30 wide, which centres it on 100 like the neck. It reaches from
  // y 12 to 28 while the neck begins at 26, and being drawn after the body it hides the open rim.
  // Move one and the other has to follow.
  garrafa: (desenho: Desenho) => {
    const { cor } = desenho;
    return (
      shadow(100, 184, 46) +
      body({
        id: 'garrafa',
        outline: turned(BOTTLE),
        cor: deep(cor, 0.9),
        print:
          sticker(face(68, 88, 64, 66), desenho) +
          line('M76 160V184M92 162V184M108 162V184M124 160V184', deep(cor), 4, opacity(0.4)),
      }) +
      cap(85, 12, 30, 16, light(cor, 0.1))
    );
  },

  'garrafa-agua': (desenho: Desenho) =>
    shadow(100, 184, 42) +
    body({
      id: 'garrafa-agua',
      outline: turned([
        [12, 26],
        [12, 36],
        [13, 54, 34, 58, 34, 84],
        [34, 172],
        [34, 180, 30, 184, 25, 184],
      ]),
      cor: '#c3e6f7',
      print:
        line(
          'M60 66q40 12 80 0M60 76q40 12 80 0M60 154q40 10 80 0M60 164q40 10 80 0M60 174q40 10 80 0',
          '#7fbede',
          2.5,
        ) + sticker(face(71, 88, 58, 56), desenho),
    }) +
    cap(86, 13, 28, 15, desenho.cor),

  'garrafa-suco': (desenho: Desenho) =>
    shadow(100, 184, 46) +
    body({
      id: 'garrafa-suco',
      outline: turned([
        [18, 30],
        [18, 42],
        [19, 56, 40, 60, 40, 84],
        [40, 116],
        [36, 122],
        [36, 130],
        [40, 136],
        [40, 172],
        [40, 180, 36, 184, 30, 184],
      ]),
      cor: light(desenho.cor, 0.1),
      print:
        box(0, 0, 200, 58, 0, GLASS, opacity(0.7)) +
        sticker(face(68, 80, 64, 74), desenho, '#ffffff'),
    }) +
    cap(80, 14, 40, 18, deep(desenho.cor, 0.4)),

  'garrafa-vinho': (desenho: Desenho) => {
    // The glass depends on how bright the wine colour is. With #f0e0a0 the brightness comes to
    // about 225, above the limit of 165, so the colour takes 35% of the green and becomes #bdbe7c.
    // With #802030 it is about 82, so the colour is deepened twice to #100000 and then mixed to
    // #13150e, almost black. The capsule on the neck uses the plain colour in both cases. Its box
    // is 40 wide on a neck of 20, so it counts on body() to keep the print inside the outline.
    const { cor } = desenho;
    return (
      shadow(100, 188, 40) +
      body({
        id: 'garrafa-vinho',
        outline: turned([
          [10, 8],
          [10, 56],
          [11, 78, 32, 78, 32, 104],
          [32, 178],
          [32, 186, 28, 188, 24, 188],
        ]),
        cor: isLight(light(cor, 0.1))
          ? mix(cor, '#5f7f3a', 0.35)
          : mix(deep(deep(cor)), '#16261a', 0.55),
        print:
          box(80, 0, 40, 44, 0, cor) +
          box(80, 40, 40, 4, 0, '#e4c46c') +
          sticker(face(72, 108, 56, 60), desenho, '#fbf5e6') +
          box(60, 107, 80, 1.5, 0, '#c9a24a') +
          box(60, 168, 80, 1.5, 0, '#c9a24a'),
      }) +
      box(88, 6, 24, 6, 2, light(cor, 0.15))
    );
  },

  'garrafa-cerveja': (desenho: Desenho) => {
    // The glass stays brown whatever the product; its colour shows on the neck band, on the crown
    // cap and in what sticker() takes from desenho. The cap is painted last because its skirt,
    // down to about y 20, has to cover the mouth at y 14.
    const { cor } = desenho;
    return (
      shadow(100, 188, 40) +
      body({
        id: 'garrafa-cerveja',
        outline: turned([
          [9, 14],
          [10, 48],
          [12, 78, 32, 76, 32, 104],
          [32, 176],
          [32, 185, 28, 188, 24, 188],
        ]),
        cor: '#7c4216',
        print: box(60, 50, 80, 18, 0, cor) + sticker(face(73, 102, 54, 62), desenho),
      }) +
      path('M87 8H113L115 18C110 20 90 20 85 18Z', sideways(light(cor, 0.4), deep(cor, 0.7)))
    );
  },

  'garrafa-destilado': (desenho: Desenho) =>
    shadow(100, 186, 46) +
    body({
      id: 'garrafa-destilado',
      outline: turned([
        [11, 34],
        [11, 54],
        [12, 68, 40, 62, 40, 84],
        [40, 176],
        [40, 184, 36, 186, 30, 186],
      ]),
      cor: mix(desenho.cor, GLASS, 0.3),
      print:
        box(0, 0, 200, 62, 0, GLASS, opacity(0.75)) +
        sticker(face(68, 94, 64, 72), desenho, deep(desenho.cor, 0.5)),
    }) +
    cap(86, 10, 28, 26, '#2e2a2a'),

  'garrafa-azeite': (desenho: Desenho) =>
    shadow(100, 186, 40) +
    body({
      id: 'garrafa-azeite',
      outline: turned([
        [10, 30],
        [10, 54],
        [11, 70, 33, 68, 33, 86],
        [33, 178],
        [33, 184, 30, 186, 26, 186],
      ]),
      cor: desenho.cor,
      print: sticker(face(73, 92, 54, 74), desenho, '#fdf8e8'),
    }) +
    cap(87, 10, 26, 22, deep(desenho.cor, 0.8)),

  // The handle is drawn before the body, so the body covers its round ends where they meet the
  // shoulders at about y 58. The cap follows last and closes the neck.
  galao: (desenho: Desenho) =>
    shadow(100, 184, 66) +
    line('M70 58C70 34 130 34 130 58', deep(desenho.cor, 0.2), 9) +
    body({
      id: 'galao',
      outline: turned([
        [15, 36],
        [15, 48],
        [18, 60, 58, 58, 58, 84],
        [58, 170],
        [58, 180, 52, 184, 44, 184],
      ]),
      cor: light(desenho.cor, 0.62),
      print:
        line(
          'M40 76q60 14 120 0M40 88q60 14 120 0M40 170q60 12 120 0',
          desenho.cor,
          3,
          opacity(0.45),
        ) + sticker(face(56, 96, 88, 62), desenho),
    }) +
    cap(83, 24, 34, 15, desenho.cor),

  lata: (desenho: Desenho) => can('lata', 40, 20, desenho),
  'lata-fina': (desenho: Desenho) => can('lata-fina', 31, 14, desenho),

  'caixa-leite': (desenho: Desenho) =>
    shadow(106, 184, 60) +
    carton('caixa-leite', face(52, 42, 80, 142), desenho, 24) +
    oval(96, 37, 15, 5.5, deep(desenho.cor, 0.6)) +
    path('M82 24V36C82 42 110 42 110 36V24Z', sideways('#ffffff', '#b9c4d0')) +
    oval(96, 24, 14, 5, '#f4f7fa'),

  // The straw is the same path drawn twice, solid and pale first, then dashed in the product's
  // colour. Round line ends add 3 units on both sides of a dash, so the pattern of 4 and 9 shows
  // as stripes of 10 with gaps of 3; a gap of 6 or less would close up. The carton comes last so
  // that it lies over the foot of the straw. The extra attribute needs its leading space, because
  // line() puts it straight after a quote.
  caixinha: (desenho: Desenho) =>
    line('M112 52L118 20L138 14', '#f4f7fa', 6) +
    line('M112 52L118 20L138 14', desenho.cor, 6, ' stroke-dasharray="4 9"') +
    shadow(106, 182, 54) +
    carton('caixinha', face(58, 56, 70, 126), desenho, 24),

  caixa: (desenho: Desenho) =>
    shadow(106, 184, 74) + carton('caixa', face(38, 32, 106, 152), desenho, 22),

  // The four numbers place the bag: it starts at 46 and is 108 wide, so its middle is 100, and 16
  // + 168 puts its foot at 184, just above the centre of the shadow.
  pacote: (desenho: Desenho) => shadow(100, 186, 62) + pillow('pacote', 46, 16, 108, 168, desenho),

  // The outline includes the folded top, which is then painted again in a lighter tint over the
  // body. The flap and the crease line repeat the curve between 44, 50 and 156, 50, and the flap
  // also repeats the corners at y 20, so a change to the outline has to be made in all three
  // places or the fold comes loose from the bag.
  saco: (desenho: Desenho) =>
    shadow(100, 184, 66) +
    body({
      id: 'saco',
      outline:
        'M44 50L52 20H148L156 50C162 96 160 140 156 178C156 182 152 184 148 184H52C48 184 44 182 44 178C40 140 38 96 44 50Z',
      cor: desenho.cor,
      light: SOFT,
      print: label(face(54, 56, 92, 116), desenho),
    }) +
    path('M44 50L52 20H148L156 50C124 56 76 56 44 50Z', light(desenho.cor, 0.25)) +
    line(
      'M44 50C76 56 124 56 156 50M52 34C80 38 120 38 148 34',
      deep(desenho.cor),
      1.6,
      opacity(0.45),
    ),

  // The short colours #000 and #fff are fine here because they go straight into a fill or a
  // stroke. light(), deep() and mix() read three pairs of digits, and a short colour would give
  // them NaN for the last channel.
  sache: (desenho: Desenho) =>
    shadow(100, 184, 56) +
    body({
      id: 'sache',
      outline: 'M48 22H152C148 70 152 130 158 170C142 186 58 186 42 170C48 130 52 70 48 22Z',
      cor: desenho.cor,
      light: SOFT,
      print:
        label(face(60, 38, 80, 122), desenho) +
        path('M38 164C70 152 130 152 162 164V190H38Z', '#000', opacity(0.14)),
    }) +
    line('M52 27H148M52 31H148', '#fff', 1.6, opacity(0.55)) +
    path('M60 40C56 80 58 120 52 156C64 120 64 80 60 40Z', '#fff', opacity(0.4)),

  'lata-conserva': (desenho: Desenho) => tin('lata-conserva', 48, 58, desenho, METAL),
  'lata-po': (desenho: Desenho) => tin('lata-po', 50, 36, desenho, light(desenho.cor, 0.1)),

  // The eight ovals show the contents only above and below the sticker: the upper ones end at 72 +
  // 11 = 83, before it starts at 90, and the lower ones begin at 174 - 11 = 163, after it ends at
  // 160. They share one paint address, which svg() defines once. That address carries the colour
  // unchanged, and svg() recognises lower-case hex digits only, so desenho.cor has to be written
  // that way.
  pote: (desenho: Desenho) =>
    shadow(100, 182, 56) +
    body({
      id: 'pote',
      outline: turned([
        [36, 46],
        [38, 56, 50, 58, 50, 74],
        [50, 168],
        [50, 178, 44, 182, 38, 182],
      ]),
      cor: light(desenho.cor, 0.08),
      print:
        [
          [66, 72],
          [92, 66],
          [118, 72],
          [138, 66],
          [60, 174],
          [84, 178],
          [110, 174],
          [134, 178],
        ]
          .map(([x, y]) => oval(x, y, 15, 11, ball(desenho.cor)))
          .join('') + sticker(face(62, 90, 76, 70), desenho, '#fffaf0'),
    }) +
    cap(60, 24, 80, 24, deep(desenho.cor, 0.5)),

  'pote-plastico': (desenho: Desenho) =>
    shadow(100, 166, 80) +
    body({
      id: 'pote-plastico',
      outline: turned([
        [74, 76],
        [64, 154],
        [63, 162, 58, 166, 52, 166],
      ]),
      cor: desenho.cor,
      print: label(face(52, 80, 96, 78), desenho),
    }) +
    path(
      'M20 62C20 42 180 42 180 62V74C180 82 20 82 20 74Z',
      sideways(light(desenho.cor, 0.45), deep(desenho.cor, 0.6)),
    ) +
    oval(100, 61, 79, 14, light(desenho.cor, 0.5)) +
    oval(100, 60, 66, 10, light(desenho.cor, 0.3)),

  // The wall narrows below the shoulder, but its curve stays at least 34 from the middle, so the
  // label, 32 to either side, keeps clear of the edge. The nozzle is as wide as the opening, 16 to
  // either side, and overlaps it by 2 units so that no gap shows.
  frasco: (desenho: Desenho) =>
    shadow(100, 186, 46) +
    body({
      id: 'frasco',
      outline: turned([
        [16, 44],
        [24, 48, 40, 56, 40, 84],
        [40, 120, 34, 130, 36, 172],
        [36, 182, 30, 186, 24, 186],
      ]),
      cor: desenho.cor,
      print: label(face(68, 74, 64, 92), desenho),
    }) +
    path(
      'M84 46V30L94 12H106L116 30V46Z',
      sideways(light(desenho.cor, 0.5), deep(desenho.cor, 0.75)),
    ),

  // The grains are strokes only 0.1 long; the round ends that line() sets turn them into dots as
  // wide as the stroke, here 5. The same trick draws the crumbs on the biscuits.
  tempero: (desenho: Desenho) =>
    shadow(100, 182, 44) +
    body({
      id: 'tempero',
      outline: turned([
        [36, 62],
        [36, 172],
        [36, 180, 32, 182, 26, 182],
      ]),
      cor: light(desenho.cor, 0.12),
      print:
        line(
          'M66 76h.1M78 70h.1M92 78h.1M106 70h.1M120 78h.1M132 70h.1M70 174h.1M88 178h.1M104 172h.1M124 176h.1',
          deep(desenho.cor),
          5,
          opacity(0.5),
        ) + sticker(face(70, 90, 60, 72), desenho, '#fffaf0'),
    }) +
    cap(61, 28, 78, 35, '#c23b2c'),

  // Bar and wrapper are drawn around 0,0 and then moved and tilted together, so they turn about
  // their own middle. The shadow stays outside the group, or it would tilt too. The zigzag ends of
  // the wrapper take twelve steps of 6 units from -36 to 36; adding or removing a step on one side
  // would leave the closing edge slanted.
  barra: (desenho: Desenho) =>
    shadow(100, 148, 88) +
    placed(
      path(
        'M-92-36l6 6l-6 6l6 6l-6 6l6 6l-6 6l6 6l-6 6l6 6l-6 6l6 6l-6 6H92l-6-6l6-6l-6-6l6-6l-6-6l6-6l-6-6l6-6l-6-6l6-6l-6-6l6-6Z',
        deep(desenho.cor, 0.5),
      ) +
        body({
          id: 'barra',
          outline: 'M-78-38H78V38H-78Z',
          cor: desenho.cor,
          light: SOFT,
          print: label(face(-72, -34, 144, 68), desenho),
        }) +
        line('M-70-30H60', '#fff', 3, opacity(0.4)),
      100,
      100,
      1,
      -10,
    ),

  biscoito: (desenho: Desenho) => {
    // Two biscuits with filling between them, stacked by painting the lower one first and shifting
    // the layers up by 3 units at a time, from y 4 to 1 to -2. It is built once around 0,0 and
    // placed twice.
    const cookie =
      oval(0, 4, 27, 25, '#a8662c') +
      oval(0, 1, 26, 24, light(desenho.cor, 0.25)) +
      oval(0, -2, 27, 25, ball('#e0a55c')) +
      line('M-12-10v.1M0-14v.1M12-10v.1M-15 2v.1M-2 0v.1M12 3v.1M-6 12v.1M7 12v.1', '#a8662c', 3.4);
    // The packet is tilted as a group of its own, and the two biscuits come after it so that they
    // lie in front of its lower edge.
    return (
      shadow(100, 168, 86) +
      placed(
        path(
          'M-92-26L-76-30V30L-92 26L-86 13L-92 0L-86-13ZM92-26L76-30V30L92 26L86 13L92 0L86-13Z',
          deep(desenho.cor, 0.5),
        ) +
          body({
            id: 'biscoito',
            outline:
              'M-78-36C-30-40 30-40 78-36C82-12 82 12 78 36C30 40-30 40-78 36C-82 12-82-12-78-36Z',
            cor: desenho.cor,
            light: SOFT,
            print: label(face(-70, -32, 140, 64), desenho),
          }) +
          path('M-72-30C-30-35 30-35 70-30C30-28-30-28-72-26Z', '#fff', opacity(0.5)),
        100,
        82,
        1,
        -7,
      ) +
      placed(cookie, 58, 140, 0.95, -10) +
      placed(cookie, 106, 144, 1.02, 8)
    );
  },

  // The x values are bottle centres 28 apart, and a bottle is 26 wide, which leaves a gap of 2:
  // the first spans 31 to 57 and the next starts at 59. The wrap runs from 28 to 172 and is
  // painted last, so it hides the bottles from y 92 down and leaves necks and shoulders in view.
  garrafinhas: (desenho: Desenho) =>
    shadow(100, 176, 76) +
    [44, 72, 100, 128, 156]
      .map(
        (x) =>
          path(
            `M${x - 8} 50V62C${x - 15} 66 ${x - 13} 78 ${x - 13} 84V170H${x + 13}V84C${x + 13} 78 ${x + 15} 66 ${x + 8} 62V50Z`,
            sideways(light(desenho.cor, 0.75), mix(desenho.cor, '#ffffff', 0.35)),
          ) + oval(x, 50, 9.5, 3.6, deep(desenho.cor, 0.2)),
      )
      .join('') +
    body({
      id: 'garrafinhas',
      outline: 'M28 92H172L170 172C170 175 168 176 166 176H34C32 176 30 175 30 172Z',
      cor: desenho.cor,
      light: SOFT,
      print: label(face(36, 98, 128, 72), desenho),
    }),

  // The spread makes a copy, so the caller's desenho keeps its detalhe. The last argument is a
  // window: a ground, twelve strands from x 67 to 67 + 11 * 6 = 133, and then an unfilled frame.
  // The strands thus stop 5 units short of both sides of the window, which spans 62 to 138, and
  // the frame has to come last to stay whole.
  macarrao: (desenho: Desenho) =>
    shadow(100, 186, 58) +
    pillow(
      'macarrao',
      50,
      14,
      100,
      170,
      { ...desenho, detalhe: '' },
      box(62, 92, 76, 74, 12, '#f7d27a') +
        line(Array.from({ length: 12 }, (_, i) => `M${67 + i * 6} 94v70`).join(''), '#d99a34', 2) +
        box(62, 92, 76, 74, 12, 'none', ' stroke="#fff" stroke-width="3"'),
    ),

  // The lid is 54 wide to either side against 50 for the cup, and its lower edge sags to about y
  // 54, so it covers the rim at y 48. The pale oval goes on top of it as the upper face.
  copo: (desenho: Desenho) =>
    shadow(100, 176, 48) +
    body({
      id: 'copo',
      outline: turned([
        [50, 48],
        [38, 166],
        [37, 174, 34, 176, 28, 176],
      ]),
      cor: light(desenho.cor, 0.72),
      print: box(0, 40, 200, 20, 0, '#fff', opacity(0.6)) + sticker(face(64, 74, 72, 74), desenho),
    }) +
    path('M46 40C46 30 154 30 154 40V50C154 56 46 56 46 50Z', sideways('#ffffff', '#b4bcc8')) +
    oval(100, 40, 53, 8, '#eef1f5'),

  // The cup itself is always off-white; the product's colour fills a band from y 76 to 160. The
  // label, from 80 to 158, has to stay within that band.
  iogurte: (desenho: Desenho) =>
    shadow(100, 176, 46) +
    body({
      id: 'iogurte',
      outline: turned([
        [46, 56],
        [40, 72],
        [36, 164],
        [35, 173, 32, 176, 26, 176],
      ]),
      cor: '#fffdfa',
      print: box(0, 76, 200, 84, 0, desenho.cor) + label(face(66, 80, 68, 78), desenho),
    }) +
    path('M48 48C48 38 152 38 152 48L158 54C150 62 50 62 42 54Z', sideways('#f5f7fa', '#a9b2be')) +
    oval(100, 48, 51, 8, light(desenho.cor, 0.6)) +
    path('M150 50l14 2l-4 8l-14-3Z', '#cfd5dd'),

  // Three faces make the block: a light top, a dark side and the front drawn by body(). They meet
  // at the corners 20, 78 and 166, 78 and 166, 152, which are repeated in the paths, so resizing
  // the front means changing the other two faces as well.
  manteiga: (desenho: Desenho) =>
    shadow(100, 156, 84) +
    path('M20 78L52 52H188L166 78Z', light(desenho.cor, 0.45)) +
    path('M166 78L188 52V126L166 152Z', deep(desenho.cor, 0.7)) +
    body({
      id: 'manteiga',
      outline: 'M20 78H166V152H20Z',
      cor: desenho.cor,
      light: SOFT,
      print: label(face(28, 82, 130, 66), desenho),
    }),

  // The scoops are painted before the tub, the middle one last so that it stands in front of its
  // neighbours. Their lower ends reach y 91, below the tub's edge at 82, and the tub and its rim
  // then cover them.
  sorvete: (desenho: Desenho) =>
    shadow(100, 180, 66) +
    oval(72, 62, 31, 29, ball(light(desenho.cor, 0.35))) +
    oval(128, 62, 31, 29, ball(mix(desenho.cor, '#5a2d18', 0.6))) +
    oval(100, 46, 33, 31, ball('#fff4dc')) +
    body({
      id: 'sorvete',
      outline: turned([
        [66, 82],
        [52, 170],
        [50, 178, 46, 180, 40, 180],
      ]),
      cor: desenho.cor,
      print: label(face(58, 92, 84, 80), desenho),
    }) +
    path('M30 76C30 68 170 68 170 76V86C170 94 30 94 30 86Z', sideways('#ffffff', '#c3cad4')),

  'pao-forma': (desenho: Desenho) =>
    shadow(100, 164, 86) +
    path(
      'M166 60C180 48 190 44 194 50C198 58 188 66 194 74C198 82 188 88 176 84Z',
      light(desenho.cor, 0.5),
    ) +
    body({
      id: 'pao-forma',
      outline:
        'M20 74C10 50 34 38 60 42C84 34 120 34 144 42C170 38 188 52 178 78V152C178 160 174 164 166 164H32C24 164 20 160 20 152Z',
      cor: '#eab676',
      light: SOFT,
      print:
        path('M20 74C10 50 34 38 60 42C84 34 120 34 144 42C170 38 188 52 178 78Z', '#c07a34') +
        line('M44 40V166M66 38V166M132 38V166M154 40V164', '#a8662a', 2, opacity(0.4)) +
        sticker(face(28, 84, 142, 58), desenho),
    }) +
    path('M34 58C58 48 100 46 130 50C100 52 62 56 40 68Z', '#fff', opacity(0.5)),

  racao: (desenho: Desenho) => shadow(100, 188, 72) + pillow('racao', 36, 10, 128, 176, desenho),

  // The handle ends at y 30, just inside the bag, whose top edge arches to y 27, so the body
  // painted afterwards hides the cut ends. It uses path() with its own stroke because line() would
  // round them.
  fralda: (desenho: Desenho) =>
    shadow(100, 182, 82) +
    path(
      'M80 30C84 12 116 12 120 30',
      'none',
      ` stroke="${deep(desenho.cor, 0.3)}" stroke-width="7"`,
    ) +
    body({
      id: 'fralda',
      outline:
        'M24 46C26 34 40 28 60 30C86 26 114 26 140 30C160 28 174 34 176 46C184 90 184 130 176 168C172 180 160 182 146 181H54C40 182 28 180 24 168C16 130 16 90 24 46Z',
      cor: desenho.cor,
      light: SOFT,
      print: label(face(44, 44, 112, 124), desenho),
    }) +
    line('M24 46C40 56 50 50 60 30M176 46C160 56 150 50 140 30', '#fff', 2.5, opacity(0.5)),
} satisfies Partial<Record<Forma, (desenho: Desenho) => string>>;

/**
 * Draws a drinks can from its radius and the height of its top. The terms with top cancel out, so
 * the colour band always ends at y 173 and the label at 160, however tall the can is. For radius
 * 40 and top 20 the band runs from 31 to 173, and the label from x 66 to 134, 6 units inside both
 * walls. Bare metal stays visible above and below the band. The top must stay well under 140, or
 * no height is left for the label.
 */
function can(id: Forma, radius: number, top: number, desenho: Desenho) {
  // Shared by both ends of the outline and the rim, so they stay joined; the recess in the lid is
  // 4 narrower still, so the radius has to be more than 11.
  const neck = radius - 7;
  return (
    shadow(100, 184, radius + 8) +
    body({
      id,
      outline: turned([
        [neck, top],
        [radius, top + 14],
        [radius, 170],
        [neck, 184],
      ]),
      cor: METAL,
      print:
        box(0, top + 11, 200, 162 - top, 0, desenho.cor) +
        label(face(106 - radius, top + 20, radius * 2 - 12, 140 - top), desenho),
    }) +
    oval(100, top, neck, 4.5, '#eef1f4') +
    oval(100, top + 0.5, neck - 4, 3, '#aab1bb') +
    oval(103, top, 7, 1.6, '#f6f8fa')
  );
}

/**
 * Draws a food tin with straight walls. The label always ends at y 166: with top 58 it is 88 tall,
 * with top 36 it is 110. The lid is two ovals 2 units apart, the lower one darker, so the strip
 * between them reads as the thickness of the edge. Its colour is a separate argument, which lets
 * one tin have a metal lid and the other a tinted one.
 */
function tin(id: Forma, radius: number, top: number, desenho: Desenho, lid: string) {
  // For radius 48 this gives 52 and 96, so the right wall stands at 148 and the label, inset by 9,
  // spans 61 to 139.
  const [left, width] = [100 - radius, radius * 2];
  return (
    shadow(100, 180, radius + 10) +
    body({
      id,
      outline: `M${left} ${top}V172C${left} 184 ${left + width} 184 ${left + width} 172V${top}Z`,
      cor: METAL,
      print:
        path(`M0 ${top + 12}q100 9 200 0V170q-100 9-200 0Z`, desenho.cor) +
        label(face(left + 9, top + 20, width - 18, 146 - top), desenho),
    }) +
    oval(100, top, radius + 2, 10, deep(lid, 0.5)) +
    oval(100, top - 2, radius + 2, 10, light(lid, 0.4)) +
    oval(100, top - 2, radius - 6, 7, mix(lid, '#8a94a2', 0.25)) +
    shine(88, top - 4, 14, 2.4, 0, 0.7)
  );
}
