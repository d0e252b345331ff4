/*
 * Shows one of four views for a list: the projected items, a failure with a retry, an empty state
 * or placeholders. The order of the checks decides: items win over a failure, a failure over
 * `loaded`, and what remains counts as loading. The parent does the loading, projects the `li`
 * elements and reacts to `repetirClick`.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { ImagesPath } from '@core/settings/tokens';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { FalhaComponent } from '@widgets/listing/falha.component';

/** A list of the customer's, made of the `li` inside, or why there is none to see. */
@Component({
  selector: 'orv-lista-da-conta',
  imports: [EmptyComponent, FalhaComponent, SkeletonDirective],
  template: `
    @if (temItens()) {
      <ul>
        <ng-content />
      </ul>
    } @else if (falhou()) {
      <orv-falha [texto]="textoFalha()" (repetirClick)="repetirClick.emit()" />
    } @else if (loaded()) {
      <orv-empty [text]="textoVazio()" [image]="imageUrl()" />
    } @else {
      <div class="lugares" aria-busy="true">
        <ng-container
          *orvSkeleton="true; repeat: 3; height: alturaDoItem(); radius: 'var(--corner-md)'"
        />
      </div>
    }
  `,
  styles: `
    :host {
      flex: 1 0 auto;
      display: flex;
      flex-direction: column;
    }
    ul,
    .lugares {
      display: grid;
      grid-template-columns: repeat(var(--columns, 1), minmax(0, 1fr));
      gap: var(--space-3);
      padding: var(--space-4);
      list-style: none;
    }
  `,
})
export class ListaDaContaComponent {
  private readonly imagesPath = inject(ImagesPath);

  /**
   * Has to agree with the projected content: true without any `li` leaves an empty `ul`.
   */
  readonly temItens = input.required<boolean>();
  readonly loaded = input.required<boolean>();
  /**
   * Shows while there are no items, so a failed reload doesn't take a list away.
   */
  readonly falhou = input.required<boolean>();
  readonly textoFalha = input.required<string>();
  readonly textoVazio = input.required<string>();
  /** Of the empty list: the name of its file. */
  readonly image = input.required<string>();
  /**
   * A CSS length for the three placeholders.
   */
  readonly alturaDoItem = input.required<string>();

  readonly repetirClick = output();

  /**
   * Joined without a separator: the path has to bring its own final slash.
   */
  protected readonly imageUrl = computed(() => this.imagesPath + this.image());
}
