import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { navigationSettled } from '@core/navigation/navigation-settled';
import { TermosUsoContainerComponent } from '@pages/access/termos-uso/termos-uso-container.component';
import { EnderecoEntregaRetiradaContainerComponent } from '@pages/delivery/escolha/endereco-entrega-retirada-container.component';
import { ValidarCepContainerService } from '@pages/delivery/validar-cep/validar-cep-container.service';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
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

  /** Who closes it goes on with the centre in use. */
  private async abrirEscolha() {
    await this.modalService.perguntar(EnderecoEntregaRetiradaContainerComponent, {}, 'concluida', {
      ariaLabel: 'Entrega e retirada',
    });
    this.cdFacade.confirmarCd();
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
