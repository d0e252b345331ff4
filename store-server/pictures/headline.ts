import { readFileSync } from 'node:fs';
import { escaped, textWidth } from './label.ts';

const file = readFileSync(new URL('./font/baloo-2.woff2', import.meta.url)).toString('base64');

/** The chain's own letters; a picture can't load a font from elsewhere, so it carries it along. */
export const FONT = `<style>@font-face{font-family:Feira;src:url(data:font/woff2;base64,${file})}</style>`;

/** Text starting at x, its letters standing on y. */
export const headline = (
  text: string,
  x: number,
  y: number,
  size: number,
  colour: string,
  more = '',
) =>
  `<text x="${Math.round(x)}" y="${Math.round(y)}" font-family="Feira,Arial,sans-serif" font-weight="800" font-size="${Math.round(size)}" fill="${colour}"${more}>${escaped(text)}</text>`;

/** A short last word takes the one before it along to the next line. */
function wrapped(text: string, ems: number): string[] {
  const lines = [''];
  for (const word of text.replace(/ (\S{1,6})$/, '\u00a0$1').split(' ')) {
    const longer = `${lines[lines.length - 1]} ${word}`.trim();
    if (textWidth(longer) > ems && lines[lines.length - 1]) lines.push(word);
    else lines[lines.length - 1] = longer;
  }
  return lines;
}

export const LINE = 0.98;

/** The largest size, up to a limit, at which a text fits into a field, and its lines, evened out. */
export function fitted(text: string, width: number, height: number, largest: number) {
  for (let size = largest; ; size *= 0.95) {
    const lines = wrapped(text, width / size);
    const widest = Math.max(...lines.map(textWidth)) * size;
    const fits = widest <= width && lines.length * size * LINE <= height;
    if (!fits && size > 8) continue;
    let ems = width / size;
    while (ems > 1 && wrapped(text, ems - 0.5).length === lines.length) ems -= 0.5;
    return { size, lines: wrapped(text, ems) };
  }
}
