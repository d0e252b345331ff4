import { bootstrapApplication } from '@angular/platform-browser';
import { ENVIRONMENT, Environment } from '@core/settings/environment';
import { EARLY_ANSWERS, EarlyAnswers } from '@services/clients/early-answers';
import { AppComponent } from './app/app.component';
import { appConfig } from './app/app.config';

/** What `index.html` has begun meanwhile. */
const begun = window as unknown as { config: Promise<Environment>; respostas?: EarlyAnswers };

async function start() {
  const settings = await begun.config;
  const answers = begun.respostas;
  // It asks no more: now the program does.
  delete begun.respostas;
  await bootstrapApplication(AppComponent, {
    providers: [
      { provide: ENVIRONMENT, useValue: settings },
      { provide: EARLY_ANSWERS, useValue: answers },
      ...appConfig.providers,
    ],
  });
}

// Not awaited here: that would make the build split the program's start into dozens of files.
void start();
