/*
 * Asks for a mobile number, and for the CPF too when the kind of validation is LOGIN, and emits
 * both as bare digits. The kind picks the texts and the visible fields, while ngOnInit fills in
 * the known number and switches the CPF off where it is not needed. On submit the form fields
 * component decides whether the values may leave.
 */
import { Component, computed, inject, input, OnInit, output, viewChild } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { TipoValidacaoCelular } from '@core/enums';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { FormValidators } from '@core/text/form-validators';
import { applyMask, InputMasks, onlyDigits } from '@core/text/input-masks';
import { ValidationPatterns } from '@core/text/patterns';
import { ButtonComponent } from '@ui/button/button.component';
import { FormField, textControl } from '@ui/form-fields/form-field';
import { FormFieldsComponent } from '@ui/form-fields/form-fields.component';
import type { ClienteValidacao } from './validar-celular.component';

const { pattern, required } = Validators;
const { LOGIN, NUMEROCOMEDICAO, COMPLETARCADASTRO } = TipoValidacaoCelular;

/**
 * Partial, because a kind may have no text: LOGIN has no entry in the first map, so the template
 * leaves that paragraph out.
 */
type Textos = Partial<Record<TipoValidacaoCelular, string>>;

/** The name of what the customer is about to enter follows the first two. */
const descricaoMap: Textos = {
  [NUMEROCOMEDICAO]: 'Você precisa validar seu número de telefone cadastrado antes de entrar no',
  [COMPLETARCADASTRO]:
    'Você precisa cadastrar um número de telefone e validá-lo antes de entrar no',
};
const descricao2Map: Textos = {
  [LOGIN]: 'Por favor, informe o seu CPF e número do seu celular no campo abaixo para continuar:',
  [NUMEROCOMEDICAO]:
    'Por favor, confirme ou edite o número de celular previamente cadastrado no campo abaixo para continuar:',
  [COMPLETARCADASTRO]: 'Por favor, digite o número de celular no campo abaixo para continuar:',
};

/** The mobile number that a code is sent to; a login by code needs the CPF as well. */
@Component({
  selector: 'orv-inserir-celular',
  imports: [ButtonComponent, FormFieldsComponent],
  template: `
    @if (descricao(); as descricao) {
      <p>{{ descricao }} {{ isDesktop() ? 'site.' : 'aplicativo.' }}</p>
    }
    <p>{{ descricao2() }}</p>
    <form (submit)="confirmar($event)">
      <orv-form-fields [form]="form" [fields]="fields()" />
      <div class="botoes">
        @if (isDesktop()) {
          <orv-button type="outline" (btnClick)="cancelar($event)">Cancelar</orv-button>
        }
        <orv-button [disabled]="loading()">Confirmar</orv-button>
      </div>
    </form>
  `,
  styles: `
    :host,
    form {
      display: grid;
      gap: var(--space-4);
    }
    .botoes {
      display: grid;
      grid-auto-flow: column;
      grid-auto-columns: 1fr;
      gap: var(--space-3);
    }
  `,
})
export class InserirCelularComponent implements OnInit {
  private readonly layoutUtils = inject(LayoutUtilsService);
  /**
   * Can be read only once the view exists, which holds by the time the form is submitted.
   */
  private readonly formFields = viewChild.required(FormFieldsComponent);

  /**
   * Read once, in ngOnInit; a later change does not refill the form.
   */
  readonly clienteValidacao = input<ClienteValidacao>();
  readonly tipoValidacao = input<TipoValidacaoCelular>(NUMEROCOMEDICAO);
  readonly loading = input(false);

  readonly confirm = output<ClienteValidacao>();
  readonly goCancel = output();

  protected readonly isDesktop = computed(() => this.layoutUtils.isDesktop());
  protected readonly descricao = computed(() => descricaoMap[this.tipoValidacao()]);
  protected readonly descricao2 = computed(() => descricao2Map[this.tipoValidacao()]);

  /**
   * Both controls exist for every kind of validation, so the emitted value keeps one shape.
   */
  protected readonly form = new FormGroup({
    documento: textControl(required, pattern(ValidationPatterns.CPF), FormValidators.cpf),
    telefone_celular: textControl(required, pattern(ValidationPatterns.CELULAR)),
  });
  /**
   * Hiding follows the kind at any time, but the control is disabled only in ngOnInit. A change
   * between LOGIN and another kind therefore needs a new instance of this component.
   */
  protected readonly fields = computed((): FormField[] => [
    {
      control: 'documento',
      label: 'CPF',
      hidden: this.tipoValidacao() !== LOGIN,
      inputmode: 'numeric',
      mask: InputMasks.CPF,
      messages: {
        required: 'Por favor, informe um CPF válido.',
        pattern: 'Formato de CPF inválido.',
        invalidCpf: 'CPF inválido',
      },
    },
    {
      control: 'telefone_celular',
      label: 'Número de Celular',
      type: 'tel',
      mask: InputMasks.CELULAR,
      messages: {
        required: 'Por favor, informe o número de celular.',
        pattern: 'Formato de celular inválido.',
      },
    },
  ]);

  /**
   * The inputs have no bound values yet in the constructor, so the form is filled here. The number
   * comes as digits and gets the same mask as the field.
   */
  ngOnInit() {
    const { telefone_celular, documento } = this.form.controls;
    const celular = this.clienteValidacao()?.telefone_celular ?? '';
    telefone_celular.setValue(applyMask(celular, InputMasks.CELULAR));
    // A disabled control is left out of the form's validity; otherwise the hidden, empty CPF would
    // block every submit.
    if (this.tipoValidacao() !== LOGIN) documento.disable();
  }

  protected confirmar(event: Event) {
    // Keeps the browser from submitting the form by itself and reloading the page.
    event.preventDefault();
    if (!this.formFields().submit()) return;
    // The raw value includes the disabled CPF, which a plain value would omit. Left empty, it goes
    // out as an empty string, which the container treats as "no CPF"; a number like (11)
    // 98765-4321 goes out as 11987654321.
    const { documento, telefone_celular } = this.form.getRawValue();
    this.confirm.emit({
      documento: onlyDigits(documento),
      telefone_celular: onlyDigits(telefone_celular),
    });
  }

  protected cancelar(event: Event) {
    // The button stands inside the form, so its click must not submit it as well.
    event.preventDefault();
    this.goCancel.emit();
  }
}
