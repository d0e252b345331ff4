import { inject, Service } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import type { CentroDistribuicao } from '@core/records/filial';
import { Store } from '@ngrx/store';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { LeituraCarrinho } from '@state/cart/carrinho/carrinho.reducer';
import { CarrinhoSelectors } from '@state/cart/carrinho/carrinho.selectors';
import { SelecaoCdSelectors } from '@state/cart/selecao-cd/selecao-cd.selectors';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { SessaoService } from '@state/context/sessao/sessao.service';
import { DialogService } from '@ui/dialog/dialog.service';
import { combineLatest, filter, firstValueFrom, map, startWith } from 'rxjs';
import { MUDANCA_DE_CD } from './mudanca-de-cd';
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
  private readonly sessao = inject(SessaoService);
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
    const cds = await firstValueFrom(
      this.cdFacade.todosCds$.pipe(filter((lista) => lista.length > 0)),
    );
    const [cdAtual, confirmado] = await this.getEscolha();
    const novoCd = cds.find(({ id }) => String(id) === cdId);
    if (cdId && !novoCd) {
      await this.avisar(
        'A Loja está inativa, alteração não permitida. Você permanecerá na Loja Atual.',
      );
    }
    await this.limparParametro();
    if (!novoCd || novoCd.id === cdAtual.id || !(await this.podeMigrar(novoCd))) return;
    const [cd, escolheu] = await this.getEscolha();
    // What the customer has chosen meanwhile stands.
    if (cd.id === cdAtual.id && escolheu === confirmado) await this.migrarParaNovoCd(cd, novoCd);
  }

  private getEscolha() {
    return firstValueFrom(combineLatest([this.cdFacade.cd$, this.cdFacade.cdConfirmado$]));
  }

  /** A cart or a purchase that would change is the customer's to decide about. */
  private async podeMigrar({ limite_itens_carrinho: limite }: CentroDistribuicao) {
    const isLido = await this.lerCarrinho();
    const quantidade = await firstValueFrom(this.carrinhoFacade.qtdItensCarrinho$);
    const compra = await firstValueFrom(this.compraEmProcessoFacade.compraEmProcesso$);
    if (limite && quantidade > limite) {
      await this.avisar(
        `Essa modalidade escolhida possui um limite de ${limite} itens. Favor alterar a quantidade de itens em seu carrinho ou escolher outra modalidade.`,
      );
      return false;
    }
    if (isLido && !quantidade && !compra) return true;
    return (await this.dialogService.perguntar(MUDANCA_DE_CD)) === 'sim';
  }

  /**
   * A link may be what opens the shop: then the cart has yet to be read. False: it could not be.
   * Without a session a visitor has none.
   */
  private async lerCarrinho(): Promise<boolean> {
    const leitura$ = this.store.select(CarrinhoSelectors.getLeitura);
    const temCarrinho = !!this.sessao.getSessaoId();
    const leitura = await firstValueFrom(leitura$);
    if (temCarrinho && leitura === LeituraCarrinho.PENDENTE) this.carrinhoFacade.getCarrinho();
    await firstValueFrom(
      combineLatest([
        this.store.select(SelecaoCdSelectors.getPorta),
        leitura$,
        this.carrinhoFacade.loading$,
        this.compraEmProcessoFacade.isLoaded$,
      ]).pipe(
        filter(
          ([porta, leitura, lendo, compraLida]) =>
            porta !== null &&
            (!temCarrinho || leitura === LeituraCarrinho.LIDO) &&
            !lendo &&
            compraLida,
        ),
      ),
    );
    return !(await firstValueFrom(this.store.select(CarrinhoSelectors.hasError())));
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
