/*
 * Offers the ways a purchase can reach the customer as a switch and passes a click on to
 * EscolhaEntregaService. The options are computed from that service, the platform and the state of
 * the centres, and the marked one is looked up by key in the same list. The component holds no
 * choice of its own, so the mark follows what the service's forma() returns, not the click itself.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormaEntrega } from '@core/enums';
import { IsApp } from '@core/settings/tokens';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { SwitchComponent } from '@ui/switch/switch.component';
import { EscolhaEntregaService } from './escolha-entrega.service';

/** Home delivery, pickup, or a centre without a till. */
@Component({
  selector: 'orv-formas-entrega',
  imports: [SwitchComponent],
  template: `
    @let formas = this.formas();
    <orv-switch
      [firstOption]="formas[0]"
      [secondOption]="formas[1]"
      [thirdOption]="formas[2]"
      [optionChecked]="marcada()"
      (changedItemActive)="escolha.escolherForma($event.key)"
    />
  `,
})
export class FormasEntregaComponent {
  private readonly isApp = inject(IsApp);
  private readonly possuiLojaAutonoma = toSignal(inject(CdFacade).possuiLojaAutonoma$);
  protected readonly escolha = inject(EscolhaEntregaService);

  /** A purchase that has been begun can't move to an autonomous store. */
  readonly hasAutonoma = input(true);

  protected readonly formas = computed(() => {
    const formas = [
      {
        key: FormaEntrega.TIPO_ENTREGA,
        label: this.isApp ? 'Entrega' : 'Receber em Casa',
        icon: 'icon-local_shipping',
      },
      {
        key: FormaEntrega.TIPO_RETIRADA,
        label: this.isApp ? 'Retirada' : 'Retirar na Loja',
        icon: 'icon-directions_walk',
        disabled: this.escolha.semRetirada(),
      },
      {
        key: FormaEntrega.TIPO_AUTONOMA,
        label: 'Loja Autônoma',
        icon: 'icon-qr_code_scanner',
      },
    ];
    // toSignal gives undefined until the facade has emitted, so the third option stays out until
    // then. The slice leaves two options, and formas[2] in the template is undefined.
    const hasAutonoma = this.isApp && this.hasAutonoma() && this.possuiLojaAutonoma();
    return hasAutonoma ? formas : formas.slice(0, 2);
  });
  /**
   * Undefined when the chosen form is not on offer, as with TIPO_AUTONOMA outside the app.
   */
  protected readonly marcada = computed(() =>
    this.formas().find(({ key }) => key === this.escolha.forma()),
  );
}
