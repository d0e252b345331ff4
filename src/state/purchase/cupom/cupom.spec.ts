/*
 * Checks through the facade, with the real reducer and effects, that the two coupon lists do not
 * disturb each other. The requests are answered out of order, then one list fails to load again,
 * and at last the customer leaves during a request.
 */
import { TestBed } from '@angular/core/testing';
import type { Cupom } from '@core/records/cliente';
import { provideStore } from '@ngrx/store';
import { CupomApiService } from '@services/store/cupom-api.service';
import { LoadStatus } from '@state/base/load-status';
import { firstValueFrom } from 'rxjs';
import { openLoja } from '../../../testing/loja-server';
import { CupomStoreModule } from './cupom-store.module';
import { CupomFacade } from './cupom.facade';

const cupons = (...ids: number[]) => ids.map((id) => ({ id }) as Cupom);

it('the coupons of the account leave those of the payment alone', async () => {
  const loja = openLoja();
  loja.entrar(7);
  TestBed.configureTestingModule({
    imports: [CupomStoreModule],
    providers: [
      ...loja.providers,
      provideStore(),
      {
        provide: CupomApiService,
        useValue: {
          getMeusCupons: loja.operacao(),
          getMeusCuponsDisponiveis: loja.operacao(),
        },
      },
    ],
  });
  const facade = TestBed.inject(CupomFacade);
  // Puts the spendable list first and the whole list second, the order that the expectations below
  // follow.
  const lidos = async () => [
    (await firstValueFrom(facade.cuponsDisponiveis$)).data,
    await firstValueFrom(facade.meusCupons$),
  ];

  facade.getCuponsDisponiveis();
  facade.getCupons();
  loja.responder(cupons(1, 2, 3));
  // Request 0 is the one for the spendable coupons, answered here after the later request for the
  // whole list.
  loja.responder(cupons(2), {}, loja.pedido(0));
  expect(await lidos()).toEqual([cupons(2), cupons(1, 2, 3)]);

  facade.getCupons();
  loja.falhar();
  // The failure belongs to the whole list, so the spendable slice keeps its success, and both
  // lists keep their former data.
  expect((await firstValueFrom(facade.cuponsDisponiveis$)).status).toBe(LoadStatus.SUCCESS);
  expect(await lidos()).toEqual([cupons(2), cupons(1, 2, 3)]);

  facade.getCupons();
  loja.sair();
  // Requests count from 0: the spendable read, then three reads of the whole list, the last of
  // which is still open when the customer leaves.
  expect(loja.isAberto(3)).toBe(false);
});
