import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { rxResource, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { FilterType } from '@core/enums';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Filtro, OpcaoFiltro, Produto, ResultadoBusca } from '@core/records/produto';
import { BuscaApiService } from '@services/store/busca-api.service';
import { CarrinhoItensStoreModule } from '@state/cart/carrinho-itens/carrinho-itens-store.module';
import { PAGINA_UNICA } from '@state/catalogue/produto/listagem.store';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { BucketsService } from '@state/context/buckets/buckets.service';
import { AcoesProdutosDirective } from '@widgets/listing/acoes-produtos.directive';
import { isOrdenacao, substituir } from '@widgets/listing/filtros';
import { ListaProdutosDesktopComponent } from '@widgets/listing/lista-produtos-desktop.component';
import { ListaProdutosComponent } from '@widgets/listing/lista-produtos.component';

/** The local store's branch and its main store. */
const LOJA = [5, 12] as const;

const ORDENACAO: Filtro = {
  label: 'Ordenar por:',
  name: 'orderby',
  type: FilterType.EXTERNAL,
  multiple: false,
  options: [
    { label: 'Maior Preço', value: 'produto.preco:desc', checked: false },
    { label: 'Menor Preço', value: 'produto.preco:asc', checked: false },
    { label: 'Mais Vendidos', value: 'produto.quantidade_vendida:desc', checked: false },
    { label: 'A - Z', value: 'produto.descricao:asc', checked: false },
    { label: 'Z - A', value: 'produto.descricao:desc', checked: false },
  ],
};

/**
 * A search in the local store: /controles?familia=listagens&termo=leite. Its products go into the
 * real cart.
 */
@Component({
  selector: 'orv-listings-demo',
  imports: [
    AcoesProdutosDirective,
    CarrinhoItensStoreModule,
    ListaProdutosComponent,
    ListaProdutosDesktopComponent,
  ],
  templateUrl: './listings.demo.html',
  styles: `
    /* A phone's listing is a page of its own. */
    .orv-page-content {
      position: fixed;
      inset: 0;
      z-index: 1;
      background: var(--orv-color-app-background-main);
    }
  `,
})
export class ListingsDemo {
  private readonly buscaApi = inject(BuscaApiService);
  private readonly buckets = inject(BucketsService);
  private readonly query = toSignal(inject(ActivatedRoute).queryParamMap);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly bucket = toSignal(inject(BucketsFacade).bucketProduto$);

  protected readonly PAGINA_UNICA = PAGINA_UNICA;
  protected readonly isDesktop = computed(() => this.layoutUtils.isDesktopWithoutScreenWidth());
  protected readonly termo = computed(() => this.query()?.get('termo') ?? 'cafe');
  /** The choices as the address of a request names them. */
  private readonly escolhas = signal('');
  protected readonly pagina = linkedSignal({ source: this.escolhas, computation: () => 1 });

  protected readonly busca = rxResource({
    params: () => ({
      termo: this.termo(),
      pagina: `page=${this.pagina()}`,
      escolhas: this.escolhas(),
    }),
    stream: ({ params: { termo, pagina, escolhas } }) =>
      this.buscaApi.searchProdutosByTermo(...LOJA, termo, pagina, escolhas),
  });
  protected readonly produtos = linkedSignal<ResultadoBusca | undefined, readonly Produto[]>({
    source: () => this.busca.value()?.data,
    computation: (resultado, previous) => {
      const anteriores = this.isDesktop() || this.pagina() === 1 ? [] : (previous?.value ?? []);
      const produtos = resultado?.produtos ?? [];
      return [
        ...anteriores,
        ...produtos.map((produto) => this.buckets.addBucketProduto(produto, this.bucket())),
      ];
    },
  });
  protected readonly filtros = linkedSignal<ResultadoBusca | undefined, readonly Filtro[]>({
    source: () => this.busca.value()?.data,
    computation: (resultado, previous) =>
      resultado?.filtros
        ? [...resultado.filtros, previous?.value.find(isOrdenacao) ?? ORDENACAO]
        : (previous?.value ?? []),
  });

  protected loadMore() {
    const { page = 1, total_pages = 1 } = this.busca.value()?.paginator ?? {};
    if (page < total_pages) this.pagina.set(page + 1);
  }

  protected order({ value, checked }: OpcaoFiltro) {
    const options = ORDENACAO.options.map((option) => ({
      ...option,
      checked: checked && option.value === value,
    }));
    this.filter([{ ...ORDENACAO, options }]);
  }

  protected filter(changed: readonly Filtro[]) {
    this.filtros.update((filtros) => substituir(filtros, changed));
    this.escolhas.set(
      this.filtros()
        .flatMap(({ name, options }) =>
          options.filter(({ checked }) => checked).map(({ value }) => `${name}=${value}`),
        )
        .join('&'),
    );
  }
}
