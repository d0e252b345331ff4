/*
 * Holds the offered types, the chosen type and slot, and the way of delivery. Every change of the
 * chosen type goes through `seleciona`, which clears the slot, and lists of types go through
 * `merge`, which keeps known slots until better ones come. Slots fetched separately are then
 * written onto their type. Changes to the cart clear the choice but leave the types.
 */
import { describeFailure } from '@core/failures/failure';
import type { AgendaEntrega, Horario, TipoEntrega } from '@core/records/entrega';
import { createEntityAdapter, EntityState } from '@ngrx/entity';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, LoadStatus, pending, SliceState } from '@state/base/load-status';
import { CarrinhoItensActions } from '@state/cart/carrinho-itens/carrinho-itens.actions';
import { TipoEntregaActions as Actions } from './tipo-entrega.actions';

export const TIPO_ENTREGA_KEY = 'tipo-entregas';

/**
 * The types live in the entity part, so the slice's own `data` stays null. Its status and error
 * cover type lists and slots, while `tipoEntregaPadrao` carries its own.
 */
export interface TipoEntregaState extends SliceState<null>, EntityState<TipoEntrega> {
  /** Delivery; false means pickup. */
  isEntrega: boolean;
  /** How the products of an exchange or a return would be collected. */
  tipoEntregaPadrao: SliceState<TipoEntrega[]>;
  /**
   * May point to a type that is not among the entities, for as long as `getTipoEntrega` is
   * unanswered.
   */
  tipoEntregaSelecionadaId: number | null;
  /**
   * Belongs to the selected type, and so becomes null whenever that id is set.
   */
  horarioSelecionado: Horario | null;
}

/**
 * With no options given, entities are keyed by their `id` and are not sorted.
 */
export const tipoEntregaAdapter = createEntityAdapter<TipoEntrega>();

const initialState: TipoEntregaState = tipoEntregaAdapter.getInitialState({
  ...pending(null),
  isEntrega: true,
  tipoEntregaPadrao: pending([]),
  tipoEntregaSelecionadaId: null,
  horarioSelecionado: null,
});

/** The error of an earlier request stays until the next one is made. */
const success = { status: LoadStatus.SUCCESS } as const;

/**
 * Clears the slot even if the id stays the same, so a slot has to be selected after its type.
 */
const seleciona = (
  state: TipoEntregaState,
  { tipoEntregaId }: { tipoEntregaId: number | null },
): TipoEntregaState => ({
  ...state,
  tipoEntregaSelecionadaId: tipoEntregaId,
  horarioSelecionado: null,
});

/** Some types come without slots, which the agenda brings: until then those known stay. */
const slotsOf = (agenda?: AgendaEntrega): Partial<AgendaEntrega> =>
  agenda?.horarios_formatados?.length
    ? {
        horarios_formatados: agenda.horarios_formatados,
        horarios_formatados_calendario: agenda.horarios_formatados_calendario,
      }
    : {};

/**
 * The order of the spreads matters: the answer first, then the slots already known, then the
 * answer's own if it has any. Say type 7 is stored with three slots. An answer with an empty list
 * sets `porAgenda` to true and keeps the three until the agenda arrives; one with two slots sets
 * it to false and replaces them. A missing list gives false, as `undefined` is not 0. Types that
 * the answer leaves out are not removed; that takes `limparTiposEntrega`.
 */
const merge = (
  state: TipoEntregaState,
  { tiposEntregas }: { tiposEntregas: TipoEntrega[] },
): TipoEntregaState => ({
  ...tipoEntregaAdapter.upsertMany(
    tiposEntregas.map((tipo) => ({
      ...tipo,
      porAgenda: tipo.horarios_formatados?.length === 0,
      ...slotsOf(state.entities[tipo.id]),
      ...slotsOf(tipo),
    })),
    state,
  ),
  ...success,
});

/**
 * Removing the types also clears the choice, or the id would point to nothing. `setFormaEntrega`
 * changes just the flag, and an effect decides whether the choice goes too. `getHorariosSuccess`
 * without slots changes no type but still ends the loading. A failed request for types or slots
 * keeps both the types and the choice, and adds only status and error.
 */
export const tipoEntregaReducer = createReducer(
  initialState,
  // Types and slots depend on what is bought.
  on(
    Actions.resetTipoEntregaSelecionada,
    CarrinhoItensActions.setItemCarrinhoSuccess,
    CarrinhoItensActions.removeItemCarrinhoSuccess,
    CarrinhoItensActions.setListaItensCarrinhoSuccess,
    (state) => seleciona(state, { tipoEntregaId: null }),
  ),
  on(Actions.limparTiposEntrega, (state) =>
    tipoEntregaAdapter.removeAll(seleciona(state, { tipoEntregaId: null })),
  ),
  on(Actions.selectTipoEntrega, seleciona),
  on(Actions.getTipoEntrega, (state, escolha) => ({ ...seleciona(state, escolha), error: null })),
  on(Actions.selectHorarioTipoEntrega, (state, { horarioTipoEntrega }): TipoEntregaState => ({
    ...state,
    horarioSelecionado: horarioTipoEntrega,
  })),
  on(Actions.setFormaEntrega, (state, { isEntrega }): TipoEntregaState => ({
    ...state,
    isEntrega,
  })),

  on(Actions.getTiposEntregasEndereco, Actions.getHorarios, (state): TipoEntregaState => ({
    ...state,
    ...loading,
  })),
  on(Actions.getTiposEntregasEnderecoSuccess, Actions.getTipoEntregaPagamentoSuccess, merge),
  // A type that is no longer offered can't stay chosen.
  on(Actions.getTipoEntregaSuccess, (state, resposta) =>
    resposta.tiposEntregas.length
      ? merge(state, resposta)
      : { ...seleciona(state, { tipoEntregaId: null }), ...success },
  ),
  // The usual types of one purchase don't stand in for another's.
  on(Actions.getTipoEntregaPadrao, (state): TipoEntregaState => ({
    ...state,
    tipoEntregaPadrao: { data: [], ...loading },
  })),
  on(Actions.getTipoEntregaPadraoSuccess, (state, { tipoEntrega }): TipoEntregaState => ({
    ...state,
    tipoEntregaPadrao: { data: tipoEntrega, ...loaded },
  })),
  on(Actions.getTipoEntregaPadraoFailure, (state, { error }): TipoEntregaState => ({
    ...state,
    tipoEntregaPadrao: { data: [], ...failed(describeFailure(error)) },
  })),
  on(Actions.getHorariosSuccess, (state, { id, horarios }): TipoEntregaState => ({
    ...tipoEntregaAdapter.updateOne({ id, changes: { ...horarios } }, state),
    ...success,
  })),

  on(
    Actions.getTiposEntregasEnderecoFailure,
    Actions.getTipoEntregaPagamentoFailure,
    Actions.getTipoEntregaFailure,
    Actions.getHorariosFailure,
    (state, { error }): TipoEntregaState => ({ ...state, ...failed(describeFailure(error)) }),
  ),
);
