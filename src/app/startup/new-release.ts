import { NavigationError, Router } from '@angular/router';
import { MessageService } from '@ui/message/message.service';
import { exhaustMap, filter } from 'rxjs';

/** The program's first file has another name in each release. */
const PROGRAM = /\bmain-[\w-]+\.js/;

/**
 * A release takes the files of the former program away, and with them the pages whose code was still
 * to be fetched. Whoever opens such a page goes on there with the new program.
 */
export function followRelease(router: Router, document: Document, messages: MessageService) {
  const running = [...document.scripts].find(({ src }) => PROGRAM.test(src))?.src;
  router.events
    .pipe(
      filter((event) => event instanceof NavigationError),
      exhaustMap(async ({ url }) => {
        const start = await fetch(document.baseURI).then(
          (answer) => answer.text(),
          () => '',
        );
        const [released] = PROGRAM.exec(start) ?? [];
        if (running && released && !running.endsWith(released)) document.location.assign(url);
        else messages.openErrorMessage('Não foi possível abrir a página. Tente novamente.');
      }),
    )
    .subscribe();
}
