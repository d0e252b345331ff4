import type { FormControl } from '@angular/forms';

/** Gives a text its form while it is typed. The caret stays, counted from the end. */
export function rewriteTyped(control: FormControl<string>, text: string, input?: HTMLInputElement) {
  if (text === control.value) return;
  const caret = text.length - control.value.length + (input?.selectionEnd ?? 0);
  control.setValue(text);
  input?.setSelectionRange(caret, caret);
}
