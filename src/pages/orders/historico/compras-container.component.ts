/*
 * Frames the order history with a title bar, whose back button leads to the menu, and picks the
 * wide or the narrow layout by the window. It provides one `HistoricoService` for both, so the tab
 * and the lists outlive a switch between them.
 */
import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { ComprasDesktopComponent } from './compras-desktop.component';
import { ComprasComponent } from './compras.component';
import { HistoricoService } from './historico.service';

/** What the customer has bought, and what goes back. */
@Component({
  selector: 'orv-compras-container',
  imports: [ComprasComponent, ComprasDesktopComponent, ScreenTitleComponent],
  template: `
    <orv-screen-title
      title="Minhas Compras"
      leftIcon="icon-arrow_back"
      (goBackClicked)="router.navigateByUrl('/menu')"
    />
    @if (layoutUtils.isDesktop()) {
      <orv-compras-desktop />
    } @else {
      <orv-compras />
    }
  `,
  host: { role: 'main', '[class.orv-page-content]': 'layoutUtils.isDesktop()' },
  providers: [HistoricoService, PageView],
})
export class ComprasContainerComponent {
  protected readonly router = inject(Router);
  protected readonly layoutUtils = inject(LayoutUtilsService);

  constructor() {
    // A provided service is built when first asked for. Asking here ties it to the page's entries
    // before either layout exists.
    inject(HistoricoService);
  }
}
