import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { TipoExibicaoRetirada } from '@core/enums';
import { StepBackService } from '@core/navigation/step-back.service';
import type { CentroDistribuicao } from '@core/records/filial';
import { ImagesPath } from '@core/settings/tokens';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SelectableCardSkeletonComponent } from '@ui/selectable-card/selectable-card-skeleton.component';
import { SelectableCardComponent } from '@ui/selectable-card/selectable-card.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { filter } from 'rxjs';

/** Where the customer picks the purchase up: its prices and stock are shown from then on. */
@Component({
  selector: 'orv-entrega-retirada-container',
  imports: [
    EmptyComponent,
    FalhaComponent,
    ScreenTitleComponent,
    SelectableCardComponent,
    SelectableCardSkeletonComponent,
  ],
  templateUrl: './entrega-retirada-container.component.html',
  styleUrl: './entrega-retirada-container.component.scss',
  host: { class: 'orv-page-content' },
})
export class EntregaRetiradaContainerComponent {
  private readonly cdFacade = inject(CdFacade);
  private readonly router = inject(Router);
  private readonly stepBack = inject(StepBackService);
  private readonly tipoEntregaFacade = inject(TipoEntregaFacade);
  /** Where the customer was sent from. */
  private readonly goBack = inject(ActivatedRoute).snapshot.queryParamMap.get('goBack');
  /** A step back would load the shop anew, and the choice would be lost. */
  private readonly isFirstPage = !this.router.currentNavigation()?.previousNavigation;

  protected readonly cds = toSignal(this.cdFacade.todosCds$, { initialValue: [] });
  protected readonly isLoaded = toSignal(this.cdFacade.isLoaded$);
  protected readonly error = toSignal(this.cdFacade.error$);
  protected readonly imagemVazio = `${inject(ImagesPath)}shopping-bag.svg`;
  private readonly cdSelecionado = toSignal(this.cdFacade.cd$);
  /** The store that the customer is on the way to. */
  private readonly novoCdId = signal<number | null>(null);
  protected readonly cdId = computed(() => this.novoCdId() ?? this.cdSelecionado()?.id);

  constructor() {
    this.buscar();
    this.cdFacade.migrarCDResponseSuccess$
      .pipe(
        filter(({ cd }) => cd.id === this.novoCdId()),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.sair());
    this.cdFacade.error$
      .pipe(filter(Boolean), takeUntilDestroyed())
      .subscribe(() => this.novoCdId.set(null));
  }

  protected buscar() {
    this.cdFacade.getCentroDistribuicaoRetirada();
  }

  protected escolher(cd: CentroDistribuicao) {
    const atual = this.cdSelecionado();
    if (!atual || this.novoCdId()) return;
    // All that is offered here is picked up.
    this.tipoEntregaFacade.setFormaEntrega(false);
    if (cd.id === atual.id) {
      this.cdFacade.confirmarCd();
      this.sair();
    } else {
      this.novoCdId.set(cd.id);
      this.cdFacade.migrarCentroDistribuicao(atual.id, cd);
    }
  }

  protected enderecoDe(cd: CentroDistribuicao): string[] {
    const { logradouro, numero, bairro, cidade, estado } = cd.endereco;
    return {
      [TipoExibicaoRetirada.ENDERECO]: [
        `${logradouro}, ${numero}`,
        `${bairro} - ${cidade}/${estado}`,
      ],
      [TipoExibicaoRetirada.OBSERVACAO]: [cd.observacao_retirada],
      [TipoExibicaoRetirada.NENHUM]: [],
    }[cd.tipo_exibicao_retirada];
  }

  private sair() {
    this.novoCdId.set(null);
    const next = this.goBack ?? (this.isFirstPage ? '/home' : null);
    if (next) void this.router.navigateByUrl(next, { replaceUrl: true });
    else this.stepBack.back();
  }
}
