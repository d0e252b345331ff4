/*
 * Checks how the address form base reacts to a postcode and to the answer handed back. The open
 * helper creates a bare form, records the postcodes it announces and plays the part of the page by
 * setting inputs. The tests then compare the street, the locked fields and the postcode's errors.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { Endereco } from '@core/records/cliente';
import type { EnderecoCep } from '@core/records/filial';
import { EnderecoFormBaseDirective } from './endereco-form-base.directive';

/**
 * The base is abstract and has no template, so an empty component stands in to create it.
 */
@Component({ template: '' })
class FormComponent extends EnderecoFormBaseDirective {}

/**
 * The hyphen is deliberate input: the form compares postcodes by digits, so this one has to match
 * a typed 05407002.
 */
const RUA: EnderecoCep = {
  cep: '05407-002',
  logradouro: 'Rua Cardeal Arcoverde',
  bairro: 'Pinheiros',
  cidade: 'São Paulo',
  sigla: 'SP',
};
const CIDADE = { ...RUA, logradouro: '', bairro: '' };
const guardado = {
  ...RUA,
  id: 7,
  cep: '01310100',
  logradouro: 'Avenida Paulista',
  bairro: 'Bela Vista',
  numero: '1578',
} as Endereco;

async function open(inputs: Record<string, unknown> = {}) {
  const fixture = TestBed.createComponent(FormComponent);
  const form = fixture.componentInstance;
  const perguntas: string[] = [];
  // Subscribed before the first inputs are set, because a stored address already makes the form
  // announce its postcode.
  form.changeCep.subscribe((cep) => perguntas.push(cep));
  const set = async (inputs: Record<string, unknown>) => {
    // The inputs are set together and the effects run afterwards, so the form sees endereco and
    // cepAtendido as one answer.
    for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
    await fixture.whenStable();
  };
  await set(inputs);
  const { controls } = form.form;
  return {
    set,
    perguntas,
    digitar: (cep: string) => controls.cep.setValue(cep),
    campo: (name: keyof typeof controls) => controls[name],
    escrever(name: keyof typeof controls, text: string) {
      controls[name].setValue(text as never);
      // setValue alone leaves a control pristine. The form takes dirty as the sign of typed text,
      // so typing has to be imitated in both steps.
      controls[name].markAsDirty();
    },
    /** Street, the locked fields, and what is wrong with the postcode. */
    estado: () => [
      controls.logradouro.value,
      Object.entries(controls)
        .filter(([, { disabled }]) => disabled)
        .map(([name]) => name)
        .join(' '),
      Object.keys(controls.cep.errors ?? {}).join(),
    ],
  };
}

describe('an address form and its postcode', () => {
  const TUDO = 'logradouro bairro cidade sigla';

  // Each row holds a name, the typed postcode, the answer, and then the three parts of estado. For
  // a town the street is empty, so only cidade and sigla are locked; a postcode that is not served
  // still fills in the street but locks nothing.
  it.each([
    ['not typed', '', {}, '', '', 'required'],
    ['too short', '0540700', {}, '', '', 'mask'],
    ['served', '05407002', { endereco: RUA, cepAtendido: true }, RUA.logradouro, TUDO, ''],
    ['of a town', '05407002', { endereco: CIDADE, cepAtendido: true }, '', 'cidade sigla', ''],
    [
      'not served',
      '05407002',
      { endereco: RUA, cepAtendido: false },
      RUA.logradouro,
      '',
      'naoAtendido',
    ],
    ['of which nobody knows', '05407002', { cepFalhou: true }, '', '', 'invalid'],
  ])('%s', async (_, cep, resposta, ...estado) => {
    const form = await open();
    form.digitar(cep);
    await form.set(resposta);
    expect(form.estado()).toEqual(estado);
    // Only eight digits make a question: 0540700 has seven and announces nothing.
    expect(form.perguntas).toEqual(cep.length === 8 ? [cep] : []);
  });

  it('leaves what was typed, unless it knows better, and takes what came from the one before', async () => {
    const form = await open();
    const valores = () => [form.campo('bairro').value, form.campo('cidade').value];
    form.digitar('05407002');
    form.escrever('bairro', 'Jardim Azul');
    form.escrever('cidade', 'Santos');
    // The answer has no street, so its bairro is not binding and the typed one stays. Its cidade
    // is binding and replaces Santos.
    await form.set({ endereco: { ...CIDADE, bairro: 'Centro' }, cepAtendido: true });
    expect(valores()).toEqual(['Jardim Azul', CIDADE.cidade]);

    // Once emptied, the field takes Centro and becomes pristine again, which is why the next
    // answer may replace it with Vila Nova.
    form.escrever('bairro', '');
    await form.set({ endereco: { ...CIDADE, bairro: 'Centro' } });
    await form.set({ endereco: { ...CIDADE, bairro: 'Vila Nova' } });
    expect(valores()).toEqual(['Vila Nova', CIDADE.cidade]);
  });

  it('of a stored address is its own; only another one changes the street', async () => {
    const { logradouro } = guardado;
    const form = await open({ enderecoSelecionado: guardado });
    expect(form.perguntas).toEqual(['01310100']);
    // The answer is for the stored postcode, so it locks the fields without writing its own street
    // over the stored one.
    await form.set({ endereco: { ...RUA, cep: '01310100' }, cepAtendido: true });
    expect(form.estado()).toEqual([logradouro, TUDO, '']);

    await form.set({ endereco: undefined, cepAtendido: undefined });
    form.digitar('05407002');
    // The copy is a new object with the same id. It must not count as another address, or the
    // stored values would be written back over the new postcode.
    await form.set({ endereco: RUA, cepAtendido: true, enderecoSelecionado: { ...guardado } });
    expect(form.estado()).toEqual([RUA.logradouro, TUDO, '']);
  });

  it('stays where only the rest of a stored address can be changed', async () => {
    // With isNew false no postcode is announced and filled fields are locked. The empty bairro
    // stays open, since it is required and could not be filled in otherwise.
    const form = await open({ enderecoSelecionado: { ...guardado, bairro: '' }, isNew: false });
    expect(form.estado()).toEqual([guardado.logradouro, 'cep logradouro cidade sigla', '']);
    expect(form.perguntas).toEqual([]);
  });

  it('is asked about again after a failure, and not after an answer', async () => {
    const form = await open();
    form.digitar('05407002');
    await form.set({ cepFalhou: true });
    // Going through seven digits is needed because the form ignores the same value twice in a row.
    // After the failure no postcode is known, so the second 05407002 asks again.
    form.digitar('0540700');
    form.digitar('05407002');
    await form.set({ cepFalhou: false, endereco: RUA, cepAtendido: true });
    // Now the answer's postcode equals the typed digits, so the count stays at two.
    form.digitar('0540700');
    form.digitar('05407002');
    expect(form.perguntas).toHaveLength(2);
  });
});
