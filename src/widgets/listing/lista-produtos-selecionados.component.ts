import { Component, computed, input, output } from '@angular/core';
import type { CarrinhoItem } from '@core/records/carrinho';
import type { ProdutosNoCarrinho } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import { CardProdutoComboComponent } from '../product-card/card-produto-combo.component';
import { CardProdutoListaComponent } from '../product-card/card-produto-lista.component';
import type { ComboCard, ProdutoChangedEvent } from '../product-card/produto-changed-event';

/** Lines of one department. */
export interface ProdutosAgrupados {
  departamento: string;
  produtos: readonly CarrinhoItem[];
}

/** One department of a cart, an order or a recipe; its combos come first. */
@Component({
  selector: 'orv-lista-produtos-selecionados',
  imports: [CardProdutoComboComponent, CardProdutoListaComponent],
  templateUrl: './lista-produtos-selecionados.component.html',
  styleUrl: './lista-produtos-selecionados.component.scss',
  host: { '[class.desktop]': 'isDesktop()' },
})
export class ListaProdutosSelecionadosComponent {
  readonly produtosAgrupados = input<ProdutosAgrupados>();
  readonly showIconDelete = input(true);
  readonly showLayoutReceita = input(false);
  readonly showSpin = input(true);
  readonly confirmDeletion = input(true);
  readonly showPromotions = input(true);
  readonly showCombos = input(true);
  readonly isDesktop = input(false);
  readonly combosNoCarrinho = input<ProdutosNoCarrinho | null>();
  readonly disabled = input(false);
  /** Notes can be changed and lines removed. */
  readonly editable = input(true);

  readonly produtoChanged = output<ProdutoChangedEvent>();
  readonly deleteItemClick = output<number>();

  protected readonly title = computed(() => {
    const { departamento = '' } = this.produtosAgrupados() ?? {};
    return departamento === 'Combos' && !this.showCombos() ? '' : departamento;
  });
  protected readonly combos = computed(() =>
    this.showCombos() ? this.linhas().flatMap((linha) => getCombo(linha) ?? []) : [],
  );
  protected readonly produtos = computed(() => this.linhas().filter(({ combo }) => !combo));
  protected readonly canDelete = computed(() => this.showIconDelete() && this.editable());

  private linhas() {
    return this.produtosAgrupados()?.produtos ?? [];
  }
}

/** The combo of a line, with what the line knows of it. */
function getCombo({ combo, item_id, mercadoria_id, tipo, quantidade }: CarrinhoItem) {
  if (!combo) return null;
  const linha = { ...combo, item_id, mercadoria_id, tipo, quantidade };
  // The cart's state reads little of a combo, but the line brings all of it.
  return linha as unknown as ComboCard;
}
