/*
 * Shows the old cart and carries out the customer's choice to keep or discard it.
 * `selecionouOpcao` ties the parts together: a choice sets it, a failed choice or a new entry into
 * view clears it, and the leave guard and the product list read it. The buttons and the guard's
 * dialog end in the same two handlers, which send one command to a facade. Success events from the
 * facades then move the customer on.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import type { ComponentCanDeactivate } from '@state/cart/carrinho/component-can-deactivate.guard';
import { ManterCarrinhoService } from '@state/cart/carrinho/manter-carrinho.service';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import {
  combineLatest,
  filter,
  firstValueFrom,
  map,
  merge,
  Observable,
  switchMap,
  take,
  tap,
} from 'rxjs';
import { CarrinhoAntigoDesktopComponent } from './carrinho-antigo-desktop.component';
import { CarrinhoAntigoComponent } from './carrinho-antigo.component';

/** The customer has two carts and decides which one stays. */
@Component({
  selector: 'orv-carrinho-antigo-container',
  imports: [AsyncPipe, CarrinhoAntigoComponent, CarrinhoAntigoDesktopComponent],
  templateUrl: './carrinho-antigo-container.component.html',
  providers: [PageView],
})
export class CarrinhoAntigoContainerComponent implements ComponentCanDeactivate {
  private readonly carrinhoFacade = inject(CarrinhoFacade);
  private readonly cdFacade = inject(CdFacade);
  private readonly dialogService = inject(DialogService);
  private readonly pageView = inject(PageView);
  private readonly manterCarrinhoService = inject(ManterCarrinhoService);
  protected readonly layoutUtils = inject(LayoutUtilsService);

  /** A decision is on its way: the page may be left. */
  protected readonly selecionouOpcao = signal(false);

  /**
   * Starts over whenever the page comes into view. The flag is cleared before the lines are
   * subscribed to, otherwise `produtos` would drop a list that arrives at once. Each subscriber
   * runs this pipe for itself.
   */
  private readonly itens$ = this.pageView.isInView$.pipe(
    filter(Boolean),
    tap(() => this.selecionouOpcao.set(false)),
    switchMap(() => this.carrinhoFacade.itensCarrinhoAntigo$),
  );
  /** As they were at the decision: nothing disappears while the page is being left. */
  protected readonly produtos = toSignal(this.itens$.pipe(filter(() => !this.selecionouOpcao())), {
    initialValue: [],
  });
  /** A cart at another centre takes nothing from the cart in use. */
  protected readonly confirmarEscolha = toSignal(
    this.carrinhoFacade.carrinhoEmOutroCD$.pipe(map((carrinho) => !carrinho)),
    { initialValue: true },
  );
  /** The centre of the cart that is shown. */
  protected readonly cdNome$ = combineLatest([
    this.cdFacade.cd$,
    this.cdFacade.todosCds$,
    this.carrinhoFacade.carrinhoEmOutroCD$,
  ]).pipe(
    map(
      ([atual, cds, outro]) => cds.find(({ id }) => id === outro?.centro_distribuicao_id) ?? atual,
    ),
    map(({ nome_site }) => nome_site),
  );

  constructor() {
    // A failed choice makes the decision due again, so the guard asks once more.
    this.carrinhoFacade.escolhaFalhou$
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.selecionouOpcao.set(false));
    // Opened by its address, the page has no cart to decide about.
    const semCarrinho$ = this.itens$.pipe(
      take(1),
      filter((grupos) => !grupos.length),
    );
    // Three events lead onward: the first list was empty, an item was removed, or the centre was
    // switched. The facades can report the last two while this page is out of view, and then it
    // must not navigate. `take(1)` above limits the empty case to the first list after opening.
    merge(
      semCarrinho$,
      this.carrinhoFacade.removeItemSuccess$,
      this.cdFacade.setCentroDistribuicaoDoCarrinhoSuccess$,
    )
      .pipe(
        filter(() => this.pageView.isInView()),
        takeUntilDestroyed(),
      )
      .subscribe(() => void this.manterCarrinhoService.seguir());
  }

  /**
   * Answers once with what is known now. A refusal opens the dialog but does not wait for it: the
   * customer stays, and the answer starts its own command.
   */
  canDeactivate(): Observable<boolean> {
    return this.carrinhoFacade.itensCarrinhoAntigo$.pipe(
      take(1),
      map((grupos) => {
        const podeSair = this.selecionouOpcao() || !grupos.length;
        if (!podeSair) void this.pedirDecisao();
        return podeSair;
      }),
    );
  }

  protected async onClickManterCarrinho() {
    // Set before the await, so that leaving is already allowed and the list is frozen when the
    // command goes out.
    this.selecionouOpcao.set(true);
    const carrinho = await firstValueFrom(this.carrinhoFacade.carrinhoEmOutroCD$);
    // A cart at another centre is kept by moving to that centre: cart 7 at centre 13 sends 13.
    // With no such cart, `manterCarrinhoCliente` is sent.
    const cdId = carrinho?.centro_distribuicao_id;
    if (cdId) this.cdFacade.setCentroDistribuicaoDoCarrinho(cdId);
    else this.carrinhoFacade.manterCarrinhoCliente();
  }

  protected async onClickExcluirCarrinho() {
    this.selecionouOpcao.set(true);
    const carrinho = await firstValueFrom(this.carrinhoFacade.carrinhoEmOutroCD$);
    // A cart at another centre is removed by its own id; otherwise discarding the old cart means
    // keeping the anonymous one.
    if (carrinho) this.carrinhoFacade.removerCarrinho(carrinho.carrinho_id);
    else this.carrinhoFacade.manterCarrinhoAnonimo();
  }

  private async pedirDecisao() {
    const resposta = await this.dialogService.perguntar({
      title: 'Você precisa decidir sobre seu carrinho',
      subTitle:
        'Identificamos que já havia um carrinho com alguns produtos. Você deseja manter ou excluir o carrinho?',
      buttonConfirmText: 'Manter carrinho',
      buttonCancelText: 'Excluir carrinho',
    });
    // "sim" is the confirm button (keep) and "nao" the cancel button (discard). Closing the dialog
    // matches neither, so nothing is sent and the decision stays due.
    if (resposta === 'sim') await this.onClickManterCarrinho();
    if (resposta === 'nao') await this.onClickExcluirCarrinho();
  }
}
