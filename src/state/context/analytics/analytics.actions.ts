/*
 * Defines the NgRx actions that describe what a customer does, from viewing the cart to finishing
 * a purchase. Each is a plain event: it carries the records a listener needs, or nothing when the
 * event itself says enough. AnalyticsFacade creates and dispatches them, so a changed payload has
 * to change there too.
 */
import type { CarrinhoItem } from '@core/records/carrinho';
import type { Compra, CompraEmProcesso } from '@core/records/compra';
import type { Produto } from '@core/records/produto';
import { createAction, props } from '@ngrx/store';

/**
 * NgRx tells actions apart by their type string, so two entries must not share one.
 * `removerDoCarrinho` takes a list, which lets one action cover a single item as well as a whole
 * emptied cart.
 */
export const AnalyticsActions = {
  visualizaCarrinho: createAction('[Analytics] Consumidor Visualiza O Carrinho'),
  addToCarrinho: createAction(
    '[Analytics] Consumidor Adiciona Um Item Ao Carrinho',
    props<{ item: CarrinhoItem | Produto }>(),
  ),
  removerDoCarrinho: createAction(
    '[Analytics] Consumidor Remove Um Item, Um Produto Ou Limpa O Carrinho',
    props<{ itens: CarrinhoItem[] }>(),
  ),
  iniciarCheckout: createAction(
    '[Analytics] Consumidor Inicia O Processo De Finalização Da Compra',
  ),
  addEntregaInfo: createAction(
    '[Analytics] Consumidor Envia As Informações De Entrega',
    props<{ compra: CompraEmProcesso }>(),
  ),
  addPagamentoInfo: createAction(
    '[Analytics] Consumidor Envia As Informações De Pagamento',
    props<{ tipoPagamentoId: number; compraEmProcesso: CompraEmProcesso }>(),
  ),
  pagamento: createAction('[Analytics] Consumidor Finaliza a Compra', props<{ pedido: Compra }>()),
  addMinhaLista: createAction(
    '[Analytics] Consumidor Adiciona Algum Item Na Lista De Compras',
    props<{ product: Produto }>(),
  ),
  visualizarItem: createAction(
    '[Analytics] Consumidor Visualiza A Página Do Produto',
    props<{ product: Produto }>(),
  ),
  buscarItem: createAction(
    '[Analytics] Consumidor Pesquisa Um Produto',
    props<{ searchTerm: string }>(),
  ),
  cadastrar: createAction('[Analytics] Consumidor Cadastra No App Onmi'),
  login: createAction(' [Analytics] Consumidor Realiza O Login No App Omni'),
};
