import type { Failure } from '@core/failures/failure';
import type { Colecao } from '@core/records/produto';
import { createAction, props } from '@ngrx/store';

/** An id from an address is text. */
export type ColecaoId = number | string;

export const ColecaoActions = {
  getColecoes: createAction('[Colecao/API] Get Colecoes'),
  getColecoesSuccess: createAction(
    '[Colecoes/API] Get Colecoes Success',
    props<{ colecoes: Colecao[] }>(),
  ),
  /** Of the list, or of the collection with that id. */
  getColecoesFailure: createAction(
    '[Colecoes/API] Get Colecoes Failure',
    props<{ error: Failure; colecaoId?: ColecaoId }>(),
  ),
  selectColecao: createAction(
    '[Select Effects] Select Colecao',
    props<{ colecaoSelecionadaId: ColecaoId }>(),
  ),
  getColecao: createAction('[Colecao/API] Get Colecao', props<{ colecaoId: ColecaoId }>()),
  getColecaoSuccess: createAction(
    '[Colecao/API] Get Colecao Success',
    props<{ colecao: Colecao }>(),
  ),
  /** Another centre was selected: it has prices of its own. */
  outroCentro: createAction('[Colecao/CD] Outro CD'),
};
