/*
 * Shows the delivery address or, for pickup and autonomous stores, the store's name, and opens the
 * chooser on a click. A login requests the addresses, and the status of that request decides what
 * stands in for a missing text: 'Escolher' once it has succeeded or failed, a skeleton while it
 * runs, and nothing before it starts.
 */
import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { LocationComponent } from '@pages/home/home-ecommerce/location.component';
import { lugarDaCompra } from '@pages/home/lugar-da-compra';
import { LoadStatus } from '@state/base/load-status';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { EntregaRetiradaUtilsService } from '@state/context/centro-distribuicao/entrega-retirada-utils.service';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';
import { filter } from 'rxjs';

/** Where the goods go, and the way to choose another place. */
@Component({
  selector: 'orv-site-header-place',
  imports: [BaseSkeletonComponent, LocationComponent],
  template: `
    @if (endereco() || (foiLido() && 'Escolher'); as endereco) {
      <orv-location
        color="first-default"
        [retiradaLoja]="lugar.isRetirada()"
        [isLojaAutonoma]="!!lugar.isLojaAutonoma()"
        [endereco]="endereco"
        [isSymbol]="!layoutUtils.isDesktop()"
        (enderecoClick)="escolher()"
      />
    } @else if (isLoading()) {
      <orv-base-skeleton height="1.5rem" />
    }
  `,
  styles: `
    orv-location {
      min-height: 0;
      padding: 0;
    }
  `,
})
export class SiteHeaderPlaceComponent {
  private readonly router = inject(Router);
  private readonly entregaRetirada = inject(EntregaRetiradaUtilsService);
  protected readonly layoutUtils = inject(LayoutUtilsService);
  protected readonly lugar = lugarDaCompra();
  /**
   * Undefined until cd$ first emits, hence the optional access in endereco. A store without a name
   * yet falls through to 'Escolher' or the skeleton.
   */
  private readonly cd = toSignal(inject(CdFacade).cd$);
  private readonly enderecoFacade = inject(EnderecoFacade);
  private readonly enderecosStatus = toSignal(this.enderecoFacade.enderecosEntregaStatus$);
  /**
   * The template asks for the address first, so loading again doesn't replace a text that is
   * already known with a skeleton.
   */
  protected readonly isLoading = computed(() => this.enderecosStatus() === LoadStatus.LOADING);
  /** There is no address then, or it could not be had: whoever chooses asks again. */
  protected readonly foiLido = computed(
    () =>
      this.enderecosStatus() === LoadStatus.SUCCESS || this.enderecosStatus() === LoadStatus.ERROR,
  );

  /** A store is known by its name. */
  protected readonly endereco = computed(() =>
    this.lugar.isRetirada() || this.lugar.isLojaAutonoma()
      ? this.cd()?.nome_site
      : this.lugar.endereco(),
  );

  /**
   * Each true from isLogged$ requests the addresses again. False is dropped, so a visitor starts
   * no request from here. The subscription ends with the component.
   */
  constructor() {
    inject(ClienteFacade)
      .isLogged$.pipe(filter(Boolean), takeUntilDestroyed())
      .subscribe(() => this.enderecoFacade.getEnderecosEntrega());
  }

  /**
   * The width is read at the click, so a window resized since then still gets the right one of the
   * two ways.
   */
  protected escolher() {
    if (this.layoutUtils.isDesktop()) this.entregaRetirada.openModalEntregaRetirada();
    else void this.router.navigateByUrl('/entrega-retirada');
  }
}
