import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { provideStore, Store } from '@ngrx/store';
import { SessaoApiService } from '@services/store/sessao-api.service';
import { of, throwError } from 'rxjs';
import { ClienteActions } from '../cliente/cliente.actions';
import { SessaoStoreModule } from './sessao-store.module';
import { SessaoActions } from './sessao.actions';
import { SessaoFacade } from './sessao.facade';
import { SessaoService } from './sessao.service';

it('the session is asked for once, then has a cart, and is new after a logout', () => {
  localStorage.clear();
  const getSessaoId = vi
    .fn()
    .mockReturnValueOnce(throwError(() => new HttpErrorResponse({ status: 500 })))
    .mockReturnValueOnce(of({ data: { sessao_id: 'first' } }))
    .mockReturnValueOnce(of({ data: { sessao_id: 'second' } }));
  TestBed.configureTestingModule({
    imports: [SessaoStoreModule],
    providers: [provideStore(), { provide: SessaoApiService, useValue: { getSessaoId } }],
  });
  const facade = TestBed.inject(SessaoFacade);
  const service = TestBed.inject(SessaoService);
  const dispatch = vi.spyOn(TestBed.inject(Store), 'dispatch');

  facade.init();
  expect(service.getSessaoId()).toBe('');
  facade.init();
  expect(dispatch).not.toHaveBeenCalledWith(SessaoActions.visitanteVoltou());
  facade.init();
  expect(dispatch).toHaveBeenLastCalledWith(SessaoActions.visitanteVoltou());
  expect(service.getSessaoId()).toBe('first');

  TestBed.inject(Store).dispatch(ClienteActions.logoutSuccess({}));
  expect(service.getSessaoId()).toBe('second');
  expect(localStorage.getItem('sessao-id')).toBe('second');
});
