import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { DialogService } from '@ui/dialog/dialog.service';
import { CarrinhoFacade } from './carrinho.facade';
import { ManterCarrinhoService } from './manter-carrinho.service';

it('the question of two carts comes after an open dialog, and again when one takes its place', async () => {
  const manterCarrinhoAnonimo = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: CarrinhoFacade, useValue: { manterCarrinhoAnonimo } },
      { provide: Router, useValue: {} },
      { provide: Store, useValue: { selectSignal: vi.fn() } },
    ],
  });
  const dialog = TestBed.inject(DialogService);
  const title = () => document.querySelector('orv-dialog:last-of-type h2')?.textContent?.trim();
  document.body.innerHTML = '<div id="component-injector-target"></div>';

  const biometria = dialog.perguntar({ title: 'Login com biometria' });
  void TestBed.inject(ManterCarrinhoService).openDialogManterCarrinho(false);
  await Promise.resolve();
  expect(title()).toBe('Login com biometria');
  dialog.dialogClick.next(true);
  await biometria;
  await vi.waitFor(() => expect(title()).toBe('Atenção'));

  const outra = dialog.perguntar({ title: 'Outra' });
  await vi.waitFor(() => expect(title()).toBe('Outra'));
  dialog.dialogClick.next(true);
  await outra;
  await vi.waitFor(() => expect(title()).toBe('Atenção'));
  expect(manterCarrinhoAnonimo).not.toHaveBeenCalled();

  dialog.dialogClick.next(false);
  await vi.waitFor(() => expect(manterCarrinhoAnonimo).toHaveBeenCalledOnce());
});
