import { InjectionToken } from '@angular/core';
import { ptBR } from 'date-fns/locale/pt-BR';

/** Locale of the date formatter; in a file of its own, for few pages write dates out. */
export const Locale = new InjectionToken('Locale', { factory: () => ptBR });
