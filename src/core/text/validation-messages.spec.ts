/*
 * Covers the sources that the function reads: a plain errors object, null, and a directive bound
 * to a control.
 */
import { FormControl, FormControlDirective, Validators } from '@angular/forms';
import { validationMessages } from './validation-messages';

const messages = { required: 'Informe o CPF.', invalidCpf: 'CPF inválido' };

it('lists the messages of the errors that are set, in their order', () => {
  expect(validationMessages({ required: true, invalidCpf: false }, messages)).toEqual([
    'Informe o CPF.',
  ]);
  // The order is that of the errors, not of the messages above. An empty object is truthy, so
  // `mask` counts as set and yields an empty text.
  expect(validationMessages({ invalidCpf: true, mask: {}, required: true }, messages)).toEqual([
    'CPF inválido',
    '',
    'Informe o CPF.',
  ]);
  expect(validationMessages(null, messages)).toEqual([]);
});

it('reads the errors of a bound control', () => {
  // Built by hand, without a template; assigning the control is enough for its errors to be read.
  const binding = new FormControlDirective([], [], [], null);
  binding.form = new FormControl('', Validators.required);
  expect(validationMessages(binding, messages)).toEqual(['Informe o CPF.']);
});
