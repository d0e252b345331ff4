import { inject, Service } from '@angular/core';
import { semResposta } from '@core/failures/failure';
import { createFeatureSelector, createSelector, Store } from '@ngrx/store';
import { LoadStatus } from '@state/base/load-status';
import { CashbackActions } from './cashback.actions';
import { CASHBACK_KEY, CashbackState } from './cashback.reducer';

const getCashback = createFeatureSelector<CashbackState>(CASHBACK_KEY);

/** What the customer has saved up with past purchases. */
@Service()
export class CashbackFacade {
  private readonly store = inject(Store);

  readonly saldoCashback$ = this.read(({ saldoCashback }) => saldoCashback);
  /** As much as a purchase can use, once that is known. */
  readonly limite$ = this.read(({ saldoCashback, ultimaAtualizacao }) =>
    ultimaAtualizacao ? saldoCashback : Infinity,
  );
  readonly exibeCashback$ = this.read(({ exibeCashback }) => exibeCashback);
  readonly ultimaAtualizacaoSaldo$ = this.read(({ ultimaAtualizacao }) => ultimaAtualizacao);
  readonly saldoCashbackError$ = this.read(({ saldoError }) => saldoError);
  /** Nobody has asked yet. */
  readonly pendente$ = this.read(({ status }) => status === LoadStatus.PENDING);
  /** It is not known yet whether there is any. */
  readonly esperaSaldo$ = this.read(
    ({ ultimaAtualizacao, saldoError }) => !ultimaAtualizacao && !saldoError,
  );
  /** Nobody could say how much there is. */
  readonly faltaSaldo$ = this.read(
    ({ saldoError: erro }) => !!erro && typeof erro !== 'string' && semResposta(erro),
  );

  readonly extratoCashback$ = this.read(({ extrato }) => extrato);
  /** How many periods the statement covers; none while the first is awaited. */
  readonly periodosExtrato$ = this.read(({ periodos }) => periodos);
  readonly extratoCompleto$ = this.read(({ extratoCompleto }) => extratoCompleto);
  readonly extratoCashbackError$ = this.read(({ extratoError }) => extratoError);

  /** Settings of the branch. */
  readonly valorMinimo$ = this.read(({ valorMinimo }) => valorMinimo);
  readonly isAlterarSenhaAtivo$ = this.read(({ alterarSenhaAtivo }) => alterarSenhaAtivo);

  readonly loading$ = this.read(({ status }) => status === LoadStatus.LOADING);
  readonly loaded$ = this.read(
    ({ status }) => status === LoadStatus.SUCCESS || status === LoadStatus.ERROR,
  );

  getSaldoCashback() {
    this.store.dispatch(CashbackActions.getSaldoCashback());
  }

  /** Both dates as ISO texts. */
  getExtratoCashback(dataInicial: string, dataFinal: string) {
    this.store.dispatch(CashbackActions.getExtratoCashback({ dataInicial, dataFinal }));
  }

  /** Adds an older period to the statement. */
  carregarMaisExtratoCashback(dataInicial: string, dataFinal: string) {
    this.store.dispatch(CashbackActions.carregarMaisExtratoCashback({ dataInicial, dataFinal }));
  }

  alterarSenhaCashback(novaSenha: string) {
    this.store.dispatch(CashbackActions.alterarSenhaCashback({ novaSenha }));
  }

  private read<T>(value: (state: CashbackState) => T) {
    return this.store.select(createSelector(getCashback, value));
  }
}
