/*
 * Shows labelled values in a titled card and tells the parent when they are to be edited. The rows
 * are written once, in a template that is placed into one of two cards: a clickable one on
 * desktop, or one with a side button elsewhere. Both lead to the same output, so the parent need
 * not know the layout.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, input, output } from '@angular/core';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';

/** A label, and the value that stands below it. */
export type Dado = readonly [label: string, valor: string | null];

/** What the branch knows of a customer, row by row. In a wide window all of the card opens its form. */
@Component({
  selector: 'orv-card-dados',
  imports: [CardBasicoComponent, NgTemplateOutlet],
  template: `
    <ng-template #conteudo>
      @for (linha of linhas(); track $index) {
        <dl>
          @for (dado of linha; track dado[0]) {
            <div>
              <dt>{{ dado[0] }}</dt>
              <dd>{{ dado[1] }}</dd>
            </div>
          }
        </dl>
      }
    </ng-template>
    @if (isDesktop()) {
      <orv-card-basico
        [title]="title()"
        [icon]="icon()"
        [launchIcon]="true"
        (cardClick)="editar.emit()"
      >
        <ng-container [ngTemplateOutlet]="conteudo" />
      </orv-card-basico>
    } @else {
      <orv-card-basico
        sideButton="Editar dados"
        [title]="title()"
        [icon]="icon()"
        [disableRipple]="true"
        (sideButtonClick)="editar.emit()"
      >
        <ng-container [ngTemplateOutlet]="conteudo" />
      </orv-card-basico>
    }
  `,
  styles: `
    dl {
      display: flex;
      flex-wrap: wrap;
      justify-content: space-between;
      gap: var(--space-2) var(--space-4);
      margin: 0;
      padding: var(--space-3) 0;
      font-size: var(--text-sm);

      &:last-child {
        padding-bottom: 0;
      }
    }
    dt {
      color: var(--orv-color-secondary-default-main);
      font-size: var(--text-xs);
    }
    dd {
      min-height: 1.4em;
      overflow-wrap: anywhere;
    }
    :host(:not(.desktop)) {
      dl:not(:last-child) {
        border-bottom: 1px solid var(--orv-component-divider-color-background);
      }
      /* With large letters it stands below the first. */
      @media (width >= 18em) {
        div:nth-child(2) {
          text-align: right;
        }
      }
    }
    :host(.desktop) dl {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(max(8rem, 25% - var(--space-4)), 1fr));
    }
  `,
  host: { '[class.desktop]': 'isDesktop()', '[attr.title]': 'null' },
})
export class CardDadosComponent {
  /**
   * Shares its name with a native attribute. The host binding sets that attribute to null, or a
   * title written statically would also appear as the browser's tooltip.
   */
  readonly title = input.required<string>();
  readonly icon = input.required<string>();
  /**
   * An inner array becomes one `dl`. Rows are tracked by position and values by label, so labels
   * should differ within a row. A null value renders as empty text, and the minimum height of `dd`
   * keeps its line open.
   */
  readonly linhas = input.required<readonly (readonly Dado[])[]>();
  /**
   * Picks the card and also sets the host class that turns the rows from wrapping flex lines into
   * a grid, whose minimum width of about a quarter keeps it to four columns.
   */
  readonly isDesktop = input(false);

  readonly editar = output();
}
