import { Component, computed, input, linkedSignal, output } from '@angular/core';
import { FilterType } from '@core/enums';
import { isTodos } from '@core/format/filtros';
import type { Filtro, OpcaoFiltro } from '@core/records/produto';
import { filtroOptionIsHidden, getFormatedTags, marcar } from '@state/catalogue/filtro/filtros';
import { ButtonComponent } from '@ui/button/button.component';
import { StripComponent } from '@ui/carousel/strip.component';
import { CheckboxPillComponent } from '@ui/checkbox/checkbox-pill.component';
import { RadioGroupComponent } from '@ui/radio/radio-group.component';
import { RadioPillComponent } from '@ui/radio/radio-pill.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { TabItemComponent } from '@ui/tabs/tab-item.component';

const isInternal = ({ type }: Filtro) => type === FilterType.INTERNAL;

/** All filters of a listing on one screen. Nothing is applied before the button at its end. */
@Component({
  selector: 'orv-filtro',
  imports: [
    ButtonComponent,
    CheckboxPillComponent,
    RadioGroupComponent,
    RadioPillComponent,
    ScreenTitleComponent,
    StripComponent,
    TabItemComponent,
  ],
  templateUrl: './filtro.component.html',
  styleUrl: './filtro.component.scss',
})
export class FiltroComponent {
  readonly filters = input<readonly Filtro[]>([]);

  readonly clear = output();
  /** All filters as the customer has left them. */
  readonly confirm = output<readonly Filtro[]>();
  readonly closeFilter = output();

  /** Ahead of the page by what the customer has changed. */
  protected readonly editados = linkedSignal(() => this.filters());
  private readonly internalFilters = computed(() => this.editados().filter(isInternal));
  protected readonly grupos = computed(() =>
    this.internalFilters().flatMap((f) => this.agrupar(f)),
  );
  protected readonly escolhas = computed(() =>
    this.internalFilters().flatMap((filtro) =>
      filtro.options
        .filter((opcao) => opcao.checked && !isTodos(opcao))
        .map((opcao) => ({ filtro, opcao })),
    ),
  );

  protected check(mudada: OpcaoFiltro, checked: boolean) {
    this.marcar((opcao) => (opcao === mudada ? checked : opcao.checked));
  }

  protected choose(filtro: Filtro, value: unknown) {
    this.marcar((opcao, de) => (de === filtro ? opcao.value === value : opcao.checked));
  }

  /** Where there is one choice, all others take its place. */
  protected tirar({ filtro, opcao }: { filtro: Filtro; opcao: OpcaoFiltro }) {
    this.marcar((outra, de) =>
      de === filtro && !filtro.multiple ? isTodos(outra) : outra !== opcao && outra.checked,
    );
  }

  protected getLabel({ label, count }: OpcaoFiltro) {
    return count ? `${label} (${count})` : label;
  }

  private marcar(isChecked: Parameters<typeof marcar>[1]) {
    this.editados.update((filtros) => marcar(filtros, isChecked));
  }

  /** The options of tags stand under the captions that they bring. */
  private agrupar(filtro: Filtro) {
    // What is hidden follows from the choices on arrival: nothing moves while one chooses.
    const context = { filterName: filtro.name, filters: this.filters() };
    const options = filtro.options.filter((opcao) => !filtroOptionIsHidden(opcao, context));
    const isTag = filtro.name === 'tag';
    const formatedTags = isTag ? getFormatedTags(options) : [''];
    return formatedTags
      .map((caption) => ({
        filtro,
        caption: caption || (isTag ? '' : filtro.label),
        isMultiple: isTag || filtro.multiple,
        options: isTag ? options.filter(({ tipo }) => (tipo ?? '') === caption) : options,
      }))
      .filter((grupo) => grupo.options.length > 0);
  }
}
