import type { Failure } from '@core/failures/failure';
import type {
  Carrinho,
  CarrinhoItem,
  CarrinhoItemPayload,
  CarrinhoVariosItensPayload,
} from '@core/records/carrinho';
import { createAction, props } from '@ngrx/store';
import type { MudancaDeItem } from './mudanca';

export const CarrinhoItensActions = {
  getItensCarrinho: createAction('[Carrinho/Page] Busca itens de carrinho de cliente'),
  /** The cart may have changed elsewhere: what is pressed counts once the lines have been read again. */
  desatualizaCarrinho: createAction('[Carrinho] desatualiza o carrinho de cliente'),
  getItensCarrinhoSuccess: createAction(
    '[Carrinho/API] Busca itens de carrinho de clienteSuccess',
    props<{ itens: CarrinhoItem[] }>(),
  ),
  getItensCarrinhoFailure: createAction(
    '[Carrinho/API] Busca itens de carrinho de cliente Failure',
    props<{ error: Failure }>(),
  ),

  /** What the customer wants of one product; quantity 0 takes it out. */
  setItemCarrinho: createAction(
    '[Carrinho/Page] atualiza item de carrinho de cliente',
    props<MudancaDeItem>(),
  ),
  /** The request for a change leaves. */
  enviaItemCarrinho: createAction(
    '[Carrinho/API] envia item de carrinho de cliente',
    props<{ payload: CarrinhoItemPayload }>(),
  ),
  /** `payload` is what was sent. */
  setItemCarrinhoSuccess: createAction(
    '[Carrinho/API] atualiza item de carrinho de clienteSuccess',
    props<{
      itens: CarrinhoItem[];
      payload: CarrinhoItemPayload;
      exibirMensagemAdicionado: boolean;
    }>(),
  ),
  setItemCarrinhoFailure: createAction(
    '[Carrinho/API] atualiza item de carrinho de cliente Failure',
    props<{ error: Failure; payload: CarrinhoItemPayload }>(),
  ),

  removeItemCarrinho: createAction(
    '[Carrinho/Page] remove item de carrinho de cliente',
    props<{ itemId: number }>(),
  ),
  removeItemCarrinhoSuccess: createAction(
    '[Carrinho/API] remove item de carrinho success',
    props<{ itemId: number; itens: CarrinhoItem[]; payload: CarrinhoItemPayload }>(),
  ),
  /** Lines that the removal of another has changed. */
  removeItemCarrinhoComItenAtualizados: createAction(
    '[Carrinho/API] remove item de carrinho com iten atualizados',
    props<{ itens: CarrinhoItem[] }>(),
  ),
  removeItemCarrinhoFailure: createAction(
    '[Carrinho/API] remove item de carrinho de cliente Failure',
    props<{ error: Failure; payload: CarrinhoItemPayload }>(),
  ),

  setListaItensCarrinho: createAction(
    '[Carrinho/Page] atualiza vários itens de carrinho de cliente',
    props<{
      payload: CarrinhoVariosItensPayload[];
      exibirMensagemAdicionado: boolean;
      buscaCarrinhoAposConclusao: boolean;
    }>(),
  ),
  setListaItensCarrinhoSuccess: createAction(
    '[Carrinho/API] atualiza vários itens de carrinho de clienteSuccess',
    props<{ carrinho: Carrinho; itens: CarrinhoItem[]; buscaCarrinhoAposConclusao: boolean }>(),
  ),
  setListaItensCarrinhoFailure: createAction(
    '[Carrinho/API] atualiza vários itens de carrinho de cliente Failure',
    props<{ error: Failure }>(),
  ),
  /** A whole order, list or recipe went in; these are its lines. */
  incluiConjuntoSuccess: createAction(
    '[Carrinho/API] inclui conjunto de itens Success',
    props<{ itens: CarrinhoItem[] }>(),
  ),
  /** A request about the whole cart leaves. */
  ocupaCarrinho: createAction('[Carrinho/API] ocupa o carrinho de cliente'),

  resetItensCarrinho: createAction('[Carrinho/API] resetItensCarrinho'),
  setItens: createAction('[Carrinho] Seta itens ao store', props<{ itens: CarrinhoItem[] }>()),
};
