import { Component, computed, input, output } from '@angular/core';
import { PARCEIRO_CASHBACK_INVALIDO } from '@core/constants';
import { formatReais } from '@core/format/text';
import type { IconName } from '@core/icons';
import type { Breadcrumb } from '@ui/breadcrumb/breadcrumb.component';
import { PageHeadComponent } from '@ui/breadcrumb/page-head.component';
import { MenuItemComponent } from './menu-item.component';

/** A row of the frame's menu; whoever fills the menu knows what its row opens. */
export interface MenuContentItem {
  key: string;
  title: string;
  icon?: IconName | '';
  image?: string | null;
  color?: string;
  showDivider?: boolean;
}

/**
 * The frame of an area with pages of its own: trail and title above, the menu beside the page. In a
 * narrow window only the page is there, in the same place of the document, so that it keeps what
 * was typed when the window changes.
 */
@Component({
  selector: 'orv-menu-content',
  imports: [MenuItemComponent, PageHeadComponent],
  templateUrl: './menu-content.component.html',
  styleUrl: './menu-content.component.scss',
  host: { '[class.framed]': 'isDesktop()' },
})
export class MenuContentComponent<Item extends MenuContentItem> {
  readonly isDesktop = input(true);
  readonly title = input('');
  readonly menuItens = input<readonly Item[]>([]);
  /** Who is greeted. */
  readonly username = input('');
  /** Marks its row, and stands above the page. */
  readonly activeMenuTitle = input('');
  readonly breadcrumbs = input<readonly Breadcrumb[]>([]);
  /** The page brings its own title and, without `showBorder`, its own cards. */
  readonly hiddenMainCard = input(false);
  readonly showBorder = input(false);
  readonly noPaddingLeft = input(false);
  readonly exibeCashback = input(false);
  /** Until then the balance's row has its place, but can't be seen. */
  readonly cashbackIsLoaded = input(true);
  readonly saldoCashback = input(0);
  readonly saldoCashbackError = input<unknown>();
  /** None until it is known. */
  readonly notificationsCount = input<number>();

  readonly itemMenuClick = output<Item>();
  readonly breadCrumbClick = output<string>();

  protected readonly linhas = computed(() =>
    this.menuItens()
      .map((item) => ({
        item,
        info: this.menuInfo(item.key),
        isVisible: item.key !== 'cashback' || this.temCashback(),
      }))
      .filter(({ isVisible }) => isVisible || !this.cashbackIsLoaded()),
  );
  private readonly temCashback = computed(
    () => this.exibeCashback() && this.saldoCashbackError() !== PARCEIRO_CASHBACK_INVALIDO,
  );

  private menuInfo(key: string) {
    if (key === 'notifications') return String(this.notificationsCount() ?? '');
    if (key !== 'cashback') return '';
    return this.saldoCashbackError() ? 'R$ --,--' : formatReais(this.saldoCashback());
  }
}
