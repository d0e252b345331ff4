/*
 * Asks for the reason and the quantity of one purchase line. The form is filled from the inputs
 * once they are set, and the spinner appears just for products that pass isInteiro; for others the
 * starting quantity is what gets sent. Confirming sends the form if it is valid, while a quantity
 * below 1 answers at once and without a reason. Both ways end in the save output, which the
 * product list names when it opens this component.
 */
import { Component, computed, input, OnInit, output } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import type { CompraProduto, MotivoReposicao } from '@core/records/compra';
import { ButtonComponent } from '@ui/button/button.component';
import { OBRIGATORIO, textControl } from '@ui/form-fields/form-field';
import { SelectComponent } from '@ui/select/select.component';
import { SpinComponent } from '@widgets/spin/spin.component';
import { CardItemTrocaDevolucaoComponent } from './card-item-troca-devolucao.component';
import { isInteiro, pesoDeUm } from './item-troca-devolucao';

/** Asks why a line goes back, and how much of it. */
@Component({
  selector: 'orv-selecionar-motivo',
  imports: [
    ButtonComponent,
    CardItemTrocaDevolucaoComponent,
    ReactiveFormsModule,
    SelectComponent,
    SpinComponent,
  ],
  template: `
    @let motivo = form.controls.motivo;
    <form [formGroup]="form" (ngSubmit)="handleSave()">
      <h2 class="orv-modal-title">Produto</h2>
      @if (isDesktop()) {
        <p class="orv-modal-sub-title">
          Selecione o motivo da {{ isDevolucao() ? 'devolução' : 'troca' }}
        </p>
      }
      <orv-card-item-troca-devolucao [produtoCompra]="produto()" />
      <orv-select
        label="MOTIVO*"
        formControlName="motivo"
        [options]="motivos()"
        [isDesktop]="isDesktop()"
        [error]="motivo.touched && motivo.invalid"
        [validations]="motivo.errors"
        [message]="OBRIGATORIO"
      />
      <hr class="orv-divider" />
      <div class="confirmar">
        @if (isInteiro(produto())) {
          <orv-spin
            size="small"
            [large]="true"
            [squared]="true"
            [debounceTime]="0"
            [quantity]="form.controls.quantidade.value"
            [max]="produto().quantidade"
            [quantityUnity]="pesoDeUm(produto())"
            [subTitleModalConfimDeletion]="produto().descricao"
            (changed)="handleChangeQuantity($event.quantity)"
          />
        }
        <orv-button>Confirmar</orv-button>
      </div>
    </form>
  `,
  styles: `
    form {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--space-4);
    }
    .orv-divider {
      margin: 0;
    }
    .confirmar {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--space-3);
    }
    orv-spin {
      flex: 1 1 5rem;
    }
    orv-button {
      flex: 2 1 10rem;
    }
  `,
})
export class SelecionarMotivoComponent implements OnInit {
  readonly produto = input.required<CompraProduto>();
  /** What was chosen before. */
  readonly motivo = input('');
  /**
   * 0 stands for a line not chosen yet.
   */
  readonly quantidade = input(0);
  readonly motivosReposicao = input<readonly MotivoReposicao[]>([]);
  readonly isDesktop = input(false);
  readonly isDevolucao = input(false);

  /** With a quantity of 0 the line stays with the customer. */
  readonly save = output<{ motivo: string; quantidade: number }>();

  /**
   * A template reaches members of its class and not the imports of the file, so this constant and
   * the two functions below are handed on as fields.
   */
  protected readonly OBRIGATORIO = OBRIGATORIO;
  protected readonly isInteiro = isInteiro;
  protected readonly pesoDeUm = pesoDeUm;
  /**
   * The control for the reason holds a string, so the ids become strings too: id 7 gives the value
   * '7', and an earlier choice of '7' finds its option again.
   */
  protected readonly motivos = computed(() =>
    this.motivosReposicao().map(({ id, descricao }) => ({ value: String(id), text: descricao })),
  );
  protected readonly form = new FormGroup({
    motivo: textControl(Validators.required),
    quantidade: new FormControl(0, { nonNullable: true }),
  });

  /**
   * The inputs have no values yet when the form is built, and reading the required produto there
   * would throw. A new line starts with its whole quantity, an edited one with the earlier choice:
   * for a line of 5, an input of 0 gives 5 and an input of 2 stays 2.
   */
  ngOnInit() {
    this.form.setValue({
      motivo: this.motivo(),
      quantidade: this.quantidade() || this.produto().quantidade,
    });
  }

  protected handleSave() {
    // The select shows its error once touched, so a customer who confirms without opening it would
    // otherwise see no reason for the refusal.
    this.form.markAllAsTouched();
    if (this.form.valid) this.save.emit(this.form.getRawValue());
  }

  protected handleChangeQuantity(quantidade: number) {
    this.form.controls.quantidade.setValue(quantidade);
    // This skips the check of the form, because a line that is taken back needs no reason. From 1
    // upwards the quantity waits in the form for the confirmation.
    if (quantidade < 1) this.save.emit({ motivo: '', quantidade: 0 });
  }
}
