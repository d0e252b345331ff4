import { inject, Service } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { texto } from '@core/html/texto';
import { Store } from '@ngrx/store';
import { DialogConfig, DialogService } from '@ui/dialog/dialog.service';
import { filter, firstValueFrom } from 'rxjs';
import { CarrinhoActions } from './carrinho.actions';
import { CarrinhoFacade } from './carrinho.facade';
import { CarrinhoSelectors } from './carrinho.selectors';

/** The page where the customer sees the lines of the other cart and decides. */
export const CARRINHO_ANTIGO = '/carrinho-antigo';

/** Asks which of two carts the customer wants to keep. */
@Service()
export class ManterCarrinhoService {
  private readonly store = inject(Store);
  private readonly carrinhoFacade = inject(CarrinhoFacade);
  private readonly dialogService = inject(DialogService);
  private readonly router = inject(Router);
  private readonly destino = this.store.selectSignal(CarrinhoSelectors.getDestino);

  /** The question about a cart at another centre is on screen. */
  isDialogOpen = false;

  /** The customer had a cart before the login. */
  async openDialogManterCarrinho(bebidasRemovidas: boolean) {
    const verItens = await this.escolher({
      title: 'Atenção',
      subTitle:
        'Identificamos que já havia um carrinho com alguns produtos. Deseja ver os itens do carrinho antigo ou excluí-lo?',
      buttonConfirmText: 'Ver itens do carrinho antigo',
      buttonCancelText: 'Excluir',
    });
    if (verItens) void this.verCarrinhoAntigo();
    else this.carrinhoFacade.manterCarrinhoAnonimo();
    if (bebidasRemovidas) await this.openDialogProdutos18MaisRemovidos();
  }

  async openDialogProdutos18MaisRemovidos() {
    await this.dialogService.perguntar({
      title: 'Atenção',
      subTitle: 'Devido sua idade as bebidas alcoólicas foram removidas do carrinho.',
      buttonConfirmText: 'Ok, entendi',
    });
  }

  async openDialogManterCarrinhoDeOutroCD() {
    if (this.isDialogOpen) return;
    this.isDialogOpen = true;
    const verItens = await this.escolher({
      title: 'Atenção',
      subTitle: 'Você possui carrinho ativo em outra loja. Deseja manter seu último carrinho? ',
      buttonConfirmText: 'Ver itens do carrinho',
      buttonCancelText: 'Excluir carrinho',
    });
    this.isDialogOpen = false;
    if (verItens) return this.verCarrinhoAntigo();
    const carrinho = await firstValueFrom(this.carrinhoFacade.carrinhoEmOutroCD$);
    if (carrinho) this.carrinhoFacade.removerCarrinho(carrinho.carrinho_id);
  }

  async openDialogManterCompraEmProcesso() {
    const manterCompra = await this.escolher({
      title: 'Compra não finalizada',
      subTitle: 'Você possui uma outra compra em processo, deseja continuar ou cancelar ela?',
      buttonConfirmText: 'Manter compra em processo',
      buttonCancelText: 'Cancelar compra em processo',
    });
    if (manterCompra) this.carrinhoFacade.manterCarrinhoCliente();
    else this.carrinhoFacade.manterCarrinhoAnonimo();
  }

  /** `mensagem` is the back end's and names what has left the cart. */
  async openDialogItensDesativadosRemovidos(mensagem: string) {
    await this.dialogService.perguntar({
      title: mensagem.includes('O produto')
        ? 'Um item foi removido do seu carrinho!'
        : 'Alguns itens foram removidos do carrinho!',
      subTitle: texto`${mensagem}`,
      buttonConfirmText: 'Ok',
    });
  }

  /** The customer has decided, and goes on where the login was to lead. */
  seguir() {
    const destino = this.destino();
    const replaceUrl = !!destino || this.router.url.startsWith(CARRINHO_ANTIGO);
    return this.router.navigateByUrl(destino ?? '/home', { replaceUrl });
  }

  /** Whoever leaves the page without a decision goes on with the cart that the back end gives. */
  private async verCarrinhoAntigo() {
    // A step aside on the way from the login: nobody comes back to where it was taken.
    await this.router.navigateByUrl(CARRINHO_ANTIGO, { replaceUrl: !!this.destino() });
    await firstValueFrom(
      this.router.events.pipe(filter((event) => event instanceof NavigationEnd)),
    );
    this.store.dispatch(CarrinhoActions.conciliado());
  }

  /** Which cart stays must be answered. Any other question is left to the customer first. */
  private async escolher(pergunta: DialogConfig): Promise<boolean> {
    while (this.dialogService.isOpened()) {
      await firstValueFrom(this.dialogService.closeClick, { defaultValue: undefined });
    }
    const resposta = await this.dialogService.perguntar(
      { ...pergunta, disabled: true },
      { esperarSair: true },
    );
    return resposta === 'sim';
  }
}
