/*
 * Runs the guard's canActivate() against a stubbed ConferenciaService stream that says yes, says
 * no or fails. The token and the wide window are fixed, so the guard gets past its early return
 * and hands back an Observable. The real Router is there because the refusal is a UrlTree built by
 * it.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, UrlTree } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { ConferenciaService } from '@state/context/cliente/conferencia.service';
import { firstValueFrom, Observable, of, throwError } from 'rxjs';
import { CadastroIncompletoDesktopGuard } from './cadastro-incompleto-desktop.guard';

it.each([
  ['who has finished the sign-up', of(true), 'true'],
  ['who has not', of(false), '/'],
  ['of whom nothing could be learnt', throwError(() => new Error('lost')), 'true'],
])('the checkout of a wide window takes a customer %s', async (_, cadastroCompleto$, expected) => {
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      { provide: ClienteTokenService, useValue: { getToken: () => 'token' } },
      { provide: LayoutUtilsService, useValue: { isDesktop: () => true } },
      { provide: ConferenciaService, useValue: { cadastroCompleto$ } },
    ],
  });
  const decision = TestBed.inject(CadastroIncompletoDesktopGuard).canActivate();
  const result = await firstValueFrom(decision as Observable<boolean | UrlTree>);
  // String() makes both kinds of answer comparable: true becomes 'true', and a UrlTree writes
  // itself as its address, '/'.
  expect(String(result)).toBe(expected);
});
