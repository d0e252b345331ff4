import { inject, Service } from '@angular/core';
import type {
  AddClienteRequest,
  AlteracaoSenha,
  EditClienteRequest,
  LoginRequest,
  RecuperarSenhaRequest,
  RedefinirSenhaParams,
} from '@core/records/cliente';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { ClienteApiService } from '@services/store/cliente-api.service';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { RedefinirSenhaWsService } from '@services/ws/redefinir-senha-ws.service';
import {
  catchError,
  distinctUntilChanged,
  filter,
  firstValueFrom,
  map,
  Observable,
  of,
  switchMap,
  take,
} from 'rxjs';
import { FilialFacade } from '../filial/filial.facade';
import { ClienteActions } from './cliente.actions';
import { ClienteSelectors } from './cliente.selectors';

@Service()
export class ClienteFacade {
  private readonly store = inject(Store);
  private readonly api = inject(ClienteApiService);
  private readonly redefinirSenhaWs = inject(RedefinirSenhaWsService);
  private readonly clienteTokenService = inject(ClienteTokenService);
  private readonly filial$ = inject(FilialFacade).filial$;
  private readonly data = this.store.selectSignal(ClienteSelectors.getData());

  readonly loading$ = this.store.select(ClienteSelectors.isLoading());
  readonly error$ = this.store.select(ClienteSelectors.getError());
  /** Null for a visitor, and until the record has arrived. */
  readonly cliente$ = this.store.select(ClienteSelectors.getCliente);
  /** Who is there: null for a visitor, and when the record can't be read; undefined until then. */
  readonly quem$ = this.store
    .select(ClienteSelectors.getCarregado)
    .pipe(map((cliente) => (this.clienteTokenService.getToken() ? cliente : null)));
  /** Who is there, as soon as that is known. */
  readonly carregado$ = this.quem$.pipe(filter((cliente) => cliente !== undefined));
  /** There is a login, but nobody knows yet whose. */
  readonly isAusente$ = this.store.select(ClienteSelectors.createFeatureSelector).pipe(
    map(({ data }) => !data.cliente && !!this.clienteTokenService.getToken()),
    distinctUntilChanged(),
  );
  /** Nobody has logged in on this device: a customer whose record can't be read is no visitor. */
  readonly isVisitante$ = this.store.select(ClienteSelectors.createFeatureSelector).pipe(
    map(({ data }) => !data.token && !this.clienteTokenService.getToken()),
    distinctUntilChanged(),
  );
  readonly reconhecendo$ = this.store.select(ClienteSelectors.isReconhecendo);
  readonly isLogged$ = this.store.select(ClienteSelectors.isLogged);
  /** Course of the last code by SMS, once there is one. */
  readonly solicitacaoSMSEfetuada$ = this.store
    .select(ClienteSelectors.getSolicitacaoPin)
    .pipe(filter((solicitacao) => solicitacao !== null));
  readonly validarOTPSuccess$ = inject(Actions).pipe(ofType(ClienteActions.validarOTPSuccess));

  /** Goes on with the login that the device remembers, unless it is known already. */
  init() {
    const token = this.clienteTokenService.getToken();
    const { cliente, token: known } = this.data();
    if (token && !(cliente && token === known)) this.getCliente(token);
  }

  /** Another device may have changed the record. One that has yet to come is new enough. */
  relerCliente() {
    if (this.data().cliente) this.getCliente(this.clienteTokenService.getToken());
  }

  login(login: LoginRequest, redirectTo?: string, validarPin = false) {
    this.store.dispatch(ClienteActions.login({ login, redirectTo, validarPin }));
  }

  getCliente(token: string) {
    this.store.dispatch(ClienteActions.getClienteData({ token }));
  }

  logout(redirectTo?: string) {
    this.store.dispatch(ClienteActions.logout({ redirectTo }));
  }

  /** Whether another login is the same customer's. */
  isDoCliente(token: string): Promise<boolean> {
    return firstValueFrom(
      this.api.getInformacoesCliente(token).pipe(
        map(({ data }) => data.id === this.data().cliente?.id),
        catchError(() => of(false)),
      ),
    );
  }

  addCliente(addClienteRequest: AddClienteRequest) {
    this.store.dispatch(ClienteActions.addCliente({ addClienteRequest }));
  }

  editCliente(editClienteRequest: EditClienteRequest, urlToRedirect = 'minha-conta') {
    this.store.dispatch(ClienteActions.editCliente({ editClienteRequest, urlToRedirect }));
  }

  solicitarEnvioSMS(numeroCelular: string, edicaoNumero = false) {
    this.store.dispatch(ClienteActions.solicitaSMS({ numeroCelular, edicaoNumero }));
  }

  /** `msg` is said after the success, in the form "Title! Sentence". */
  validarOTP(code: string, msg: string, redirectTo?: string) {
    this.store.dispatch(ClienteActions.validarOTP({ code, msg, redirectTo }));
  }

  solicitaEnvioSMSLogin(numeroCelular: string, cpf: string) {
    this.store.dispatch(ClienteActions.solicitaSMSLogin({ numeroCelular, cpf }));
  }

  validarPin(numeroCelular: string, cpf: string, codigo: string) {
    this.store.dispatch(ClienteActions.validaPinLogin({ numeroCelular, cpf, codigo }));
  }

  /** The errors of a sign-up's data; none when they may be sent. */
  validarCliente(body: AddClienteRequest) {
    return this.forFilial((filialId) => this.api.validarCliente(body, filialId));
  }

  /** Checks a password by a login that changes nothing here. */
  validarSenha(filialId: number, login: LoginRequest) {
    return this.api.login(filialId, login);
  }

  alterarSenha(body: AlteracaoSenha) {
    return this.api.alterarSenha(body);
  }

  recuperarSenha(body: RecuperarSenhaRequest) {
    return this.forFilial((filialId) => this.api.recuperarSenha(filialId, body));
  }

  verificaChaveAcesso(chave: string) {
    return this.redefinirSenhaWs.verificaChaveAcesso(chave);
  }

  redefinirSenha(body: RedefinirSenhaParams, chave: string) {
    return this.redefinirSenhaWs.redefinirSenha(body, chave);
  }

  solicitarExclusao(observacao: string) {
    return this.forFilial((filialId) => this.api.solicitarExclusao(filialId, observacao));
  }

  cadastroIncompleto() {
    return this.api.cadastroIncompleto();
  }

  invalidarNumeroCelular(telefone: string) {
    return this.forFilial((filialId) => this.api.invalidarUsuarioOTP(filialId, telefone));
  }

  /** Once, for the branch in use, or for the first one to come. */
  private forFilial<T>(call: (filialId: number) => Observable<T>) {
    return this.filial$.pipe(
      take(1),
      switchMap(({ id }) => call(id)),
    );
  }
}
