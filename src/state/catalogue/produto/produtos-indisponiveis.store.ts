/*
 * Sends requests to be told when a product is back and marks each product whose request succeeded.
 * Everything runs inside one cycle per customer: a departure clears the marks, cancels what is
 * open and starts listening afresh. Within a cycle the latest product is combined with the
 * selected centre, so a change of either sends a request.
 */
import { inject, Service } from '@angular/core';
import { describeFailure, Failure } from '@core/failures/failure';
import { tapResponse } from '@ngrx/operators';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { BaseComponentStore } from '@state/base/base-component-store';
import { LoadStatus } from '@state/base/load-status';
import { centroSelecionado } from '@state/context/centro-distribuicao/centro-selecionado';
import { saidaDoCliente } from '@state/context/cliente/quem-compra';
import { combineLatestWith, mergeMap, startWith, switchMap } from 'rxjs';

/** By product id: the customer has asked to be told when it is back. */
export type AviseMeEnviados = Readonly<Record<number, boolean>>;

@Service()
export class ProdutosIndisponiveisStore extends BaseComponentStore<{
  aviseMeEnviados: AviseMeEnviados;
}> {
  private readonly api = inject(ProdutoApiService);
  private readonly saida$ = saidaDoCliente();
  private readonly centro$ = centroSelecionado();

  readonly aviseMeEnviados$ = this.select(({ data }) => data.aviseMeEnviados);

  /** The latest request goes to each centre selected later, too, as long as the customer stays. */
  readonly sendAviseMeProdutoIndisponivel = this.effect<{ produtoId: number }>((chamadas$) =>
    this.saida$.pipe(
      startWith(null),
      switchMap(() => {
        // Runs at the start too, because of the startWith, and then on each departure, so no
        // customer sees the marks of the one before.
        this.patchState({ data: { aviseMeEnviados: {} } });
        // Subscribing to the calls again loses the earlier product, since the effect's source
        // doesn't replay; the next customer's centre therefore can't send it.
        return chamadas$.pipe(
          combineLatestWith(this.centro$),
          mergeMap(([{ produtoId }, centro]) => {
            this.updateStatus(LoadStatus.LOADING);
            // mergeMap lets requests for several products run side by side. The error is handled
            // inside the inner request, so one failure doesn't end the effect.
            return this.api.aviseMeProdutoIndisponivel(...centro, produtoId).pipe(
              tapResponse({
                next: () => this.marcar(produtoId),
                error: (failure: Failure) => this.updateError(describeFailure(failure)),
              }),
            );
          }),
        );
      }),
    ),
  );

  constructor() {
    super({ aviseMeEnviados: {} });
  }

  private marcar(produtoId: number) {
    // Builds on the current marks, so answers may come in any order: { 1: true } and an answer for
    // 2 give both.
    this.setState(({ data }) => ({
      error: null,
      data: { aviseMeEnviados: { ...data.aviseMeEnviados, [produtoId]: true } },
      status: LoadStatus.SUCCESS,
    }));
  }
}
