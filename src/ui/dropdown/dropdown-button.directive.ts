import { Directive, ElementRef, inject } from '@angular/core';

/** What opens the panel of an `orvDropdown`: a button, or a control that holds one. */
@Directive({ selector: '[orvDropdownButton]' })
export class DropdownButtonDirective {
  readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** The element that takes the focus. */
  get button() {
    return this.element.querySelector<HTMLElement>('button, a') ?? this.element;
  }
}
