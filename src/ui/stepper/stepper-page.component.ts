import {
  afterNextRender,
  afterRenderEffect,
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  Injector,
  input,
  output,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { StepperStatus } from '@core/enums';
import { timer } from 'rxjs';
import { ButtonComponent } from '../button/button.component';
import { StepperComponent } from './stepper.component';

export const ONE_SECOND = 1000;

/** One step of a wizard; the last one is the closing screen. */
export interface StepperStep {
  /** HTML, as is the subtitle. */
  title?: string;
  subtitle?: string;
  nextBtnLabel?: string;
  backBtnLabel?: string;
  /** HTML. It takes the subtitle's place where the steps stand one below the other. */
  msgCompleted?: string;
  /** Without any, the first step is the active one. */
  status?: StepperStatus;
}

/**
 * The frame of a wizard around the form of its current step. The page keeps the step and changes it
 * as the outputs ask.
 */
@Component({
  selector: 'orv-stepper-page',
  imports: [ButtonComponent, StepperComponent],
  templateUrl: './stepper-page.component.html',
  styleUrl: './stepper-page.component.scss',
  host: {
    class: 'orv-stepper-page-container',
    '[class.desktop]': 'isDesktop()',
    '[class.responsive]': 'isDesktopResponsive()',
  },
})
export class StepperPageComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly injector = inject(Injector);

  /** Shown in a wide window only. */
  readonly title = input('');
  readonly steps = input<readonly StepperStep[]>();
  /** Counted from 1. */
  readonly step = input(1);
  readonly showProgress = input(true);
  readonly isDesktopResponsive = input(false);
  readonly showBtnCancel = input(true);
  readonly showBtnPrev = input(true);
  readonly showBtnNext = input(true);
  readonly lastBtnLabel = input<string>();
  readonly disableBtnNext = input(false);
  readonly isDesktop = input(false);
  /** Milliseconds from the last step's next button to `goFinal`; 0 means that only its button tells. */
  readonly timeToFinal = input(ONE_SECOND);
  /** The branch asks for a code by phone, which is a step more. */
  readonly pinAtivo = input(false);

  readonly goBack = output<Event>();
  readonly goNext = output<Event>();
  readonly goFinal = output<Event | undefined>();
  readonly goCancel = output();

  protected readonly current = computed(() => this.steps()?.[this.step() - 1]);
  protected readonly isClosing = computed(() => this.step() >= (this.steps()?.length ?? 0));
  protected readonly countedSteps = computed(
    () => (this.steps()?.length ?? 0) - (this.pinAtivo() ? 1 : 2),
  );
  protected readonly nextLabel = computed(() => {
    const { title, nextBtnLabel } = this.current() ?? {};
    return title === 'Aceite os termos de uso' ? 'Concluir' : nextBtnLabel || 'Avançar';
  });

  private readonly stepTitle = viewChild<ElementRef<HTMLElement>>('stepTitle');
  private shownStep?: number;
  /** A press on this step's next button whose outcome isn't on screen yet. */
  private pressed = false;

  constructor() {
    // Keyboards and screen readers go on at the new step's title.
    afterRenderEffect(() => {
      const step = this.step();
      if (this.shownStep && this.shownStep !== step) {
        this.stepTitle()?.nativeElement.focus({ preventScroll: true });
      }
      this.shownStep = step;
    });
  }

  protected next(event: Event) {
    // The second press of a hasty customer means this step, not the one that nobody has seen.
    if (this.pressed) return;
    this.pressed = true;
    afterNextRender(() => (this.pressed = false), { injector: this.injector });
    const isLast = this.step() + 1 >= (this.steps()?.length ?? 0);
    this.goNext.emit(event);
    if (!isLast || this.timeToFinal() <= 0) return;
    timer(this.timeToFinal())
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.goFinal.emit(undefined));
  }
}
