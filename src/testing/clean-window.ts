import { TestBed } from '@angular/core/testing';

/** All files of a worker share one window: a test leaves nothing in it for those that follow. */
afterEach(() => {
  TestBed.resetTestingModule();
  vi.unstubAllGlobals();
  localStorage.clear();
  sessionStorage.clear();
  if (!vi.isFakeTimers()) return;
  // The window draws by the clock of the moment. A frame that a fake one still owes would never
  // come, nor any later one.
  vi.advanceTimersByTime(20);
  vi.useRealTimers();
});
