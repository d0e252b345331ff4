/*
 * Defines the three colour themes that the store can hand to the program. COMPONENTES is the
 * common ground for the parts of the screen, and each theme spreads it and replaces some entries.
 * The colour roles are written out in full in feira, from which atacado and noite take those they
 * don't change. The spreads copy one level only, so the themes share nested objects such as the
 * badge's colours. Treat them as read-only: a write to one would show in the others, and a reset
 * would not undo it, since seed.ts hands out these same objects.
 */
import type { Tema } from '../../src/core/records/aplicativo';

/** A colour with the text that reads on it; the program derives the darker shade. */
const cor = (main: string, contrast: string) => ({ main, darken: '', contrast });

/**
 * Turns names into a record of switches: botoes('home', 'menu') gives { home: true, menu: true }.
 * The keys keep the order of the arguments, and a name given twice counts once.
 */
const botoes = (...nomes: string[]) => Object.fromEntries(nomes.map((nome) => [nome, true]));

/**
 * Shared by the component colours that COMPONENTES leaves open. A theme that sets one of them has
 * to restate the whole entry, as atacado does for button, where darken is named again beside main
 * and contrast; the spread doesn't merge inside an entry.
 */
const VAZIO = '';

/** What the themes leave to the colour roles. */
const COMPONENTES: Tema['component'] = {
  badge: { color: { background: '#b42318', contrast: '#ffffff' } },
  cupom: { color: { checked: VAZIO } },
  button: { color: { main: VAZIO, darken: VAZIO, contrast: VAZIO } },
  cashback: { color: { background: VAZIO, contrast: VAZIO } },
  divider: { color: { background: '#e5e7eb' } },
  dropdown: {
    color: {
      default: VAZIO,
      defaultContrast: VAZIO,
      selectedContrast: VAZIO,
      disabled: VAZIO,
      selected: VAZIO,
    },
  },
  footerDesktop: { color: { background: VAZIO, text: VAZIO, divider: VAZIO, link: VAZIO } },
  header: { type: 'type_1', color: { main: VAZIO, contrast: VAZIO } },
  headerDesktop: { color: { background: VAZIO } },
  input: { color: { background: VAZIO, border: VAZIO } },
  mainMenuDesktop: { color: { background: VAZIO, text: VAZIO, divider: VAZIO } },
  message: {
    color: {
      success: '#e7f6ec',
      error: '#fdecea',
      info: '#e8f0fb',
      icon: { success: '#15803d', error: '#b42318', info: '#1d4ed8' },
    },
  },
  navigationBar: {
    color: {
      background: VAZIO,
      icon: { main: VAZIO, darken: VAZIO, active: VAZIO },
      label: { main: VAZIO, darken: VAZIO, active: VAZIO },
      notch: { main: VAZIO, darken: VAZIO, contrast: VAZIO },
    },
  },
  bottomNavigation: { type: 'type_1', buttons: {} },
  search: { color: { background: VAZIO, text: VAZIO, placeholder: VAZIO } },
  stepper: { color: { background: VAZIO, progress: VAZIO, icon: VAZIO } },
  radio: { color: { background: VAZIO } },
};

/**
 * Also the base for the other two, so it must be declared before them. Of its fifteen colour roles
 * atacado replaces five and noite eleven; a change to error here reaches atacado but not noite,
 * and a change to black reaches both. Its component part is not inherited: each theme starts from
 * COMPONENTES, whose bottomNavigation has no buttons, and has to name its own tabs.
 */
const feira: Tema = {
  color: {
    primary: cor('#0a6c3b', '#ffffff'),
    secondary: cor('#14532d', '#ffffff'),
    complementary: cor('#eaf6ee', '#14532d'),
    complementarySecond: cor('#d9eee0', '#14532d'),
    firstDefault: cor('#1f2937', '#ffffff'),
    secondaryDefault: cor('#4b5563', '#ffffff'),
    thirdDefault: cor('#5b6270', '#ffffff'),
    fourthDefault: cor('#e5e7eb', '#1f2937'),
    success: cor('#13692f', '#ffffff'),
    error: cor('#b42318', '#ffffff'),
    warning: cor('#964507', '#ffffff'),
    disabled: cor('#616161', '#ffffff'),
    appBackground: cor('#ffffff', '#1f2937'),
    black: cor('#000000', '#ffffff'),
    white: cor('#ffffff', '#000000'),
  },
  component: {
    ...COMPONENTES,
    bottomNavigation: {
      type: 'type_1',
      buttons: botoes('home', 'departments', 'shopping_cart', 'search', 'menu'),
    },
  },
};

/** A wholesaler's loud colours: a yellow header, dark text on it, other tabs. */
const atacado: Tema = {
  color: {
    ...feira.color,
    primary: cor('#b91c1c', '#ffffff'),
    secondary: cor('#1e3a8a', '#ffffff'),
    complementary: cor('#fff4c2', '#422006'),
    complementarySecond: cor('#ffe999', '#422006'),
    appBackground: cor('#fffdf5', '#1f2937'),
  },
  component: {
    ...COMPONENTES,
    button: { color: { main: '#1e3a8a', darken: VAZIO, contrast: '#ffffff' } },
    header: { type: 'type_1', color: { main: '#ffd60a', contrast: '#422006' } },
    headerDesktop: { color: { background: '#ffd60a' } },
    bottomNavigation: {
      type: 'type_1',
      buttons: botoes('home', 'search', 'shopping_cart', 'lists', 'menu'),
    },
  },
};

/** For the night: light text, and colours that read on a dark ground. */
const noite: Tema = {
  color: {
    ...feira.color,
    primary: cor('#34d399', '#052e16'),
    secondary: cor('#6ee7b7', '#052e16'),
    firstDefault: cor('#f3f4f6', '#111827'),
    secondaryDefault: cor('#d1d5db', '#111827'),
    thirdDefault: cor('#9ca3af', '#111827'),
    fourthDefault: cor('#374151', '#f3f4f6'),
    success: cor('#4ade80', '#052e16'),
    error: cor('#fca5a5', '#450a0a'),
    warning: cor('#fbbf24', '#451a03'),
    disabled: cor('#9ca3af', '#111827'),
    appBackground: cor('#111827', '#f3f4f6'),
  },
  component: {
    ...COMPONENTES,
    divider: { color: { background: '#374151' } },
    bottomNavigation: {
      type: 'type_1',
      buttons: botoes('home', 'search', 'shopping_cart', 'menu', 'logout'),
    },
  },
};

/**
 * The keys are the names that a reset may ask for. There is deliberately no type annotation to
 * widen them: ResetParameters takes keyof typeof TEMAS, so a theme added here is accepted there at
 * once. The key feira has to stay, as seed falls back to it.
 */
export const TEMAS = { feira, atacado, noite };
