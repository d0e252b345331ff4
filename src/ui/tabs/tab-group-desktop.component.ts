/*
 * Adapts the shared tab behaviour to a vertical menu whose tabs may arrive late. It starts once
 * with the content, silently if the page asks for that, and once more after loading ends. Its own
 * `ScrollableService` keeps its click lock apart from that of other groups.
 */
import { afterNextRender, Component, inject, Injector, input, SimpleChanges } from '@angular/core';
import { ScrollableService } from '@core/scroll/scrollable.service';
import { TabGroupBaseDirective } from './tab-group-base.directive';
import { TabGroupDesktopSkeletonComponent } from './tab-group-desktop-skeleton.component';
import { TabItemHorizontalComponent } from './tab-item-horizontal.component';
import { TabSubItemComponent } from './tab-sub-item.component';

/** A side menu beside its panels. */
@Component({
  selector: 'orv-tab-group-desktop',
  imports: [TabGroupDesktopSkeletonComponent, TabItemHorizontalComponent, TabSubItemComponent],
  templateUrl: './tab-group-desktop.component.html',
  styleUrl: './tab-group-desktop.component.scss',
  providers: [ScrollableService],
})
export class TabGroupDesktopComponent extends TabGroupBaseDirective {
  readonly separeteDividerFromContent = input(true);
  /**
   * Covers the first start and only `tabChange`; `selectedTabEmitter` still emits.
   */
  readonly preventEmitTabChangeOnInit = input(false);
  readonly isLoading = input(false);

  protected override readonly keys = ['ArrowUp', 'ArrowDown'] as const;

  private readonly injector = inject(Injector);

  override ngAfterContentInit() {
    this.initTabGroup(this.preventEmitTabChangeOnInit());
  }

  override ngOnChanges(changes: SimpleChanges<TabGroupDesktopComponent>) {
    super.ngOnChanges(changes);
    // The tabs arrive with what has been loaded.
    if (changes.isLoading?.currentValue === false) {
      // Waits for the next render, when the loaded tabs exist. The injector is passed because this
      // hook runs outside an injection context.
      afterNextRender(() => this.initTabGroup(), { injector: this.injector });
    }
  }
}
