/*
 * Collects a code of six digits, one per field, and emits it as a single string. Typing, pasting
 * and autofill all end in the same form array, and the focus follows the digits. A countdown built
 * from two back end times runs beside it, restarted by an effect whenever those inputs change.
 * Sending the code and asking for another are left to the parent.
 */
import {
  afterNextRender,
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { FormArray, ReactiveFormsModule, Validators } from '@angular/forms';
import { TipoValidacaoCelular } from '@core/enums';
import { onlyDigits } from '@core/text/input-masks';
import { ButtonComponent } from '@ui/button/button.component';
import { textControl } from '@ui/form-fields/form-field';

const { pattern, required } = Validators;
const { LOGIN, NUMEROCOMEDICAO, COMPLETARCADASTRO, NUMEROSEMEDICAO, CADASTRO } =
  TipoValidacaoCelular;

const descricaoMap: Readonly<Record<TipoValidacaoCelular, string>> = {
  [LOGIN]: 'Digite o código que enviamos para seu número de celular para entrar no aplicativo.',
  [CADASTRO]: 'Digite o código que enviamos para seu número de celular para validá-lo.',
  [COMPLETARCADASTRO]:
    'Digite o código de segurança que enviamos para seu número de celular para validá-lo.',
  [NUMEROCOMEDICAO]:
    'Digite o código de segurança que enviamos para seu número de celular para validá-lo.',
  [NUMEROSEMEDICAO]:
    'Você precisa validar seu novo número. Digite o código que enviamos para seu número de celular para validá-lo.',
};

const DIGITOS = 6;

/** Whom a code was sent to. Digits only. */
export interface ClienteValidacao {
  telefone_celular: string;
  documento?: string;
}

/** The six digits that have come by SMS, and how long they are good. */
@Component({
  selector: 'orv-validar-celular',
  imports: [ButtonComponent, ReactiveFormsModule],
  templateUrl: './validar-celular.component.html',
  styleUrl: './validar-celular.component.scss',
})
export class ValidarCelularComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly clienteValidacao = input<ClienteValidacao>();
  readonly tipoValidacao = input<TipoValidacaoCelular>(NUMEROCOMEDICAO);
  readonly loading = input(false);
  /** Until when the code is good, and what the back end's clock said as it was sent. */
  readonly tempoMaximo = input<Date>();
  readonly tempoInicial = input<Date>();

  readonly confirm = output<string>();
  readonly reenviar = output<ClienteValidacao>();

  /**
   * Each control holds exactly one digit, so the array is valid only when all six are filled.
   */
  protected readonly pins = new FormArray(
    Array.from({ length: DIGITOS }, () => textControl(required, pattern(/^\d$/))),
  );
  protected readonly descricao = computed(() => descricaoMap[this.tipoValidacao()]);
  /**
   * Hides the middle of the number: 11987654321 becomes "+55 (11) XXXXX - 4321". It counts on bare
   * digits, as a mask would shift the positions.
   */
  protected readonly contato = computed(() => {
    const { telefone_celular = '' } = this.clienteValidacao() ?? {};
    return `+55 (${telefone_celular.slice(0, 2)}) XXXXX - ${telefone_celular.slice(7)}`;
  });

  /** Whole seconds; nothing until a countdown has begun. */
  protected readonly tempoRestante = signal<number | undefined>(undefined);

  constructor() {
    // The fields do not exist before the first render, so there is nothing to focus until then.
    afterNextRender(() => this.setFocus(0));
    effect((onCleanup) => {
      // Both times come from the same clock, so their difference holds even if the phone's clock
      // is wrong: 10:00:00 to 10:05:00 gives 300000 ms.
      const duracao = (this.tempoMaximo()?.getTime() ?? 0) - (this.tempoInicial()?.getTime() ?? 0);
      // Without a start time the difference would count from 1970, hence the first check. The
      // cleanup stops the old interval before the effect runs again and when the component is
      // destroyed.
      if (this.tempoInicial() && duracao > 0) onCleanup(this.iniciarContador(duracao));
      else this.tempoRestante.set(undefined);
    });
  }

  protected getTempoRestante() {
    // 299 seconds give "4:59" and 9 give "0:09"; an undefined value is written as "0:00".
    const segundos = this.tempoRestante() ?? 0;
    return `${Math.floor(segundos / 60)}:${String(segundos % 60).padStart(2, '0')}`;
  }

  protected formError() {
    return this.pins.touched && this.pins.invalid;
  }

  /** A phone may deliver the whole code at once, into whatever field is in use. */
  protected onInput(event: Event, index: number) {
    const { value } = event.target as HTMLInputElement;
    // The typed data comes first, since the field may still hold the old digit too. An autofill or
    // a deletion may carry null, and then the field's value is read.
    const typed = onlyDigits((event as InputEvent).data ?? value);
    if (typed.length > 1) return this.preencherInputs(typed);
    // If no digit was typed, the first one in the field is kept: "2a" goes back to "2", and "a" to
    // nothing.
    this.pins.at(index).setValue(typed || onlyDigits(value).slice(0, 1));
    // After the last field there is no next one, and setFocus() then does nothing.
    if (typed) this.setFocus(index + 1);
  }

  /** What is typed takes the place of the digit that stands there. */
  protected selecionar({ target }: Event) {
    (target as HTMLInputElement).select();
  }

  protected onKeyDown(event: Event, index: number) {
    // The digit is cleared through the control here, so the key's own effect is not wanted. From
    // the first field the index becomes -1, which matches no element.
    event.preventDefault();
    this.pins.at(index).reset();
    this.setFocus(index - 1);
  }

  protected onPaste(event: ClipboardEvent) {
    event.preventDefault();
    this.preencherInputs(onlyDigits(event.clipboardData?.getData('text') ?? ''));
  }

  /** The key may come before the button has seen that the code is complete. */
  protected validarCodigo(event?: Event) {
    event?.preventDefault();
    // While a request runs the digits stay, and nothing is emitted.
    if (this.loading()) return;
    const { valid, value } = this.pins;
    if (valid) this.confirm.emit(value.join(''));
    // Clears an incomplete code as well as one just emitted, so a repeated submit cannot send the
    // same code twice.
    this.pins.reset();
  }

  protected onClickReenviarCodigo() {
    const cliente = this.clienteValidacao();
    if (cliente) this.reenviar.emit(cliente);
    // Digits typed for the previous code are dropped, even if there is no customer to emit.
    this.pins.reset();
  }

  private preencherInputs(text: string) {
    // Filling starts at the first field and takes six digits at most. A shorter text leaves the
    // remaining fields untouched, and an empty one changes nothing.
    const digits = [...text].slice(0, DIGITOS);
    digits.forEach((digit, i) => this.pins.at(i).setValue(digit));
    this.setFocus(digits.length - 1);
  }

  private setFocus(index: number) {
    // Relies on the template giving the fields the ids pin0 to pin5.
    this.host.querySelector<HTMLInputElement>(`#pin${index}`)?.focus();
  }

  /** Counts towards a moment: timers rest while the phone sleeps. */
  private iniciarContador(duracao: number) {
    const fim = Date.now() + duracao;
    const contar = () => {
      // Rounded up, so zero appears only when the time is really over. A long sleep can make it
      // negative, which is shown as 0.
      const segundos = Math.ceil((fim - Date.now()) / 1000);
      this.tempoRestante.set(Math.max(segundos, 0));
      if (segundos <= 0) clearInterval(timer);
    };
    // Declared before the first call of contar(), which reads it when the time is up. That call
    // shows the starting value at once instead of a second later.
    const timer = setInterval(contar, 1000);
    contar();
    return () => clearInterval(timer);
  }
}
