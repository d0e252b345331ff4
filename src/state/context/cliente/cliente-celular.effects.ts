/*
 * Sends and checks SMS codes, both for validating a customer's mobile number and for logging in
 * without a password. A request action is paired with the current branch, goes to the API and
 * comes back as a success or failure action. A code sent, a login or a validation leads to a query
 * of the number's state, and that result may send the customer to the validation page. Refusals
 * from three of the flows meet in recusado$, which picks a toast or a dialog. The class keeps no
 * state of its own: what a later step needs, such as edicaoNumero, msg or redirectTo, travels
 * inside the actions.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { describeFailure, Failure, semResposta } from '@core/failures/failure';
import { texto } from '@core/html/texto';
import { navigateAfter } from '@core/navigation/navigation-settled';
import { takePlace } from '@core/navigation/take-place';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom, mapResponse } from '@ngrx/operators';
import { ClienteApiService } from '@services/store/cliente-api.service';
import { answer } from '@state/base/ask';
import { LostAnswers } from '@state/base/lost-answers';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { filter, map, merge, mergeMap, switchMap, take, tap } from 'rxjs';
import { FilialFacade } from '../filial/filial.facade';
import { ParametrosFacade } from '../parametros/parametros.facade';
import { ClienteActions } from './cliente.actions';
import { ClienteFacade } from './cliente.facade';
import { ConferenciaService } from './conferencia.service';
import { noLugarDoAnterior } from './no-lugar-do-anterior';

const { getClienteSuccess, getConsultaSMSSucess, validarOTPSuccess } = ClienteActions;
const { validarOTPFailure, validaPinLoginFailure, solicitaSMSLoginFailure } = ClienteActions;

/** Codes by SMS: they validate a mobile number, or log in in place of the password. */
@Service()
export class ClienteCelularEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(ClienteApiService);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly filialFacade = inject(FilialFacade);
  private readonly parametrosFacade = inject(ParametrosFacade);
  private readonly dialogService = inject(DialogService);
  private readonly messageService = inject(MessageService);
  private readonly router = inject(Router);
  /**
   * Supplies the query used after a login, so that it can be shared with the page the login leads
   * to; the other two cases call consultar for a fresh one.
   */
  private readonly conferencia = inject(ConferenciaService);
  private readonly lostAnswers = inject(LostAnswers);

  /**
   * The error is mapped inside the inner pipe. Handled outside mergeMap, the first failed request
   * would end the effect and later requests for a code would go unanswered.
   */
  readonly solicitaSMS$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ClienteActions.solicitaSMS),
      withLatestWhenReady(this.filialFacade.filial$),
      mergeMap(([{ numeroCelular, edicaoNumero }, filial]) =>
        this.api.solicitarSMS(filial.id, numeroCelular).pipe(
          mapResponse({
            // edicaoNumero is passed on because consultaSMS$ reads it from this action, and
            // exigirValidacao$ later decides by it.
            next: () => ClienteActions.solicitaSMSSucess({ edicaoNumero }),
            error: (error: Failure) => ClienteActions.solicitaSMSFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /** After each code, each login that asks for it, and each validation. */
  readonly consultaSMS$ = createEffect(() =>
    merge(
      this.actions$.pipe(
        ofType(ClienteActions.solicitaSMSSucess),
        map(({ edicaoNumero }) => ({ edicaoNumero, consulta$: this.consultar() })),
      ),
      this.actions$.pipe(
        ofType(getClienteSuccess),
        filter(({ requestConsultaSms, validarPin }) => requestConsultaSms && validarPin),
        concatLatestFrom(() => this.parametrosFacade.pinAtivo$),
        filter(([, pinAtivo]) => pinAtivo),
        // The page that the login leads to asks as well.
        map(() => ({ edicaoNumero: true, consulta$: this.conferencia.consultaSMS$ })),
      ),
      this.actions$.pipe(
        ofType(validarOTPSuccess),
        concatLatestFrom(() => [this.clienteFacade.isLogged$, this.parametrosFacade.pinAtivo$]),
        filter(([, logged, pinAtivo]) => logged && pinAtivo),
        map(() => ({ edicaoNumero: undefined, consulta$: this.consultar() })),
      ),
    ).pipe(
      mergeMap(({ edicaoNumero, consulta$ }) =>
        consulta$.pipe(
          mapResponse({
            // edicaoNumero is true after a login, undefined after a validation, and otherwise
            // whatever the request for the code carried. Only a true value lets exigirValidacao$
            // redirect.
            next: (consultaSMS) => getConsultaSMSSucess({ consultaSMS, edicaoNumero }),
            error: (error: Failure) => ClienteActions.getConsultaSMSFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * Redirects only when codes are on, the query was made with edicaoNumero, the number is not
   * validated, and the customer is not on a validation page already. The query string is cut off
   * first: /validar-telefone/minha-conta?redirectTo=perfil counts as a validation page, while
   * /login?redirectTo=/validar-telefone does not, since only /login is left to compare.
   */
  readonly exigirValidacao$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(getConsultaSMSSucess),
        concatLatestFrom(() => this.parametrosFacade.pinAtivo$),
        filter(
          ([{ consultaSMS, edicaoNumero }, pinAtivo]) =>
            pinAtivo &&
            !!edicaoNumero &&
            !consultaSMS.telefone_celular_validado &&
            !this.router.url.split('?')[0].includes('/validar-telefone'),
        ),
        tap(() =>
          navigateAfter(this.router, '/validar-telefone', { state: { editarNumero: true } }),
        ),
      ),
    { dispatch: false },
  );

  /**
   * The branch is taken once, so a later change of branch does not send the code again. A lost
   * answer does not tell whether the code was accepted, hence the second function given to settle:
   * it queries the number's state and yields the number if it is validated, or undefined if it is
   * not. A validated answer without a number yields an empty one.
   */
  readonly validarOTP$ = createEffect(() =>
    this.actions$.pipe(
      answer(ClienteActions.validarOTP, ({ code, msg, redirectTo }) =>
        this.filialFacade.filial$.pipe(
          take(1),
          switchMap(({ id }) =>
            this.lostAnswers.settle(`validar ${code}`, this.api.validarOTP(id, code), () =>
              this.api
                .consultaSolicitacaoSMS(id)
                .pipe(
                  map(({ telefone_celular_validado, telefone_celular = '' }) =>
                    telefone_celular_validado ? { telefone_celular } : undefined,
                  ),
                ),
            ),
          ),
          mapResponse({
            // Takes the number from the validation or from the follow-up query alike, since both
            // deliver the same shape.
            next: ({ telefone_celular }) =>
              validarOTPSuccess({ telefoneCelular: telefone_celular, msg, redirectTo }),
            error: (error: Failure) => validarOTPFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * Needs dispatch: false, because tap lets validarOTPSuccess through and dispatching it again
   * would loop without end. The promise is not awaited, so an open dialog does not hold up the
   * stream.
   */
  readonly validarOTPSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(validarOTPSuccess),
        tap(({ msg, redirectTo }) => void this.showSuccess(msg, redirectTo)),
      ),
    { dispatch: false },
  );

  /**
   * Success carries only the state of the request and no token; the login itself takes place in
   * validaPinLogin$ once the customer has typed the code.
   */
  readonly solicitaSMSLogin$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ClienteActions.solicitaSMSLogin),
      withLatestWhenReady(this.filialFacade.filial$),
      mergeMap(([{ numeroCelular, cpf }, filial]) =>
        this.api.solicitarSMSLogin(filial.id, numeroCelular, cpf).pipe(
          mapResponse({
            next: (consultaSMS) => ClienteActions.solicitaSMSLoginSucess({ consultaSMS }),
            error: (error: Failure) => solicitaSMSLoginFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /**
   * noLugarDoAnterior comes last in the outer pipe, so it receives the finished success or failure
   * action, just as in the login by password.
   */
  readonly validaPinLogin$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ClienteActions.validaPinLogin),
      withLatestWhenReady(this.filialFacade.filial$),
      mergeMap(([{ numeroCelular, cpf, codigo }, filial]) =>
        this.api.validarPinLogin(filial.id, codigo, numeroCelular, cpf).pipe(
          mapResponse({
            next: ({ token }) => ClienteActions.validaPinLoginSucess({ token }),
            error: (error: Failure) => validaPinLoginFailure({ error }),
          }),
        ),
      ),
      noLugarDoAnterior(),
    ),
  );

  /**
   * One place for three failures, with the order of the checks deciding. A failure without a
   * response gets a toast, even when it was a request for a login code. A refused login code gets
   * its own explanation, and the remaining refusals show the back end's text. A 500 without a body
   * thus ends in a toast, while a 400 without a body on the login request ends in a dialog.
   */
  readonly recusado$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(validarOTPFailure, validaPinLoginFailure, solicitaSMSLoginFailure),
        tap(({ type, error }) => {
          const reason = describeFailure(error);
          if (semResposta(error)) this.messageService.openErrorMessage(reason, 2);
          else if (type === solicitaSMSLoginFailure.type) void this.explainRefusedLogin(reason);
          else void this.showResult(reason, 'Tentar novamente');
        }),
      ),
    { dispatch: false },
  );

  /**
   * Nothing is sent until mergeMap in consultaSMS$ subscribes. Without take(1) the query would
   * stay open and repeat with each new branch.
   */
  private consultar() {
    return this.filialFacade.filial$.pipe(
      take(1),
      switchMap(({ id }) => this.api.consultaSolicitacaoSMS(id)),
    );
  }

  /**
   * An empty msg means neither dialog nor navigation, so a caller that wants the redirect must
   * pass a text. The navigation follows once the dialog has closed, whichever way it was answered,
   * and an empty or missing redirectTo leads to the start page.
   */
  private async showSuccess(msg: string, redirectTo?: string) {
    if (!msg) return;
    await this.showResult(msg, 'Acessar a Loja');
    await takePlace(this.router, redirectTo || '/');
  }

  /** Texts come in the form "Title! Sentence". */
  private async showResult(text: string, buttonConfirmText: string) {
    // A text without an exclamation mark becomes the title alone, and the default keeps the
    // subtitle from being undefined. Pieces after the second mark are dropped, and the space after
    // the first one stays in the subtitle.
    const [title, subTitle = ''] = text.split('!');
    await this.dialogService.perguntar({
      title,
      subTitle: texto`${subTitle}`,
      buttonConfirmText,
      showCloseButton: true,
    });
  }

  private async explainRefusedLogin(reason: string) {
    // Looks for the known reason anywhere inside the text, so extra words around it do no harm.
    // The first match wins, and a reason that is not listed falls back to NOT_VALIDATED.
    const explanation = REFUSED_LOGINS.find(([text]) => reason.includes(text)) ?? NOT_VALIDATED;
    const [, title, subTitle] = explanation;
    await this.dialogService.perguntar({
      title,
      subTitle,
      buttonConfirmText: 'Voltar para o login',
      showCloseButton: true,
    });
    // Runs after the dialog has closed, whether by the button or by the close control.
    await this.router.navigateByUrl('/login');
  }
}

/** The back end's reason, and what the customer reads. */
const REFUSED_LOGINS = [
  [
    'Telefone celular não cadastrado para este CPF',
    'Telefone celular não cadastrado!',
    'Para fazer o login com o número de celular é necessário cadastrá-lo. Por favor, entre no aplicativo utilizando seu CPF e Senha para cadastrar seu número de telefone.',
  ],
  [
    'Login por celular não permitido',
    'Login por celular não permitido!',
    'Para fazer o login com o número de celular é necessário que a loja ative. Por favor, aguarde até que está opção esteja ativa.',
  ],
];
/**
 * Has the same three slots as the entries above so that it can be destructured alike; only the
 * title and subtitle are read from it.
 */
const NOT_VALIDATED = [
  '',
  'Número de celular não validado!',
  'Para fazer o login com o número de celular é necessário validá-lo. Por favor, entre no aplicativo utilizando seu CPF e Senha para validar seu número de telefone.',
];
