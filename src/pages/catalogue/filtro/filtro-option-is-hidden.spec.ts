/*
 * Checks the rule by which chosen sections hide departments and a chosen department hides
 * sections. Both tables build the two filters from chosen options alone and ask about one further
 * option.
 */
import type { Filtro, OpcaoFiltro } from '@core/records/produto';
import { filtroOptionIsHidden } from './filtro-option-is-hidden';

type Escolhidas = Pick<OpcaoFiltro, 'value' | 'departamento'>[];

const filtro = (name: string, escolhidas: Escolhidas): Filtro => ({
  name,
  label: '',
  type: 'INTERNAL',
  multiple: true,
  options: escolhidas.map((opcao) => ({ ...opcao, label: '', checked: true })),
});

describe('departments and sections hide each other', () => {
  // The ids are mixed on purpose, texts as values and numbers as departments, so a strict
  // comparison without conversion would fail these cases.
  const secao = { value: '31', departamento: 3 };
  const doOutro = { value: '41', departamento: 4 };

  // One chosen section of its own keeps a department visible: with sections of 3 and 4 chosen, 3
  // stays and 5 is hidden.
  it.each<[string, string, Escolhidas, Escolhidas, boolean]>([
    ['a department without sections chosen', '3', [], [], false],
    ['the department of a chosen section', '3', [], [secao, doOutro], false],
    ['the department of none', '5', [], [secao, doOutro], true],
    ['a department as a number', '4', [], [doOutro], false],
  ])('%s', (_, value, departamentos, secoes, hidden) => {
    const filters = [filtro('departamento', departamentos), filtro('secao', secoes)];
    const opcao = { value, label: '', checked: false };
    expect(filtroOptionIsHidden(opcao, { filterName: 'departamento', filters })).toBe(hidden);
  });

  // The value "0" stands for all departments and hides nothing, just like no choice; 4 hides the
  // section because that belongs to 3.
  it.each<[string, Escolhidas, boolean]>([
    ['a section without a department chosen', [], false],
    ['with all departments', [{ value: '0' }], false],
    ['of the chosen department', [{ value: '3' }], false],
    ['of another', [{ value: 4 }], true],
  ])('%s', (_, departamentos, hidden) => {
    const filters = [filtro('departamento', departamentos), filtro('secao', [])];
    const opcao = { ...secao, label: '', checked: false };
    expect(filtroOptionIsHidden(opcao, { filterName: 'secao', filters })).toBe(hidden);
  });
});
