import { inject, Service } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import type { CentroDistribuicao } from '@core/records/filial';
import { Store } from '@ngrx/store';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { SelecaoCdSelectors } from '@state/cart/selecao-cd/selecao-cd.selectors';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { combineLatest, filter, firstValueFrom, map, startWith } from 'rxjs';
import { TipoEntregaFacade } from './tipo-entrega.facade';

/** Follows links that name the centre where the purchase is picked up (`?cd=7`). */
@Service()
export class MigrarCdService {
  private readonly store = inject(Store);
  private readonly router = inject(Router);
  private readonly cdFacade = inject(CdFacade);
  private readonly carrinhoFacade = inject(CarrinhoFacade);
  private readonly compraEmProcessoFacade = inject(CompraEmProcessoFacade);
  private readonly tipoEntregaFacade = inject(TipoEntregaFacade);
  private readonly dialogService = inject(DialogService);

  /** To be called once; begins with the address on screen, and goes on as long as the program runs. */
  selecionarCdViaParametro() {
    this.router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd),
        map(({ urlAfterRedirects }) => urlAfterRedirects),
        startWith(this.router.url),
      )
      .subscribe((url) => {
        if (url.includes('?cd=')) void this.selecionar(this.router.parseUrl(url).queryParams['cd']);
      });
  }

  private async selecionar(cdId: string) {
    const [cds, cdAtual] = await firstValueFrom(
      combineLatest([
        this.cdFacade.todosCds$.pipe(filter((lista) => lista.length > 0)),
        this.cdFacade.cd$,
      ]),
    );
    const novoCd = cds.find(({ id }) => String(id) === cdId);
    if (cdId && !novoCd) {
      await this.avisar(
        'A Loja está inativa, alteração não permitida. Você permanecerá na Loja Atual.',
      );
    }
    await this.limparParametro();
    if (novoCd && novoCd.id !== cdAtual.id && (await this.podeMigrar(novoCd))) {
      await this.migrarParaNovoCd(cdAtual, novoCd);
    }
  }

  /** A cart or a purchase that would change is the customer's to decide about. */
  private async podeMigrar({ limite_itens_carrinho: limite }: CentroDistribuicao) {
    await this.carrinhoConhecido();
    const quantidade = await firstValueFrom(this.carrinhoFacade.qtdItensCarrinho$);
    const compra = await firstValueFrom(this.compraEmProcessoFacade.compraEmProcesso$);
    if (limite && quantidade > limite) {
      await this.avisar(
        `Essa modalidade escolhida possui um limite de ${limite} itens. Favor alterar a quantidade de itens em seu carrinho ou escolher outra modalidade.`,
      );
      return false;
    }
    if (!quantidade && !compra) return true;
    const resposta = await this.dialogService.perguntar({
      title: 'Atenção',
      subTitle:
        'A confirmação desta alteração pode acarretar em alterações nos preços dos produtos e na disponibilidade dos mesmos. Deseja continuar?',
      buttonConfirmText: 'Sim',
      buttonCancelText: 'Cancelar',
    });
    return resposta === 'sim';
  }

  /** A link may be what opens the shop: then the cart is still being read. */
  private carrinhoConhecido() {
    return firstValueFrom(
      combineLatest([
        this.store.select(SelecaoCdSelectors.getPorta),
        this.carrinhoFacade.loading$,
        this.compraEmProcessoFacade.isLoaded$,
      ]).pipe(filter(([porta, lendo, compraLida]) => porta !== null && !lendo && compraLida)),
    );
  }

  /** The confirmation lets the purchase go on at the new centre. */
  private async migrarParaNovoCd(cdAtual: CentroDistribuicao, novoCd: CentroDistribuicao) {
    this.tipoEntregaFacade.setFormaEntrega(false);
    const mudou = await this.cdFacade.migrarCentroDistribuicao(cdAtual.id, novoCd);
    if (mudou) this.cdFacade.confirmarCd();
  }

  private avisar(subTitle: string) {
    return this.dialogService.perguntar({
      title: 'Atenção',
      subTitle,
      buttonConfirmText: 'Ok, entendi!',
    });
  }

  /** Neither a reload nor the way back may follow the link again. */
  private limparParametro() {
    return this.router.navigate([], {
      queryParams: { cd: null },
      queryParamsHandling: 'merge',
      replaceUrl: true,
    });
  }
}
