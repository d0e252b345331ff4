/*
 * Words the day a notification was sent, relative to today where possible.
 */
import { comIniciaisMaiusculas } from '@core/format/text';
import { format, isToday, isValid, isYesterday } from 'date-fns';
import { ptBR } from 'date-fns/locale/pt-BR';

/** "Hoje", "Ontem", "Sexta-feira, 01/01/2027"; nothing for what is no date. */
export function diaDeEnvio(data: Date | null) {
  // A Date can exist and still be invalid; `format` would throw on it.
  if (!data || !isValid(data)) return '';
  if (isToday(data)) return 'Hoje';
  if (isYesterday(data)) return 'Ontem';
  return comIniciaisMaiusculas(format(data, 'EEEE, dd/MM/yyyy', { locale: ptBR }));
}
