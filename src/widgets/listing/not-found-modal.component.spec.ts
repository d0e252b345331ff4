/*
 * Drives the product request through its real form inside the modal, with the branch, the sending
 * and the dialog stubbed. The helper open builds the modal with a chosen answer of the server and
 * returns the spies beside a few readers of the page. Each test then sends a text and checks what
 * was requested, whether the modal is still open and what the field holds.
 */
import { TestBed } from '@angular/core/testing';
import { ProdutoFacade } from '@state/catalogue/produto/produto.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { Observable, of, throwError } from 'rxjs';
import { NotFoundModalComponent } from './not-found-modal.component';

/**
 * The answer is an observable, so one helper serves both success and failure.
 */
function open(answer: Observable<unknown>) {
  const solicitarProduto = vi.fn(() => answer);
  const perguntar = vi.fn(() => Promise.resolve('sim'));
  TestBed.configureTestingModule({
    providers: [
      { provide: FilialFacade, useValue: { filial$: of({ id: 5 }) } },
      { provide: ProdutoFacade, useValue: { solicitarProduto } },
      { provide: DialogService, useValue: { perguntar } },
    ],
  });
  const fixture = TestBed.createComponent(NotFoundModalComponent);
  // The model starts as false, so the modal has to be opened from outside.
  fixture.componentRef.setInput('abrirModalProcurarProduto', true);
  fixture.detectChanges();
  const host: HTMLElement = fixture.nativeElement;
  // Looked up anew at each call, and undefined-tolerant in typed, as the field need not be in the
  // document.
  const input = () => host.querySelector<HTMLInputElement>('input[formControlName=produto]');
  return {
    solicitarProduto,
    perguntar,
    isOpen: () => fixture.componentInstance.abrirModalProcurarProduto(),
    typed: () => input()?.value,
    async send(texto: string) {
      const field = input();
      if (!field) throw new Error('no form');
      field.value = texto;
      // The form control takes its value from this event, not from the assignment above.
      field.dispatchEvent(new Event('input'));
      // Unlike submit(), this fires the submit event that the form listens to.
      host.querySelector('form')?.requestSubmit();
      await fixture.whenStable();
    },
    text: () => host.textContent,
  };
}

it('sends nothing without a product', async () => {
  const modal = open(of({}));
  await modal.send('');
  expect(modal.solicitarProduto).not.toHaveBeenCalled();
  expect(modal.isOpen()).toBe(true);
  expect(modal.text()).toContain('Por favor, informe um produto.');
});

// The last column tells two things: the text left in the field and, by being empty or not, whether
// the modal has closed.
it.each([
  ['closes and thanks', of({ success: true }), 'Obrigado pela sua sugestão!', ''],
  [
    'shows the failure and keeps the text',
    throwError(() => new Error()),
    'Erro ao enviar formulário',
    'Pequi',
  ],
])('%s', async (_, answer, title, left) => {
  const modal = open(answer);
  await modal.send('Pequi');
  // The 5 is the id of the stubbed branch; the optional fields go along as empty strings, not
  // null.
  expect(modal.solicitarProduto).toHaveBeenCalledExactlyOnceWith(5, {
    produto: 'Pequi',
    codigo_barras: '',
    observacao: '',
  });
  expect(modal.isOpen()).toBe(!!left);
  expect(modal.perguntar).toHaveBeenCalledWith(expect.objectContaining({ title }));
  // After success this expects an empty string and not undefined, so the field must still exist
  // once the modal is closed.
  expect(modal.typed()).toBe(left);
});
