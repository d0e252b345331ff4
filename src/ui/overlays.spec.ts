/*
 * Drives the overlay services through the document: a test opens something by its service, moves a
 * fake clock, clicks what has been drawn, then reads the answer or counts what is left. The clock
 * stands still by itself, so a question is kept as a promise and awaited only after the click,
 * closing or navigation that settles it. Navigation steps are either dispatched by hand or go
 * through the router, to show which overlays a step closes and which it must leave alone.
 */
import { Component, output } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { DialogService } from './dialog/dialog.service';
import { MessageService } from './message/message.service';
import { ModalComponent } from './modal/modal.component';
import { ModalService } from './modal/modal.service';
import { PageService } from './page/page.service';

const count = (selector: string) => document.querySelectorAll(selector).length;
const click = (selector: string) => document.querySelector<HTMLElement>(selector)?.click();
/**
 * The async variant also lets promise callbacks run between timers, which closings that await one
 * another need. `pass(0)` moves no time and runs only what is already due.
 */
const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds);

// The clock is replaced before a test creates any service, so that the timers of those services
// are fake as well. Replacing the body also takes out what an earlier test left there, or the
// counts would be wrong.
beforeEach(() => {
  vi.useFakeTimers();
  document.body.innerHTML = '<div id="component-injector-target"></div>';
});

describe('DialogService', () => {
  const question = { title: 'Sair?', buttonConfirmText: 'Sim', buttonCancelText: 'Não' };
  let dialog: DialogService;

  beforeEach(() => (dialog = TestBed.inject(DialogService)));

  it.each([
    ['[data-cy=dialog-confirm] button', 'sim'],
    ['[data-cy=dialog-cancel] button', 'nao'],
    ['.orv-modal-button button', 'fechou'],
  ])('answers a click on %s with "%s" and leaves nothing behind', async (button, expected) => {
    const answer = dialog.perguntar(question);
    await pass(0);
    click(button);
    // No time passes between the click and this line, so the answer may not wait for the end of
    // the closing; only the element is given 300 ms to go.
    expect(await answer).toBe(expected);
    await pass(300);
    expect(count('orv-dialog')).toBe(0);
    expect(dialog.canClose()).toBe(false);
  });

  it('settles a question whose place another takes, and shows the new one', async () => {
    // Both are asked in the same tick. The first must still settle, as its caller would otherwise
    // wait for ever.
    const first = dialog.perguntar(question);
    const second = dialog.perguntar({ ...question, title: 'Outra?' });
    expect(await first).toBe('fechou');
    await pass(300);
    expect(document.querySelector('orv-dialog h2')?.textContent).toBe('Outra?');
    click('[data-cy=dialog-confirm] button');
    expect(await second).toBe('sim');
  });

  it('keeps what can’t be dismissed: later questions wait, and each takes back only its own', async () => {
    const firm = dialog.perguntar({ ...question, title: 'Atualize!', disabled: true });
    const reason = new AbortController();
    const withdrawn = dialog.perguntar({ ...question, title: 'Retirada?' }, reason);
    const later = dialog.perguntar({ ...question, title: 'Depois?' });
    const title = () => document.querySelector('orv-dialog h2')?.textContent;
    await pass(0);
    // Withdraws a question that is still waiting behind the firm one: it answers at once, and the
    // one on screen, which isn't its own, stays.
    reason.abort();
    expect(await withdrawn).toBe('fechou');
    expect(title()).toBe('Atualize!');

    click('[data-cy=dialog-confirm] button');
    expect(await firm).toBe('sim');
    // The next in turn opens only after the firm one has closed, and the withdrawn one is passed
    // over.
    await pass(300);
    expect(title()).toBe('Depois?');
    click('[data-cy=dialog-cancel] button');
    expect(await later).toBe('nao');
  });

  it('keeps a follow-up that opens while the first is still leaving', async () => {
    dialog.openDialog({ ...question, open: true });
    void dialog.clearDialog();
    // The first closing may last until 300 ms; the follow-up opens at 100 ms. At 400 ms the end of
    // that closing has passed, and must not have taken the newer dialog along.
    await pass(100);
    dialog.openDialog({ ...question, title: 'Depois', open: true });
    await pass(300);
    expect(count('orv-dialog')).toBe(1);
    expect(dialog.isOpened()).toBe(true);
  });
});

/**
 * The least that `perguntar` can host: one output, whose name the compiler accepts as an answer,
 * and one button that emits 5.
 */
@Component({ selector: 'orv-hosted', template: `<button (click)="chosen.emit(5)">5</button>` })
class HostedComponent {
  readonly chosen = output<number>();
}

describe('ModalService', () => {
  let modal: ModalService;

  beforeEach(() => (modal = TestBed.inject(ModalService)));

  it('answers what the component says, or nothing when it is closed', async () => {
    const chosen = modal.perguntar(HostedComponent, {}, 'chosen');
    await pass(0);
    click('orv-hosted button');
    // `perguntar` hands over its value only after `clearModal`, which waits for the end of the
    // animation or for 300 ms. Awaiting the answer before this would hang on the fake clock.
    await pass(300);
    expect(await chosen).toBe(5);

    const closed = modal.perguntar(HostedComponent, {}, 'chosen');
    await pass(0);
    click('.orv-modal-button button');
    await pass(300);
    expect(await closed).toBeUndefined();
    expect(count('orv-hosted')).toBe(0);
  });

  // Both ways complete the `closeClick` that the first question listens to, and its `endWith`
  // turns that into undefined. The second question makes a new subject, by which the first sees
  // that the modal is no longer its own to clear.
  it.each([
    ['the phone’s back button', () => modal.clearIfAllowed()],
    ['another question', () => modal.perguntar(HostedComponent, {}, 'chosen')],
  ])('answers nothing once %s has closed it', async (_, end) => {
    const chosen = modal.perguntar(HostedComponent, {}, 'chosen');
    await pass(0);
    void end();
    await pass(400);
    expect(await chosen).toBeUndefined();
  });

  it('leaves one that can’t be dismissed in its place until its work is done', async () => {
    // Set as soon as `mostrarEnquanto` is called: with nothing ahead in the turn, it starts the
    // work synchronously.
    let finish: () => void = () => undefined;
    const work = () => new Promise<void>((resolve) => (finish = resolve));
    const done = modal.mostrarEnquanto(HostedComponent, {}, work);
    const chosen = modal.perguntar(HostedComponent, {}, 'chosen');
    await pass(400);
    expect(modal.canClose()).toBe(false);
    finish();
    await done;
    // `done` settles with the work, before the modal has closed, and closing leaves `disabled` as
    // it was. Only when the turn is free, within the next 400 ms, does the waiting question open
    // with the default settings and allow closing.
    expect(modal.canClose()).toBe(false);
    await pass(400);
    expect(modal.canClose()).toBe(true);
    click('orv-hosted button');
    await pass(400);
    expect(await chosen).toBe(5);
  });

  it('closes without an animation, and never empties what was opened since', async () => {
    modal.openModal(HostedComponent);
    const cleared = modal.clearModal();
    // Raises the count of openings from 1 to 2 while the closing still waits with 1. When its
    // timer fires at 300 ms the numbers differ, so it leaves the container alone.
    modal.openModal(HostedComponent);
    await pass(400);
    await cleared;
    expect(count('orv-hosted')).toBe(1);
  });

  it('opens again, as large as before, after its user has closed it', async () => {
    // The second round is the one that matters: an input that is set to the same value again
    // changes nothing, so the user's closing must have put `open` and `ultraLarge` back to false.
    for (let opening = 0; opening < 2; opening++) {
      modal.openModal(HostedComponent, { ultraLarge: true });
      await pass(0);
      expect(count('.orv-modal.show.ultra_large')).toBe(1);
      click('.orv-modal-button button');
      await pass(400);
      expect(modal.isOpened()).toBe(false);
    }
  });

  it('begins from the usual settings each time', async () => {
    modal.openModal(HostedComponent, { disabled: true, showCloseButton: false });
    // Returns without waiting for a timer, because a disabled modal isn't cleared; the first modal
    // is therefore still there when the next replaces it.
    await modal.clearIfAllowed();
    expect(modal.isOpened()).toBe(true);
    modal.openModal(HostedComponent);
    await pass(0);
    expect(modal.canClose()).toBe(true);
    expect(count('.orv-modal-button button')).toBe(1);
  });
});

describe('the browser’s back button', () => {
  const navigation = new EventTarget();
  // Tells whether an overlay took the step for itself by cancelling it. Without `cancelable` the
  // event would ignore `preventDefault`, and the result would always be false.
  const stepBack = (userInitiated = true) => {
    const step = new Event('navigate', { cancelable: true });
    navigation.dispatchEvent(Object.assign(step, { navigationType: 'traverse', userInitiated }));
    return step.defaultPrevented;
  };

  // Put in place before the tests create their overlays, so that code which looks up the global
  // `navigation` finds this target.
  beforeEach(() => vi.stubGlobal('navigation', navigation));

  it('closes what lies on top instead of leaving the page', async () => {
    const chosen = TestBed.inject(ModalService).perguntar(HostedComponent, {}, 'chosen');
    await pass(0);
    const answer = TestBed.inject(DialogService).perguntar({ title: 'Sair?' });
    await pass(0);

    // One step closes one overlay, from the top down: first the question, then the modal, and the
    // third step is left to the browser.
    expect(stepBack()).toBe(true);
    expect(await answer).toBe('fechou');
    expect(TestBed.inject(ModalService).isOpened()).toBe(true);
    await pass(300);
    expect(stepBack()).toBe(true);
    await pass(300);
    expect(await chosen).toBeUndefined();
    expect(stepBack()).toBe(false);
  });

  it('passes what has closed on a page that is covered', () => {
    const page = TestBed.createComponent(ModalComponent);
    page.componentRef.setInput('open', true);
    page.detectChanges();
    // From here on no change detection reaches the component, as on a covered page. That it has
    // closed must be known at the step itself, not from the last drawing.
    page.changeDetectorRef.detach();
    page.componentInstance.handleClick();
    expect(stepBack()).toBe(false);
  });

  it('keeps a question over the page to which the program steps back', async () => {
    const dialog = TestBed.inject(DialogService);
    void dialog.perguntar({ title: 'Produto indisponível' });
    await pass(0);
    // A step that the program takes isn't cancelled and closes no question, unlike one by the
    // user.
    expect(stepBack(false)).toBe(false);
    expect(dialog.isOpened()).toBe(true);
  });
});

describe('another page beneath', () => {
  let router: Router;
  // The navigation isn't awaited, since a guard may need the clock to move first. 400 ms outlasts
  // both a closing of 300 ms and the guard of 100 ms below.
  const go = async (address: string) => {
    void router.navigateByUrl(address);
    await pass(400);
  };

  beforeEach(async () => {
    // One route without a component matches every address, so pages change without anything being
    // drawn.
    TestBed.configureTestingModule({ providers: [provideRouter([{ path: '**', children: [] }])] });
    router = TestBed.inject(Router);
    await go('/ofertas');
  });

  it('closes a modal and a full-screen text, but no question; another query closes nothing', async () => {
    const modal = TestBed.inject(ModalService);
    const text = TestBed.inject(PageService);
    const dialog = TestBed.inject(DialogService);
    const chosen = modal.perguntar(HostedComponent, {}, 'chosen');
    text.openPage({ title: 'Termos', text: '' });
    void dialog.perguntar({ title: 'Sair?' });
    const open = () => [modal, text, dialog].map((overlay) => overlay.isOpened());
    await pass(0);

    // Only the query differs from `/ofertas`, which counts as the same page; `/carrinho` is
    // another path.
    await go('/ofertas?page=2');
    expect(open()).toEqual([true, true, true]);
    await go('/carrinho');
    expect(open()).toEqual([false, false, true]);
    expect(await chosen).toBeUndefined();
  });

  it('leaves a modal that can’t be dismissed, or was opened for the page to come', async () => {
    const modal = TestBed.inject(ModalService);
    modal.openModal(HostedComponent, { disabled: true });
    await pass(0);
    await go('/carrinho');
    expect(modal.isOpened()).toBe(true);
    // `clearModal` doesn't ask whether the modal may be dismissed, so the program can still close
    // it and begin the second half with none open.
    void modal.clearModal();
    await pass(400);

    router.config[0].canActivate = [
      () => {
        modal.openModal(HostedComponent);
        // `setTimeout` passes its third argument to `resolve`, so the guard says true after 100
        // ms. The modal is thus opened after the navigation has begun and before it ends, and must
        // survive that end.
        return new Promise<true>((resolve) => setTimeout(resolve, 100, true));
      },
    ];
    await go('/loja');
    expect(modal.isOpened()).toBe(true);
  });
});

describe('MessageService', () => {
  let message: MessageService;
  const texts = () =>
    [...document.querySelectorAll('orv-message strong')].map((text) => text.textContent);

  beforeEach(() => (message = TestBed.inject(MessageService)));

  it('repeats a toast only once that has gone', async () => {
    for (const text of ['A', 'B', 'A', 'B']) message.openSuccessMessage(text);
    expect(texts()).toEqual(['A', 'B']);
    // The same text as an error is no repetition: it joins the two that are shown, which makes
    // three.
    message.openErrorMessage('A');
    expect(count('orv-message')).toBe(3);

    click('orv-message');
    await pass(500);
    message.openSuccessMessage('A');
    expect(texts().at(-1)).toBe('A');
  });

  it('never covers a toast with another', async () => {
    // Takes the text alone, because `map` below would also hand on the index as a second argument.
    const open = (text: string) => message.openInfoMessage(text);
    const place = async (toast: ReturnType<typeof open>) =>
      (await toast)?.instance.totalOpenMessages();
    const [first, second, third] = ['A', 'B', 'C'].map(open);
    expect([await place(first), await place(second), await place(third)]).toEqual([0, 1, 2]);
    message.clearMessage(await first);
    await pass(500);
    // The place that A left is the lowest free one. With D in 0, B in 1 and C in 2, E then comes
    // to 3.
    expect(await place(open('D'))).toBe(0);
    expect(await place(open('E'))).toBe(3);
  });

  it('tells of presses, but for those on its closing button', async () => {
    const toast = await message.openInfoMessage('A');
    const pressed = vi.fn();
    toast?.instance.messageClick.subscribe(pressed);
    // This click bubbles up to the toast, and still must not be told as a press.
    click('orv-message button');
    expect(pressed).not.toHaveBeenCalled();
    click('orv-message');
    expect(pressed).toHaveBeenCalledOnce();
  });

  it('ends with its page, where it is said of that page alone', async () => {
    void message.openPageMessage('A');
    message.openSuccessMessage('B');
    await pass(0);
    // A new query is enough to end a page message, though it leaves modals open; the ordinary
    // toast stays.
    await TestBed.inject(Router).navigateByUrl('/?page=2');
    await pass(500);
    expect(texts()).toEqual(['B']);
  });

  it('leaves a second after its time, within half a second', async () => {
    // The time is in seconds: 1.5 and one more make 2.5. The toast still stands at 2400 ms, slides
    // out at 2600 ms and is gone at 3100 ms.
    message.openSuccessMessage('A', 1.5);
    await pass(2400);
    expect(count('orv-message:not([class*=slide-out])')).toBe(1);
    await pass(200);
    expect(count('orv-message[class*=slide-out]')).toBe(1);
    await pass(500);
    expect(count('orv-message')).toBe(0);
  });
});
