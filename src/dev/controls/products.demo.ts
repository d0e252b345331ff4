/*
 * Shows product cards, prices and list rows filled with the local store's products. `produtos`
 * blends several API lists into one set of varied cases, and `linhas` turns the first five into
 * cart lines. Changes on the cards go through `change` into a cart signal held here, which feeds
 * back into the quantities of `linhas`. Replacing products takes another path, through the service
 * that opens the substitutes.
 */
import { Component, computed, effect, inject, resource, signal } from '@angular/core';
import { SeletorDePeso } from '@core/enums';
import type { CarrinhoItem } from '@core/records/carrinho';
import type { Combo, Produto } from '@core/records/produto';
import { EnvironmentService } from '@core/settings/environment.service';
import type { ProdutosNoCarrinho } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import { SubstituirProdutoService } from '@state/cart/substituir-produto/substituir-produto.service';
import { ButtonComponent } from '@ui/button/button.component';
import { MessageService } from '@ui/message/message.service';
import { ThemeService } from '@ui/theme/theme.service';
import { ListaProdutosSelecionadosSkeletonComponent } from '@widgets/listing/lista-produtos-selecionados-skeleton.component';
import { ListaProdutosSelecionadosComponent } from '@widgets/listing/lista-produtos-selecionados.component';
import { ProdutoPrecoComponent } from '@widgets/price/produto-preco.component';
import { CardProdutoComboComponent } from '@widgets/product-card/card-produto-combo.component';
import { CardProdutoListaSkeletonComponent } from '@widgets/product-card/card-produto-lista-skeleton.component';
import { CardProdutoMiniComponent } from '@widgets/product-card/card-produto-mini.component';
import { CardProdutoSkeletonComponent } from '@widgets/product-card/card-produto-skeleton.component';
import { CardProdutoComponent } from '@widgets/product-card/card-produto.component';
import type { ProdutoChangedEvent } from '@widgets/product-card/produto-changed-event';
import { ProdutoSpinComponent } from '@widgets/spin/produto-spin.component';

/** A branch brings the colours of its offers; each theme is shown with these. */
const CORES = {
  tag_ofertas_cor_background: '#b42318',
  tag_mais_por_menos_cor_background: '#5b21b6',
  tag_combos_cor_background: '#9d174d',
  tag_leve_e_pague_cor_background: '#9a3412',
  tag_atacarejo_cor_background: '#1e40af',
  tag_oferta_laranja_background: '#9a3412',
  tag_anunciado: '#4b5563',
};

/** The local store's branch and its main centre. */
const LOJA = '/org/194/filial/5/centro_distribuicao/12/loja';

@Component({
  selector: 'orv-products-demo',
  imports: [
    ButtonComponent,
    CardProdutoComboComponent,
    CardProdutoComponent,
    CardProdutoListaSkeletonComponent,
    CardProdutoMiniComponent,
    CardProdutoSkeletonComponent,
    ListaProdutosSelecionadosComponent,
    ListaProdutosSelecionadosSkeletonComponent,
    ProdutoPrecoComponent,
    ProdutoSpinComponent,
  ],
  templateUrl: './products.demo.html',
  styleUrls: ['./samples.scss', './products.demo.scss'],
})
export class ProductsDemo {
  /**
   * Must come out as an absolute address, since `load` parses it with `new URL`, which throws on a
   * relative one.
   */
  private readonly api = inject(EnvironmentService).getApiUrl() + LOJA;
  private readonly substituirProduto = inject(SubstituirProdutoService);
  private readonly messageService = inject(MessageService);

  constructor() {
    const themeService = inject(ThemeService);
    // Sets nothing while there is no theme. As an effect it runs again when a signal it has read
    // changes, so the offer colours can be applied once a theme is there.
    effect(() => {
      if (themeService.theme) themeService.setupTagOfertasVariables(CORES);
    });
  }

  protected readonly last = signal('nenhuma');
  protected readonly avisados = signal<readonly number[]>([]);
  /** Takes every change at once, as the real one does. */
  protected readonly carrinho = signal<ProdutosNoCarrinho>({});

  /**
   * The empty default lets `linhas` map over the value before the requests have finished.
   */
  protected readonly produtos = resource({
    defaultValue: [],
    // The four requests run one after another, and one failure fails the whole set. The loader
    // depends on no parameters, so it runs once unless reloaded.
    loader: async () => {
      const ofertas = await this.load<Produto[]>('/produtos/em-oferta');
      const [anunciado] = await this.load<Produto[]>('/vitrines/anunciados');
      const feira = await this.load<Produto[]>(
        '/classificacoes_mercadologicas/departamentos/1/produtos',
      );
      const [bebida] = await this.load<Produto[]>(
        '/classificacoes_mercadologicas/departamentos/6/produtos',
      );
      // Keeps one available product for each pair of offer class and number of price bands. Two
      // products of one class with 2 bands share a key, so the later replaces the earlier but
      // keeps its place in the order; one with 3 bands gets an entry of its own. Products without
      // an offer share the key 'undefined undefined'.
      const umDeCadaOferta = new Map(
        ofertas
          .filter(({ disponivel }) => disponivel)
          .map((produto) => [
            `${produto.oferta?.classe_oferta} ${produto.oferta?.faixas_precos?.length}`,
            produto,
          ]),
      );
      // Needs at least one offer, because the advertised product borrows the first one's. The
      // closing `map` renumbers everything, which matters because the same product can come from
      // two lists: the first card gets id 0 and produto_id 1, the second 1 and 2, and the cart is
      // keyed by the latter.
      return [
        ...umDeCadaOferta.values(),
        { ...anunciado, em_oferta: true, oferta: ofertas[0].oferta },
        ...feira
          .filter(({ habilitar_seletor_unidade_peso }) => habilitar_seletor_unidade_peso)
          .slice(0, 2),
        bebida,
        { ...feira[3], disponivel: false },
        {
          ...feira[4],
          imagem: '',
          descricao:
            'Cesta de Frutas, Legumes e Verduras da Estação Colhidos no Dia, 12 Variedades',
        },
      ].map((produto, i) => ({ ...produto, id: i, produto_id: i + 1 }));
    },
  });
  /**
   * Has no default, so its value is undefined until the answer arrives.
   */
  protected readonly combo = resource({
    loader: () => this.load<Combo>('/produtos/3101/combos_pertencente'),
  });

  /**
   * A line shows the cart's quantity, or its own position when the cart has none: the third line
   * starts at 3. As `||` also passes over zero, setting that line to 0 shows 3 again.
   */
  protected readonly linhas = computed(() => {
    const [a, b, c, d, e] = this.produtos.value().map((produto, i): CarrinhoItem => ({
      ...produto,
      tipo: 1,
      item_id: i + 1,
      mercadoria_id: produto.produto_id,
      quantidade: this.carrinho()[produto.produto_id]?.quantidade || i + 1,
      observacao: i % 2 ? 'Bem maduro, por favor' : '',
      permitir_observacao_na_compra: i < 2,
    }));
    // The first product is missing only while the list is empty, and then there is no group to
    // show. The fifth is copied and marked as a gift, leaving the loaded product unchanged.
    return a
      ? { departamento: 'Hortifrúti', produtos: [a, b, c, d, { ...e, brinde: true }] }
      : undefined;
  });

  /**
   * The quantity replaces the old one and is not added to it. The key falls back from product to
   * offer to 0, and the item id is derived from it: product 3 becomes item 1003. A quantity of
   * zero stays in the cart as an entry.
   */
  protected change({ event, quantity, produto, seletor_medida_id }: ProdutoChangedEvent) {
    this.last.set(`${event.type} ${quantity} ${produto.descricao}`);
    const id = produto.produto_id ?? produto.oferta_id ?? 0;
    this.carrinho.update((carrinho) => ({
      ...carrinho,
      [id]: {
        item_id: 1000 + id,
        quantidade: quantity,
        observacao: '',
        seletor_medida_id: seletor_medida_id ?? SeletorDePeso.UNIDADE,
      },
    }));
  }

  /**
   * The type parameter is only a cast; nothing checks the shape of the answer.
   */
  private async load<T>(path: string): Promise<T> {
    const text = await (await fetch(this.api + path)).text();
    // Other pages have this done by the buckets' service.
    const store = new URL(this.api).origin;
    // Working on the text before parsing reaches images at any depth. An image 'a.png' becomes the
    // store's origin plus /arquivos/produtos/a.png, while a null has no opening quote and is left
    // alone. The match allows no space after the colon.
    return JSON.parse(text.replaceAll('"imagem":"', `"imagem":"${store}/arquivos/produtos/`)).data;
  }

  /** As a list does whose first products can't be had. */
  protected async substituir(quantos: number) {
    // Takes the first offers, or fewer if the store has fewer, with a quantity of 4 each. The
    // message waits until the service has answered.
    const produtos = await this.load<Produto[]>('/produtos/em-oferta');
    const itens = produtos.slice(0, quantos).map((mercadoria) => ({ mercadoria, quantidade: 4 }));
    const incluidos = await this.substituirProduto.openSubstituirProdutos(itens);
    void this.messageService.openInfoMessage(`Substitutos no carrinho: ${incluidos}`);
  }
}
