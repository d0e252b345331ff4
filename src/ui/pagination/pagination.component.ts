/*
 * Draws a row of page buttons between two arrows and reports the page asked for instead of turning
 * to it. The paginator input feeds the page and the total, and from these come the entries, where
 * a 0 is drawn as dots. A press emits its number and scrolls back to the top; the row itself
 * changes only when the parent hands in a new paginator.
 */
import { Component, computed, ElementRef, inject, input, output } from '@angular/core';
import { isStill } from '@core/dom/is-still';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Paginator } from '@core/records/comum';
import { ButtonComponent } from '../button/button.component';
import { pagesToShow } from './pages-to-show';

/** Leads through the pages of a list. */
@Component({
  selector: 'orv-pagination',
  imports: [ButtonComponent],
  template: `
    <nav aria-label="Páginas">
      <orv-button
        type="outline"
        size="small"
        ariaLabel="Página anterior"
        [customSize]="true"
        [disabled]="page() <= 1"
        (btnClick)="handlePageClick(page() - 1)"
      >
        <i class="icon-chevron_left"></i>
      </orv-button>
      @for (entry of pages(); track $index) {
        @if (entry) {
          <orv-button
            size="small"
            [ariaLabel]="'Página ' + entry + (entry === page() ? ', atual' : '')"
            [customSize]="true"
            [type]="entry === page() ? 'raised' : 'normal'"
            (btnClick)="handlePageClick(entry)"
            >{{ entry }}</orv-button
          >
        } @else {
          <span>...</span>
        }
      }
      <orv-button
        type="outline"
        size="small"
        ariaLabel="Próxima página"
        [customSize]="true"
        [disabled]="page() >= total()"
        (btnClick)="handlePageClick(page() + 1)"
      >
        <i class="icon-chevron_right"></i>
      </orv-button>
    </nav>
  `,
  styles: `
    nav {
      --orv-btn-height: 2.25rem;
      --orv-btn-width: 2.25rem;
      --orv-btn-padding: 0;

      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: center;
      /* With five pages it fits the narrowest phones. */
      gap: 0.125rem;
    }
    span {
      width: 1rem;
      text-align: center;
    }
  `,
})
export class PaginationComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /**
   * Read once, when the component is made: a window resized later keeps its number of places. With
   * 10 places, page 7 of 20 shows 1, dots, 4 to 10, dots, 20.
   */
  private readonly places = inject(LayoutUtilsService).isDesktop() ? 10 : 5;

  readonly paginator = input<Pick<Paginator, 'page' | 'total_pages'>>();

  readonly pageClick = output<number>();

  protected readonly page = computed(() => this.paginator()?.page ?? 1);
  /**
   * Without a paginator the total is 0 and the page 1, so there are no entries and both arrows are
   * disabled.
   */
  protected readonly total = computed(() => this.paginator()?.total_pages ?? 0);
  protected readonly pages = computed(() => pagesToShow(this.page(), this.total(), this.places));

  /**
   * The current page's button comes here too, so listeners may be given the page they already
   * show.
   */
  protected handlePageClick(page: number) {
    this.pageClick.emit(page);
    const behavior = isStill() ? 'instant' : 'smooth';
    // Either of them scrolls the list.
    for (const box of [this.host.closest('.orv-page-content'), window]) {
      // The box is null where no ancestor has the class; then only the window scrolls.
      box?.scrollTo({ top: 0, behavior });
    }
  }
}
