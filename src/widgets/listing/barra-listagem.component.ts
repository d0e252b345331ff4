/*
 * Gives the bar's template the chosen filters, the total and the orderings, and tells the parent
 * what the customer presses. The class keeps no choice of its own: a removed filter or a new order
 * shows only once the parent hands in changed inputs.
 */
import { I18nPluralPipe } from '@angular/common';
import { Component, computed, input, output } from '@angular/core';
import type { OpcaoFiltro } from '@core/records/produto';
import { StripComponent } from '@ui/carousel/strip.component';
import { DropdownButtonDirective } from '@ui/dropdown/dropdown-button.directive';
import { DropdownContentDirective } from '@ui/dropdown/dropdown-content.directive';
import { DropdownItemComponent } from '@ui/dropdown/dropdown-item.component';
import { DropdownDirective } from '@ui/dropdown/dropdown.directive';
import { TabItemComponent } from '@ui/tabs/tab-item.component';

/** Above the products of a wide window: what narrows them, how many they are, and their order. */
@Component({
  selector: 'orv-barra-listagem',
  imports: [
    DropdownButtonDirective,
    DropdownContentDirective,
    DropdownDirective,
    DropdownItemComponent,
    I18nPluralPipe,
    StripComponent,
    TabItemComponent,
  ],
  templateUrl: './barra-listagem.component.html',
  styleUrl: './barra-listagem.component.scss',
})
export class BarraListagemComponent {
  readonly selectedFilters = input<readonly OpcaoFiltro[]>([]);
  /**
   * Undefined until a total is given, which is not the same as 0, shown as 'Sem produtos'.
   */
  readonly total = input<number>();
  readonly orderingOptions = input<readonly OpcaoFiltro[]>([]);

  /** Of one choice, or of all. */
  readonly filterRemove = output<OpcaoFiltro | undefined>();
  readonly orderingClick = output<OpcaoFiltro>();

  /**
   * The first checked option counts, and without one the result is undefined.
   */
  protected readonly selectedOrderingOption = computed(() =>
    this.orderingOptions().find(({ checked }) => checked),
  );
  /**
   * An exact match goes before `other`, and # gives way to the number: 12 becomes '12 Produtos'.
   * Without `other` the pipe would throw for such a count.
   */
  protected readonly produtosMessageMap = {
    '=0': 'Sem produtos',
    '=1': '1 Produto',
    other: '# Produtos',
  };
}
