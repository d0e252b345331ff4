/*
 * Defines the actions through which pages, effects and reducer talk about a list's items, and the
 * records they carry. A request is answered by its Success or Failure action;
 * editItemListaDeleteSuccess follows a success whose quantity is 0, and pedePagina marks the
 * moment a further page is really asked for.
 */
import type { SeletorDePeso } from '@core/enums';
import type { Failure } from '@core/failures/failure';
import type { Paginator } from '@core/records/comum';
import type { ListaItem } from '@core/records/lista';
import type { Produto } from '@core/records/produto';
import { createAction, props } from '@ngrx/store';

/** A product with what the list says of it. */
export type ProdutoDaLista = Produto & { quantidade: number };

/**
 * Quantity and measure come after the spread, so those of the list replace any that the product
 * itself carries.
 */
export const produtoDaLista = ({
  produto,
  quantidade,
  seletor_medida_id,
}: ListaItem): ProdutoDaLista => ({ ...produto, quantidade, seletor_medida_id });

/** A quantity that the customer wants; 0 takes the product out of the list. */
export interface AlteracaoNaLista {
  /**
   * The reducer keeps pending changes under this id alone, so a product has one at a time: a new
   * measure replaces a pending new quantity.
   */
  produto_id: number;
  quantidade: number;
  listaId: number;
  seletor_medida_id: SeletorDePeso;
  /** The customer is told once the list holds it. */
  showMessage: boolean;
}

/**
 * May span several pages of the back end: a list read again arrives as one, with the items of all
 * pages held and the paginator of the last.
 */
export interface Pagina {
  itens: ProdutoDaLista[];
  paginator: Paginator;
}

const failure = props<{ error: Failure }>();
const pagina = props<Pagina>();

/**
 * Success and failure of a change have to carry the same alteracao object that the store holds, as
 * the reducer compares by reference.
 */
export const ListaItensActions = {
  getItensLista: createAction(
    '[Lista Itens/Page] Get Intens Lista',
    props<{ listaId: number; departamentoId: number }>(),
  ),
  getItensListaSuccess: createAction('[ListaItens/API] Get Intens Lista Success', pagina),
  getItensListaFailure: createAction('[ListaItens/API] Get Intens Lista Failure', failure),
  resetItensMinhaLista: createAction('[Lista Itens/Page] Reset Itens Minha Lista'),

  /** Also when there is none: the end of the list may come into view at any time. */
  nextPage: createAction('[Lista Itens/Page] Proxima pagina Itens Minha Lista'),
  pedePagina: createAction('[ListaItens/API] Pede proxima pagina'),
  nextPageSuccess: createAction(
    '[Lista Itens/Page] Proxima pagina Itens Minha Lista Success',
    pagina,
  ),
  nextPageFailure: createAction('[ListaItens/API] Get Proxima pagina Itens Lista Failure', failure),

  editItemLista: createAction(
    '[ListaItens/API] editar item da lista',
    props<{ alteracao: AlteracaoNaLista }>(),
  ),
  editItemListaSuccess: createAction(
    '[ListaItens/API] editar item da lista success',
    props<{ alteracao: AlteracaoNaLista; produto: ProdutoDaLista }>(),
  ),
  editItemListaDeleteSuccess: createAction(
    '[ListaItens/API] deletar item da lista success',
    props<{ produto_id: number; listaId: number }>(),
  ),
  editItemListaFailure: createAction(
    '[ListaItens/API] editar item da lista failure',
    props<{ alteracao: AlteracaoNaLista; error: Failure }>(),
  ),

  addItensListaCarrinho: createAction(
    '[Lista/Page] Adicionar itens da lista no carrinho',
    props<{ listaId: number; ignoreSelecionarCDValidation?: boolean }>(),
  ),
  addItensListaCarrinhoSuccess: createAction(
    '[Lista/Page] Adicionar itens da lista no carrinho Success',
  ),
  addItensListaCarrinhoFailure: createAction(
    '[Lista/Page] Adicionar itens da lista no carrinho Failure',
    failure,
  ),
};
