/*
 * Holds the state that tab groups share: which index is selected, and how clicks, keys and the
 * page's wish change it. `selectedIndex` drives everything else: the effect tells each tab whether
 * it is shown, and `shift` moves the panels. A start runs after the content is there and again
 * when `initialIndex` changes later. Subclasses supply the template and may replace the keys.
 */
import {
  AfterContentInit,
  computed,
  contentChildren,
  Directive,
  effect,
  inject,
  input,
  OnChanges,
  output,
  signal,
  SimpleChanges,
} from '@angular/core';
import { ScrollableService } from '@core/scroll/scrollable.service';
import { TabColor } from './tab-item-base.directive';
import { TabComponent } from './tab.component';

/** Shows one of the `orv-tab` elements inside it and a header to choose it by. */
@Directive()
export abstract class TabGroupBaseDirective implements AfterContentInit, OnChanges {
  protected readonly scrollableService = inject(ScrollableService);

  readonly color = input<TabColor>('primary');
  readonly initialIndex = input<number>();

  readonly tabChange = output<number>();
  /** The tab on which the group starts. */
  readonly selectedTabEmitter = output<TabComponent>();

  readonly _allTabs = contentChildren(TabComponent);
  readonly selectedIndex = signal(0);
  /**
   * Place of the last tab that has a `chidrenLabel`, or -1 if none has: labels '', 'X', 'Y', ''
   * give 2.
   */
  readonly lastChildrenIndex = computed(() =>
    this._allTabs()
      .map((tab) => !!tab.chidrenLabel())
      .lastIndexOf(true),
  );

  /**
   * Panels lie in one row, each as wide as the group, so index 2 moves the row by -200%.
   */
  protected readonly shift = computed(() => `translateX(${-100 * this.selectedIndex()}%)`);
  /** The keys that lead to the previous and to the next tab. */
  protected readonly keys: readonly [string, string] = ['ArrowLeft', 'ArrowRight'];

  constructor() {
    effect(() => {
      this._allTabs().forEach((tab, i) => tab.isShown.set(i === this.selectedIndex()));
    });
  }

  ngAfterContentInit() {
    this.initTabGroup();
  }

  ngOnChanges({ initialIndex }: SimpleChanges<TabGroupBaseDirective>) {
    // The first value is left to `ngAfterContentInit`, as the tabs can't be read before that. The
    // loose comparison lets 0 through but not null or undefined.
    if (initialIndex && !initialIndex.firstChange && initialIndex.currentValue != null) {
      this.initTabGroup();
    }
  }

  /** Goes to the first tab that can be chosen, then to the one that the page wants. */
  initTabGroup(silent = false) {
    const tabs = this._allTabs();
    const first = tabs.findIndex((tab) => !tab.disabled());
    // With all tabs disabled the index points past the last one, so no panel is shown.
    this.selectedIndex.set(first < 0 ? tabs.length : first);
    if (first >= 0) this.selectedTabEmitter.emit(tabs[first]);

    const initial = this.initialIndex();
    if (initial == null) return;
    // Emits `tabChange` only if the wish differs from the first tab: a wish for 2 tells of a
    // change, a wish for 0 usually doesn't.
    this._handleClick(initial, silent);
    // Sets the index once more because the call above does nothing while clicks are switched off.
    this.selectedIndex.set(initial);
  }

  _handleClick(index: number, silent = false) {
    if (index === this.selectedIndex() || this.scrollableService.disableClick) return;
    this.selectedIndex.set(index);
    if (!silent) this.tabChange.emit(index);
  }

  protected isSelected(index: number) {
    return index === this.selectedIndex() && !this._allTabs()[index].disabled();
  }

  protected onKeydown(event: KeyboardEvent) {
    const index = this.indexByKey(event.key);
    // Other keys, such as Tab, keep their usual effect.
    if (index === undefined) return;
    event.preventDefault();
    this._handleClick(index);
    const entry = event.currentTarget as HTMLElement;
    // Focus follows the selection. The index counts disabled tabs too, so the entries must be
    // siblings in the order of the tabs.
    entry.parentElement?.querySelectorAll<HTMLElement>('[role=tab]')[index].focus();
  }

  /**
   * Moves among enabled tabs only and wraps at both ends. With tabs 0 and 2 enabled, next from 2
   * gives place (1 + 1) % 2, tab 0, and previous from 0 gives `at(-1)`, tab 2. If none is enabled
   * the result is undefined.
   */
  private indexByKey(key: string) {
    const enabled = [...this._allTabs().keys()].filter((i) => !this._allTabs()[i].disabled());
    const place = enabled.indexOf(this.selectedIndex());
    const [previous, next] = this.keys;
    if (key === previous) return enabled.at(place - 1);
    if (key === next) return enabled[(place + 1) % enabled.length];
    if (key === 'Home') return enabled[0];
    return key === 'End' ? enabled.at(-1) : undefined;
  }
}
