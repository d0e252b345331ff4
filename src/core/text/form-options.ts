/*
 * Keeps the fixed choices of forms as plain data, all in one form, so that a field can list them
 * without knowing what they stand for.
 */
import { SexoCliente } from '../enums';

/** A choice of a form: what is sent, and what the customer reads. */
export interface FormOption {
  /**
   * Part of what the server receives, so changing it changes the data, while the text beside it
   * can be reworded freely.
   */
  readonly value: string;
  readonly text: string;
}

/**
 * The 26 states and the Federal District, sorted by name and not by code, which is why MT comes
 * before MS and RO before RR.
 */
export const ESTADO_OPTIONS: readonly FormOption[] = [
  { value: 'AC', text: 'Acre' },
  { value: 'AL', text: 'Alagoas' },
  { value: 'AP', text: 'Amapá' },
  { value: 'AM', text: 'Amazonas' },
  { value: 'BA', text: 'Bahia' },
  { value: 'CE', text: 'Ceará' },
  { value: 'DF', text: 'Distrito Federal' },
  { value: 'ES', text: 'Espírito Santo' },
  { value: 'GO', text: 'Goiás' },
  { value: 'MA', text: 'Maranhão' },
  { value: 'MT', text: 'Mato Grosso' },
  { value: 'MS', text: 'Mato Grosso do Sul' },
  { value: 'MG', text: 'Minas Gerais' },
  { value: 'PA', text: 'Pará' },
  { value: 'PB', text: 'Paraíba' },
  { value: 'PR', text: 'Paraná' },
  { value: 'PE', text: 'Pernambuco' },
  { value: 'PI', text: 'Piauí' },
  { value: 'RJ', text: 'Rio de Janeiro' },
  { value: 'RN', text: 'Rio Grande do Norte' },
  { value: 'RS', text: 'Rio Grande do Sul' },
  { value: 'RO', text: 'Rondônia' },
  { value: 'RR', text: 'Roraima' },
  { value: 'SC', text: 'Santa Catarina' },
  { value: 'SP', text: 'São Paulo' },
  { value: 'SE', text: 'Sergipe' },
  { value: 'TO', text: 'Tocantins' },
];

/**
 * The values come from the enum, so a change there reaches the form without an edit here.
 */
export const GENERO_OPTIONS: readonly FormOption[] = [
  { value: SexoCliente.NAO_INFORMAR, text: 'Prefiro não informar' },
  { value: SexoCliente.FEMININO, text: 'Feminino' },
  { value: SexoCliente.MASCULINO, text: 'Masculino' },
];

/** How the customer gets the money of a return back. */
export const RESSARCIMENTO_OPTIONS: readonly FormOption[] = [
  { value: 'C', text: 'Cupom de Desconto' },
  { value: 'D', text: 'Estorno do valor pago' },
];
