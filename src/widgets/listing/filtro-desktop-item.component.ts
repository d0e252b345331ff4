/*
 * Turns one filter into captioned groups of options for the template and answers each choice with
 * a changed filter. The filter that came in is not altered here: `check` and `choose` both go
 * through `mark`, and the new state shows once the parent hands it back. Only `expanded` is kept
 * in the component.
 */
import { Component, computed, input, output, signal } from '@angular/core';
import type { Filtro, OpcaoFiltro } from '@core/records/produto';
import { getFormatedTags, marcar } from '@state/catalogue/filtro/filtros';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { RadioGroupComponent } from '@ui/radio/radio-group.component';
import { RadioListItemComponent } from './radio-list-item.component';

/** One filter of the side panel. A long one shows its first options until it is opened. */
@Component({
  selector: 'orv-filtro-desktop-item',
  imports: [CheckboxComponent, RadioGroupComponent, RadioListItemComponent],
  templateUrl: './filtro-desktop-item.component.html',
  styleUrl: './filtro-desktop-item.component.scss',
})
export class FiltroDesktopItemComponent {
  readonly filterItem = input.required<Filtro>();
  readonly qtdMaxVisibleItens = input(5);

  readonly filterItemChange = output<Filtro>();

  readonly expanded = signal(false);

  /** The options of tags stand under the captions that they bring. */
  protected readonly isTag = computed(() => this.filterItem().name === 'tag');
  protected readonly getVisibleOptions = computed(() =>
    this.filterItem().options.filter(({ hidden }) => !hidden),
  );
  protected readonly getFilterOptions = computed(() => {
    // Sorting works in place, so it gets a copy: `getVisibleOptions` is cached, and the groups of
    // tags read it in its given order.
    const options = [...this.getVisibleOptions()].sort(byValue);
    return this.expanded() ? options : options.slice(0, this.qtdMaxVisibleItens());
  });
  protected readonly groups = computed(() => {
    if (!this.isTag()) {
      return [{ caption: this.filterItem().label, options: this.getFilterOptions() }];
    }
    // Tags take all visible options, so neither the limit nor `expanded` applies to them.
    const options = this.getVisibleOptions();
    return getFormatedTags(options).map((caption) => ({
      caption,
      options: options.filter(({ tipo }) => (tipo ?? '') === caption),
    }));
  });

  toggleExpanded() {
    this.expanded.update((expanded) => !expanded);
  }

  protected getFilterOptionLabel({ label, count }: OpcaoFiltro) {
    // A count of 0 or none leaves the bare label; 3 gives 'label (3)'.
    return count ? `${label} (${count})` : label;
  }

  protected check(changed: OpcaoFiltro, checked: boolean) {
    // Compares by identity: a copy of the option would match nothing and the choice would be lost.
    this.mark((option) => (option === changed ? checked : option.checked));
  }

  protected choose(value: unknown) {
    // Marks by value, which clears the option chosen before.
    this.mark((option) => option.value === value);
  }

  private mark(isChecked: (option: OpcaoFiltro) => boolean) {
    this.filterItemChange.emit(marcar([this.filterItem()], isChecked)[0]);
  }
}

function byValue({ value: a }: OpcaoFiltro, { value: b }: OpcaoFiltro) {
  // Zero keeps options of equal value in their given order, as the sort is stable. Text compares
  // by character code, so '10' stands before '9'.
  if (a === b || a === null || b === null) return 0;
  return a < b ? -1 : 1;
}
