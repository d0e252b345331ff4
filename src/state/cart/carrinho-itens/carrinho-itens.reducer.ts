import { describeFailure, semResposta } from '@core/failures/failure';
import type { CarrinhoItem, CarrinhoItemPayload } from '@core/records/carrinho';
import { createEntityAdapter, EntityState } from '@ngrx/entity';
import { createReducer, on } from '@ngrx/store';
import { keepIdentity } from '@state/base/keep-identity';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { CentroDistribuicaoActions } from '@state/context/centro-distribuicao/centro-distribuicao.actions';
import { CarrinhoActions } from '../carrinho/carrinho.actions';
import { getCarrinhoEmOutroCd } from '../carrinho/recusa';
import { Pedido, SelecaoCdActions } from '../selecao-cd/selecao-cd.actions';
import { CarrinhoItensActions as Actions } from './carrinho-itens.actions';
import { linhaDe } from './linhas';
import { mercadoria, MudancaDeItem } from './mudanca';

export const CARRINHO_ITENS_KEY = 'carrinho_itens';

export interface MudancaEmAndamento extends MudancaDeItem {
  /** A request for this product is on its way, perhaps with an older quantity. */
  enviando: boolean;
  /** The change waits for the customer's choice of a centre, or for the login. */
  guardada?: boolean;
  /** The cart is emptied after it: what was wished for before that is void. */
  anulada?: boolean;
}

export interface CarrinhoItensState extends EntityState<CarrinhoItem>, SliceState<null> {
  /**
   * The latest wish for each product that the back end has not answered. Kept apart from the lines,
   * which are the back end's, and laid over them on screen.
   */
  mudancas: Readonly<Record<string, MudancaEmAndamento>>;
  /** A request about the whole cart is on its way; those for single products wait for its end. */
  ocupado: boolean;
  /** The cart is to be deleted. What is pressed from now on belongs to the next one. */
  esvaziando: boolean;
  /** Refused for a cart at another centre; sent again once that cart is deleted. */
  itemPendenteCarrinho: (MudancaDeItem & { carrinhoId: number })[];
  /** The lines have to be read again: a change got no answer, or another cart is in use. */
  incerto: boolean;
  /** The cart may hold more than is known: until the lines are read again, what is pressed waits. */
  desatualizado: boolean;
}

const adapter = createEntityAdapter<CarrinhoItem>({ selectId: ({ item_id }) => item_id });
export const { selectAll: selectLinhas } = adapter.getSelectors();

const initialState: CarrinhoItensState = adapter.getInitialState({
  ...pending(null),
  mudancas: {},
  ocupado: false,
  esvaziando: false,
  itemPendenteCarrinho: [],
  incerto: false,
  desatualizado: false,
});

/** Ends the request for a product. What the customer has wished for meanwhile stays. */
function respondida(
  { mudancas }: CarrinhoItensState,
  payload: CarrinhoItemPayload,
): Pick<CarrinhoItensState, 'mudancas'> {
  const produto = mercadoria(payload);
  const { [produto]: mudanca, ...outras } = mudancas;
  return {
    mudancas:
      mudanca && mudanca.payload !== payload && !mudanca.anulada
        ? { ...outras, [produto]: { ...mudanca, enviando: false } }
        : outras,
  };
}

const semProduto = (
  pendentes: CarrinhoItensState['itemPendenteCarrinho'],
  payload: CarrinhoItemPayload,
) => pendentes.filter((pendente) => mercadoria(pendente.payload) !== mercadoria(payload));

/** Of the changes before an emptying only those that are on their way still matter. */
const anuladas = (mudancas: CarrinhoItensState['mudancas']) =>
  Object.fromEntries(
    Object.entries(mudancas)
      .filter(([, { enviando, guardada }]) => enviando || guardada)
      .map(([produto, mudanca]) => [produto, { ...mudanca, anulada: mudanca.enviando }]),
  );

/** "One more" than the customer saw becomes one more than there is now. */
function sobreAsLinhas(state: CarrinhoItensState, itens: CarrinhoItem[]) {
  if (!state.desatualizado) return state.mudancas;
  const antes = selectLinhas(state);
  return Object.fromEntries(
    Object.entries(state.mudancas).map(([produto, mudanca]) => {
      const { payload, enviando } = mudanca;
      if (enviando || !payload.quantidade) return [produto, mudanca];
      const vista = linhaDe(payload, antes)?.quantidade ?? 0;
      const atual = linhaDe(payload, itens)?.quantidade ?? 0;
      const quantidade = Math.max(0, payload.quantidade + atual - vista);
      return [produto, { ...mudanca, payload: { ...payload, quantidade } }];
    }),
  );
}

const isMudanca = (pedido: Pedido): pedido is ReturnType<typeof Actions.setItemCarrinho> =>
  pedido.type === Actions.setItemCarrinho.type;

const reducer = createReducer(
  initialState,
  on(Actions.getItensCarrinho, (state) => ({ ...state, ...loading })),
  on(Actions.getItensCarrinhoSuccess, (state, { itens }) => ({
    ...adapter.setAll(
      itens.map((item) => keepIdentity(state.entities[item.item_id], item)),
      state,
    ),
    ...loaded,
    mudancas: sobreAsLinhas(state, itens),
    incerto: false,
    desatualizado: false,
  })),
  on(Actions.desatualizaCarrinho, (state) => ({ ...state, desatualizado: true })),
  on(Actions.getItensCarrinhoFailure, (state, { error }) => ({
    ...state,
    ...failed(describeFailure(error)),
    incerto: semResposta(error),
    desatualizado: state.desatualizado && semResposta(error),
  })),

  on(Actions.setItemCarrinho, (state, { payload, exibirMensagemAdicionado, produto }) => {
    const id = mercadoria(payload);
    const enviando = state.mudancas[id]?.enviando ?? false;
    return {
      ...state,
      ...loading,
      mudancas: {
        ...state.mudancas,
        [id]: { payload, exibirMensagemAdicionado, produto, enviando },
      },
      itemPendenteCarrinho: semProduto(state.itemPendenteCarrinho, payload),
    };
  }),
  on(Actions.enviaItemCarrinho, (state, { payload }) => {
    const id = mercadoria(payload);
    const mudanca = { ...state.mudancas[id], enviando: true };
    return { ...state, mudancas: { ...state.mudancas, [id]: mudanca } };
  }),
  on(Actions.setItemCarrinhoSuccess, (state, { itens, payload }) => ({
    ...adapter.upsertMany(itens, state),
    ...respondida(state, payload),
    ...loaded,
    itemPendenteCarrinho: [],
  })),
  on(Actions.removeItemCarrinhoSuccess, (state, { itemId, payload }) => ({
    ...adapter.removeOne(itemId, state),
    ...respondida(state, payload),
    ...loaded,
  })),
  on(Actions.setItemCarrinhoFailure, Actions.removeItemCarrinhoFailure, (state, recusa) => {
    const { error, payload } = recusa;
    const outroCarrinho = getCarrinhoEmOutroCd(error);
    return {
      ...state,
      ...respondida(state, payload),
      ...failed(describeFailure(error)),
      itemPendenteCarrinho: outroCarrinho
        ? [
            ...semProduto(state.itemPendenteCarrinho, payload),
            {
              carrinhoId: outroCarrinho.carrinho_id,
              payload,
              exibirMensagemAdicionado: true,
              produto: state.mudancas[mercadoria(payload)]?.produto,
            },
          ]
        : state.itemPendenteCarrinho,
      incerto: state.incerto || semResposta(error),
    };
  }),
  /** Stays on screen meanwhile, so that the cards see it go when the customer gives it up. */
  on(SelecaoCdActions.guardar, (state, { pedido }) => {
    const id = isMudanca(pedido) && mercadoria(pedido.payload);
    if (!id || !state.mudancas[id]) return state;
    const mudanca = { ...state.mudancas[id], guardada: true };
    return { ...state, ...loaded, mudancas: { ...state.mudancas, [id]: mudanca } };
  }),
  on(SelecaoCdActions.desistir, (state) => ({
    ...state,
    mudancas: Object.fromEntries(
      Object.entries(state.mudancas).filter(([, { guardada }]) => !guardada),
    ),
  })),

  on(Actions.setItens, Actions.removeItemCarrinhoComItenAtualizados, (state, { itens }) => ({
    ...adapter.upsertMany(itens, state),
    ...loaded,
  })),
  on(Actions.ocupaCarrinho, (state) => ({ ...state, ...loading, ocupado: true })),
  on(Actions.setListaItensCarrinhoSuccess, Actions.incluiConjuntoSuccess, (state, { itens }) => ({
    ...adapter.upsertMany(itens, state),
    ...loaded,
    ocupado: false,
  })),
  on(Actions.setListaItensCarrinhoFailure, (state, { error }) => ({
    ...state,
    ocupado: false,
    incerto: state.incerto || semResposta(error),
    desatualizado: state.desatualizado || semResposta(error),
  })),

  on(
    Actions.resetItensCarrinho,
    CarrinhoActions.removeCarrinho,
    ({ mudancas, ocupado, esvaziando, itemPendenteCarrinho }) => ({
      ...initialState,
      mudancas,
      ocupado,
      esvaziando,
      itemPendenteCarrinho,
      incerto: true,
    }),
  ),
  on(CarrinhoActions.removeCarrinho, (state, { carrinhoId }) => {
    const itemPendenteCarrinho = state.itemPendenteCarrinho.filter(
      (pendente) => pendente.carrinhoId === carrinhoId,
    );
    return {
      ...state,
      esvaziando: true,
      itemPendenteCarrinho,
      // A cart that only stood in the way takes no wishes with it.
      mudancas: itemPendenteCarrinho.length ? state.mudancas : anuladas(state.mudancas),
    };
  }),
  on(
    CarrinhoActions.removeCarrinhoSuccess,
    CarrinhoActions.removeCarrinhoFailure,
    CarrinhoActions.conciliado,
    (state) => ({ ...state, ocupado: false, esvaziando: false, incerto: true }),
  ),
  /** The customer goes on with the cart that was in the way. */
  on(
    CarrinhoActions.manterCarrinhoClienteSuccess,
    CentroDistribuicaoActions.setCentroDistribuicaoDoCarrinhoSuccess,
    (state) => ({ ...state, itemPendenteCarrinho: [] }),
  ),
);

/** Taking out what is not in the cart needs no request. */
function semRemocoesVazias(state: CarrinhoItensState): CarrinhoItensState {
  const mudancas = Object.entries(state.mudancas);
  const validas = mudancas.filter(
    ([, { payload, enviando }]) =>
      payload.quantidade || enviando || linhaDe(payload, selectLinhas(state)),
  );
  if (validas.length === mudancas.length) return state;
  return { ...state, ...(!validas.length && loaded), mudancas: Object.fromEntries(validas) };
}

export const carrinhoItensReducer: typeof reducer = (state, action) =>
  semRemocoesVazias(reducer(state, action));
