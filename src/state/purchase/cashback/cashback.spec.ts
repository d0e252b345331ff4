import { TestBed } from '@angular/core/testing';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { provideStore } from '@ngrx/store';
import { CashbackWsService } from '@services/ws/cashback-ws.service';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { combineLatest, of, throwError } from 'rxjs';
import { CashbackStoreModule } from './cashback-store.module';
import { CashbackFacade } from './cashback.facade';

it('the balance is shown as long as the partner knows the customer', () => {
  const getSaldoCashback = vi.fn();
  let isDesktop = false;
  TestBed.configureTestingModule({
    imports: [CashbackStoreModule],
    providers: [
      provideStore(),
      { provide: FilialFacade, useValue: { filial$: of({ id: 5 }) } },
      { provide: LayoutUtilsService, useValue: { isDesktop: () => isDesktop } },
      { provide: CashbackWsService, useValue: { getSaldoCashback } },
    ],
  });
  const facade = TestBed.inject(CashbackFacade);
  let mostrado: unknown;
  combineLatest([facade.exibeCashback$, facade.saldoCashback$, facade.loading$]).subscribe(
    (valores) => (mostrado = valores),
  );
  const pedir = (resposta: unknown) => {
    getSaldoCashback.mockReturnValueOnce(resposta);
    facade.getSaldoCashback();
    return mostrado;
  };

  expect(pedir(of({ success: true, saldo: { saldo: 37.5 } }))).toEqual([true, 37.5, false]);
  expect(pedir(throwError(() => new Error()))).toEqual([true, 37.5, false]);
  isDesktop = true;
  expect(pedir(of({ success: false, message: 'Parceiro inválido' }))).toEqual([true, 37.5, false]);
  isDesktop = false;
  expect(pedir(of({ success: false }))).toEqual([false, 0, false]);
});
