/*
 * Holds the customer's notifications as an entity collection beside a load status. A load marks
 * the slice as loading, its success replaces the whole collection, and its failure keeps the
 * entries that were there. A confirmed reading changes one entry in place, with no new load.
 */
import type { Notificacao } from '@core/records/atendimento';
import { createEntityAdapter, EntityState } from '@ngrx/entity';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { NotificacaoActions as Actions } from './notificacao.actions';

export const NOTIFICACAO_KEY = 'notificacao';

/** In the order of the back end. `data` tells whether they are known. */
export type NotificacaoState = EntityState<Notificacao> & SliceState<boolean>;

/**
 * Without a sortComparer the adapter keeps the ids in the order in which setAll receives them.
 */
export const notificacaoAdapter = createEntityAdapter<Notificacao>();

/**
 * False keeps an empty list from being taken for a customer without notifications.
 */
const initialState: NotificacaoState = notificacaoAdapter.getInitialState(pending(false));

export const notificacaoReducer = createReducer(
  initialState,
  on(Actions.getNotificacoes, (state): NotificacaoState => ({ ...state, ...loading })),
  on(Actions.getNotificacoesSuccess, (state, { notificacoes }) =>
    notificacaoAdapter.setAll(notificacoes, { ...state, data: true, ...loaded }),
  ),
  on(Actions.getNotificacoesFailure, (state, { error }): NotificacaoState => ({
    ...state,
    ...failed(error),
  })),
  on(Actions.setNotificationReadSuccess, (state, { id }) =>
    notificacaoAdapter.mapOne(
      {
        id,
        // Runs only where the id is in the collection. Just the first receipt is carried over,
        // which is also the one that the unread count looks at.
        map: (notificacao) => ({
          ...notificacao,
          cliente_notificacoes: [{ ...notificacao.cliente_notificacoes[0], visualizada: true }],
        }),
      },
      state,
    ),
  ),
);
