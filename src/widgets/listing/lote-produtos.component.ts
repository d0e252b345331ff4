import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { Produto } from '@core/records/produto';
import { CampanhaPatrocinadoService } from '@services/store/campanha-patrocinado.service';
import { CardProdutoComponent } from '../product-card/card-produto.component';
import { linhaNoCarrinho } from '../product-card/linha-no-carrinho';
import { ListaProdutosBaseDirective } from './lista-produtos-base.directive';

/**
 * Tiles that stand together in a listing, in the columns that it gives them. A press on one of them has
 * the program look at these only.
 */
@Component({
  selector: 'orv-lote-produtos',
  imports: [CardProdutoComponent],
  template: `
    @for (produto of products(); track trackByIdEQuantidade($index, produto)) {
      <orv-card-produto
        [produto]="produto"
        [produtosNoCarrinho]="noCarrinho(produto)"
        [showUnavailableMessage]="!!aviseMeEnviados()[produto.produto_id]"
        [adsValueParams]="adsValue()"
        (produtoChanged)="produtoChanged.emit($event)"
        (addListClick)="addListClick.emit($event)"
        (aviseMeClick)="aviseMeClick.emit($event)"
        (visible)="visible.emit($event)"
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
export class LoteProdutosComponent extends ListaProdutosBaseDirective {
  protected readonly campanhaPatrocinado = inject(CampanhaPatrocinadoService);
  private readonly doCarrinho = toSignal(this.produtosNoCarrinho$);
  private readonly carrinho = computed(() => this.produtosNoCarrinho() ?? this.doCarrinho());

  protected trackByIdEQuantidade(_index: number, { id, quantidade }: Produto) {
    return `${id}-${quantidade}`;
  }

  /** What the cart holds of one product, so that its change redraws no other tile. */
  protected noCarrinho({ produto_id }: Produto) {
    return linhaNoCarrinho(this.carrinho(), produto_id);
  }
}
