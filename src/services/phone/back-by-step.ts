import { computed, effect, inject } from '@angular/core';
import { closeOnBack } from '@core/dom/close-on-back';
import { PageView } from '@core/navigation/page-view';
import { BackButtonService } from './back-button.service';

/**
 * For the constructor of a page of several steps: while there is a step before, the browser's and the
 * phone's ways back lead to it by `back`, and what was typed stays. The page provides its `PageView`.
 */
export function backByStep(hasStepBefore: () => boolean, back: () => void) {
  const { isInView } = inject(PageView);
  const backButton = inject(BackButtonService);
  const leadsBack = computed(() => isInView() && hasStepBefore());
  closeOnBack(leadsBack, back);
  effect((onCleanup) => {
    if (!leadsBack()) return;
    const path = backButton.getCurrentRoute();
    backButton.addRouteHandler(path, back);
    onCleanup(() => backButton.removeRouteHandler(path));
  });
}
