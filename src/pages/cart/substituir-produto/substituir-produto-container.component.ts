/*
 * Leads the customer through the missing products and collects one substitute for each, if wanted.
 * `abrir` moves to a product and asks for similar ones; a search term switches the list to the
 * search store until it is cleared. `escolher` keeps the choices in a map that `limite` also
 * reads, so that one product chosen twice stays within what the cart takes. Only after the last
 * product does `continuar` send all choices together, and the page is left if they went in.
 */
import {
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { OnePress } from '@core/navigation/one-press';
import { StepBackService } from '@core/navigation/step-back.service';
import type { Produto } from '@core/records/produto';
import { LoadStatus } from '@state/base/load-status';
import {
  ProdutoSubstituto,
  SubstituirProdutoService,
} from '@state/cart/substituir-produto/substituir-produto.service';
import { BuscaRapidaStore } from '@state/catalogue/produto/busca-rapida.store';
import { SimilaresCompareStore } from '@state/catalogue/produto/similares-compare.store';
import { ButtonComponent } from '@ui/button/button.component';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SearchComponent } from '@ui/search/search.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { ListaProdutosSelecionadosSkeletonComponent } from '@widgets/listing/lista-produtos-selecionados-skeleton.component';
import { CardProdutoSubstituirComponent } from './card-produto-substituir.component';

/** First all that is missing, unless that is a single product, then one after the other. */
const VISAO_GERAL = -1;

/** Lets the customer choose what takes the place of missing products. */
@Component({
  selector: 'orv-substituir-produto-container',
  imports: [
    ButtonComponent,
    CardProdutoSubstituirComponent,
    EmptyComponent,
    FalhaComponent,
    ListaProdutosSelecionadosSkeletonComponent,
    ScreenTitleComponent,
    SearchComponent,
  ],
  templateUrl: './substituir-produto-container.component.html',
  styleUrl: './substituir-produto-container.component.scss',
  providers: [BuscaRapidaStore, SimilaresCompareStore],
})
export class SubstituirProdutoContainerComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly stepBack = inject(StepBackService);
  private readonly substituirProduto = inject(SubstituirProdutoService);
  private readonly similares = inject(SimilaresCompareStore);
  private readonly buscaRapida = inject(BuscaRapidaStore);
  private readonly conteudo = viewChild.required<ElementRef<HTMLElement>>('conteudo');
  private readonly campo = viewChild(SearchComponent);
  protected readonly layoutUtils = inject(LayoutUtilsService);

  /**
   * Read once, so list and total stay fixed during the visit. It must hold at least one product,
   * because `indisponivel` picks from it unchecked.
   */
  protected readonly produtosIndisponiveis = this.substituirProduto.produtosIndisponiveis();
  protected readonly total = this.produtosIndisponiveis.length;
  protected readonly indice = signal(this.total > 1 ? VISAO_GERAL : 0);
  protected readonly isVisaoGeral = computed(() => this.indice() === VISAO_GERAL);
  /**
   * In the general view the index is -1, and the first product stands in for it.
   */
  protected readonly indisponivel = computed(
    () => this.produtosIndisponiveis[Math.max(0, this.indice())],
  );

  /** By the product that is missing, in the order of choice. */
  private readonly substitutos = signal<ReadonlyMap<number, ProdutoSubstituto>>(new Map());
  protected readonly substituto = computed(() =>
    this.substitutos().get(this.indisponivel().produto_id),
  );
  protected readonly temSubstituto = computed(() => this.substitutos().size > 0);
  protected readonly envio = new OnePress();

  protected readonly termo = signal('');
  /**
   * Status, products and retry all go through this choice, so they always concern the list on
   * screen.
   */
  private readonly lista = computed(() => (this.termo() ? this.buscaRapida : this.similares));
  protected readonly isLoading = computed(() => this.lista().status() === LoadStatus.LOADING);
  protected readonly falhou = computed(() => this.lista().status() === LoadStatus.ERROR);
  /** With the choice, whatever the search has found. */
  protected readonly produtos = computed(() => {
    const produtos = this.lista().produtos();
    const substituto = this.substituto();
    const isMesmo = ({ produto_id }: Produto) => produto_id === substituto?.produto_id;
    // A choice that the list lacks is put in front, so it can still be changed; one already listed
    // keeps its place and isn't doubled.
    return substituto && !produtos.some(isMesmo) ? [substituto, ...produtos] : produtos;
  });

  constructor() {
    // A single product skips the general view, so its similar products have to be asked for here.
    // The search field isn't there yet, which `abrir` allows for.
    if (!this.isVisaoGeral()) this.abrir(0);
    // Whichever way the page is left.
    this.destroyRef.onDestroy(() => this.substituirProduto.terminar());
  }

  protected abrir(indice: number) {
    this.indice.set(indice);
    // With the press: on a quick machine the next letter comes before the next product is drawn.
    this.campo()?.clear();
    // Clears the similar products of the previous one before the next are asked for.
    this.similares.resetState();
    if (!this.isVisaoGeral()) {
      this.similares.getSimilaresCompareDisponiveis({ produtoId: this.indisponivel().produto_id });
    }
  }

  protected buscar(termo: string) {
    this.termo.set(termo);
    // Earlier finds go first, so they can't pass for results of the new term. An empty term asks
    // for nothing and brings the similar products back.
    this.buscaRapida.resetState();
    if (termo) this.buscaRapida.getProdutosByBuscaRapida({ termo });
  }

  protected repetir() {
    this.lista().repetir();
  }

  /** How many the cart still takes. Some may go in for another missing product. */
  protected limite(produto: Produto) {
    // The current product's own choice is left out, or changing it would count against itself.
    // With a limit of 5 and 2 already taken for another missing product, 3 remain.
    const outros = [...this.substitutos()].filter(
      ([id, { produto_id }]) =>
        id !== this.indisponivel().produto_id && produto_id === produto.produto_id,
    );
    return outros.reduce(
      (limite, [, { quantidade }]) => limite - quantidade,
      this.substituirProduto.limite(produto),
    );
  }

  /** The first "+" takes as many as are missing. */
  protected escolher(produto: Produto, quantity: number) {
    const { produto_id: id, quantidade: faltam } = this.indisponivel();
    const substitutos = new Map(this.substitutos());
    // On the first choice the pressed quantity is ignored: 4 missing with a limit of 3 give 3.
    // Later the spin's own quantity counts, under the same limit, and a result of 0 withdraws the
    // choice.
    const quantidade = Math.min(this.substituto() ? quantity : faltam || 1, this.limite(produto));
    if (quantidade > 0) substitutos.set(id, { ...produto, quantidade });
    else substitutos.delete(id);
    // The signal gets a new map each time, since changing the old one in place wouldn't notify its
    // readers.
    this.substitutos.set(substitutos);
  }

  /** After a refusal the customer may choose again. */
  protected async continuar(indice: number) {
    // A second press may come before the next product is drawn.
    if (indice !== this.indice()) return;
    // With three products this runs from -1 to 1, opening 0, 1 and 2. A single product has index 0
    // and goes straight on to the sending.
    if (indice < this.total - 1) {
      this.abrir(indice + 1);
      this.conteudo().nativeElement.scrollTo({ top: 0, behavior: 'smooth' });
      return;
    }
    // Products passed over have no entry in the map, so just the chosen ones are sent.
    const entraram = await this.envio.run(() =>
      this.substituirProduto.substituir([...this.substitutos().values()]),
    );
    if (entraram) this.sair();
  }

  protected sair() {
    // The page may have been left while the choices were being sent; a step back would then take
    // the customer away from another page.
    if (!this.destroyRef.destroyed) this.stepBack.back();
  }
}
