/*
 * Runs each validator on texts that it must accept, with or without punctuation, and on near
 * misses that it must refuse under its own error key.
 */
import { FormControl } from '@angular/forms';
import { FormValidators } from './form-validators';

describe('FormValidators', () => {
  it.each([
    ['cpf', ['', '123.456.789-09', '12345678909', '000.000.001-91']],
    ['cnpj', ['', '11.222.333/0001-81', '11222333000181']],
    ['date', ['', '31/12/2000', '29/02/2000', '4/5/1990']],
    ['numeric', ['', '0123']],
  ] as const)('%s accepts', (name, texts) => {
    for (const text of texts) expect(FormValidators[name](new FormControl(text)), text).toBeNull();
  });

  // For 123.456.789 the check digits are 0 and 9, so "-08" spoils the second and "-19" the first.
  // In 111.111.111-11 both are right by the sum; it fails for repeating one digit.
  it.each([
    ['cpf', 'invalidCpf', ['123.456.789-08', '123.456.789-19', '111.111.111-11', '123.456']],
    ['cnpj', 'invalidCnpj', ['11.222.333/0001-82', '11.222.333/0001-91', '00.000.000/0000-00']],
    ['date', 'invalidDate', ['31/04/2000', '29/02/2001', '01/13/2000', '01/01/200', '20000101']],
    ['numeric', 'invalidNumber', ['12a', '1 2', '-1']],
  ] as const)('%s answers %s', (name, errorKey, texts) => {
    for (const text of texts) {
      expect(FormValidators[name](new FormControl(text)), text).toEqual({ [errorKey]: true });
    }
  });
});
