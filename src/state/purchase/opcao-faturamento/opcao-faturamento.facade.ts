/*
 * Offers the billing option to components as streams and turns their calls into actions. What it
 * reads comes from the slice under OPCAO_FATURAMENTO_KEY, except for the kind of customer, which
 * comes from the customer's own state. The facade requests nothing by itself:
 * getOpcaoFaturamento() has to be called first.
 */
import { inject, Service } from '@angular/core';
import { TipoCliente, type TipoFiscal } from '@core/enums';
import { createSelector, Store } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { map } from 'rxjs';
import { OpcaoFaturamentoActions } from './opcao-faturamento.actions';
import { OPCAO_FATURAMENTO_KEY, OpcaoFaturamentoState } from './opcao-faturamento.reducer';

const selectors = new BaseSelectors<OpcaoFaturamentoState>(OPCAO_FATURAMENTO_KEY);

/** Receipt or invoice. */
@Service()
export class OpcaoFaturamentoFacade {
  private readonly store = inject(Store);

  /** A company may choose; a person gets the usual document. */
  readonly isEmpresa$ = inject(ClienteFacade).cliente$.pipe(
    map((cliente) => cliente?.tipo_cliente === TipoCliente.PESSOA_JURIDICA),
  );
  readonly isLoaded$ = this.store.select(selectors.isLoaded());
  readonly hasError$ = this.store.select(selectors.hasError());
  /** What the branch offers. */
  readonly formaFaturamento$ = this.store.select(
    createSelector(selectors.getData(), (opcao) => opcao?.valorFormaFaturamento ?? null),
  );
  /**
   * Null until the branch has answered or something was picked. An answer that arrives later may
   * replace the pick.
   */
  readonly opcaoFaturamentoSelecionada$ = this.store.select(
    createSelector(
      selectors.createFeatureSelector,
      ({ opcaoFaturamentoSelecionada }) => opcaoFaturamentoSelecionada,
    ),
  );

  getOpcaoFaturamento() {
    this.store.dispatch(OpcaoFaturamentoActions.getOpcaoFaturamento());
  }

  /**
   * Stores the pick as given; it is weighed against the branch's rule when the next answer comes
   * in.
   */
  selectOpcaoFaturamento(opcaoFaturamentoSelecionada: TipoFiscal) {
    this.store.dispatch(
      OpcaoFaturamentoActions.selectOpcaoFaturamento({ opcaoFaturamentoSelecionada }),
    );
  }
}
