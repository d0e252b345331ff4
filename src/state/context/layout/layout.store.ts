/*
 * Tells which bars and footers to show around the current page. Each navigation replaces all four
 * flags with those in the deepest route's data, and setHeaderVisibility can override the desktop
 * header's in between.
 */
import { inject, Service } from '@angular/core';
import { NavigationService } from '@core/navigation/navigation.service';
import { ComponentStore } from '@ngrx/component-store';

/**
 * Optional because a route may leave a flag out of its data; it is then undefined, not the
 * starting value.
 */
interface LayoutState {
  bottomNavigationIsVisible?: boolean;
  headerDesktopIsVisible?: boolean;
  footerDesktopIsVisible?: boolean;
  footerResponsivoIsVisible?: boolean;
}

/** What stands around the page on screen, as its route says. */
@Service()
export class LayoutStore extends ComponentStore<LayoutState> {
  /** The tab bar. */
  readonly isVisible$ = this.select((state) => state.bottomNavigationIsVisible);
  readonly headerDesktopIsVisible$ = this.select((state) => state.headerDesktopIsVisible);
  readonly footerDesktopIsVisible$ = this.select((state) => state.footerDesktopIsVisible);
  readonly footerResponsivoIsVisible$ = this.select((state) => state.footerResponsivoIsVisible);

  /** Lasts until the next navigation. */
  readonly setHeaderVisibility = this.updater((state, headerDesktopIsVisible: boolean) => ({
    ...state,
    headerDesktopIsVisible,
  }));

  constructor() {
    // These stand until deepestRoute$ first emits: no tab bar, all else shown.
    super({
      bottomNavigationIsVisible: false,
      headerDesktopIsVisible: true,
      footerDesktopIsVisible: true,
      footerResponsivoIsVisible: true,
    });
    // setState rather than patchState: nothing of the former route carries over, so an override of
    // the header ends here too.
    inject(NavigationService).deepestRoute$.subscribe(({ data }) =>
      this.setState({
        bottomNavigationIsVisible: data['bottomNavigationIsVisible'],
        headerDesktopIsVisible: data['headerDesktopIsVisible'],
        footerDesktopIsVisible: data['footerDesktopIsVisible'],
        footerResponsivoIsVisible: data['footerResponsivoIsVisible'],
      }),
    );
  }
}
