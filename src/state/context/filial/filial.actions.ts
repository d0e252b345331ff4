import type { Failure } from '@core/failures/failure';
import type { ContextoFilial, FilialScript } from '@core/records/filial';
import { createAction, props } from '@ngrx/store';

export const FilialActions = {
  getFilialPorOrvalisFilialId: createAction(
    '[Filial/API] Get Filial Por Orvalis Filial Id',
    props<{ orvalisFilialId: number }>(),
  ),
  /** The branch has loaded; its parameters and buckets are in place already. */
  getFilialPorOrvalisFilialIdSuccess: createAction(
    '[Filial/API] Get Filial Por Orvalis Filial Id Success',
    props<Pick<ContextoFilial, 'filial' | 'fidelidade' | 'possui_loja_autonoma'>>(),
  ),
  /** `continua`: an operator has picked it, and goes on in the branch in use. */
  getFilialPorOrvalisFilialIdFailure: createAction(
    '[Filial/API] Get Filial Por Orvalis Filial Id Failure',
    props<{ error: Failure; continua?: boolean }>(),
  ),
  getFilialScript: createAction('[Filial/API] Get Filial Script', props<{ filialId: number }>()),
  getFilialScriptSuccess: createAction(
    '[Filial/API] Get Filial Script Success',
    props<{ scripts: FilialScript[] }>(),
  ),
  getFilialScriptFailure: createAction(
    '[Filial/API] Get Filial Script Failure',
    props<{ error: Failure }>(),
  ),
};
