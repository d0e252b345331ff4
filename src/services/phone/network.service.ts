import { inject, Service } from '@angular/core';
import type { ConnectionStatusChangeListener } from '@capacitor/network';
import { Observable } from 'rxjs';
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
