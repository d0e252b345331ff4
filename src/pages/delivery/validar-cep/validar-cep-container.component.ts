/*
 * Leads a visitor from a postcode to an answer, which validateSuccess emits. The signal
 * currentView selects the texts, the form and what the button does: confirmar sends each view to
 * its own handler, and a handler moves to another view, shows an error or emits. The postcode
 * control and the last consulta outlive a change of view, so a later step can still store the
 * postcode or ask for a notice about it.
 */
import {
  afterRenderEffect,
  Component,
  computed,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { describeFailure, getFailureMessage, semResposta } from '@core/failures/failure';
import type { ConsultaCep } from '@core/records/filial';
import { InputMasks } from '@core/text/input-masks';
import { ValidationPatterns } from '@core/text/patterns';
import { CepFacade } from '@state/context/cep/cep.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { ButtonComponent } from '@ui/button/button.component';
import { FormField, textControl } from '@ui/form-fields/form-field';
import { FormFieldsComponent } from '@ui/form-fields/form-fields.component';
import { MessageService } from '@ui/message/message.service';

const { minLength, pattern, required } = Validators;

/**
 * Looked for inside the failure's message, so it has to match the service's wording exactly.
 * Otherwise pedirAviso shows an error message instead of the view for a notice that exists
 * already.
 */
const JA_CADASTRADA = 'Solicitação já cadastrada para este CEP.';

const CEP_INVALIDO = 'CEP inválido';
const EMAIL_INVALIDO = 'E-mail inválido';

interface View {
  title: string;
  text: string;
  fields?: FormField[];
  button: string;
}

/**
 * The keys are the type of currentView, so a new view also needs a case in confirmar. The messages
 * recusado and semResposta belong to no validator: validarCep sets these two errors by hand.
 */
const VIEWS = {
  solicitarCep: {
    title: 'Qual o seu CEP?',
    text: 'Precisamos validar seu CEP para saber se o nosso serviço atende a sua região.',
    fields: [
      {
        control: 'cep',
        label: 'Digite seu CEP*',
        type: 'tel',
        mask: InputMasks.CEP,
        digitsOnly: true,
        messages: {
          required: CEP_INVALIDO,
          minlength: CEP_INVALIDO,
          recusado: CEP_INVALIDO,
          semResposta: 'Não conseguimos verificar o CEP. Tente novamente.',
        },
      },
    ],
    button: 'Verificar Disponibilidade',
  },
  cepNaoAtendido: {
    title: 'Ainda não atendemos no seu CEP',
    text: 'Nos informe seu e-mail para que possamos entrar em contato assim que a entrega estiver disponível na sua região',
    fields: [
      {
        control: 'email',
        label: 'Digite seu e-mail*',
        type: 'email',
        messages: { required: EMAIL_INVALIDO, pattern: EMAIL_INVALIDO },
      },
    ],
    button: 'Confirmar',
  },
  apenasRetirada: {
    title: 'Atenção',
    text: 'O serviço de entrega ainda não está disponível para seu endereço, mas é possível realizar compras para a retirada em uma de nossas lojas.',
    button: 'Ok, entendi',
  },
  solicitacaoCadastrada: {
    title: 'Solicitacação já cadastrada',
    text: 'Já cadastramos um aviso para este email. Você será avisado(a) quando houver disponibilidade de entrega para o CEP informado',
    button: 'Ok, entendi',
  },
} as const satisfies Record<string, View>;

/** Asks a visitor for a postcode and tells whether the branch comes there. */
@Component({
  selector: 'orv-validar-cep-container',
  imports: [ButtonComponent, FormFieldsComponent, ReactiveFormsModule],
  templateUrl: './validar-cep-container.component.html',
  styles: `
    orv-form-fields {
      margin-top: var(--space-5);
    }
  `,
})
export class ValidarCepContainerComponent {
  private readonly cepFacade = inject(CepFacade);
  private readonly messageService = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly selecaoCdObrigatoria = toSignal(inject(ParametrosFacade).selecaoCdObrigatorio$);
  private readonly formFields = viewChild(FormFieldsComponent);

  /**
   * True: it delivers there. False: purchases are picked up. Null: it does neither. Undefined: the
   * visitor has turned out to be a customer, who has addresses.
   */
  readonly validateSuccess = output<boolean | null | undefined>();

  protected readonly currentView = signal<keyof typeof VIEWS>('solicitarCep');
  /**
   * Widened to View because two of the entries have no fields, which could not be read from the
   * union of the literal types.
   */
  protected readonly view = computed((): View => VIEWS[this.currentView()]);
  protected readonly loading = signal(false);

  /**
   * Created once, outside the computed form, so the value survives the move to the e-mail view,
   * where pedirAviso still needs it.
   */
  private readonly cep = textControl(required, minLength(8));
  private readonly email = textControl(required, pattern(ValidationPatterns.EMAIL));
  /**
   * A new group for each view keeps the control that is not on screen from counting towards
   * validity: an empty e-mail must not block the postcode.
   */
  protected readonly form = computed(
    () =>
      new FormGroup(
        this.currentView() === 'solicitarCep' ? { cep: this.cep } : { email: this.email },
      ),
  );
  /**
   * Holds the answer for aceitar, which may run only after the visitor has confirmed the
   * apenasRetirada view.
   */
  private consulta?: ConsultaCep;

  constructor() {
    const isVisitante = toSignal(inject(ClienteFacade).isVisitante$);
    // Runs again when isVisitante changes, so a login while the question is open ends it.
    // ValidarCepContainerService then returns undefined and opens no page.
    effect(() => {
      if (!isVisitante()) this.validateSuccess.emit(undefined);
    });
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterRenderEffect(() => {
      // Read only to be tracked. Without it the effect would not run again for a new view, and the
      // focus would not move to that view's first input or button.
      this.currentView();
      host.querySelector<HTMLElement>('input, button')?.focus();
    });
  }

  protected confirmar() {
    if (this.loading()) return;
    // A refused postcode may be asked about again.
    this.cep.updateValueAndValidity();
    // Without a rendered FormFieldsComponent the call gives undefined, which passes; only an
    // explicit false stops here.
    if (this.formFields()?.submit() === false) return;
    switch (this.currentView()) {
      case 'solicitarCep':
        return this.validarCep();
      case 'cepNaoAtendido':
        return this.pedirAviso();
      case 'apenasRetirada':
        return this.aceitar(false);
      case 'solicitacaoCadastrada':
        return this.encerrar();
    }
  }

  private async validarCep() {
    const { consulta, falha } = await this.esperar(this.cepFacade.consultar(this.cep.value));
    // The component may be gone by the time the answer arrives; then nothing is stored or emitted.
    if (this.destroyRef.destroyed) return;
    this.consulta = consulta;
    // The failure comes first, because a missing consulta would otherwise count as a postcode that
    // is not served. An answer with both cepAtendido and apenasRetirada true leads to the
    // apenasRetirada view; cepAtendido alone is accepted at once.
    if (falha) this.cep.setErrors({ [semResposta(falha) ? 'semResposta' : 'recusado']: true });
    else if (!consulta?.cepAtendido) this.currentView.set('cepNaoAtendido');
    else if (consulta.apenasRetirada) this.currentView.set('apenasRetirada');
    else this.aceitar(true);
  }

  /** The customer goes by this postcode from now on; one that was only tried changes nothing. */
  private aceitar(entrega: boolean) {
    // Stored before the output fires, since ValidarCepContainerService opens the redirect on that
    // answer and promises that CepFacade holds the postcode by then.
    if (this.consulta) this.cepFacade.setConsulta(this.cep.value, this.consulta);
    this.validateSuccess.emit(entrega);
  }

  private async pedirAviso() {
    const falha = await this.esperar(
      this.cepFacade.addSolicitacaoCep(this.cep.value, this.email.value),
    );
    if (this.destroyRef.destroyed) return;
    // The promise resolves with the failure, if there is one, so a falsy value means that the
    // notice has been taken.
    if (!falha) this.encerrar();
    else if (getFailureMessage(falha).includes(JA_CADASTRADA)) {
      this.currentView.set('solicitacaoCadastrada');
    } else {
      this.messageService.openErrorMessage(describeFailure(falha), 2);
    }
  }

  /** Where a centre has to be chosen, only another postcode leads on. */
  private encerrar() {
    // Going back to the first view emits nothing, so the question stays open. A null instead makes
    // ValidarCepContainerService open '/', whatever redirect it was given.
    if (this.selecaoCdObrigatoria()) this.currentView.set('solicitarCep');
    else this.validateSuccess.emit(null);
  }

  /**
   * Hands the value through unchanged. While loading is true, confirmar returns at once, so a
   * second click can't start another request.
   */
  private async esperar<T>(resposta: Promise<T>): Promise<T> {
    this.loading.set(true);
    const valor = await resposta;
    this.loading.set(false);
    return valor;
  }
}
