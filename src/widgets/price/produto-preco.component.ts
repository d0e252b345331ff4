import { Component, computed, input } from '@angular/core';
import { isOfertaComDescontoSimples, unidadeSigla } from '@core/format/produto';
import type { Produto } from '@core/records/produto';
import { LinhaDePreco, linhasDePreco } from './linhas-de-preco';
import { ProdutoPrecoOfertaTagComponent } from './produto-preco-oferta-tag.component';
import { ProdutoPrecoUnidadeComponent } from './produto-preco-unidade.component';
import { ProdutoPrecoValorComponent } from './produto-preco-valor.component';
import { TamanhoProdutoPreco } from './tamanho-produto-preco';

/**
 * Kinds of offer that are named under the price and not above it; on cards none is, so that the
 * prices of a row stand in one line.
 */
const TAG_ABAIXO = ['preco-orv', 'oferta-exclusiva'];

/** Every price of a product: now, without its offer, by quantity, by common measure. */
@Component({
  selector: 'orv-produto-preco',
  imports: [
    ProdutoPrecoOfertaTagComponent,
    ProdutoPrecoUnidadeComponent,
    ProdutoPrecoValorComponent,
  ],
  templateUrl: './produto-preco.component.html',
  styleUrl: './produto-preco.component.scss',
  host: { '[class.tablet]': 'isTablet()', '[class.cartao]': 'hasCard()' },
})
export class ProdutoPrecoComponent {
  readonly produto = input.required<Produto>();
  readonly tamanho = input<TamanhoProdutoPreco>('grande');
  /** Of a wholesale offer: up to which of its prices. */
  readonly faixasParaMostrar = input(3);
  readonly isDesktop = input(false);
  readonly isTablet = input(false);
  readonly hasCard = input(false);

  protected readonly isGrande = computed(() => this.tamanho() === TamanhoProdutoPreco.GRANDE);
  protected readonly isSimple = computed(() => isOfertaComDescontoSimples(this.produto().oferta));
  protected readonly isTagAbaixo = computed(
    () => !this.hasCard() && TAG_ABAIXO.includes(this.produto().oferta?.classe_oferta ?? ''),
  );
  protected readonly sigla = computed(() => unidadeSigla(this.produto()));
  protected readonly linhas = computed(() =>
    linhasDePreco(this.produto(), this.faixasParaMostrar()),
  );

  /** On a card only the offers of one kind tell it beside what the product costs now. */
  protected mostraPrecoUnidade({ atual }: LinhaDePreco) {
    const { classe_oferta, preco_oferta_fracao } = this.produto().oferta ?? {};
    const isPrecoOrv = classe_oferta === 'preco-orv' && preco_oferta_fracao != null;
    return !this.hasCard() || !atual || isPrecoOrv;
  }
}
