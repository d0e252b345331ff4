/*
 * Checks the theme service by reading back the inline style of the document's root element, where
 * the service writes its properties. That element outlives each test, so values of an earlier case
 * may still be there; setupTheme removes those with its own prefix before it writes.
 */
import { TestBed } from '@angular/core/testing';
import { DEFAULT_THEME } from './default-theme';
import { ThemeService } from './theme.service';

describe('ThemeService', () => {
  const property = (name: string) => document.documentElement.style.getPropertyValue(name);
  let service: ThemeService;

  beforeEach(() => (service = TestBed.inject(ThemeService)));

  // Darkening #0E3E86 takes 21.42, 19 and 17.5 percent off its channels: 14, 62 and 134 are cut to
  // 11, 50 and 110, which is 0b326e, and the full alpha adds ff.
  it('writes the built-in theme with its derived colours', () => {
    service.setupTheme();
    expect(
      [
        '--orv-color-primary-main',
        '--orv-color-primary-darken',
        '--orv-color-primary-contrast',
        '--orv-color-complementary-contrast',
        '--orv-color-first-default-darken',
        '--orv-component-button-color-darken',
        '--orv-component-header-type',
        '--orv-component-bottom-navigation-buttons-shopping_cart',
        '--orv-component-message-color-icon-success',
        '--orv-tag-combos-cor-background',
      ].map(property),
    ).toEqual([
      '#0E3E86',
      '#0b326eff',
      '#FFFFFF',
      '#545454',
      '',
      '',
      'type_1',
      'true',
      '#6EB555',
      '#EC5922',
    ]);
  });

  it('leaves nothing of the former theme, and takes the tags of a branch until the next one', () => {
    service.setupTheme();
    service.setupTagOfertasVariables({ id: 5, tag_ofertas_cor_background: '#123456' });
    expect(property('--orv-tag-ofertas-cor-background')).toBe('#123456');

    // An empty component record writes nothing, so the search colour is absent only if the old
    // properties were removed.
    service.setupTheme({ ...DEFAULT_THEME, component: {} as typeof DEFAULT_THEME.component });
    expect(property('--orv-tag-ofertas-cor-background')).toBe('#387722');
    expect([...document.documentElement.style]).not.toContain('--orv-component-search-color-text');
  });

  // The brightness of a grey equals its channel: E4 is 228, which is not above the limit and takes
  // white, while E5 is 229 and takes black.
  it.each([
    ['#E4E4E4', '#FFFFFF'],
    ['#E5E5E5', '#000000'],
    ['#D0D7E2', '#FFFFFF'],
  ])('chooses the text colour on %s', (color, text) => {
    expect(service.contrastColor(color)).toBe(text);
  });

  it.each([
    ['#111827', 'dark'],
    ['#FFFDF5', 'light'],
  ])('has the browser draw its own parts for a ground of %s', (main, scheme) => {
    const color = { ...DEFAULT_THEME.color, appBackground: { main } };
    service.setupTheme({ ...DEFAULT_THEME, color });
    expect(document.documentElement.style.colorScheme).toBe(scheme);
  });
});
