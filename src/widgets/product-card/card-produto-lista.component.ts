import { Component, computed, inject, input, output } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TipoOferta } from '@core/enums';
import { unidadeDiferente } from '@core/format/produto';
import { formatDecimal, formatReais } from '@core/format/text';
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
  protected readonly isBrinde = computed(() => !!this.produto()?.brinde);
  private readonly oferta = computed(() => this.produto()?.oferta);
  /** Wholesale prices count from this quantity on. */
  private readonly faixa = computed(() =>
    Math.min(...(this.oferta()?.faixas_precos?.map(({ quantidade }) => quantidade) ?? [1])),
  );
  private readonly isAtacarejo = computed(
    () => this.oferta()?.tipo_oferta_id === TipoOferta.OFERTA_ATACAREJO,
  );
  /** A wholesale offer is not spoken of before the line has reached it. */
  protected readonly exibetagPrecoOfertaAtacarejo = computed(
    () => !this.isAtacarejo() || this.quantidade() >= this.faixa(),
  );

  /** How many of it the combo holds. */
  protected readonly detalheOferta = computed(() =>
    this.isCombo() ? unidades(this.oferta()?.quantidade_minima ?? 0) : '',
  );
  /** Of one, as the line counts it now. */
  private readonly preco = computed(
    () => this.produto()?.preco ?? this.produto()?.preco_antigo ?? 0,
  );
  /** Of the whole line. */
  protected readonly produtoPreco = computed(() => {
    const oferta = this.oferta();
    if (this.isCombo() && oferta)
      return formatReais(oferta.preco_oferta * oferta.quantidade_minima);
    return this.isBrinde() ? 'Brinde' : formatReais(this.preco() * this.quantidade());
  });
  protected readonly produtoPrecoSemOferta = computed(() => {
    const oferta = this.oferta();
    return oferta ? formatReais(oferta.preco_antigo * this.quantidade()) : '';
  });
  /** Of one, without the offer. */
  protected readonly precoUnitario = computed(() => {
    const { preco_antigo, preco_base } = this.produto() ?? {};
    const semOferta = this.oferta()?.preco_antigo ?? preco_antigo;
    const isAtacado = this.isAtacarejo() && this.exibetagPrecoOfertaAtacarejo();
    return formatReais((isAtacado ? preco_base : semOferta) || this.preco());
  });
  private readonly unidade = computed(() => {
    const produto = this.produto();
    return produto?.possui_unidade_diferente
      ? unidadeDiferente(produto.quantidade_unidade_diferente)
      : produto?.unidade_sigla.toLowerCase();
  });
  protected readonly produtoUnidadePreco = computed(
    () => `${this.precoUnitario()} | ${this.unidade()}`,
  );
  protected readonly produtoPrecoComOferta = computed(() => {
    const oferta = !this.isCombo() && this.produto()?.em_oferta && this.oferta();
    if (!oferta) return '';
    // Of its several prices, a wholesale line has the one that it has reached.
    const preco = this.isAtacarejo() ? this.preco() : oferta.preco_oferta;
    return `${formatReais(preco)} | ${this.unidade()}`;
  });
  /** An offer may lower the price only with more of it in the cart. */
  protected readonly exibirPrecoSemOferta = computed(
    () =>
      !this.isBrinde() &&
      this.exibetagPrecoOfertaAtacarejo() &&
      this.produtoUnidadePreco() !== this.produtoPrecoComOferta(),
  );
  /** "-12,5%"; empty without a price to compare. */
  protected readonly getPercentOferta = computed(() => {
    const produto = this.produto();
    const oferta = produto?.em_oferta && produto.oferta;
    if (!oferta) return '';
    const base = (this.isAtacarejo() ? produto.preco_base : oferta.preco_antigo) ?? 0;
    const percent = Number(((100 * (base - this.preco())) / base).toFixed(2));
    return percent > 0 ? `-${formatDecimal(percent)}%` : '';
  });
  protected readonly quantidadeTexto = computed(() => {
    const sigla = this.produto()?.unidade_sigla.toLowerCase();
    return sigla === 'un'
      ? unidades(this.quantidade())
      : unidadeDiferente(this.totalUnidade(), sigla, true);
  });

  protected async handleDeleteItemClick() {
    const produto = this.produto();
    if (!produto?.item_id || !this.destino.podeAlterar()) return;
    const confirmed = await confirmarRemocao(this.dialogService, produto.descricao);
    if (confirmed) this.deleteItemClick.emit(produto.item_id);
  }

  protected handleChangeObservacao(observacao: string) {
    const event = new Event('changeObservacao');
    this.tellChange({ event, quantity: this.quantidade() }, observacao);
  }
}
