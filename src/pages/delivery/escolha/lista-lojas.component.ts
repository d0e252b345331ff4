/*
 * Shows the centres handed in as cards and keeps the marked one in step with
 * EscolhaEntregaService, which also receives each pick. Both the status and the retry come from
 * CdFacade here, while the centres come in through the cds input. The status matters only for an
 * empty list: PENDING gives a skeleton, ERROR a retry, and anything else leaves the place blank.
 */
import { Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { CentroDistribuicao } from '@core/records/filial';
import { LoadStatus } from '@state/base/load-status';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { CardEnderecoEntregaComponent } from './card-endereco-entrega.component';
import { EscolhaEntregaService } from './escolha-entrega.service';

/** Which centre the purchase may come from. */
@Component({
  selector: 'orv-lista-lojas',
  imports: [CardEnderecoEntregaComponent, FalhaComponent, SkeletonDirective],
  template: `
    @for (cd of cds(); track cd.id) {
      <orv-card-endereco-entrega
        [cd]="cd"
        [limite]="mostraLimite() ? cd.limite_itens_carrinho : 0"
        [selecionado]="cd.id === escolha.cd()?.id"
        (changed)="escolha.escolherCd(cd)"
      />
    } @empty {
      @if (status() === LoadStatus.PENDING) {
        <ng-container *orvSkeleton="true; repeat: 2; height: '5rem'; radius: 'var(--corner-lg)'" />
      } @else if (status() === LoadStatus.ERROR) {
        <orv-falha
          texto="Não foi possível carregar as lojas."
          (repetirClick)="facade.getCentroDistribuicaoRetirada()"
        />
      }
    }
  `,
  styleUrl: './lista.scss',
})
export class ListaLojasComponent {
  protected readonly escolha = inject(EscolhaEntregaService);
  protected readonly facade = inject(CdFacade);

  /**
   * Cards are tracked by id, so a list that is replaced by one with the same centres keeps its
   * cards.
   */
  readonly cds = input.required<readonly CentroDistribuicao[]>();
  /** With how much each centre takes at a time. */
  readonly mostraLimite = input(false);

  protected readonly LoadStatus = LoadStatus;
  /**
   * Set up from facade, which therefore has to be declared above it.
   */
  protected readonly status = toSignal(this.facade.todosCdsStatus$);
}
