/*
 * Checks two steps on lists of filters: keeping choices made while fresh filters were on their
 * way, and limiting sections to the chosen department. Filters are written as short strings with a
 * star after a checked option, and results are turned back into that notation to compare them.
 */
import { FilterType } from '@core/enums';
import type { Filtro } from '@core/records/produto';
import { comNovasEscolhas, secoesDoDepartamento } from './filtros';

/** "aveia* mel": two options, the first one checked. */
const filtro = (texto: string, multiple = true): Filtro => ({
  label: 'Marcas',
  name: 'marca',
  type: FilterType.INTERNAL,
  multiple,
  options: texto.split(' ').map((option) => ({
    label: option,
    value: option.replace('*', ''),
    checked: option.endsWith('*'),
  })),
});
const texto = ({ options }: Filtro) =>
  options.map(({ value, checked }) => value + (checked ? '*' : '')).join(' ');

// Each row gives the filters before, now and as they arrive, then the result. In the last row a
// gave way to b, so with a single choice b also replaces the c that arrives checked: "a b* c".
it.each([
  ['nothing was chosen', true, 'a b', 'a b', 'a* b', 'a* b'],
  ['another option was ticked', true, 'a b', 'a b*', 'a* b', 'a* b*'],
  ['one was unticked', true, 'a* b', 'a b', 'a* b', 'a b'],
  ['the option has gone', true, 'a b', 'a b*', 'a c', 'a c'],
  ['one took the place of another', false, 'a* b c', 'a b* c', 'a b c*', 'a b* c'],
])('when %s, arriving filters keep it', (_, multiple, antes, agora, recebido, esperado) => {
  const [resultado] = comNovasEscolhas(
    [filtro(recebido, multiple)],
    [filtro(antes, multiple)],
    [filtro(agora, multiple)],
  );
  expect(texto(resultado)).toBe(esperado);
});

// The value "0" becomes the number 0, which narrows nothing, so the sections of 12 and 7 both
// stay.
it.each([
  ['12', [false, true], [true, false]],
  ['0', [false, false], [true, true]],
])('department %s hides and clears the sections of others', (value, hidden, checked) => {
  const secao = { label: '', value: '', checked: true, hidden: false };
  const [, { options }] = secoesDoDepartamento([
    { ...filtro(`${value}*`, false), name: 'departamento' },
    {
      ...filtro(''),
      name: 'secao',
      options: [
        { ...secao, departamento: 12 },
        { ...secao, departamento: 7 },
      ],
    },
  ]);
  expect(options.map((option) => option.hidden)).toEqual(hidden);
  expect(options.map((option) => option.checked)).toEqual(checked);
});
