import { bootstrapApplication } from '@angular/platform-browser';
import { ENVIRONMENT } from '@core/settings/environment';
import { AppComponent } from './app/app.component';
import { appConfig } from './app/app.config';

const settings = await fetch('config.json').then((answer) => answer.json());

await bootstrapApplication(AppComponent, {
  providers: [{ provide: ENVIRONMENT, useValue: settings }, ...appConfig.providers],
});
