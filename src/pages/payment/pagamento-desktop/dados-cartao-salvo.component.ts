/*
 * Asks for the code and the number of parts of the selected saved card, and registers itself with
 * OpcoesPagamentoService as the fields that count while it is on screen. The parts go to the
 * purchase as soon as they change, but the code is handed over in confirmar.
 */
import { afterNextRender, Component, computed, ElementRef, inject, viewChild } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormGroup, Validators } from '@angular/forms';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { PagamentoService } from '@state/purchase/pagamento/pagamento.service';
import { FormField, OBRIGATORIO, textControl } from '@ui/form-fields/form-field';
import { FormFieldsComponent } from '@ui/form-fields/form-fields.component';
import { map } from 'rxjs';
import { CAMPO_CVV, ligarParcelas } from '../opcoes/campos-do-cartao';
import { CamposDoPagamento, OpcoesPagamentoService } from '../opcoes/opcoes-pagamento.service';

/** What the branch doesn't know of a saved card: its code, and in how many parts it pays. */
@Component({
  selector: 'orv-dados-cartao-salvo',
  imports: [FormFieldsComponent],
  template: '<orv-form-fields [form]="form" [fields]="campos()" [columns]="2" />',
})
export class DadosCartaoSalvoComponent implements CamposDoPagamento {
  private readonly compraFacade = inject(CompraEmProcessoFacade);
  private readonly conta = inject(PagamentoService).conta;
  private readonly formFields = viewChild.required(FormFieldsComponent);

  /**
   * An empty code passes minLength, so required is needed beside it.
   */
  protected readonly form = new FormGroup({
    cc_cvv: textControl(Validators.required, Validators.minLength(3)),
    installments: textControl(Validators.required),
  });
  readonly isValid = toSignal(this.form.events.pipe(map(() => this.form.valid)), {
    initialValue: false,
  });

  /**
   * Without options the parts are hidden, yet the field stays valid because ligarParcelas fills it
   * with '1' when the account gives no number.
   */
  protected readonly campos = computed((): FormField[] => {
    const opcoes = this.conta()?.opcoesParcelas ?? [];
    return [
      CAMPO_CVV,
      {
        control: 'installments',
        label: 'Parcelar compra*',
        options: opcoes,
        column: 'span 2',
        hidden: !opcoes.length,
        messages: OBRIGATORIO,
      },
    ];
  });

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Many cards above it leave it outside the window.
    afterNextRender(() => host.querySelector('input')?.focus());
    // This call and the next one use inject, so they have to stay in the constructor.
    inject(OpcoesPagamentoService).mostrarCampos(this);
    ligarParcelas(this.form.controls.installments);
    // After a refusal the code has to be typed again, while the number of parts is kept.
    this.compraFacade.compraRecusada$
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.form.controls.cc_cvv.reset());
  }

  /**
   * False means that the form was not accepted and the purchase keeps its old code.
   */
  confirmar(): boolean {
    if (!this.formFields().submit()) return false;
    this.compraFacade.updateCvv(this.form.getRawValue().cc_cvv);
    return true;
  }
}
