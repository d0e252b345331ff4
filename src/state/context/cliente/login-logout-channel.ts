import { InjectionToken } from '@angular/core';

/** What the storefront's tabs tell each other. A page has one channel, which doesn't hear itself. */
export const LoginLogoutChannel = new InjectionToken('LoginLogoutChannel', {
  factory: () => new BroadcastChannel('login-logout'),
});
