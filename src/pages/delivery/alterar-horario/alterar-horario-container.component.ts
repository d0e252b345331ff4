/*
 * Connects the list of slots to the delivery facade: the selected type and slot flow down, and a
 * picked slot goes back into the facade at once. Confirming ends the detour from the checkout,
 * while going back leads to the choice of type. That is also where the customer is sent when no
 * type is selected once the purchase in progress has loaded.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageView } from '@core/navigation/page-view';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { ALTERAR_TIPO } from '@state/delivery/tipo-entrega/valida-entrega.service';
import { combineLatest, first } from 'rxjs';
import { DesvioDoCheckoutService } from '../escolha/desvio-do-checkout.service';
import { AlterarHorariosComponent } from './alterar-horarios.component';

/** When the purchase arrives, or is ready to be picked up. */
@Component({
  selector: 'orv-alterar-horario-container',
  imports: [AlterarHorariosComponent],
  template: `
    <orv-alterar-horarios
      [tipoEntrega]="tipo()"
      [horarioSelecionado]="horario()"
      [isLoading]="!!isLoading()"
      [falhou]="!!falhou()"
      (horarioChange)="facade.selectHorarioTipoEntrega($event)"
      (confirmClick)="desvio.concluir()"
      (goBackClick)="desvio.irPara(ALTERAR_TIPO)"
      (repetirClick)="facade.getTiposEntregasEndereco()"
    />
  `,
  providers: [DesvioDoCheckoutService, PageView],
})
export class AlterarHorarioContainerComponent {
  protected readonly facade = inject(TipoEntregaFacade);
  protected readonly desvio = inject(DesvioDoCheckoutService);
  /**
   * Held in a field because the template passes it to irPara.
   */
  protected readonly ALTERAR_TIPO = ALTERAR_TIPO;

  /**
   * The initial null matches what the inputs below accept, as a signal without it would start as
   * undefined. The two flags after these get by with !! in the template.
   */
  protected readonly tipo = toSignal(this.facade.tipoEntregaSelecionado$, { initialValue: null });
  protected readonly horario = toSignal(this.facade.horarioSelecionado$, { initialValue: null });
  protected readonly isLoading = toSignal(this.facade.loading$);
  protected readonly falhou = toSignal(this.facade.hasError$);

  constructor() {
    // Types are requested here too, since the slots come with the selected type.
    inject(PageView).onEnter(() => this.facade.getTiposEntregasEndereco());
    const { compraEmProcesso$, isLoaded$ } = inject(CompraEmProcessoFacade);
    // After a reload nobody knows the type any more, unless a purchase does.
    combineLatest([isLoaded$, compraEmProcesso$, this.facade.tipoEntregaIdSelecionado$])
      .pipe(first(([isLoaded]) => isLoaded))
      .subscribe(([, , id]) => {
        // combineLatest stays silent until all three streams have emitted, and first then waits
        // for isLoaded. It also ends the subscription, so a selection cleared later doesn't
        // redirect.
        if (!id) void this.desvio.irPara(ALTERAR_TIPO);
      });
  }
}
