import { createAction, props } from '@ngrx/store';

/** An action that fills the cart: with a product, an order, a list, a recipe's ingredients. */
export interface Pedido {
  type: string;
  /** The customer has chosen a centre for it. */
  ignoreSelecionarCDValidation?: boolean;
}

export const SelecaoCdActions = {
  init: createAction('[SelecaoCd/Page] init state'),
  /** Lets the next requests into an empty cart without a choice of centre, or asks for it again. */
  permitirAtualizarCarrinho: createAction(
    '[SelecaoCd/Page] permitir atualizar carrinho de cliente',
    props<{ permitirAtualizarItemCarrinho: boolean }>(),
  ),
  /** Keeps a request until the customer has chosen a centre or logged in. */
  guardar: createAction(
    '[SelecaoCd/Page] guardar pedido',
    props<{ nome: string; pedido: Pedido }>(),
  ),
  /** The kept requests of these names go out again. */
  liberar: createAction('[SelecaoCd/Page] liberar pedidos', props<{ nomes: string[] }>()),
  /** The customer has left without a choice or a login: what was kept isn't wanted any more. */
  desistir: createAction('[SelecaoCd/Page] desistir dos pedidos'),
  redirecionarParaLogin: createAction('[SelecaoCd/Page] redirecionar usuário para login'),
};
