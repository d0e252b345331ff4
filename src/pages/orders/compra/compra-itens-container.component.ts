/*
 * Shows the products of an order in read-only groups. The selected order decides what is on
 * screen: groups once it is there, a message with a retry if loading failed, a skeleton until
 * then. The groups themselves come from the facade, not from the order object, so this page relies
 * on both following the same selection.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { CompraFacade } from '@state/orders/compra/compra.facade';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { ListaProdutosSelecionadosSkeletonComponent } from '@widgets/listing/lista-produtos-selecionados-skeleton.component';
import { ListaProdutosSelecionadosComponent } from '@widgets/listing/lista-produtos-selecionados.component';
import { CompraSelecionadaService } from './compra-selecionada.service';

/** All products of an order, by department. */
@Component({
  selector: 'orv-compra-itens-container',
  imports: [
    FalhaComponent,
    ListaProdutosSelecionadosComponent,
    ListaProdutosSelecionadosSkeletonComponent,
    ScreenTitleComponent,
  ],
  template: `
    <orv-screen-title
      title="Produtos"
      leftIcon="icon-arrow_back"
      leftIconColor="secondary"
      [isShowDesktop]="true"
      [isDesktop]="isDesktop()"
    />
    @if (selecionada.compra()) {
      @for (grupo of grupos(); track grupo.departamento) {
        <orv-lista-produtos-selecionados
          [produtosAgrupados]="grupo"
          [showIconDelete]="false"
          [showSpin]="false"
          [showPromotions]="false"
          [editable]="false"
          [isDesktop]="isDesktop()"
        />
      }
    } @else if (selecionada.temFalha()) {
      <orv-falha
        texto="Não foi possível carregar os produtos."
        (repetirClick)="selecionada.buscar()"
      />
    } @else {
      <orv-lista-produtos-selecionados-skeleton />
    }
  `,
  host: { class: 'orv-page-content', role: 'main' },
  providers: [CompraSelecionadaService, PageView],
})
export class CompraItensContainerComponent {
  private readonly layoutUtils = inject(LayoutUtilsService);
  /**
   * An instance of its own, provided by this component and not shared with the order page. The
   * template checks its order before its failure, so an order at hand is shown even if a failure
   * is also reported.
   */
  protected readonly selecionada = inject(CompraSelecionadaService);

  protected readonly isDesktop = computed(() => this.layoutUtils.isDesktop());
  /**
   * Starts as an empty list, so the template can loop before the first emission. The loop tracks
   * groups by department, which must therefore occur once each.
   */
  protected readonly grupos = toSignal(inject(CompraFacade).produtosCompraSelecionada$, {
    initialValue: [],
  });
}
