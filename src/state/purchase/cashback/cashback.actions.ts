/*
 * Declares the messages for the balance, the statement, the password change and the configuration
 * of cashback. Balance, statement and password each have a request, a success and a failure, while
 * loading more of the statement has its own request and success but shares the statement's
 * failure. setCashbackConfigs stands alone and is sent when a branch has loaded.
 */
import type { Failure } from '@core/failures/failure';
import type { ExtratoCashbackLinha, SaldoCashback } from '@core/records/pagamento';
import { createAction, props } from '@ngrx/store';

/** ISO texts. */
interface Periodo {
  dataInicial: string;
  dataFinal: string;
}

/**
 * NgRx matches actions by their text, and these share one prefix, so the words after it must stay
 * distinct. A balance failure may carry a plain text instead of a Failure, so its readers have to
 * handle both.
 */
export const CashbackActions = {
  getSaldoCashback: createAction('[Cashback/API] Get Saldo Cashback'),
  getSaldoCashbackSuccess: createAction(
    '[Cashback/API] Get Saldo Cashback Success',
    props<{ saldo: SaldoCashback['saldo']; exibeCashback: boolean }>(),
  ),
  getSaldoCashbackFailure: createAction(
    '[Cashback/API] Get Saldo Cashback Failure',
    props<{ error: Failure | string }>(),
  ),
  getExtratoCashback: createAction('[Cashback/API] Get Extrato Cashback', props<Periodo>()),
  getExtratoCashbackSuccess: createAction(
    '[Cashback/API] Get Extrato Cashback Success',
    props<{ extrato: ExtratoCashbackLinha[] }>(),
  ),
  /** Also of older days. */
  getExtratoCashbackFailure: createAction(
    '[Cashback/API] Get Extrato Cashback Failure',
    props<{ error: Failure }>(),
  ),
  carregarMaisExtratoCashback: createAction(
    '[Cashback/API] Carregar Mais Extrato Cashback',
    props<Periodo>(),
  ),
  carregarMaisExtratoCashbackSuccess: createAction(
    '[Cashback/API] Carregar Mais Extrato Cashback Success',
    props<{ extrato: ExtratoCashbackLinha[] }>(),
  ),
  alterarSenhaCashback: createAction(
    '[Cashback/API] Alterar Senha Cashback',
    props<{ novaSenha: string }>(),
  ),
  alterarSenhaCashbackSuccess: createAction(
    '[Cashback/API] Alterar Senha Cashback Success',
    props<{ message: string }>(),
  ),
  alterarSenhaCashbackFailure: createAction(
    '[Cashback/API] Alterar Senha Cashback Failure',
    props<{ error: Failure }>(),
  ),
  setCashbackConfigs: createAction(
    '[Cashback/API] Seta configuracoes do cashback',
    props<{ isIdever: boolean }>(),
  ),
};
