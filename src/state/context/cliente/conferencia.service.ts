import { inject, Service } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { ClienteApiService } from '@services/store/cliente-api.service';
import { identity, map, Observable, of, ReplaySubject, share, switchMap, take, tap } from 'rxjs';
import { FilialFacade } from '../filial/filial.facade';
import { ParametrosFacade } from '../parametros/parametros.facade';
import { ClienteActions } from './cliente.actions';

/**
 * What a customer needs for the checkout. Once it is known to be there, nobody waits for the answer
 * again until the customer or the mobile number changes.
 */
@Service()
export class ConferenciaService {
  private readonly api = inject(ClienteApiService);
  private readonly filial$ = inject(FilialFacade).filial$;
  private readonly mudou$ = inject(Actions).pipe(
    ofType(
      ClienteActions.logoutSuccess,
      ClienteActions.editClienteSuccess,
      ClienteActions.validarOTPSuccess,
    ),
  );

  readonly cadastroCompleto$ = this.umaVez(
    this.api.cadastroIncompleto().pipe(map(({ data }) => !data)),
    identity,
  );
  readonly consultaSMS$ = this.umaVez(
    this.filial$.pipe(
      take(1),
      switchMap(({ id }) => this.api.consultaSolicitacaoSMS(id)),
    ),
    ({ telefone_celular_validado }) => telefone_celular_validado,
  );
  /** Or needn't be validated. */
  readonly telefoneValidado$ = inject(ParametrosFacade).pinAtivo$.pipe(
    take(1),
    switchMap((pinAtivo) =>
      pinAtivo
        ? this.consultaSMS$.pipe(map(({ telefone_celular_validado: validado }) => validado))
        : of(true),
    ),
  );

  /** Whoever asks meanwhile shares the answer; a no and a failure are asked again. */
  private umaVez<T>(pergunta$: Observable<T>, diz: (resposta: T) => boolean) {
    let isSim = false;
    return pergunta$.pipe(
      tap((resposta) => (isSim = diz(resposta))),
      share({
        connector: () => new ReplaySubject(1),
        resetOnRefCountZero: false,
        resetOnComplete: () => (isSim ? this.mudou$ : of(null)),
      }),
    );
  }
}
