import {
  afterRenderEffect,
  Component,
  computed,
  DOCUMENT,
  ElementRef,
  inject,
  input,
  viewChild,
  ViewContainerRef,
} from '@angular/core';
import { closeOnBack } from '@core/dom/close-on-back';
import { keepFocus } from '@core/dom/keep-focus';
import { Place } from '@core/dom/place';
import { closeWithPage } from '@core/navigation/close-with-page';
import { ButtonIconRoundedComponent } from '../button/button-icon-rounded.component';
import { ModalBaseDirective } from './modal-base.directive';

/** The frame of every modal: a dimmed page, a box, a round button that closes it. */
@Component({
  selector: 'orv-modal',
  imports: [ButtonIconRoundedComponent],
  templateUrl: './modal.component.html',
  styleUrl: './modal.component.scss',
  host: { '(click)': 'onClick($event)', '(keydown)': 'onKeydown($event)' },
})
export class ModalComponent extends ModalBaseDirective {
  /** Name for screen readers. */
  readonly ariaLabel = input('');
  /** Id of the text that screen readers say after the name. */
  readonly ariaDescribedby = input<string>();
  /** Stays when another path opens beneath: it may be about the way there. */
  readonly outlivesPage = input(false);

  /** Where a hosted component goes, behind the projected content. */
  readonly modalContainer = viewChild.required('modalContainer', { read: ViewContainerRef });

  private readonly document = inject(DOCUMENT);
  private readonly frame = viewChild.required<ElementRef<HTMLElement>>('frame');
  private former: Place | null = null;

  constructor() {
    super();
    closeOnBack(this.open, () => this.handleClick());
    closeWithPage(
      computed(() => this.open() && !this.outlivesPage()),
      () => this.handleClick(),
    );
    afterRenderEffect(() => (this.open() ? this.takeFocus() : this.giveFocusBack()));
  }

  /** A click beside the box closes it. */
  protected onClick({ target }: Event) {
    if (target === this.frame().nativeElement) this.handleClick();
  }

  protected onKeydown(event: KeyboardEvent) {
    if (event.key === 'Escape' && !event.defaultPrevented) {
      event.preventDefault();
      this.handleClick();
    }
    keepFocus(event, this.frame().nativeElement);
  }

  protected onAnimationDone({ target, currentTarget }: Event) {
    if (target === currentTarget && !this.open()) this.afterClose.emit();
  }

  private takeFocus() {
    const frame = this.frame().nativeElement;
    if (frame.contains(this.document.activeElement)) return;
    this.former = Place.inUse(this.document);
    frame.focus({ preventScroll: true });
  }

  private giveFocusBack() {
    this.former?.focus();
    this.former = null;
  }
}
