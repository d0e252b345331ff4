import { Component, TemplateRef, viewChild } from '@angular/core';

/** What one step of the vertical stepper holds. It keeps its state while another step is shown. */
@Component({
  selector: 'orv-step',
  template: `<ng-template><ng-content /></ng-template>`,
})
export class StepComponent {
  readonly content = viewChild.required(TemplateRef);
}
