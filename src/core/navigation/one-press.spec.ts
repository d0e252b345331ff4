/*
 * Checks that a press blocks further ones until its task has ended and any navigation it started
 * is over. The guard's subject keeps that navigation pending for as long as a test needs.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { Subject } from 'rxjs';
import { eventually } from '../../testing/eventually';
import { OnePress } from './one-press';

@Component({ template: '' })
class PageComponent {}

describe('a press', () => {
  const leave$ = new Subject<boolean>();
  let press: OnePress;

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideRouter([{ path: 'next', component: PageComponent, canActivate: [() => leave$] }]),
      ],
    });
    press = TestBed.runInInjectionContext(() => new OnePress());
  });

  it('does nothing more until its outcome is told, be it a failure', async () => {
    let fail!: () => void;
    const task = vi.fn(() => new Promise((_, reject) => (fail = reject)));
    // The task runs before `run` first waits, so `fail` is set and the press is busy as soon as
    // this call returns.
    const first = press.run(task);
    expect(press.isBusy()).toBe(true);
    expect(await press.run(task)).toBeUndefined();
    fail();
    await expect(first).rejects.toBeUndefined();
    await eventually(() => expect(press.isBusy()).toBe(false));
    void press.run(task);
    expect(task).toHaveBeenCalledTimes(2);
  });

  it('that leads on is the same one until the next page stands, or can’t be opened', async () => {
    await press.run(async () => void TestBed.inject(Router).navigateByUrl('/next'));
    // A subject doesn't replay: an answer given before the router subscribes to the guard would be
    // lost, and the navigation would hang.
    await eventually(() => expect(leave$.observed).toBe(true));
    expect(press.isBusy()).toBe(true);
    leave$.next(false);
    await eventually(() => expect(press.isBusy()).toBe(false));
  });
});
