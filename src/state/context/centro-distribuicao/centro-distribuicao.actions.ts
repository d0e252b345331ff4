/*
 * Names what can happen to the distribution centres: listing those for pickup, reading one by its
 * id, choosing or confirming one, and moving the cart. Most requests have a success and a failure.
 * Choosing and confirming have neither, because they need no answer from the back end.
 */
import type { Failure } from '@core/failures/failure';
import type { CentroDistribuicao } from '@core/records/filial';
import { createAction, props } from '@ngrx/store';

/**
 * `getCdPorIdFailure` also carries the id that was asked for, because the effects try again only
 * for the branch's default centre. `confirmarCd` carries nothing: it means the centre already
 * selected. The cart's own action brings just an id, and its success the whole centre.
 */
export const CentroDistribuicaoActions = {
  getCdsRetirada: createAction('[CD/Page] Get CDs Retirada', props<{ cep?: string }>()),
  getCdsRetiradaSuccess: createAction(
    '[CD/API] Get CDs Retirada Success',
    props<{ cds: CentroDistribuicao[] }>(),
  ),
  getCdsRetiradaFailure: createAction(
    '[CD/API] Get CDs Retirada Failure',
    props<{ error: Failure }>(),
  ),

  migrarCd: createAction(
    '[Migrar CD] Migrar CD',
    props<{ cdAtualId: number; novoCd: CentroDistribuicao }>(),
  ),
  migrarCdSuccess: createAction(
    '[Migrar CD] Migrar CD Success',
    props<{ cd: CentroDistribuicao }>(),
  ),
  migrarCdFailure: createAction('[Migrar CD] Migrar CD Failure', props<{ error: Failure }>()),

  getCdPorId: createAction('[CD/Page] Get CD por id', props<{ cdId: number }>()),
  getCdPorIdSuccess: createAction(
    '[CD/API] Get CD por id Success',
    props<{ cd: CentroDistribuicao }>(),
  ),
  getCdPorIdFailure: createAction(
    '[CD/API] Get CD por id Failure',
    props<{ cdId: number; error: Failure }>(),
  ),

  setCentroDistribuicaoSelecionado: createAction(
    '[Carrinho/CD] Set Centro Distribuicao Selecionado',
    props<{ cd: CentroDistribuicao }>(),
  ),
  confirmarCd: createAction('[CD/Page] Confirmar Centro de Distribuicao'),
  validarCentroDistribuicaoAutonomo: createAction(
    '[CD/API] Validar Centro de Distribuicao Autônomo',
    props<{ cdId: number }>(),
  ),

  /** The back end keeps the customer's cart at another centre: that one is used. */
  setCentroDistribuicaoDoCarrinho: createAction(
    '[CD/API] Selecionar Centro de Distribuicao que possui carrinho',
    props<{ cdId: number }>(),
  ),
  setCentroDistribuicaoDoCarrinhoSuccess: createAction(
    '[CD/API] Selecionar Centro de Distribuicao que possui carrinho Success',
    props<{ cd: CentroDistribuicao }>(),
  ),
  setCentroDistribuicaoDoCarrinhoFailure: createAction(
    '[CD/API] Selecionar Centro de Distribuicao que possui carrinho Failure',
    props<{ error: Failure }>(),
  ),
};
