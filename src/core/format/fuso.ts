import { parseISO } from 'date-fns';

/** The states whose clocks differ from those of Brasília. */
const FUSOS: Partial<Record<string, string>> = {
  AC: 'America/Rio_Branco',
  AM: 'America/Manaus',
  MS: 'America/Campo_Grande',
  MT: 'America/Cuiaba',
  RO: 'America/Porto_Velho',
  RR: 'America/Boa_Vista',
};

/** A moment as the clocks of a Brazilian state show it, wherever the device is. */
export function horaNoEstado(data: Date, uf = '') {
  const timeZone = FUSOS[uf] ?? 'America/Sao_Paulo';
  // Swedes write a date as ISO does.
  return parseISO(data.toLocaleString('sv', { timeZone }));
}
