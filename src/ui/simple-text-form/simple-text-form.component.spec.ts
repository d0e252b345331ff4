/*
 * Drives the form through its rendered button and field. The tests cover the way from a confirmed
 * text to an emptied and then required field, a refusal by `salvar` followed by its acceptance,
 * and the focus that is taken on showing and returned on destruction.
 */
import { TestBed } from '@angular/core/testing';
import { SimpleTextFormComponent } from './simple-text-form.component';

describe('SimpleTextFormComponent', () => {
  it('gives the text, empties itself and then asks for another', async () => {
    const fixture = TestBed.createComponent(SimpleTextFormComponent);
    const texts: string[] = [];
    fixture.componentInstance.confirmClick.subscribe((text) => texts.push(text));
    fixture.componentRef.setInput('fieldValue', ' Churrasco ');
    await fixture.whenStable();
    const element: HTMLElement = fixture.nativeElement;
    const confirm = async () => {
      element.querySelector('button')?.click();
      await fixture.whenStable();
    };

    await confirm();
    expect(texts).toEqual([' Churrasco ']);
    expect(element.querySelector('input')?.value).toBe('');
    expect(element.querySelector('.hide')).not.toBeNull();

    // The field is empty now, so validation stops this press before it emits, and the count stays
    // at one.
    await confirm();
    expect(texts).toHaveLength(1);
    expect(element.querySelector('.messages-container:not(.hide)')?.textContent).toBe(
      'Preenchimento obrigatório',
    );
  });

  it('keeps the text until it is accepted, and sends it once', async () => {
    const fixture = TestBed.createComponent(SimpleTextFormComponent);
    const texts: string[] = [];
    // Refuses the first time and accepts the second, one answer for each round of the loop below.
    const salvar = vi.fn().mockResolvedValueOnce(false).mockResolvedValueOnce(true);
    fixture.componentInstance.confirmClick.subscribe((text) => texts.push(text));
    fixture.componentRef.setInput('fieldValue', 'Churrasco');
    fixture.componentRef.setInput('salvar', salvar);
    await fixture.whenStable();
    const element: HTMLElement = fixture.nativeElement;
    // Each round presses twice before waiting. Four presses reach `salvar` only twice, and the
    // text is still there when the second round begins.
    for (const accepted of [[], ['Churrasco']]) {
      expect(element.querySelector('input')?.value).toBe('Churrasco');
      element.querySelector('button')?.click();
      element.querySelector('button')?.click();
      await fixture.whenStable();
      expect(texts).toEqual(accepted);
    }
    expect(salvar).toHaveBeenCalledTimes(2);
  });

  it('borrows the focus while it is shown', async () => {
    // There must be a focused element beforehand for the focus to return to. The form is appended
    // to the page as well, since a detached element can't take the focus.
    const button = document.body.appendChild(document.createElement('button'));
    button.focus();
    const fixture = TestBed.createComponent(SimpleTextFormComponent);
    document.body.append(fixture.nativeElement);
    fixture.componentRef.setInput('fieldRows', 4);
    fixture.componentRef.setInput('autofocus', true);
    await fixture.whenStable();
    expect(document.activeElement).toBe(fixture.nativeElement.querySelector('textarea'));
    fixture.destroy();
    expect(document.activeElement).toBe(button);
  });
});
