/*
 * Checks the pipe on ISO texts, a Date and null, with the default format and given ones; the
 * Portuguese weekday comes from the injected `Locale`.
 */
import { TestBed } from '@angular/core/testing';
import { DataPipe } from './data.pipe';

it.each([
  // No hour: a day is the same everywhere.
  ['2024-05-07', undefined, '07/05/2024'],
  ['2024-05-07T09:30:00', "dd/MM 'às' HH:mm", '07/05 às 09:30'],
  [new Date(2024, 4, 7), 'EEEE', 'terça-feira'],
  [null, undefined, ''],
])('the date %s as %s reads "%s"', (data, formato, texto) => {
  TestBed.configureTestingModule({ providers: [DataPipe] });
  expect(TestBed.inject(DataPipe).transform(data, formato)).toBe(texto);
});
