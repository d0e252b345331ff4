/*
 * Covers the display rules for delivery slots, types, fees and limits. Most records are partial
 * and cast to the full type, so a function that starts to read another field would find undefined
 * here.
 */
import type { Horario, TipoEntrega } from '../records/entrega';
import {
  diaDeEntrega,
  excedeLimite,
  freteCobrado,
  horariosPorDia,
  horasDeEntrega,
  ordenarTipos,
} from './entrega';

describe('a slot', () => {
  it.each([
    ['2024-05-07', 'Hoje, 7 Mai 2024'],
    ['2024-05-08', 'Amanhã, 8 Mai 2024'],
    ['2024-05-06', 'Segunda-feira, 6 Mai 2024'],
    ['2024-06-01', 'Sábado, 1 Jun 2024'],
    ['', ''],
    ['logo', ''],
  ])('of "%s" is on "%s"', (date, dia) => {
    // 'Hoje' and 'Amanhã' depend on the clock, so it stands at 22:00 local time on 7 May 2024. The
    // late hour shows that calendar days count: the 8th begins two hours later and is still
    // 'Amanhã'.
    vi.useFakeTimers({ now: new Date(2024, 4, 7, 22) });
    expect(diaDeEntrega(date)).toBe(dia);
  });

  it.each([
    ['De 08:00 às 10:00', ['08:00', 'às 10:00']],
    ['Até às 18:00', ['Até', 'às 18:00']],
    ['Manhã', ['Manhã', '']],
    [undefined, ['', '']],
  ])('labelled "%s" reads %j', (labelMobileCalendario, horas) => {
    expect(horasDeEntrega({ labelMobileCalendario } as Horario)).toEqual(horas);
  });

  it('stands with the others of its day, wherever they come from', () => {
    // The second 'b' joins the first although 'a' stands between them, and 'b' stays ahead because
    // a Map keeps the order of first insertion.
    const horarios = ['b', 'a', 'b'].map((date) => ({ date }) as Horario);
    expect(horariosPorDia(horarios).map(({ data, horarios }) => [data, horarios.length])).toEqual([
      ['b', 2],
      ['a', 1],
    ]);
  });
});

it('types that can be booked stand first, each kind by name', () => {
  const tipos = [
    [false, 'Expressa'],
    [true, 'Normal'],
    [true, 'Agendada'],
  ].map(([alocar, descricao]) => ({ alocar, descricao }) as TipoEntrega);
  expect(ordenarTipos(tipos).map(({ descricao }) => descricao)).toEqual([
    'Agendada',
    'Normal',
    'Expressa',
  ]);
});

// 12 less 15 is raised to 0, while an unknown fee stays undefined and isn't taken for a free one.
it.each([
  [12, 2, 10],
  [12, 15, 0],
  [12.5, undefined, 12.5],
  [null, 0, undefined],
])('a fee of %s with %s off costs %s', (frete, desconto, cobrado) => {
  expect(freteCobrado({ frete, desconto } as TipoEntrega)).toBe(cobrado);
});

it.each([
  [10, 10, false],
  [10, 11, true],
  [0, 99, false],
  [null, 99, false],
])(
  'a limit of %s is exceeded by %i products: %s',
  (quantidade_maxima_itens, quantidade, excede) => {
    expect(excedeLimite({ quantidade_maxima_itens }, quantidade)).toBe(excede);
  },
);
