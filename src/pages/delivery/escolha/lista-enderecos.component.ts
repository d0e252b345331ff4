/*
 * Shows the delivery addresses handed in as cards and passes a picked one to
 * EscolhaEntregaService, whose endereco() decides which card is marked. While the list is empty, a
 * failed load offers a retry through EnderecoFacade, and a running load or isReconhecendo() shows
 * a skeleton. The failure is tested first, so it wins when both hold.
 */
import { Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { Endereco } from '@core/records/cliente';
import { LoadStatus } from '@state/base/load-status';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { CardEnderecoEntregaComponent } from './card-endereco-entrega.component';
import { EscolhaEntregaService } from './escolha-entrega.service';

/** Where the purchase may go to. */
@Component({
  selector: 'orv-lista-enderecos',
  imports: [CardEnderecoEntregaComponent, FalhaComponent, SkeletonDirective],
  template: `
    @for (endereco of enderecos(); track endereco.id) {
      <orv-card-endereco-entrega
        [endereco]="endereco"
        [selecionado]="endereco.id === escolha.endereco()?.id"
        (changed)="escolha.escolherEndereco(endereco)"
      />
    } @empty {
      @if (status() === LoadStatus.ERROR) {
        <orv-falha
          texto="Não foi possível carregar seus endereços."
          (repetirClick)="facade.getEnderecosEntrega()"
        />
      } @else if (status() === LoadStatus.LOADING || escolha.isReconhecendo()) {
        <ng-container *orvSkeleton="true; repeat: 2; height: '5rem'; radius: 'var(--corner-lg)'" />
      }
    }
  `,
  styleUrl: './lista.scss',
})
export class ListaEnderecosComponent {
  protected readonly escolha = inject(EscolhaEntregaService);
  protected readonly facade = inject(EnderecoFacade);

  readonly enderecos = input.required<readonly Endereco[]>();

  protected readonly LoadStatus = LoadStatus;
  /**
   * Reads facade, so it has to stand below that field: class fields are set up in order. It is
   * undefined until the first status arrives.
   */
  protected readonly status = toSignal(this.facade.enderecosEntregaStatus$);
}
