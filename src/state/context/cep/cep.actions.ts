/*
 * Describes the events around a postcode: checking whether the branch serves it, going by a known
 * answer, and leaving an email for it. Both outcomes of a check repeat the `cep`, because checks
 * may overlap and an answer must show which postcode it belongs to.
 */
import type { Failure } from '@core/failures/failure';
import type { ConsultaCep } from '@core/records/filial';
import { createAction, props } from '@ngrx/store';

/**
 * `CepStoreModule` passes all values of this object to `anyOf`, so nothing but action creators
 * belongs in it.
 */
export const CepActions = {
  cepReset: createAction('[Cep Page] Reset Cep Store'),
  validarCepAtendidoPelaFilial: createAction(
    '[Cep Page] Validar Cep Atendido Pela Filial',
    props<{ cep: string }>(),
  ),
  /** The customer goes by a postcode of which the answer is known. */
  setConsultaCep: createAction(
    '[Cep Page] Set Consulta Cep',
    props<{ cep: string; cepAtendido: ConsultaCep }>(),
  ),
  validarCepAtendidoPelaFilialSuccess: createAction(
    '[Cep/API] Validar Cep Atendido Pela Filial Success',
    props<{ cep: string; cepAtendido: ConsultaCep }>(),
  ),
  validarCepAtendidoPelaFilialFailure: createAction(
    '[Cep/API] Validar Cep Atendido Pela Filial Failure',
    props<{ cep: string; error: Failure }>(),
  ),
  addSolicitacaoCep: createAction(
    '[ValidarCep/Page] Adicionar solicitação CEP',
    props<{ cep: string; email: string }>(),
  ),
  addSolicitacaoCepSuccess: createAction('[ValidarCep/API] Adicionar solicitação CEP Success'),
  addSolicitacaoCepFailure: createAction(
    '[ValidarCep/API] Adicionar solicitação CEP Failure',
    props<{ error: Failure }>(),
  ),
};
