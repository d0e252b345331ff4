/*
 * Turns a list of field descriptions into bound controls, looking each one up in the given form by
 * its name. Values and errors stay in the form; the component itself keeps only the names of
 * revealed passwords. Typed text passes through a field's own `format`, if it has one. A page
 * calls `submit` before it sends anything and goes on only if the result is true.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectorRef, Component, ElementRef, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { NgxMaskDirective } from 'ngx-mask';
import { switchMap } from 'rxjs';
import { CheckboxComponent } from '../checkbox/checkbox.component';
import { FieldComponent } from '../field/field.component';
import { provideMasks } from '../field/provide-masks';
import { SelectComponent } from '../select/select.component';
import type { FormField } from './form-field';
import { rewriteTyped } from './rewrite-typed';

/** Draws the fields of a form from a table. An error shows once its field has been left. */
@Component({
  selector: 'orv-form-fields',
  imports: [
    CheckboxComponent,
    FieldComponent,
    NgTemplateOutlet,
    NgxMaskDirective,
    ReactiveFormsModule,
    SelectComponent,
  ],
  providers: [provideMasks()],
  templateUrl: './form-fields.component.html',
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(var(--columns), minmax(0, 1fr));
      align-items: start;
      gap: var(--space-4);
    }
  `,
  host: { '[style.--columns]': 'columns()' },
})
export class FormFieldsComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly changeDetector = inject(ChangeDetectorRef);

  readonly form = input.required<FormGroup>();
  readonly fields = input.required<readonly FormField[]>();
  readonly columns = input(1);

  /** The passwords that can be read. */
  protected readonly revealed = signal<readonly string[]>([]);

  /**
   * `switchMap` lets go of the old form's events when the input gets another form, and the
   * subscription ends with the component.
   */
  constructor() {
    // What the page changes in the form shows as well.
    toObservable(this.form)
      .pipe(
        switchMap(({ events }) => events),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.changeDetector.markForCheck());
  }

  /** Shows all errors and leads to the first. Tells whether there is none. */
  submit(): boolean {
    // Errors wait until their field was left, so touching all controls brings them out at once.
    this.form().markAllAsTouched();
    this.changeDetector.markForCheck();
    const wrong = this.host.querySelector<HTMLElement>('.ng-invalid');
    // The first invalid element in document order may be a component around an input, as with a
    // select. The focus then goes to the inner input, otherwise to the element itself.
    (wrong?.querySelector('input') ?? wrong)?.focus();
    // Not the same as `valid`: a form that is disabled or still has asynchronous validators
    // pending also gives true.
    return !this.form().invalid;
  }

  /**
   * The cast hides a `null`, so each field's `control` has to name a control that exists in the
   * form.
   */
  protected controlOf({ control }: FormField) {
    return this.form().get(control) as FormControl;
  }

  protected typeOf({ type = 'text', control }: FormField) {
    return this.revealed().includes(control) ? 'text' : type;
  }

  protected toggle({ control }: FormField) {
    // Builds a new array each time, since a signal given the same array back would not notify its
    // readers.
    this.revealed.update((names) =>
      names.includes(control) ? names.filter((name) => name !== control) : [...names, control],
    );
  }

  protected onInput(field: FormField, input: HTMLInputElement) {
    const control = this.controlOf(field);
    // Formats the control's value, not the input's, so the control must already hold what was
    // typed. With `12345` formatted to `123-45` and the caret at 5, the caret ends at 6 − 5 + 5 =
    // 6.
    if (field.format) rewriteTyped(control, field.format(control.value), input);
  }
}
