import { inject, Pipe, PipeTransform } from '@angular/core';
import { format, isValid, parseISO } from 'date-fns';
import { Locale } from '../settings/date-locale';

/** A date of a record as Brazilians write it; nothing without one. */
@Pipe({ name: 'data' })
export class DataPipe implements PipeTransform {
  private readonly locale = inject(Locale);

  transform(data: Date | string | null | undefined, formato = 'dd/MM/yyyy') {
    const dia = typeof data === 'string' ? parseISO(data) : data;
    return dia && isValid(dia) ? format(dia, formato, { locale: this.locale }) : '';
  }
}
