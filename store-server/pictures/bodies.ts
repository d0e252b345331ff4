/*
 * Builds SVG markup for packages by joining strings, so a later piece is painted over an earlier
 * one. carton and pillow draw their front through body, which puts the outline into defs once and
 * refers to it for the fill, the clip and the light; turned makes an outline string in the form
 * that body takes. sticker and cap return loose pieces to combine with such a drawing. Nothing is
 * kept between calls.
 */
import { label, type Face } from './label.ts';
import { box, deep, light, line, mix, opacity, path, ROUND, sideways, SOFT } from './paint.ts';
import type { Desenho, Forma } from './shapes.ts';

/** A line to a point, or a curve with two handles; across from the axis, then down. */
export type Step = [number, number] | [number, number, number, number, number, number];

/** Outline of a turned body, given by its right half from the mouth to the foot. */
export function turned(steps: Step[], axis = 100): string {
  const end = (step: Step) => step.slice(-2);
  const side = steps.map(
    (step) =>
      (step.length > 2 ? 'C' : 'L') +
      step.map((value, i) => (i % 2 ? value : axis + value)).join(' '),
  );
  // The left side is walked upwards, so each segment ends where the step before it ended: slice(1)
  // shifts the index, which makes steps[i] that earlier step. A curve run backwards must swap its
  // two handles, or the left side would not mirror the right.
  const back = steps.slice(1).map((step, i) => {
    const [x, y] = end(steps[i]);
    const handles = step.length > 2 ? [step[2], step[3], step[0], step[1]] : [];
    return (
      (handles.length ? 'C' : 'L') +
      [...handles, x, y].map((value = 0, j) => (j % 2 ? value : axis - value)).join(' ')
    );
  });
  const [x, y] = end(steps[steps.length - 1]);
  // The first letter is cut off so that the path can open with M, so the first step must be a
  // plain point. With [20, 10] and [30, 50] the result is M120 10L130 50L70 50L80 10Z.
  return `M${side.join('').slice(1)}L${axis - x} ${y}${back.reverse().join('')}Z`;
}

interface Body {
  /**
   * Becomes an element id, and with -c added the id of the clip, so it has to be unique within one
   * SVG document.
   */
  id: Forma;
  outline: string;
  cor: string;
  /** Clipped by the outline, under the light. */
  print?: string;
  light?: string;
}

/** A printed body with the light on it. */
export const body = ({ id, outline, cor, print = '', light: lit = ROUND }: Body) =>
  `<defs><path id="${id}" d="${outline}"/><clipPath id="${id}-c"><use href="#${id}"/></clipPath></defs>` +
  `<use href="#${id}" fill="${cor}"/>` +
  (print && `<g clip-path="url(#${id}-c)">${print}</g>`) +
  `<use href="#${id}" fill="${lit}" stroke="#234" stroke-opacity=".18"/>`;

export const face = (x: number, y: number, width: number, height: number): Face => ({
  x,
  y,
  width,
  height,
});

/** A label glued around a body of another colour. */
export const sticker = (area: Face, desenho: Desenho, cor = desenho.cor) =>
  `<svg y="${area.y - 3}" width="200" height="${area.height + 6}" viewBox="0 ${area.y - 3} 200 ${area.height + 6}">${box(0, 0, 200, 200, 0, cor)}${label(area, { ...desenho, cor })}</svg>`;

/**
 * Ridges stand 5 apart and stay clear of both ends: a width of 40 gives 7, from x + 5 to x + 35.
 * Below a width of 10 there are none. The light comes last so that it also shades the ridges.
 */
export const cap = (x: number, y: number, width: number, height: number, cor: string) =>
  box(x, y, width, height, 3, cor) +
  line(
    Array.from(
      { length: Math.floor(width / 5) - 1 },
      (_, i) => `M${x + 5 + i * 5} ${y + 3}v${height - 6}`,
    ).join(''),
    deep(cor),
    1.2,
    opacity(0.4),
  ) +
  box(x, y, width, height, 3, ROUND);

export const METAL = '#c9ced6';
export const GLASS = '#dcebf2';

/** A box seen from its right corner. */
export function carton(id: Forma, front: Face, desenho: Desenho, depth = 20) {
  const { x, y, width, height } = front;
  // A depth of 20 shifts the back edges 20 to the right and 9 up, so the drawing reaches beyond
  // the front by that much.
  const rise = depth * 0.45;
  const { cor } = desenho;
  const aside = mix(deep(cor, 0.5), '#10182a', 0.14);
  return (
    path(
      `M${x + width} ${y}l${depth} ${-rise}v${height}l${-depth} ${rise}Z`,
      sideways(aside, mix(aside, '#10182a', 0.2)),
    ) +
    path(`M${x} ${y}l${depth} ${-rise}h${width}l${-depth} ${rise}Z`, light(cor, 0.35)) +
    body({
      id,
      outline: `M${x} ${y}h${width}v${height}h${-width}Z`,
      cor,
      light: SOFT,
      print: label(face(x + 7, y + 8, width - 14, height - 14), desenho),
    })
  );
}

/** A soft bag, welded above and below. */
export function pillow(
  id: Forma,
  x: number,
  y: number,
  width: number,
  height: number,
  desenho: Desenho,
  extra = '',
) {
  const [right, bottom] = [x + width, y + height];
  // The handles lie 5 outside the given box, which makes the sides bulge about 3 beyond it. The
  // outermost 12 units above and below stay straight for the weld lines, so the height must exceed
  // 24.
  const outline = `M${x + 4} ${y}H${right - 4}L${right - 2} ${y + 12}C${right + 5} ${y + height * 0.3} ${right + 5} ${bottom - height * 0.3} ${right - 2} ${bottom - 12}L${right - 4} ${bottom}H${x + 4}L${x + 2} ${bottom - 12}C${x - 5} ${bottom - height * 0.3} ${x - 5} ${y + height * 0.3} ${x + 2} ${y + 12}Z`;
  return (
    body({
      id,
      outline,
      cor: desenho.cor,
      light: SOFT,
      print: label(face(x + 10, y + 16, width - 20, height - 34), desenho) + extra,
    }) +
    line(
      `M${x + 6} ${y + 4}H${right - 6}M${x + 5} ${y + 8}H${right - 5}M${x + 5} ${bottom - 8}H${right - 5}M${x + 6} ${bottom - 4}H${right - 6}`,
      '#fff',
      1.4,
      opacity(0.5),
    ) +
    path(
      `M${x + 12} ${y + 18}C${x + 4} ${y + height * 0.4} ${x + 6} ${y + height * 0.6} ${x + 14} ${bottom - 22}C${x + 16} ${y + height * 0.6} ${x + 14} ${y + height * 0.4} ${x + 12} ${y + 18}Z`,
      '#fff',
      opacity(0.35),
    ) +
    path(
      `M${right - 16} ${y + 13}C${right - 6} ${y + height * 0.3} ${right - 8} ${y + height * 0.5} ${right - 20} ${y + height * 0.62}C${right - 12} ${y + height * 0.4} ${right - 14} ${y + height * 0.26} ${right - 16} ${y + 13}Z`,
      '#000',
      opacity(0.1),
    )
  );
}
