import { Component, computed, inject, input, output } from '@angular/core';
import type { Carrinho } from '@core/records/carrinho';
import type { Produto } from '@core/records/produto';
import type { ProdutosNoCarrinho } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import type { ItensDepartamento } from '@state/cart/carrinho/itens-por-departamento';
import { CompraEmProcessoService } from '@state/context/compra-em-processo/compra-em-processo.service';
import { ButtonComponent } from '@ui/button/button.component';
import { DialogService } from '@ui/dialog/dialog.service';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { CarouselProductComponent } from '@widgets/carousel/carousel-product.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { ListaProdutosSelecionadosSkeletonComponent } from '@widgets/listing/lista-produtos-selecionados-skeleton.component';
import { ListaProdutosSelecionadosComponent } from '@widgets/listing/lista-produtos-selecionados.component';
import type { ProdutoCard, ProdutoChangedEvent } from '@widgets/product-card/produto-changed-event';
import { confirmarLimpeza } from '../limpar-carrinho';
import { isCarrinhoValido } from './carrinho-valido';
import { CarrinhoVazioComponent } from './carrinho-vazio.component';
import { CompraMinimaComponent } from './compra-minima.component';
import { FullColorMessageComponent } from './full-color-message.component';
import { ResumeComponent } from './resume.component';

/** The cart: its lines, what they cost together, and the way on. */
@Component({
  selector: 'orv-carrinho',
  imports: [
    ButtonComponent,
    CarouselProductComponent,
    CarrinhoVazioComponent,
    CompraMinimaComponent,
    FalhaComponent,
    FullColorMessageComponent,
    ListaProdutosSelecionadosComponent,
    ListaProdutosSelecionadosSkeletonComponent,
    ResumeComponent,
    ScreenTitleComponent,
  ],
  templateUrl: './carrinho.component.html',
  styleUrl: './carrinho.component.scss',
  host: { '[class.desktop]': 'isDesktop()' },
})
export class CarrinhoComponent {
  private readonly compraEmProcessoService = inject(CompraEmProcessoService);
  private readonly dialogService = inject(DialogService);

  /** By department. */
  readonly produtosCarrinho = input<readonly ItensDepartamento[]>([]);
  readonly carrinho = input<Carrinho | null>(null);
  /** Nothing is known of the cart yet. */
  readonly isLoading = input(false);
  /** The lines are there before what they cost together. */
  readonly lendoTotal = input(false);
  /** The cart, or what it costs, could not be had. */
  readonly falhou = input(false);
  /** The last press on the way on is still being answered. */
  readonly isDesabilitarBtn = input(false);
  /** The cart has been seen empty: from then on the page offers something to begin with. */
  readonly carrinhoVazio = input(true);
  readonly produtosFavoritos = input<readonly Produto[]>([]);
  readonly produtosMaisVendidos = input<readonly Produto[]>([]);
  readonly produtosNoCarrinho = input<ProdutosNoCarrinho | null>(null);
  readonly combosNoCarrinho = input<ProdutosNoCarrinho | null>(null);
  /** By product id: the customer has asked to be told when it is back. */
  readonly aviseMeEnviados = input<Readonly<Record<number, boolean>>>({});
  readonly isDesktop = input(false);

  readonly produtoChanged = output<ProdutoChangedEvent>();
  readonly deleteItemClick = output<number>();
  readonly deleteCarrinhoClick = output();
  /** Whether the cart may be bought. */
  readonly resumeClick = output<boolean>();
  /** Route of the page with more of the suggested products. */
  readonly showMoreClick = output<string>();
  readonly addListClick = output<ProdutoCard>();
  readonly aviseMeClick = output<number>();
  readonly recarregarClick = output();

  protected readonly temItens = computed(() => this.produtosCarrinho().length > 0);
  protected readonly isValido = computed(() => isCarrinhoValido(this.carrinho()));
  protected readonly sugestoes = computed(() =>
    [
      { title: 'Favoritos', produtos: this.produtosFavoritos(), rota: 'favoritos' },
      { title: 'Mais Vendidos', produtos: this.produtosMaisVendidos(), rota: 'mais-vendidos' },
    ].filter(({ produtos }) => this.carrinhoVazio() && produtos.length),
  );

  protected async limpar() {
    if (!this.compraEmProcessoService.podeAlterarCarrinho()) return;
    if (await confirmarLimpeza(this.dialogService, this.isDesktop())) {
      this.deleteCarrinhoClick.emit();
    }
  }

  protected continuar() {
    if (!this.isDesabilitarBtn()) this.resumeClick.emit(this.isValido());
  }
}
