/*
 * Builds a shop window from the store's departments, banners and product lists. One resource
 * fetches them all, and `banners` arranges the home configuration into the rows the page wants.
 * Cart quantities, notices and the section filter are kept in signals here, each updated by
 * copying, so the handlers change this page's state without calling the API.
 */
import { Component, inject, resource, signal } from '@angular/core';
import { TipoVisualizacaoOmnichannel as Tipo } from '@core/enums';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type {
  ClassificacaoMercadologica,
  ConfiguracaoHomeOmnichannel,
  Filtro,
  OpcaoFiltro,
  Produto,
} from '@core/records/produto';
import { EnvironmentService } from '@core/settings/environment.service';
import type { ProdutosNoCarrinho } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import { ButtonComponent } from '@ui/button/button.component';
import { CarouselCategoryComponent } from '@widgets/carousel/carousel-category.component';
import { CarouselProductComponent } from '@widgets/carousel/carousel-product.component';
import { CarouselComponent } from '@widgets/carousel/carousel.component';
import { GridCardComponent } from '@widgets/carousel/grid-card.component';
import { VideoPlayerComponent } from '@widgets/carousel/video-player.component';
import { CardProdutoComponent } from '@widgets/product-card/card-produto.component';
import type { ProdutoChangedEvent } from '@widgets/product-card/produto-changed-event';

/** The local store's branch and its main centre. */
const LOJA = '/org/194/filial/5/centro_distribuicao/12/loja';

/**
 * The order here is the order of the rows, whatever order the API uses. `tipo` is what gets
 * matched against the configuration; title and type pass through to the row, with `as const`
 * keeping their literal types.
 */
const BANNERS = [
  { title: 'Economize de verdade', tipo: Tipo.HORIZONTAL_GRANDE, type: 'lg' },
  { title: 'Compre por departamento', tipo: Tipo.QUADRADO, type: 'sm' },
  { title: 'Do seu jeito', tipo: Tipo.VERTICAL, type: 'vt' },
  { title: 'Mais da loja', tipo: Tipo.HORIZONTAL_PEQUENO, type: 'md' },
] as const;

/** The shop window, with what the local store sells. */
@Component({
  selector: 'orv-showcases-demo',
  imports: [
    ButtonComponent,
    CardProdutoComponent,
    CarouselCategoryComponent,
    CarouselComponent,
    CarouselProductComponent,
    GridCardComponent,
    VideoPlayerComponent,
  ],
  templateUrl: './showcases.demo.html',
  styleUrls: ['./samples.scss', './showcases.demo.scss'],
  host: { '[class.strip]': '!isDesktop()' },
})
export class ShowcasesDemo {
  private readonly api = inject(EnvironmentService).getApiUrl() + LOJA;
  private readonly layoutUtils = inject(LayoutUtilsService);

  protected readonly isLoading = signal(false);
  protected readonly carrinho = signal<ProdutosNoCarrinho>({});
  protected readonly avisados = signal<Record<number, boolean>>({});

  protected readonly loja = resource({
    // The awaits run in the order written, one request at a time, and the resource has a value
    // only when all have succeeded. The device letter is chosen when the loader runs; a loader
    // isn't tracked, so a later change of layout doesn't fetch the other banners.
    loader: async () => ({
      departamentos: await this.load<ClassificacaoMercadologica[]>(
        '/classificacoes_mercadologicas/departamentos/arvore',
        'categorias',
      ),
      banners: this.banners(
        await this.load<ConfiguracaoHomeOmnichannel[]>(
          `/omnichannel/home/dispositivo/${this.isDesktop() ? 'S' : 'A'}`,
          's3/files/banners_homes_omni_imagens',
        ),
      ),
      maisVendidos: await this.load<Produto[]>('/produtos/mais_vendidos', 'produtos'),
      ofertas: await this.load<Produto[]>('/produtos/em-oferta', 'produtos'),
      patrocinados: await this.load<Produto[]>('/vitrines/anunciados', 'produtos'),
    }),
  });

  protected readonly filtros = signal<Filtro[]>([
    {
      label: 'Seção',
      name: 'secao',
      type: 'EXTERNAL',
      multiple: false,
      options: ['Frutas', 'Legumes', 'Verduras', 'Orgânicos'].map((label) => ({
        label,
        value: label,
        checked: false,
      })),
    },
  ]);

  /**
   * Also read by the host binding, which puts the class `strip` on the element when this is false.
   */
  protected isDesktop() {
    return this.layoutUtils.isDesktop();
  }

  /**
   * Marks at most one section: ticking Legumes clears Frutas, and unticking the marked one leaves
   * none. Only the first filter is taken and returned, so a second one added to the signal would
   * be lost here.
   */
  protected filter({ value, checked }: OpcaoFiltro) {
    this.filtros.update(([filtro]) => [
      {
        ...filtro,
        options: filtro.options.map((option) => ({
          ...option,
          checked: checked && option.value === value,
        })),
      },
    ]);
  }

  /**
   * The default applies when the event leaves the selector undefined, not when it is null. The new
   * quantity replaces the line, so product 7 set to 2 and then 5 ends as one entry of 5 with item
   * id 1007.
   */
  protected change({ quantity, produto, seletor_medida_id = 2 }: ProdutoChangedEvent) {
    const id = produto.produto_id ?? 0;
    const item = { item_id: 1000 + id, quantidade: quantity, observacao: '', seletor_medida_id };
    this.carrinho.update((carrinho) => ({ ...carrinho, [id]: item }));
  }

  protected notify(id: number) {
    // Marks are only added, so notifying twice about one product changes nothing on display.
    this.avisados.update((avisados) => ({ ...avisados, [id]: true }));
  }

  /**
   * Finds the first configuration of each wanted type. A type the store hasn't set up returns an
   * empty array, which `flatMap` drops, so the page gets fewer rows and no blank ones.
   */
  private banners(home: ConfiguracaoHomeOmnichannel[]) {
    return BANNERS.flatMap(({ tipo, ...row }) => {
      const element = home.find(({ tipo_visualizacao }) => tipo_visualizacao.id === tipo);
      if (!element) return [];
      const { itens_por_pagina, largura, altura_max } = element.tipo_visualizacao;
      // The element's maximum height is handed on as the plain `altura` of the row.
      const configuracoes = { largura, altura: altura_max };
      return { ...row, slides: element.banners, itens_por_pagina, configuracoes };
    });
  }

  /**
   * The folder is a parameter because departments, banners and products keep their pictures in
   * different places under the same origin.
   */
  private async load<T>(path: string, folder: string): Promise<T> {
    const text = await (await fetch(this.api + path)).text();
    // Other pages have this done by the buckets' service.
    const pictures = `${new URL(this.api).origin}/arquivos/${folder}/`;
    // In the replacement, `$&` stands for the matched text, so the key and opening quote survive
    // and the address lands right after them: "src":"a.png" gains the folder's full address before
    // a.png. Both key names are handled, at any depth, and null values don't match.
    return JSON.parse(text.replace(/"(imagem|src)":"/g, `$&${pictures}`)).data;
  }
}
