import { DEFAULT_THEME } from '@ui/theme/default-theme';

/** A branch as unlike the built-in theme as can be. */
export const ORANGE_THEME: typeof DEFAULT_THEME = {
  color: {
    ...DEFAULT_THEME.color,
    primary: { main: '#B3361B', darken: '', contrast: '' },
    secondary: { main: '#1F6B45', darken: '', contrast: '' },
    complementary: { main: '#FFF4EC', darken: '', contrast: '#545454' },
    complementarySecond: { main: '#FBDFCB', darken: '', contrast: '#545454' },
  },
  component: {
    ...DEFAULT_THEME.component,
    button: { color: { main: '#1F6B45', darken: '', contrast: '' } },
    header: { type: 'type_2', color: { main: '#B3361B', contrast: '' } },
  },
};
