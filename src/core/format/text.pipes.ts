/*
 * Offers text helpers to templates. Three pipes pass their arguments straight to plain functions;
 * the fourth asks the layout service which of two values to return.
 */
import { inject, Pipe, PipeTransform } from '@angular/core';
import { LayoutUtilsService } from '../layout/layout-utils.service';
import { getURLGoogleSafe, isOnlyOneEnable, replaceVariables } from './text';

@Pipe({ name: 'getURLGoogleSafe' })
export class GetUrlGoogleSafePipe implements PipeTransform {
  readonly transform = getURLGoogleSafe;
}

@Pipe({ name: 'isOnlyOneEnable' })
export class IsOnlyOneEnablePipe implements PipeTransform {
  readonly transform = isOnlyOneEnable;
}

@Pipe({ name: 'replaceVariables' })
export class ReplaceVariablesPipe implements PipeTransform {
  readonly transform = replaceVariables;
}

/** The second text only where the layout is the desktop's. */
@Pipe({ name: 'desktopText' })
export class DesktopTextPipe implements PipeTransform {
  private readonly layoutUtilsService = inject(LayoutUtilsService);

  /**
   * The template works out both values before the call, whatever the layout. The chosen one is
   * returned untouched, so it needn't be a text.
   */
  transform<T>(valor: T, valorDesktop: T) {
    return this.layoutUtilsService.isMobile() ? valor : valorDesktop;
  }
}
