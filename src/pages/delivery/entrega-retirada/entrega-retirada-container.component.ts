import { Component, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { CdsEntregaService } from '../escolha/cds-entrega.service';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { StepBackService } from '@core/navigation/step-back.service';
import { takePlace } from '@core/navigation/take-place';
import { BackButtonService } from '@services/phone/back-button.service';
import { CepFacade } from '@state/context/cep/cep.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import {
  asapScheduler,
  auditTime,
  combineLatest,
  distinctUntilChanged,
  exhaustMap,
  filter,
  firstValueFrom,
  map,
  take,
} from 'rxjs';
import { CdsRetiradaService } from '../escolha/cds-retirada.service';
import { ESCOLHA, EscolhaEntregaService } from '../escolha/escolha-entrega.service';
import { ValidarCepContainerService } from '../validar-cep/validar-cep-container.service';
import { EntregaRetiradaDesktopComponent } from './entrega-retirada-desktop.component';
import { EntregaRetiradaComponent } from './entrega-retirada.component';

/** Where the customer says how, where and from which centre the purchase arrives. */
@Component({
  selector: 'orv-entrega-retirada-container',
  imports: [EntregaRetiradaComponent, EntregaRetiradaDesktopComponent],
  template: `
    @if (layoutUtils.isDesktop()) {
      <orv-entrega-retirada-desktop [showStepper]="isFromResumoCompra" />
    } @else {
      <orv-entrega-retirada [isFromResumoCompra]="isFromResumoCompra" />
    }
  `,
  providers: [ESCOLHA, PageView],
})
export class EntregaRetiradaContainerComponent {
  private readonly router = inject(Router);
  private readonly query = inject(ActivatedRoute).snapshot.queryParamMap;
  private readonly stepBack = inject(StepBackService);
  private readonly pageView = inject(PageView);
  private readonly escolha = inject(EscolhaEntregaService);
  private readonly validarCep = inject(ValidarCepContainerService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly cepFacade = inject(CepFacade);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly enderecoFacade = inject(EnderecoFacade);
  private readonly tipoEntregaFacade = inject(TipoEntregaFacade);
  /** A step back would load the shop anew, and the choice would be lost. */
  private readonly isFirstPage = !this.router.currentNavigation()?.previousNavigation;
  protected readonly layoutUtils = inject(LayoutUtilsService);
  protected readonly isFromResumoCompra = !!this.query.get('isFromResumoCompra');

  constructor() {
    const retirada = inject(CdsRetiradaService);
    const entrega = inject(CdsEntregaService);
    this.pageView.onEnter(() => {
      retirada.buscar();
      entrega.envelhecer();
      void this.escolha.receberEndereco();
    });
    inject(BackButtonService).addRouteHandler(
      '/entrega-retirada',
      () => void this.escolha.confirmar(false),
    );
    this.escolha.concluida$
      .pipe(
        // Who has left before the answer is elsewhere already.
        filter(() => this.pageView.isInView()),
        // One way out, taken once.
        exhaustMap(() => this.sair()),
        takeUntilDestroyed(),
      )
      .subscribe();
    this.escolha.novoLugar$.pipe(takeUntilDestroyed()).subscribe(() => this.informarLugar());
    this.lerEnderecos();
    this.conferirEndereco();
    this.receberVisitante();
  }

  /** Where the customer comes back from the address form, there is a new one. */
  private lerEnderecos() {
    combineLatest([this.clienteFacade.isVisitante$, this.pageView.entries$()])
      .pipe(
        filter(([isVisitante]) => !isVisitante),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.enderecoFacade.getEnderecosEntrega());
  }

  /** The address in use may be one that nobody delivers to any more. */
  private conferirEndereco() {
    combineLatest([
      this.pageView.entries$(),
      this.tipoEntregaFacade.isEntrega$,
      this.enderecoFacade.enderecoEntrega$,
    ])
      .pipe(
        this.pageView.whenInView(),
        auditTime(0, asapScheduler),
        map(([entrada, isEntrega, endereco]) =>
          isEntrega && endereco?.cep ? `${entrada} ${endereco.cep}` : '',
        ),
        distinctUntilChanged(),
        filter(Boolean),
        takeUntilDestroyed(),
      )
      .subscribe(() => void this.escolha.conferirCd());
  }

  /** The phone has to know where a visitor lives before anything can be chosen. */
  private receberVisitante() {
    combineLatest([
      this.clienteFacade.isVisitante$,
      this.cepFacade.cep$,
      this.enderecoFacade.enderecoEntrega$,
    ])
      .pipe(take(1), this.pageView.whenInView(), takeUntilDestroyed())
      .subscribe(([isVisitante, cep, endereco]) => {
        if (!isVisitante || endereco) return;
        if (cep) void this.escolha.usarCep();
        else if (!this.layoutUtils.isDesktop()) void this.informarCep(true);
        else this.tipoEntregaFacade.setFormaEntrega(false);
      });
  }

  /** In a wide window an address is added on the way to the purchase. */
  private informarLugar() {
    if (this.escolha.isVisitante()) void this.informarCep();
    else if (!this.layoutUtils.isDesktop()) void this.router.navigateByUrl('/minha-conta/endereco');
    else {
      void this.router.navigate(['/entrega-retirada/endereco/novo'], {
        queryParamsHandling: 'merge',
      });
    }
  }

  /** The visitor's postcode stands in for an address. */
  private async informarCep(isObrigatorio = false) {
    const entrega = await this.validarCep.validarCep('', isObrigatorio);
    if (entrega !== undefined && !this.destroyRef.destroyed) await this.escolha.usarCep();
  }

  /** Back to where the customer was sent from. A wide window has the rest of the choice below. */
  private async sair() {
    const destino = this.query.get('redirectTo') ?? this.query.get('goBack');
    // An address may say anything: only pages of the shop are followed.
    if (destino) await takePlace(this.router, '/' + destino.replace(/^[\\/]+/, ''));
    else if (this.layoutUtils.isDesktop()) return;
    else if (this.isFirstPage) await takePlace(this.router, '/home');
    else {
      this.stepBack.back();
      await firstValueFrom(this.pageView.isInView$.pipe(filter((isInView) => !isInView)));
    }
  }
}
