/*
 * Renders the short label beside a price: the promise of the whole offer or, given a tier, the
 * quantity that its price belongs to. The text comes from one computed value, and an empty one
 * leaves the label out. Outside a card the label links to the offer's page if the offer has a tag;
 * in a card it is plain text. The former price can follow, struck through, whether or not there is
 * a label.
 */
import { Component, computed, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { formatReais } from '@core/format/text';
import type { FaixaPreco, Oferta } from '@core/records/produto';
import { offerTitle } from './offer-title';
import type { TamanhoProdutoPreco } from './tamanho-produto-preco';

/** What an offer promises, or from how many on one of its prices counts; opens the offer's page. */
@Component({
  selector: 'orv-produto-preco-oferta-tag',
  imports: [RouterLink],
  template: `
    @if (texto(); as texto) {
      <!-- A card opens the product here; its own tag leads to the offer. -->
      @if (isCard() || !oferta().tag) {
        <b [class]="oferta().classe_oferta">{{ texto }}</b>
      } @else {
        <a [class]="oferta().classe_oferta" [routerLink]="['/oferta', oferta().tag]">{{ texto }}</a>
      }
    }
    @if (descontoSimples() && oferta().preco_antigo; as antigo) {
      <s>{{ formatReais(antigo) }}</s>
    }
  `,
  styles: `
    :host {
      display: inline-flex;
      flex-wrap: wrap;
      align-items: center;
      gap: 0 var(--space-2);
      font-size: var(--text-xs);
      line-height: 1.35;
    }
    a,
    b {
      padding: 0.0625rem 0.375rem;
      border-radius: 3px;
      background: color-mix(in srgb, var(--offer) 15%, #fff);
      font-weight: 700;
      text-decoration: none;
    }
    :host(.cheia) a:not(.preco-orv) {
      padding: 0.125rem 0.625rem;
      border-radius: var(--corner-full);
      background: var(--offer);
      color: var(--offer-text);
      font-weight: 500;
    }
    :host(.faixa) :is(a, b) {
      min-width: 2.5rem;
      text-align: center;
    }
    s {
      color: var(--orv-color-secondary-default-main);
    }
    :host(.grande) {
      font-size: var(--text-sm);

      s {
        font-size: var(--text-lg);
      }
    }
  `,
  host: {
    '[class]': 'tamanho()',
    '[class.cheia]': '!isCard() && mostrarTextoDeUnidades()',
    '[class.faixa]': '!!faixa()',
  },
})
export class ProdutoPrecoOfertaTagComponent {
  readonly oferta = input.required<Oferta>();
  /** One of the prices of a wholesale offer; without it the tag is the offer's own. */
  readonly faixa = input<FaixaPreco>();
  /** Show the price before the offer. */
  readonly descontoSimples = input(false);
  /**
   * Besides dropping the link, this shortens a tier's text and rules out the filled look.
   */
  readonly isCard = input(false);
  /**
   * Put on the host as a class; "grande" enlarges both label and former price.
   */
  readonly tamanho = input<TamanhoProdutoPreco>('grande');
  /**
   * When false, a tier reads as in a card and the label loses its filled look.
   */
  readonly mostrarTextoDeUnidades = input(true);

  /**
   * A template reaches only members of its class, not imports.
   */
  protected readonly formatReais = formatReais;
  /**
   * A tier of 10 reads "10 por" in a card and "10 UNIDADES" elsewhere.
   */
  protected readonly texto = computed(() => {
    const quantidade = this.faixa()?.quantidade;
    // A missing tier and a quantity of 0 both fall back to the offer's own promise.
    if (!quantidade) {
      // Offers of this class get the short wording: a single tier of 6 reads "a cada 6 por"
      // instead of "A partir de 6".
      return offerTitle(this.oferta(), this.oferta().classe_oferta !== 'oferta-atacarejo');
    }
    if (this.isCard() || !this.mostrarTextoDeUnidades()) return `${quantidade} por`;
    return quantidade === 1 ? '1 UNIDADE' : `${quantidade} UNIDADES`;
  });
}
