import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Endereco } from '@core/records/cliente';
import { LoadStatus } from '@state/base/load-status';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { EnderecoModalService } from '../endereco/endereco-modal.service';
import { EnderecoItemComponent } from './endereco-item.component';

/** The home of the customer's account. */
@Component({
  selector: 'orv-perfil-container',
  imports: [
    CardBasicoComponent,
    EnderecoItemComponent,
    FalhaComponent,
    ScreenTitleComponent,
    SkeletonDirective,
  ],
  template: `
    <orv-screen-title title="Meu perfil" leftIcon="icon-arrow_back" [showActions]="true" />
    <div class="cards">
      <orv-card-basico
        title="Endereços"
        icon="icon-location_on"
        button="Adicionar novo endereço"
        (buttonClick)="editarEndereco()"
      >
        @for (endereco of enderecos(); track endereco.id) {
          <orv-endereco-item
            button="Alterar"
            [endereco]="endereco"
            (buttonClick)="editarEndereco(endereco)"
          />
          <div class="orv-divider"></div>
        } @empty {
          @if (enderecosStatus() === LoadStatus.ERROR) {
            <orv-falha
              texto="Não foi possível carregar os seus endereços."
              (repetirClick)="buscar()"
            />
          } @else if (enderecosStatus() !== LoadStatus.SUCCESS) {
            <div class="placeholder" aria-busy="true">
              <ng-container
                *orvSkeleton="true; repeat: 2; height: '4.25rem'; radius: 'var(--corner-md)'"
              />
            </div>
          }
        }
      </orv-card-basico>
    </div>
  `,
  styles: `
    .cards {
      width: 100%;
      max-width: 60rem;
      margin: 0 auto;
      padding: var(--space-4);
    }
    .placeholder {
      display: grid;
      gap: var(--space-4);
    }
  `,
  host: { class: 'orv-page-content', role: 'main' },
})
export class PerfilContainerComponent {
  private readonly router = inject(Router);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly enderecoFacade = inject(EnderecoFacade);
  private readonly enderecoModalService = inject(EnderecoModalService);

  protected readonly enderecos = toSignal(this.enderecoFacade.enderecosArray$);
  protected readonly enderecosStatus = toSignal(this.enderecoFacade.enderecosStatus$);
  protected readonly LoadStatus = LoadStatus;

  constructor() {
    this.buscar();
  }

  protected buscar() {
    this.enderecoFacade.getEnderecos();
  }

  /** Without an address the customer adds one. */
  protected editarEndereco(endereco?: Endereco) {
    if (this.layoutUtils.isDesktop()) return this.enderecoModalService.editar(endereco);
    this.enderecoFacade.selectEndereco(endereco?.id ?? null);
    return this.router.navigateByUrl('/minha-conta/endereco');
  }
}
