import { Directive, HostAttributeToken, inject } from '@angular/core';
import { StepBackService } from './step-back.service';

/** A click on its host goes one step back in the history. */
// eslint-disable-next-line @angular-eslint/directive-selector -- named before the prefix was agreed
@Directive({ selector: '[goBack]', host: { '(click)': 'onClick($event)' } })
export class GoBackDirective {
  private readonly stepBack = inject(StepBackService);
  /** The selector also finds hosts that only have an output of this name: `(goBack)="…"`. */
  private readonly isBackLink =
    inject(new HostAttributeToken('goBack'), { optional: true }) !== null;

  protected onClick(event: Event) {
    if (!this.isBackLink) return;
    event.preventDefault();
    this.stepBack.back();
  }
}
