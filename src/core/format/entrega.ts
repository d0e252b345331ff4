import { format, isToday, isTomorrow, isValid, parseISO } from 'date-fns';
import { ptBR } from 'date-fns/locale/pt-BR';
import type { Horario, TipoEntrega } from '../records/entrega';
import { comIniciaisMaiusculas } from './text';

/** Types that can be booked stand first. */
export const ordenarTipos = (tipos: readonly TipoEntrega[]) =>
  [...tipos].sort(
    (a, b) => Number(b.alocar) - Number(a.alocar) || a.descricao.localeCompare(b.descricao),
  );

/** What is charged for the delivery; nothing while the branch doesn't know the fee. */
export const freteCobrado = ({ frete, desconto }: Pick<TipoEntrega, 'frete' | 'desconto'>) =>
  typeof frete === 'number' ? Math.max(frete - (desconto || 0), 0) : undefined;

/** A limit of 0 is none. */
export const excedeLimite = (
  { quantidade_maxima_itens: limite }: Pick<TipoEntrega, 'quantidade_maxima_itens'>,
  quantidade: number,
) => !!limite && quantidade > limite;

/** "Hoje, 7 Mai 2024", "Quinta-feira, 9 Mai 2024"; nothing for what is no date. */
export function diaDeEntrega(date: string) {
  const dia = parseISO(date);
  if (!isValid(dia)) return '';
  const perto = isToday(dia) ? 'Hoje, ' : isTomorrow(dia) ? 'Amanhã, ' : '';
  const texto = format(dia, perto ? 'd MMM y' : 'EEEE, d MMM y', { locale: ptBR });
  return perto + comIniciaisMaiusculas(texto);
}

/** "08:00" and "às 10:00", or "Até" and "às 18:00". An unusual label stays whole. */
export function horasDeEntrega({ labelMobileCalendario }: Horario): [inicio: string, fim: string] {
  const [, inicio, fim] = /^(?:De )?(.+) (às .+)$/.exec(labelMobileCalendario) ?? [];
  return inicio ? [inicio, fim] : [labelMobileCalendario ?? '', ''];
}

/** Days stand where their first slot does. */
export function horariosPorDia(horarios: readonly Horario[]) {
  const dias = new Map<string, Horario[]>();
  for (const horario of horarios) {
    dias.set(horario.date, [...(dias.get(horario.date) ?? []), horario]);
  }
  return [...dias].map(([data, horarios]) => ({ data, horarios }));
}

export const isMesmoHorario = (a?: Horario | null, b?: Horario | null) => !!a && a.key === b?.key;
