import { Directive, input } from '@angular/core';

/** What every carousel of a list takes. */
@Directive()
export abstract class CarouselBaseDirective<T> {
  readonly slides = input<readonly T[]>([]);
  readonly bannersPerPage = input(1);
  readonly isLoading = input(false);
}
