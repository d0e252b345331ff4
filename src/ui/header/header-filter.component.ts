/*
 * Splits the given filters by type into two groups. The internal ones are only counted here, and
 * their pill asks the page to open them; it is missing when there are none. The options of an
 * external filter become pills of their own. No choice is stored: a tap goes out as an event, and
 * a pill looks different only once the page passes in new `filters`.
 */
import { Component, computed, input, output } from '@angular/core';
import { FilterType } from '@core/enums';
import { opcoesMarcadas } from '@core/format/filtros';
import type { Filtro, OpcaoFiltro } from '@core/records/produto';
import { StripComponent } from '../carousel/strip.component';
import { TabItemComponent } from '../tabs/tab-item.component';

/** The filters of a listing: a pill that opens all of them, and pills that apply at once. */
@Component({
  selector: 'orv-header-filter',
  imports: [StripComponent, TabItemComponent],
  template: `
    @if (getInternalFilters().length) {
      <orv-tab-item
        icon="icon-filter_list"
        label="Filtros"
        [rounded]="true"
        [count]="getInternalFiltersCount() || ''"
        [selected]="getInternalFiltersCount() > 0"
        (tabClick)="filterClick.emit()"
      />
    }
    <orv-strip [arrows]="isDesktop()">
      @for (option of options(); track option.value) {
        <orv-tab-item
          [rounded]="true"
          [label]="option.label"
          [count]="option.count || ''"
          [selected]="option.checked"
          (tabClick)="onChangeExternalFilter(option)"
        />
      }
    </orv-strip>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--space-2);
    }
    orv-strip {
      --strip-arrow: 1.75rem;
      flex: 1;
      min-width: 0;
    }
    /* A pill fades before it reaches an arrow. */
    .more-before::before,
    .more-after::after {
      content: '';
      grid-area: 1 / 1;
      z-index: 1;
      width: 4rem;
      height: 100%;
      pointer-events: none;
      background: linear-gradient(
        to var(--from),
        var(--orv-color-app-background-main) 40%,
        transparent
      );
    }
    .more-before::before {
      --from: right;
    }
    .more-after::after {
      --from: left;

      justify-self: end;
    }
  `,
})
export class HeaderFilterComponent {
  readonly filters = input<readonly Filtro[]>([]);
  readonly isDesktop = input(false);

  readonly filterClick = output();
  /** The option as it would be after the tap. */
  readonly externalFilterClick = output<OpcaoFiltro>();

  /**
   * Decides whether the first pill is drawn, and feeds its count. A count of 0 reaches the pill as
   * an empty text, and leaves it unselected.
   */
  readonly getInternalFilters = computed(() => this.filtersOf(FilterType.INTERNAL));
  readonly getExternalFilters = computed(() => this.filtersOf(FilterType.EXTERNAL));
  /** How much has been chosen behind the first pill, where the order may be, too. */
  readonly getInternalFiltersCount = computed(
    () => opcoesMarcadas(this.getInternalFilters()).length,
  );
  /**
   * Only the first external filter gives pills; options of further ones are not drawn. Without an
   * external filter the list is empty. Pills are tracked by `value`, so values should be unique
   * within the filter.
   */
  protected readonly options = computed(() => this.getExternalFilters()[0]?.options ?? []);

  onChangeExternalFilter(option: OpcaoFiltro) {
    // Emits a copy with `checked` reversed and leaves the option it was given as it is. An option
    // with `checked: false` goes out as `checked: true`, its other properties unchanged. Tapping
    // again before the page has updated `filters` would send the same state once more, not the
    // opposite.
    this.externalFilterClick.emit({ ...option, checked: !option.checked });
  }

  /**
   * Keeps the order of the input, which settles which external filter comes first and so supplies
   * the pills. Called inside the computed values, it makes them depend on `filters`.
   */
  private filtersOf(type: FilterType) {
    return this.filters().filter((filter) => filter.type === type);
  }
}
