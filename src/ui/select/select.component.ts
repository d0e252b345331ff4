/*
 * Holds one value and shows the option that matches it. Menu clicks and keys both end in `choose`,
 * which hands the value to the inherited `change` and announces it; a value set from outside is
 * announced by the effect in the constructor. The two routes share `announced`, so the same value
 * isn't told twice in a row. `selected` and `activeId` are derived from `current`, `options` and
 * `open`.
 */
import {
  afterRenderEffect,
  Component,
  computed,
  DOCUMENT,
  effect,
  ElementRef,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import type { ValidationErrors } from '@angular/forms';
import { closeOnPressOutside } from '@core/dom/close-on-press-outside';
import { closeWithPage } from '@core/navigation/close-with-page';
import { DropdownItemEvent } from '../dropdown/dropdown-item-event';
import { DropdownItemComponent } from '../dropdown/dropdown-item.component';
import { DropdownMenuComponent } from '../dropdown/dropdown-menu.component';
import { FieldComponent, FieldMessage } from '../field/field.component';
import { FormControlBaseDirective } from '../form-control/form-control-base.directive';
import { SelectItemEvent } from './select-item-event';

export interface SelectOption {
  value: unknown;
  text: string;
  disabled?: boolean;
  icon?: string;
}

/**
 * Shared by the instances of this module, so that each menu gets an id of its own:
 * `orv-select-menu-0`, then `orv-select-menu-1`.
 */
let selects = 0;

/** A field that opens a list of choices. Its keys choose without opening the list, too. */
@Component({
  selector: 'orv-select',
  imports: [DropdownItemComponent, DropdownMenuComponent, FieldComponent],
  templateUrl: './select.component.html',
  styleUrl: './select.component.scss',
})
export class SelectComponent extends FormControlBaseDirective<unknown> {
  readonly options = input<readonly SelectOption[]>();
  readonly value = input<unknown>();
  readonly label = input('');
  readonly placeholder = input('');
  /** Offers "(Selecione)", which takes the choice back. */
  readonly showEmpty = input(true);
  readonly error = input(false);
  readonly message = input<FieldMessage>([]);
  readonly validations = input<ValidationErrors | null>();
  readonly showMessage = input(false);
  readonly isDesktop = input(false);

  /** Tells of choices by the user and of values that the page or its form has set. */
  readonly itemSelected = output<SelectItemEvent>();

  /**
   * Writable, yet a new value from the input replaces whatever was written here.
   */
  protected override readonly current = linkedSignal(this.value);
  protected readonly open = signal(false);
  protected readonly menuId = `orv-select-menu-${selects++}`;
  protected readonly selected = computed(() => {
    const value = this.current();
    if (isEmpty(value)) return undefined;
    return this.options()?.find((option) => isSame(option.value, value));
  });
  /**
   * While the third option is chosen and the menu `orv-select-menu-0` is open, this is
   * `orv-select-menu-0-2`. It is null when the menu is closed, nothing is chosen or the value
   * matches no option.
   */
  protected readonly activeId = computed(() => {
    const index = this.options()?.findIndex((option) => option === this.selected()) ?? -1;
    return this.open() && index >= 0 ? `${this.menuId}-${index}` : null;
  });

  private readonly input = viewChild.required<ElementRef<HTMLInputElement>>('input');
  /**
   * The value last told. It starts as undefined, so a select that begins empty tells nothing.
   */
  private announced: unknown;

  constructor() {
    super();
    // Without options there is no text to tell, so the effect waits and runs again when they
    // arrive. The signals are read before `untracked`, which keeps whatever listeners read from
    // becoming dependencies.
    effect(() => {
      const value = this.current();
      const text = this.selected()?.text;
      if (!this.options()?.length) return;
      untracked(() => this.announce(value, text, new DropdownItemEvent('click', value)));
    });

    closeOnPressOutside(this.open, () => this.close());
    closeWithPage(this.open, () => this.close());
    const document = inject(DOCUMENT);
    // Runs after rendering because the item has to be in the page before it can be scrolled to,
    // and again whenever the active id changes.
    afterRenderEffect(() => {
      const id = this.activeId();
      if (id) document.getElementById(id)?.scrollIntoView?.({ block: 'nearest' });
    });
  }

  toggle() {
    this.open.update((open) => !open);
    this.input().nativeElement.focus();
  }

  close() {
    this.open.set(false);
  }

  protected handleMenuItemClick({ value, text, originalEvent }: DropdownItemEvent) {
    this.choose(value, text, originalEvent);
    this.close();
  }

  protected handleKeyDown(event: KeyboardEvent) {
    const { key } = event;
    // The space must be tested before the single characters, or it would search for an option
    // instead of toggling. Keys that match no branch, such as Tab or Escape on a closed menu, keep
    // their default action.
    if (key === 'Enter' || key === ' ') this.toggle();
    else if (key === 'Escape' && this.open()) this.close();
    else if (key === 'ArrowDown') this.step(1, event);
    else if (key === 'ArrowUp') this.step(-1, event);
    else if (key === 'Delete' && this.showEmpty()) this.choose(undefined, undefined, event);
    else if (key?.length === 1 && !event.ctrlKey && !event.metaKey) this.step(1, event, key);
    else return;
    event.preventDefault();
  }

  /** To the next or former choice that begins with a text, and round again. */
  private step(step: 1 | -1, event: Event, start = '') {
    const candidates = (this.options() ?? []).filter(
      ({ disabled, text }) => !disabled && text.toUpperCase().startsWith(start.toUpperCase()),
    );
    // With nothing chosen, or a choice outside the candidates, the index is -1: a step down takes
    // candidate 0, a step up looks at -2 and falls back to the last one. From the last of three, 2
    // + 1 finds nothing and wraps to the first.
    const current = candidates.findIndex((option) => option === this.selected());
    const next = candidates[current + step] ?? candidates.at(step === 1 ? 0 : -1);
    if (next) this.choose(next.value, next.text, event);
  }

  private choose(value: unknown, text: string | undefined, event: Event | undefined) {
    if (isSame(value, this.current())) return;
    this.change(value);
    this.announce(value, text, event);
  }

  private announce(value: unknown, text: string | undefined, event: Event | undefined) {
    if (isSame(value, this.announced)) return;
    this.announced = value;
    this.itemSelected.emit(new SelectItemEvent('selectItem', value, text, event));
  }
}

/**
 * 0 and false are real values here; only null, undefined and an empty text count as no choice.
 */
const isEmpty = (value: unknown) => value == null || value === '';

/** Ids arrive as numbers here and as texts there. */
// eslint-disable-next-line eqeqeq
const isSame = (a: unknown, b: unknown) => (isEmpty(a) ? isEmpty(b) : a == b);
