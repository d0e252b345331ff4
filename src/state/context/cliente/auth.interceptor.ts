/*
 * Adds the session id and an authorization to each request, and deals with the 401s that come
 * back. A request sent with the store's token is repeated after a new store login, which all
 * refused requests share. A request sent with the customer's token ends the login, or opens a
 * dialog when the attempts at online payment are used up. The tokens are read before sending and
 * kept until the answer, because the stored ones may have changed by then. The login under way and
 * the open dialog are state that all requests share.
 */
import {
  HttpErrorResponse,
  HttpEvent,
  HttpHandlerFn,
  HttpInterceptorFn,
  HttpRequest,
} from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { describeFailure } from '@core/failures/failure';
import { texto } from '@core/html/texto';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { LinkInternoUtils } from '@core/navigation/link-interno-utils';
import type { ApiResponse } from '@core/records/comum';
import { EnvironmentService } from '@core/settings/environment.service';
import { quietly } from '@services/clients/http-error.interceptor';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { LojaApiService } from '@services/store/loja-api.service';
import { LojaTokenService } from '@services/store/loja-token.service';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import {
  catchError,
  defer,
  finalize,
  map,
  Observable,
  of,
  shareReplay,
  switchMap,
  tap,
  throwError,
} from 'rxjs';
import { SessaoService } from '../sessao/sessao.service';
import { ClienteFacade } from './cliente.facade';

/** Calls whose 401 says nothing about the token that the request carried. */
const LOGIN_OR_LOGOUT = /\/(auth\/loja\/login|logar|validar_pin_para_login|clientes\/logout)$/;

/**
 * Looked for within the message, so text before it does no harm: 'Limite atingido. Por favor, …'
 * matches. With another wording the refusal would end in a plain logout.
 */
const TENTATIVAS_ESGOTADAS =
  'Por favor, utilize uma forma de pagamento na entrega ou entre em contato com o nosso atendimento.';

/**
 * Hands each request to the injected service, which holds the state that requests must share.
 */
export const authInterceptor: HttpInterceptorFn = (request, next) =>
  inject(AuthInterceptor).intercept(request, next);

/** Says with every request who asks, and acts when the services no longer accept that. */
@Service()
export class AuthInterceptor {
  private readonly environmentService = inject(EnvironmentService);
  private readonly lojaApi = inject(LojaApiService);
  private readonly lojaTokenService = inject(LojaTokenService);
  private readonly clienteTokenService = inject(ClienteTokenService);
  private readonly sessaoService = inject(SessaoService);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly dialogService = inject(DialogService);
  private readonly messageService = inject(MessageService);
  private readonly layoutUtils = inject(LayoutUtilsService);

  /**
   * True from the question until its answer, so that several refusals open one dialog.
   */
  private dialogShown = false;
  /**
   * The store login under way; undefined when there is none.
   */
  private renewal$?: Observable<string>;

  intercept(request: HttpRequest<unknown>, next: HttpHandlerFn): Observable<HttpEvent<unknown>> {
    const clienteToken = this.clienteTokenService.getToken();
    const lojaToken = this.lojaTokenService.getToken();
    // A header set by the caller wins. An empty customer token counts as none, hence `||`: '' and
    // 'loja' give 'Bearer loja'.
    const authorization =
      request.headers.get('Authorization') ?? `Bearer ${clienteToken || lojaToken}`;
    const sent = request.clone({
      setHeaders: { 'sessao-id': this.sessaoService.getSessaoId(), Authorization: authorization },
    });
    // Only a request that went out with the store's token may be repeated with a new one; a
    // caller's own header must not be replaced.
    const asLoja = !clienteToken && !request.headers.has('Authorization');

    return next(sent).pipe(
      catchError((failure: HttpErrorResponse) => {
        if (failure.status === 401 && !LOGIN_OR_LOGOUT.test(request.url)) {
          if (asLoja) return this.repeat(sent, next, lojaToken, failure);
          return this.handleRefusedCliente(authorization, failure);
        }
        return throwError(() => failure);
      }),
    );
  }

  private repeat(
    request: HttpRequest<unknown>,
    next: HttpHandlerFn,
    refused: string,
    failure: HttpErrorResponse,
  ) {
    // `catchError` comes before `switchMap`, so it covers the login alone: if that fails, the
    // caller gets the first refusal. The repeated request goes straight to `next`, so a second 401
    // is handed on and can't start a loop.
    return this.renewLojaToken(refused).pipe(
      catchError(() => throwError(() => failure)),
      switchMap((token) =>
        next(request.clone({ setHeaders: { Authorization: `Bearer ${token}` } })),
      ),
    );
  }

  /** One login for all requests that were refused. */
  private renewLojaToken(refused: string): Observable<string> {
    // Another request may have renewed the token meanwhile: refused 'velho', stored 'novo', so
    // 'novo' is used without a login. An empty token means that a login is under way or has
    // failed.
    const current = this.lojaTokenService.getToken();
    if (current && current !== refused) return of(current);
    // The refused token is cleared before the login, so the login request doesn't carry it.
    // `finalize` sits before `shareReplay` and so runs when the login itself ends, well or badly;
    // the next refusal can then start a new one.
    this.renewal$ ??= defer(() => {
      this.lojaTokenService.setToken('');
      return this.lojaApi.getInitialJWT(this.environmentService.getDomainKey() ?? '');
    }).pipe(
      map(({ data }) => data ?? ''),
      tap((token) => this.lojaTokenService.setToken(token)),
      finalize(() => (this.renewal$ = undefined)),
      shareReplay(1),
    );
    return this.renewal$;
  }

  /** Answers to the token of an earlier login, or to an operator's, end no login. */
  private handleRefusedCliente(authorization: string, failure: HttpErrorResponse) {
    const failure$ = throwError(() => failure);
    const token = this.clienteTokenService.getToken();
    // After a logout there is no token, so further refusals of the same login stop here.
    if (!token || authorization !== `Bearer ${token}`) return failure$;
    const message = (failure.error as Partial<ApiResponse> | null)?.message;
    if (message?.includes(TENTATIVAS_ESGOTADAS)) {
      // Not awaited: the caller gets the refusal at once, while the dialog is still open.
      void this.offerOtherPayment(message);
      return failure$.pipe(quietly);
    }
    this.clienteFacade.logout();
    // Whoever has asked hears nothing after a logout, and can't tell the customer.
    this.messageService.openErrorMessage(describeFailure(failure), 2);
    return failure$;
  }

  private async offerOtherPayment(message: string) {
    if (this.dialogShown) return;
    // Set before the first `await`; otherwise refusals arriving together would each open a dialog.
    this.dialogShown = true;
    const answer = await this.dialogService.perguntar({
      title: 'Você excedeu o limite de tentativas para pagamento online',
      subTitle: texto`${message}`,
      buttonConfirmText: 'Pagar na entrega',
      buttonCancelText: 'Contatar suporte',
    });
    this.dialogShown = false;
    // Closing the dialog without a choice gives neither answer, and the customer stays logged in.
    if (answer === 'sim') this.clienteFacade.logout('/login');
    if (answer === 'nao') this.clienteFacade.logout(this.contatoUrl());
  }

  private contatoUrl() {
    return LinkInternoUtils.getLinkInterno('pag_fale_conosco', this.layoutUtils.isDesktop());
  }
}
