/*
 * Collects a product name, a barcode and remarks, and sends them to the current branch as a
 * request. A submit first marks the fields, stops if the name or the branch is missing, and
 * otherwise turns the answer into one of two dialog texts or into nothing. On success the parent
 * is told before the dialog opens, so that it can close and reset what surrounds the form.
 */
import { Component, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { type Failure, semResposta } from '@core/failures/failure';
import { OnePress } from '@core/navigation/one-press';
import { ProdutoFacade } from '@state/catalogue/produto/produto.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { ButtonComponent } from '@ui/button/button.component';
import { DialogService } from '@ui/dialog/dialog.service';
import { FieldComponent } from '@ui/field/field.component';
import { catchError, firstValueFrom, map, of } from 'rxjs';

/**
 * Also the sign of success: submit compares with this very object, so a copy of it would not
 * count.
 */
const ENVIADO = {
  title: 'Obrigado pela sua sugestão!',
  subTitle:
    'Sua sugestão é muito importante para nós! Através dela podemos melhorar nossa variedade de produtos para você.',
};
/**
 * Brings its own button text, which wins over confirmLabel because it is spread last.
 */
const NAO_ENVIADO = {
  title: 'Erro ao enviar formulário',
  subTitle:
    'Ocorreu um erro e não foi possível enviar seu formulário de sugestão no momento. Por favor, tente novamente mais tarde.',
  buttonConfirmText: 'Ok, entendi',
};

/** Asks the branch to sell a product that the customer did not find. */
@Component({
  selector: 'orv-solicitar-produto',
  imports: [ButtonComponent, FieldComponent, ReactiveFormsModule],
  template: `
    <p>
      Use o formulário abaixo para nos dar mais detalhes sobre o produto. Assim podemos ampliar a
      variedade, para que você possa sempre encontrar o que precisa.
    </p>
    <form [formGroup]="form" (ngSubmit)="submit()">
      <orv-field
        label="PRODUTO*"
        message="Por favor, informe um produto."
        [error]="produto.touched && produto.invalid"
      >
        <input formControlName="produto" />
      </orv-field>
      <orv-field label="CÓDIGO DE BARRAS">
        <input formControlName="codigo_barras" inputmode="numeric" maxlength="15" />
      </orv-field>
      <orv-field label="OBSERVAÇÕES">
        <textarea formControlName="observacao" rows="4"></textarea>
      </orv-field>
      <orv-button [disabled]="envio.isBusy()">{{ buttonLabel() }}</orv-button>
    </form>
  `,
  styles: `
    form {
      display: grid;
      gap: var(--space-4);
      margin-top: var(--space-5);
    }
  `,
})
export class SolicitarProdutoComponent {
  private readonly produtoFacade = inject(ProdutoFacade);
  private readonly dialog = inject(DialogService);
  /**
   * Undefined until the branch has been emitted; a submit before that sends nothing.
   */
  private readonly filial = toSignal(inject(FilialFacade).filial$);

  readonly buttonLabel = input('Enviar');
  /** Of the dialog that thanks. */
  readonly confirmLabel = input('Ok, entendi');

  /**
   * Fires on success only; after a failure the form keeps its text for another try.
   */
  readonly enviada = output();

  /**
   * Non-nullable, so a reset by the parent brings back empty strings instead of null. Public for
   * that reset.
   */
  readonly form = inject(NonNullableFormBuilder).group({
    produto: ['', Validators.required],
    codigo_barras: '',
    observacao: '',
  });
  protected readonly produto = this.form.controls.produto;
  /**
   * Busy while a request runs, which disables the button.
   */
  protected readonly envio = new OnePress();

  protected async submit() {
    // The field shows its message only once touched, so a submit of the untouched form would
    // otherwise fail without a word.
    this.form.markAllAsTouched();
    const filial = this.filial();
    if (this.form.invalid || !filial) return;
    // Failures become values here, so the promise below doesn't reject on them. Those that
    // semResposta picks out give null, and end without a dialog.
    const pedido$ = this.produtoFacade.solicitarProduto(filial.id, this.form.getRawValue()).pipe(
      map(() => ENVIADO),
      catchError((failure: Failure) => of(semResposta(failure) ? null : NAO_ENVIADO)),
    );
    // Subscribes inside the callback, so the request starts only when run calls it.
    const desfecho = await this.envio.run(() => firstValueFrom(pedido$));
    if (!desfecho) return;
    if (desfecho === ENVIADO) this.enviada.emit();
    void this.dialog.perguntar({ buttonConfirmText: this.confirmLabel(), ...desfecho });
  }
}
