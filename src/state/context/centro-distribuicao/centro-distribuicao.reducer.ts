/*
 * Holds the pickup centres, the one in use and whether it is settled, next to one load status that
 * these requests share. Asking for the list or for a move turns the status to loading; successes
 * go through `changed`, which merges part of the data and marks the slice as loaded. Failures take
 * their status from `failedWith`; besides that, a failed list empties `cds` and a failed centre by
 * id raises `cdFalhou`. Confirming and the branch's own flag leave the status alone.
 */
import { describeFailure, Failure } from '@core/failures/failure';
import type { CentroDistribuicao } from '@core/records/filial';
import { createReducer, on } from '@ngrx/store';
import { failed, loaded, loading, pending, SliceState } from '@state/base/load-status';
import { FilialActions } from '../filial/filial.actions';
import { CentroDistribuicaoActions as CdActions } from './centro-distribuicao.actions';

export const CENTRO_DISTRIBUICAO_KEY = 'centro-distribuicao';

interface CentroDistribuicaoData {
  /** Where a purchase can be picked up. */
  cds: CentroDistribuicao[];
  /**
   * Null until a first centre arrives. The failure cases below don't touch it.
   */
  cdSelecionado: CentroDistribuicao | null;
  /** The latest that was asked for could not be had. */
  cdFalhou: boolean;
  /** The customer or the back end has settled for the centre. */
  cdConfirmado: boolean;
  /**
   * Comes with the branch's record, not with a centre.
   */
  possuiLojaAutonoma: boolean;
}

export type CentroDistribuicaoState = SliceState<CentroDistribuicaoData>;

const initialState: CentroDistribuicaoState = pending({
  cds: [],
  cdSelecionado: null,
  cdFalhou: false,
  cdConfirmado: false,
  possuiLojaAutonoma: false,
});

/** A failure leaves the centre in use as it is: the shop goes on with it. */
const failedWith = (error: Failure) => failed(describeFailure(error));

/**
 * Fields that the change doesn't name keep their value: a centre read by id replaces
 * `cdSelecionado`, while a `cdConfirmado` of true stays true.
 */
const changed = (
  { data }: CentroDistribuicaoState,
  change: Partial<CentroDistribuicaoData>,
): CentroDistribuicaoState => ({ data: { ...data, ...change }, ...loaded });

export const centroDistribuicaoReducer = createReducer(
  initialState,
  on(CdActions.getCdsRetirada, CdActions.migrarCd, (state) => ({ ...state, ...loading })),
  on(CdActions.getCdsRetiradaSuccess, (state, { cds }) => changed(state, { cds })),
  on(CdActions.getCdsRetiradaFailure, ({ data }, { error }) => ({
    data: { ...data, cds: [] },
    ...failedWith(error),
  })),
  on(
    CdActions.getCdPorIdSuccess,
    CdActions.setCentroDistribuicaoDoCarrinhoSuccess,
    (state, { cd }) => changed(state, { cdSelecionado: cd, cdFalhou: false }),
  ),
  on(CdActions.migrarCdSuccess, CdActions.setCentroDistribuicaoSelecionado, (state, { cd }) =>
    changed(state, { cdSelecionado: cd, cdFalhou: false, cdConfirmado: true }),
  ),
  on(
    CdActions.migrarCdFailure,
    CdActions.setCentroDistribuicaoDoCarrinhoFailure,
    (state, { error }) => ({ ...state, ...failedWith(error) }),
  ),
  on(CdActions.getCdPorIdFailure, ({ data }, { error }) => ({
    data: { ...data, cdFalhou: true },
    ...failedWith(error),
  })),
  on(CdActions.confirmarCd, (state) => ({ ...state, data: { ...state.data, cdConfirmado: true } })),
  on(FilialActions.getFilialPorOrvalisFilialIdSuccess, (state, { possui_loja_autonoma }) => ({
    ...state,
    data: { ...state.data, possuiLojaAutonoma: possui_loja_autonoma },
  })),
);
