/*
 * Draws a box beside a label given as text, as projected markup, or both. The native input inside
 * the label takes clicks and keys and calls the inherited `checkOption`; `current()` then flows
 * back into `checked`. The span after it is the visible box and handles no events.
 */
import { Component, ElementRef, input, viewChild } from '@angular/core';
import { ChoiceLabelDirective } from '../form-control/choice-label.directive';
import { RippleDirective } from '../ripple/ripple.directive';
import { CheckboxBaseDirective } from './checkbox-base.directive';

/** A box with a tick. A label with links or other markup is projected: `<p checkboxText>…</p>`. */
@Component({
  selector: 'orv-checkbox',
  imports: [ChoiceLabelDirective, RippleDirective],
  template: `
    <label
      orvChoiceLabel
      orvRipple
      rippleColor="color-primary-main"
      [rippleDisabled]="isDisabled()"
      [class]="'label-size__' + labelSize()"
    >
      <input
        #input
        type="checkbox"
        class="orv-visually-hidden"
        [attr.aria-label]="ariaLabel()"
        [checked]="current()"
        [disabled]="isDisabled()"
        (click)="checkOption()"
      />
      <span class="check-wrapper" [class.outline]="outline()" [class.size-sm]="size() === 'sm'">
      </span>
      {{ label() }}
      <ng-content select="[checkboxText]" />
    </label>
  `,
  styleUrl: './checkbox.component.scss',
})
export class CheckboxComponent extends CheckboxBaseDirective {
  /**
   * Sets the box, not the text, which follows `labelSize`. `sm` adds a class and `md` adds none.
   */
  readonly size = input<'md' | 'sm'>('md');
  /** Ticked without a fill. */
  readonly outline = input(false);

  /**
   * A required query throws if it is read before the view exists.
   */
  private readonly input = viewChild.required<ElementRef<HTMLInputElement>>('input');

  /**
   * For callers that send the user to this field, once it is rendered. The focus goes to the
   * native input because the host element can't take it by itself.
   */
  focus() {
    this.input().nativeElement.focus();
  }
}
