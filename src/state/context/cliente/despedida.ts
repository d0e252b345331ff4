import { InjectionToken } from '@angular/core';
import type { Observable } from 'rxjs';

/**
 * What is still done in the name of a customer who logs out. Whoever has something to do adds it;
 * the back end hears of the logout afterwards.
 */
export const Despedida = new InjectionToken<(() => Observable<unknown>)[]>('Despedida', {
  factory: () => [],
});
