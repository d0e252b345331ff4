/*
 * Wraps the address editor for use within the checkout: it switches on the editor's mode for
 * delivery and pickup and tells it where to go afterwards. The addresses are requested through
 * PageView. The checkout steps appear above the editor only on a desktop and only when the query
 * carries isFromResumoCompra; the stylesheet then gives the editor a larger top margin.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { StepBackService } from '@core/navigation/step-back.service';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { CabecalhoCheckoutComponent } from '@widgets/checkout/cabecalho-checkout.component';
import { passosCheckout } from '@widgets/checkout/passos-checkout';
import { EditarEnderecoComponent } from '../../account/endereco/editar-endereco.component';

/** An address is added or changed on the way to the purchase, which goes on afterwards. */
@Component({
  selector: 'orv-alterar-endereco-container',
  imports: [CabecalhoCheckoutComponent, EditarEnderecoComponent],
  template: `
    @if (isFromResumoCompra && layoutUtils.isDesktop()) {
      <orv-cabecalho-checkout [steps]="steps" />
    }
    @if (layoutUtils.isDesktop()) {
      <h1 class="orv-visually-hidden">Entrega e Retirada</h1>
    }
    <orv-editar-endereco
      [entregaRetiradaTemplate]="true"
      [urlToRedirect]="entregaRetirada"
      (closeClicked)="stepBack.backTo(entregaRetirada)"
    />
  `,
  styles: `
    @media (width > 64em) {
      orv-editar-endereco {
        display: block;
        max-width: 42rem;
        margin: var(--space-6) auto;
        padding: var(--space-5);
        border: 1px solid var(--orv-color-fourth-default-main);
        border-radius: var(--corner-lg);
      }
      orv-cabecalho-checkout ~ orv-editar-endereco {
        margin-top: calc(75px + var(--space-6));
      }
    }
  `,
  host: { class: 'orv-page-content', role: 'main' },
  providers: [PageView],
})
export class AlterarEnderecoContainerComponent {
  protected readonly layoutUtils = inject(LayoutUtilsService);
  protected readonly stepBack = inject(StepBackService);

  /**
   * Serves both ways out: the editor receives it as the address to redirect to, and closing goes
   * back to it through stepBack.
   */
  protected readonly entregaRetirada = '/entrega-retirada';
  /**
   * Tested for presence, not meaning: every non-empty text counts, even 'false', while a missing
   * or empty parameter doesn't. It is read once, from the snapshot.
   */
  protected readonly isFromResumoCompra =
    !!inject(ActivatedRoute).snapshot.queryParamMap.get('isFromResumoCompra');
  protected readonly steps = passosCheckout('Entrega');

  constructor() {
    // Injected here and not in the callback, because inject needs an injection context and the
    // callback may run outside one.
    const facade = inject(EnderecoFacade);
    inject(PageView).onEnter(() => facade.getEnderecos());
  }
}
