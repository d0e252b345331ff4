import { addDays } from 'date-fns/addDays';
import type { Horario, TipoEntrega } from '../../src/core/records/entrega';
import { type Janela, LOJA_AUTONOMA, TIPOS_ENTREGA, type TipoDaLoja } from '../seed/entregas.ts';
import { centro } from './carrinho.ts';
import { dataEscrita, dataIso } from './datas.ts';

type Agenda = Pick<TipoDaLoja, 'tipo_intervalo' | 'janelas' | 'aCadaMinutos'>;

const DIAS = 6;
const hora = (horas: number) =>
  [horas, (horas % 1) * 60]
    .map((parte) => String(Math.trunc(parte + 0.01)).padStart(2, '0'))
    .join(':');

/** A slot's key names day and hours, so that the same slot always comes with the same key. */
export function horario({ tipo_intervalo }: Agenda, dia: Date, [de, ate]: Janela): Horario {
  const horas =
    tipo_intervalo === 'sem-intervalos' ? `Até às ${hora(ate)}` : `De ${hora(de)} às ${hora(ate)}`;
  const data = dataEscrita(dia);
  const date = dataIso(data);
  const label = `${data} - ${horas}`;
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

/** From tomorrow on, so that none runs out during a checkout; for that there are types of today. */
export function horarios(tipo: Agenda): Horario[] {
  const hoje = new Date();
  if (tipo.aCadaMinutos) {
    return janelasDeHoje(hoje, tipo.aCadaMinutos).map((janela) => horario(tipo, hoje, janela));
  }
  return Array.from({ length: DIAS }, (_, i) => addDays(hoje, i + 1)).flatMap((dia) =>
    tipo.janelas.map((janela) => horario(tipo, dia, janela)),
  );
}

/** An hour each, as long as they have not begun. */
function janelasDeHoje(agora: Date, minutos: number): Janela[] {
  const passo = Math.floor((agora.getHours() * 60 + agora.getMinutes()) / minutos) + 1;
  return Array.from({ length: 6 }, (_, i): Janela => {
    const inicio = ((passo + i) * minutos) / 60;
    return [inicio, inicio + 1];
  }).filter(([, fim]) => fim < 24);
}

/** A delivery type as the program gets it; without its slots, the program asks for the agenda. */
export function tipoEntrega(tipo: TipoDaLoja, cdId: number, comHorarios: boolean): TipoEntrega {
  const { janelas, aCadaMinutos, horariosSobPedido, bloqueio, ...dados } = tipo;
  const slots =
    comHorarios || !horariosSobPedido ? horarios({ ...dados, janelas, aCadaMinutos }) : [];
  const { nome_site, endereco } = centro(cdId);
  return {
    ...dados,
    bloqueios: bloqueio ? [{ mensagem: bloqueio }] : [],
    horarios_formatados: slots,
    horarios_formatados_calendario: slots,
    endereco_retirada: dados.retirada
      ? `${nome_site} - ${endereco.logradouro}, ${endereco.numero}`
      : null,
  };
}

export const tipoPorId = (id: unknown) =>
  TIPOS_ENTREGA.find((tipo) => tipo.id === Number(id)) ?? TIPOS_ENTREGA[0];

/** The types of a centre; where it doesn't deliver, only pickup. */
export const tiposDaLoja = (cdId: number, entrega = true): TipoDaLoja[] =>
  TIPOS_ENTREGA.filter(
    ({ id, retirada }) =>
      (id === LOJA_AUTONOMA) === centro(cdId).loja_autonoma && (entrega || retirada),
  );
