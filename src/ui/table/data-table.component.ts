/*
 * Lays out a header, the rows and any placeholder rows from column and action definitions. Each
 * record goes to its own row component, and a click reported by that row is passed on with the
 * record added. The column widths are worked out once for the whole table and handed down as the
 * CSS variable `--columns`. If there are actions, the header, the placeholders and the widths all
 * gain one more column, and these have to stay in step.
 */
import { Component, computed, input, output } from '@angular/core';
import { BaseSkeletonComponent } from '../skeleton/base-skeleton.component';
import { Column, RowAction } from './data-table';
import { DataTableRowComponent } from './data-table-row.component';
import { TableBodyComponent, TableComponent, TableHeadComponent } from './table.component';

/** A table whose columns and row menus are data. Hundreds of rows scroll smoothly. */
@Component({
  selector: 'orv-data-table',
  imports: [
    BaseSkeletonComponent,
    DataTableRowComponent,
    TableBodyComponent,
    TableComponent,
    TableHeadComponent,
  ],
  template: `
    <orv-table [style.--columns]="widths()">
      <orv-table-head>
        <tr role="row">
          @for (column of columns(); track column.title) {
            <th role="columnheader">{{ column.title }}</th>
          }
          @if (actions().length) {
            <th role="columnheader"><span class="orv-visually-hidden">Opções</span></th>
          }
        </tr>
      </orv-table-head>
      <orv-table-body>
        @for (row of rows(); track trackBy()(row)) {
          <tr
            role="row"
            [orv-data-table-row]="row"
            [columns]="columns()"
            [actions]="actions()"
            (rowClick)="rowClick.emit(row)"
          ></tr>
        }
        @for (_ of blanks(); track $index) {
          <tr aria-hidden="true">
            @for (column of columns(); track column.title) {
              <td><orv-base-skeleton height="1rem" /></td>
            }
            @if (actions().length) {
              <td></td>
            }
          </tr>
        }
      </orv-table-body>
    </orv-table>
  `,
  styles: `
    /* What the cells say begins where the page does. */
    :host {
      --cell: 0.625rem;

      display: block;
      padding-inline: calc(var(--content-inset, var(--cell)) - var(--cell));
    }
  `,
})
export class DataTableComponent<T> {
  readonly rows = input.required<readonly T[]>();
  /** What makes a row the same as before. */
  readonly trackBy = input.required<(row: T) => unknown>();
  /**
   * Titles have to differ from one another, since the header and the placeholder cells are tracked
   * by them.
   */
  readonly columns = input.required<readonly Column<T>[]>();
  /**
   * An empty list takes the whole menu column away, not just the entries.
   */
  readonly actions = input<readonly RowAction<T>[]>([]);
  /** Rows that are on their way. */
  readonly placeholders = input(0);

  readonly rowClick = output<T>();

  /**
   * Gives one width per column, none below 5.875rem, and a fixed one for the menu. Two columns,
   * the second with a width of "2fr", and some actions give "minmax(5.875rem, 1fr)
   * minmax(5.875rem, 2fr) 3.25rem".
   */
  protected readonly widths = computed(() => {
    const widths = this.columns().map(({ width = '1fr' }) => `minmax(5.875rem, ${width})`);
    return [...widths, this.actions().length ? '3.25rem' : ''].join(' ');
  });
  /**
   * Only the length matters: 3 gives three undefined entries and so three skeleton rows below the
   * real ones. 0 gives none.
   */
  protected readonly blanks = computed(() => Array.from({ length: this.placeholders() }));
}
