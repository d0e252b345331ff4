import { Component, inject, input } from '@angular/core';
import type { Produto } from '@core/records/produto';
import { CampanhaPatrocinadoService } from '@services/store/campanha-patrocinado.service';
import { CardProdutoComponent } from '../product-card/card-produto.component';
import { linhaNoCarrinho } from '../product-card/linha-no-carrinho';
import { ListaProdutosBaseDirective } from './lista-produtos-base.directive';

/**
 * Tiles that stand together in a listing, in the columns that it gives them, and tell it what happens
 * to them. A press on one of them has the program look at these only.
 */
@Component({
  selector: 'orv-lote-produtos',
  imports: [CardProdutoComponent],
  template: `
    @for (produto of products(); track produto.id) {
      <orv-card-produto
        [produto]="produto"
        [produtosNoCarrinho]="noCarrinho(produto)"
        [showUnavailableMessage]="!!lista.aviseMeEnviados()[produto.produto_id]"
        [adsValueParams]="lista.adsValue()"
        (produtoChanged)="lista.produtoChanged.emit($event)"
        (addListClick)="lista.addListClick.emit($event)"
        (aviseMeClick)="lista.aviseMeClick.emit($event)"
        (visible)="lista.visible.emit($event)"
        (getClickAds)="campanhaPatrocinado.clique($event)"
      />
    }
  `,
  styles: `
    :host {
      display: grid;
    }
  `,
})
export class LoteProdutosComponent {
  protected readonly lista = inject(ListaProdutosBaseDirective);
  protected readonly campanhaPatrocinado = inject(CampanhaPatrocinadoService);

  readonly products = input.required<readonly Produto[]>();

  /** What the cart holds of one product, so that its change redraws no other tile. */
  protected noCarrinho({ produto_id }: Produto) {
    return linhaNoCarrinho(this.lista.carrinho(), produto_id);
  }
}
