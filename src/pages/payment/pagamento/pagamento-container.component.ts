import { Component, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { PageView } from '@core/navigation/page-view';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { ValidaEntregaService } from '@state/delivery/tipo-entrega/valida-entrega.service';
import { ButtonComponent } from '@ui/button/button.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { CardEntregaRetiradaComponent } from '@widgets/checkout/card-entrega-retirada.component';
import { filter } from 'rxjs';

/** Keeps the place of the payment, which is still being built; the way back to the cart is there. */
@Component({
  selector: 'orv-pagamento-container',
  imports: [ButtonComponent, CardEntregaRetiradaComponent, ScreenTitleComponent],
  template: `
    <orv-screen-title title="Pagamento" [isShowDesktop]="true" />
    <main class="orv-page-content">
      @if (compra(); as compra) {
        <h2>Compra nº {{ compra.id }}</h2>
        <orv-card-entrega-retirada
          action="Entrega e Retirada"
          [endereco]="compra.endereco"
          [isRetirada]="compra.tipo_entrega.retirada"
          [isLojaAutonoma]="compra.loja_autonoma"
          [tipoEntrega]="compra.tipo_entrega"
          [dataEntregaFormatada]="compra.data_entrega_formatada"
          [editable]="false"
        />
        <orv-button
          type="outline"
          (btnClick)="
            facade.recriarCarrinhoContinuarComprando(
              compra.id,
              compra.filial_id,
              compra.centro_distribuicao_id
            )
          "
        >
          Continuar comprando
        </orv-button>
      }
    </main>
  `,
  styles: `
    main {
      display: grid;
      align-content: start;
      gap: var(--space-4);
      padding: var(--space-4) max(var(--space-4), (100% - 42rem) / 2);
    }
    h2 {
      font-size: var(--text-md);
    }
  `,
  providers: [PageView],
})
export class PagamentoContainerComponent {
  protected readonly facade = inject(CompraEmProcessoFacade);
  protected readonly compra = toSignal(this.facade.compraEmProcesso$);

  constructor() {
    const validaEntrega = inject(ValidaEntregaService);
    validaEntrega.validaEntrega();
    inject(PageView)
      .isInView$.pipe(filter(Boolean), takeUntilDestroyed())
      .subscribe(() => validaEntrega.startTimer());
  }
}
