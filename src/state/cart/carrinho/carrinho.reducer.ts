import { describeFailure } from '@core/failures/failure';
import type { Carrinho, CarrinhoItem } from '@core/records/carrinho';
import { createReducer, on } from '@ngrx/store';
import { keepIdentity } from '@state/base/keep-identity';
import { failed, loaded, loading, LoadStatus, pending, SliceState } from '@state/base/load-status';
import { CentroDistribuicaoActions } from '@state/context/centro-distribuicao/centro-distribuicao.actions';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { CarrinhoActions as Actions } from './carrinho.actions';
import { CarrinhoEmOutroCd, getCarrinhoEmOutroCd } from './recusa';

export const CARRINHO_KEY = 'carrinho';

/** What is known of the cart of whoever uses the shop. */
export const LeituraCarrinho = {
  PENDENTE: 'pendente',
  /** After a login there may be two carts: until one is settled for, neither is read. */
  CONCILIANDO: 'conciliando',
  /** Or it could not be had. */
  LIDO: 'lido',
} as const;
export type LeituraCarrinho = (typeof LeituraCarrinho)[keyof typeof LeituraCarrinho];

export interface CarrinhoState extends SliceState<Carrinho | null> {
  /** Lines that the customer has to decide about. */
  itensCarrinhoAntigo: CarrinhoItem[] | null;
  carrinhoEmOutroCD: CarrinhoEmOutroCd | null;
  leitura: LeituraCarrinho;
  /** The cart in use is a known customer's: their record read once more changes nothing. */
  doCliente: boolean;
  /** Where the last login leads: who has to decide about a cart first goes on there. */
  destino: string | null;
}

const initialState: CarrinhoState = {
  ...pending(null),
  itensCarrinhoAntigo: null,
  carrinhoEmOutroCD: null,
  leitura: LeituraCarrinho.PENDENTE,
  doCliente: false,
  destino: null,
};

/**
 * The logins of this tab. From them on requests carry a customer's token, and the back end answers
 * for another cart.
 */
export const ENTRADAS = [
  ClienteActions.loginSuccess,
  ClienteActions.validaPinLoginSucess,
  ClienteActions.addClienteSuccess,
] as const;

const lido = ({ leitura, doCliente }: CarrinhoState) => ({
  leitura: leitura === LeituraCarrinho.CONCILIANDO ? leitura : LeituraCarrinho.LIDO,
  doCliente,
});
const semOutroCarrinho = { itensCarrinhoAntigo: null, carrinhoEmOutroCD: null };
const comOutroCarrinho = (carrinhoEmOutroCD: CarrinhoEmOutroCd | null) => ({
  carrinhoEmOutroCD,
  itensCarrinhoAntigo: carrinhoEmOutroCD?.itens ?? null,
});

export const carrinhoReducer = createReducer(
  initialState,
  on(Actions.getCarrinho, Actions.removeCarrinho, Actions.verificaItensDesativados, (state) => ({
    ...state,
    ...loading,
  })),
  on(Actions.getCarrinhoSuccess, Actions.setCarrinho, (state, { carrinho }) => ({
    ...state,
    ...lido(state),
    data: keepIdentity(state.data, carrinho),
    destino: null,
    ...loaded,
  })),
  on(Actions.getCarrinhoFailure, (state, { error }) => ({
    ...state,
    ...lido(state),
    ...comOutroCarrinho(getCarrinhoEmOutroCd(error)),
    ...failed(describeFailure(error)),
  })),
  on(Actions.setCarrinhoOutroCD, (state, { carrinho }) => ({
    ...state,
    ...comOutroCarrinho(carrinho),
    status: LoadStatus.ERROR,
  })),
  on(Actions.removeCarrinhoSuccess, Actions.resetCarrinho, (state) => ({
    ...initialState,
    ...lido(state),
  })),
  on(
    Actions.removeCarrinhoFailure,
    Actions.verificaItensDesativadosFailure,
    (state, { error }) => ({ ...state, ...failed(describeFailure(error)) }),
  ),
  on(Actions.verificaItensDesativadosSuccess, (state) => ({ ...state, ...loaded })),

  on(...ENTRADAS, (state, entrada) => ({
    ...state,
    leitura: LeituraCarrinho.CONCILIANDO,
    destino: ('redirectTo' in entrada && entrada.redirectTo) || null,
  })),
  on(ClienteActions.getClienteData, (state) =>
    state.doCliente ? state : { ...state, leitura: LeituraCarrinho.CONCILIANDO },
  ),
  on(ClienteActions.getClienteSuccess, (state) => ({ ...state, doCliente: true })),
  on(Actions.situacaoCarrinhoSessaoClienteSuccess, (state, { situacao }) => ({
    ...state,
    itensCarrinhoAntigo: situacao.itensCarrinhoAntigo,
    carrinhoEmOutroCD: null,
    ...loaded,
  })),
  on(Actions.manterCarrinhoAnonimoSuccess, Actions.manterCarrinhoClienteSuccess, (state) => ({
    ...state,
    ...semOutroCarrinho,
    ...loaded,
  })),
  on(Actions.conciliado, (state) => ({ ...state, leitura: LeituraCarrinho.PENDENTE })),
  on(
    CentroDistribuicaoActions.migrarCdSuccess,
    CentroDistribuicaoActions.setCentroDistribuicaoDoCarrinhoSuccess,
    (state) => ({ ...state, ...semOutroCarrinho }),
  ),
  // The cart that is kept there has yet to be read.
  on(CentroDistribuicaoActions.setCentroDistribuicaoDoCarrinhoSuccess, (state) =>
    state.leitura === LeituraCarrinho.LIDO
      ? { ...state, leitura: LeituraCarrinho.PENDENTE }
      : state,
  ),
);
