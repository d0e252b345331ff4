/*
 * Draws a compact tile with picture, name, a single price, the offer's tag and a spinner, or
 * nothing while there is no product. Quantity changes go through the inherited handleSpinAlterado,
 * which reports them to the page, and a press on the name also calls chamarClickAds. With
 * disableClick set, the name has no route and the spinner is disabled too.
 */
import { Component, computed } from '@angular/core';
import { RouterLink } from '@angular/router';
import { unidadeDiferente } from '@core/format/produto';
import { formatReais } from '@core/format/text';
import { ImageComponent } from '@ui/image/image.component';
import { RippleDirective } from '@ui/ripple/ripple.directive';
import { linhasDePreco } from '../price/linhas-de-preco';
import { ProdutoSpinComponent } from '../spin/produto-spin.component';
import { TagComponent } from '../tag/tag.component';
import { CardProdutoBaseDirective } from './card-produto-base.directive';

/** The tile for narrow strips. */
@Component({
  selector: 'orv-card-produto-mini',
  imports: [ImageComponent, ProdutoSpinComponent, RippleDirective, RouterLink, TagComponent],
  template: `
    @if (produto(); as item) {
      <article orvRipple>
        <orv-image
          class="picture"
          [imageUrl]="item.imagem"
          [defaultImageUrl]="defaultImageUrl()"
          [alt]="item.descricao"
        />
        <div class="description">
          <a class="name" [routerLink]="rota()" (click)="chamarClickAds()">{{ item.descricao }}</a>
        </div>
        <p class="price">{{ preco() }}</p>
        @if (item.em_oferta && item.oferta; as oferta) {
          <div class="tags">
            <orv-tag
              type="ex-small"
              [label]="oferta.nome"
              [classeOferta]="oferta.classe_oferta"
              [tag]="oferta.tag"
            />
          </div>
        }
        <orv-produto-spin
          class="spin"
          size="ex-small"
          [produto]="item"
          [produtosNoCarrinho]="produtosNoCarrinho()"
          [disabled]="disableClick()"
          (changed)="handleSpinAlterado($event)"
        />
      </article>
    }
  `,
  styleUrl: './card-produto.component.scss',
  styles: `
    :host {
      --picture: 6.5rem;
      --spin-side: 1.75rem;
    }
    .description {
      height: 2rem;
      font-size: var(--text-xs);
      line-height: 1rem;
    }
    .price {
      font-size: var(--text-sm);
      font-weight: 700;
    }
    .tags {
      /* There is no button beside them. */
      max-width: calc(100% + 2 * (1px + var(--space-2)));
    }
  `,
})
export class CardProdutoMiniComponent extends CardProdutoBaseDirective {
  /** The other prices of an offer need its conditions, for which this card has no room. */
  protected readonly preco = computed(() => {
    const produto = this.produto();
    // The template doesn't ask for the price without a product, but the computed value has to
    // allow for the input being unset.
    if (!produto) return '';
    // Takes the first price line and ignores any others. The destructuring relies on there being
    // at least one: an empty list would throw here.
    const [{ preco }] = linhasDePreco(produto, 1);
    const { quantidade_unidade_diferente, unidade_sigla } = produto;
    const unidade = unidadeDiferente(quantidade_unidade_diferente, unidade_sigla);
    // The unit is worked out from the product's own measure and sigla. Unlike the larger price
    // component, this one joins amount and unit in a single text, so they share one style.
    return `${formatReais(preco)} / ${unidade}`;
  });
}
