/*
 * Builds the customer and address records that the state holds, and answers questions about them.
 * `registro` fills a whole `Cliente` from form data, and `novoCliente` puts it together with a
 * password and empty lists. Documents and phone numbers are kept as bare digits next to their
 * masked text; `encontrar` depends on this, since it strips what was typed before comparing.
 */
import { differenceInYears } from 'date-fns/differenceInYears';
import { parseISO } from 'date-fns/parseISO';
import { SexoCliente, TipoCliente } from '../../src/core/enums.ts';
import type { Cliente, Endereco } from '../../src/core/records/cliente';
import type { Json } from '../../src/core/records/comum';
import { applyMask, InputMasks, onlyDigits } from '../../src/core/text/input-masks.ts';
import type { ClienteGuardado, State } from '../state.ts';
import { dataEscrita, dataIso } from './datas.ts';

/** What the sign-up and profile forms send, masks included. */
export type Cadastro = Partial<Json<Cliente>>;

/**
 * Missing values become empty text. `encontrar` tests for that, so that a search without digits
 * can't match a customer whose `cpf` is empty.
 */
export const digitos = (texto: unknown) => onlyDigits(String(texto ?? ''));

/** The customer's record from a form: what the form leaves out stays as it was. */
export function registro(id: number, dados: Cadastro): Json<Cliente> {
  // Without digits `cpf` stays an empty string, whereas `cnpj` and both phones turn into null
  // further down.
  const [cpf, cnpj] = [digitos(dados.cpf), digitos(dados.cnpj)];
  const [movel, fixo] = [digitos(dados.telefone_celular), digitos(dados.telefone_fixo)];
  // Both date fields derive from this one value and so agree; an empty or missing date makes both
  // null.
  const nascimento = dados.data_nascimento && dataEscrita(parseISO(dataIso(dados.data_nascimento)));
  const { nome = '', sobrenome = '' } = dados;
  // For `sexo` only undefined gets the default: an explicit null is kept, unlike in the fields
  // that use `??`.
  return {
    id,
    nome,
    sobrenome,
    nome_completo: `${nome} ${sobrenome}`.trim(),
    email: (dados.email ?? '').toLowerCase(),
    tipo_cliente: dados.tipo_cliente ?? TipoCliente.PESSOA_FISICA,
    cpf,
    cpf_formatado: cpf && applyMask(cpf, InputMasks.CPF),
    cnpj: cnpj || null,
    cnpj_formatado: cnpj ? applyMask(cnpj, InputMasks.CNPJ) : null,
    razao_social: dados.razao_social ?? null,
    nome_fantasia: dados.nome_fantasia ?? null,
    inscricao_estadual: dados.inscricao_estadual ?? null,
    sexo: dados.sexo === undefined ? SexoCliente.NAO_INFORMAR : dados.sexo,
    data_nascimento: nascimento ? dataIso(nascimento) : null,
    data_nascimento_formatada: nascimento || null,
    telefone_celular: movel || null,
    telefone_celular_formatado: movel ? applyMask(movel, InputMasks.CELULAR) : null,
    telefone_fixo: fixo || null,
    telefone_fixo_formatado: fixo ? applyMask(fixo, InputMasks.TELEFONE) : null,
    comunicacao_email: dados.comunicacao_email ?? false,
    comunicacao_sms: dados.comunicacao_sms ?? false,
    codigo: `AMIGO${id}`,
    url_codigo: '',
  };
}

/**
 * `mais` is spread last, so it can replace any field, even `cliente`. The lists and the set are
 * created anew on each call, so customers don't share them by default.
 */
export const novoCliente = (
  id: number,
  dados: Cadastro,
  senha: string,
  mais: Partial<ClienteGuardado> = {},
): ClienteGuardado => ({
  cliente: registro(id, dados),
  senha,
  filiais: [],
  enderecos: [],
  favoritos: [],
  avisos: [],
  cupons: [],
  descontosIndicacao: [],
  cartoes: [],
  notificacoes: [],
  termosAprovados: 0,
  telefoneValidado: false,
  agendas: new Set(),
  ...mais,
});

export function endereco(id: number, dados: Partial<Endereco>): Endereco {
  const { logradouro = '', numero = '', complemento = '', bairro = '', cidade = '' } = dados;
  const { sigla = '', titulo = '', referencia = '', principal = false } = dados;
  // Empty parts are dropped along with their commas: "Rua A", "10" and no complement give "Rua A,
  // 10".
  const rua = [logradouro, numero, complemento].filter(Boolean).join(', ');
  return {
    id,
    titulo,
    cep: digitos(dados.cep),
    logradouro,
    numero,
    complemento,
    bairro,
    cidade,
    sigla,
    referencia,
    principal,
    desativado: false,
    endereco_formatado: `${rua} - ${bairro}, ${cidade}/${sigla}`,
  };
}

/** By e-mail, CPF or CNPJ, with or without their signs. */
export const encontrar = ({ clientes }: State, usuario: string) =>
  clientes.find(
    ({ cliente }) =>
      cliente.email === usuario.trim().toLowerCase() ||
      (digitos(usuario) && [cliente.cpf, cliente.cnpj].includes(digitos(usuario))),
  );

/**
 * Without a birth date the answer is false, as it is from the eighteenth birthday on.
 */
export const menorDeIdade = ({ data_nascimento }: Json<Cliente>) =>
  !!data_nascimento && differenceInYears(new Date(), parseISO(data_nascimento)) < 18;
