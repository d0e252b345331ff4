import { inject, Service } from '@angular/core';
import type { ConnectionStatusChangeListener } from '@capacitor/network';
import { RETRY_PAUSE } from '@core/failures/patience';
import { map, merge, Observable, take, timer } from 'rxjs';
import { PhonePlugins } from './phone-plugins';

@Service()
export class NetworkService {
  private readonly network = inject(PhonePlugins).network;

  /** Each time that the connection comes back. */
  readonly connected$ = new Observable<void>((subscriber) => {
    const listener = this.addListener('networkStatusChange', ({ connected }) => {
      if (connected) subscriber.next();
    });
    return async () => (await listener).remove();
  });

  /**
   * Once, when it is worth asking again for what could not be had: the connection is back, or a
   * while has passed. A back end in trouble is asked less and less often.
   */
  worthAnotherTry$(failures: number): Observable<void> {
    return merge(this.connected$, timer(failures * RETRY_PAUSE)).pipe(
      take(1),
      map(() => undefined),
    );
  }

  status() {
    return this.network.getStatus();
  }

  async isNotConnection() {
    const { connected, connectionType } = await this.status();
    return !connected || connectionType === 'none';
  }

  /** The answer's `remove` ends this listener alone. */
  addListener(event: 'networkStatusChange', listener: ConnectionStatusChangeListener) {
    return this.network.addListener(event, listener);
  }

  removeAllListeners() {
    return this.network.removeAllListeners();
  }
}
