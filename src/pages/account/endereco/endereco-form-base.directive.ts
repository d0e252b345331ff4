import { computed, Directive, effect, input, output, signal, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ValidatorFn, Validators } from '@angular/forms';
import type { Endereco } from '@core/records/cliente';
import type { EnderecoCep } from '@core/records/filial';
import { onlyDigits } from '@core/text/input-masks';
import { textControl } from '@ui/form-fields/form-field';
import { distinctUntilChanged, filter } from 'rxjs';

const { pattern, required } = Validators;

/** Told by the postcode: what it tells is not for the customer to change. */
const DO_CEP = ['logradouro', 'bairro', 'cidade', 'sigla'] as const;
/** A postcode without a street stands for a whole town. */
const DA_RUA: readonly string[] = ['logradouro', 'bairro'];

/**
 * An address form that follows its postcode. It announces each complete postcode; the page asks the
 * branch about it and hands the answer back.
 */
@Directive()
export abstract class EnderecoFormBaseDirective {
  /** What is known of the postcode. */
  readonly endereco = input<EnderecoCep | null>();
  /** Whether the branch serves it; nothing until that is known. */
  readonly cepAtendido = input<boolean | null>();
  /** The question has stayed without an answer. */
  readonly cepFalhou = input(false);
  /** The stored address that the form begins with. */
  readonly enderecoSelecionado = input<Endereco | null>();
  /** The place can still be chosen; otherwise only what is said about it. */
  readonly isNew = input(true);

  readonly changeCep = output<string>();

  private readonly cepRule: ValidatorFn = ({ value }) => {
    if (!value) return null;
    if (value.length < 8) return { mask: true };
    if (this.cepFalhou()) return { invalid: true };
    return this.cepAtendido() === false ? { naoAtendido: true } : null;
  };

  readonly cepFormControl = textControl(required, this.cepRule);
  readonly form = new FormGroup({
    cep: this.cepFormControl,
    logradouro: textControl(required),
    numero: textControl(required, pattern(/^\d+$/)),
    complemento: textControl(),
    bairro: textControl(required),
    cidade: textControl(required),
    sigla: textControl(required),
    titulo: textControl(required),
    referencia: textControl(),
    principal: new FormControl(false, { nonNullable: true }),
  });

  /** The address may be read anew while the customer is typing. */
  private readonly carregado = computed(() => this.enderecoSelecionado(), {
    equal: (a, b) => a?.id === b?.id,
  });
  /** The customer has given a postcode: it decides on the rest of the address. */
  private cepDigitado = false;
  private readonly perguntou = signal(false);
  private readonly isAnswered = computed(() => this.cepFalhou() || this.cepAtendido() != null);
  protected readonly buscandoCep = computed(() => this.perguntou() && !this.isAnswered());

  constructor() {
    this.cepFormControl.valueChanges
      .pipe(
        // A validation announces the same one again.
        distinctUntilChanged(),
        filter((cep) => cep.length === 8 && this.isNew() && cep !== this.cepConhecido()),
        takeUntilDestroyed(),
      )
      .subscribe((cep) => {
        this.cepDigitado ||= cep !== this.carregado()?.cep;
        this.perguntou.set(true);
        this.changeCep.emit(cep);
      });
    effect(() => {
      const carregado = this.carregado();
      if (carregado) untracked(() => this.form.patchValue(carregado));
    });
    effect(() => {
      const endereco = this.endereco();
      if (endereco) untracked(() => this.preencher(endereco));
    });
    effect(() => {
      const isAnswered = this.isAnswered();
      this.endereco();
      this.carregado();
      this.isNew();
      untracked(() => this.atualizarCamposDesativados());
      if (isAnswered && this.cepFormControl.invalid) this.cepFormControl.markAsTouched();
    });
  }

  private cepConhecido() {
    return onlyDigits(this.endereco()?.cep ?? '');
  }

  private preencher(endereco: EnderecoCep) {
    if (this.carregado() && !this.cepDigitado) return;
    if (!this.cepFormControl.value) this.cepFormControl.setValue(this.cepConhecido());
    for (const name of DO_CEP) {
      const control = this.form.controls[name];
      // What was typed stays, unless the postcode knows better.
      if (control.dirty && control.value && !this.isTold(name)) continue;
      control.setValue(endereco[name] ?? '');
      control.markAsPristine();
    }
  }

  private isTold(name: (typeof DO_CEP)[number]) {
    const endereco = this.cepAtendido() && this.endereco();
    return !!endereco && !!endereco[name] && (!!endereco.logradouro || !DA_RUA.includes(name));
  }

  /** An empty field is never locked: the customer has to fill it in. */
  private atualizarCamposDesativados() {
    for (const name of DO_CEP) {
      const control = this.form.controls[name];
      if (control.value && (!this.isNew() || this.isTold(name))) control.disable();
      else control.enable();
    }
    if (this.isNew()) this.cepFormControl.updateValueAndValidity();
    else this.cepFormControl.disable();
  }
}
