import { Component, input, model, output } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { Subject } from 'rxjs';
import { ButtonType } from '../button/base-button.directive';
import { ButtonComponent } from '../button/button.component';
import { RippleDirective } from '../ripple/ripple.directive';

/**
 * The framed card of most blocks of information. Its content is the caller's: `titleImage` stands
 * before the title, `expandedContent` folds away, `alwaysShowContent` stays, all else is plain.
 */
@Component({
  selector: 'orv-card-basico',
  imports: [ButtonComponent, RippleDirective],
  templateUrl: './card-basico.component.html',
  styleUrl: './card-basico.component.scss',
  // The browser would show the attribute as a tooltip.
  host: { '[attr.title]': 'null' },
})
export class CardBasicoComponent {
  readonly title = input<string>();
  readonly titleSize = input<'sm' | 'base' | 'lg'>('base');
  readonly icon = input<string>();
  readonly addTitle = input(false);
  readonly quantity = input<string | number>();
  readonly launchIcon = input(false);
  readonly sideButton = input('');
  /** A press on the header folds the expandable content. */
  readonly accordion = input(false);
  readonly expanded = model(true);
  readonly button = input<string>();
  readonly buttonIcon = input<string>();
  readonly buttonType = input<ButtonType>('normal');
  readonly showHeaderDivider = input(false);
  readonly cardBasicBorder = input(true);
  readonly padding = input<'mobile' | 'desktop'>('mobile');
  /** On the desktop: space above and below only. */
  readonly useSubPadding = input(false);
  readonly noPadding = input(false);
  readonly contentFull = input(false);
  readonly isDesktop = input(false);
  readonly disableRipple = input(false);

  private readonly presses = new Subject<MouseEvent>();
  readonly cardClick = outputFromObservable(this.presses);
  readonly buttonClick = output<MouseEvent>();
  readonly sideButtonClick = output<MouseEvent>();
  readonly launchClick = output();

  /** Someone answers a press on the card, so the keyboard must reach it too. */
  protected get isPressable() {
    return this.presses.observed;
  }

  protected handleCardClick(event: MouseEvent) {
    this.presses.next(event);
  }

  protected handleHeaderClick(event: MouseEvent) {
    if (this.accordion()) this.expanded.update((expanded) => !expanded);
    else event.preventDefault();
  }

  protected handleButtonClick(event: MouseEvent) {
    event.stopPropagation();
    this.buttonClick.emit(event);
  }
}
