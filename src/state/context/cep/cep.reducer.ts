import { getFailureMessage } from '@core/failures/failure';
import type { ConsultaCep, EnderecoCep } from '@core/records/filial';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { CepActions } from './cep.actions';

export const CEP_KEY = 'cep';

export interface CepData extends Partial<Pick<ConsultaCep, 'endereco'>> {
  /** The postcode asked about last; all else answers for it. */
  cep: string;
  cepAtendido: boolean | null;
  apenasRetirada: boolean | null;
  solicitacaoDeCepEnviada: boolean | null;
  enderecoDoCep?: EnderecoCep;
}

export type CepState = SliceState<CepData>;

const emptyData: CepData = {
  cep: '',
  cepAtendido: null,
  apenasRetirada: null,
  solicitacaoDeCepEnviada: null,
};

const initialState: CepState = pending(emptyData);

export const cepReducer = createReducer(
  initialState,
  on(CepActions.cepReset, () => initialState),
  on(
    CepActions.validarCepAtendidoPelaFilial,
    CepActions.addSolicitacaoCep,
    (_, { cep }): CepState => ({ data: { ...emptyData, cep }, ...loading }),
  ),
  on(CepActions.validarCepAtendidoPelaFilialSuccess, ({ data }, { cepAtendido }): CepState => ({
    data: { ...data, ...cepAtendido, enderecoDoCep: cepAtendido.endereco },
    ...loaded,
  })),
  on(CepActions.validarCepAtendidoPelaFilialFailure, ({ data: { cep } }, { error }): CepState => ({
    data: { ...emptyData, cep, cepAtendido: false },
    ...failed(error.message),
  })),
  on(CepActions.addSolicitacaoCepSuccess, ({ data }, { solicitacaoDeCepEnviada }): CepState => ({
    data: { ...data, solicitacaoDeCepEnviada },
    ...loaded,
  })),
  on(CepActions.addSolicitacaoCepFailure, ({ data: { cep } }, { error }): CepState => ({
    data: { ...emptyData, cep, solicitacaoDeCepEnviada: false },
    ...failed(getFailureMessage(error)),
  })),
);
