/*
 * Shows the centres handed in as cards, marks the one whose id matches the choice in
 * EscolhaEntregaService, and gives a changed card's centre back to that service. Loading and
 * failure are looked at only while the list is empty, so centres already on screen stay there
 * during another load. A retry goes to CdsRetiradaService, but the list itself comes in through
 * the cds input.
 */
import { Component, inject, input } from '@angular/core';
import type { CentroDistribuicao } from '@core/records/filial';
import { LoadStatus } from '@state/base/load-status';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { CardEnderecoEntregaComponent, LugarDoCd } from './card-endereco-entrega.component';
import { CdsRetiradaService } from './cds-retirada.service';
import { EscolhaEntregaService } from './escolha-entrega.service';

/** Which centre the purchase may come from. */
@Component({
  selector: 'orv-lista-cds',
  imports: [CardEnderecoEntregaComponent, FalhaComponent, SkeletonDirective],
  template: `
    @for (cd of cds(); track cd.id) {
      <orv-card-endereco-entrega
        [cd]="cd"
        [lugar]="lugar()"
        [limite]="mostraLimite() ? cd.limite_itens_carrinho : 0"
        [selecionado]="cd.id === escolha.cd()?.id"
        (changed)="escolha.escolherCd(cd)"
      />
    } @empty {
      @if (retirada.status() === LoadStatus.PENDING) {
        <ng-container *orvSkeleton="true; repeat: 2; height: '5rem'; radius: 'var(--corner-lg)'" />
      } @else if (retirada.status() === LoadStatus.ERROR) {
        <orv-falha texto="Não foi possível carregar as lojas." (repetirClick)="retirada.buscar()" />
      }
    }
  `,
  styleUrl: './lista.scss',
})
export class ListaCdsComponent {
  protected readonly escolha = inject(EscolhaEntregaService);
  protected readonly retirada = inject(CdsRetiradaService);

  /**
   * An empty list with a status other than PENDING or ERROR renders nothing, so an explanation for
   * it has to come from outside.
   */
  readonly cds = input.required<readonly CentroDistribuicao[]>();
  readonly lugar = input<LugarDoCd>('exibicao');
  /** With how much each centre takes at a time. */
  readonly mostraLimite = input(false);

  /**
   * Templates see only members of the class, so the enum has to be one.
   */
  protected readonly LoadStatus = LoadStatus;
}
