import { NgTemplateOutlet } from '@angular/common';
import {
  afterRenderEffect,
  Component,
  computed,
  contentChildren,
  ElementRef,
  inject,
  input,
  output,
} from '@angular/core';
import { StepperStatus } from '@core/enums';
import { GoBackDirective } from '@core/navigation/go-back.directive';
import { ButtonComponent } from '@ui/button/button.component';
import type { StepperStep } from '@ui/stepper/stepper-page.component';
import { StepComponent } from './step.component';

const { ACTIVE, COMPLETED } = StepperStatus;

/**
 * The steps of a wizard one below the other, for wide windows. Only the active one shows its content
 * (`orv-step`, in the order of `steps`) and its buttons. The page changes the step as they ask.
 */
@Component({
  selector: 'orv-stepper-vertical',
  imports: [ButtonComponent, GoBackDirective, NgTemplateOutlet],
  templateUrl: './stepper-vertical.component.html',
  styleUrl: './stepper-vertical.component.scss',
})
export class StepperVerticalComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly title = input('');
  readonly steps = input<readonly StepperStep[]>([]);
  readonly showBtnCancel = input(true);
  readonly showBtnPrev = input(true);
  readonly showBtnNext = input(true);
  readonly disableBtnNext = input(false);
  /** With it the last step gets a finish button. */
  readonly lastBtnLabel = input<string>();

  readonly goBack = output<Event>();
  readonly goNext = output<Event>();
  readonly goFinal = output<Event>();
  /** The number of a step was pressed; counted from 0. */
  readonly goStep = output<number>();

  private readonly contents = contentChildren(StepComponent);
  /** There is no active step once all are completed. */
  protected readonly active = computed(() => {
    const statuses = this.steps().map(({ status }) => status);
    const active = statuses.indexOf(ACTIVE);
    return active < 0 && !statuses.includes(COMPLETED) ? 0 : active;
  });
  protected readonly rows = computed(() =>
    this.contents().map((step, i) => ({
      ...this.steps()[i],
      content: step.content(),
      isActive: i === this.active(),
      isCompleted: this.steps()[i]?.status === COMPLETED,
    })),
  );
  private shown?: number;

  constructor() {
    // Keyboards and screen readers go on at the new step's title, or at the end.
    afterRenderEffect(() => {
      const active = this.active();
      if (this.shown !== undefined && this.shown !== active) {
        const titles = this.host.querySelectorAll<HTMLElement>('.title');
        [...titles].at(active)?.focus({ preventScroll: true });
      }
      this.shown = active;
    });
  }
}
