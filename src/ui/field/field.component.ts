import {
  AfterViewChecked,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  linkedSignal,
  ViewEncapsulation,
} from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import type { ValidationErrors } from '@angular/forms';
import type { IconName } from '@core/icons';
import { validationMessages } from '@core/text/validation-messages';
import { Subject } from 'rxjs';
import { SkeletonDirective } from '../skeleton/skeleton.directive';

/** Texts to show under a field: all of them, or one for each of its errors. */
export type FieldMessage = string | readonly string[] | Partial<Record<string, string>>;

let fields = 0;

/**
 * The frame of an `input` or `textarea`, which the page projects into it: label, icon, messages.
 * The form stays bound to the projected element.
 */
@Component({
  selector: 'orv-field',
  imports: [SkeletonDirective],
  templateUrl: './field.component.html',
  styleUrl: './field.component.scss',
  // The input comes from the page; the styles reach it by its place.
  encapsulation: ViewEncapsulation.None,
})
export class FieldComponent implements AfterViewChecked {
  readonly message = input<FieldMessage>([]);
  readonly validations = input<ValidationErrors | null>();
  readonly error = input(false);
  /** Shows the messages without an error, too. */
  readonly showMessage = input(false);
  readonly icon = input<IconName | ''>('');
  readonly iconDirection = input<'left' | 'right'>('left');
  /** The name of the icon's button. */
  readonly iconLabel = input<string>();
  readonly label = input('');
  readonly isLoading = input(false);

  protected readonly iconClicks = new Subject<Event>();
  readonly iconClick = outputFromObservable(this.iconClicks);

  protected readonly messagesId = `orv-field-messages-${fields++}`;
  protected readonly showsMessages = computed(() => this.error() || this.showMessage());

  private readonly currentMessages = computed(() => {
    const message = this.message();
    if (typeof message === 'string') return [message];
    if (isList(message)) return message;
    const messages = validationMessages(this.validations(), message);
    return messages.length ? messages : undefined;
  });
  /** The texts of errors that are gone stay while they fade out. */
  protected readonly messageList = linkedSignal<readonly string[] | undefined, readonly string[]>({
    source: this.currentMessages,
    computation: (messages, previous) => messages ?? previous?.value ?? [],
  });

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** The projected element may come late, or be replaced by another. */
  ngAfterViewChecked() {
    const control = this.control;
    if (!control) return;
    // Tells the styles of an empty field, whose label lies where its text will stand.
    if (['', 'undefined'].includes(control.placeholder)) control.placeholder = ' ';
    control.ariaInvalid = String(this.error());
    if (this.showsMessages()) control.setAttribute('aria-describedby', this.messagesId);
    else control.removeAttribute('aria-describedby');
  }

  protected handleIconClick(event: Event) {
    if (!this.control?.disabled) this.iconClicks.next(event);
  }

  private get control() {
    return this.host.querySelector<HTMLInputElement | HTMLTextAreaElement>('input, textarea');
  }
}

/** `Array.isArray` does not know lists that can't be changed. */
const isList = (message: FieldMessage): message is readonly string[] => Array.isArray(message);
