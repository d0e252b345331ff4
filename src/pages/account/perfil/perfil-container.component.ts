/*
 * Joins the customer, branch, address and coupon facades to the profile view, which is rendered
 * once there is a customer. Facade streams become signals, and computed values turn list plus
 * status into three answers: not known yet (undefined), known, or failed. Entering the page starts
 * a fresh read, and the view's `repetir` event repeats part of it through `buscar`. The other
 * events end in a navigation below `/minha-conta`.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { LoadStatus } from '@state/base/load-status';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { CupomFacade } from '@state/purchase/cupom/cupom.facade';
import { PerfilComponent } from './perfil.component';

/** The home of the customer's account. */
@Component({
  selector: 'orv-perfil-container',
  imports: [PerfilComponent],
  template: `
    @if (cliente(); as cliente) {
      <orv-perfil
        [cliente]="cliente"
        [enderecos]="enderecos()"
        [enderecosFalharam]="enderecosFalharam()"
        [cupons]="cupons()"
        [cuponsFalharam]="cuponsFalharam()"
        [isDesktop]="layoutUtils.isDesktop()"
        [semEcommerce]="filial()?.filial_sem_ecommerce ?? false"
        (editarDados)="goTo('dados-cadastrais')"
        (editarDadosComerciais)="goTo('dados-comerciais')"
        (alterarSenha)="goTo('alterar-senha')"
        (visualizarCupons)="goTo('cupons-de-credito')"
        (excluirConta)="goTo('excluir-conta')"
        (adicionarEndereco)="editarEndereco(null)"
        (editarEndereco)="editarEndereco($event.id)"
        (repetir)="buscar()"
      />
    }
  `,
  host: { class: 'orv-page-content', role: 'main' },
  providers: [PageView],
})
export class PerfilContainerComponent {
  private readonly router = inject(Router);
  private readonly enderecoFacade = inject(EnderecoFacade);
  private readonly cupomFacade = inject(CupomFacade);
  protected readonly layoutUtils = inject(LayoutUtilsService);

  private readonly clienteFacade = inject(ClienteFacade);
  protected readonly cliente = toSignal(this.clienteFacade.cliente$);
  protected readonly filial = toSignal(inject(FilialFacade).filial$);

  // What is there stays on screen while it is read again.
  private readonly todosEnderecos = toSignal(this.enderecoFacade.enderecosArray$, {
    initialValue: [],
  });
  /**
   * Undefined until the facade emits, which counts as neither success nor failure.
   */
  private readonly enderecosStatus = toSignal(this.enderecoFacade.enderecosStatus$);
  /**
   * An empty list is believed only after SUCCESS: [] while LOADING gives undefined, [] after
   * SUCCESS gives [], and one address is shown whatever the status.
   */
  protected readonly enderecos = computed(() => {
    const enderecos = this.todosEnderecos();
    return enderecos.length || this.enderecosStatus() === LoadStatus.SUCCESS
      ? enderecos
      : undefined;
  });
  /**
   * An empty array is truthy, so this holds only while the addresses are undefined: a failed
   * reread behind a visible list is not reported.
   */
  protected readonly enderecosFalharam = computed(
    () => !this.enderecos() && this.enderecosStatus() === LoadStatus.ERROR,
  );

  /** The branch says which still count: the clock of this device may be wrong. */
  private readonly disponiveis = toSignal(this.cupomFacade.cuponsDisponiveis$, {
    requireSync: true,
  });
  /**
   * Only the count goes to the view. Zero coupons while LOADING is undefined, zero after SUCCESS
   * is 0.
   */
  protected readonly cupons = computed(() => {
    const { data, status } = this.disponiveis();
    return data.length || status === LoadStatus.SUCCESS ? data.length : undefined;
  });
  /**
   * Compared with undefined because 0 is a known count.
   */
  protected readonly cuponsFalharam = computed(
    () => this.cupons() === undefined && this.disponiveis().status === LoadStatus.ERROR,
  );

  constructor() {
    inject(PageView).onEnter(() => {
      // The customer is read again only on entry; a retry from the view repeats just the addresses
      // and coupons.
      this.clienteFacade.relerCliente();
      this.buscar();
    });
  }

  protected buscar() {
    this.enderecoFacade.getEnderecos();
    this.cupomFacade.getCuponsDisponiveis();
  }

  /** Without an address the customer adds one. */
  protected editarEndereco(id: number | null) {
    // Selected before navigating, because the route carries no id.
    this.enderecoFacade.selectEndereco(id);
    void this.goTo('endereco');
  }

  protected goTo(page: string) {
    return this.router.navigate(['/minha-conta', page]);
  }
}
