import {
  HttpErrorResponse,
  HttpHandlerFn,
  HttpInterceptorFn,
  HttpRequest,
} from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { getErrorMessage } from '@core/failures/failure';
import { IsApp } from '@core/settings/tokens';
import { MessageService } from '@ui/message/message.service';
import { tap } from 'rxjs';
import { AppUpdateService } from '../phone/app-update.service';

const TEXTS: Partial<Record<number, string>> = {
  0: 'Erro de conexão à Internet. Favor tentar novamente.',
  400: 'A requisição não pode ser concluida.',
  401: 'Você deve estar logado para acessar.',
  403: 'Não permitido.',
  404: 'Não encontrado.',
  409: 'Existem dados conflitantes com esse registro.',
  422: 'Dados inválidos.',
  500: 'Erro interno do servidor.',
};

/** Tells the customer of each request that fails; the caller still receives the failure. */
@Service()
export class HttpErrorInterceptor {
  private readonly isApp = inject(IsApp);
  private readonly router = inject(Router);
  private readonly messageService = inject(MessageService);
  private readonly appUpdateService = inject(AppUpdateService);

  intercept(request: HttpRequest<unknown>, next: HttpHandlerFn) {
    return next(request).pipe(
      tap({ error: (failure: HttpErrorResponse) => this.errorHandler(failure) }),
    );
  }

  errorHandler(failure: HttpErrorResponse) {
    const { status, url } = failure;
    if (status === 404 && !this.isApp) {
      void this.router.navigateByUrl('/pagina-nao-encontrada');
      return;
    }
    if (status === 409 && url?.includes('https://ws.')) this.shouldDisplayVersao();
    if (this.shouldDisplayErrorMessage(failure)) {
      this.messageService.openErrorMessage(this.text(failure), 2);
    }
  }

  /** A bad request without a text of its own is for the caller to explain. */
  shouldDisplayErrorMessage({ status, error: body }: HttpErrorResponse) {
    return status !== 400 || typeof body === 'string' || !!body?.message;
  }

  /** The WS API refuses an app that has become too old by a conflict. */
  shouldDisplayVersao() {
    this.appUpdateService.openDialog();
  }

  private text({ status, error: body }: HttpErrorResponse) {
    const serverText = status === 500 ? '' : getErrorMessage(body);
    return serverText || TEXTS[status] || 'Erro desconhecido.';
  }
}

export const httpErrorInterceptor: HttpInterceptorFn = (request, next) =>
  inject(HttpErrorInterceptor).intercept(request, next);
