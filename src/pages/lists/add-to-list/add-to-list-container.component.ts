/*
 * Offers the customer's lists, takes the name of a new one, and puts the product into whichever is
 * chosen. The lists are requested on construction and read as signals from the facade. A pressed
 * list and a freshly created one both go through onListaClick, which sends the edit and then waits
 * for the answer to that very edit. Only an answer without an error makes addedToList fire, so a
 * host may take the output as done, not merely as pressed.
 */
import { Component, DestroyRef, inject, input, output, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { SeletorDePeso } from '@core/enums';
import { OnePress } from '@core/navigation/one-press';
import type { Lista } from '@core/records/lista';
import { ImagesPath } from '@core/settings/tokens';
import { LoadStatus } from '@state/base/load-status';
import { AnalyticsFacade } from '@state/context/analytics/analytics.facade';
import { ListaItensFacade } from '@state/lists/lista-itens/lista-itens.facade';
import { ListaFacade } from '@state/lists/lista/lista.facade';
import { ButtonComponent } from '@ui/button/button.component';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { MessageService } from '@ui/message/message.service';
import { RippleDirective } from '@ui/ripple/ripple.directive';
import { SimpleTextFormComponent } from '@ui/simple-text-form/simple-text-form.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { FalhaComponent } from '@widgets/listing/falha.component';
import type { ProdutoCard } from '@widgets/product-card/produto-changed-event';
import { filter, firstValueFrom, merge } from 'rxjs';

/** The customer's lists, old or new, of which one takes the product. */
@Component({
  selector: 'orv-add-to-list-container',
  imports: [
    ButtonComponent,
    EmptyComponent,
    FalhaComponent,
    RippleDirective,
    SimpleTextFormComponent,
    SkeletonDirective,
  ],
  templateUrl: './add-to-list-container.component.html',
  styleUrl: './add-to-list-container.component.scss',
})
export class AddToListContainerComponent {
  private readonly listaFacade = inject(ListaFacade);
  private readonly listaItensFacade = inject(ListaItensFacade);
  private readonly analyticsFacade = inject(AnalyticsFacade);
  private readonly messageService = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);

  readonly product = input.required<ProdutoCard>();
  readonly addedToList = output();

  protected readonly listas = toSignal(this.listaFacade.minhasListasECompartilhadas$, {
    initialValue: [],
  });
  protected readonly status = toSignal(this.listaFacade.statusListas$);
  /** The customer names a new list. */
  protected readonly isNaming = signal(false);
  /**
   * Pressed and newly created lists share this one instance, so both kinds of choice run through
   * the same place.
   */
  protected readonly escolha = new OnePress();
  protected readonly imageUrl = `${inject(ImagesPath)}list.svg`;
  protected readonly LoadStatus = LoadStatus;

  constructor() {
    this.buscar();
  }

  protected buscar() {
    this.listaFacade.getListas();
  }

  /**
   * An arrow property, so that it keeps its "this" when handed over as a value. It resolves to
   * false when no list came back or the component is gone, and to true once the list exists,
   * whatever becomes of the product.
   */
  protected readonly criarLista = async (nome: string) => {
    const lista = await this.listaFacade.criarLista({ nome });
    // The component may have been destroyed during the wait; the message, the signal and the
    // adding are then all skipped.
    if (!lista || this.destroyRef.destroyed) return false;
    this.messageService.openSuccessMessage('Lista criada com sucesso', 1.5);
    this.isNaming.set(false);
    // Not awaited: the result of this method speaks of the new list alone.
    void this.onListaClick(lista);
    return true;
  };

  protected onListaClick(lista: Lista) {
    return this.escolha.run(() => this.addProdutoToLista(lista));
  }

  /** The list holds one of it then, however many it had. */
  private async addProdutoToLista({ lista_id }: Lista) {
    const product = this.product();
    const { itemAdicionado$, itemRecusado$ } = this.listaItensFacade;
    // Has to stand before the edit is sent: firstValueFrom subscribes at once, so even an
    // immediate answer is caught. If the component is destroyed first, the stream completes and
    // the default null comes back instead of a rejection.
    const resposta = firstValueFrom(
      merge(itemAdicionado$, itemRecusado$).pipe(
        // Changes from other pages may still be on their way.
        filter(
          ({ alteracao }) =>
            alteracao.listaId === lista_id && alteracao.produto_id === product.produto_id,
        ),
        takeUntilDestroyed(this.destroyRef),
      ),
      { defaultValue: null },
    );
    this.listaItensFacade.editItemLista(
      product.produto_id,
      1,
      lista_id,
      product.seletor_medida_id || SeletorDePeso.UNIDADE,
    );
    // Reported as soon as the edit is sent, so a refused one is counted too.
    this.analyticsFacade.addMinhaLista(product);
    const recebida = await resposta;
    // Null means that the component went away, and an "error" key that the edit was refused;
    // neither tells the host that it is done.
    if (recebida && !('error' in recebida)) this.addedToList.emit();
  }
}
