import { inject, signal } from '@angular/core';
import { PageChangeService } from './page-change.service';

/**
 * One press, one effect: from the press until its outcome is told, and the page that it leads to
 * stands, the same press does nothing more. To be created where injection is possible.
 */
export class OnePress {
  private readonly pageChange = inject(PageChangeService);
  private readonly busy = signal(false);
  readonly isBusy = this.busy.asReadonly();

  /** A press too many has no outcome. */
  async run<T>(task: () => Promise<T>): Promise<T | undefined> {
    if (this.busy()) return undefined;
    this.busy.set(true);
    const release = this.pageChange.hold();
    try {
      return await task();
    } finally {
      void this.pageChange.settled.then(() => {
        this.busy.set(false);
        release();
      });
    }
  }
}
