/*
 * Shows the promotional code and coupons option under a title bar with a back icon. The page holds
 * no coupon state itself: on entering it asks the coupon facade for the available coupons.
 */
import { Component, inject } from '@angular/core';
import { PageView } from '@core/navigation/page-view';
import { CupomFacade } from '@state/purchase/cupom/cupom.facade';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { CodigoPromocionalOpcaoPagamentoComponent } from './codigo-promocional-opcao-pagamento.component';

/** Code and coupons on a page of their own, for phones. */
@Component({
  selector: 'orv-pagamento-cupons-container',
  imports: [CodigoPromocionalOpcaoPagamentoComponent, ScreenTitleComponent],
  template: `
    <header>
      <orv-screen-title
        title="Cupons de Desconto"
        leftIcon="icon-arrow_back"
        leftIconColor="secondary"
        [isShowDesktop]="true"
      />
    </header>
    <main class="orv-page-content"><orv-codigo-promocional-opcao-pagamento /></main>
  `,
  styles: `
    main {
      padding: var(--space-4) max(var(--space-4), (100% - 42rem) / 2);
    }
  `,
  providers: [PageView],
})
export class PagamentoCuponsContainerComponent {
  constructor() {
    // Taken here because inject works only during construction, while the callback below runs
    // later.
    const facade = inject(CupomFacade);
    // PageView is provided by this component, so each instance of the page has its own.
    inject(PageView).onEnter(() => facade.getCuponsDisponiveis());
  }
}
