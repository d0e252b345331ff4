import { inject, Service } from '@angular/core';
import type { Failure } from '@core/failures/failure';
import type { ConsultaCep, EnderecoCep } from '@core/records/filial';
import { Actions, ofType } from '@ngrx/effects';
import { createSelector, Store } from '@ngrx/store';
import { CepApiService } from '@services/store/cep-api.service';
import { ask } from '@state/base/ask';
import { BaseSelectors } from '@state/base/base-selectors';
import { catchError, firstValueFrom, map, of, switchMap } from 'rxjs';
import { FilialFacade } from '../filial/filial.facade';
import { CepActions } from './cep.actions';
import { CEP_KEY, CepData, CepState } from './cep.reducer';

const selectors = new BaseSelectors<CepState>(CEP_KEY);
const getData = selectors.getData();

/** What came of a question about a postcode: an answer, or why there is none. */
export interface RespostaCep {
  consulta?: ConsultaCep;
  falha?: Failure;
}

/** The postcode that the customer's purchase goes by, and whether the branch serves it. */
@Service()
export class CepFacade {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly api = inject(CepApiService);
  private readonly filialFacade = inject(FilialFacade);

  readonly loading$ = this.store.select(selectors.isLoading());
  readonly isLoaded$ = this.store.select(selectors.isLoaded());
  readonly error$ = this.store.select(selectors.getError());
  readonly getData$ = this.store.select(getData);
  readonly cep$ = this.field('cep');
  readonly cepAtendido$ = this.field('cepAtendido');
  readonly apenasRetirada$ = this.field('apenasRetirada');
  readonly enderecoDoCep$ = this.field('enderecoDoCep');
  readonly enderecoDoCepFormatado$ = this.store.select(
    createSelector(getData, ({ enderecoDoCep }) => formatEndereco(enderecoDoCep)),
  );

  /** Each answer as it arrives, also one equal to the last. */
  readonly cepAtendidoResponseSuccess$ = this.actions$.pipe(
    ofType(CepActions.validarCepAtendidoPelaFilialSuccess),
  );

  validarCepAtendidoPelaFilial(cep: string) {
    this.store.dispatch(CepActions.validarCepAtendidoPelaFilial({ cep }));
  }

  /** Asks for the caller alone: the customer's purchase goes by the same postcode as before. */
  consultar(cep: string): Promise<RespostaCep> {
    return firstValueFrom(
      this.filialFacade.filial$.pipe(
        switchMap(({ id }) => this.api.validarCepAtendidoPelaFilial(cep, id)),
        map((consulta): RespostaCep => ({ consulta })),
        catchError((falha: Failure) => of({ falha })),
      ),
    );
  }

  /** Goes by a postcode of which the answer is known. */
  setConsulta(cep: string, cepAtendido: ConsultaCep) {
    this.store.dispatch(CepActions.setConsultaCep({ cep, cepAtendido }));
  }

  /** Has the customer told by e-mail when the postcode is served. Answers with what went wrong. */
  async addSolicitacaoCep(cep: string, email: string): Promise<Failure | undefined> {
    const comando = CepActions.addSolicitacaoCep({ cep, email });
    return (await ask(this.store, comando, CepActions.addSolicitacaoCepSuccess)).failure;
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
