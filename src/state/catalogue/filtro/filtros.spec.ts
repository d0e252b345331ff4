import type { Filtro } from '@core/records/produto';
import { marcarFiltros, parametrosDoTexto, textoDosFiltros, textoDosParametros } from './filtros';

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

const escolhidas = (filtros: Filtro[]) =>
  filtros.map(({ options }) =>
    options
      .filter(({ checked }) => checked)
      .map(({ value }) => value)
      .join(),
  );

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
  expect(secao).toBe(filtros[1]);
  expect(marca).not.toBe(filtros[0]);
});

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
