/*
 * Defines the request for the department tree and its two outcomes. The request carries no data,
 * because the effects take the centre and the bucket from the context.
 */
import type { Failure } from '@core/failures/failure';
import type { ClassificacaoMercadologica } from '@core/records/produto';
import { createAction, props } from '@ngrx/store';

export const ClassificacaoMercadologicaActions = {
  loadArvore: createAction('[ClassificacaoMercadologica/Page] Load Arvore'),
  loadArvoreSuccess: createAction(
    '[ClassificacaoMercadologica/Page] Load Arvore Success',
    props<{ arvore: ClassificacaoMercadologica[] }>(),
  ),
  loadArvoreFailure: createAction(
    '[ClassificacaoMercadologica/Page] Load Arvore Failure',
    props<{ error: Failure }>(),
  ),
};
