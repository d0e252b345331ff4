import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { navigationSettled } from '@core/navigation/navigation-settled';
import { TermosUsoContainerComponent } from '@pages/access/termos-uso/termos-uso-container.component';
import { EnderecoModalService } from '@pages/account/endereco/endereco-modal.service';
import { EnderecoEntregaRetiradaContainerComponent } from '@pages/delivery/escolha/endereco-entrega-retirada-container.component';
import { ValidarCepContainerService } from '@pages/delivery/validar-cep/validar-cep-container.service';
import { SelecaoCdFacade } from '@state/cart/selecao-cd/selecao-cd.facade';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { TermosUsoFacade } from '@state/context/termos-uso/termos-uso.facade';
import { ModalService } from '@ui/modal/modal.service';
import { filter, firstValueFrom } from 'rxjs';
import { LaterService } from '../startup/later.service';

/**
 * What the state asks the customer of the web storefront, each in a modal over the page. The phone
 * app has pages for it. This code comes with the first question.
 */
@Service()
export class SiteModalsService {
  private readonly router = inject(Router);
  private readonly modalService = inject(ModalService);
  private readonly termosUsoFacade = inject(TermosUsoFacade);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly cdFacade = inject(CdFacade);
  private readonly validarCep = inject(ValidarCepContainerService);
  private readonly enderecoModal = inject(EnderecoModalService);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly selecaoCd = inject(SelecaoCdFacade);
  private readonly later = inject(LaterService);
  private anterior: Promise<unknown> = Promise.resolve();

  /** Terms that can't be read hold nobody up: the next visit asks again. */
  aprovarTermosUso() {
    return this.perguntar(async () => {
      if (!(await this.getTermosUso())) return;
      await this.modalService.perguntar(
        TermosUsoContainerComponent,
        { modalPage: 'atualizacao' },
        'handleAcceptOutput',
        { disabled: true, showCloseButton: false, ariaLabel: 'Termos de uso' },
      );
    });
  }

  /** The first product waits for it. */
  escolherEntrega() {
    return this.perguntar(() => this.abrirEscolha());
  }

  /**
   * Each page that a visitor opens asks, until there is a branch. A narrow window has a page for
   * it.
   */
  informarCep() {
    return this.perguntar(async () => {
      if (await firstValueFrom(this.cdFacade.cdConfirmado$)) return;
      const isDesktop = this.layoutUtils.isDesktop();
      const entrega = await this.validarCep.validarCep(isDesktop ? '' : '/entrega-retirada', true);
      if (isDesktop && entrega !== undefined) await this.abrirEscolha();
    });
  }

  /**
   * An address or a postcode is given in the chooser's place, which then opens again. Who closes it
   * goes on with the centre in use; who leaves the page doesn't want the product any more.
   */
  private async abrirEscolha() {
    const pagina = this.getPagina();
    let resposta;
    do {
      resposta = await this.modalService.perguntar(
        EnderecoEntregaRetiradaContainerComponent,
        {},
        'resposta',
        { ariaLabel: 'Entrega e retirada' },
      );
      if (resposta === 'novo lugar') await this.informarLugar();
    } while (resposta === 'novo lugar' && this.getPagina() === pagina);
    if (resposta === 'concluida') return;
    const fechou = this.getPagina() === pagina && !this.modalService.isOpened();
    if (fechou) this.cdFacade.confirmarCd();
    else this.selecaoCd.desistir();
  }

  private async informarLugar() {
    const isVisitante = await firstValueFrom(this.clienteFacade.isVisitante$);
    await (isVisitante ? this.validarCep.validarCep() : this.enderecoModal.editar());
  }

  private getPagina() {
    return this.router.url.split(/[?#]/)[0];
  }

  /**
   * Waits for the question before, for the page that is opening, and for the slices that keep the
   * answer.
   */
  private perguntar(pergunta: () => Promise<void>) {
    this.anterior = this.anterior.then(async () => {
      await this.later.bring();
      if (this.router.currentNavigation()) await firstValueFrom(navigationSettled(this.router));
      await pergunta();
    });
    return this.anterior;
  }

  private async getTermosUso() {
    this.termosUsoFacade.getTermosUso();
    await firstValueFrom(this.termosUsoFacade.loading$.pipe(filter((loading) => !loading)));
    return firstValueFrom(this.termosUsoFacade.termosUso$);
  }
}
