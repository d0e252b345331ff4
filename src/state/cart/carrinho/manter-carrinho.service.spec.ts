/*
 * Checks the order of dialogs against a real `DialogService`, with the facade and the store
 * stubbed. The cart question waits until the open dialog is answered, and a question put later
 * stays behind it.
 */
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { DialogService } from '@ui/dialog/dialog.service';
import { eventually } from '../../../testing/eventually';
import { CarrinhoFacade } from './carrinho.facade';
import { ManterCarrinhoService } from './manter-carrinho.service';

it('the question of two carts comes after an open dialog, and keeps its place', async () => {
  const manterCarrinhoAnonimo = vi.fn();
  // The stubbed `selectSignal` returns undefined, which suffices because declining never reads the
  // login's target.
  TestBed.configureTestingModule({
    providers: [
      { provide: CarrinhoFacade, useValue: { manterCarrinhoAnonimo } },
      { provide: Store, useValue: { selectSignal: vi.fn() } },
    ],
  });
  const dialog = TestBed.inject(DialogService);
  const title = () => document.querySelector('orv-dialog:last-of-type h2')?.textContent?.trim();
  document.body.innerHTML = '<div id="component-injector-target"></div>';

  const biometria = dialog.perguntar({ title: 'Login com biometria' });
  void TestBed.inject(ManterCarrinhoService).openDialogManterCarrinho(false);
  // Lets pending promise callbacks run, so a question that failed to wait would show.
  await Promise.resolve();
  expect(title()).toBe('Login com biometria');
  dialog.dialogClick.next(true);
  await biometria;
  await eventually(() => expect(title()).toBe('Atenção'));

  // Taken before "Outra" is asked, so that the answer goes to the question on screen.
  const { dialogClick } = dialog;
  void dialog.perguntar({ title: 'Outra' });
  expect(title()).toBe('Atenção');
  dialogClick.next(false);
  await eventually(() => expect(manterCarrinhoAnonimo).toHaveBeenCalledOnce());
  expect(title()).toBe('Outra');
});
