/*
 * Checks the four route guards of the customer against a shop started by `openShop`, with the
 * login planted as a token in local storage and the back end's replies handed out by
 * `shop.answer`. Each test calls `open` first, since that sets `shop` and starts reading the
 * customer's record. A guard that may wait is entered through `follow` before the reply is given,
 * so that both the waiting and the final answer can be seen.
 */
import { TestBed } from '@angular/core/testing';
import {
  ActivatedRouteSnapshot,
  GuardResult,
  RedirectCommand,
  RouterStateSnapshot,
} from '@angular/router';
import type { Cliente } from '@core/records/cliente';
import { Store } from '@ngrx/store';
import { isObservable, Observable } from 'rxjs';
import { openShop } from '../../../testing/customer-shop';
import { ParametrosFacade } from '../parametros/parametros.facade';
import { AuthGuard } from './auth.guard';
import { CadastroIncompletoGuard } from './cadastro-incompleto.guard';
import { ClienteActions } from './cliente.actions';
import { ClienteFacade } from './cliente.facade';
import { ExigeAutenticacaoGuard } from './exige-autenticacao.guard';
import { TelefoneValidadoGuard } from './telefone-validado.guard';

const route = {} as ActivatedRouteSnapshot;
const to = (url: string) => ({ url }) as RouterStateSnapshot;

/** The guard's answer as text; nothing while it waits. */
function follow(answer: GuardResult | Observable<GuardResult>) {
  // Handed back at once and filled in later, so a test can read `seen.answer` again after each
  // reply.
  const seen: { answer?: string } = {};
  const show = (result: GuardResult) => {
    // A `RedirectCommand` wraps its address; taken out, it turns into text just as a plain
    // `UrlTree` does.
    const target = result instanceof RedirectCommand ? result.redirectTo : result;
    seen.answer = String(target);
  };
  if (isObservable(answer)) answer.subscribe(show);
  else show(answer);
  return seen;
}

describe('the guards of the customer', () => {
  let shop: ReturnType<typeof openShop>;

  function open(token: string, pinAtivo = false) {
    // Has to be stored before `init` reads it: 'ana' sends for the record, an empty token sends
    // for nothing.
    localStorage.setItem('cliente-token', token);
    shop = openShop({ pinAtivo });
    TestBed.inject(ClienteFacade).init();
  }

  it('AuthGuard brings visitors back after the login', () => {
    open('');
    const guard = TestBed.inject(AuthGuard);
    const target = guard.canActivate(route, to('/minhas-listas?aba=1'));
    // The page's own query travels inside the one parameter: `?aba=1` becomes `%3Faba%3D1`.
    expect(String(target)).toBe('/login?redirectTo=%2Fminhas-listas%3Faba%3D1');
    localStorage.setItem('cliente-token', 'ana');
    expect(guard.canActivate(route, to('/minhas-listas'))).toBe(true);
  });

  it.each([
    ['ana', true, 'true'],
    ['', false, 'true'],
    ['', true, '/login'],
  ])('ExigeAutenticacaoGuard with token "%s" and demand %s: %s', (token, exige, expected) => {
    open(token);
    const seen = follow(TestBed.inject(ExigeAutenticacaoGuard).canActivate());
    // A visitor's answer hangs on the parameters, which are set only on the next line.
    if (!token) expect(seen.answer).toBeUndefined();
    TestBed.inject(ParametrosFacade).setParametros({ exige_autenticacao: exige } as never);
    expect(seen.answer).toBe(expected);
  });

  // Without codes nothing is asked, hence the count of 0; in the last row a failed request lets
  // the customer through.
  it.each([
    [false, null, 200, 'true'],
    [true, { telefone_celular_validado: true }, 200, 'true'],
    [true, { telefone_celular_validado: false }, 200, '/validar-telefone'],
    [true, null, 500, 'true'],
  ])('TelefoneValidadoGuard with codes %s and %j (%i): %s', (pin, data, status, expected) => {
    open('ana', pin);
    const seen = follow(TestBed.inject(TelefoneValidadoGuard).canActivate());
    expect(shop.answer('/clientes/otp', { data }, status)).toBe(pin ? 1 : 0);
    expect(seen.answer).toBe(expected);
  });

  it('asks once about a validated number, until it changes', () => {
    open('ana', true);
    const guard = TestBed.inject(TelefoneValidadoGuard);
    const answer = (telefone_celular_validado: boolean) => {
      const seen = follow(guard.canActivate());
      const asked = shop.answer('/clientes/otp', { data: { telefone_celular_validado } });
      return [seen.answer, asked];
    };
    expect(answer(false)).toEqual(['/validar-telefone', 1]);
    expect(answer(true)).toEqual(['true', 1]);
    // The yes before it is remembered, so no request is there to take this `false`. The first no
    // wasn't kept, which is why the second call asked again.
    expect(answer(false)).toEqual(['true', 0]);
    // The action alone makes `ConferenciaService` forget its yes; the number needn't differ.
    const cliente = { id: 1 } as Cliente;
    TestBed.inject(Store).dispatch(
      ClienteActions.editClienteSuccess({ cliente, urlToRedirect: '' }),
    );
    expect(answer(false)).toEqual(['/validar-telefone', 1]);
  });

  describe('CadastroIncompletoGuard', () => {
    const enter = () =>
      follow(TestBed.inject(CadastroIncompletoGuard).canActivate(route, to('/minhas-listas')));
    const loadCliente = (telefone_celular: string | null, status = 200) =>
      shop.answer('/loja/cliente/index', { data: { id: 1, telefone_celular } }, status);

    // The reply `{}` has no `data`, which counts as a complete registration, so the redirect in
    // the third row comes from the missing number.
    it.each([
      [false, null, 200, 'true'],
      [true, '51988887777', 200, 'true'],
      [true, null, 200, '/validar-telefone/completar-cadastro?redirectTo=%2Fminhas-listas'],
      [true, '51988887777', 500, 'true'],
    ])('with codes %s and the number %s (%i): %s', (pinAtivo, numero, status, expected) => {
      open('ana', pinAtivo);
      const seen = enter();
      expect(seen.answer).toBeUndefined();
      loadCliente(numero);
      expect(shop.answer('/cadastro_incompleto', {}, status)).toBe(pinAtivo ? 1 : 0);
      expect(seen.answer).toBe(expected);
    });

    it('waits for a record that failed to load until it can be had', () => {
      open('ana');
      loadCliente(null, 500);
      const seen = enter();
      expect(seen.answer).toBeUndefined();
      // Asks again although the token is the same, because the store still holds no customer.
      TestBed.inject(ClienteFacade).init();
      loadCliente(null);
      expect(seen.answer).toBe('true');
    });

    it('lets go who has logged out, and whoever leaves for the home page', () => {
      open('ana', true);
      const guard = TestBed.inject(CadastroIncompletoGuard);
      const leaveFor = (url: string) =>
        follow(guard.canDeactivate(null, route, to('/minhas-listas'), to(url))).answer;
      expect(leaveFor('/home')).toBe('true');
      // Only the bare address counts as the home page; with a query the guard waits for the
      // record, which is never answered here.
      expect(leaveFor('/home?x=1')).toBeUndefined();
      TestBed.inject(ClienteFacade).logout();
      shop.answer('/loja/clientes/logout');
      expect(leaveFor('/loja')).toBe('true');
    });
  });
});
