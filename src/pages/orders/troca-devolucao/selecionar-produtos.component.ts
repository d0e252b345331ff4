/*
 * Lists the lines of a purchase and keeps which of them go back. A click on a card or a tick opens
 * a modal for reason and quantity, and the answer is stored in the produtosSelecionados model,
 * from which the cards take their tick and quantity. Missing products or reasons show a skeleton,
 * reasons that failed to load show a message with a retry, and an empty list of either shows the
 * empty state.
 */
import { Component, inject, input, model, output } from '@angular/core';
import type { CompraProduto, MotivoReposicao } from '@core/records/compra';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ModalService } from '@ui/modal/modal.service';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { FalhaComponent } from '@widgets/listing/falha.component';
import {
  CardItemTrocaDevolucaoComponent,
  type EscolhaDaLinha,
} from './card-item-troca-devolucao.component';
import type { Carga } from './carga';
import type { Selecao } from './item-troca-devolucao';
import { SelecionarMotivoComponent } from './selecionar-motivo.component';

/** Which lines of the purchase go back, each with its reason. */
@Component({
  selector: 'orv-selecionar-produtos',
  imports: [CardItemTrocaDevolucaoComponent, EmptyComponent, FalhaComponent, SkeletonDirective],
  template: `
    @let linhas = produtos();
    @let motivos = motivosReposicao();
    @if (motivos === null) {
      <orv-falha texto="Não foi possível carregar os motivos." (repetirClick)="repetir.emit()" />
    } @else if (linhas && motivos && !(linhas.length && motivos.length)) {
      <orv-empty text="Nenhum produto desta compra pode ser trocado ou devolvido." />
    } @else {
      @if (isDesktop()) {
        <h2>Produtos</h2>
      }
      <ul class="produtos" [class.muitos]="linhas && linhas.length > 18">
        <ng-container *orvSkeleton="!linhas || !motivos; height: '5rem'; radius: '1rem'; repeat: 6">
          @for (produto of linhas; track produto.id) {
            @let item = produtosSelecionados().get(produto.id);
            <li>
              <orv-card-item-troca-devolucao
                [isDesktop]="isDesktop()"
                [produtoCompra]="produto"
                [quantidadeSelecionada]="item?.quantidadeSelecionada ?? 0"
                [checked]="!!item"
                [showCheckbox]="!isDesktop()"
                [showDelete]="isDesktop()"
                (cardClick)="openModal(produto)"
                (checkboxValueChange)="checkboxValueChangeHandler($event)"
              />
            </li>
          }
        </ng-container>
      </ul>
    }
  `,
  styleUrl: './produtos.scss',
  host: { '[class.desktop]': 'isDesktop()' },
})
export class SelecionarProdutosComponent {
  private readonly modalService = inject(ModalService);

  readonly isDesktop = input(false);
  readonly isDevolucao = input(false);
  readonly produtos = input<readonly CompraProduto[]>();
  /**
   * undefined means still loading and null means failed; the template tells the two apart, so they
   * must not be merged.
   */
  readonly motivosReposicao = input<Carga<readonly MotivoReposicao[]>>();
  /**
   * Keyed by product id, so a product stands in it once. Signals compare by identity: put a new
   * Map in place at each change, since altering the present one would go unnoticed.
   */
  readonly produtosSelecionados = model<Selecao>(new Map());

  readonly repetir = output();

  protected async openModal(produto: CompraProduto) {
    // An earlier choice goes into the modal, so that editing starts from it instead of from an
    // empty reason and the whole quantity.
    const item = this.produtosSelecionados().get(produto.id);
    const escolha = await this.modalService.perguntar(
      SelecionarMotivoComponent,
      {
        produto,
        motivo: item?.motivo ?? '',
        quantidade: item?.quantidadeSelecionada ?? 0,
        motivosReposicao: this.motivosReposicao(),
        isDesktop: this.isDesktop(),
        isDevolucao: this.isDevolucao(),
      },
      'save',
      { bottom: true, ariaLabel: 'Motivo' },
    );
    // Without an answer the selection stays as it was, also for a line that was already chosen.
    if (!escolha) return;
    const { motivo, quantidade } = escolha;
    // The modal answers with 0 when the spinner falls below 1, which takes the line out.
    if (!quantidade) return this.remover(produto);
    // The update starts from the selection as it is now, not as it was before the wait for the
    // modal. For an id already present, set() replaces the entry and keeps its place.
    this.produtosSelecionados.update((selecao) =>
      new Map(selecao).set(produto.id, {
        produto,
        motivo,
        quantidadeSelecionada: quantidade,
      }),
    );
  }

  protected checkboxValueChangeHandler({ produto, check }: EscolhaDaLinha) {
    // A tick alone chooses nothing: the line enters the selection after the modal's answer.
    // Removing a tick asks nothing and takes effect at once.
    if (check) void this.openModal(produto);
    else this.remover(produto);
  }

  /**
   * For an id that is not in the selection the result is a new Map with the same entries.
   */
  private remover({ id }: CompraProduto) {
    this.produtosSelecionados.update(
      (selecao) => new Map([...selecao].filter(([outro]) => outro !== id)),
    );
  }
}
