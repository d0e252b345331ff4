/*
 * Handles the customer's account: addresses, sign-up, personal data, login, passwords and codes by
 * SMS. Login has two ways that both end in a token: user name and password, or a code requested by
 * SMS and then validated. Sign-up and editing answer with the stored record, which passes through
 * `gravado` so that both give it in the same form.
 */
import { inject, Service } from '@angular/core';
import {
  type AddClienteRequest,
  type AlteracaoSenha,
  Cliente,
  type EditClienteRequest,
  Endereco,
  type LoginRequest,
  type NovoEndereco,
  type RecuperarSenhaRequest,
  type SolicitacaoPin,
} from '@core/records/cliente';
import type { Json } from '@core/records/comum';
import { complete, digits, NEEDED } from '@core/records/shape';
import { map } from 'rxjs';
import { ApiService } from '../clients/api.service';
import { withDates } from '../clients/dates';
import { aloud, quietly } from '../clients/http-error.interceptor';
import { path } from '../clients/path';
import { bearer } from '../clients/rest-client';
import { ClienteApiMessages } from './cliente-api-messages';

/** The record as the back end has taken it over. */
const gravado = (cliente: Json<Cliente>) =>
  withDates(complete<Json<Cliente>>(cliente, Cliente) ?? cliente, 'data_nascimento');

@Service()
export class ClienteApiService {
  private readonly api = inject(ApiService);

  /**
   * The provider recognises a login by the label that `login` passes as its first argument. If
   * that label changes, a refused login no longer gets its code.
   */
  constructor() {
    this.api.setMessages(new ClienteApiMessages());
  }

  /**
   * No branch in the address: these are the customer's addresses wherever they lie, while
   * `getEnderecosEntrega` asks for those of one branch.
   */
  getEnderecosCliente = () =>
    this.api.getData<Endereco[]>('getEnderecosCliente', '/loja/clientes/enderecos', [Endereco]);

  /** The addresses that the branch delivers to. */
  getEnderecosEntrega = (filialId: number) =>
    this.api.getData<Endereco[]>(
      'getEnderecosEntrega',
      this.api.filialUrl(filialId) + '/clientes/enderecos/getEnderecosEntrega',
      [Endereco],
    );

  addEnderecoCliente = (filialId: number, endereco: NovoEndereco) =>
    this.api.postData<Endereco>(
      'addEnderecoCliente',
      this.api.filialUrl(filialId) + '/clientes/enderecos/adicionar',
      endereco,
      Endereco,
    );

  /**
   * The id goes into the address and, as part of `endereco`, into the body too.
   */
  editEnderecoCliente = (_filialId: number, endereco: NovoEndereco & Pick<Endereco, 'id'>) =>
    this.api.postData<Endereco>(
      'editEnderecoCliente',
      path`/loja/clientes/enderecos/${endereco.id}`,
      endereco,
      Endereco,
    );

  /**
   * Reduces the answer to its `success` flag; callers see nothing else of it.
   */
  deleteEnderecoCliente = (enderecoId: number) =>
    this.api
      .delete('deleteEnderecoCliente', path`/loja/clientes/enderecos/${enderecoId}`)
      .pipe(map(({ success }) => success));

  /** Checks the data of a sign-up before its last step. */
  validarCliente = (request: AddClienteRequest, filialId: number) =>
    this.api
      .post(
        'validarCliente',
        this.api.filialUrl(filialId) + '/clientes/validar/pre-cadastro',
        request,
      )
      .pipe(map(({ errors }) => errors));

  /**
   * `cliente` and `token` are read from the answer itself, not from its `data`. The token is
   * passed on as it came; the record is completed and its date of birth converted.
   */
  addCliente = (request: AddClienteRequest, filialId: number) =>
    this.api
      .post<unknown, { cliente: Json<Cliente>; token: string }>(
        'addCliente',
        this.api.filialUrl(filialId) + '/clientes/add',
        request,
      )
      .pipe(
        quietly,
        map(({ cliente, token }) => ({ cliente: gravado(cliente), token })),
      );

  /**
   * Sends the changes and gives back the record from the answer, so callers can replace their copy
   * with what was stored instead of merging the request into it.
   */
  editDadosCliente = (request: EditClienteRequest) =>
    this.api
      .put<unknown, { cliente: Json<Cliente> }>(
        'editDadosCliente',
        '/loja/clientes/edit',
        '',
        request,
      )
      .pipe(map(({ cliente }) => gravado(cliente)));

  /**
   * The token is an argument, so the record can be read with one that a login has just returned.
   * The address has `cliente` in the singular, unlike `/loja/clientes/edit`.
   */
  getInformacoesCliente = (token: string) =>
    this.api.get<Cliente>('getInformacoesCliente', '/loja/cliente/index', Cliente, bearer(token));

  /** The answer is the customer's token. */
  login = (filialId: number, credenciais: LoginRequest) =>
    this.api
      .post<string>('login', this.api.filialUrl(filialId) + '/logar', credenciais, NEEDED)
      .pipe(quietly);

  /**
   * Works without a branch, whereas `recuperarSenha` names one in its address.
   */
  alterarSenha = (body: AlteracaoSenha) =>
    this.api.post('alterarSenha', '/loja/clientes/alterar-senha', body);

  recuperarSenha = (filialId: number, body: RecuperarSenhaRequest) =>
    this.api.post(
      'recuperarSenha',
      this.api.filialUrl(filialId) + '/clientes/recuperar-senha',
      body,
    );

  /** Asks for the account to be deleted. */
  solicitarExclusao = (filialId: number, observacao: string) =>
    this.api.post('solicitarExclusao', path`/loja/clientes/solicitacoes/filial/${filialId}`, {
      observacao,
    });

  cadastroIncompleto = () =>
    this.api
      .get<boolean>('cadastroIncompleto', '/loja/clientes/cadastro_incompleto', false)
      .pipe(aloud);

  buscarValidacaoPin = (filialId: number) =>
    this.api.getData<{ pin_ativo: boolean }>(
      'buscarValidacaoPin',
      this.api.filialUrl(filialId) + '/clientes/pin_ativo',
      { pin_ativo: false },
    );

  solicitarSMS = (filialId: number, telefoneCelular: string) =>
    this.api.post('solicitarSMS', this.api.filialUrl(filialId) + '/clientes/solicitar_sms_pin', {
      telefone_celular: telefoneCelular,
    });

  /**
   * First step of the login by SMS; `validarPinLogin` is the second and sends the same number and
   * CPF again. `solicitarSMS` sends the number alone.
   */
  solicitarSMSLogin = (filialId: number, telefoneCelular: string, cpf: string) =>
    this.api
      .postData<SolicitacaoPin>(
        'solicitarSMSLogin',
        this.api.filialUrl(filialId) + '/solicitar_pin_para_login',
        { cpf, telefone_celular: telefoneCelular },
        {},
      )
      .pipe(quietly);

  /**
   * Only reads the state of a request for a code; it doesn't ask for a new one.
   */
  consultaSolicitacaoSMS = (filialId: number) =>
    this.api
      .getData<SolicitacaoPin>(
        'consultaSolicitacaoSMS',
        this.api.filialUrl(filialId) + '/clientes/otp',
        {},
      )
      .pipe(aloud);

  /** `codigo` is what the customer received by SMS. */
  validarOTP = (filialId: number, codigo: string) =>
    this.api
      .postData<{ telefone_celular: string }>(
        'validarOTP',
        this.api.filialUrl(filialId) + '/clientes/otp/validar',
        { token: codigo },
        { telefone_celular: digits(11) },
      )
      .pipe(quietly);

  /**
   * All three texts have the same type, so the compiler won't notice if the number and the CPF are
   * swapped: the number comes first. The code travels as `codigo`, while `validarOTP` calls it
   * `token`; here `token` is what the answer returns.
   */
  validarPinLogin = (filialId: number, codigo: string, telefoneCelular: string, cpf: string) =>
    this.api
      .postData<{ token: string }>(
        'validarPinLogin',
        this.api.filialUrl(filialId) + '/validar_pin_para_login',
        { codigo, cpf, telefone_celular: telefoneCelular },
        { token: NEEDED },
      )
      .pipe(quietly);

  /** Withdraws the validation of a number that the customer gives up. */
  invalidarUsuarioOTP = (filialId: number, telefoneCelular: string) =>
    this.api
      .post('invalidarUsuarioOTP', this.api.filialUrl(filialId) + '/clientes/otp/invalidar', {
        telefone_celular: telefoneCelular,
      })
      .pipe(quietly);
}
