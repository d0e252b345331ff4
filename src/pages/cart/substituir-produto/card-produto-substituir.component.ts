/*
 * Draws one product as a row with its picture, price and quantity, either as the missing product
 * or as a candidate to replace it. The inputs decide the last column: a notice that the limit is
 * reached, a spin, or the missing quantity as text. The price shown is a total, which before any
 * choice is worked out from the quantity the first press would take.
 */
import { Component, computed, input } from '@angular/core';
import { unidadeDiferente } from '@core/format/produto';
import { formatReais } from '@core/format/text';
import { ImageComponent } from '@ui/image/image.component';
import { CardProdutoBaseDirective } from '@widgets/product-card/card-produto-base.directive';
import { spinDoProduto } from '@widgets/spin/spin-do-produto';
import { SpinComponent } from '@widgets/spin/spin.component';

/** A missing product, or one that may take its place. */
@Component({
  selector: 'orv-card-produto-substituir',
  imports: [ImageComponent, SpinComponent],
  template: `
    @if (produto(); as item) {
      <orv-image [imageUrl]="item.imagem" [alt]="item.descricao" />
      <div>
        <span class="nome">{{ item.descricao }}</span>
        <strong>{{ formatReais(item.preco * quantidadeDoTotal()) }}</strong>
        <small>{{ formatReais(item.preco) }} | {{ unidade() }}</small>
      </div>
      <div class="quantidade">
        @if (showIndisponivelBadge()) {
          <span class="orv-color-error-main">Indisponível</span>
        }
        @if (maximo() < 1 && !spinQuantity()) {
          <span>Limite atingido</span>
        } @else if (showSpin()) {
          @let spin = settings();
          <orv-spin
            size="small"
            [quantity]="spinQuantity()"
            [max]="maximo()"
            [quantityUnity]="spin?.quantityUnity ?? 0"
            [unityMeasureAbbreviation]="item.unidade_sigla"
            [subTitleModalConfimDeletion]="item.descricao"
            [disabled]="disableSpin()"
            [debounceTime]="0"
            (changed)="handleSpinAlterado($event)"
          />
        } @else {
          <span>{{ quantidade() }}</span>
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: 3.75rem 1fr auto;
      align-items: center;
      gap: var(--space-3);
      padding: var(--space-3) 0;
    }
    orv-image {
      height: 3.75rem;
    }
    div {
      display: grid;
      gap: 0.125rem;
    }
    .nome {
      display: -webkit-box;
      overflow: hidden;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 2;
    }
    small {
      font-size: var(--text-xs);
      color: var(--orv-color-third-default-main);
    }
    .quantidade {
      justify-items: end;
      font-size: var(--text-sm);
    }
  `,
})
export class CardProdutoSubstituirComponent extends CardProdutoBaseDirective {
  /**
   * Without it the row only states how many are missing, as for the missing product itself.
   */
  readonly showSpin = input(true);
  /** Another product has been chosen. */
  readonly disableSpin = input(false);
  readonly showIndisponivelBadge = input(false);
  /** How many are missing. */
  readonly quantidadeASubstituir = input(1);
  /**
   * Zero means not chosen yet, and the total is then foreseen: with 4 missing and a maximum of 3
   * it is three times the price. A maximum of 0 still counts as one, so the total doesn't drop to
   * nothing. Once something is chosen the spin stays even at the limit, so that it can be lowered.
   */
  readonly spinQuantity = input(0);
  /** How many the cart takes of it. */
  readonly maximo = input(Infinity);

  protected readonly formatReais = formatReais;
  /** What "+" would take, until it has been pressed. */
  protected readonly quantidadeDoTotal = computed(
    () => this.spinQuantity() || Math.min(this.quantidadeASubstituir(), Math.max(1, this.maximo())),
  );
  protected readonly settings = computed(() => {
    const produto = this.produto();
    // Undefined until there is a product, which is why the readers below supply defaults.
    return produto && spinDoProduto(produto);
  });
  protected readonly unidade = computed(() => {
    const { quantityUnity = 0 } = this.settings() ?? {};
    // A missing or zero step counts as 1.
    return unidadeDiferente(quantityUnity || 1, this.produto()?.unidade_sigla);
  });
  protected readonly quantidade = computed(() => {
    const { unidade_sigla = '' } = this.produto() ?? {};
    const quantidade = this.quantidadeASubstituir();
    // Compared in lower case, so 'UN' matches too: 1 gives '1 unidade' and 3 gives '3 unidades'.
    if (unidade_sigla.toLowerCase() === 'un') {
      return quantidade === 1 ? '1 unidade' : `${quantidade} unidades`;
    }
    // Other units are multiplied by the product's step: 3 missing with a step of 0.5 are passed on
    // as 1.5.
    return unidadeDiferente(
      quantidade * (this.settings()?.quantityUnity || 1),
      unidade_sigla,
      true,
    );
  });
}
