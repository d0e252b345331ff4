import { inject, Service } from '@angular/core';
import type { Filial } from '@core/records/filial';
import { createSelector, Store } from '@ngrx/store';
import { TelevendasTokenService } from '@services/store/televendas-token.service';
import { BaseSelectors } from '@state/base/base-selectors';
import { LoadStatus } from '@state/base/load-status';
import { distinctUntilChanged, filter, map } from 'rxjs';
import { FilialActions } from './filial.actions';
import { FILIAL_KEY, FilialState } from './filial.reducer';

const selectors = new BaseSelectors<FilialState>(FILIAL_KEY);
const getScripts = createSelector(selectors.createFeatureSelector, ({ scripts }) => scripts);
const isAberta = createSelector(
  selectors.createFeatureSelector,
  ({ data, status }) => status === LoadStatus.SUCCESS && !data?.em_manutencao,
);

/** The services write the maker's id as a number or as text. */
export const isFilial = ({ orvalis_filial_id }: Filial, orvalisFilialId: number | string) =>
  String(orvalis_filial_id) === String(orvalisFilialId);

/** The branch that this build sells for. */
@Service()
export class FilialFacade {
  private readonly store = inject(Store);
  private readonly televendasToken = inject(TelevendasTokenService);
  private readonly data = this.store.selectSignal(selectors.getData());

  /** Only a loaded branch. */
  readonly filial$ = this.store
    .select(selectors.getData())
    .pipe(filter((filial) => filial !== null));
  /** Once for each branch, however often its record is read anew. */
  readonly filialId$ = this.filial$.pipe(
    map(({ id }) => id),
    distinctUntilChanged(),
  );
  readonly isLoaded$ = this.store.select(selectors.isLoaded());
  readonly error$ = this.store.select(selectors.getError());
  readonly hasError$ = this.store.select(selectors.hasError());
  /** There is a branch, and it sells. */
  readonly aberta$ = this.store.select(isAberta);
  readonly scripts$ = this.store.select(getScripts);

  readonly cdPadraoId$ = this.filial$.pipe(map((filial) => filial.centro_distribuicao_padrao_id));
  readonly permitirSalvarCartao$ = this.filial$.pipe(
    map((filial) => filial.permitir_cofre_cartoes ?? false),
  );
  readonly exibePrecoOriginal$ = this.filial$.pipe(
    map((filial) => filial.exibe_preco_original ?? false),
  );
  readonly permitirBandeiraAutomatica$ = this.filial$.pipe(
    map((filial) => filial.permitir_bandeira_automatica ?? false),
  );

  /** The branch of this moment. */
  get filial() {
    return this.data();
  }

  /** A telesales operator goes on in the branch and the centre that are in use, while it sells. */
  getFilialPorOrvalisFilialId(orvalisFilialId: number) {
    const { filial } = this;
    const isInUse =
      filial && !filial.fromCache && !filial.em_manutencao && isFilial(filial, orvalisFilialId);
    if (isInUse && this.televendasToken.isTelevendas()) return;
    this.store.dispatch(FilialActions.getFilialPorOrvalisFilialId({ orvalisFilialId }));
  }

  getScripts(filialId: number) {
    this.store.dispatch(FilialActions.getFilialScript({ filialId }));
  }
}
