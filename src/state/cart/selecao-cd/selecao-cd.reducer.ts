import { createReducer, on } from '@ngrx/store';
import { loaded, pending, SliceState } from '@state/base/load-status';
import { CentroDistribuicaoActions } from '@state/context/centro-distribuicao/centro-distribuicao.actions';
import { CarrinhoActions } from '../carrinho/carrinho.actions';
import { ENTRADAS } from '../carrinho/carrinho.reducer';
import { Pedido, SelecaoCdActions } from './selecao-cd.actions';

export const SELECAO_CD_KEY = 'selecao-cd';

export interface SelecaoCdState extends SliceState<null> {
  /** The centre of the cart that is being filled is settled. */
  permitirAtualizarItemCarrinho: boolean | null;
  /** Requests that wait for the customer, in the order in which they go out. */
  guardados: Readonly<Record<string, Pedido>>;
}

const initialState: SelecaoCdState = {
  ...pending(null),
  permitirAtualizarItemCarrinho: null,
  guardados: {},
};

const comCd = (pedido: Pedido): Pedido => ({ ...pedido, ignoreSelecionarCDValidation: true });

const permitir = (state: SelecaoCdState, permitirAtualizarItemCarrinho: boolean) => ({
  ...state,
  permitirAtualizarItemCarrinho,
});

export const selecaoCdReducer = createReducer(
  initialState,
  on(SelecaoCdActions.init, () => ({ ...initialState, ...loaded })),
  on(SelecaoCdActions.permitirAtualizarCarrinho, (state, { permitirAtualizarItemCarrinho }) =>
    permitir(state, permitirAtualizarItemCarrinho),
  ),
  // The centre may have been chosen before: then the login, which forgets it, asks for no other.
  on(SelecaoCdActions.guardar, (state, { nome, pedido }) => ({
    ...state,
    guardados: {
      ...state.guardados,
      [nome]: state.permitirAtualizarItemCarrinho ? comCd(pedido) : pedido,
    },
  })),
  on(SelecaoCdActions.desistir, (state) => ({ ...state, guardados: {} })),
  on(SelecaoCdActions.liberar, (state, { nomes }) => ({
    ...state,
    guardados: Object.fromEntries(
      Object.entries(state.guardados).filter(([nome]) => !nomes.includes(nome)),
    ),
  })),

  on(CentroDistribuicaoActions.confirmarCd, CentroDistribuicaoActions.migrarCdSuccess, (state) => ({
    ...permitir(state, true),
    guardados: Object.fromEntries(
      Object.entries(state.guardados).map(([nome, pedido]) => [nome, comCd(pedido)]),
    ),
  })),
  on(CarrinhoActions.getCarrinhoSuccess, (state, { carrinho }) =>
    permitir(state, carrinho.quantidade > 0),
  ),
  // The next cart may be another customer's, or begin at another centre.
  on(CarrinhoActions.removeCarrinho, ...ENTRADAS, (state) => permitir(state, false)),
);
