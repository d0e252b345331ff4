import { Component, ViewEncapsulation } from '@angular/core';
import { RippleDirective } from '../ripple/ripple.directive';
import { BaseButtonDirective } from './base-button.directive';

/** A button as wide as its place, whose label is its content. Inside a form it submits the form. */
@Component({
  selector: 'orv-button',
  imports: [RippleDirective],
  template: `
    <button
      orvRipple
      [rippleColor]="rippleColor()"
      [class]="['orv-button', 'orv-button-' + size(), 'orv-button-' + type()]"
      [class.orv-button-disabled]="disabled()"
      [class.orv-button-icon]="hasIcon()"
      [class.rounded]="rounded()"
      [class.orv-button-custom-size]="customSize()"
      [class.orv-button-custom-desktop]="isDesktop()"
      [class.orv-button-none-border-desktop]="btnBordNoneDesktop()"
      [class.p-0]="noPadding()"
      [style]="customRounded()"
      [disabled]="disabled()"
      [attr.tabindex]="tabIndex()"
      [attr.aria-label]="ariaLabel()"
      [attr.aria-haspopup]="ariaHaspopup()"
      [attr.aria-expanded]="ariaExpanded()"
      [attr.aria-controls]="ariaControls() ?? ''"
      [attr.aria-disabled]="disabled()"
      (click)="handleClick($event)"
    >
      <ng-content />
    </button>
  `,
  styleUrl: './button.component.scss',
  // The label and its icon come from the caller; the styles reach them by the classes.
  encapsulation: ViewEncapsulation.None,
})
export class ButtonComponent extends BaseButtonDirective {}
