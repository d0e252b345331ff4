/*
 * Reads the slice stored under `CENTRO_DISTRIBUICAO_KEY`: the status comes from `BaseSelectors`,
 * the rest derives from one shared `getData`. Centres with `exclusivo_televendas` are left out of
 * the list, and a failed request makes the centre unavailable only while none is selected.
 */
import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { CENTRO_DISTRIBUICAO_KEY, CentroDistribuicaoState } from './centro-distribuicao.reducer';

const base = new BaseSelectors<CentroDistribuicaoState>(CENTRO_DISTRIBUICAO_KEY);
const getData = base.getData();
/**
 * Stands apart because `isLojaAutonoma` builds on it, which gives undefined without a centre.
 */
const getCdSelecionado = createSelector(getData, ({ cdSelecionado }) => cdSelecionado);

export const CentroDistribuicaoSelectors = {
  isLoading: base.isLoading(),
  isLoaded: base.isLoaded(),
  getError: base.getError(),
  getCentrosDistribuicao: createSelector(getData, ({ cds }) =>
    cds.filter((cd) => !cd.exclusivo_televendas),
  ),
  getCdSelecionado,
  isCdIndisponivel: createSelector(
    getData,
    ({ cdSelecionado, cdFalhou }) => !cdSelecionado && cdFalhou,
  ),
  isLojaAutonoma: createSelector(getCdSelecionado, (cd) => cd?.loja_autonoma),
  isConfirmado: createSelector(getData, ({ cdConfirmado }) => cdConfirmado),
  possuiLojaAutonoma: createSelector(getData, ({ possuiLojaAutonoma }) => possuiLojaAutonoma),
};
