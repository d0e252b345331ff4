/*
 * Puts an `orv-button` behind a skeleton and hands it the inherited inputs one by one; its
 * `btnClick` comes back through the inherited `handleClick`. An inherited input that the template
 * doesn't bind, such as `customSize`, doesn't reach the inner button.
 */
import { Component, input, ViewEncapsulation } from '@angular/core';
import { SkeletonDirective } from '../skeleton/skeleton.directive';
import { BaseButtonDirective } from './base-button.directive';
import { ButtonComponent } from './button.component';

/** A round button that shows an icon; `ariaLabel` is its name. */
@Component({
  selector: 'orv-button-icon-rounded',
  imports: [ButtonComponent, SkeletonDirective],
  template: `
    <orv-button
      *orvSkeleton="isLoading(); width: '20px'; className: ['p-3']"
      [disabled]="disabled()"
      [type]="type()"
      [size]="size()"
      [hasIcon]="hasIcon()"
      [rounded]="false"
      [tabIndex]="tabIndex()"
      [ariaLabel]="ariaLabel()"
      [ariaExpanded]="ariaExpanded()"
      [ariaControls]="ariaControls()"
      (btnClick)="handleClick($event)"
    >
      <ng-content />
    </orv-button>
  `,
  styleUrl: './button-icon-rounded.component.scss',
  encapsulation: ViewEncapsulation.None,
})
export class ButtonIconRoundedComponent extends BaseButtonDirective {
  /**
   * Replaces the input of the base, so `orv-button-icon` is set unless the caller passes false.
   */
  override readonly hasIcon = input(true);
}
