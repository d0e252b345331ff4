/*
 * Builds the customer's, session's and telesales state in `TestBed` with the real interceptor and
 * effects, while HTTP goes to Angular's testing backend. Requests therefore wait until the test
 * answers them, by `answer` or through `pending`. Branch, dialogs, messages and navigation are
 * replaced by objects that the test gets back, to steer them or to look at their calls. Both
 * settings are fixed when `openShop` is called: one goes into the parameters, the other into the
 * environment.
 */
import { provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import type { Filial, ParametrosFilial } from '@core/records/filial';
import { ENVIRONMENT } from '@core/settings/environment';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { authInterceptor } from '@state/context/cliente/auth.interceptor';
import { ClienteCadastroEffects } from '@state/context/cliente/cliente-cadastro.effects';
import { ClienteCelularEffects } from '@state/context/cliente/cliente-celular.effects';
import { ClienteLoginEffects } from '@state/context/cliente/cliente-login.effects';
import { ClienteStoreModule } from '@state/context/cliente/cliente-store.module';
import { logoutMetaReducer } from '@state/context/cliente/logout.meta-reducer';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { SessaoStoreModule } from '@state/context/sessao/sessao-store.module';
import { TelevendasStoreModule } from '@state/context/televendas/televendas-store.module';
import { TelevendasEffects } from '@state/context/televendas/televendas.effects';
import { TermosUsoEffects } from '@state/context/termos-uso/termos-uso.effects';
import { DialogConfig, DialogService, Resposta } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { BehaviorSubject, map } from 'rxjs';

interface Settings {
  pinAtivo?: boolean;
  isApp?: boolean;
}

/** In the shop these come with the first action that needs them; a test finds them there. */
const LATE_EFFECTS = [
  ClienteLoginEffects,
  ClienteCadastroEffects,
  ClienteCelularEffects,
  TelevendasEffects,
  TermosUsoEffects,
];

/** The state of a shop whose branch has loaded, with the real requests and nobody who answers. */
export function openShop({ pinAtivo = false, isApp = false }: Settings = {}) {
  // Handed back to the test, which can change the branch with `filial.next({ id: 6 })`;
  // `filialId$` follows, since it is derived from the same subject.
  const filial = new BehaviorSubject<Pick<Filial, 'id'>>({ id: 5 });
  // By default a question ends as "fechou", so a test that needs another answer has to set it.
  const ask = vi.fn<(config: DialogConfig) => Promise<Resposta>>().mockResolvedValue('fechou');
  // Errors and successes arrive at this one mock, so checks go by the text.
  const toast = vi.fn();
  TestBed.configureTestingModule({
    imports: [SessaoStoreModule, ClienteStoreModule, TelevendasStoreModule],
    providers: [
      provideStore({}, { metaReducers: [logoutMetaReducer] }),
      provideEffects(LATE_EFFECTS),
      provideRouter([]),
      provideHttpClient(withInterceptors([authInterceptor])),
      provideHttpClientTesting(),
      { provide: ENVIRONMENT, useValue: { isApp, domainKey: 'loja', orgId: 1 } },
      {
        provide: FilialFacade,
        useValue: { filial$: filial, filialId$: filial.pipe(map(({ id }) => id)) },
      },
      { provide: DialogService, useValue: { perguntar: ask } },
      {
        provide: MessageService,
        useValue: { openErrorMessage: toast, openSuccessMessage: toast },
      },
    ],
  });
  const http = TestBed.inject(HttpTestingController);
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  // Set before the test gets its handles, so that the first action already finds the parameter.
  TestBed.inject(ParametrosFacade).setParametros({ pin_ativo: pinAtivo } as ParametrosFilial);

  return {
    ask,
    filial,
    navigate,
    toast,
    /** The requests to this path that wait for an answer, with what they carry. */
    pending: (path: string) => http.match(({ url }) => url.endsWith(path)),
    /** Answers all that wait at this path, and tells how many did. */
    answer(path: string, body: object | null = {}, status = 200) {
      // `match` takes the requests off the waiting list. What `pending` has returned is no longer
      // found here, and the test must flush it itself.
      const requests = http.match(({ url }) => url.endsWith(path));
      // Angular demands a status text with any status but 200, so the number serves as one.
      // Requests that an answer sets off are not among these; they need another call of `answer`.
      requests.forEach((request) => request.flush(body, { status, statusText: `${status}` }));
      return requests.length;
    },
  };
}
