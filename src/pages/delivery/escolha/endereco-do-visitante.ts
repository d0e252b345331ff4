/*
 * Builds an address record from a visitor's postcode, so that it can be picked like a customer's
 * saved one.
 */
import type { Endereco } from '@core/records/cliente';
import type { ConsultaCep } from '@core/records/filial';
import { applyMask, InputMasks } from '@core/text/input-masks';

/** All that is known of where a visitor lives. */
export function enderecoDoVisitante(cep: string, lugar?: ConsultaCep['endereco']): Endereco {
  const { logradouro = '', bairro = '', cidade = '', sigla = '' } = lugar ?? {};
  // Empty parts take their separators with them: bairro "Sul" and cidade "Lima" alone give "Sul -
  // Lima".
  const partes = [logradouro, bairro, [cidade, sigla].filter(Boolean).join('/')];
  return {
    id: 1,
    titulo: applyMask(cep, InputMasks.CEP),
    cep,
    logradouro,
    numero: '',
    complemento: '',
    bairro,
    cidade,
    sigla,
    referencia: '',
    principal: true,
    desativado: false,
    endereco_formatado: partes.filter(Boolean).join(' - '),
  };
}
