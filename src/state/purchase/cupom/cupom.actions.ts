/*
 * Defines the events of two separate coupon reads and of the selection for a payment. Each read
 * has its own start, success and failure, so that one can run or fail without touching the other.
 * The selection events carry their coupons with them and need no answer.
 */
import type { Failure } from '@core/failures/failure';
import type { Cupom } from '@core/records/cliente';
import { createAction, props } from '@ngrx/store';

const failure = props<{ error: Failure }>();
/**
 * Both success actions share this payload, so `meusCupons` holds the whole list in one and just
 * the spendable coupons in the other.
 */
const cupons = props<{ meusCupons: Cupom[] }>();

export const CupomActions = {
  /** All of them, also those that are used or out of date. */
  getCupons: createAction('[Cupom/Page] Get Cupons'),
  getCuponsSuccess: createAction('[Cupom/Page] Load Cupom Success', cupons),
  getCuponsFailure: createAction('[Cupom/Page] Load Cupom Failure', failure),

  /** The coupons that can be spent now. */
  getCuponsDisponiveis: createAction('[CupomPagamento/Page] Get Cupons disponiveis'),
  getCuponsDisponiveisSuccess: createAction(
    '[CupomPagamento/Page] Get Cupons disponiveis Success',
    cupons,
  ),
  getCuponsDisponiveisFailure: createAction(
    '[CupomPagamento/Page] Get Cupons disponiveis Failure',
    failure,
  ),

  setCuponsSelecionados: createAction(
    '[CupomPagamento/Page] Set Cupons selecionados Success',
    props<{ selecionados: Cupom[] }>(),
  ),
  removerCupomSelecionado: createAction(
    '[CupomPagamento/Page] Remove cupom selecionado',
    props<{ cupom: Cupom }>(),
  ),
  resetCupons: createAction('[CupomPagamento/Page] Remove cupons'),
};
