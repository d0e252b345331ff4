import { inject, Service } from '@angular/core';
import type { EnderecoCep } from '@core/records/filial';
import { Actions, ofType } from '@ngrx/effects';
import { createSelector, Store } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { CepActions } from './cep.actions';
import { CEP_KEY, CepData, CepState } from './cep.reducer';

const selectors = new BaseSelectors<CepState>(CEP_KEY);
const getData = selectors.getData();

/** Whether the branch serves a postcode. */
@Service()
export class CepFacade {
  private readonly store = inject(Store);

  readonly loading$ = this.store.select(selectors.isLoading());
  readonly isLoaded$ = this.store.select(selectors.isLoaded());
  readonly error$ = this.store.select(selectors.getError());
  readonly getData$ = this.store.select(getData);
  readonly cep$ = this.field('cep');
  readonly cepAtendido$ = this.field('cepAtendido');
  readonly apenasRetirada$ = this.field('apenasRetirada');
  readonly solicitacaoDeCepEnviada$ = this.field('solicitacaoDeCepEnviada');
  readonly enderecoDoCep$ = this.field('enderecoDoCep');
  readonly enderecoDoCepFormatado$ = this.store.select(
    createSelector(getData, ({ enderecoDoCep }) => formatEndereco(enderecoDoCep)),
  );

  /** Each answer as it arrives, also one equal to the last. */
  readonly cepAtendidoResponseSuccess$ = inject(Actions).pipe(
    ofType(CepActions.validarCepAtendidoPelaFilialSuccess),
  );

  validarCepAtendidoPelaFilial(cep: string) {
    this.store.dispatch(CepActions.validarCepAtendidoPelaFilial({ cep }));
  }

  /** Tells the customer by e-mail when the postcode is served. */
  addSolicitacaoCep(cep: string, email: string) {
    this.store.dispatch(CepActions.addSolicitacaoCep({ cep, email }));
  }

  cepReset() {
    this.store.dispatch(CepActions.cepReset());
  }

  private field<K extends keyof CepData>(name: K) {
    return this.store.select(createSelector(getData, (data) => data[name]));
  }
}

function formatEndereco(endereco?: EnderecoCep) {
  if (!endereco) return '';
  const { cep, logradouro, bairro, cidade, sigla } = endereco;
  return `${logradouro || cep} - ${bairro} - ${cidade}/${sigla}`;
}
