/*
 * Feeds the checkout's stepper bar with the logo, its fallback, a link and the steps. The first
 * three are streams built from the current branch and bucket, and the async pipe gives null until
 * each has a value. The steps come from the parent. While it lives, it also marks the page around
 * it with a class.
 */
import { AsyncPipe } from '@angular/common';
import { Component, DestroyRef, ElementRef, inject, input, OnInit } from '@angular/core';
import { getURLGoogleSafe } from '@core/format/text';
import { HeaderUtilsService } from '@core/layout/header-utils.service';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import {
  StepperDesktopComponent,
  StepperDesktopStep,
} from '@ui/stepper-desktop/stepper-desktop.component';
import { filter, map } from 'rxjs';

/** Takes the place of the storefront's header where the customer checks out in a wide window. */
@Component({
  selector: 'orv-cabecalho-checkout',
  imports: [AsyncPipe, StepperDesktopComponent],
  template: `
    <orv-stepper-desktop
      [logoSrc]="logo$ | async"
      [fallbackImageUrl]="logoFallback$ | async"
      [url_google]="urlGoogle$ | async"
      [steps]="steps()"
    />
  `,
})
export class CabecalhoCheckoutComponent implements OnInit {
  private readonly headerUtils = inject(HeaderUtilsService);
  private readonly filial$ = inject(FilialFacade).filial$;
  /**
   * Holds the logos back until the bucket is known. Only undefined is dropped; null would pass.
   */
  private readonly bucket$ = inject(BucketsFacade).bucketS3$.pipe(
    filter((bucket) => bucket !== undefined),
  );

  readonly steps = input<readonly StepperDesktopStep[]>([]);

  /**
   * Field initialisers run from top to bottom, so the service and both streams must stay declared
   * above.
   */
  protected readonly logo$ = this.headerUtils.getLogo(this.bucket$, this.filial$);
  protected readonly logoFallback$ = this.headerUtils.getLogoFallback(this.bucket$);
  protected readonly urlGoogle$ = this.filial$.pipe(
    map(({ site_url }) => site_url && getURLGoogleSafe(site_url)),
  );

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly destroyRef = inject(DestroyRef);

  /** Not before: by now it stands in its page. */
  ngOnInit() {
    // Climbs to the direct child of the page outlet. Outside an outlet this is null, and both
    // class changes are skipped.
    const page = this.element.closest('orv-page-outlet > *');
    page?.classList.add('orv-own-bar');
    // Uses the page found at the start, so the class goes from the same element that got it.
    this.destroyRef.onDestroy(() => page?.classList.remove('orv-own-bar'));
  }
}
