import { DOCUMENT, inject, Service, signal } from '@angular/core';
import type { Tema } from '@core/records/aplicativo';
import { DEFAULT_OFFER_TAGS, DEFAULT_THEME } from './default-theme';

const PREFIX = '--orv';
/** Brightness above which a colour takes black text. */
const LIGHT = 228;
/** Brightness below which a page is a dark one. */
const DARK = 128;

type Channels = [red: number, green: number, blue: number];

/** Turns the branch's colours into style properties of the page, which every control reads. */
@Service()
export class ThemeService {
  private readonly root = inject(DOCUMENT).documentElement;
  private readonly current = signal<Tema>(DEFAULT_THEME);

  get theme(): Tema {
    return this.current();
  }

  setupTheme(theme: Tema = DEFAULT_THEME) {
    this.current.set(theme);
    this.removePreviousVariables();
    this.setupVariables(theme, PREFIX);
    this.setupTagOfertasVariables(DEFAULT_OFFER_TAGS);
    // For what the browser draws itself.
    const isDark = brightness(theme.color.appBackground.main) < DARK;
    this.root.style.colorScheme = isDark ? 'dark' : 'light';
  }

  /** Writes the colours of the offers' tags that a record carries among its other fields. */
  setupTagOfertasVariables(record: object, prefix = PREFIX) {
    for (const [key, value] of Object.entries(record)) {
      if (key.includes('tag_') && value != null)
        this.write(`${prefix}-${key.replaceAll('_', '-')}`, value);
    }
  }

  removePreviousVariables() {
    [...this.root.style]
      .filter((name) => name.startsWith(`${PREFIX}-`))
      .forEach((name) => this.root.style.removeProperty(name));
  }

  setupVariables(record: object, prefix: string) {
    let main = '';
    for (const [key, value] of Object.entries(record)) {
      const name = `${prefix}-${key}`;
      if (value && typeof value === 'object') this.setupVariables(value, name);
      else this.write(this.camelToDash(name), value || this.derived(key, main) || value);
      if (key === 'main') main = value;
    }
  }

  /** "complementarySecond" gives "complementary-second". */
  camelToDash(text: string) {
    return text
      .replace(/^[A-Z]/, (letter) => letter.toLowerCase())
      .replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
  }

  /** Shifts each channel of "#rrggbb" by a percentage and sets the alpha. */
  shadeColor(color: string, red: number, green: number, blue: number, alpha: number) {
    const percentages = [red, green, blue];
    const shaded = channels(color).map((channel, i) =>
      Math.min(255, (channel * (100 + percentages[i])) / 100),
    );
    return `#${[...shaded, 255 * alpha].map(hexadecimal).join('')}`;
  }

  darkenColor(color: string) {
    return this.shadeColor(color, -21.42, -19, -17.5, 1);
  }

  /** Black or white, whichever reads on the colour. */
  contrastColor(color: string) {
    return brightness(color) > LIGHT ? '#000000' : '#FFFFFF';
  }

  private derived(key: string, main: string) {
    if (!main) return '';
    if (key === 'darken') return this.darkenColor(main);
    return key === 'contrast' ? this.contrastColor(main) : '';
  }

  private write(name: string, value: unknown) {
    this.root.style.setProperty(name, String(value ?? ''));
  }
}

const channels = (color: string) =>
  [1, 3, 5].map((start) => parseInt(color.slice(start, start + 2), 16)) as Channels;

function brightness(color: string) {
  const [red, green, blue] = channels(color);
  return Math.round((299 * red + 587 * green + 114 * blue) / 1000);
}

const hexadecimal = (channel: number) => Math.trunc(channel).toString(16).padStart(2, '0');
