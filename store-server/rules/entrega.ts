import { addDays, format } from 'date-fns';
import type { Horario, TipoEntrega } from '../../src/core/records/entrega';
import { type Janela, LOJA_AUTONOMA, TIPOS_ENTREGA, type TipoDaLoja } from '../seed/entregas.ts';
import { centro } from './carrinho.ts';

type Agenda = Pick<TipoDaLoja, 'tipo_intervalo' | 'janelas'>;

const DIAS = 6;
const hora = (horas: number) => `${String(horas).padStart(2, '0')}:00`;

/** A slot's key names day and hours, so that the same slot always comes with the same key. */
export function horario({ tipo_intervalo }: Agenda, dia: Date, [de, ate]: Janela): Horario {
  const horas =
    tipo_intervalo === 'sem-intervalos' ? `Até às ${hora(ate)}` : `De ${hora(de)} às ${hora(ate)}`;
  const date = format(dia, 'yyyy-MM-dd');
  const label = `${format(dia, 'dd/MM/yyyy')} - ${horas}`;
  return {
    key: `${date} ${hora(de)}-${hora(ate)}`,
    date,
    label,
    labelCalendario: horas,
    labelMobile: label,
    labelMobileCalendario: horas,
    intervalo: `${hora(de)} - ${hora(ate)}`,
  };
}

/** From tomorrow on, so that none runs out during a checkout. */
export const horarios = (tipo: Agenda): Horario[] =>
  Array.from({ length: DIAS }, (_, i) => addDays(new Date(), i + 1)).flatMap((dia) =>
    tipo.janelas.map((janela) => horario(tipo, dia, janela)),
  );

/** A delivery type as the program gets it; without its slots, the program asks for the agenda. */
export function tipoEntrega(tipo: TipoDaLoja, cdId: number, comHorarios: boolean): TipoEntrega {
  const { janelas, horariosSobPedido, ...dados } = tipo;
  const slots = comHorarios || !horariosSobPedido ? horarios({ ...dados, janelas }) : [];
  const { nome_site, endereco } = centro(cdId);
  return {
    ...dados,
    bloqueios: [],
    horarios_formatados: slots,
    horarios_formatados_calendario: slots,
    endereco_retirada: dados.retirada
      ? `${nome_site} - ${endereco.logradouro}, ${endereco.numero}`
      : null,
  };
}

export const tipoPorId = (id: unknown) =>
  TIPOS_ENTREGA.find((tipo) => tipo.id === Number(id)) ?? TIPOS_ENTREGA[0];

/** The types of a store; where it doesn't deliver, only pickup. */
export const tiposDaLoja = (cdId: number, entrega = true): TipoDaLoja[] =>
  TIPOS_ENTREGA.filter(
    ({ id, retirada }) =>
      (id === LOJA_AUTONOMA) === centro(cdId).loja_autonoma && (entrega || retirada),
  );
