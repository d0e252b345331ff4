import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { StepBackService } from '@core/navigation/step-back.service';
import { LoadStatus } from '@state/base/load-status';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { EditarEnderecoComponent } from './editar-endereco.component';
import { EnderecoModalService } from './endereco-modal.service';
import { MeusEnderecosComponent } from './meus-enderecos.component';

/** The customer's addresses: in a wide window all of them, on a phone one to be added or changed. */
@Component({
  selector: 'orv-endereco-container',
  imports: [EditarEnderecoComponent, FalhaComponent, MeusEnderecosComponent],
  templateUrl: './endereco-container.component.html',
  styleUrl: './endereco-container.component.scss',
  host: { class: 'orv-page-content', role: 'main' },
  providers: [PageView],
})
export class EnderecoContainerComponent {
  private readonly enderecoFacade = inject(EnderecoFacade);
  protected readonly enderecoModalService = inject(EnderecoModalService);
  protected readonly stepBack = inject(StepBackService);

  protected readonly enderecos = toSignal(this.enderecoFacade.enderecosArray$, {
    initialValue: [],
  });
  protected readonly enderecosStatus = toSignal(this.enderecoFacade.enderecosStatus$);
  protected readonly LoadStatus = LoadStatus;
  /** As the page was opened: what is being typed does not go with the width of the window. */
  protected readonly isDesktop = inject(LayoutUtilsService).isDesktop();
  /** The customer has been sent here by the checkout, and goes on there. */
  protected readonly urlToRedirect = inject(ActivatedRoute).snapshot.queryParamMap.get(
    'completar-cadastro',
  )
    ? '/resumo-compra'
    : undefined;

  constructor() {
    inject(PageView).onEnter(() => this.buscar());
  }

  protected buscar() {
    this.enderecoFacade.getEnderecos();
  }
}
