import { Component } from '@angular/core';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';

/** Stands in for the first filter beside a listing: its name and its options. */
@Component({
  selector: 'orv-filtro-desktop-skeleton',
  imports: [BaseSkeletonComponent],
  template: `
    @for (width of ['4rem', '7rem', '9rem', '6rem', '8rem', '7rem']; track $index) {
      <orv-base-skeleton height="0.875rem" [width]="width" />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 1.35rem;
      padding-top: 0.1875rem;
    }
  `,
})
export class FiltroDesktopSkeletonComponent {}
