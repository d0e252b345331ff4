import { Component, computed, input, linkedSignal, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { FilterType } from '@core/enums';
import type { Filtro } from '@core/records/produto';
import {
  comNovasEscolhas,
  filtrosDoTipo,
  secoesDoDepartamento,
  substituir,
} from '@state/catalogue/filtro/filtros';
import { debounceTime, Subject } from 'rxjs';
import { FiltroDesktopItemComponent } from './filtro-desktop-item.component';

/** Time of rest after which the page hears of the choices. */
const REST = 500;

/** The filters beside a listing. Choices made in quick succession are told once. */
@Component({
  selector: 'orv-filtro-desktop',
  imports: [FiltroDesktopItemComponent],
  template: `
    @for (filtro of filtros().agora; track filtro.name) {
      @if (filtro.options.length) {
        <orv-filtro-desktop-item
          [filterItem]="filtro"
          [qtdMaxVisibleItens]="qtdMaxVisibleItens()"
          (filterItemChange)="choose($event)"
        />
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }
    orv-filtro-desktop-item + orv-filtro-desktop-item {
      margin-top: var(--space-4);
      padding-top: var(--space-4);
      border-top: 1px solid var(--orv-component-divider-color-background);
    }
  `,
})
export class FiltroDesktopComponent {
  readonly filters = input<readonly Filtro[]>([]);
  /** Filters of other types are not shown. */
  readonly filterType = input<FilterType | ''>('');
  /** How many options of a filter are shown before it is opened. */
  readonly qtdMaxVisibleItens = input(5);

  readonly filtersChange = output<readonly Filtro[]>();

  private readonly filtersChangeDebouncer = new Subject<void>();
  private isAhead = false;
  private readonly recebidos = computed(() =>
    secoesDoDepartamento(filtrosDoTipo(this.filters(), this.filterType())),
  );
  /** `antes` as the page knows them, `agora` as the customer has them: ahead by the newest choices. */
  protected readonly filtros = linkedSignal<
    readonly Filtro[],
    { antes: readonly Filtro[]; agora: readonly Filtro[] }
  >({
    source: this.recebidos,
    computation: (antes, previous) => ({
      antes,
      agora: previous
        ? secoesDoDepartamento(comNovasEscolhas(antes, previous.value.antes, previous.value.agora))
        : antes,
    }),
  });

  constructor() {
    this.filtersChangeDebouncer
      .pipe(debounceTime(REST), takeUntilDestroyed())
      .subscribe(() => this.tellChoices());
  }

  protected choose(filtro: Filtro) {
    this.filtros.update(({ antes, agora }) => ({
      antes,
      agora: secoesDoDepartamento(substituir(agora, [filtro])),
    }));
    this.isAhead = true;
    this.filtersChangeDebouncer.next();
  }

  /** At once, where another choice depends on the newest ones. */
  tellChoices() {
    if (!this.isAhead) return;
    this.isAhead = false;
    const { agora } = this.filtros();
    this.filtros.set({ antes: agora, agora });
    this.filtersChange.emit(agora);
  }
}
