import { Location } from '@angular/common';
import { Directive, HostAttributeToken, inject } from '@angular/core';

/** A click on its host goes one step back in the history. */
// eslint-disable-next-line @angular-eslint/directive-selector -- named before the prefix was agreed
@Directive({ selector: '[goBack]', host: { '(click)': 'onClick($event)' } })
export class GoBackDirective {
  private readonly location = inject(Location);
  /** The selector also finds hosts that only have an output of this name: `(goBack)="…"`. */
  private readonly isBackLink =
    inject(new HostAttributeToken('goBack'), { optional: true }) !== null;

  protected onClick(event: Event) {
    if (!this.isBackLink) return;
    event.preventDefault();
    this.location.back();
  }
}
