/*
 * Runs the session's facade, effects, reducer and service together, with only the API replaced.
 * Each request is a subject that the test answers or fails by hand, which makes it possible to
 * count requests and to let something happen while one is pending.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { provideStore, Store } from '@ngrx/store';
import { SessaoApiService } from '@services/store/sessao-api.service';
import { Subject } from 'rxjs';
import { SessaoStoreModule } from './sessao-store.module';
import { SessaoActions } from './sessao.actions';
import { SessaoFacade } from './sessao.facade';
import { SessaoService } from './sessao.service';

describe('the session', () => {
  const getSessaoId = vi.fn<() => Subject<{ data: { sessao_id: string } }>>();
  let requests: ReturnType<typeof getSessaoId>[];
  let facade: SessaoFacade;
  let service: SessaoService;

  // Answers the newest request. Completing it also makes the service forget it as pending.
  function answer(sessao_id: string) {
    requests.at(-1)?.next({ data: { sessao_id } });
    requests.at(-1)?.complete();
  }

  beforeEach(() => {
    requests = [];
    // A subject of its own for each call, since one that has failed cannot emit again.
    getSessaoId.mockImplementation(() => {
      const request = new Subject<{ data: { sessao_id: string } }>();
      requests.push(request);
      return request;
    });
    TestBed.configureTestingModule({
      imports: [SessaoStoreModule],
      providers: [provideStore(), { provide: SessaoApiService, useValue: { getSessaoId } }],
    });
    facade = TestBed.inject(SessaoFacade);
    service = TestBed.inject(SessaoService);
  });

  it('is asked for until there is one, and then has a cart', () => {
    // Must come before the failure, because the wait for the next try starts there.
    vi.useFakeTimers();
    const dispatch = vi.spyOn(TestBed.inject(Store), 'dispatch');
    facade.init();
    requests[0].error(new HttpErrorResponse({ status: 500 }));
    expect(service.getSessaoId()).toBe('');
    // Long enough for the second request to be made, which answer() then serves.
    vi.advanceTimersByTime(5000);
    answer('first');
    expect(localStorage.getItem('sessao-id')).toBe('first');
    expect(dispatch).not.toHaveBeenCalledWith(SessaoActions.visitanteVoltou());

    // The id is stored now and there is no customer token, so this announces a visitor and makes
    // no third request.
    facade.init();
    expect(dispatch).toHaveBeenLastCalledWith(SessaoActions.visitanteVoltou());
    expect(requests).toHaveLength(2);
  });

  it('is the same for all who wait for it, and for all tabs', () => {
    const seen: string[] = [];
    facade.init();
    service.obterSessaoId().subscribe((id) => seen.push(id));
    service.obterSessaoId().subscribe((id) => seen.push(id));
    // The effect and both subscribers share this one.
    expect(requests).toHaveLength(1);
    // Another tab stores its id while the request is pending. The late answer must not replace it,
    // and those who wait receive the stored id instead of their own.
    localStorage.setItem('sessao-id', 'other-tab');
    answer('late');
    expect(seen).toEqual(['other-tab', 'other-tab']);
    expect(service.getSessaoId()).toBe('other-tab');
  });
});
