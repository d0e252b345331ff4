/*
 * Names the request for the branch's pages and its two outcomes. The request carries no branch,
 * because InstitucionalEffects takes that from FilialFacade. NgRx tells actions apart by their
 * type, so the strings must stay distinct.
 */
import type { Failure } from '@core/failures/failure';
import type { PaginaInstitucional } from '@core/records/atendimento';
import { createAction, props } from '@ngrx/store';

export const InstitucionalActions = {
  getPaginasInstitucionais: createAction('[Instituição/Page] get Paginas InstitucionaisSuccess'),
  getPaginasInstitucionaisSuccess: createAction(
    '[Instituição/Page] get Paginas Institucionais Success',
    props<{ paginas: PaginaInstitucional[] }>(),
  ),
  getPaginasInstitucionaisFailure: createAction(
    '[Instituição/Page] get Paginas Institucionais Failure',
    props<{ error: Failure }>(),
  ),
};
