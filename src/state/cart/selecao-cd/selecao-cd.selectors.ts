import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { CentroDistribuicaoSelectors } from '@state/context/centro-distribuicao/centro-distribuicao.selectors';
import { ClienteSelectors } from '@state/context/cliente/cliente.selectors';
import { PARAMETROS_KEY, ParametrosState } from '@state/context/parametros/parametros.reducer';
import { CarrinhoItensSelectors } from '../carrinho-itens/carrinho-itens.selectors';
import { LeituraCarrinho } from '../carrinho/carrinho.reducer';
import { CarrinhoSelectors } from '../carrinho/carrinho.selectors';
import type { Pedido } from './selecao-cd.actions';
import { SELECAO_CD_KEY, SelecaoCdState } from './selecao-cd.reducer';

/** What the customer has to do before a request may go out. */
type Impedimento = 'escolher cd' | 'entrar' | null;

type Porta = (pedido: Pedido) => Impedimento;

const getState = new BaseSelectors<SelecaoCdState>(SELECAO_CD_KEY).createFeatureSelector;
const getParametros = new BaseSelectors<ParametrosState>(PARAMETROS_KEY).getData();

/**
 * No request is changing the whole cart, and its lines are up to date; and of a customer, it has
 * been read since the login, or could not be.
 */
const isCarrinhoConhecido = createSelector(
  CarrinhoItensSelectors.isOcupado,
  CarrinhoItensSelectors.isDesatualizado,
  CarrinhoSelectors.getLeitura,
  ClienteSelectors.isLogged,
  (ocupado, desatualizado, leitura, isLogged) =>
    !ocupado &&
    !desatualizado &&
    (leitura === LeituraCarrinho.LIDO || (leitura === LeituraCarrinho.PENDENTE && !isLogged)),
);

/** A cart belongs to one centre: the customer chooses it before the first product goes in. */
const deveSelecionarCD = (
  carrinhoVazio: boolean,
  lojaAutonoma: boolean,
  isLogged: boolean,
  permitirCarrinhoAnonimo: boolean,
) => carrinhoVazio && !lojaAutonoma && (isLogged || !permitirCarrinhoAnonimo);

const permitirAtualizarItemCarrinho = createSelector(
  getState,
  (state) => state.permitirAtualizarItemCarrinho,
);

/**
 * Decides about requests; nothing until all that it takes is known. One selector, so that it never
 * sees one half of a change without the other.
 */
const getPorta = createSelector(
  CentroDistribuicaoSelectors.getCdSelecionado,
  getParametros,
  ClienteSelectors.isLogged,
  isCarrinhoConhecido,
  CarrinhoItensSelectors.isCarrinhoVazio,
  permitirAtualizarItemCarrinho,
  (cd, parametros, isLogged, conhecido, vazio, cdEscolhido): Porta | null => {
    const anonimo = parametros?.permitir_carrinho_anonimo;
    if (!cd || anonimo == null || !conhecido) return null;
    const escolher = !cdEscolhido && deveSelecionarCD(vazio, cd.loja_autonoma, isLogged, anonimo);
    return ({ ignoreSelecionarCDValidation }) => {
      if (escolher && !ignoreSelecionarCDValidation) return 'escolher cd';
      return isLogged || anonimo ? null : 'entrar';
    };
  },
);

const getGuardados = createSelector(getState, ({ guardados }) => Object.entries(guardados));

export const SelecaoCdSelectors = {
  permitirAtualizarItemCarrinho,
  getPorta,
  /** What the kept requests wait for. */
  getImpedimento: createSelector(getGuardados, getPorta, (guardados, porta): Impedimento => {
    const impedimentos = guardados.map(([, pedido]) => porta?.(pedido));
    return impedimentos.find((impedimento) => impedimento) ?? null;
  }),
  /** Kept requests that nothing holds back any more, by name. */
  getLiberados: createSelector(getGuardados, getPorta, (guardados, porta) =>
    guardados.filter(([, pedido]) => porta && !porta(pedido)),
  ),
};
