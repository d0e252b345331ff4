import { Component, computed, inject, input, output, signal } from '@angular/core';
import type { Tema } from '@core/records/aplicativo';
import { ImageComponent } from '../image/image.component';
import { SearchEvent } from '../search/search-event';
import { SearchComponent } from '../search/search.component';
import { BaseSkeletonComponent } from '../skeleton/base-skeleton.component';
import { SkeletonDirective } from '../skeleton/skeleton.directive';
import { ThemeService } from '../theme/theme.service';

const DEFAULT_TYPE = 'type_1';

/**
 * The bar above the app's home screens: the branch's logo and a way to search. By the branch's
 * theme that way is an icon ("type_1") or a field.
 */
@Component({
  selector: 'orv-header',
  imports: [BaseSkeletonComponent, ImageComponent, SearchComponent, SkeletonDirective],
  templateUrl: './header.component.html',
  styleUrl: './header.component.scss',
  host: {
    '[style.--orv-component-header-color-main]': 'headerTheme()?.color?.main || null',
    '[style.--orv-component-header-color-contrast]': 'headerTheme()?.color?.contrast || null',
  },
})
export class HeaderComponent {
  private readonly themeService = inject(ThemeService);

  readonly logo = input<string | null>();
  readonly defaultImageUrl = input<string | null>();
  readonly fallbackImageUrl = input<string | null>();
  readonly hiddenLogoOnError = input(false);
  /** Lies over the top of the page. */
  readonly flutuante = input(true);
  readonly isLoading = input(false);
  readonly hideSearchIcon = input(false);
  /** Where this header differs from the branch's theme. */
  readonly headerTheme = input<Partial<Tema['component']['header']>>();

  readonly searchClick = output<SearchEvent>();

  protected readonly type = computed(
    () =>
      this.headerTheme()?.type || this.themeService.theme.component?.header?.type || DEFAULT_TYPE,
  );
  protected readonly notShowingImage = signal(false);

  protected handleSearchEvent(event: SearchEvent) {
    event.stopPropagation();
    this.searchClick.emit(event);
  }

  protected handleSearchClick(event: Event) {
    event.stopPropagation();
    this.searchClick.emit(new SearchEvent('click', '', event));
  }
}
