/*
 * Shows a coupon with the time it has left and, if wanted, lets the customer tick it. Two sources
 * say whether it still holds: the device's clock and the parent, through `disponivel` or
 * `clickable`. The parent wins, so `isOferecido` is asked before a coupon is called expired. The
 * choice itself belongs to the parent: a press emits `changed`, and the look follows `checked`.
 */
import { Component, computed, input, output } from '@angular/core';
import { expiredDueDate, timeToEnd } from '@core/format/cupom';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { ProgressBarComponent } from '@ui/progress-bar/progress-bar.component';
import { RippleDirective } from '@ui/ripple/ripple.directive';

/** Credit that ends on a day; its content says how much and why. */
@Component({
  selector: 'orv-cupom',
  imports: [CheckboxComponent, ProgressBarComponent, RippleDirective],
  template: `
    <label orvRipple [rippleDisabled]="!clickable()">
      <span class="linha">
        <i class="icon-local_activity" aria-hidden="true"></i>
        <span class="texto">
          <strong><ng-content /></strong>
          <span class="detalhe">Este cupom é de uso único.</span>
        </span>
        <input
          #escolha
          type="checkbox"
          class="orv-visually-hidden"
          [hidden]="!clickable()"
          [checked]="checked()"
          [disabled]="!clickable()"
          (change)="changed.emit(escolha.checked)"
        />
        @if (clickable()) {
          <!-- Shows the choice; the whole card is what is pressed. -->
          <orv-checkbox inert aria-hidden="true" size="sm" [checkboxValue]="checked()" />
        }
      </span>
      @if (fim()) {
        <span class="detalhe fim">{{ fim() }}</span>
      }
      @if (showProgressBar() && created() && validade()) {
        <orv-progress-bar
          [class.is-checked]="marcado()"
          [class.is-disabled]="expirado()"
          [value]="passou()"
        />
      }
    </label>
  `,
  styleUrl: './cupom.component.scss',
  host: {
    '[class.is-clickable]': 'clickable()',
    '[class.is-checked]': 'marcado()',
    '[class.is-disabled]': 'expirado()',
  },
})
export class CupomComponent {
  /**
   * Null hides the progress bar, as the template draws it only when both dates are there.
   */
  readonly created = input.required<Date | null>();
  /** None: it never ends. */
  readonly validade = input.required<Date | null>();
  readonly showProgressBar = input(true);
  /** The back end offers it, whatever the device's clock says. */
  readonly disponivel = input(false);
  /** The customer chooses it with a press; only what is offered can be chosen. */
  readonly clickable = input(false);
  readonly checked = input(false);

  readonly changed = output<boolean>();

  private readonly passouDaValidade = computed(() => expiredDueDate(this.validade()));
  /**
   * Something that can be chosen counts as offered even when `disponivel` is left at false.
   */
  private readonly isOferecido = computed(() => this.disponivel() || this.clickable());
  protected readonly expirado = computed(() => !this.isOferecido() && this.passouDaValidade());
  /**
   * Both are needed, so a ticked coupon that can't be chosen isn't marked.
   */
  protected readonly marcado = computed(() => this.clickable() && this.checked());
  /**
   * An empty text removes the line. That happens without an end date, and also when the coupon is
   * offered although the clock says it is over, since either wording would then contradict the
   * offer.
   */
  protected readonly fim = computed(() => {
    const validade = this.validade();
    if (!validade || (this.isOferecido() && this.passouDaValidade())) return '';
    return this.expirado() ? 'Expirado' : `Termina em ${timeToEnd(validade)}`;
  });
  /** The part of its time that is over. */
  protected readonly passou = computed(() => {
    // Begun 192 hours ago and ending in 48, it gives 192 / 240 = 0.8; past the end it goes above
    // 1. `Number(null)` is 0, so a missing date would give a meaningless share, which the
    // template's check for both dates prevents. `Date.now()` is not a signal: the value is worked
    // out again when a date input changes, not as time passes.
    const inicio = Number(this.created());
    return (Date.now() - inicio) / (Number(this.validade()) - inicio);
  });
}
