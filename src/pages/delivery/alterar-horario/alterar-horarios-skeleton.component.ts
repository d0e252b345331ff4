import { Component } from '@angular/core';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';

/** Stands in for the slots of some days. */
@Component({
  selector: 'orv-alterar-horarios-skeleton',
  imports: [BaseSkeletonComponent],
  template: `
    @for (dia of [1, 2, 3, 4, 5]; track dia) {
      <orv-base-skeleton width="40%" height="1rem" />
      <div>
        @for (horario of [1, 2, 3]; track horario) {
          <orv-base-skeleton height="4.75rem" radius="var(--corner-lg)" />
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
    }
    div {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: var(--space-3);
      margin-bottom: var(--space-2);
    }
  `,
})
export class AlterarHorariosSkeletonComponent {}
