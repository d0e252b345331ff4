import { describeFailure } from '@core/failures/failure';
import type { ConsultaCep, EnderecoCep } from '@core/records/filial';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { CepActions } from './cep.actions';

export const CEP_KEY = 'cep';

export interface CepData extends Partial<Pick<ConsultaCep, 'endereco'>> {
  /** The postcode asked about last; all else answers for it. */
  cep: string;
  /** Nothing also after a check that has failed: nobody knows. */
  cepAtendido: boolean | null;
  apenasRetirada: boolean | null;
  enderecoDoCep?: EnderecoCep;
}

export type CepState = SliceState<CepData>;

const emptyData: CepData = { cep: '', cepAtendido: null, apenasRetirada: null };

const initialState: CepState = pending(emptyData);

const answered = (cep: string, consulta: ConsultaCep): CepState => ({
  data: { cep, ...consulta, enderecoDoCep: consulta.endereco },
  ...loaded,
});

export const cepReducer = createReducer(
  initialState,
  on(CepActions.cepReset, () => initialState),
  on(CepActions.validarCepAtendidoPelaFilial, (_, { cep }): CepState => ({
    data: { ...emptyData, cep },
    ...loading,
  })),
  on(CepActions.setConsultaCep, (_, { cep, cepAtendido }) => answered(cep, cepAtendido)),
  // Answers may come late: another postcode has been asked about, or none is wanted any more.
  on(CepActions.validarCepAtendidoPelaFilialSuccess, (state, { cep, cepAtendido }) =>
    cep === state.data.cep ? answered(cep, cepAtendido) : state,
  ),
  on(CepActions.validarCepAtendidoPelaFilialFailure, (state, { cep, error }): CepState =>
    cep === state.data.cep ? { ...state, ...failed(describeFailure(error)) } : state,
  ),
);
