export interface Aplicativo {
  /** The branches of the app; `id` is the branch record's `orvalis_filial_id`. */
  filiais: { id: number }[];
  tema?: Tema;
  /** The app is being reviewed by the app store. */
  revisao?: unknown;
  /** Lowest build numbers still allowed. */
  versao_min_android?: number;
  versao_min_ios?: number;
  /** Added by the program. */
  store_config?: StoreConfig;
  fromCache?: boolean;
}

export interface StoreConfig {
  apple_id?: string;
}

/** A colour with its darker shade and the colour of text on it; what is empty is derived from `main`. */
export interface CorTema {
  main: string;
  darken?: string;
  contrast?: string;
}

export const CORES_TEMA = [
  'primary',
  'secondary',
  'complementary',
  'complementarySecond',
  'firstDefault',
  'secondaryDefault',
  'thirdDefault',
  'fourthDefault',
  'success',
  'error',
  'warning',
  'disabled',
  'appBackground',
  'black',
  'white',
] as const;

interface Cores<K extends string> {
  color: Record<K, string>;
}

export interface Tema {
  color: Record<(typeof CORES_TEMA)[number], CorTema>;
  component: {
    badge: Cores<'background' | 'contrast'>;
    cupom: Cores<'checked'>;
    button: Cores<'main' | 'darken' | 'contrast'>;
    cashback: Cores<'background' | 'contrast'>;
    divider: Cores<'background'>;
    dropdown: Cores<'default' | 'defaultContrast' | 'selectedContrast' | 'disabled' | 'selected'>;
    footerDesktop: Cores<'background' | 'text' | 'divider' | 'link'>;
    header: { type: string } & Cores<'main' | 'contrast'>;
    headerDesktop: Cores<'background'>;
    input: Cores<'background' | 'border'>;
    mainMenuDesktop: Cores<'background' | 'text' | 'divider'>;
    message: {
      color: Record<'success' | 'error' | 'info', string> & {
        icon: Record<'success' | 'error' | 'info', string>;
      };
    };
    navigationBar: {
      color: {
        background: string;
        icon: Record<'main' | 'darken' | 'active', string>;
        label: Record<'main' | 'darken' | 'active', string>;
        notch: Record<'main' | 'darken' | 'contrast', string>;
      };
    };
    bottomNavigation: { type: string; buttons: Record<string, boolean> };
    search: Cores<'background' | 'text' | 'placeholder'>;
    stepper: Cores<'background' | 'progress' | 'icon'>;
    radio: Cores<'background'>;
  };
}
