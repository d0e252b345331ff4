/*
 * Drives insistir by hand and records the type of what it emits, with 'fim' for its completion.
 * The network and the router are subjects, so a test decides when another try is worthwhile and
 * which page is open. Nothing here waits for real time: the list can be checked straight after a
 * subject has emitted.
 */
import { TestBed } from '@angular/core/testing';
import { NavigationEnd, Router } from '@angular/router';
import type { Failure } from '@core/failures/failure';
import type { Action } from '@ngrx/store';
import { NetworkService } from '@services/phone/network.service';
import { CompraEmProcessoProviderFacade } from '@state/context/compra-em-processo/compra-em-processo-provider.facade';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { BehaviorSubject, defer, EMPTY, of, Subject, take, throwError } from 'rxjs';
import { ReleituraService } from './releitura.service';

function ler(falhas: number) {
  const events = new Subject();
  const router = { url: '/pagamento', events };
  const compraId$ = new BehaviorSubject<number | undefined>(7);
  const rede$ = new Subject<void>();
  TestBed.configureTestingModule({
    providers: [
      { provide: Router, useValue: router },
      { provide: NetworkService, useValue: { worthAnotherTry$: () => rede$.pipe(take(1)) } },
      { provide: CompraEmProcessoProviderFacade, useValue: { compraId$ } },
      { provide: CompraEmProcessoFacade, useValue: { compraRecusada$: EMPTY } },
    ],
  });
  const lidos: string[] = [];
  let vez = 0;
  // defer counts at subscription, so a new try is a new read: with falhas = 2 the first two fail
  // and the third gives 'lido'.
  const leitura$ = defer(() =>
    vez++ < falhas ? throwError((): Partial<Failure> => ({ status: 0 })) : of({ type: 'lido' }),
  );
  TestBed.inject(ReleituraService)
    .insistir(7, (): Action => ({ type: 'falha' }))(leitura$)
    .subscribe({ next: ({ type }) => lidos.push(type), complete: () => lidos.push('fim') });
  return {
    lidos,
    compraId$,
    rede$,
    abrir(url: string) {
      // The url must change before the event goes out, because the service reads router.url when
      // NavigationEnd arrives.
      router.url = url;
      events.next(new NavigationEnd(1, url, url));
    },
  };
}

describe('what lowers a bill and could not be read', () => {
  it('is told at once, and read again while the payment is open', () => {
    const { lidos, rede$, abrir } = ler(2);
    expect(lidos).toEqual(['falha']);
    rede$.next();
    expect(lidos).toEqual(['falha', 'falha']);
    abrir('/home');
    // The network is ready, but the url is /home: the third read waits for the navigation to the
    // payment.
    rede$.next();
    expect(lidos).toHaveLength(2);
    abrir('/pagamento/forma-pagamento');
    expect(lidos).toEqual(['falha', 'falha', 'lido', 'fim']);
  });

  it('is of no use to another purchase', () => {
    const { lidos, compraId$, rede$ } = ler(9);
    // 8 is not the 7 being read for, so the stream ends and the network's signal finds no
    // listener.
    compraId$.next(8);
    rede$.next();
    expect(lidos).toEqual(['falha', 'fim']);
  });
});
