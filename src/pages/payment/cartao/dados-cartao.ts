import type { ValidatorFn } from '@angular/forms';
import type { Portador } from '@core/records/compra';
import type { FormaPagamento } from '@core/records/pagamento';

/** No card has more digits than these. */
const QUALQUER_NUMERO = '0000 0000 0000 0000 000';
/** Fewer belong to no card, and don't tell its brand. */
export const MENOR_NUMERO = 14;

/** How the brand writes its numbers. */
export const mascaraDoNumero = (forma: FormaPagamento | null) =>
  forma?.mascara_cartao.replaceAll('9', '0') || QUALQUER_NUMERO;

const SEM_VALIDADE = ['ticket_alimentacao', 'ticket_restaurante'];

export const temValidade = ({ bandeira }: FormaPagamento) => !SEM_VALIDADE.includes(bandeira);

/** Month and year of an expiry date; the year may be written with two digits. */
function mesEAno(validade: string) {
  const [, mes, ano] = /^(0[1-9]|1[0-2])\/(\d\d|\d{4})$/.exec(validade) ?? [];
  if (!mes || !ano) return null;
  const seculo = String(new Date().getFullYear()).slice(0, 2);
  return { mes, ano: ano.length === 2 ? seculo + ano : ano };
}

/** A card can be used until the end of its last month. An empty date passes. */
export const validade: ValidatorFn = ({ value }) => {
  if (!value) return null;
  const data = mesEAno(value);
  const hoje = new Date();
  const meses = data && (Number(data.ano) - hoje.getFullYear()) * 12 + Number(data.mes);
  return meses && meses > hoje.getMonth() ? null : { invalid: true };
};

/** The fields of an order that tell until when a card can be used. */
export function validadeDoPortador(
  validade: string,
): Pick<Portador, 'cc_expire_date' | 'cc_expire_month' | 'cc_expire_year'> {
  const data = mesEAno(validade);
  if (!data) return { cc_expire_date: '', cc_expire_month: '', cc_expire_year: '' };
  return {
    cc_expire_date: `${data.mes}/${data.ano}`,
    cc_expire_month: data.mes,
    cc_expire_year: data.ano.slice(-2),
  };
}
