import { registerLocaleData } from '@angular/common';
import pt from '@angular/common/locales/pt';
import { DEFAULT_CURRENCY_CODE, LOCALE_ID, type Provider } from '@angular/core';

registerLocaleData(pt);

export const LOCALE = 'pt-BR';

/** Makes the framework's number, date and currency formatters write as Brazilians do. */
export const LOCALE_PROVIDERS: Provider[] = [
  { provide: LOCALE_ID, useValue: LOCALE },
  { provide: DEFAULT_CURRENCY_CODE, useValue: 'BRL' },
];
