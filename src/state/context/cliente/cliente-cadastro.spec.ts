/*
 * Exercises saving customer data, signing up, and validating or logging in by SMS code, all
 * through ClienteFacade. Each test first calls open, which builds the shop and injects the facade,
 * then triggers an action and supplies the server's reply by hand with shop.answer. Effects
 * therefore run only as far as the replies given so far, which lets a test look at the state
 * between two requests. Results are read from the recorded navigations, dialogs and toasts, from
 * the facade's streams, and from the requests still pending.
 */
import { TestBed } from '@angular/core/testing';
import type { EditClienteRequest } from '@core/records/cliente';
import { Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { openShop } from '../../../testing/customer-shop';
import { eventually } from '../../../testing/eventually';
import { FilialActions } from '../filial/filial.actions';
import { ParametrosFacade } from '../parametros/parametros.facade';
import { ClienteFacade } from './cliente.facade';

/**
 * The stored number is bare digits, while the form cases below send it masked, so a comparison has
 * to ignore the mask.
 */
const ANA = { id: 10, telefone_celular: '51988887777', data_nascimento: null };

describe('the customer’s data and mobile number', () => {
  let shop: ReturnType<typeof openShop>;
  let cliente: ClienteFacade;

  // Has to run before anything touches cliente or shop, because both are assigned here and not in
  // a beforeEach: the tests need different values of pinAtivo.
  function open(pinAtivo: boolean) {
    shop = openShop({ pinAtivo });
    cliente = TestBed.inject(ClienteFacade);
  }

  // With validarPin the token comes from an answered login request; without it the token is handed
  // straight to getCliente and no login request is made. Both ways then need the customer record
  // answered. Clearing the mock at the end keeps navigations caused by the login itself out of the
  // later assertions.
  function logIn(validarPin = true) {
    if (validarPin) {
      cliente.login({ usuario: 'ana', password: 'x' });
      shop.answer('/logar', { data: 'ana' });
    } else {
      cliente.getCliente('ana');
    }
    shop.answer('/loja/cliente/index', { data: ANA });
    shop.navigate.mockClear();
  }

  // Reduces each dialog call to its title, subtitle and confirm label, so that whole lists can be
  // compared and an extra dialog also fails the test.
  const dialogs = () =>
    shop.ask.mock.calls.map(([{ title, subTitle, buttonConfirmText }]) => [
      title,
      subTitle,
      buttonConfirmText,
    ]);

  it('takes the answer whether codes are on into the parameters', async () => {
    open(false);
    const filial = { id: 5 } as never;
    TestBed.inject(Store).dispatch(
      FilialActions.getFilialPorOrvalisFilialIdSuccess({ filial } as never),
    );
    // The shop was opened with codes off, so the true read below has to come from this answer.
    shop.answer('/clientes/pin_ativo', { data: { pin_ativo: true } });
    expect(await firstValueFrom(TestBed.inject(ParametrosFacade).pinAtivo$)).toBe(true);
  });

  it('asks once for the branch in use, and not again for the next one', () => {
    open(false);
    const answered = vi.fn();
    cliente.solicitarExclusao('Mudei de cidade').subscribe(answered);
    // The return value counts the requests that were answered: one for branch 5, then none for
    // branch 6, since a change of branch must not send the customer's request a second time.
    expect(shop.answer('/solicitacoes/filial/5')).toBe(1);
    shop.filial.next({ id: 6 });
    expect(shop.answer('/solicitacoes/filial/6')).toBe(0);
    expect(answered).toHaveBeenCalledOnce();
  });

  // Columns are the number sent, whether codes are on, and the page expected. In the second row
  // (51) 98888-7777 reduces to 51988887777, which is ANA's stored number, so it counts as
  // unchanged. Only a different number with codes on leads to validation, with the original target
  // kept in redirectTo.
  it.each([
    ['another number', '(51) 97777-6666', true, '/validar-telefone/minha-conta?redirectTo=perfil'],
    ['the same number with its mask', '(51) 98888-7777', true, '/perfil'],
    ['no number, as companies send', undefined, true, '/perfil'],
    ['another number where codes are off', '(51) 97777-6666', false, '/perfil'],
  ])('after saving %s leads on to the right page', (_, telefone_celular, pinAtivo, url) => {
    open(pinAtivo);
    logIn(false);
    cliente.editCliente({ telefone_celular, password: 'x' } as EditClienteRequest, 'perfil');
    shop.answer('/loja/clientes/edit/', { cliente: ANA });
    expect(shop.navigate.mock.calls.map(([target]) => String(target))).toEqual([url]);
    expect(shop.toast).toHaveBeenCalledWith('Dados salvos com sucesso', 2);
    // With no such request the destructured value is undefined, and so is its body. One assertion
    // thus covers both outcomes: the new number is sent for invalidation, or nothing is sent at
    // all.
    const [invalidated] = shop.pending('/clientes/otp/invalidar');
    expect(invalidated?.request.body).toEqual(url === '/perfil' ? undefined : { telefone_celular });
  });

  it('data saved late lead away from no other page, and end with their customer', async () => {
    open(false);
    logIn(false);
    const dados = { nome: 'Ana Maria', password: 'x' };
    cliente.editCliente(dados, 'perfil');
    // The real navigation is needed from here on, because the test depends on the router's URL
    // actually changing before the answer arrives.
    shop.navigate.mockRestore();
    await TestBed.inject(Router).navigateByUrl('/?outra=pagina');
    shop.answer('/loja/clientes/edit/', { cliente: { ...ANA, nome: 'Ana Maria' } });
    expect(shop.toast).toHaveBeenCalledWith('Dados salvos com sucesso', 2);
    // The late answer still updates the record and shows the toast; only the redirect to perfil is
    // dropped.
    expect(TestBed.inject(Router).url).toBe('/?outra=pagina');
    expect(await firstValueFrom(cliente.cliente$)).toMatchObject({ nome: 'Ana Maria' });

    cliente.editCliente(dados, 'perfil');
    cliente.logout();
    shop.answer('/logout');
    // A logout has to cancel the edit in flight, otherwise its answer could put the old customer's
    // data back into the emptied state.
    expect(shop.pending('/loja/clientes/edit/').every(({ cancelled }) => cancelled)).toBe(true);
    expect(await firstValueFrom(cliente.cliente$)).toBeNull();
  });

  // Columns are codes on, login by password, number already validated, and redirect expected. Only
  // the first row meets all conditions: codes on, a real login, and a number not yet validated.
  // Each other row breaks exactly one of them or, with codes off, shows that nothing is asked.
  it.each([
    ['a login', true, true, false, true],
    ['a login with a validated number', true, true, true, false],
    ['a login where codes are off', false, true, false, false],
    ['a start with a stored token', true, false, false, false],
  ])('asks for a validated number after %s', (_, pinAtivo, login, validated, expected) => {
    open(pinAtivo);
    logIn(login);
    shop.answer('/clientes/otp', { data: { telefone_celular_validado: validated } });
    const target = ['/validar-telefone', { state: { editarNumero: true } }];
    expect(shop.navigate.mock.calls).toEqual(expected ? [target] : []);
  });

  it('puts a validated number on the record and says so', async () => {
    open(true);
    logIn(false);
    // The message is cut at each exclamation mark: the first piece becomes the title, the second
    // the subtitle with its leading space, and the third, Fim, is dropped.
    cliente.validarOTP('123456', 'Número validado! Boas compras.! Fim', '/carrinho');
    shop.answer('/clientes/otp/validar', { data: { telefone_celular: '51977776666' } });
    expect(await firstValueFrom(cliente.cliente$)).toMatchObject({
      telefone_celular: '51977776666',
      telefone_celular_formatado: '(51) 97777-6666',
    });
    expect(dialogs()).toEqual([['Número validado', ' Boas compras.', 'Acessar a Loja']]);
    const replaced = ['/carrinho', { replaceUrl: true }];
    // The navigation waits for the dialog's promise, so it cannot be asserted synchronously.
    await eventually(() => expect(shop.navigate.mock.calls).toEqual([replaced]));
  });

  it('explains why a code was refused, and tells a lost answer in passing', () => {
    open(true);
    cliente.validarOTP('1', '');
    // A 400 with a reason is a refusal and opens a dialog. The markup in the reason must come out
    // escaped in the subtitle.
    shop.answer('/clientes/otp/validar', { error: 'Código inválido! <b>Tente</b>' }, 400);
    expect(dialogs()).toEqual([
      ['Código inválido', ' &lt;b&gt;Tente&lt;/b&gt;', 'Tentar novamente'],
    ]);
    expect(shop.toast).not.toHaveBeenCalled();

    cliente.validarOTP('1', '');
    cliente.solicitaEnvioSMSLogin('51988887777', '1');
    shop.answer('/clientes/otp/validar', null, 500);
    // After the 500 the code's fate is unknown, so the validation state is queried. The answer
    // false settles it as a failure, and the customer gets a toast, not a dialog.
    shop.answer('/clientes/otp', { data: { telefone_celular_validado: false } });
    shop.answer('/solicitar_pin_para_login', null, 500);
    expect(shop.ask).toHaveBeenCalledOnce();
    expect(shop.toast.mock.calls).toEqual([
      ['Erro interno do servidor.', 2],
      ['Erro interno do servidor.', 2],
    ]);
  });

  it('logs in by code, and explains each refusal by its own reason', async () => {
    open(true);
    cliente.solicitaEnvioSMSLogin('51988887777', '1');
    shop.answer(
      '/solicitar_pin_para_login',
      { error: 'Telefone celular não cadastrado para este CPF' },
      400,
    );
    cliente.solicitaEnvioSMSLogin('51988887777', '1');
    // Without a body there is no known reason to match, so the dialog falls back to the text about
    // a number that is not validated.
    shop.answer('/solicitar_pin_para_login', null, 400);
    expect(dialogs().map(([title]) => title)).toEqual([
      'Telefone celular não cadastrado!',
      'Número de celular não validado!',
    ]);

    cliente.validarPin('51988887777', '1', '123456');
    shop.answer('/validar_pin_para_login', { data: { token: 'ana' } });
    expect(localStorage.getItem('cliente-token')).toBe('ana');
    shop.answer('/loja/cliente/index', { data: ANA });
    expect(await firstValueFrom(cliente.isLogged$)).toBe(true);
    // A login by code is followed by the check of the validated number too, so one such request
    // must be waiting.
    expect(shop.pending('/clientes/otp')).toHaveLength(1);
  });

  it('tells why a sign-up was refused; after a lost answer it offers the login', async () => {
    open(true);
    shop.ask.mockResolvedValue('sim');
    cliente.addCliente({ nome: 'Ana' });
    shop.answer('/clientes/add', { message: 'E-mail já cadastrado' }, 400);
    expect(shop.toast.mock.calls).toEqual([['E-mail já cadastrado', 2]]);
    expect(shop.ask).not.toHaveBeenCalled();

    cliente.addCliente({ nome: 'Ana' });
    // A 503 leaves open whether the account was created, which is why the login is offered here,
    // while the 400 above only shows its reason in a toast.
    shop.answer('/clientes/add', null, 503);
    expect(dialogs().map(([title]) => title)).toEqual(['A loja não respondeu']);
    await eventually(() => expect(shop.navigate).toHaveBeenCalledWith('/login'));
    expect(shop.toast).toHaveBeenCalledOnce();
  });

  it('logs a new customer in', async () => {
    open(true);
    cliente.addCliente({ nome: 'Ana' });
    shop.answer('/clientes/add', { cliente: ANA, token: 'ana' });
    // The sign-up answer already holds a customer and a token, yet loading lasts until the record
    // has been read with that token.
    expect(await firstValueFrom(cliente.loading$)).toBe(true);
    shop.answer('/loja/cliente/index', { data: ANA });
    expect(await firstValueFrom(cliente.isLogged$)).toBe(true);
    expect(shop.toast).toHaveBeenCalledWith('Dados salvos com sucesso', 2);
    expect(shop.navigate).not.toHaveBeenCalled();
  });
});
