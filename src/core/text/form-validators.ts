import type { ValidatorFn } from '@angular/forms';
import { isExists } from 'date-fns';

/** Rules of Brazilian documents and dates. An empty value passes: `Validators.required` asks for one. */
export class FormValidators {
  static readonly cpf = rule('invalidCpf', (text) => hasCheckDigits(text, 11, 11));
  static readonly cnpj = rule('invalidCnpj', (text) => hasCheckDigits(text, 14, 9));
  static readonly date = rule('invalidDate', isDate);
  static readonly numeric = rule('invalidNumber', (text) => /^\d+$/.test(text));
}

function rule(errorKey: string, isValid: (text: string) => boolean): ValidatorFn {
  return ({ value }) => (!value || isValid(String(value)) ? null : { [errorKey]: true });
}

/** The last two digits of CPF and CNPJ are worked out from those before them. */
function hasCheckDigits(text: string, length: number, highestWeight: number) {
  const digits = text.replace(/\D/g, '');
  const allAlike = /^(\d)\1*$/.test(digits);
  if (digits.length !== length || allAlike) return false;
  const withFirst = digits.slice(0, -2) + checkDigit(digits.slice(0, -2), highestWeight);
  return digits === withFirst + checkDigit(withFirst, highestWeight);
}

/** Weights grow from 2 at the last digit and start again after the highest. */
function checkDigit(digits: string, highestWeight: number) {
  const sum = [...digits]
    .reverse()
    .reduce((total, digit, i) => total + Number(digit) * (2 + (i % (highestWeight - 1))), 0);
  return ((sum * 10) % 11) % 10;
}

function isDate(text: string) {
  const [, dia, mes, ano] = /^(\d\d?)\/(\d\d?)\/(\d{4})$/.exec(text) ?? [];
  return isExists(Number(ano), Number(mes) - 1, Number(dia));
}
