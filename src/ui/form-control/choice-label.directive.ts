import { Directive } from '@angular/core';

/**
 * The label around a checkbox or radio. A press on it clicks twice: itself, then its input. The
 * page hears only the second, when the input has its new value.
 */
@Directive({ selector: 'label[orvChoiceLabel]', host: { '(click)': 'keepClickOfInput($event)' } })
export class ChoiceLabelDirective {
  protected keepClickOfInput(event: Event) {
    if (!(event.target instanceof HTMLInputElement)) event.stopPropagation();
  }
}
