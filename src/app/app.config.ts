/*
 * Gathers what the program is bootstrapped with: error listeners, locale, HTTP, router, the state
 * module and the development providers. Requests pass the interceptors in the order listed and
 * answers return in reverse, so `authInterceptor` meets a failure before `httpErrorInterceptor`
 * does. The initializer at the end runs the `AbrirLoja` function, and if that returns a promise,
 * Angular waits for it before it creates the root component.
 */
import { provideHttpClient, withInterceptors } from '@angular/common/http';
import {
  ApplicationConfig,
  importProvidersFrom,
  inject,
  provideAppInitializer,
  provideBrowserGlobalErrorListeners,
} from '@angular/core';
import {
  provideRouter,
  RouteReuseStrategy,
  withInMemoryScrolling,
  withRouterConfig,
} from '@angular/router';
import { AbrirLoja } from '@core/navigation/parada.service';
import { LOCALE_PROVIDERS } from '@core/settings/locale';
import { earlyAnswersInterceptor } from '@services/clients/early-answers';
import { httpErrorInterceptor } from '@services/clients/http-error.interceptor';
import { authInterceptor } from '@state/context/cliente/auth.interceptor';
import { DEVELOPMENT_PROVIDERS } from '../dev/development';
import { AppModule } from './app.module';
import { NoReuseRoutePolicy } from './routes/no-reuse-route-policy';
import { ROOT_ROUTES } from './routes/root.routes';
import { AppStartupService } from './startup/app-startup.service';

export const appConfig: ApplicationConfig = {
  providers: [
    provideBrowserGlobalErrorListeners(),
    LOCALE_PROVIDERS,
    // On the way back the customer's login is looked after before the failure is shown.
    provideHttpClient(
      withInterceptors([httpErrorInterceptor, authInterceptor, earlyAnswersInterceptor]),
    ),
    provideRouter(
      ROOT_ROUTES,
      withInMemoryScrolling({ scrollPositionRestoration: 'top' }),
      // A step back that is refused must not use up the history.
      withRouterConfig({ canceledNavigationResolution: 'computed' }),
    ),
    { provide: RouteReuseStrategy, useExisting: NoReuseRoutePolicy },
    importProvidersFrom(AppModule),
    DEVELOPMENT_PROVIDERS,
    {
      provide: AbrirLoja,
      // The service is injected while the factory runs, because the returned function may be
      // called later, where `inject` would throw. What the token gives is the function, not its
      // result, so each call starts `asyncStartup` on the same service.
      useFactory: () => {
        const startup = inject(AppStartupService);
        return () => startup.asyncStartup();
      },
    },
    provideAppInitializer(() => inject(AbrirLoja)()),
  ],
};
