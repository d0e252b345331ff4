/*
 * Checks how the select chooses by keys, matches its value to an option and reports a choice. A
 * helper draws it with options made from the given texts and gathers the events. It also returns a
 * function that sends one key, waits until the component is stable and gives back the text then
 * shown.
 */
import { TestBed } from '@angular/core/testing';
import { SelectComponent } from './select.component';
import type { SelectItemEvent } from './select-item-event';

describe('SelectComponent', () => {
  async function create(texts: string[], value?: unknown) {
    const fixture = TestBed.createComponent(SelectComponent);
    const events: SelectItemEvent[] = [];
    fixture.componentInstance.itemSelected.subscribe((event) => events.push(event));
    // Values count from 1, so the second text has the value 2. A text that begins with a
    // parenthesis makes a disabled option.
    const options = texts.map((text, i) => ({
      value: i + 1,
      text,
      disabled: text.startsWith('('),
    }));
    fixture.componentRef.setInput('options', options);
    fixture.componentRef.setInput('value', value);
    await fixture.whenStable();
    const input: HTMLInputElement = fixture.nativeElement.querySelector('input');
    const press = async (key: string) => {
      input.dispatchEvent(new KeyboardEvent('keydown', { key }));
      await fixture.whenStable();
      return input.value;
    };
    return { fixture, events, input, press };
  }

  // From 'Um' the first ArrowDown skips the disabled option to 'Três', the second wraps round to
  // 'Um', and ArrowUp wraps back. Letters ignore case and go on to the next match, so 'b' and 'B'
  // take turns between two options and 'x' changes nothing. With no choice yet ArrowUp takes the
  // last option, and Delete empties the field.
  it.each([
    [['Um', '(Dois)', 'Três'], 1, ['ArrowDown', 'ArrowDown', 'ArrowUp'], ['Três', 'Um', 'Três']],
    [['Banana', 'beterraba', 'Cenoura'], 1, ['b', 'B', 'x'], ['beterraba', 'Banana', 'Banana']],
    [['Um', 'Dois'], undefined, ['ArrowUp', 'Delete'], ['Dois', '']],
  ])('chooses among %j by keys', async (texts, value, keys, expected) => {
    const { press } = await create(texts, value);
    const chosen: string[] = [];
    for (const key of keys) chosen.push(await press(key));
    expect(chosen).toEqual(expected);
  });

  it('finds an id given as text, and reports each choice once', async () => {
    const { fixture, events, input, press } = await create(['Um', 'Dois'], '2');
    expect(input.value).toBe('Dois');
    const [first, second]: HTMLElement[] = fixture.nativeElement.querySelectorAll(
      'orv-dropdown-item:not(:first-child)',
    );
    // 'Dois' is already chosen here, and 'Um' is when 'U' is pressed below, so neither is reported
    // again.
    second.click();
    first.click();
    await press('U');
    // The initial value counts as a choice too, and is reported as the text '2' that was given,
    // not as the option's number.
    expect(events.map(({ type, value, text }) => [type, value, text])).toEqual([
      ['DropdownItemEvent.selectItem', '2', 'Dois'],
      ['DropdownItemEvent.selectItem', 1, 'Um'],
    ]);
    expect(events[1].originalEvent).toBeInstanceOf(MouseEvent);
  });

  it('reports a value whose options come later', async () => {
    const { fixture, events } = await create([], 1);
    // A value that matches no option stays unreported until a matching one arrives.
    expect(events).toEqual([]);
    fixture.componentRef.setInput('options', [{ value: 1, text: 'Um' }]);
    await fixture.whenStable();
    expect(events.map(({ text }) => text)).toEqual(['Um']);
  });
});
