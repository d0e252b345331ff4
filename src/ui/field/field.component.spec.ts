/*
 * Checks the frame around a projected input: its messages, the attributes it writes on the input,
 * and the clicks of its icon. The host binds signals to the field, and each test changes them and
 * waits for the fixture before reading the DOM. The projected control can switch between an input
 * and a textarea, which the field has to find anew after each check.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { ValidationErrors } from '@angular/forms';
import { FieldComponent, FieldMessage } from './field.component';

@Component({
  imports: [FieldComponent],
  template: `
    <orv-field
      label="CPF"
      icon="search"
      [message]="message()"
      [validations]="errors()"
      [error]="error()"
      [isLoading]="isLoading()"
      (iconClick)="clicks = clicks + 1"
    >
      @if (isArea()) {
        <textarea placeholder="undefined"></textarea>
      } @else {
        <input [disabled]="isDisabled()" />
      }
    </orv-field>
  `,
})
class HostComponent {
  readonly message = signal<FieldMessage>({ required: 'Obrigatório', mask: 'Inválido' });
  readonly errors = signal<ValidationErrors | null>(null);
  readonly error = signal(false);
  readonly isLoading = signal(false);
  readonly isArea = signal(false);
  readonly isDisabled = signal(false);
  clicks = 0;
}

describe('FieldComponent', () => {
  async function create() {
    const fixture = TestBed.createComponent(HostComponent);
    await fixture.whenStable();
    const element: HTMLElement = fixture.nativeElement;
    // A function rather than a list, so that each call reads the DOM as it is then.
    const messages = () =>
      [...element.querySelectorAll('.message')].map(({ textContent }) => textContent);
    return { fixture, element, messages, host: fixture.componentInstance };
  }

  it('shows the messages of the errors, and keeps them while they fade out', async () => {
    const { fixture, element, messages, host } = await create();
    expect(messages()).toEqual([]);
    // `mask` stands before `required` here but after it in the message table. The expected order
    // shows that the texts follow the errors, not the table.
    host.errors.set({ mask: true, required: true });
    host.error.set(true);
    await fixture.whenStable();
    expect(messages()).toEqual(['Inválido', 'Obrigatório']);
    // The input must point at an element that exists and holds the texts, not merely carry the
    // attribute.
    const description = element.querySelector('input')?.getAttribute('aria-describedby');
    expect(element.querySelector(`#${description}`)?.textContent).toContain('Obrigatório');

    // With no errors left, the computed messages are `undefined` and the linked signal keeps its
    // previous list. The link from the input goes at once, because it depends on `error` and
    // `showMessage` alone.
    host.errors.set(null);
    host.error.set(false);
    await fixture.whenStable();
    expect(messages()).toEqual(['Inválido', 'Obrigatório']);
    expect(element.querySelector('input')?.hasAttribute('aria-describedby')).toBe(false);

    // A plain string doesn't depend on errors, so it replaces the retained texts even though
    // `error` is false.
    host.message.set('Só números');
    await fixture.whenStable();
    expect(messages()).toEqual(['Só números']);
  });

  it('frames an input that comes late or is replaced', async () => {
    const { fixture, element, host } = await create();
    host.isLoading.set(true);
    await fixture.whenStable();
    expect(element.querySelector('input, label')).toBeNull();

    host.isArea.set(true);
    host.isLoading.set(false);
    await fixture.whenStable();
    // The textarea starts with the literal placeholder `undefined`, which the field turns into a
    // single space for its empty-field styles.
    expect(element.querySelector('textarea')).toMatchObject({
      placeholder: ' ',
      ariaInvalid: 'false',
    });
  });

  it('reports presses on its icon while its input is enabled', async () => {
    const { fixture, element, host } = await create();
    const button = element.querySelector('button');
    button?.click();
    host.isDisabled.set(true);
    await fixture.whenStable();
    // The first press counted; this one is dropped because the handler looks up the control's
    // `disabled` state at the moment of the click. The total therefore stays at 1.
    button?.click();
    expect(host.clicks).toBe(1);
  });
});
