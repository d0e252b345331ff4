import { formatNumber } from '@angular/common';
import { LOCALE } from '../settings/locale';

/** Public page that tells whether a site is known to be harmful; the seal of the checkout opens it. */
const GOOGLE_SAFE = 'https://www.google.com/safebrowsing/diagnostic?site=';

/**
 * "R$ 1.234,56", with a blank that doesn't break the line; nothing for an amount not known. By the
 * framework, as the browser's `Intl` needs long before it writes the first price.
 */
export function formatReais(valor: number | null | undefined) {
  if (valor == null || Number.isNaN(valor)) return '';
  // A sum of decimals may miss zero by a hair and would read "-R$ 0,00".
  const sinal = valor <= -0.005 ? '-' : '';
  return `${sinal}R$\u00a0${formatNumber(Math.abs(valor), LOCALE, '1.2-2')}`;
}

/** "1.250" or "0,25". */
export const formatDecimal = (valor: number) => formatNumber(valor, LOCALE);

/** "Saiu Para Entrega". */
export const comIniciaisMaiusculas = (texto: string) =>
  texto.replace(/(^|\s)\p{L}/gu, (inicio) => inicio.toUpperCase());

export const getURLGoogleSafe = (site: string) => GOOGLE_SAFE + site;

export function isOnlyOneEnable(opcoes: readonly { disabled?: boolean }[]) {
  return opcoes.filter(({ disabled }) => !disabled).length === 1;
}

/** Puts each value in place of the first "{{name}}" in the text. */
export function replaceVariables(texto = '', variaveis: Record<string, unknown>) {
  return Object.entries(variaveis).reduce(
    // A function, because in a text "$&" and the like would be signs of their own.
    (resultado, [nome, valor]) => resultado.replace(`{{${nome}}}`, () => String(valor)),
    texto,
  );
}
