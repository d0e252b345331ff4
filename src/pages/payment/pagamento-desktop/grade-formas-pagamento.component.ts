/*
 * Draws the given payment methods as a scrolling grid of tiles and marks the chosen one. The
 * parent decides which methods appear, while the choice itself is read from and written to
 * OpcoesPagamentoService, so the grid holds no state of its own.
 */
import { Component, inject, input } from '@angular/core';
import type { FormaPagamento } from '@core/records/pagamento';
import { ImageComponent } from '@ui/image/image.component';
import { SelectableCardComponent } from '@ui/selectable-card/selectable-card.component';
import { OpcoesPagamentoService } from '../opcoes/opcoes-pagamento.service';

/** Methods as tiles. A press on the chosen one drops it. */
@Component({
  selector: 'orv-grade-formas-pagamento',
  imports: [ImageComponent, SelectableCardComponent],
  template: `
    <ul>
      @for (forma of formas(); track forma.id) {
        @let isEscolhida = forma.id === opcoes.forma()?.id;
        <li>
          <orv-selectable-card
            [expanded]="true"
            [checked]="isEscolhida"
            [disableAutoToggle]="true"
            (changed)="opcoes.alternarForma(forma)"
          >
            <span title class="forma">
              <orv-image alt="" [imageUrl]="forma.logomarca" />
              {{ forma.descricao }}
              @if (isEscolhida) {
                <i class="icon-check_circle_filled" aria-hidden="true"></i>
              }
            </span>
          </orv-selectable-card>
        </li>
      }
    </ul>
  `,
  styles: `
    /* Two rows and a glimpse of the third. */
    ul {
      display: flex;
      flex-wrap: wrap;
      max-height: 20.5rem;
      margin: calc(-1 * var(--space-2));
      overflow-y: auto;
    }
    .forma {
      display: grid;
      justify-items: center;
      gap: var(--space-2);
      font-size: var(--text-sm);
    }
    orv-image {
      width: 3.5rem;
      height: 2.25rem;
    }
    li {
      position: relative;
    }
    i {
      position: absolute;
      top: var(--space-4);
      right: var(--space-4);
      color: var(--orv-color-secondary-main);
      font-size: 1.25rem;
    }
  `,
})
export class GradeFormasPagamentoComponent {
  /**
   * The mark follows the service's forma, not the press. With method 20 chosen, pressing 20 clears
   * the choice and pressing 21 replaces it, and the tiles are redrawn from the result.
   */
  protected readonly opcoes = inject(OpcoesPagamentoService);

  /**
   * Ids must be unique within the list, since they track the tiles and decide which one is marked.
   */
  readonly formas = input.required<readonly FormaPagamento[]>();
}
