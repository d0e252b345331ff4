/*
 * Checks the filter functions on filters written as short strings, in which a star marks a checked
 * option. The first tables go from chosen options to text and back again. The next ones merge
 * arriving filters with choices already made, and the last hide departments and sections from each
 * other. Everything works on plain objects, so no test bed is set up.
 */
import type { Filtro, OpcaoFiltro } from '@core/records/produto';
import {
  comEscolhas,
  comNovasEscolhas,
  filtroOptionIsHidden,
  marcarFiltros,
  parametrosDoTexto,
  secoesDoDepartamento,
  textoDosFiltros,
  textoDosParametros,
} from './filtros';

/** "12* 40": two options, the first one checked. */
const filtro = (name: string, multiple: boolean, values: string): Filtro => ({
  name,
  multiple,
  label: name,
  type: 'INTERNAL',
  options: values.split(' ').map((value) => ({
    label: value,
    value: value === '-' ? null : value.replace('*', ''),
    checked: value.endsWith('*') || value === '-',
  })),
});

/**
 * The chosen values of each filter joined by commas, so that `1* 2 12` gives "1".
 */
const escolhidas = (filtros: Filtro[]) =>
  filtros.map(({ options }) =>
    options
      .filter(({ checked }) => checked)
      .map(({ value }) => value)
      .join(),
  );

// An option whose value is null is never sent, even when checked. A filter with a single choice
// sends its first checked option, hence `a:asc` alone. The "0" stays because it is a text, which
// counts as true when empty values are filtered out.
it.each([
  [[], ''],
  [[filtro('marca', true, '12 40')], ''],
  [[filtro('marca', true, '- 12')], ''],
  [
    [filtro('marca', true, '12* - 40*'), filtro('orderby', false, 'a:asc* a:desc*')],
    'marca=12,40&orderby=a:asc',
  ],
  [[filtro('tipo_oferta', false, '0* 1')], 'tipo_oferta=0'],
])('%# chosen options are sent as text', (filtros, texto) => {
  expect(textoDosFiltros(filtros)).toBe(texto);
});

// Values are compared whole, so 12 doesn't mark 1 or 2. A single-choice filter doesn't split at
// commas: "7,8" equals neither option and clears the filter. An unknown value such as 99 clears
// its filter as well, while a filter that isn't named keeps its 7.
it.each([
  ['', ['1', '7']],
  ['marca=12', ['12', '7']],
  ['marca=1,2&secao=8', ['1,2', '8']],
  ['secao=7,8', ['1', '']],
  ['marca=99&outra=1', ['', '7']],
])('"%s" marks the options that it names', (texto, esperadas) => {
  const filtros = [filtro('marca', true, '1* 2 12'), filtro('secao', false, '7* 8')];
  expect(escolhidas(marcarFiltros(filtros, texto))).toEqual(esperadas);
});

it('a filter that the text leaves out stays the same object', () => {
  const filtros = [filtro('marca', true, '1'), filtro('secao', false, '7')];
  const [marca, secao] = marcarFiltros(filtros, 'marca=1');
  // Identity counts here: the unnamed filter is handed on, while the named one is copied even if
  // its choice were the same.
  expect(secao).toBe(filtros[1]);
  expect(marca).not.toBe(filtros[0]);
});

// The "&" in "Pão & Cia" must not split the value, since no name with "=" follows before the next
// "&". The search term, the page, the centre, advertising and empty values are left out of the
// text.
it('an address and the text say the same, whatever the values hold', () => {
  const params = { marca: 'Pão & Cia 100%', secao: '7,8' };
  const texto = textoDosParametros({
    ...params,
    termo: 'café',
    page: '3',
    cd: '2',
    bottomNavigation: 'true',
    utm_source: 'x',
    gclid: 'x',
    msclkid: 'x',
    vazio: '',
  });
  expect(texto).toBe('marca=Pão & Cia 100%&secao=7,8');
  expect(parametrosDoTexto(texto)).toEqual(params);
});

/**
 * Writes a filter back in the notation that `filtro` reads.
 */
const texto = ({ options }: Filtro) =>
  options.map(({ value, checked }) => value + (checked ? '*' : '')).join(' ');

// The columns are the options before the request, those at the time of the answer, those that
// arrive, and the result. In the last row the choice moved from a to b, so b also overrules the
// arriving c; with a single choice, one change decides about all options.
it.each([
  ['nothing was chosen', true, 'a b', 'a b', 'a* b', 'a* b'],
  ['another option was ticked', true, 'a b', 'a b*', 'a* b', 'a* b*'],
  ['one was unticked', true, 'a* b', 'a b', 'a* b', 'a b'],
  ['the option has gone', true, 'a b', 'a b*', 'a c', 'a c'],
  ['one took the place of another', false, 'a* b c', 'a b* c', 'a b c*', 'a b* c'],
])('when %s, arriving filters keep it', (_, multiple, antes, agora, recebido, esperado) => {
  const [resultado] = comNovasEscolhas(
    [filtro('marca', multiple, recebido)],
    [filtro('marca', multiple, antes)],
    [filtro('marca', multiple, agora)],
  );
  expect(texto(resultado)).toBe(esperado);
});

// The check marks in force win over the arriving ones. A chosen option that is no longer offered
// is appended, as b is to "a". If the whole filter is missing, it returns with its chosen options
// only, and without any it doesn't return.
it.each([
  ['a b', 'a* b', 'a* b'],
  ['a* b', 'a b*', 'a b*'],
  ['a', 'a b*', 'a b*'],
  [null, 'a b*', 'b*'],
  [null, 'a b', undefined],
])('offered "%s" where "%s" is in force, a customer has "%s"', (recebido, atual, esperado) => {
  const recebidos = recebido ? [filtro('marca', true, recebido)] : [];
  const [secao, marca] = comEscolhas(
    [filtro('secao', true, '7'), ...recebidos],
    [filtro('marca', true, atual)],
  );
  expect(texto(secao)).toBe('7');
  expect(marca && texto(marca)).toBe(esperado);
});

describe('departments and sections hide each other', () => {
  type Escolhidas = Pick<OpcaoFiltro, 'value' | 'departamento'>[];
  // All options given are checked, and each is a copy, so changing one leaves the shared constants
  // alone.
  const escolhido = (name: string, escolhidas: Escolhidas): Filtro => ({
    ...filtro(name, true, ''),
    options: escolhidas.map((opcao) => ({ ...opcao, label: '', checked: true })),
  });
  const secao = { value: '31', departamento: 3 };
  const doOutro = { value: '41', departamento: 4 };

  // A department stays visible if at least one chosen section belongs to it: 31 keeps department
  // 3, and nothing keeps 5. Ids are compared as numbers, so "4" matches 4.
  it.each<[string, string, Escolhidas, boolean]>([
    ['a department without sections chosen', '3', [], false],
    ['the department of a chosen section', '3', [secao, doOutro], false],
    ['the department of none', '5', [secao, doOutro], true],
    ['a department as a number', '4', [doOutro], false],
  ])('%s', (_, value, secoes, hidden) => {
    const filters = [escolhido('departamento', []), escolhido('secao', secoes)];
    const opcao = { value, label: '', checked: false };
    expect(filtroOptionIsHidden(opcao, { filterName: 'departamento', filters })).toBe(hidden);
  });

  it.each<[string, Escolhidas, boolean]>([
    ['a section without a department chosen', [], false],
    ['with all departments', [{ value: '0' }], false],
    ['of the chosen department', [{ value: '3' }], false],
    ['of another', [{ value: 4 }], true],
  ])('%s, which also loses its choice', (_, departamentos, hidden) => {
    const filters = [escolhido('departamento', departamentos), escolhido('secao', [secao])];
    // `secoesDoDepartamento` writes `hidden` only on options that already have the key; without
    // this line the result would be undefined.
    filters[1].options[0].hidden = false;
    const [opcao] = filters[1].options;
    expect(filtroOptionIsHidden(opcao, { filterName: 'secao', filters })).toBe(hidden);
    const [depois] = secoesDoDepartamento(filters)[1].options;
    expect([depois.hidden, depois.checked]).toEqual([hidden, !hidden]);
  });
});
