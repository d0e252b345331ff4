/*
 * Turns one record and the column definitions into cells for the template, and picks the menu
 * entries that suit the record. All of it is computed from the inputs, so a new record, column
 * list or action list brings the cells and the menu up to date. Clicks anywhere in the row arrive
 * at one handler on the host, which decides whether they open the row.
 */
import { Component, computed, input, output } from '@angular/core';
import { DropdownButtonDirective } from '../dropdown/dropdown-button.directive';
import { DropdownContentDirective } from '../dropdown/dropdown-content.directive';
import { DropdownItemComponent } from '../dropdown/dropdown-item.component';
import { DropdownDirective } from '../dropdown/dropdown.directive';
import { Column, RowAction } from './data-table';

/** One row of an `orv-data-table`; drawn again only when its own record changes. */
@Component({
  selector: 'tr[orv-data-table-row]',
  imports: [
    DropdownButtonDirective,
    DropdownContentDirective,
    DropdownDirective,
    DropdownItemComponent,
  ],
  templateUrl: './data-table-row.component.html',
  styles: `
    .open {
      max-width: 100%;
      padding-block: var(--space-2);
      color: inherit;
      text-align: start;
    }
    .menu {
      display: grid;
      place-items: center;
      width: 2rem;
      height: 2rem;
      border: 1px solid var(--orv-color-fourth-default-main);
      border-radius: 50%;

      &:disabled {
        opacity: 0.4;
      }
    }
  `,
  host: { '(click)': 'handleClick($event)' },
})
export class DataTableRowComponent<T> {
  /**
   * Shares its name with the attribute in the selector, so one binding both makes the `<tr>` a row
   * and hands it its record.
   */
  readonly row = input.required<T>({ alias: 'orv-data-table-row' });
  readonly columns = input.required<readonly Column<T>[]>();
  readonly actions = input<readonly RowAction<T>[]>([]);

  /**
   * Carries no record, as the table that draws the row knows which one it passed.
   */
  readonly rowClick = output();

  /**
   * The key `text` tells the two kinds of column apart. A price column gives { text: 9, tone:
   * 'info' }; a link column keeps its title and icon, and its `link` function is replaced by the
   * result for this row.
   */
  protected readonly cells = computed(() =>
    this.columns().map((column) =>
      'text' in column
        ? { text: column.text(this.row()), tone: column.tone?.(this.row()) }
        : { ...column, link: column.link(this.row()) },
    ),
  );
  /** What its first cell says. */
  protected readonly name = computed(() => {
    // Needs at least one column, as `in` throws on undefined. A link cell has no text, so its
    // column title serves.
    const [first] = this.cells();
    return 'text' in first ? first.text : first.title;
  });
  protected readonly offered = computed(() =>
    this.actions().filter((action) => action.isOffered(this.row())),
  );

  /** Links and menus have a use of their own. */
  protected handleClick({ target }: Event) {
    // Looks from the clicked element upwards, so a button inside a text cell counts as well.
    if ((target as Element).closest('.text')) this.rowClick.emit();
  }
}
