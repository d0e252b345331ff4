import { afterNextRender, Component, ElementRef, inject, model } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import type { SolicitacaoProduto } from '@core/records/produto';
import { ProdutoFacade } from '@state/catalogue/produto/produto.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { ButtonComponent } from '@ui/button/button.component';
import { DialogService } from '@ui/dialog/dialog.service';
import { FieldComponent } from '@ui/field/field.component';
import { ModalComponent } from '@ui/modal/modal.component';
import { firstValueFrom } from 'rxjs';

/** Asks the store to sell a product that the customer did not find. */
@Component({
  selector: 'orv-not-found-modal',
  imports: [ButtonComponent, FieldComponent, ModalComponent, ReactiveFormsModule],
  templateUrl: './not-found-modal.component.html',
  styles: `
    :host {
      width: 0;
      height: 0;
      padding: 0;
      border: 0;
      overflow: visible;
    }
    form {
      display: grid;
      gap: var(--space-4);
      margin-top: var(--space-5);
    }
  `,
  // In the browser's top layer: the tab bar covers the lower end of what lies in a page.
  host: { popover: 'manual' },
})
export class NotFoundModalComponent {
  private readonly produtoFacade = inject(ProdutoFacade);
  private readonly dialog = inject(DialogService);

  readonly abrirModalProcurarProduto = model(false);

  protected readonly filial = toSignal(inject(FilialFacade).filial$);
  protected readonly form = inject(NonNullableFormBuilder).group({
    produto: ['', Validators.required],
    codigo_barras: '',
    observacao: '',
  });
  protected readonly produto = this.form.controls.produto;
  protected readonly validations = { produto: { required: 'Por favor, informe um produto.' } };

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Older browsers leave it in the page.
    afterNextRender({ write: () => host.showPopover?.() });
  }

  protected async submit(filialId: number) {
    this.form.markAllAsTouched();
    if (this.form.invalid) return;
    const solicitacao = this.form.getRawValue();
    this.abrirModalProcurarProduto.set(false);
    this.form.reset();

    const isSent = await this.enviarFormSolicitarProduto(filialId, solicitacao);
    // What was typed comes back, unless something new has been typed by now.
    if (!isSent && this.form.pristine) this.form.setValue(solicitacao);
    this.showDialogMessage(isSent);
  }

  private enviarFormSolicitarProduto(filialId: number, solicitacao: SolicitacaoProduto) {
    return firstValueFrom(this.produtoFacade.solicitarProduto(filialId, solicitacao)).then(
      () => true,
      () => false,
    );
  }

  private showDialogMessage(isSent: boolean) {
    void this.dialog.perguntar({
      ...(isSent ? ENVIADO : NAO_ENVIADO),
      buttonConfirmText: 'Ok, entendi',
    });
  }
}

const ENVIADO = {
  title: 'Obrigado pela sua sugestão!',
  subTitle:
    'Sua sugestão é muito importante para nós! Através dela podemos melhorar nossa variedade de produtos para você.',
};
const NAO_ENVIADO = {
  title: 'Erro ao enviar formulário',
  subTitle:
    'Ocorreu um erro e não foi possível enviar seu formulário de sugestão no momento. Por favor, tente novamente mais tarde.',
};
