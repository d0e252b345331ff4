import { FormControl } from '@angular/forms';
import { FormValidators } from '@core/text/form-validators';
import { applyMask, InputMasks, onlyDigits } from '@core/text/input-masks';

const MINIMO = 3;
const MAIOR_DOCUMENTO = 14;

/** CPF, mobile number or CNPJ, as far as its digits have been typed. */
function mascarar(digitos: string) {
  if (digitos.length > 11) return applyMask(digitos, InputMasks.CNPJ);
  const isCelular = digitos.length === 11 && FormValidators.cpf(new FormControl(digitos));
  return applyMask(digitos, isCelular ? InputMasks.CELULAR : InputMasks.CPF);
}

/** What the field makes of what was typed: numbers get their mask, and lose it before a letter. */
export function formatarBusca(texto: string): string {
  const [inicio] = /^[\d\s().\-/]*/.exec(texto) ?? [''];
  const digitos = onlyDigits(inicio);
  if (!digitos) return texto;
  if (inicio === texto) return mascarar(digitos);
  return inicio === mascarar(digitos) ? digitos + texto.slice(inicio.length) : texto;
}

/** What is searched for: documents without their mask. Nothing while the text is too short. */
export function termoDaBusca(texto: string): string {
  const isDocumento = /^\d[\d.\-/]*$/.test(texto);
  const termo = isDocumento ? onlyDigits(texto).slice(0, MAIOR_DOCUMENTO) : texto;
  return termo.trim().length < MINIMO ? '' : termo;
}

const NAO_ENCONTRADO = [
  [/@/, 'Nenhum cliente encontrado com esse e-mail.'],
  [/\(\d\d\)/, 'Nenhum cliente encontrado com esse celular.'],
  [/\d/, 'Nenhum cliente encontrado com esse CPF/CNPJ.'],
] as const;

export const mensagemNaoEncontrado = (texto: string) =>
  NAO_ENCONTRADO.find(([sinal]) => sinal.test(texto))?.[1] ?? 'Nenhum cliente encontrado na busca.';
