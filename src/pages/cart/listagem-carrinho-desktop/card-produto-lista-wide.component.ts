import { Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { ButtonIconRoundedComponent } from '@ui/button/button-icon-rounded.component';
import { ImageComponent } from '@ui/image/image.component';
import { CardProdutoListaComponent } from '@widgets/product-card/card-produto-lista.component';
import { CardProdutoObservacaoComponent } from '@widgets/product-card/card-produto-observacao.component';
import { ProdutoSpinComponent } from '@widgets/spin/produto-spin.component';
import { TagComponent } from '@widgets/tag/tag.component';

/** A line of the cart in a wide window: everything about it in one row. */
@Component({
  selector: 'orv-card-produto-lista-wide',
  imports: [
    ButtonIconRoundedComponent,
    CardProdutoObservacaoComponent,
    ImageComponent,
    ProdutoSpinComponent,
    RouterLink,
    TagComponent,
  ],
  templateUrl: './card-produto-lista-wide.component.html',
  styleUrls: ['./colunas.scss', './card-produto-lista-wide.component.scss'],
})
export class CardProdutoListaWideComponent extends CardProdutoListaComponent {
  /** Of its group: no rule follows it. */
  readonly last = input(false);
  readonly showPrecoUnitario = input(true);

  /** A combo has a note for each of its products. */
  override get observacao(): string | Record<string, string> {
    const combo = this.produto()?.combo;
    if (!combo) return super.observacao;
    return Object.fromEntries(combo.produtos.map((p) => [p.produto_id, p.observacao]));
  }
}
