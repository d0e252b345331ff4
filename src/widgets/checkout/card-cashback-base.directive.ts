import { computed, Directive, effect, input, output, signal } from '@angular/core';
import { AbstractControl, FormControl, FormGroup, Validators } from '@angular/forms';
import { formatReais } from '@core/format/text';

/** Lets the customer pay a part of the purchase with cashback, whatever it looks like. */
@Directive()
export abstract class CardCashbackBaseDirective {
  /** None while nobody knows. */
  readonly saldoCashback = input<number>();
  /** What the purchase takes of the amounts that this card asks for. */
  readonly cashbackAplicado = input<number>();
  readonly valorMinimoCashback = input(0.01);
  /** What is left to pay. */
  readonly totalCompra = input<number>();
  readonly editable = input(false);

  /** 0 pays with none. */
  readonly alterarValorCashbackClick = output<number>();

  protected readonly formatReais = formatReais;
  protected readonly form = new FormGroup({
    saldo: new FormControl<number | null>(null, [
      Validators.required,
      (control: AbstractControl) => Validators.min(this.valorMinimoCashback())(control),
      (control: AbstractControl) => Validators.max(this.saldoCashback() || Infinity)(control),
    ]),
  });
  protected readonly validations = computed(() => ({
    required: 'Por favor, informe um valor.',
    min: `Valor mínimo de ${formatReais(this.valorMinimoCashback())}.`,
    max: 'O cashback deve ser menor ou igual ao valor disponível.',
  }));

  /** The amount is being typed. */
  protected readonly showInput = signal(false);
  protected readonly checkedCashback = computed(
    () => this.showInput() || !!this.cashbackAplicado(),
  );
  protected readonly podeUsar = computed(() => this.editable() && !!this.saldoCashback());
  /** Paid with cashback when it was last turned off. */
  private lembrado = 0;

  constructor() {
    effect(() => {
      this.saldoCashback();
      this.valorMinimoCashback();
      this.form.controls.saldo.updateValueAndValidity();
    });
  }

  toggle() {
    if (!this.podeUsar()) return;
    if (this.checkedCashback()) {
      this.desativar();
    } else {
      this.digitar(this.temOQuePagar() ? this.lembrado : 0);
      this.alterarValorCashback();
    }
  }

  editableCashBack() {
    this.digitar(this.cashbackAplicado() ?? 0);
  }

  /** Takes the typed amount over, or shows what is wrong with it. */
  alterarValorCashback() {
    this.form.markAllAsTouched();
    const { saldo } = this.form.getRawValue();
    if (this.form.invalid || saldo === null) return;
    this.showInput.set(false);
    if (this.temOQuePagar()) this.alterarValorCashbackClick.emit(saldo);
    else this.desativar();
  }

  /** Without saving: the amount stays as it was. */
  fecharModal() {
    this.showInput.set(false);
    if (!this.cashbackAplicado()) this.desativar();
  }

  private digitar(valor: number) {
    this.form.reset({ saldo: valor });
    this.showInput.set(true);
  }

  private desativar() {
    this.lembrado = this.cashbackAplicado() ?? 0;
    this.showInput.set(false);
    this.form.reset({ saldo: 0 });
    this.alterarValorCashbackClick.emit(0);
  }

  /** What cashback pays already counts: it can pay for less. */
  private temOQuePagar() {
    return (this.totalCompra() ?? 0) + (this.cashbackAplicado() ?? 0) > 0;
  }
}
