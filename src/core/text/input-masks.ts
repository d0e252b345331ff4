/** Masks of `ngx-mask`: "0" is a digit, "d0" a day, "M0" a month. */
export const InputMasks = {
  CPF: '000.000.000-00',
  CNPJ: '00.000.000/0000-00',
  TELEFONE: '(00) 0000-0000',
  CELULAR: '(00) 00000-0000',
  CEP: '00000-000',
  DATA: 'd0/M0/0000',
} as const;

/** Numbers that are told apart by their length, the shorter first. */
export const MasksByLength = {
  DOCUMENTO: [InputMasks.CPF, InputMasks.CNPJ],
  TELEFONE: [InputMasks.TELEFONE, InputMasks.CELULAR],
  VALIDADE: ['00/00', '00/0000'],
} as const;

/** Of a text, or of a number that should have come as one. */
export const onlyDigits = (text: string | number) => String(text).replace(/\D/g, '');

/** Writes digits into a mask of zeros and signs, as far as they reach. */
export function applyMask(digits: string, mask: string): string {
  const rest = [...digits];
  let text = '';
  for (const sign of mask) {
    if (!rest.length) break;
    text += sign === '0' ? rest.shift() : sign;
  }
  return text;
}

/** Digits that are too many for the first mask go into the second. */
export const applyMaskByLength = (digits: string, [short, long]: readonly [string, string]) =>
  applyMask(digits, digits.length < short.split('0').length ? short : long);
