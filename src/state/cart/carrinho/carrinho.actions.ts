import type { Failure } from '@core/failures/failure';
import type { Carrinho, SituacaoCarrinhoSessao } from '@core/records/carrinho';
import type { CentroDistribuicao } from '@core/records/filial';
import { createAction, props } from '@ngrx/store';
import type { CarrinhoEmOutroCd } from './recusa';

const failure = props<{ error: Failure }>();

export const CarrinhoActions = {
  /** `enviaGa4` reports the cart's lines as added. */
  getCarrinho: createAction(
    '[Carrinho/Page] Busca Carrinho de cliente',
    props<{ enviaGa4: boolean }>(),
  ),
  getCarrinhoSuccess: createAction(
    '[Carrinho/API] Busca Carrinho de clienteSuccess',
    props<{ carrinho: Carrinho; enviaGa4?: boolean }>(),
  ),
  getCarrinhoFailure: createAction('[Carrinho/API] Busca Carrinho de cliente Failure', failure),
  /** The header and the lines. */
  getAllCarrinho: createAction(
    '[Carrinho/Carrinho Item] Busca Carrinho e Carrinho Item do Cliente',
  ),
  setCarrinho: createAction('[Carrinho/API] Set Carrinho', props<{ carrinho: Carrinho }>()),

  removeCarrinho: createAction(
    '[Carrinho/Page] Remove Carrinho de cliente',
    props<{ carrinhoId: number }>(),
  ),
  removeCarrinhoSuccess: createAction('[Carrinho/API] Remove Carrinho de clienteSuccess'),
  removeCarrinhoFailure: createAction('[Carrinho/API] Remove Carrinho de cliente Failure', failure),
  resetCarrinho: createAction('[Carrinho/API] limpar o Carrinho'),

  /** After a login: the carts of the visitor and of the customer. */
  situacaoCarrinhoSessaoClienteSuccess: createAction(
    '[Carrinho/API] Situacao Carrinho Sessao Cliente Success',
    props<{ situacao: SituacaoCarrinhoSessao; isLojaAutonoma: boolean }>(),
  ),
  situacaoCarrinhoSessaoClienteFailure: createAction(
    '[Carrinho/API] Situacao Carrinho Sessao Cliente Failure',
    failure,
  ),

  /** Keeps the cart that was filled before the login. */
  manterCarrinhoAnonimo: createAction(
    '[Carrinho/API] Manter Carrinho Anonimo',
    props<{ perguntou: boolean }>(),
  ),
  /** `perguntou`: the customer has chosen the cart. */
  manterCarrinhoAnonimoSuccess: createAction(
    '[Carrinho/API] Manter Carrinho Anonimo Success',
    props<{ pedidoCancelado: number | null; perguntou: boolean }>(),
  ),
  manterCarrinhoAnonimoFailure: createAction(
    '[Carrinho/API] Manter Carrinho Anonimo Failure',
    props<{ error: Failure; perguntou: boolean }>(),
  ),
  /** Keeps the cart that the customer had before. */
  manterCarrinhoCliente: createAction('[Carrinho/API] Manter Carrinho Cliente'),
  manterCarrinhoClienteSuccess: createAction(
    '[Carrinho/API] Manter Carrinho Cliente Success',
    props<{ cd: CentroDistribuicao }>(),
  ),
  manterCarrinhoClienteFailure: createAction(
    '[Carrinho/API] Manter Carrinho Cliente Failure',
    failure,
  ),
  /** One of the two is in use from now on. */
  conciliado: createAction('[Carrinho] Conciliado'),
  setCarrinhoOutroCD: createAction(
    '[Carrinho/API] Set Carrinho de outro CD',
    props<{ carrinho: CarrinhoEmOutroCd }>(),
  ),

  verificaItensDesativados: createAction('[Carrinho/API] Verifica Itens Desativados'),
  /** `message` tells what has left the cart. */
  verificaItensDesativadosSuccess: createAction(
    '[Carrinho/API] Verifica Itens Desativados Success',
    props<{ message: string | null }>(),
  ),
  verificaItensDesativadosFailure: createAction(
    '[Carrinho/API] Verifica Itens Desativados Failure',
    failure,
  ),
};
