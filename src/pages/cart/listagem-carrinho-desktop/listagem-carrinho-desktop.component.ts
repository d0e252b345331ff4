import {
  Component,
  computed,
  ElementRef,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import type { Carrinho } from '@core/records/carrinho';
import { itensPorDepartamento } from '@state/cart/carrinho/itens-por-departamento';
import { ButtonComponent } from '@ui/button/button.component';
import { StripComponent } from '@ui/carousel/strip.component';
import { DialogService } from '@ui/dialog/dialog.service';
import { TabItemComponent } from '@ui/tabs/tab-item.component';
import type { ProdutoChangedEvent } from '@widgets/product-card/produto-changed-event';
import { confirmarLimpeza } from '../limpar-carrinho';
import { CardProdutoListaWideComponent } from './card-produto-lista-wide.component';

/** The lines of a cart in a wide window, with a way to each department. */
@Component({
  selector: 'orv-listagem-carrinho-desktop',
  imports: [ButtonComponent, CardProdutoListaWideComponent, StripComponent, TabItemComponent],
  templateUrl: './listagem-carrinho-desktop.component.html',
  styleUrls: ['./colunas.scss', './listagem-carrinho-desktop.component.scss'],
  // The browser would show the attribute as a tooltip.
  host: { '[attr.title]': 'null' },
})
export class ListagemCarrinhoDesktopComponent {
  private readonly dialogService = inject(DialogService);
  private readonly linhas = viewChild.required<ElementRef<HTMLElement>>('linhas');
  private readonly titulos = viewChild.required<ElementRef<HTMLElement>>('titulos');

  readonly carrinho = input<(Pick<Carrinho, 'itens'> & Partial<Carrinho>) | null>(null);
  readonly title = input('Produtos');
  /** All of them can be taken out at once. */
  readonly limparProdutos = input(true);
  /** Only to be looked at. */
  readonly disabled = input(false);
  readonly showIconDelete = input(true);
  readonly showPrecoUnitario = input(true);

  /** The line's id, once the customer has confirmed the removal. */
  readonly deleteItemClick = output<number>();
  readonly produtoChanged = output<ProdutoChangedEvent>();
  /** The cart's id, once the customer has confirmed. */
  readonly deleteCarrinhoClick = output<number>();

  readonly itensAgrupadosPorDepartamento = computed(() =>
    itensPorDepartamento(this.carrinho()?.itens ?? []),
  );
  readonly selectedIndex = signal(0);

  protected selectedClick(index: number) {
    this.selectedIndex.set(index);
    const linhas = this.linhas().nativeElement;
    const departamento = linhas.querySelector<HTMLElement>(`#departamento_${index}`);
    if (!departamento) return;
    const top = departamento.offsetTop - this.titulos().nativeElement.offsetHeight;
    linhas.scrollTo({ top, behavior: 'smooth' });
  }

  protected async onDeleteCarrinho() {
    const { carrinho_id } = this.carrinho() ?? {};
    if (carrinho_id && (await confirmarLimpeza(this.dialogService, true))) {
      this.deleteCarrinhoClick.emit(carrinho_id);
    }
  }
}
