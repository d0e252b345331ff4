/*
 * Plays a back end that may lose its answers and checks what `LostAnswers` makes of them. `add`
 * starts a change, `answer` settles its POST and `look` settles the GET that asks how things
 * stand. The calls must come in the order in which the requests leave, since `expectOne` throws if
 * the request isn't open. `kept` is the back end's memory and lasts through one test.
 */
import { HttpErrorResponse, provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ENVIRONMENT } from '@core/settings/environment';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { ApiService } from '@services/clients/api.service';
import { httpErrorInterceptor } from '@services/clients/http-error.interceptor';
import { MessageService } from '@ui/message/message.service';
import { firstValueFrom, map } from 'rxjs';
import { logoutSuccess } from './logout';
import { LostAnswers } from './lost-answers';

describe('a change whose answer is lost', () => {
  const toast = vi.fn();
  let http: HttpTestingController;
  let kept: string[];

  /** The back end makes the change, or not; nobody hears of it unless it says no. */
  const answer = (status: number, isMade: boolean) => {
    // Status 0 stands for a broken connection. With `isMade` the change is kept even so, as when
    // the reply is lost on its way back.
    const request = http.expectOne(({ method }) => method === 'POST');
    if (isMade) kept.push('Festa');
    if (status) request.flush({ message: 'Não' }, { status, statusText: 'no' });
    else request.error(new ProgressEvent('error'));
  };
  const look = (status = 200) =>
    http
      .expectOne(({ method }) => method === 'GET')
      .flush({ success: true, data: kept }, { status, statusText: 'x' });
  const add = () => {
    const api = TestBed.inject(ApiService);
    const change$ = api.post('add', '/lists').pipe(map(() => 'made now'));
    // Gives undefined when the name isn't in the list, which `settle` reads as not made.
    const find = () =>
      api
        .getData<string[]>('get', '/lists', [''])
        .pipe(map((names) => (names.includes('Festa') ? 'made before' : undefined)));
    // A failure becomes its status, so a test can await either outcome as a plain value.
    return firstValueFrom(TestBed.inject(LostAnswers).settle('Festa', change$, find)).catch(
      ({ status }: HttpErrorResponse) => status,
    );
  };

  beforeEach(() => {
    toast.mockReset();
    kept = [];
    // Store and interceptor are the real ones: the logout has to arrive as an action, and the
    // toast has to be held back and told by the code under test.
    TestBed.configureTestingModule({
      providers: [
        provideStore(),
        provideEffects(),
        provideHttpClient(withInterceptors([httpErrorInterceptor])),
        provideHttpClientTesting(),
        { provide: ENVIRONMENT, useValue: { apiUrl: 'https://api', wsUrl: 'https://ws' } },
        { provide: MessageService, useValue: { openErrorMessage: toast } },
      ],
    });
    http = TestBed.inject(HttpTestingController);
  });

  it('is looked up at once, and told as it stands', async () => {
    const made = add();
    answer(0, true);
    look();
    expect(await made).toBe('made before');
    expect(toast).not.toHaveBeenCalled();
  });

  it('has failed when nothing is found, or nobody can be asked: the next try looks first', async () => {
    const lost = add();
    answer(500, false);
    await Promise.resolve();
    // The message waits until the look is over; only then is it certain that the change has
    // failed.
    expect(toast).not.toHaveBeenCalled();
    look();
    expect(await lost).toBe(500);
    expect(toast).toHaveBeenCalledOnce();

    // The first GET comes from the lost try before and finds nothing, so the POST leaves. It is
    // made but its answer is lost, and the look after it fails with 500, so the caller gets the 0
    // of the change itself.
    const again = add();
    look();
    answer(0, true);
    look(500);
    expect(await again).toBe(0);

    // No POST this time: the look finds what the second try left behind.
    const third = add();
    look();
    expect(await third).toBe('made before');
  });

  it('counts as refused when the back end says no, and is forgotten after a logout', async () => {
    const refused = add();
    answer(400, false);
    expect(await refused).toBe(400);

    // The POST leaves at once, without a look before it, so the refusal has left nothing to be
    // asked about.
    const lost = add();
    answer(0, false);
    look();
    await lost;
    TestBed.inject(Store).dispatch(logoutSuccess({}));
    // Were the lost try still remembered, a GET would be open here instead of the POST, and
    // `answer` would throw.
    void add();
    answer(400, false);
    http.verify();
  });
});
