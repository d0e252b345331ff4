/*
 * Shows a ring reading "1 de 3" for the default inputs, next to two slots that take whatever the
 * page marks with the attributes `title` and `sub-title`. The page keeps `step` between 1 and
 * `steps`, and `showProgress` removes only the ring.
 */
import { Component, input } from '@angular/core';
import { ProgressCircleComponent } from './progress-circle.component';

/** Where the customer is in a wizard, beside the step's `title` and `sub-title`. */
@Component({
  selector: 'orv-stepper',
  imports: [ProgressCircleComponent],
  template: `
    @if (showProgress()) {
      <orv-progress-circle [showIconCompleted]="true" [maxValue]="steps()" [currentValue]="step()"
        >{{ step() }} de {{ steps() }}</orv-progress-circle
      >
    }
    <div>
      <ng-content select="[title]" />
      <ng-content select="[sub-title]" />
    </div>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--space-3);
    }
  `,
  host: { class: 'orv-stepper' },
})
export class StepperComponent {
  readonly steps = input(3);
  readonly step = input(1);
  readonly showProgress = input(true);
}
