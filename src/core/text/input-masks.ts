/** Masks of `ngx-mask`: "0" is a digit, "d0" a day, "M0" a month. */
export const InputMasks = {
  CPF: '000.000.000-00',
  CNPJ: '00.000.000/0000-00',
  TELEFONE: '(00) 0000-0000',
  CELULAR: '(00) 00000-0000',
  CEP: '00000-000',
  DATA: 'd0/M0/0000',
} as const;
