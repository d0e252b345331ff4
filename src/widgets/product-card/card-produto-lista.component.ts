/*
 * Presents one product line: quantity, prices, discount and note are computed from the product
 * input, so they follow it without being stored here. The price of one, with and without the
 * offer, comes first; comparing the two decides whether the line's former price and the percentage
 * get a text or stay empty. Removals and new notes leave through outputs, and the line shows a new
 * state once its inputs change.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TipoOferta } from '@core/enums';
import { unidadeDiferente } from '@core/format/produto';
import { formatDecimal, formatReais } from '@core/format/text';
import { eventoSemInclusao } from '@state/cart/carrinho-itens/mudanca';
import { ButtonIconRoundedComponent } from '@ui/button/button-icon-rounded.component';
import { DialogService } from '@ui/dialog/dialog.service';
import { ImageComponent } from '@ui/image/image.component';
import { RippleDirective } from '@ui/ripple/ripple.directive';
import { confirmarRemocao } from '../spin/confirmar-remocao';
import { DestinoDasQuantidades } from '../spin/destino-das-quantidades';
import { ProdutoSpinComponent } from '../spin/produto-spin.component';
import { TagComponent } from '../tag/tag.component';
import { CardProdutoBaseDirective } from './card-produto-base.directive';
import { CardProdutoObservacaoComponent } from './card-produto-observacao.component';

const unidades = (quantidade: number) => {
  // Zero gives an empty text and not "0 unidades", so an offer without a minimum quantity shows no
  // detail.
  if (!quantidade) return '';
  return quantidade === 1 ? '1 unidade' : `${quantidade} unidades`;
};

/** One line of a cart or an order. */
@Component({
  selector: 'orv-card-produto-lista',
  imports: [
    ButtonIconRoundedComponent,
    CardProdutoObservacaoComponent,
    ImageComponent,
    ProdutoSpinComponent,
    RippleDirective,
    RouterLink,
    TagComponent,
  ],
  templateUrl: './card-produto-lista.component.html',
  styleUrl: './card-produto-lista.component.scss',
  host: { '[class.receita]': 'showLayoutReceita()' },
})
export class CardProdutoListaComponent extends CardProdutoBaseDirective {
  /**
   * Asked before a removal whether the quantities can be changed at the moment.
   */
  private readonly destino = inject(DestinoDasQuantidades);
  private readonly dialogService = inject(DialogService);

  readonly showObservacaoProduto = input(true);
  readonly showLayoutReceita = input(false);
  readonly showIconDelete = input(true);
  /** Ask before the last one goes. */
  readonly confirmDeletion = input(true);
  readonly showSpin = input(true);
  readonly showTag = input(true);
  /** The quantity as a text where there is no spinner. */
  readonly showUnidade = input(false);
  /** One product of a combo. */
  readonly isCombo = input(false);
  readonly disabled = input(false);
  readonly isDesktop = input(false);

  /** The line's id, once the customer has confirmed the removal. */
  readonly deleteItemClick = output<number>();

  protected readonly quantidade = computed(() => this.produto()?.quantidade ?? 0);
  /**
   * A gift has the word "Brinde" for its price and never counts as discounted, whatever prices it
   * carries.
   */
  protected readonly isBrinde = computed(() => !!this.produto()?.brinde);
  private readonly oferta = computed(() => this.produto()?.oferta);

  /** How many of it the combo holds. */
  protected readonly detalheOferta = computed(() =>
    this.isCombo() ? unidades(this.oferta()?.quantidade_minima ?? 0) : '',
  );
  /** Of one, as the line counts it now: between the prices of an offer that only some of it gets. */
  private readonly preco = computed(
    () => this.produto()?.preco ?? this.produto()?.preco_antigo ?? 0,
  );
  /** Of one, without the offer; in an order, before its discount. */
  private readonly precoSemOferta = computed(() => {
    const { oferta, preco_antigo, preco_base } = this.produto() ?? {};
    const isAtacado = oferta?.tipo_oferta_id === TipoOferta.OFERTA_ATACAREJO;
    // A wholesale offer compares with preco_base; if that is 0 or missing, the offer's former
    // price and then the product's are used. With a preco_base of 10 and a former price of 12 in
    // the offer, a wholesale line takes 10 and another kind 12.
    return (isAtacado && preco_base) || (oferta?.preco_antigo ?? preco_antigo ?? 0);
  });
  /** Less than half a cent comes from dividing the line's price by its quantity. */
  private readonly temDesconto = computed(
    () => !this.isBrinde() && this.precoSemOferta() - this.preco() > 0.005,
  );

  /** Of the whole line. */
  protected readonly produtoPreco = computed(() => {
    const oferta = this.oferta();
    // Within a combo the amount comes from the offer and not from the line's quantity: an offer
    // price of 4 and a minimum of 3 give 12. This case goes before the one for gifts.
    if (this.isCombo() && oferta)
      return formatReais(oferta.preco_oferta * oferta.quantidade_minima);
    return this.isBrinde() ? 'Brinde' : formatReais(this.preco() * this.quantidade());
  });
  /**
   * Empty without a discount, so that the same amount isn't given twice.
   */
  protected readonly produtoPrecoSemOferta = computed(() =>
    this.temDesconto() ? formatReais(this.precoSemOferta() * this.quantidade()) : '',
  );
  protected readonly precoUnitario = computed(() => formatReais(this.preco()));
  /**
   * A product of a combo gets this text even without a discount; if no former price is known, the
   * current one stands in.
   */
  protected readonly precoUnitarioSemOferta = computed(() =>
    this.temDesconto() || this.isCombo() ? formatReais(this.precoSemOferta() || this.preco()) : '',
  );
  /**
   * A product with a differing unit is labelled by that measure, the others by their unit in small
   * letters.
   */
  protected readonly unidade = computed(() => {
    const produto = this.produto();
    return produto?.possui_unidade_diferente
      ? unidadeDiferente(produto.quantidade_unidade_diferente)
      : produto?.unidade_sigla.toLowerCase();
  });
  /** "-12,5%"; empty without a price to compare. */
  protected readonly getPercentOferta = computed(() => {
    // The discount check also keeps the division below away from a former price of 0, as long as
    // prices aren't negative.
    if (!this.produto()?.em_oferta || !this.temDesconto()) return '';
    const percent = 100 * (1 - this.preco() / this.precoSemOferta());
    // Number drops the zeros that toFixed adds: 12.50 becomes 12.5. A price of 2 instead of 3 is
    // rounded to 33.33.
    return `-${formatDecimal(Number(percent.toFixed(2)))}%`;
  });
  /**
   * Pieces are counted in words; other units show the total measure, which the base class works
   * out from the product.
   */
  protected readonly quantidadeTexto = computed(() => {
    const sigla = this.produto()?.unidade_sigla.toLowerCase();
    return sigla === 'un'
      ? unidades(this.quantidade())
      : unidadeDiferente(this.totalUnidade(), sigla, true);
  });

  protected async handleDeleteItemClick() {
    const produto = this.produto();
    // Both checks come before the dialog, so the customer isn't asked about a removal that can't
    // follow.
    if (!produto?.item_id || !this.destino.podeAlterar()) return;
    const confirmed = await confirmarRemocao(this.dialogService, produto.descricao);
    // Uses the product read before the dialog opened, so the id belongs to the product whose name
    // was shown, even if the input has changed since.
    if (confirmed) this.deleteItemClick.emit(produto.item_id);
  }

  protected handleChangeObservacao(observacao: string) {
    const event = eventoSemInclusao('changeObservacao');
    // The new note is passed along because tellChange would otherwise send the one that is still
    // stored. The quantity stays as it is.
    this.tellChange({ event, quantity: this.quantidade() }, observacao);
  }
}
