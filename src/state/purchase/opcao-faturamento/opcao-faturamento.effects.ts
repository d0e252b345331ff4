/*
 * Turns a request for the billing option, paired with the selected branch and centre, into an API
 * call and reports the outcome as a success or failure action. After the first request, a change
 * of branch or centre asks again by itself, and switchMap drops an answer that is still under way.
 */
import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { OpcaoFaturamentoApiService } from '@services/store/opcao-faturamento-api.service';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { combineLatest, switchMap } from 'rxjs';
import { OpcaoFaturamentoActions } from './opcao-faturamento.actions';

@Service()
export class OpcaoFaturamentoEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(OpcaoFaturamentoApiService);
  private readonly filialECd$ = inject(CdFacade).filialECdSelecionado$;

  /** Another centre may have other rules: it is asked too. */
  readonly getOpcaoFaturamento$ = createEffect(() =>
    combineLatest([
      this.actions$.pipe(ofType(OpcaoFaturamentoActions.getOpcaoFaturamento)),
      this.filialECd$,
    ]).pipe(
      switchMap(([, [filial, cd]]) =>
        this.api.getOpcaoFaturamento(filial.id, cd.id).pipe(
          mapResponse({
            next: ({ data }) => OpcaoFaturamentoActions.getOpcaoFaturamentoSuccess({ opcao: data }),
            // Handled within the inner stream, so a failed call doesn't end the effect and later
            // requests still get through.
            error: (error: Failure) =>
              OpcaoFaturamentoActions.getOpcaoFaturamentoFailure({ error }),
          }),
        ),
      ),
    ),
  );
}
