import { Component, input, model, output } from '@angular/core';
import { RippleDirective } from '../ripple/ripple.directive';

/** A card that is ticked by a press. Its content is marked `title`, `body` and `control`. */
@Component({
  selector: 'orv-selectable-card',
  imports: [RippleDirective],
  templateUrl: './selectable-card.component.html',
  styleUrl: './selectable-card.component.scss',
  host: {
    '[class.full-width]': 'fullWidth()',
    '[class.full-height]': 'fullHeight()',
    '[class.expanded]': 'expanded()',
  },
})
export class SelectableCardComponent {
  readonly checked = model(false);
  readonly disabled = input(false);
  /** Shown instead of the body: the delivery time could not be found out. */
  readonly error = input(false);
  /** A press only tells; whoever listens ticks the card. */
  readonly disableAutoToggle = input(false);
  readonly showIcon = input(true);
  readonly iconSize = input<'medium' | 'large'>('medium');
  readonly changeTextColor = input(false);
  readonly fullWidth = input(true);
  readonly fullHeight = input(false);
  /** A square tile. */
  readonly expanded = input(false);
  readonly showControl = input(false);
  readonly noShadow = input(false);

  readonly changed = output<boolean>();

  protected toggleChecked() {
    if (this.disabled() || this.error()) return;
    if (!this.disableAutoToggle()) this.checked.update((checked) => !checked);
    this.changed.emit(this.checked());
  }
}
