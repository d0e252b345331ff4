/*
 * Shows a radio as a tab item, while its state and its handling of presses are inherited from the
 * plain radio. A click on the label reaches the hidden input, whose handler changes the choice,
 * and isChecked then drives both the input and the look of the tab. The tab item has no role of
 * its own, so that assistive technology meets just the radio.
 */
import { Component, input } from '@angular/core';
import { ChoiceLabelDirective } from '../form-control/choice-label.directive';
import { TabItemComponent } from '../tabs/tab-item.component';
import { RadioButtonComponent } from './radio-button.component';

/** One choice of a filter, in the look of a tab. */
@Component({
  selector: 'orv-radio-pill',
  imports: [ChoiceLabelDirective, TabItemComponent],
  template: `
    <label orvChoiceLabel>
      <input
        type="radio"
        class="orv-visually-hidden"
        [name]="groupName()"
        [checked]="isChecked()"
        [disabled]="isDisabled()"
        (click)="onClick()"
      />
      <orv-tab-item
        role="none"
        [rounded]="true"
        [selected]="isChecked()"
        [color]="groupColor()"
        [icon]="icon()"
        [label]="label()"
        [count]="count()"
      />
    </label>
  `,
  styles: `
    :host {
      flex: none;
    }
    /* Its hidden input scrolls with it. */
    label {
      position: relative;
      display: block;
    }
    :disabled + orv-tab-item {
      opacity: 0.5;
      pointer-events: none;
    }
    :focus-visible + orv-tab-item {
      outline: 2px solid var(--orv-color-secondary-main);
      outline-offset: 2px;
    }
  `,
  providers: [{ provide: RadioButtonComponent, useExisting: RadioPillComponent }],
})
export class RadioPillComponent extends RadioButtonComponent {
  /**
   * The text has to come by this input: unlike the plain radio, the template has no place for
   * projected content.
   */
  readonly label = input('');
  readonly count = input<string | number>('');
  readonly icon = input('');
}
