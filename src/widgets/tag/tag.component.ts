import { Component, computed, input, output } from '@angular/core';
import { RouterLink } from '@angular/router';

/** Names an offer in its colours and opens the offer's page. */
@Component({
  selector: 'orv-tag',
  imports: [RouterLink],
  template: `
    <a
      class="orv-tag-wrapper"
      [class]="classes()"
      [style.background]="color() || null"
      [style.color]="textColor() || null"
      [routerLink]="rota()"
      (click)="handleClick($event)"
    >
      <span class="orv-tag-text orv-text-ellipsis">{{ label() }}</span>
      @if (value()) {
        <span class="orv-tag-value">{{ value() }}</span>
      }
    </a>
  `,
  styleUrl: './tag.component.scss',
  host: { '[hidden]': '!label()' },
})
export class TagComponent {
  readonly label = input('');
  /** A second text under the label. */
  readonly value = input('');
  /** Colours of its own instead of the offer's. */
  readonly color = input('');
  readonly textColor = input('');
  /** Address of the offer's page. */
  readonly tag = input<string>();
  readonly classeOferta = input<string>();
  readonly type = input<'default' | 'full-rounded' | 'small' | 'ex-small'>('default');
  readonly disableClick = input(false);
  readonly isTextSmall = input(false);

  readonly tagClick = output();

  protected readonly rota = computed(() =>
    this.tag() && !this.disableClick() ? ['/oferta', this.tag()] : null,
  );
  protected readonly classes = computed(() => [
    this.classeOferta() ?? '',
    this.value() ? 'orv-tag-withValue' : 'orv-tag',
    `orv-${this.type()}`,
    this.isTextSmall() ? 'orv-tag-text--text-small' : '',
  ]);

  protected handleClick(event: Event) {
    // What lies under the tag must not open.
    event.stopPropagation();
    if (this.rota()) this.tagClick.emit();
  }
}
