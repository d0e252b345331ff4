import { Component, inject } from '@angular/core';
import { outputFromObservable, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { filter, take } from 'rxjs';
import { EnderecoEntregaRetiradaComponent } from './endereco-entrega-retirada.component';
import { EscolhaEntregaService } from './escolha-entrega.service';

/** The choice above a page of the storefront, which goes on once it has been made. */
@Component({
  selector: 'orv-endereco-entrega-retirada-container',
  imports: [EnderecoEntregaRetiradaComponent],
  template: '<orv-endereco-entrega-retirada [isModal]="true" />',
  providers: [EscolhaEntregaService],
})
export class EnderecoEntregaRetiradaContainerComponent {
  private readonly escolha = inject(EscolhaEntregaService);

  readonly concluida = outputFromObservable(this.escolha.concluida$);

  constructor() {
    inject(CdFacade).getCentroDistribuicaoRetirada();
    if (this.escolha.isLogged()) {
      const enderecoFacade = inject(EnderecoFacade);
      enderecoFacade.getEnderecosEntrega();
      // After a login it is still on its way.
      enderecoFacade.enderecoEntrega$
        .pipe(filter(Boolean), take(1), takeUntilDestroyed())
        .subscribe(() => void this.escolha.conferirEndereco());
    } else void this.escolha.usarCep();
  }
}
