/*
 * Scans a QR code, takes a centre number from the end of its URL and hands it to CdFacade for
 * validation, after a question if the cart would be lost.
 */
import { inject, Service } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { CodeScannerService } from '@services/phone/code-scanner.service';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { CARRINHO_SERA_PERDIDO } from './perguntas-da-escolha';

/** The way into an autonomous store: the code at its door. */
@Service()
export class LojaAutonomaService {
  private readonly codeScanner = inject(CodeScannerService);
  private readonly dialog = inject(DialogService);
  private readonly messages = inject(MessageService);
  private readonly cdFacade = inject(CdFacade);
  private readonly quantidade = toSignal(inject(CarrinhoFacade).qtdItensCarrinho$);

  async lerQrCode() {
    try {
      const text = await this.codeScanner.scanQRCode();
      // A scan that yields no text ends without a message.
      if (!text) return;
      // A path ending in '/12' gives 12. One that ends in a slash gives NaN, which the next check
      // turns down together with 0. Text that is no URL makes the constructor throw and ends in
      // the catch.
      const cdId = parseInt(new URL(text).pathname.split('/').at(-1) ?? '', 10);
      if (!cdId) this.messages.openErrorMessage('QR Code inválido', 2);
      else if (!this.quantidade() || (await this.dialog.perguntar(CARRINHO_SERA_PERDIDO)) === 'sim')
        this.cdFacade.validarCentroDistribuicaoAutonomo(cdId);
    } catch {
      this.messages.openErrorMessage('Ocorreu um erro ao ler o código, tente novamente.', 1.5);
    }
  }
}
