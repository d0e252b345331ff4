import { format } from 'date-fns';

const DIA = 24 * 60 * 60;

/** "5h7min", or the day itself when more than a day is left. */
export function timeToEnd(date: Date) {
  const segundos = Math.round((date.getTime() - Date.now()) / 1000);
  if (Number.isNaN(segundos)) return '--h--min';
  if (segundos >= DIA) return format(date, 'dd/MM/yyyy');
  const resto = Math.abs(segundos) % DIA;
  return `${Math.floor(resto / 3600)}h${Math.floor((resto % 3600) / 60)}min`;
}

export const expiredDueDate = (date: Date | null) => !!date && date.getTime() < Date.now();
