/*
 * Reads the delivery-type slice of the NgRx store: the types offered, the chosen type and slot,
 * and the default types with their request status. The selectors build on one another, from the
 * slice to the entities and the chosen id, then to the chosen type and its slot.
 */
import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { TIPO_ENTREGA_KEY, tipoEntregaAdapter, TipoEntregaState } from './tipo-entrega.reducer';

/**
 * Called without a parent selector, so both take the slice itself and can serve as projectors on
 * this.state below.
 */
const { selectAll, selectEntities } = tipoEntregaAdapter.getSelectors();

class Selectors extends BaseSelectors<TipoEntregaState> {
  private readonly state = this.createFeatureSelector;

  readonly isEntrega = createSelector(this.state, ({ isEntrega }) => isEntrega);
  readonly tipoEntregaPadrao = createSelector(
    this.state,
    ({ tipoEntregaPadrao }) => tipoEntregaPadrao.data,
  );
  readonly tipoEntregaPadraoStatus = createSelector(
    this.state,
    ({ tipoEntregaPadrao }) => tipoEntregaPadrao.status,
  );
  readonly getAllTiposEntregas = createSelector(this.state, selectEntities);
  readonly getAllTiposEntregasTelevendasArray = createSelector(this.state, selectAll);
  readonly getTipoEntregaSelecionadoId = createSelector(
    this.state,
    ({ tipoEntregaSelecionadaId }) => tipoEntregaSelecionadaId,
  );
  /**
   * Null when nothing is chosen and also when the chosen id has no entity loaded.
   */
  readonly getTipoEntregaSelecionada = createSelector(
    this.getAllTiposEntregas,
    this.getTipoEntregaSelecionadoId,
    (tipos, id) => (id && tipos[id]) || null,
  );
  readonly getHorarioSelecionado = createSelector(
    this.state,
    ({ horarioSelecionado }) => horarioSelecionado,
  );
  readonly getTipoEntregaEHorarioSelecionados = createSelector(
    this.getTipoEntregaSelecionada,
    this.getHorarioSelecionado,
    (tipo, horario) => [tipo, horario] as const,
  );
}

export const TipoEntregaSelectors = new Selectors(TIPO_ENTREGA_KEY);
