import { registerLocaleData } from '@angular/common';
import pt from '@angular/common/locales/pt';
import { DEFAULT_CURRENCY_CODE, LOCALE_ID, Provider } from '@angular/core';

registerLocaleData(pt);

/** Makes the framework's number, date and currency formatters write as Brazilians do. */
export const LOCALE_PROVIDERS: Provider[] = [
  { provide: LOCALE_ID, useValue: 'pt-BR' },
  { provide: DEFAULT_CURRENCY_CODE, useValue: 'BRL' },
];
