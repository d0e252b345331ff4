import { Component, computed, inject, input, output } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { StepBackService } from '@core/navigation/step-back.service';
import { Subject } from 'rxjs';
import { ButtonIconRoundedComponent } from '../button/button-icon-rounded.component';
import { ButtonComponent } from '../button/button.component';
import { SkeletonDirective } from '../skeleton/skeleton.directive';
import { ThemeService } from '../theme/theme.service';

/** The bar at the top of a screen: a way back, the title, and what can be done on the screen. */
@Component({
  selector: 'orv-screen-title',
  imports: [ButtonComponent, ButtonIconRoundedComponent, SkeletonDirective],
  templateUrl: './screen-title.component.html',
  styleUrl: './screen-title.component.scss',
  host: {
    '[class.hidden]': '!isVisible()',
    '[class.responsive]': 'isResponsive()',
    '[class.show-actions]': 'showActions()',
    '[class.fixed-element]': 'fixedElement()',
    '[class.overlapping-element]': 'overlappingElement()',
    '[class.desktop]': 'isDesktop()',
    '[class.with-subtitle]': '!!subtitle()',
  },
})
export class ScreenTitleComponent {
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly themeService = inject(ThemeService);
  private readonly router = inject(Router);
  private readonly stepBack = inject(StepBackService);
  private readonly goBack = new Subject<void>();

  readonly title = input('');
  readonly subtitle = input('');
  readonly isLoading = input(false);
  /** Show the bar in a wide window too. */
  readonly isShowDesktop = input(false);
  /** The look of a wide window: part of the page, with a larger title. */
  readonly isDesktop = input(false);
  /** Class of the back button's icon; without it there is no back button. */
  readonly leftIcon = input('');
  /** More classes for the close button's icon; without them there is no close button. */
  readonly leftClose = input('');
  /** A colour of the theme, or "#" and digits. */
  readonly leftIconColor = input('primary');
  readonly rightIcon = input('');
  readonly rightIconColor = input('primary');
  /** The right button's name for those who don't see its icon. */
  readonly rightIconLabel = input('');
  /** In a wide window the right button says "Limpar". */
  readonly rightText = input(false);
  /** The screen brings its own buttons. */
  readonly customActions = input(false);
  readonly showSearchButton = input(false);
  /** These three concern the storefront in a narrow window. The tab bar hides the buttons there. */
  readonly showActions = input(false);
  readonly fixedElement = input(false);
  readonly overlappingElement = input(false);

  /** A screen that listens leads back by itself. */
  readonly goBackClicked = outputFromObservable(this.goBack);
  readonly closeClicked = output();
  readonly rightIconClick = output();

  protected readonly isResponsive = computed(() => this.layoutUtils.isDesktopResponsive());
  protected readonly isVisible = computed(
    () => this.isShowDesktop() || this.layoutUtils.isMobile(),
  );
  protected readonly leftColor = computed(() => this.colorOf(this.leftIconColor()));
  protected readonly rightColor = computed(() => this.colorOf(this.rightIconColor()));

  protected onGoBack() {
    if (this.goBack.observed) this.goBack.next();
    else this.stepBack.back();
  }

  protected handleSearchClick() {
    void this.router.navigateByUrl('/busca');
  }

  protected onRightIconClick() {
    this.rightIconClick.emit();
  }

  private colorOf(color: string) {
    return color.startsWith('#')
      ? color
      : `var(--orv-color-${this.themeService.camelToDash(color)}-main)`;
  }
}
