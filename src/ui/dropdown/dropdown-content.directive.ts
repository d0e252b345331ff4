import { Directive, ElementRef, inject, input } from '@angular/core';

/** The panel of an `orvDropdown`. */
@Directive({
  selector: '[orvDropdownContent]',
  host: {
    popover: 'manual',
    style: 'position: fixed; margin: 0; border: 0; color: inherit',
    '[class.orv-dropdown]': 'addClass()',
    '[class.orv-infinite]': 'addClass() && borderInfinite()',
  },
})
export class DropdownContentDirective {
  readonly addClass = input(true);
  /** Without space inside, for lists that reach the edge. */
  readonly borderInfinite = input(false);

  readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
}
