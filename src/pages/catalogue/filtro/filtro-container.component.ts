/*
 * Connects the filter form to the filters of the active listing. The filters come from the facade
 * into a local signal, the form edits its own copy of them, and confirming sends the result back
 * through the facade before the screen closes. Clearing changes the local signal alone, so closing
 * afterwards leaves the listing untouched.
 */
import { Component, inject, input, linkedSignal, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FilterType, RouterTransition } from '@core/enums';
import { isOrdenacao, isTodos } from '@core/format/filtros';
import { StepBackService } from '@core/navigation/step-back.service';
import type { Filtro } from '@core/records/produto';
import { FiltroFacade } from '@state/catalogue/filtro/filtro.facade';
import { A_Z, marcar } from '@state/catalogue/filtro/filtros';
import { DialogService } from '@ui/dialog/dialog.service';
import { FiltroComponent } from './filtro.component';

/** Changes the filters of the listing that opened it, as a page above it or in a modal. */
@Component({
  selector: 'orv-filtro-container',
  imports: [FiltroComponent],
  template: `
    <orv-filtro
      [filters]="filtros()"
      (confirm)="confirm($event)"
      (clear)="limparFiltro()"
      (closeFilter)="fecharFiltro()"
    />
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      height: 100%;
    }
  `,
  host: { '[attr.router-transition-type]': 'routerTransition' },
})
export class FiltroContainerComponent {
  private readonly filtroFacade = inject(FiltroFacade);
  private readonly dialogService = inject(DialogService);
  private readonly stepBack = inject(StepBackService);

  /** A page goes back to its listing when it is done. */
  readonly navegacaoConfirma = input(true);

  /** The customer is done, whether anything was applied or not. */
  readonly filtroAplicado = output();

  protected readonly routerTransition = RouterTransition.BackInUp;

  private readonly pagina = toSignal(this.filtroFacade.filtroAtivoPagina$);
  private readonly filtrosDaPagina = toSignal(this.filtroFacade.filtroAtivo$, { initialValue: [] });
  /**
   * A writable copy: clearing may change it without touching the state, and a new list from the
   * facade replaces it.
   */
  protected readonly filtros = linkedSignal<readonly Filtro[]>(this.filtrosDaPagina);

  async limparFiltro() {
    const resposta = await this.dialogService.perguntar({
      title: 'Limpar filtros aplicados?',
      buttonConfirmText: 'Sim',
      buttonCancelText: 'Não',
    });
    // Any other answer leaves the choices as they are.
    if (resposta === 'sim') this.desmarcarTodosOsFiltros();
  }

  /** Applied only with the rest. */
  desmarcarTodosOsFiltros() {
    // Internal filters fall back to their "all" option, or to no choice where they have none.
    // Filters of other types keep what is checked, as they aren't edited on this screen. The
    // form's own edits start over from the new list.
    this.filtros.update((filtros) =>
      marcar(filtros, (opcao, { type }) =>
        type === FilterType.INTERNAL ? isTodos(opcao) : opcao.checked,
      ),
    );
  }

  confirm(filtros: readonly Filtro[]) {
    const pagina = this.pagina();
    // Without an active page there is nothing to apply to, but the screen closes all the same.
    if (pagina) this.filtroFacade.aplicarFiltro(this.comOrdem(filtros), pagina);
    this.fecharFiltro();
  }

  fecharFiltro() {
    // Emits in both modes; the step back is for the page alone, since in a modal it would leave
    // the page underneath.
    if (this.navegacaoConfirma()) this.stepBack.back();
    this.filtroAplicado.emit();
  }

  /** The products of a brand come by name, unless the customer wants another order. */
  private comOrdem(filtros: readonly Filtro[]): Filtro[] {
    // True when the named filter has a checked option other than the one in menos.
    const isEscolhido = (nome: string, menos = '') =>
      filtros.some(
        ({ name, options }) =>
          name === nome && options.some(({ checked, value }) => checked && value !== menos),
      );
    // An order by name doesn't count as another order, so it is simply set again below.
    if (!isEscolhido('marca') || isEscolhido('orderby', A_Z)) return [...filtros];
    // The old order is removed before the new one is appended, so that there is one order and it
    // stands last: brand 40 alone ends as "marca=40&orderby=produto.descricao:asc" after the
    // department.
    return [
      ...filtros.filter((filtro) => !isOrdenacao(filtro)),
      ...marcar([this.filtroFacade.filtroOrdenacao], ({ value }) => value === A_Z),
    ];
  }
}
