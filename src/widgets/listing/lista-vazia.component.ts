/*
 * Fills the place of an empty listing from the state of the ListaProdutosBaseDirective it is
 * injected with. If that list supplies a template through vazio, the template is shown; otherwise
 * image and text go to the standard empty state. Below either one, a narrow window with chosen
 * options gets a button. Its press sends a new set of filters out through the list's own
 * filtersChange, so this component keeps no filters of its own.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { isTodos, opcoesEscolhidas } from '@core/format/filtros';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { marcar } from '@state/catalogue/filtro/filtros';
import { ButtonComponent } from '@ui/button/button.component';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ListaProdutosBaseDirective } from './lista-produtos-base.directive';

/** Stands where a listing has no products, with a way back if its filters have emptied it. */
@Component({
  selector: 'orv-lista-vazia',
  imports: [ButtonComponent, EmptyComponent, NgTemplateOutlet],
  template: `
    @if (lista.vazio(); as vazio) {
      <ng-container [ngTemplateOutlet]="vazio" />
    } @else {
      <orv-empty [image]="image()" [text]="text()" />
    }
    @if (isFiltrada()) {
      <orv-button type="outline" (btnClick)="limparFiltros()">Limpar filtros</orv-button>
    }
  `,
  styles: `
    :host {
      flex: 1;
      display: flex;
      flex-direction: column;
      min-height: 45vh;
    }
    orv-button {
      align-self: center;
      width: auto;
      margin-bottom: var(--space-5);
    }
  `,
})
export class ListaVaziaComponent {
  private readonly layoutUtils = inject(LayoutUtilsService);
  protected readonly lista = inject(ListaProdutosBaseDirective);

  /**
   * Required even where the list brings its own template, though only the standard empty state
   * shows it and the text.
   */
  readonly image = input.required<string>();
  readonly text = input.required<string>();

  /** In a wide window the choices stand above the list, and are taken back there. */
  protected readonly isFiltrada = computed(
    () => !this.layoutUtils.isDesktop() && opcoesEscolhidas(this.lista.filters()).length > 0,
  );

  protected limparFiltros() {
    // Only emits: the button goes once the list's filters come back without chosen options.
    this.lista.filtersChange.emit(marcar(this.lista.filters(), isTodos));
  }
}
