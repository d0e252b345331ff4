import {
  HttpContextToken,
  HttpErrorResponse,
  HttpHandlerFn,
  HttpInterceptorFn,
  HttpRequest,
} from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { Plataforma } from '@core/enums';
import { describeFailure, Failure, semResposta } from '@core/failures/failure';
import { IsApp } from '@core/settings/tokens';
import { MessageService } from '@ui/message/message.service';
import { Observable, tap } from 'rxjs';
import { AppUpdateService } from '../phone/app-update.service';
import { PhonePlugins } from '../phone/phone-plugins';

/**
 * Whether the customer is told of a failure. With an `id`, a page whose address holds it is left;
 * `what` may have arrived although the answer is lost.
 */
type Mark = 'quietly' | 'aloud' | { id: number | string } | { what: string };

const marks = new WeakMap<Failure, Mark>();

const marking =
  (mark: Mark) =>
  <T>(answer$: Observable<T>) =>
    answer$.pipe(tap({ error: (failure: Failure) => void marks.set(failure, mark) }));

/*
 * Usually the customer is told when a change fails, but not when a read does: the page that reads
 * shows that itself, or does without. Operations that differ say so where they are defined, by one
 * of these operators behind the request.
 */

/** A change whose caller tells of every failure, or which the customer hasn't asked for. */
export const quietly = marking('quietly');

/** A read that the customer waits for, and whose caller shows no failure. */
export const aloud = marking('aloud');

/** Reads what the page's address names: where that is gone, the storefront's not-found page opens. */
export const namedByAddress = (id: number | string) => marking({ id });

/**
 * A change that can't be looked up afterwards: a lost answer is no invitation to send it again.
 * `what` begins in the middle of a sentence.
 */
export const mayHaveArrived = (what: string) => marking({ what });

const heldBack = new WeakMap<Failure, () => void>();

/** The customer isn't told of a failure that may turn out to be none, until `tellNow`. */
export const holdBack = (failure: Failure) => void heldBack.set(failure, () => undefined);

export function tellNow(failure: Failure) {
  const tell = heldBack.get(failure);
  heldBack.delete(failure);
  tell?.();
}

/** For the requests of a client whose service refuses an app that has become too old by a conflict. */
export const CHECKS_VERSION = new HttpContextToken(() => false);

/** Tells the customer of each failure once; the caller still receives it. */
@Service()
export class HttpErrorInterceptor {
  private readonly isApp = inject(IsApp);
  private readonly isPhone = inject(PhonePlugins).platform !== Plataforma.WEB;
  private readonly router = inject(Router);
  private readonly messageService = inject(MessageService);
  private readonly appUpdateService = inject(AppUpdateService);

  intercept(request: HttpRequest<unknown>, next: HttpHandlerFn) {
    return next(request).pipe(
      tap({
        error: (failure: HttpErrorResponse) => {
          const isTooOld = failure.status === 409 && request.context.get(CHECKS_VERSION);
          if (isTooOld) this.shouldDisplayVersao();
          // The dialog explains it; browsers have none.
          if (!isTooOld || !this.isPhone) this.errorHandler(failure, request.method);
        },
      }),
    );
  }

  /** The clients call it for answers that refuse with status 200. */
  errorHandler(failure: Failure, method?: string) {
    // By then the operation has put its own mark on the failure.
    queueMicrotask(() => {
      const tell = () => this.tell(failure, marks.get(failure) ?? this.usual(failure, method));
      if (heldBack.has(failure)) heldBack.set(failure, tell);
      else tell();
    });
  }

  shouldDisplayVersao() {
    this.appUpdateService.openDialog();
  }

  private tell(failure: Failure, mark: Mark) {
    if (mark === 'quietly') return;
    if (mark === 'aloud') this.messageService.openErrorMessage(describeFailure(failure), 2);
    else if ('what' in mark) this.tellOfLoss(failure, mark.what);
    else if (failure.status === 404 && !this.isApp) this.leave(mark.id);
  }

  private tellOfLoss(failure: Failure, what: string) {
    if (!semResposta(failure)) return this.tell(failure, 'aloud');
    this.messageService.openErrorMessage(`A loja não respondeu: ${what} pode ter chegado.`);
  }

  /** A login that has ended concerns the customer, whatever was read. */
  private usual({ status }: Failure, method?: string): Mark {
    const isRead = method === 'GET' && !(status === 401 && this.router.navigated);
    return isRead ? 'quietly' : 'aloud';
  }

  /** The customer may have gone elsewhere meanwhile, or the page may lie beneath another. */
  private leave(id: number | string) {
    const address = String(this.router.currentNavigation()?.extractedUrl ?? this.router.url);
    const pieces = address.split(/[/?#]/).filter(Boolean);
    if (!pieces.map(decodeURIComponent).includes(String(id))) return;
    void this.router.navigateByUrl('/pagina-nao-encontrada', { replaceUrl: true });
  }
}

export const httpErrorInterceptor: HttpInterceptorFn = (request, next) =>
  inject(HttpErrorInterceptor).intercept(request, next);
