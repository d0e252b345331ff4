/*
 * Tests the two data forms through their groups, without touching the drawn fields. Each case
 * creates a component, waits until its effects have run, fills the group by `setValue` or by a
 * patch, and then looks at the value and validity. Disabled controls are missing from `value`,
 * which is how the cases tell that something can't be changed.
 */
import { TestBed } from '@angular/core/testing';
import type { Cliente } from '@core/records/cliente';
import { ENVIRONMENT } from '@core/settings/environment';
import { FormPessoaFisicaComponent } from './form-pessoa-fisica.component';
import { FormPessoaJuridicaComponent } from './form-pessoa-juridica.component';

/**
 * Serves as a person and a company at once. It holds the raw and the formatted documents, so a
 * test notices if the raw ones reach the form. The cast is needed because this is not a complete
 * `Cliente`.
 */
const ELISA = {
  nome: 'Elisa',
  sobrenome: 'Prado',
  email: 'elisa@loja.localhost',
  sexo: 'F',
  cpf: '12345678909',
  cpf_formatado: '123.456.789-09',
  data_nascimento: '1990-05-07',
  data_nascimento_formatada: '07/05/1990',
  telefone_celular_formatado: '(11) 97777-6666',
  telefone_fixo_formatado: null,
  comunicacao_email: true,
  comunicacao_sms: false,
  razao_social: 'Prado Ltda',
  nome_fantasia: 'Pão Quente',
  cnpj_formatado: '45.997.418/0001-53',
  inscricao_estadual: null,
} as unknown as Cliente;

describe('the data of', () => {
  beforeEach(() =>
    TestBed.configureTestingModule({
      providers: [{ provide: ENVIRONMENT, useValue: { dominioTelevendas: 'loja' } }],
    }),
  );

  it('a person: what the store knows of documents can’t be changed, nor is it sent', async () => {
    const fixture = TestBed.createComponent(FormPessoaFisicaComponent);
    await fixture.whenStable();
    const { formGroup } = fixture.componentInstance;
    fixture.componentInstance.setValue(ELISA);
    // `cpf`, `data_nascimento` and `sexo` are absent because the record knows them and their
    // controls are disabled. The null landline has become an empty string.
    expect(formGroup.value).toEqual({
      nome: 'Elisa',
      sobrenome: 'Prado',
      email: 'elisa@loja.localhost',
      telefone_celular: '(11) 97777-6666',
      telefone_fixo: '',
      comunicacao_email: true,
      comunicacao_sms: false,
    });
    expect(formGroup.valid).toBe(true);
    // One digit short: eight after the area code, where the mobile pattern wants nine.
    formGroup.patchValue({ telefone_celular: '(11) 7777-6666' });
    expect(formGroup.valid).toBe(false);
  });

  // The two columns are equal because a form without documents is valid exactly when the app is
  // under review.
  it.each([
    [false, false],
    [true, true],
  ])('a person needs documents, unless the app is under review: %s', async (review, valid) => {
    const fixture = TestBed.createComponent(FormPessoaFisicaComponent);
    fixture.componentRef.setInput('emRevisao', review);
    fixture.componentRef.setInput('isTelevendas', true);
    await fixture.whenStable();
    const { formGroup } = fixture.componentInstance;
    // Shows that the prefill ran before anything was typed; the patch below then replaces it.
    expect(formGroup.value.email).toBe('@loja');
    formGroup.patchValue({
      nome: 'Elisa',
      sobrenome: 'Prado',
      email: 'elisa@loja.localhost',
      telefone_celular: '(11) 97777-6666',
    });
    // Document and birth date are still empty, while the sex has its default, so the first two
    // decide the result.
    expect(formGroup.valid).toBe(valid);
  });

  // A hidden field gets the default `N`, which passes. A visible one gets null, which the required
  // check rejects.
  it.each([
    ['is not asked for, where the branch hides it', false, 'N', true],
    ['is asked for, where it can be given', true, null, false],
  ])('a person whose sex is unknown: it %s', async (_, exibeSexo, sexo, valid) => {
    const fixture = TestBed.createComponent(FormPessoaFisicaComponent);
    fixture.componentRef.setInput('exibeSexo', exibeSexo);
    await fixture.whenStable();
    const { formGroup } = fixture.componentInstance;
    fixture.componentInstance.setValue({ ...ELISA, sexo: null });
    // The control appears in `value` because a record without a sex leaves it enabled.
    expect(formGroup.value.sexo).toBe(sexo);
    expect(formGroup.valid).toBe(valid);
  });

  it('a company: what it is registered by can’t be changed later', async () => {
    const fixture = TestBed.createComponent(FormPessoaJuridicaComponent);
    await fixture.whenStable();
    const { formGroup } = fixture.componentInstance;
    fixture.componentInstance.setValue(ELISA);
    expect(formGroup.value).toMatchObject({ cnpj: '45.997.418/0001-53', inscricao_estadual: '' });
    // Set after the data, to show that the numbers leave the value even though they were filled in
    // before.
    fixture.componentRef.setInput('isEdit', true);
    await fixture.whenStable();
    expect(formGroup.value).toEqual({ razao_social: 'Prado Ltda', nome_fantasia: 'Pão Quente' });
  });
});
