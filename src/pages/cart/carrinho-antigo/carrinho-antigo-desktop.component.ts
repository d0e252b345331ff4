/*
 * The desktop view of the old cart: it adds the centre's name, a flat list of lines and their
 * total to what the base directive asks and emits. Providing itself under the base class lets the
 * nested choice buttons inject this very instance and call its methods.
 */
import { Component, computed, input } from '@angular/core';
import { formatReais } from '@core/format/text';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';
import { CabecalhoCheckoutComponent } from '@widgets/checkout/cabecalho-checkout.component';
import { ListagemCarrinhoDesktopComponent } from '../listagem-carrinho-desktop/listagem-carrinho-desktop.component';
import { CarrinhoAntigoBaseDirective } from './carrinho-antigo-base.directive';
import { EscolhaCarrinhoComponent } from './escolha-carrinho.component';

@Component({
  selector: 'orv-carrinho-antigo-desktop',
  imports: [
    CabecalhoCheckoutComponent,
    CardBasicoComponent,
    EscolhaCarrinhoComponent,
    ListagemCarrinhoDesktopComponent,
  ],
  templateUrl: './carrinho-antigo-desktop.component.html',
  styleUrl: './carrinho-antigo-desktop.component.scss',
  providers: [
    { provide: CarrinhoAntigoBaseDirective, useExisting: CarrinhoAntigoDesktopComponent },
  ],
})
export class CarrinhoAntigoDesktopComponent extends CarrinhoAntigoBaseDirective {
  /** The centre that the old cart belongs to. */
  readonly cdNome = input<string | null>('');

  protected readonly formatReais = formatReais;
  /**
   * Joins the departments' products into one list, in their order.
   */
  protected readonly carrinho = computed(() => ({
    itens: this.produtos().flatMap(({ produtos }) => produtos),
  }));
  /**
   * Price times quantity, summed from 0: two at 10 and one at 5.50 give 25.50, and an empty cart
   * gives 0.
   */
  protected readonly totalValorCarrinho = computed(() =>
    this.carrinho().itens.reduce((total, { preco, quantidade }) => total + preco * quantidade, 0),
  );
}
