/*
 * Connects the list of collections to the state: the facades' streams go down to the child as
 * inputs, and the child's events come back as a navigation or a new request. The collections are
 * asked for when PageView reports that the page is entered, and the retry event takes the same
 * path. The store and service for unavailable products are provided here, so they live as long as
 * this component.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { bannersDaPagina } from '@state/catalogue/banner/banners-da-pagina';
import { ColecaoFacade } from '@state/catalogue/colecao/colecao.facade';
import { ProdutosIndisponiveisService } from '@state/catalogue/produto/produtos-indisponiveis.service';
import { ProdutosIndisponiveisStore } from '@state/catalogue/produto/produtos-indisponiveis.store';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { AcoesProdutosDirective } from '@widgets/listing/acoes-produtos.directive';
import { ColecoesComponent } from './colecoes.component';

@Component({
  selector: 'orv-colecoes-container',
  imports: [AcoesProdutosDirective, AsyncPipe, ColecoesComponent],
  template: `
    <orv-colecoes
      orvAcoesProdutos
      [carousel]="banners() ?? null"
      [isLoadingBanners]="banners() === undefined"
      [colecoes]="(colecoes$ | async) ?? []"
      [loaded]="!!(loaded$ | async)"
      [falhou]="!!(hasError$ | async)"
      [isMobile]="layoutUtils.isMobile()"
      [aviseMeEnviados]="(aviseMeEnviados$ | async) ?? {}"
      [produtosNoCarrinho]="produtosNoCarrinho$ | async"
      [adsValue]="!!(adsParams$ | async)"
      (showMoreClick)="abrirColecao($event)"
      (repetirClick)="buscar()"
    />
  `,
  providers: [PageView, ProdutosIndisponiveisStore, ProdutosIndisponiveisService],
})
export class ColecoesContainerComponent {
  private readonly router = inject(Router);
  private readonly colecaoFacade = inject(ColecaoFacade);

  protected readonly layoutUtils = inject(LayoutUtilsService);
  /**
   * The template takes undefined to mean that the banners are still loading, and hands the child
   * null in the meantime.
   */
  protected readonly banners = bannersDaPagina('bannersColecoes$', (facade) =>
    facade.getBannersColecoes(),
  );
  /**
   * Until a stream has emitted, the async pipe gives null, which the template turns into an empty
   * list here and into false for the flags.
   */
  protected readonly colecoes$ = this.colecaoFacade.colecoes$;
  protected readonly loaded$ = this.colecaoFacade.loaded$;
  protected readonly hasError$ = this.colecaoFacade.hasError$;
  protected readonly aviseMeEnviados$ = inject(ProdutosIndisponiveisService).aviseMeEnviados$;
  protected readonly produtosNoCarrinho$ = inject(CarrinhoItensFacade).produtosNoCarrinho$;
  protected readonly adsParams$ = inject(ParametrosFacade).adsParams$;

  constructor() {
    inject(PageView).onEnter(() => this.buscar());
  }

  protected buscar() {
    this.colecaoFacade.getColecoes();
  }

  /**
   * The id and slug arrive already joined: "7/verao" leads to "/colecoes/7/verao".
   */
  protected abrirColecao(endereco: string) {
    void this.router.navigateByUrl(`/colecoes/${endereco}`);
  }
}
