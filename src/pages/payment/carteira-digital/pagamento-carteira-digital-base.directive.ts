import { computed, Directive, inject, input, output } from '@angular/core';
import { BandeiraPagamento } from '@core/enums';
import { isEnderecoWeb } from '@core/navigation/endereco-externo';
import type { CompraPagamento } from '@core/records/compra';
import { ShareService } from '@services/phone/share.service';

/** The branch waits so many seconds for a wallet. */
export const TEMPO_LIMITE = 300;

/** How to pay, for phones and wide windows. */
@Directive()
export abstract class PagamentoCarteiraDigitalBaseDirective {
  private readonly shareService = inject(ShareService);

  readonly compraPagamento = input.required<CompraPagamento>();
  /** In seconds. */
  readonly tempoRestante = input.required<number>();
  /** The customer's last press is still at work. */
  readonly isOcupado = input(false);

  readonly clickedCancelarPagamento = output();
  readonly clickedTentarNovamente = output();

  protected readonly tempoLimite = TEMPO_LIMITE;
  protected readonly tempoEsgotado = computed(() => this.tempoRestante() <= 0);
  protected readonly ePix = computed(
    () => this.compraPagamento().forma_pagamento.bandeira === BandeiraPagamento.PIX,
  );

  /** The address comes from outside the shop. */
  protected readonly enderecoDaCarteira = computed(() => {
    const { deep_link } = this.compraPagamento();
    return !this.ePix() && isEnderecoWeb(deep_link) ? deep_link : null;
  });

  protected copiarCodigo() {
    void this.shareService.copiarCodigo(this.compraPagamento().qr_code_text);
  }

  /** The phone's shell opens it outside the app, in the wallet's own one. */
  protected abrirCarteira(endereco: string) {
    window.open(endereco, '_system', 'noopener');
  }
}
