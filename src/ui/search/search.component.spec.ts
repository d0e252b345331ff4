/*
 * Checks when the search field reports a search, a clearing or nothing, and when it takes or gives
 * up the focus. A helper draws the field and gathers both outputs in one list, so that their order
 * shows as well. The tests then type and move a fake clock up to or just short of the pause.
 */
import { TestBed } from '@angular/core/testing';
import { SearchComponent } from './search.component';

describe('SearchComponent', () => {
  // Has to come before the component is made, which starts its focus timer after the first render.
  beforeEach(() => vi.useFakeTimers());

  function create(inputs: Record<string, unknown> = {}) {
    const fixture = TestBed.createComponent(SearchComponent);
    const reports: unknown[] = [];
    const { search, clearEmitter } = fixture.componentInstance;
    search.subscribe(({ type, value }) => reports.push([type, value]));
    clearEmitter.subscribe(() => reports.push('clear'));
    for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
    // Only an element within the document can take the focus.
    document.body.append(fixture.nativeElement);
    fixture.detectChanges();
    const input: HTMLInputElement = fixture.nativeElement.querySelector('input');
    const type = (text: string) => {
      input.value = text;
      input.dispatchEvent(new Event('input'));
      fixture.detectChanges();
    };
    return { fixture, reports, input, type };
  }

  it('searches after a pause, from three letters on or for nothing', () => {
    const { reports, type } = create();
    // 'ar' waits long enough but is too short. 'arr' is long enough, but the next input comes 1 ms
    // before its pause ends and starts a new one.
    for (const [text, pause] of [
      ['ar', 500],
      ['arr', 499],
      ['arro', 500],
      ['', 500],
    ] as const) {
      type(text);
      vi.advanceTimersByTime(pause);
    }
    expect(reports).toEqual([
      ['SearchEvent.debounce', 'arro'],
      ['SearchEvent.debounce', ''],
    ]);
  });

  it('searches once on Enter, and not at all when it is cleared', () => {
    const { fixture, reports, input, type } = create({ debounceTime: 100 });
    type('café');
    input.focus();
    input.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
    vi.advanceTimersByTime(1000);
    // Enter cancels the pending pause, so the 1000 ms bring no second report. The splice empties
    // the list for the second half of the test.
    expect(reports.splice(0)).toEqual([['SearchEvent.enter', 'café']]);
    expect(document.activeElement).not.toBe(input);

    type('chá preto');
    fixture.nativeElement.querySelector('button').click();
    fixture.detectChanges();
    vi.advanceTimersByTime(1000);
    expect([reports, input.value]).toEqual([['clear'], '']);
  });

  it('takes letters that follow the clearing at once', () => {
    const { fixture, input, type } = create();
    type('7890000011013');
    fixture.nativeElement.querySelector('button').click();
    // Nothing is drawn between the click and this letter, so the field is empty only because
    // clear() writes to it directly. Otherwise the old digits would stand before the 'c'.
    type(`${input.value}c`);
    expect(input.value).toBe('c');
  });

  it.each([
    ['takes the focus', true, false, true],
    ['gives up a focus that nobody asked for', false, false, false],
    ['leaves the focus to a customer who is typing', false, true, true],
  ])('%s when it appears', (_, focusOnInit, isTyping, hasFocus) => {
    const { input } = create({ focusOnInit });
    if (!focusOnInit) input.focus();
    // A key released before the 500 ms are over marks the field as in use, and the timer then
    // leaves the focus alone.
    if (isTyping) input.dispatchEvent(new KeyboardEvent('keyup'));
    vi.advanceTimersByTime(500);
    expect(document.activeElement === input).toBe(hasFocus);
  });
});
