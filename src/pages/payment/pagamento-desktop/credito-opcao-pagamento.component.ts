/*
 * Switches between a placeholder while the saved cards are awaited, the form of a new card and the
 * list of saved ones. With no saved cards the form is shown, and the customer can otherwise move
 * between form and list. Selecting a card in the list brings up the fields it still needs, made
 * anew for each card id.
 */
import { Component, inject, linkedSignal } from '@angular/core';
import { ButtonComponent } from '@ui/button/button.component';
import { SelectableCardSkeletonComponent } from '@ui/selectable-card/selectable-card-skeleton.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { PagamentoCartaoComponent } from '../cartao/pagamento-cartao.component';
import { OpcoesPagamentoService } from '../opcoes/opcoes-pagamento.service';
import { CartaoCreditoDesktopComponent } from './cartao-credito-desktop.component';
import { DadosCartaoSalvoComponent } from './dados-cartao-salvo.component';

/** Pays with a saved credit card or a new one. */
@Component({
  selector: 'orv-credito-opcao-pagamento',
  imports: [
    ButtonComponent,
    CartaoCreditoDesktopComponent,
    DadosCartaoSalvoComponent,
    FalhaComponent,
    PagamentoCartaoComponent,
    SelectableCardSkeletonComponent,
  ],
  template: `
    @if (opcoes.esperaCartoes()) {
      <orv-selectable-card-skeleton aria-busy="true" [quantity]="2" />
    } @else if (cadastrandoNovoCartao()) {
      @if (opcoes.faltamCartoes()) {
        <orv-falha
          texto="Não foi possível carregar os seus cartões salvos."
          imagem=""
          (repetirClick)="opcoes.buscarCartoes()"
        />
      }
      <p>Insira os dados do seu cartão:</p>
      <orv-pagamento-cartao />
      @if (opcoes.temCartoesSalvos()) {
        <orv-button type="outline" (btnClick)="mudarCadastro(false)">Cancelar</orv-button>
      }
    } @else {
      <p>Escolha uma forma de pagamento:</p>
      <orv-cartao-credito-desktop (cadastrarNovoCartao)="mudarCadastro(true)" />
      <!-- Another card asks anew. -->
      @for (id of [opcoes.cartaoSelecionadoId()]; track id) {
        @if (id) {
          <orv-dados-cartao-salvo />
        }
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-5);
    }
  `,
})
export class CreditoOpcaoPagamentoComponent {
  protected readonly opcoes = inject(OpcoesPagamentoService);
  /** Whoever comes back to the page finds the card that was typed. */
  protected readonly cadastrandoNovoCartao = linkedSignal(
    () => !this.opcoes.temCartoesSalvos() || this.isDigitado,
  );
  /**
   * A plain value taken at creation: a purchase that has card data but no saved card selected was
   * typed. The signal above reads it lazily, so its place below does no harm.
   */
  private readonly isDigitado = !!this.opcoes.portador() && !this.opcoes.cartaoSelecionadoId();

  /**
   * Drops the chosen method in both directions, so a card from the view being left doesn't go on
   * paying. The value set here holds until temCartoesSalvos changes: deleting the last saved card
   * brings the form back.
   */
  protected mudarCadastro(isNovo: boolean) {
    this.opcoes.escolherForma(null);
    this.cadastrandoNovoCartao.set(isNovo);
  }
}
