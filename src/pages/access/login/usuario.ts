import { applyMaskByLength, MasksByLength } from '@core/text/input-masks';
import { ValidationPatterns } from '@core/text/patterns';

export type ModoUsuario = 'email' | 'cpf' | 'cnpj';

/** What the customer logs in with, and as what it is read. */
export interface Usuario {
  value: string;
  mode: ModoUsuario;
}

const DOCUMENT = new RegExp(ValidationPatterns.CPF_CNPJ);

/** Formats documents while they are typed; what has a letter is an e-mail address. */
export function formatUsuario({ value, mode }: Usuario): Usuario {
  const text = unformatted(value.trim(), mode);
  if (!/^\d{3,}$/.test(text)) return { value: text, mode: 'email' };
  const newMode = text.length <= 11 ? 'cpf' : 'cnpj';
  return { value: applyMaskByLength(text, MasksByLength.DOCUMENTO), mode: newMode };
}

/** Documents travel as digits. */
export const getUsuario = ({ value, mode }: Usuario) =>
  mode === 'email' ? value : withoutMask(value);

/** Of a document that becomes an address, the digits typed so far lose the mask. */
function unformatted(text: string, mode: ModoUsuario) {
  if (DOCUMENT.test(text)) return withoutMask(text);
  return mode === 'email' ? text : text.replace(/^[\d.\-/]+/, withoutMask);
}

const withoutMask = (value: string) => value.replace(/[.\-/]/g, '');
