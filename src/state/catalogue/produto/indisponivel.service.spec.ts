/*
 * Checks how a customer leaves a page whose product can't be shown. Each case builds a browser
 * history, calls `sair` with a failure, and counts the explanations, steps back and navigations to
 * the start.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { StepBackService } from '@core/navigation/step-back.service';
import { IsApp } from '@core/settings/tokens';
import { DialogService } from '@ui/dialog/dialog.service';
import { IndisponivelService } from './indisponivel.service';

// The numbers count calls of `perguntar`, `back` and `navigateByUrl`, in this order. With two
// entries the current index is 1, so entry 0 decides. With one entry there is none before it, and
// the service steps back.
it.each([
  ['steps back to a page of this run', 500, [{ sameDocument: true }, {}], [1, 1, 0]],
  ['would lose the explanation with an earlier run', 500, [{ sameDocument: false }, {}], [1, 0, 1]],
  ['knows of no page before', 500, [{}], [1, 1, 0]],
  ['leaves what is not found to the page that says so', 404, [{}], [0, 0, 0]],
])('%s', (_, status, entries, chamadas) => {
  const [perguntar, back, navigateByUrl] = [vi.fn(), vi.fn(), vi.fn()];
  const currentEntry = { index: entries.length - 1 };
  // `sair` reads the history when it is called, so the stub has to stand before that.
  vi.stubGlobal('navigation', { currentEntry, entries: () => entries });
  TestBed.configureTestingModule({
    providers: [
      { provide: IsApp, useValue: false },
      { provide: DialogService, useValue: { perguntar } },
      { provide: StepBackService, useValue: { back } },
      { provide: Router, useValue: { navigateByUrl } },
    ],
  });
  TestBed.inject(IndisponivelService).sair(new HttpErrorResponse({ status }), {});
  expect([perguntar, back, navigateByUrl].map(({ mock }) => mock.calls.length)).toEqual(chamadas);
});
