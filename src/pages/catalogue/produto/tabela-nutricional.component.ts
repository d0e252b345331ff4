/*
 * Shows the portion at once and the nutrient table behind a button. The rows come from
 * linhasNutricionais and are derived from the input, while a local signal holds whether the table
 * is open. The folded table stays in the document and is made inert, so that keyboard and screen
 * reader skip it.
 */
import { Component, computed, input, signal } from '@angular/core';
import type { TabelaNutricional } from '@core/records/produto';
import { ButtonComponent } from '@ui/button/button.component';
import { linhasNutricionais } from './tabela-nutricional';

/** The nutrition facts of a food; a button unfolds them. */
@Component({
  selector: 'orv-tabela-nutricional',
  imports: [ButtonComponent],
  template: `
    @let tabela = tabelaNutricional();
    <h2>Tabela Nutricional</h2>
    <p>
      Informação nutricional para uma porção de {{ tabela.porcao }}
      {{ (tabela.unidade || '').toLowerCase() }}
    </p>
    <div class="fold" [class.open]="expanded()" [inert]="!expanded()">
      <div>
        <table>
          <thead>
            <tr>
              <th scope="col">Item</th>
              <th scope="col">Quantidade por porção</th>
              <th scope="col">{{ isDesktop() ? '%VD(*)' : 'Valores Diários' }}</th>
            </tr>
          </thead>
          <tbody>
            @for (linha of linhas(); track linha.item) {
              <tr>
                <th scope="row">{{ linha.item }}</th>
                <td>{{ linha.quantidade }}</td>
                <td>{{ linha.valorDiario }}</td>
              </tr>
            }
          </tbody>
        </table>
        @if (isDesktop()) {
          <p>BCAA(Valina, Leucina e Isoleucina)</p>
          <p class="note">
            % Valores Diários com base em uma dieta de 2000kcal ou 8400KJ. Seus valores diários
            podem ser maiores ou menores dependendo de suas necessidades energéticas. **VDD não
            estabelecido
          </p>
        } @else {
          <p>(**) Valor diário não estabelecido</p>
        }
      </div>
    </div>
    <orv-button type="outline" size="small" [ariaExpanded]="expanded()" (btnClick)="toggle()">
      {{ expanded() ? 'Esconder' : 'Ver' }} detalhes
    </orv-button>
  `,
  styleUrl: './tabela-nutricional.component.scss',
  host: { '[class.desktop]': 'isDesktop()' },
})
export class TabelaNutricionalComponent {
  readonly tabelaNutricional = input.required<TabelaNutricional>();
  /**
   * Chooses the heading of the last column and the footnotes, besides the host's class.
   */
  readonly isDesktop = input(false);

  /**
   * Starts folded; fold, inert, button text and ariaExpanded all read this one signal and so
   * cannot disagree.
   */
  protected readonly expanded = signal(false);
  /**
   * Computed again when the table changes, not when it is folded or unfolded. Rows are tracked by
   * item, so their names must differ.
   */
  protected readonly linhas = computed(() => linhasNutricionais(this.tabelaNutricional()));

  protected toggle() {
    this.expanded.update((expanded) => !expanded);
  }
}
