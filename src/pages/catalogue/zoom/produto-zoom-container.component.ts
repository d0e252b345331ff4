/*
 * Chooses between two views of the photos by the kind of device and gathers their data from two
 * sources: the inputs, or else the state of the navigation during which the component was created.
 * The desktop view also gets the cart contents and the notices already sent, and its outputs go
 * straight to the two services that handle them. As long as neither source has a product, nothing
 * is rendered.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Banner, Produto } from '@core/records/produto';
import { AtualizarCarrinhoService } from '@state/cart/carrinho-itens/atualizar-carrinho.service';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { ProdutosIndisponiveisService } from '@state/catalogue/produto/produtos-indisponiveis.service';
import { ProdutosIndisponiveisStore } from '@state/catalogue/produto/produtos-indisponiveis.store';
import { ProdutoZoomDesktopComponent } from './produto-zoom-desktop.component';
import { ProdutoZoomComponent } from './produto-zoom.component';

/** The photos of a product: a page on phones, the content of a modal elsewhere. */
@Component({
  selector: 'orv-produto-zoom-container',
  imports: [ProdutoZoomComponent, ProdutoZoomDesktopComponent],
  template: `
    @if (produtoAtual(); as produto) {
      @if (layoutUtils.isDesktop() || layoutUtils.isTablet()) {
        <orv-produto-zoom-desktop
          [produtoDetalhes]="produto"
          [imagens]="imagensAtuais()"
          [imagemSelecionada]="imagemSelecionada()"
          [isTablet]="layoutUtils.isTabletPortrait()"
          [produtosNoCarrinho]="produtosNoCarrinho() ?? null"
          [aviseMeEnviados]="aviseMeEnviados() ?? {}"
          (changed)="atualizarCarrinhoService.setItemCarrinho($event)"
          (aviseMeClick)="produtosIndisponiveis.sendAviseMeProdutoIndisponivel($event)"
        />
      } @else {
        <orv-produto-zoom [produto]="produto" [imagens]="imagensAtuais()" />
      }
    }
  `,
  providers: [ProdutosIndisponiveisStore, ProdutosIndisponiveisService],
})
export class ProdutoZoomContainerComponent {
  /**
   * currentNavigation holds a value only while a navigation runs, so the state has to be taken
   * here, at creation. Read later it would be gone. Created outside a navigation, the component
   * gets undefined and depends on its inputs.
   */
  private readonly state = inject(Router).currentNavigation()?.extras.state as
    { produto?: Produto; imagens?: Banner[] } | undefined;
  protected readonly layoutUtils = inject(LayoutUtilsService);
  protected readonly atualizarCarrinhoService = inject(AtualizarCarrinhoService);
  /**
   * The service and its store are provided by this component, so each instance has its own pair.
   */
  protected readonly produtosIndisponiveis = inject(ProdutosIndisponiveisService);

  /** Given to the modal; the page has them from the one that opened it. */
  readonly produto = input<Produto>();
  readonly imagens = input<readonly Banner[]>();
  /**
   * Goes to the desktop view alone; the phone view begins with the first photo.
   */
  readonly imagemSelecionada = input<Banner>();

  protected readonly produtoAtual = computed(() => this.produto() ?? this.state?.produto);
  /**
   * An empty list given as input still counts as given: ?? moves on only for null or undefined.
   */
  protected readonly imagensAtuais = computed(() => this.imagens() ?? this.state?.imagens ?? []);
  /**
   * Undefined until the stream emits. The template turns that into null here and into {} for the
   * notices, because the inputs of the desktop view don't take undefined.
   */
  protected readonly produtosNoCarrinho = toSignal(inject(CarrinhoItensFacade).produtosNoCarrinho$);
  protected readonly aviseMeEnviados = toSignal(this.produtosIndisponiveis.aviseMeEnviados$);
}
