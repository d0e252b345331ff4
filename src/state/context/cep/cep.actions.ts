import type { Failure } from '@core/failures/failure';
import type { ConsultaCep } from '@core/records/filial';
import { createAction, props } from '@ngrx/store';

export const CepActions = {
  cepReset: createAction('[Cep Page] Reset Cep Store'),
  validarCepAtendidoPelaFilial: createAction(
    '[Cep Page] Validar Cep Atendido Pela Filial',
    props<{ cep: string }>(),
  ),
  validarCepAtendidoPelaFilialSuccess: createAction(
    '[Cep/API] Validar Cep Atendido Pela Filial Success',
    props<{ cepAtendido: ConsultaCep }>(),
  ),
  validarCepAtendidoPelaFilialFailure: createAction(
    '[Cep/API] Validar Cep Atendido Pela Filial Failure',
    props<{ error: Failure }>(),
  ),
  addSolicitacaoCep: createAction(
    '[ValidarCep/Page] Adicionar solicitação CEP',
    props<{ cep: string; email: string }>(),
  ),
  addSolicitacaoCepSuccess: createAction(
    '[ValidarCep/API] Adicionar solicitação CEP Success',
    props<{ solicitacaoDeCepEnviada: boolean }>(),
  ),
  addSolicitacaoCepFailure: createAction(
    '[ValidarCep/API] Adicionar solicitação CEP Failure',
    props<{ error: Failure }>(),
  ),
};
