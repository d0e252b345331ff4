import { inject, InjectionToken } from '@angular/core';
import { ENVIRONMENT } from './environment';

/** The program runs as the phone app. */
export const IsApp = new InjectionToken('IsApp', {
  factory: () => inject(ENVIRONMENT, { optional: true })?.isApp ?? false,
});

/** Folder of the program's own pictures. */
export const ImagesPath = new InjectionToken('ImagesPath', { factory: () => 'assets/images/' });

/** Host of the storefront, where it isn't the page's own. */
export const Host = new InjectionToken<string>('Host');
