/*
 * Names the two requests of the referral page, for the campaign and for the discounts, each with
 * its own success and failure. The requests carry no branch: the effects add it.
 */
import type { Failure } from '@core/failures/failure';
import type { CampanhaIndicacao, DescontoIndicacao } from '@core/records/cliente';
import { createAction, props } from '@ngrx/store';

/**
 * Both failures share this shape, so the reducer can treat them alike.
 */
const failure = props<{ error: Failure }>();

export const CampanhaIndicacaoActions = {
  getCampanhaIndicacao: createAction('[Convide Amigos - Page] get Campanha Indicacao'),
  getCampanhaIndicacaoSuccess: createAction(
    '[Convide Amigos - Page] get Campanha Indicacao Success',
    props<{ campanhaIndicacao: CampanhaIndicacao }>(),
  ),
  getCampanhaIndicacaoFailure: createAction(
    '[Convide Amigos - Page] get Campanha Indicacao Failure',
    failure,
  ),

  getDescontosIndicacao: createAction('[Convide Amigos - Page] get descontos Indicacao'),
  getDescontosIndicacaoSuccess: createAction(
    '[Convide Amigos - Page] get descontos Indicacao Success',
    props<{ cuponsDesconto: DescontoIndicacao[] }>(),
  ),
  getDescontosIndicacaoFailure: createAction(
    '[Convide Amigos - Page] get descontos Indicacao Failure',
    failure,
  ),
};
