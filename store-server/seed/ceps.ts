import type { ConsultaCep, EnderecoCep } from '../../src/core/records/filial';
import { digitos } from '../rules/cliente.ts';
import { CD_CENTRO, CD_PADRAO, CD_SHOPPING, SO_RETIRADA } from './filial.ts';

const RUAS: Partial<Record<string, [logradouro: string, bairro: string]>> = {
  '01002000': ['Rua Direita', 'Sé'],
  '01310100': ['Avenida Paulista', 'Bela Vista'],
  '04101300': ['Rua Vergueiro', 'Vila Mariana'],
  // A postcode for a whole town.
  '02900000': ['', ''],
  '05407002': ['Rua Cardeal Arcoverde', 'Pinheiros'],
};

/** Nobody can say whether this one is served. */
export const CEP_COM_FALHA = '05999999';

/** Belongs to the region of the deliveries, but no centre takes them over. */
const CEP_SEM_LOJA = '05800000';

function endereco(cep: string): EnderecoCep {
  const [logradouro, bairro] = RUAS[cep] ?? ['', 'Centro'];
  return { cep, logradouro, bairro, cidade: 'São Paulo', sigla: 'SP' };
}

/**
 * Postcodes that begin with 01 to 05 get deliveries; those up to 09 are near enough to pick up; the
 * rest is too far away.
 */
export function consultarCep(texto: string): ConsultaCep {
  const cep = digitos(texto);
  const regiao = Number(cep.slice(0, 2));
  const cepAtendido = cep.length === 8 && regiao >= 1 && regiao <= 9;
  return { cepAtendido, apenasRetirada: cepAtendido && regiao > 5, endereco: endereco(cep) };
}

/** Whether the branch delivers there. */
export function atendido(cep: string): boolean {
  const { cepAtendido, apenasRetirada } = consultarCep(cep);
  return cepAtendido && !apenasRetirada;
}

/** Nobody from outside the region picks anything up, and the mall hands out to its neighbours alone. */
export const retiradaEm = (cep: string, cdId: number): boolean =>
  consultarCep(cep).cepAtendido && (cdId !== CD_SHOPPING || digitos(cep).startsWith('04'));

/** The small centre downtown delivers only around it: postcodes that begin with 01 to 03. */
export function entregaEm(cep: string, cdId = CD_PADRAO): boolean {
  const perto = cdId !== CD_CENTRO || digitos(cep) < '04';
  return atendido(cep) && digitos(cep) !== CEP_SEM_LOJA && perto && !SO_RETIRADA.includes(cdId);
}
