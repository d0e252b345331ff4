/** Small vocabulary for drawings: colours, paints with light in them, and the signs of SVG. */

const channels = (colour: string) => [1, 3, 5].map((at) => parseInt(colour.slice(at, at + 2), 16));

const hex = (values: number[]) =>
  '#' + values.map((value) => Math.round(value).toString(16).padStart(2, '0')).join('');

/** `share` of the second colour in the first. */
export function mix(colour: string, other: string, share: number): string {
  const others = channels(other);
  return hex(channels(colour).map((value, i) => value + (others[i] - value) * share));
}

export const light = (colour: string, share = 0.4) => mix(colour, '#ffffff', share);

/** The colour in its own shadow: darker and richer, not greyer. */
export const deep = (colour: string, share = 1) =>
  mix(colour, hex(channels(colour).map((value) => (value * value) / 255)), share);

export function isLight(colour: string): boolean {
  const [red, green, blue] = channels(colour);
  return red * 0.299 + green * 0.587 + blue * 0.114 > 165;
}

const stops = (...list: [offset: number, colour: string, opacity?: number][]) =>
  list
    .map(
      ([offset, colour, opacity]) =>
        `<stop offset="${offset}" stop-color="${colour}"${opacity === undefined ? '' : ` stop-opacity="${opacity}"`}/>`,
    )
    .join('');

const across = (id: string, content: string) =>
  `<linearGradient id="${id}">${content}</linearGradient>`;
const down = (id: string, content: string) =>
  `<linearGradient id="${id}" x2="0" y2="1">${content}</linearGradient>`;

/** Paints by name; a drawing's address `url(#ball-f08020)` is enough to get its definition. */
const PAINTS: Record<string, (id: string, colours: string[]) => string> = {
  ball: (id, [colour]) =>
    `<radialGradient id="${id}" cx=".37" cy=".3" r=".78">${stops([0, light(colour, 0.38)], [0.45, colour], [1, deep(colour, 1)])}</radialGradient>`,
  down: (id, [top, bottom]) => down(id, stops([0, top], [1, bottom])),
  across: (id, [left, right]) => across(id, stops([0, left], [1, right])),
  round: (id) =>
    across(
      id,
      stops(
        [0, '#000', 0.34],
        [0.12, '#000', 0.06],
        [0.22, '#fff', 0.36],
        [0.36, '#fff', 0.06],
        [0.7, '#000', 0.02],
        [0.93, '#000', 0.3],
        [1, '#000', 0.16],
      ),
    ),
  soft: (id) =>
    `<linearGradient id="${id}" x2="1" y2="1">${stops([0, '#fff', 0.24], [0.4, '#fff', 0], [0.65, '#000', 0], [1, '#000', 0.2])}</linearGradient>`,
  ground: (id) =>
    `<radialGradient id="${id}">${stops([0, '#223', 0.32], [0.6, '#223', 0.14], [1, '#223', 0])}</radialGradient>`,
};

const address = (name: string, ...colours: string[]) =>
  `url(#${[name, ...colours.map((colour) => colour.slice(1))].join('-')})`;

/** A rounded body lit from the upper left. */
export const ball = (colour: string) => address('ball', colour);
export const downwards = (top: string, bottom: string) => address('down', top, bottom);
export const sideways = (left: string, right: string) => address('across', left, right);
/** Light on a cylinder, on a flat or soft package, and the shadow on the ground. */
export const ROUND = address('round');
export const SOFT = address('soft');
const GROUND = address('ground');

export const path = (d: string, fill: string, more = '') =>
  `<path d="${d}" fill="${fill}"${more}/>`;
export const line = (d: string, colour: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${more}/>`;
export const oval = (x: number, y: number, rx: number, ry: number, fill: string, more = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"${more}/>`;
export const box = (
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  fill: string,
  more = '',
) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}"${radius ? ` rx="${radius}"` : ''} fill="${fill}"${more}/>`;
export const opacity = (value: number) => ` opacity="${value}"`;
export const turned = (degrees: number, x: number, y: number) =>
  ` transform="rotate(${degrees} ${x} ${y})"`;

/** A soft reflection. */
export const shine = (x: number, y: number, rx: number, ry: number, degrees = 25, strength = 0.4) =>
  oval(x, y, rx, ry, '#fff', opacity(strength) + turned(degrees, x, y));

export const shadow = (x: number, y: number, rx: number) => oval(x, y, rx, rx / 9, GROUND);

/** Moves, sizes and turns a group. */
export const placed = (content: string, x: number, y: number, size = 1, degrees = 0) =>
  `<g transform="translate(${x} ${y})${degrees ? ` rotate(${degrees})` : ''}${size === 1 ? '' : ` scale(${size})`}">${content}</g>`;

/** A finished file: the drawing with the definitions of the paints that it uses. */
export function svg(width: number, height: number, content: string): string {
  const ids = new Set(Array.from(content.matchAll(/url\(#(\w+(?:-[0-9a-f]{6})*)\)/g), (m) => m[1]));
  const paints = [...ids].map((id) => {
    const [name, ...colours] = id.split('-');
    return PAINTS[name]?.(
      id,
      colours.map((colour) => `#${colour}`),
    );
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}"><defs>${paints.join('')}</defs>${content}</svg>`;
}

/** A finished drawing inside another one; its ids get a name of their own. */
export const inset = (drawing: string, id: string, x: number, y: number, size: number) =>
  drawing
    .replace(/(\bid="|url\(#|href="#)/g, `$1${id}`)
    .replace(
      /width="\d+" height="\d+"/,
      `x="${Math.round(x)}" y="${Math.round(y)}" width="${Math.round(size)}" height="${Math.round(size)}"`,
    )
    .replace(' xmlns="http://www.w3.org/2000/svg"', '');
