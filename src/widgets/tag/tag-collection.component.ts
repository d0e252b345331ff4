/*
 * Renders a link to a collection's page with an icon, a label or both, and keeps its click from
 * whatever contains it.
 */
import { Component, computed, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { ImageComponent } from '@ui/image/image.component';

/** Says that a product belongs to a collection, and opens it. */
@Component({
  selector: 'orv-tag-collection',
  imports: [ImageComponent, RouterLink],
  template: `
    <a
      [class.with-label]="label()"
      [class.medium]="size() === 'medium'"
      [routerLink]="rota()"
      [attr.aria-label]="label() ? null : 'Coleção'"
      (click)="$event.stopPropagation()"
    >
      @if (icon()) {
        <orv-image
          alt=""
          [imageUrl]="icon()"
          [defaultImageUrl]="defaultImageUrl()"
          [size]="size() === 'small' ? 'sm' : 'md'"
        />
      }
      @if (label()) {
        <span class="orv-text-ellipsis">{{ label() }}</span>
      }
    </a>
  `,
  styleUrl: './tag-collection.component.scss',
})
export class TagCollectionComponent {
  /**
   * Without it only the icon can show, and as that has an empty alt the template names the link
   * "Coleção" for screen readers.
   */
  readonly label = input<string>();
  readonly icon = input<string>();
  readonly defaultImageUrl = input<string>();
  readonly id = input<number>();
  readonly slug = input<string>();
  readonly size = input<'small' | 'medium'>('small');

  /**
   * Needs both parts: id 7 with slug "natal" gives /colecoes/7/natal. With either one unset, or an
   * id of 0, it is null, and RouterLink then goes nowhere.
   */
  protected readonly rota = computed(() =>
    this.id() && this.slug() ? ['/colecoes', this.id(), this.slug()] : null,
  );
}
