import { bootstrapApplication } from '@angular/platform-browser';
import { ENVIRONMENT, Environment } from '@core/settings/environment';
import { takeEarlyAnswer } from '@services/clients/early-answers';
import { AppComponent } from './app/app.component';
import { appConfig } from './app/app.config';

async function start() {
  const settings = await (takeEarlyAnswer('config.json')?.pedido ?? readSettings()).catch(
    readSettings,
  );
  await bootstrapApplication(AppComponent, {
    providers: [
      { provide: ENVIRONMENT, useValue: settings as Environment },
      ...appConfig.providers,
    ],
  });
}

const readSettings = async (): Promise<unknown> => (await fetch('config.json')).json();

// Not awaited here: that would make the build split the program's start into dozens of files.
void start();
