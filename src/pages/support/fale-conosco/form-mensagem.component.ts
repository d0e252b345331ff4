/*
 * Builds the message form from a list of field descriptions that depends on who is writing. A
 * visitor is asked for name, e-mail and telephone; a customer is not, but may link the message to
 * an order. The same list drives an effect that enables just the controls on display, so
 * validation and the emitted value follow what was asked. Submitting emits that value to the
 * parent, which does the sending.
 */
import { Component, computed, effect, inject, input, output, viewChild } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { DataPipe } from '@core/format/data.pipe';
import { formatReais } from '@core/format/text';
import type { Assunto } from '@core/records/atendimento';
import type { Compra } from '@core/records/compra';
import { applyMaskByLength, MasksByLength, onlyDigits } from '@core/text/input-masks';
import { ValidationPatterns } from '@core/text/patterns';
import { ButtonComponent } from '@ui/button/button.component';
import { type FormField, OBRIGATORIO, textControl } from '@ui/form-fields/form-field';
import { FormFieldsComponent } from '@ui/form-fields/form-fields.component';

/**
 * All possible controls exist from the start, whoever writes. The function also gives
 * MensagemDigitada its type, in which each key is optional because disabled controls are left out.
 */
const createForm = () =>
  new FormGroup({
    assunto_id: new FormControl<number | null>(null, Validators.required),
    mensagem: textControl(Validators.required),
    compra_id: new FormControl<number | null>(null),
    nome: textControl(Validators.required),
    email: textControl(Validators.required, Validators.pattern(ValidationPatterns.EMAIL)),
    telefone: textControl(),
  });

/** What the form asks for; the rest is known of the customer. */
export type MensagemDigitada = ReturnType<typeof createForm>['value'];

/**
 * Asked of visitors only.
 */
const CONTATO: readonly FormField[] = [
  { control: 'nome', label: 'Nome*', autocomplete: 'name', messages: OBRIGATORIO },
  {
    control: 'email',
    label: 'E-mail*',
    type: 'email',
    autocomplete: 'email',
    messages: { ...OBRIGATORIO, pattern: 'E-mail inválido' },
  },
  {
    control: 'telefone',
    label: 'Telefone',
    type: 'tel',
    autocomplete: 'tel-national',
    // Strips what isn't a digit before masking, so a number that already has its mask can be
    // formatted again.
    format: (texto) => applyMaskByLength(onlyDigits(texto), MasksByLength.TELEFONE),
  },
];

/** A complaint or a suggestion. */
@Component({
  selector: 'orv-form-mensagem',
  imports: [ButtonComponent, FormFieldsComponent],
  template: `
    <p>Para nos enviar uma mensagem de reclamação ou sugestão, preencha os campos abaixo.</p>
    <orv-form-fields
      [form]="form"
      [fields]="fields()"
      [columns]="isDesktop() ? 2 : 1"
      [inert]="enviando()"
    />
    @if (isDesktop()) {
      <p class="nota">Os campos marcados com(*) são obrigatórios.</p>
    }
    <orv-button size="medium" [disabled]="enviando()" (btnClick)="enviarMensagem()">
      Enviar
    </orv-button>
  `,
  styleUrl: './form-mensagem.component.scss',
  providers: [DataPipe],
  host: { '[class.desktop]': 'isDesktop()' },
})
export class FormMensagemComponent {
  private readonly data = inject(DataPipe);

  readonly assuntos = input<readonly Assunto[]>([]);
  /** The message may be about one of these. */
  readonly compras = input<readonly Compra[]>([]);
  readonly usuarioLogado = input(false);
  readonly enviando = input(false);
  readonly isDesktop = input(false);

  readonly formSubmitted = output<MensagemDigitada>();

  /**
   * One form for the component's whole life: when a visitor logs in, text already typed in the
   * message stays.
   */
  protected readonly form = createForm();
  private readonly formFields = viewChild.required(FormFieldsComponent);

  private readonly assuntosOptions = computed(() =>
    this.assuntos().map(({ id: value, descricao: text }) => ({ value, text })),
  );
  /**
   * Each order reads as its number, date and total, joined by " - ". An order without valor_final
   * is listed with a total of zero.
   */
  private readonly comprasOptions = computed(() =>
    this.compras().map(({ id, created, valor_final }) => ({
      value: id,
      text: `${id} - ${this.data.transform(created)} - ${formatReais(valor_final ?? 0)}`,
    })),
  );
  /**
   * The order of this list is the order on the page. It is computed anew when the login, the
   * subjects or the orders change.
   */
  protected readonly fields = computed((): readonly FormField[] => {
    const logado = this.usuarioLogado();
    const compra: FormField = {
      control: 'compra_id',
      label: 'Vinculada à Compra',
      options: this.comprasOptions(),
      showEmpty: true,
    };
    const assunto: FormField = {
      control: 'assunto_id',
      label: 'Assunto*',
      options: this.assuntosOptions(),
      messages: OBRIGATORIO,
    };
    // The same control under another label: what a customer writes and what a visitor writes both
    // arrive as mensagem.
    const mensagem: FormField = {
      control: 'mensagem',
      label: logado ? 'Observações*' : 'Explique mais sobre o motivo do contato*',
      rows: 5,
      maxLength: 999,
      column: '1 / -1',
      messages: OBRIGATORIO,
    };
    if (!logado) return [assunto, ...CONTATO, mensagem];
    // Without orders the field would have nothing to offer, so it is left out and its control gets
    // disabled.
    return this.comprasOptions().length ? [compra, assunto, mensagem] : [assunto, mensagem];
  });

  constructor() {
    // What isn't asked for is neither demanded nor sent.
    effect(() => {
      // Angular skips disabled controls in validation and leaves them out of form.value. Without
      // this, the required nome and email would block a logged-in customer, who never sees those
      // fields.
      const pedidos = this.fields().map(({ control }) => control);
      for (const [nome, controle] of Object.entries(this.form.controls)) {
        if (pedidos.includes(nome)) controle.enable();
        else controle.disable();
      }
    });
  }

  limparForm() {
    // Empties the values only; which controls are enabled stays as the effect left it.
    this.form.reset();
  }

  protected enviarMensagem() {
    // Nothing is emitted unless submit() agrees. For a customer the value carries no nome, email
    // or telefone; the container fills them in.
    if (this.formFields().submit()) this.formSubmitted.emit(this.form.value);
  }
}
