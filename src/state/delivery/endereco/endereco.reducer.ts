import { Failure, getFailureMessage } from '@core/failures/failure';
import type { Endereco } from '@core/records/cliente';
import { createEntityAdapter, EntityState } from '@ngrx/entity';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, LoadStatus, pending, SliceState } from '@state/base/load-status';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { EnderecoActions as Actions } from './endereco.actions';

export const ENDERECO_KEY = 'endereco';

interface EnderecoData {
  enderecos: EntityState<Endereco>;
  /** Of the list above: other requests change the slice's own status too. */
  enderecosStatus: LoadStatus;
  /** Those that the branch delivers to. */
  enderecosEntrega: EntityState<Endereco>;
  /** To be seen or edited. */
  enderecoSelecionadoId: number | null;
  enderecoEntregaSelecionadoId: number | null;
}

export type EnderecoState = SliceState<EnderecoData>;

export const enderecoAdapter = createEntityAdapter<Endereco>();

const initialState: EnderecoState = pending({
  enderecos: enderecoAdapter.getInitialState(),
  enderecosStatus: LoadStatus.PENDING,
  enderecosEntrega: enderecoAdapter.getInitialState(),
  enderecoSelecionadoId: null,
  enderecoEntregaSelecionadoId: null,
});

const change = (state: EnderecoState, data: Partial<EnderecoData>): EnderecoState => ({
  ...state,
  data: { ...state.data, ...data },
});

const succeed = (state: EnderecoState, data: Partial<EnderecoData>): EnderecoState => ({
  ...change(state, data),
  ...loaded,
});

const fail = (state: EnderecoState, { error }: { error: Failure }): EnderecoState => ({
  ...state,
  ...failed(getFailureMessage(error)),
});

export const enderecoReducer = createReducer(
  initialState,
  // A visitor's address is no more than a postcode.
  on(
    ClienteActions.loginSuccess,
    ClienteActions.validaPinLoginSucess,
    ClienteActions.addClienteSuccess,
    () => initialState,
  ),
  on(Actions.getEnderecos, (state): EnderecoState => ({
    ...change(state, { enderecosStatus: LoadStatus.LOADING }),
    ...loading,
  })),
  on(
    Actions.getEnderecosEntrega,
    Actions.saveEndereco,
    Actions.deleteEndereco,
    (state): EnderecoState => ({ ...state, ...loading }),
  ),
  on(Actions.selectEndereco, (state, { enderecoSelecionadoId }) =>
    change(state, { enderecoSelecionadoId }),
  ),
  on(Actions.selectEnderecoEntrega, (state, { enderecoEntregaSelecionadoId }) =>
    change(state, { enderecoEntregaSelecionadoId }),
  ),
  on(Actions.getEnderecosSuccess, (state, { enderecos }) =>
    succeed(state, {
      enderecos: enderecoAdapter.setAll(enderecos, state.data.enderecos),
      enderecosStatus: LoadStatus.SUCCESS,
    }),
  ),
  on(Actions.getEnderecosEntregaSuccess, (state, { enderecos }) =>
    succeed(state, {
      enderecosEntrega: enderecoAdapter.setAll(enderecos, state.data.enderecosEntrega),
    }),
  ),
  on(Actions.saveEnderecoSuccess, (state, { endereco }) =>
    succeed(state, { enderecos: enderecoAdapter.setOne(endereco, state.data.enderecos) }),
  ),
  on(Actions.setEnderecoCep, (state, { endereco }) =>
    succeed(state, {
      enderecoEntregaSelecionadoId: endereco.id,
      enderecosEntrega: enderecoAdapter.setOne(endereco, state.data.enderecosEntrega),
    }),
  ),
  on(Actions.getEnderecosFailure, (state, failure) =>
    fail(change(state, { enderecosStatus: LoadStatus.ERROR }), failure),
  ),
  on(
    Actions.getEnderecosEntregaFailure,
    Actions.saveEnderecoFailure,
    Actions.deleteEnderecoFailure,
    fail,
  ),
);
