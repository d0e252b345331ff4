import { Component, computed, DestroyRef, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { StepperStatus } from '@core/enums';
import { HeaderScrollState } from '@core/layout/header-scroll-state';
import { ImagesPath } from '@core/settings/tokens';
import { ImageComponent } from '../image/image.component';
import { statusOf } from '../stepper/step-status';

export interface StepperDesktopStep {
  title: string;
  /** Empty: the step leads nowhere. */
  link: string;
  status: StepperStatus;
}

/**
 * The bar that takes the place of the storefront's header during the checkout. Without its header
 * (`mostrarHeader`) it only shows where the customer is among some steps.
 */
@Component({
  selector: 'orv-stepper-desktop',
  imports: [ImageComponent, RouterLink],
  templateUrl: './stepper-desktop.component.html',
  styleUrl: './stepper-desktop.component.scss',
})
export class StepperDesktopComponent {
  protected readonly imagesPath = inject(ImagesPath);

  readonly mostrarHeader = input(true);
  readonly steps = input<readonly StepperDesktopStep[]>([]);
  readonly logoSrc = input<string | null>();
  readonly fallbackImageUrl = input<string | null>();
  /** The safe-browsing report on the branch's address. */
  readonly url_google = input<string | null>();

  // Without the header.
  readonly stepsWithoutLink = input<readonly Pick<StepperDesktopStep, 'title'>[]>();
  /** Counted from 1. */
  readonly stepActive = input<number>();

  protected readonly shownSteps = computed<readonly StepperDesktopStep[]>(() => {
    if (this.mostrarHeader()) return this.steps();
    const active = this.stepActive();
    if (!active) return [];
    return (this.stepsWithoutLink() ?? []).map(({ title }, i) => ({
      title,
      link: '',
      status: statusOf(i + 1, active),
    }));
  });

  constructor() {
    HeaderScrollState.smallestHeader = true;
    inject(DestroyRef).onDestroy(() => (HeaderScrollState.smallestHeader = false));
  }
}
