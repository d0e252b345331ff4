/*
 * Shares, buys, creates, renames and deletes shopping lists, leaving the changes to the facades
 * and keeping no state between calls. Creating and renaming go through `pedirNome`, which opens
 * the same form with a different save function. Sharing builds a link from the branch's address
 * and then hands it to the share function of the app or, outside the app, to a dialog that offers
 * to copy it.
 */
import { inject, Service } from '@angular/core';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Lista } from '@core/records/lista';
import { ShareService } from '@services/phone/share.service';
import { CompraEmProcessoService } from '@state/context/compra-em-processo/compra-em-processo.service';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { ListaItensFacade } from '@state/lists/lista-itens/lista-itens.facade';
import { ListaFacade } from '@state/lists/lista/lista.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { ModalService } from '@ui/modal/modal.service';
import { SimpleTextFormComponent } from '@ui/simple-text-form/simple-text-form.component';
import { firstValueFrom } from 'rxjs';

/** Does what a customer can do with a whole list, whichever page offers it. */
@Service()
export class MinhaListaContainerService {
  private readonly filial$ = inject(FilialFacade).filial$;
  private readonly listaFacade = inject(ListaFacade);
  private readonly listaItensFacade = inject(ListaItensFacade);
  private readonly compraEmProcesso = inject(CompraEmProcessoService);
  private readonly shareService = inject(ShareService);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly dialog = inject(DialogService);
  private readonly modal = inject(ModalService);
  private readonly messageService = inject(MessageService);

  /** Hands on the link by which others can join the list. */
  async compartilharLista(slug: string) {
    // Takes the branch as it is now and ends the subscription. If none has been emitted yet,
    // sharing waits for it.
    const { site_url } = await firstValueFrom(this.filial$);
    const url = this.shareService.getLink(site_url, `compartilhar-lista/${slug}`);
    if (this.shareService.checkIfIsApp()) {
      await this.shareService.shareLink({
        title: '',
        text: 'Olá, gostaria de compartilhar minha lista com você. Acesse o link para mais detalhes',
        url,
        dialogTitle: 'Compartilhar com:',
      });
    } else await this.copiarLink(url);
  }

  /** Puts all of the list into the cart. */
  comprarListaClick(listaId: number) {
    // Asked before anything is added: if the cart may not be changed now, the list stays out of
    // it. The method returns nothing in either case.
    if (this.compraEmProcesso.podeAlterarCarrinho()) {
      this.listaItensFacade.addItensListaCarrinho(listaId);
    }
  }

  editarListaClick(lista: Lista) {
    // Sends the whole list with just the name replaced. The copy leaves the caller's `lista` as it
    // was, also when saving fails.
    const salvar = (nome: string) => this.listaFacade.editarLista({ ...lista, nome });
    return this.layoutUtils.isDesktop()
      ? this.pedirNome(salvar, 'Renomear lista', 'Nome da lista', lista.nome)
      : this.pedirNome(salvar, 'Nomear lista', 'Nome', lista.nome);
  }

  criarLista() {
    // `pedirNome` wants a yes or no, so whatever the facade returns is reduced to a boolean: an
    // empty result counts as not accepted.
    const criar = async (nome: string) => !!(await this.listaFacade.criarLista({ nome }));
    return this.pedirNome(criar, 'Nomear lista', 'Nome da lista');
  }

  /**
   * Asks no question of its own and returns before the deletion is done, so a caller can't wait
   * for the outcome.
   */
  deleteListClick(lista: Lista) {
    void this.listaFacade.excluirLista(lista);
  }

  /** Until the back end accepts it, or the customer gives up. */
  private pedirNome(
    salvar: (nome: string) => Promise<boolean>,
    title: string,
    fieldPlaceholder: string,
    fieldValue = '',
  ) {
    // Read once, so that form and modal agree on the layout: on a small screen the modal opens at
    // the bottom. The form is given `salvar` itself, not just asked for a name, because the answer
    // from saving decides whether the name was accepted.
    const isDesktop = this.layoutUtils.isDesktop();
    return this.modal.perguntar(
      SimpleTextFormComponent,
      { title, fieldPlaceholder, fieldValue, isDesktop, autofocus: true, salvar },
      'confirmClick',
      { bottom: !isDesktop, ariaLabel: title },
    );
  }

  private async copiarLink(url: string) {
    const resposta = await this.dialog.perguntar({
      title: 'Compartilhar lista',
      subTitle:
        'Clique no botão abaixo e copie o link para compartilhar a sua lista de compras com seus amigos e familiares. ',
      buttonConfirmText: 'Copiar link',
      buttonConfirmIcon: 'icon-copy',
    });
    // Any other answer, such as closing the dialog, ends the sharing without a message.
    if (resposta !== 'sim') return;
    // The message of success depends on the result: if copying didn't work, the link is passed to
    // `mostrarParaCopiar`, so that the customer still gets hold of it.
    if (await this.shareService.shareLinkOnDesktop(url)) {
      void this.messageService.openInfoMessage(
        'Você já pode compartilhar o link da lista com seus contatos.',
        2,
        'Link da lista copiado',
      );
    } else {
      await this.shareService.mostrarParaCopiar('Compartilhar lista', 'o link', url);
    }
  }
}
