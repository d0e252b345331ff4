import { Pipe, PipeTransform } from '@angular/core';
import { AbstractControlDirective, ValidationErrors } from '@angular/forms';

/** The messages of a field's errors, in the errors' order; empty for an error without a message. */
export function validationMessages(
  source: AbstractControlDirective | ValidationErrors | null | undefined,
  messages: Partial<Record<string, string>>,
): string[] {
  const errors = source instanceof AbstractControlDirective ? source.errors : source;
  return Object.entries(errors ?? {})
    .filter(([, error]) => error)
    .map(([key]) => messages[key] ?? '');
}

@Pipe({ name: 'validationMessages' })
export class ValidationMessagesPipe implements PipeTransform {
  readonly transform = validationMessages;
}
