import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import type { Cliente } from '@core/records/cliente';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore, Store } from '@ngrx/store';
import { CampanhaIndicacaoService } from '@services/store/campanha-indicacao.service';
import { LoadStatus } from '@state/base/load-status';
import { firstValueFrom, of, throwError } from 'rxjs';
import { openLoja } from '../../../testing/loja-server';
import { ClienteActions } from '../cliente/cliente.actions';
import { CLIENTE_KEY, clienteReducer } from '../cliente/cliente.reducer';
import { FilialFacade } from '../filial/filial.facade';
import { CampanhaIndicacaoEffects } from './campanha-indicacao.effects';
import { CampanhaIndicacaoFacade } from './campanha-indicacao.facade';
import { CAMPANHA_INDICACAO_KEY, campanhaIndicacaoReducer } from './campanha-indicacao.reducer';

it('the campaign has the code of the customer, however late, and a course of its own', async () => {
  TestBed.configureTestingModule({
    providers: [
      ...openLoja().providers,
      provideStore(),
      provideState(CLIENTE_KEY, clienteReducer),
      provideState(CAMPANHA_INDICACAO_KEY, campanhaIndicacaoReducer),
      provideEffects(CampanhaIndicacaoEffects),
      { provide: FilialFacade, useValue: { filialId$: of(5) } },
      {
        provide: CampanhaIndicacaoService,
        useValue: {
          // Has no code or link: these can only come from the customer's slice.
          getCampanhaIndicacao: () => of({ data: { titulo: 'Convide amigos' } }),
          // Fails while the campaign succeeds, which shows that one course does not touch the
          // other.
          getDescontosIndicacao: () => throwError(() => new HttpErrorResponse({ status: 500 })),
        },
      },
    ],
  });
  const facade = TestBed.inject(CampanhaIndicacaoFacade);
  facade.getCampanhaIndicacao();
  facade.getDescontosIndicacao();
  const cliente = { id: 7, codigo: 'AMIGO7', url_codigo: 'https://loja/7' } as Cliente;
  // The customer comes after the campaign has been answered, so the selector has to join them
  // again.
  TestBed.inject(Store).dispatch(
    ClienteActions.getClienteSuccess({
      cliente,
      token: 'abc',
      requestConsultaSms: false,
      validarPin: false,
    }),
  );

  // The store gives its current state on subscribing, so the first value is already the joined
  // one.
  expect(await firstValueFrom(facade.campanhaIndicacao$)).toMatchObject({
    status: LoadStatus.SUCCESS,
    data: { titulo: 'Convide amigos', codigo: 'AMIGO7', url_codigo: 'https://loja/7' },
  });
  // Null because nothing was known before the failure, which adds an error but no data.
  expect(await firstValueFrom(facade.cuponsDescontoIndicacao$)).toMatchObject({
    status: LoadStatus.ERROR,
    data: null,
  });
});
