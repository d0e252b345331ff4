/*
 * Holds two lists of addresses, the customer's own and those for delivery, with the ids chosen
 * from them. A request marks the slice as loading, and its own list too if it reads one; the
 * answer then goes through succeed or fail, which settle the slice's status. An address that
 * stands in both lists is kept the same in both by atualizar. The chosen ids are stored without a
 * check that they exist, so the selectors have to cope with an id that neither list knows.
 */
import { describeFailure, Failure } from '@core/failures/failure';
import type { Endereco } from '@core/records/cliente';
import { createEntityAdapter, EntityState } from '@ngrx/entity';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, LoadStatus, pending, SliceState } from '@state/base/load-status';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { EnderecoActions as Actions } from './endereco.actions';

/**
 * The selectors are built on this key as well, so the slice has to be registered under it.
 */
export const ENDERECO_KEY = 'endereco';

interface EnderecoData {
  /**
   * In the order in which the list was read. A saved address is put in at once, even before the
   * list has been read.
   */
  enderecos: EntityState<Endereco>;
  /** Of the list above: other requests change the slice's own status too. */
  enderecosStatus: LoadStatus;
  /** The addresses that the branch delivers to; and one that only the device or a postcode has told. */
  enderecosEntrega: EntityState<Endereco>;
  /**
   * Follows the request for the delivery list alone: setEnderecoCep puts an address into that list
   * and leaves this status as it was.
   */
  enderecosEntregaStatus: LoadStatus;
  /** To be seen or edited. */
  enderecoSelecionadoId: number | null;
  /**
   * May name an address that has dropped out of both lists; a new reading of the lists does not
   * reset it.
   */
  enderecoEntregaSelecionadoId: number | null;
  /** The delivery address stands in for a chosen one that the customer doesn't have any more. */
  perdeuEnderecoEntrega: boolean;
}

export type EnderecoState = SliceState<EnderecoData>;

/**
 * Without a sort function the entities keep the order in which they come, and they are keyed by
 * their id field.
 */
export const enderecoAdapter = createEntityAdapter<Endereco>();

/**
 * Also what a login goes back to, so the chosen ids and both lists start afresh there.
 */
const initialState: EnderecoState = pending({
  enderecos: enderecoAdapter.getInitialState(),
  enderecosStatus: LoadStatus.PENDING,
  enderecosEntrega: enderecoAdapter.getInitialState(),
  enderecosEntregaStatus: LoadStatus.PENDING,
  enderecoSelecionadoId: null,
  enderecoEntregaSelecionadoId: null,
  perdeuEnderecoEntrega: false,
});

/**
 * Merges one level deep: a list that is passed replaces the old one whole. The slice's own status
 * stays as it is, which selecting an address relies on.
 */
const change = (state: EnderecoState, data: Partial<EnderecoData>): EnderecoState => ({
  ...state,
  data: { ...state.data, ...data },
});

/**
 * The status is spread last, so it wins over the one that change has carried along from the old
 * state.
 */
const succeed = (state: EnderecoState, data: Partial<EnderecoData>): EnderecoState => ({
  ...change(state, data),
  ...loaded,
});

/**
 * The data stays, so the lists read earlier can still be shown beside the error.
 */
const fail = (state: EnderecoState, { error }: { error: Failure }): EnderecoState => ({
  ...state,
  ...failed(describeFailure(error)),
});

/** An address has one truth: what is read of it last holds in the other list, too. */
const atualizar = (lista: EntityState<Endereco>, lidos: readonly Endereco[]) =>
  enderecoAdapter.setMany(
    lidos.filter(({ id }) => lista.entities[id]),
    lista,
  );

/**
 * There is no case for deleteEnderecoSuccess: a deleted address leaves the lists when
 * getEnderecosSuccess brings a list without it.
 */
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
  on(Actions.getEnderecosEntrega, (state): EnderecoState => ({
    ...change(state, { enderecosEntregaStatus: LoadStatus.LOADING }),
    ...loading,
  })),
  on(Actions.saveEndereco, Actions.deleteEndereco, (state): EnderecoState => ({
    ...state,
    ...loading,
  })),
  on(Actions.selectEndereco, (state, { enderecoSelecionadoId }) =>
    change(state, { enderecoSelecionadoId }),
  ),
  on(
    Actions.selectEnderecoEntrega,
    (state, { enderecoEntregaSelecionadoId, emLugarDoEscolhido = false }) =>
      change(state, { enderecoEntregaSelecionadoId, perdeuEnderecoEntrega: emLugarDoEscolhido }),
  ),
  // All that the customer has: no other address is delivered to.
  on(Actions.getEnderecosSuccess, (state, { enderecos }) => {
    // With 1 and 9 for delivery and a reading of 1 and 2, ids holds 1 and 2: address 1 is
    // refreshed, 9 is removed, and 2 is not added to the delivery list.
    const ids = new Set(enderecos.map(({ id }) => id));
    // Refreshes just the addresses that are already there, since belonging to the customer does
    // not mean that the branch delivers to it.
    const entrega = atualizar(state.data.enderecosEntrega, enderecos);
    // The chosen id is left alone even if its address has just been removed; that is how
    // isEscolhidoPerdido can notice the loss.
    return succeed(state, {
      enderecos: enderecoAdapter.setAll(enderecos, state.data.enderecos),
      enderecosStatus: LoadStatus.SUCCESS,
      enderecosEntrega: enderecoAdapter.removeMany(({ id }) => !ids.has(id), entrega),
    });
  }),
  on(Actions.getEnderecosEntregaSuccess, (state, { enderecos }) =>
    succeed(state, {
      enderecos: atualizar(state.data.enderecos, enderecos),
      enderecosEntrega: enderecoAdapter.setAll(enderecos, state.data.enderecosEntrega),
      enderecosEntregaStatus: LoadStatus.SUCCESS,
    }),
  ),
  on(Actions.saveEnderecoSuccess, (state, { endereco }) =>
    succeed(state, {
      enderecos: enderecoAdapter.setOne(endereco, state.data.enderecos),
      enderecosEntrega: atualizar(state.data.enderecosEntrega, [endereco]),
    }),
  ),
  on(Actions.setEnderecoCep, (state, { endereco }) =>
    succeed(state, {
      enderecoEntregaSelecionadoId: endereco.id,
      perdeuEnderecoEntrega: false,
      enderecosEntrega: enderecoAdapter.setOne(endereco, state.data.enderecosEntrega),
    }),
  ),
  on(Actions.getEnderecosFailure, (state, failure) =>
    fail(change(state, { enderecosStatus: LoadStatus.ERROR }), failure),
  ),
  on(Actions.getEnderecosEntregaFailure, (state, failure) =>
    fail(change(state, { enderecosEntregaStatus: LoadStatus.ERROR }), failure),
  ),
  on(Actions.saveEnderecoFailure, Actions.deleteEnderecoFailure, fail),
);
