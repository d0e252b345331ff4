import { applyMaskByLength, MasksByLength, onlyDigits } from '@core/text/input-masks';

const { DOCUMENTO, TELEFONE } = MasksByLength;

/** Phone numbers get their mask while they are typed; what has a letter is an e-mail address. */
export function formatContato(text: string) {
  const digits = text.replace(/[() -]/g, '');
  if (/^\d+$/.test(digits)) return applyMaskByLength(digits, TELEFONE);
  // An address may begin with digits, which had the mask so far.
  return text.trim().replace(/^\([\d() -]*/, onlyDigits);
}

export const formatDocumento = (text: string) => applyMaskByLength(onlyDigits(text), DOCUMENTO);

/** Phone numbers travel as digits. */
export const getContato = (text: string) => (text.includes('@') ? text : onlyDigits(text));
