/*
 * Merges the page turning visible with the app's `resume` event; each subscriber attaches its own
 * listeners and removes them on leaving.
 */
import { DOCUMENT, inject, Service } from '@angular/core';
import { filter, fromEvent, merge, Observable } from 'rxjs';
import { PhonePlugins } from './phone-plugins';

@Service()
export class AppViewService {
  private readonly document = inject(DOCUMENT);
  private readonly app = inject(PhonePlugins).app;

  /** Each time that the customer comes back from another program or tab. */
  readonly returned$: Observable<unknown> = merge(
    fromEvent(this.document, 'visibilitychange').pipe(filter(() => !this.document.hidden)),
    new Observable<void>((subscriber) => {
      const listener = this.app.addListener('resume', () => subscriber.next());
      // Awaiting the promised handle removes the listener even when the unsubscribe comes before
      // it was registered.
      return async () => (await listener).remove();
    }),
  );
}
