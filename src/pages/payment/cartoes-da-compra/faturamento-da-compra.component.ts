/*
 * Connects the billing card to the facade that holds the options and the choice. A company sees a
 * failure notice with a retry when loading failed and nothing is there to show, and otherwise the
 * card, under a skeleton until the options arrive. A press on the card goes to the facade, and the
 * checked button follows the facade's selection.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { OpcaoFaturamentoFacade } from '@state/purchase/opcao-faturamento/opcao-faturamento.facade';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { CardOpcaoFaturamentoComponent } from './card-opcao-faturamento.component';

/** Lets a company choose the document of the purchase in progress; a person gets the usual one. */
@Component({
  selector: 'orv-faturamento-da-compra',
  imports: [CardOpcaoFaturamentoComponent, FalhaComponent, SkeletonDirective],
  template: `
    @if (isEmpresa()) {
      @if (!formaFaturamento() && hasError()) {
        <orv-falha
          texto="Não foi possível carregar as opções de faturamento."
          imagem=""
          (repetirClick)="facade.getOpcaoFaturamento()"
        />
      } @else {
        <orv-card-opcao-faturamento
          *orvSkeleton="!formaFaturamento(); height: '9rem'; radius: 'var(--corner-lg)'"
          [opcoesFaturamento]="formaFaturamento() ?? null"
          [opcaoFaturamento]="opcaoFaturamento() ?? null"
          (changed)="facade.selectOpcaoFaturamento($event)"
        />
      }
    }
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class FaturamentoDaCompraComponent {
  protected readonly facade = inject(OpcaoFaturamentoFacade);
  /**
   * Undefined until the stream emits, which the template takes as not a company, so nothing is
   * drawn meanwhile.
   */
  protected readonly isEmpresa = toSignal(this.facade.isEmpresa$);
  protected readonly formaFaturamento = toSignal(this.facade.formaFaturamento$);
  protected readonly opcaoFaturamento = toSignal(this.facade.opcaoFaturamentoSelecionada$);
  /**
   * Counts only while formaFaturamento is empty: options that are already there stay on show.
   */
  protected readonly hasError = toSignal(this.facade.hasError$);
}
