import { Directive, inject, input, output } from '@angular/core';
import type { ItensDepartamento } from '@state/cart/carrinho/itens-por-departamento';
import { DialogConfig, DialogService } from '@ui/dialog/dialog.service';

/** What both views of an old cart ask before they tell the customer's decision. */
@Directive()
export abstract class CarrinhoAntigoBaseDirective {
  private readonly dialogService = inject(DialogService);

  /** By department. */
  readonly produtos = input<readonly ItensDepartamento[]>([]);
  /** Keeping this cart costs the customer another one. */
  readonly confirmarEscolha = input(true);
  /** The decision is on its way: no other is taken meanwhile. */
  readonly decidido = input(false);

  readonly excluirCarrinhoClick = output();
  readonly manterCarrinhoClick = output();

  async excluirCarrinho() {
    const confirmou = await this.confirmar({
      title: 'Excluir carrinho',
      subTitle: 'Tem certeza que deseja excluir este carrinho?',
      buttonConfirmText: 'Excluir carrinho',
    });
    if (confirmou) this.excluirCarrinhoClick.emit();
  }

  async manterCarrinho() {
    const confirmou =
      !this.confirmarEscolha() ||
      (await this.confirmar({
        title: 'Atenção!',
        subTitle:
          'Ao manter este carrinho, o seu carrinho feito antes de realizar o login será deletado. Tem certeza que deseja manter este carrinho?',
        buttonConfirmText: 'Manter carrinho',
      }));
    if (confirmou) this.manterCarrinhoClick.emit();
  }

  private async confirmar(pergunta: DialogConfig) {
    const resposta = await this.dialogService.perguntar({
      ...pergunta,
      buttonCancelText: 'Cancelar',
      disabled: true,
    });
    return resposta === 'sim';
  }
}
