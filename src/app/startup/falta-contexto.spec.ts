/*
 * Plays both reasons for waiting through faltaContexto on a fake clock, with subjects in place of
 * the facades' streams and a shop that is open throughout.
 */
import { TestBed } from '@angular/core/testing';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { BehaviorSubject, Subject } from 'rxjs';
import { faltaContexto } from './falta-contexto';

it('says after a while that the centre or the customer’s record is missing, until both are there', () => {
  vi.useFakeTimers();
  const cd$ = new Subject<object>();
  const isAusente$ = new BehaviorSubject(false);
  TestBed.configureTestingModule({
    providers: [
      { provide: FilialFacade, useValue: { aberta$: new BehaviorSubject(true) } },
      { provide: CdFacade, useValue: { cd$ } },
      { provide: ClienteFacade, useValue: { isAusente$ } },
    ],
  });
  let falta: boolean | undefined;
  TestBed.runInInjectionContext(faltaContexto).subscribe((value) => (falta = value));
  const after = (ms: number) => {
    vi.advanceTimersByTime(ms);
    return falta;
  };
  // 3000 ms lie within the 6000 of patience, 7000 in all beyond them. A cd$ that has sent nothing
  // counts as no centre.
  expect([after(3000), after(4000)]).toEqual([false, true]);
  cd$.next({});
  expect(falta).toBe(false);
  isAusente$.next(true);
  // The new lack starts a timer of its own: the 7000 ms already waited don't count.
  expect([after(3000), after(4000)]).toEqual([false, true]);
  isAusente$.next(false);
  expect(falta).toBe(false);
});
