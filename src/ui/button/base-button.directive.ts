import { computed, Directive, inject, input, output } from '@angular/core';
import { ThemeService } from '../theme/theme.service';

export type ButtonSize = 'ex-small' | 'small' | 'medium' | 'large';
export type ButtonType = 'raised' | 'outline' | 'normal' | 'underline' | 'mini-fab';

/** What both buttons take and give. */
@Directive()
export abstract class BaseButtonDirective {
  readonly themeService = inject(ThemeService);

  readonly isLoading = input(false);
  readonly hasIcon = input(false);
  readonly disabled = input(false);
  readonly size = input<ButtonSize>('medium');
  readonly type = input<ButtonType>('raised');
  readonly noPadding = input(false);
  /** The name of a button that shows only an icon. */
  readonly ariaLabel = input<string>();
  readonly ariaExpanded = input<string | boolean>();
  readonly ariaHaspopup = input<string | boolean>();
  readonly ariaControls = input<string>();
  readonly tabIndex = input<number>();
  readonly rounded = input(true);
  /** Takes `--orv-btn-height`, `--orv-btn-width` and `--orv-btn-padding` from its surroundings. */
  readonly customSize = input(false);
  /** Style declarations, such as "border-radius: 100px". */
  readonly customRounded = input<string>();
  readonly isDesktop = input(false);
  /** The look of a link. */
  readonly btnBordNoneDesktop = input(false);

  readonly btnClick = output<MouseEvent>();

  /** A branch may colour its buttons apart from its other controls. */
  readonly rippleColor = computed(() => {
    const ownColor = this.themeService.theme.component.button?.color.main;
    const color = ownColor ? 'component-button-color' : 'color-primary';
    return `${color}-${this.type() === 'raised' ? 'contrast' : 'main'}`;
  });

  handleClick(event: MouseEvent) {
    if (!this.disabled()) this.btnClick.emit(event);
  }
}
