import { Component, inject } from '@angular/core';
import { ButtonComponent } from '@ui/button/button.component';
import { CarrinhoAntigoBaseDirective } from './carrinho-antigo-base.directive';

/** The buttons of both views of an old cart, placed by the element around them. */
@Component({
  selector: 'orv-escolha-carrinho',
  imports: [ButtonComponent],
  template: `
    <orv-button type="outline" [disabled]="view.decidido()" (btnClick)="view.excluirCarrinho()">
      Excluir Carrinho
    </orv-button>
    <orv-button [disabled]="view.decidido()" (btnClick)="view.manterCarrinho()">
      Manter Carrinho
    </orv-button>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class EscolhaCarrinhoComponent {
  protected readonly view = inject(CarrinhoAntigoBaseDirective);
}
