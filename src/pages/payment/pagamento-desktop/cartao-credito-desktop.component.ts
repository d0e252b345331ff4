/*
 * Lists the saved credit cards and offers the way to a new one. The choice of a card is kept in
 * OpcoesPagamentoService, the step to a new card is left to the parent through an output, and
 * deletion goes to CartaoFacade after a question.
 */
import { Component, inject, output } from '@angular/core';
import { texto } from '@core/html/texto';
import type { CartaoSalvo } from '@core/records/pagamento';
import { CartaoFacade } from '@state/purchase/cartao/cartao.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { CartaoSalvoComponent } from '../opcoes/cartao-salvo.component';
import { OpcoesPagamentoService } from '../opcoes/opcoes-pagamento.service';

/** The saved cards as tiles, after one that leads to a new card. */
@Component({
  selector: 'orv-cartao-credito-desktop',
  imports: [CartaoSalvoComponent],
  templateUrl: './cartao-credito-desktop.component.html',
  styleUrl: './cartao-credito-desktop.component.scss',
})
export class CartaoCreditoDesktopComponent {
  private readonly cartaoFacade = inject(CartaoFacade);
  private readonly dialogService = inject(DialogService);
  protected readonly opcoes = inject(OpcoesPagamentoService);

  /**
   * The parent swaps this list for the form of a new card.
   */
  readonly cadastrarNovoCartao = output();

  /**
   * Takes the id for the deletion and the last four characters of the number for the question, so
   * the customer can tell which card is meant.
   */
  protected async handleDeleteCartaoClick({ id, numero_cartao }: CartaoSalvo) {
    const resposta = await this.dialogService.perguntar({
      title: 'Excluir cartão salvo?',
      subTitle: texto`O cartão com final ${numero_cartao.slice(-4)} não poderá mais ser utilizado em compras futuras. Deseja realmente excluir esse cartão?`,
      buttonConfirmText: 'Excluir cartão',
      buttonCancelText: 'Manter cartão',
    });
    // An answer other than 'sim' leaves the card as it is.
    if (resposta === 'sim') this.cartaoFacade.deletarCartaoSemDialog(id);
  }
}
