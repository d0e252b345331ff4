import { Component, computed, DestroyRef, inject, input, model, output } from '@angular/core';
import { pagamentoTexto, parcelasTexto } from '@core/format/pagamento';
import { formatReais } from '@core/format/text';
import type { CompraPagamento } from '@core/records/compra';
import { temParcelas } from '@state/purchase/pagamento/conta';
import { DINHEIRO } from '@state/purchase/pagamento/pedido';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';
import { ImageComponent } from '@ui/image/image.component';
import { LinhaAlteravelComponent } from './linha-alteravel.component';
import { LinhaEscolhaComponent } from './linha-escolha.component';
import { ModalTrocoService } from './modal-troco.service';

/** How a purchase is paid, with the ways to change it. */
@Component({
  selector: 'orv-card-pagamento',
  imports: [CardBasicoComponent, ImageComponent, LinhaAlteravelComponent, LinhaEscolhaComponent],
  templateUrl: './card-pagamento.component.html',
  styleUrl: './card-pagamento.component.scss',
})
export class CardPagamentoComponent {
  private readonly modalTroco = inject(ModalTrocoService);
  private readonly destroyRef = inject(DestroyRef);

  readonly pagamentos = input<readonly CompraPagamento[]>([]);
  /** Nothing can be chosen while nothing is due. */
  readonly totalCompra = input<number>();
  readonly editable = input(false);
  /** The cash for which change is to be brought, if any; the customer changes it here. */
  readonly valorTroco = model<number | null>(0);

  /** Without a payment when none was chosen yet. */
  readonly alterarPagamentoClick = output<CompraPagamento | undefined>();
  readonly alterarParcelasClick = output<number>();

  protected readonly formatReais = formatReais;
  protected readonly pagamentoTexto = pagamentoTexto;
  protected readonly parcelasTexto = parcelasTexto;
  protected readonly temParcelas = temParcelas;
  protected readonly alterar = computed(() => (this.editable() ? 'Alterar' : null));
  protected readonly cardHabilitado = computed(() => !!this.totalCompra() && this.editable());
  protected readonly cardClickHabilitado = computed(
    () => this.cardHabilitado() && !this.pagamentos().length,
  );

  protected clickCard() {
    if (this.cardClickHabilitado()) this.alterarPagamentoClick.emit(undefined);
  }

  protected emDinheiro({ forma_pagamento }: CompraPagamento) {
    return forma_pagamento.id === DINHEIRO;
  }

  protected async trocoClick() {
    const valor = await this.modalTroco.selecionarTroco(this.totalCompra() ?? 0, this.valorTroco());
    // The question closes with its page.
    if (!this.destroyRef.destroyed) this.valorTroco.set(valor);
  }
}
