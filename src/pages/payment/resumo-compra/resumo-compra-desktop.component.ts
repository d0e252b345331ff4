/*
 * Shows the cart lines still open to change, with the bill and the way on to delivery. The cart
 * itself comes in as an input, while its lines come from CarrinhoItensFacade, so the two can
 * arrive at different moments and the computed values join them. Entry requests both, and each
 * later cart emission in view requests the lines again.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { PageView } from '@core/navigation/page-view';
import type { Carrinho } from '@core/records/carrinho';
import type { CompraDesconto, TaxaServico } from '@core/records/compra';
import { AtualizarCarrinhoService } from '@state/cart/carrinho-itens/atualizar-carrinho.service';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { CardDetalhesCobrancaComponent } from '@widgets/checkout/card-detalhes-cobranca.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { ListaProdutosSelecionadosSkeletonComponent } from '@widgets/listing/lista-produtos-selecionados-skeleton.component';
import { CabecaPaginaComponent } from '@widgets/page-head/cabeca-pagina.component';
import { filter, skip } from 'rxjs';
import { isCarrinhoValido } from '../../cart/carrinho/carrinho-valido';
import { CarrinhoVazioComponent } from '../../cart/carrinho/carrinho-vazio.component';
import { CompraMinimaComponent } from '../../cart/carrinho/compra-minima.component';
import { ListagemCarrinhoDesktopComponent } from '../../cart/listagem-carrinho-desktop/listagem-carrinho-desktop.component';

/** A wide window shows the cart once more, where it can still be changed. */
@Component({
  selector: 'orv-resumo-compra-desktop',
  imports: [
    CabecaPaginaComponent,
    CardDetalhesCobrancaComponent,
    CarrinhoVazioComponent,
    CompraMinimaComponent,
    FalhaComponent,
    ListagemCarrinhoDesktopComponent,
    ListaProdutosSelecionadosSkeletonComponent,
  ],
  templateUrl: './resumo-compra-desktop.component.html',
  styleUrl: './resumo-compra-desktop.component.scss',
})
export class ResumoCompraDesktopComponent {
  private readonly router = inject(Router);
  private readonly carrinhoFacade = inject(CarrinhoFacade);
  private readonly itensFacade = inject(CarrinhoItensFacade);
  protected readonly atualizarCarrinho = inject(AtualizarCarrinhoService);

  readonly carrinho = input<Carrinho | null>(null);
  readonly taxaEntrega = input<number>();
  readonly taxaServico = input<TaxaServico | null>(null);
  readonly descontos = input<readonly CompraDesconto[]>([]);

  /**
   * Lines come grouped; listagem flattens them, so groups of two and three products give five
   * lines. They replace any itens of the cart, and a null cart simply adds nothing to the spread.
   */
  private readonly grupos = toSignal(this.itensFacade.itensDepartamento$, { initialValue: [] });
  private readonly lendo = toSignal(this.itensFacade.loading$);
  private readonly hasError = toSignal(this.itensFacade.hasError$);
  /** With the changes that are under way. */
  protected readonly listagem = computed(() => ({
    ...this.carrinho(),
    itens: this.grupos().flatMap(({ produtos }) => produtos),
  }));
  protected readonly temItens = computed(() => this.grupos().length > 0);
  /** Only until the lines have been seen: no later change brings the placeholders back. */
  protected readonly isLoading = linkedSignal<boolean, boolean>({
    // True only while a read is running and no line is there yet.
    source: () => !this.temItens() && !!this.lendo(),
    // On the first read there is no previous value, so true stays true. Once lines arrive it turns
    // false, and from then on the previous false keeps it false, even if the list empties and is
    // read again.
    computation: (isLendo, previous) => isLendo && (previous?.value ?? true),
  });
  /**
   * A failed refresh does not hide lines that are already listed; the failure counts only while
   * there are none.
   */
  protected readonly falhou = computed(() => !this.temItens() && !!this.hasError());
  /**
   * Lines on show are not enough: the cart from the input must pass isCarrinhoValido as well.
   */
  protected readonly podeContinuar = computed(
    () => this.temItens() && isCarrinhoValido(this.carrinho()),
  );

  /**
   * Entry already requests the lines, so the subscription to carrinho$ skips its first emission
   * and reacts only to later ones.
   */
  constructor() {
    const pageView = inject(PageView);
    pageView.onEnter(() => {
      this.carrinhoFacade.getCarrinho();
      this.itensFacade.getItensCarrinho();
    });
    // What the customer changes here may change other lines, too.
    this.carrinhoFacade.carrinho$
      .pipe(skip(1), pageView.whenInView(), takeUntilDestroyed())
      .subscribe(() => this.itensFacade.getItensCarrinho());
    // Filtered by view, so that a removal made from another page does not send the customer to
    // /home.
    this.carrinhoFacade.removeItemSuccess$
      .pipe(filter(pageView.isInView), takeUntilDestroyed())
      .subscribe(() => this.abrir('/home'));
  }

  protected abrir(link: string) {
    void this.router.navigateByUrl(link);
  }

  protected recarregar() {
    // Sets the previous value back to true by hand; without this the linked signal would keep a
    // retry from showing placeholders.
    this.isLoading.set(true);
    this.itensFacade.getItensCarrinho();
  }

  /**
   * Does not navigate by itself; the move to /home depends on removeItemSuccess$.
   */
  protected limpar(carrinhoId: number) {
    this.carrinhoFacade.removerCarrinho(carrinhoId);
  }

  protected continuar() {
    // A second press during a running navigation is dropped, so the check for disabled items is
    // not requested twice.
    if (this.router.currentNavigation()) return;
    // Requested before leaving, but the navigation does not wait for its result.
    this.carrinhoFacade.verificaItensDesativados();
    void this.router.navigate(['/entrega-retirada'], { queryParams: { isFromResumoCompra: true } });
  }
}
