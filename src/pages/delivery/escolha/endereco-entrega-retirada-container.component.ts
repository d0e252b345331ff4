import { Component, inject } from '@angular/core';
import { outputFromObservable, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { filter, map, merge, take } from 'rxjs';
import { CdsRetiradaService } from './cds-retirada.service';
import { EnderecoEntregaRetiradaComponent } from './endereco-entrega-retirada.component';
import { ESCOLHA, EscolhaEntregaService } from './escolha-entrega.service';

/** The choice above a page of the storefront, which goes on once it has been made. */
@Component({
  selector: 'orv-endereco-entrega-retirada-container',
  imports: [EnderecoEntregaRetiradaComponent],
  template: '<orv-endereco-entrega-retirada [isModal]="true" />',
  providers: [ESCOLHA],
})
export class EnderecoEntregaRetiradaContainerComponent {
  private readonly escolha = inject(EscolhaEntregaService);

  /** The choice has been made, or waits for an address or a postcode: the modal has room for one. */
  readonly resposta = outputFromObservable(
    merge(
      this.escolha.concluida$.pipe(map(() => 'concluida' as const)),
      this.escolha.novoLugar$.pipe(map(() => 'novo lugar' as const)),
    ),
  );

  constructor() {
    inject(CdsRetiradaService).buscar();
    void this.escolha.receberEndereco();
    if (this.escolha.isVisitante()) void this.escolha.usarCep();
    else {
      const enderecoFacade = inject(EnderecoFacade);
      enderecoFacade.getEnderecosEntrega();
      // After a login it is still on its way.
      enderecoFacade.enderecoEntrega$
        .pipe(filter(Boolean), take(1), takeUntilDestroyed())
        .subscribe(() => void this.escolha.conferirEndereco());
    }
  }
}
