import {
  afterRenderEffect,
  contentChild,
  Directive,
  ElementRef,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { closeOnPressOutside } from '@core/dom/close-on-press-outside';
import { closeWithPage } from '@core/navigation/close-with-page';
import { DropdownButtonDirective } from './dropdown-button.directive';
import { DropdownContentDirective } from './dropdown-content.directive';
import { showPanel } from './show-panel';

const ENTRIES = 'a[href], button:not(:disabled), [tabindex="0"]';

/**
 * Holds a button (`orvDropdownButton`) and the panel that it opens (`orvDropdownContent`). A press
 * inside the panel leaves it open: the page closes it once it has acted on the choice.
 */
@Directive({
  selector: '[orvDropdown]',
  exportAs: 'orvDropdown',
  host: {
    '(click)': 'onClick($event)',
    '(keydown)': 'onKeydown($event)',
    '(focusout)': 'onFocusOut($event)',
  },
})
export class DropdownDirective {
  /** The panel touches its button. */
  readonly dontTranslate = input(false);
  readonly disableDropdown = input(false);

  readonly openChange = output<boolean>();

  readonly open = signal(false);

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly dropdownButton = contentChild(DropdownButtonDirective);
  private readonly dropdownContent = contentChild(DropdownContentDirective);

  constructor() {
    closeOnPressOutside(this.open, () => this.close());
    closeWithPage(this.open, () => this.close());
    afterRenderEffect((onCleanup) => {
      const button = this.dropdownButton()?.button;
      const panel = this.dropdownContent()?.element;
      button?.setAttribute('aria-expanded', String(this.open()));
      if (!button || !panel || !this.open()) return;
      onCleanup(showPanel(panel, button, this.dontTranslate() ? 0 : 5));
      panel.animate?.({ opacity: [0, 1] }, 150);
    });
  }

  toggle() {
    this.setOpen(!this.open());
  }

  close() {
    this.setOpen(false);
  }

  private setOpen(open: boolean) {
    if (open === this.open()) return;
    // The focus would go with the panel.
    const { activeElement } = this.element.ownerDocument;
    if (!open && this.dropdownContent()?.element.contains(activeElement)) {
      this.dropdownButton()?.button.focus();
    }
    this.open.set(open);
    this.openChange.emit(open);
  }

  protected onClick({ target }: Event) {
    const isTrigger = this.dropdownButton()?.element.contains(target as Node);
    if (isTrigger && this.dropdownContent() && !this.disableDropdown()) this.toggle();
  }

  protected onKeydown(event: KeyboardEvent) {
    // An input of the panel has its own use for the arrows.
    const isInInput = event.target instanceof HTMLInputElement && event.key !== 'Escape';
    if (!this.open() || isInInput || event.defaultPrevented) return;
    if (event.key === 'Escape') this.close();
    else if (event.key === 'ArrowDown') this.moveFocus(1);
    else if (event.key === 'ArrowUp') this.moveFocus(-1);
    else return;
    event.preventDefault();
  }

  protected onFocusOut({ relatedTarget }: FocusEvent) {
    if (relatedTarget && !this.element.contains(relatedTarget as Node)) this.close();
  }

  /** Through the entries of the panel and round again; from the button to the nearest of them. */
  private moveFocus(step: 1 | -1) {
    const panel = this.dropdownContent()?.element;
    const entries = [...(panel?.querySelectorAll<HTMLElement>(ENTRIES) ?? [])];
    const current = entries.indexOf(this.element.ownerDocument.activeElement as HTMLElement);
    (entries[current + step] ?? entries.at(step === 1 ? 0 : -1))?.focus();
  }
}
