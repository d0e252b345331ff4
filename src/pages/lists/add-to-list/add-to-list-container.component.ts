import { Component, inject, input, output, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { SeletorDePeso } from '@core/enums';
import type { Lista } from '@core/records/lista';
import { ImagesPath } from '@core/settings/tokens';
import { LoadStatus } from '@state/base/load-status';
import { AnalyticsFacade } from '@state/context/analytics/analytics.facade';
import type { AlteracaoNaLista } from '@state/lists/lista-itens/lista-itens.actions';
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
import { filter, merge } from 'rxjs';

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

  readonly product = input.required<ProdutoCard>();
  readonly addedToList = output();

  protected readonly listas = toSignal(this.listaFacade.minhasListasECompartilhadas$, {
    initialValue: [],
  });
  protected readonly status = toSignal(this.listaFacade.statusListas$);
  /** The customer names a new list. */
  protected readonly isNaming = signal(false);
  /** As it was typed. */
  protected readonly nome = signal('');
  /** From a choice until its outcome is known. */
  protected readonly enviando = signal(false);
  private escolhida?: number;
  protected readonly imageUrl = `${inject(ImagesPath)}list.svg`;
  protected readonly LoadStatus = LoadStatus;

  constructor() {
    this.buscar();
    const { itemAdicionado$, itemRecusado$ } = this.listaItensFacade;
    const { criarListaSuccess$, criarListaFailure$ } = this.listaFacade;
    itemAdicionado$
      .pipe(filter(this.isEscolha), takeUntilDestroyed())
      .subscribe(() => this.addedToList.emit());
    merge(itemRecusado$.pipe(filter(this.isEscolha)), criarListaFailure$)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.enviando.set(false));
    criarListaSuccess$.pipe(takeUntilDestroyed()).subscribe((lista) => {
      this.messageService.openSuccessMessage('Lista criada com sucesso', 1.5);
      this.isNaming.set(false);
      this.addProdutoToLista(lista);
    });
  }

  protected buscar() {
    this.listaFacade.getListas();
  }

  protected onListaClick(lista: Lista) {
    if (!this.enviando()) this.addProdutoToLista(lista);
  }

  protected onNovaListaClick(nome: string) {
    this.nome.set(nome);
    this.enviando.set(true);
    this.listaFacade.criarLista({ nome });
  }

  /** The list holds one of it then, however many it had. */
  private addProdutoToLista({ lista_id }: Lista) {
    const product = this.product();
    this.escolhida = lista_id;
    this.enviando.set(true);
    this.listaItensFacade.editItemLista(
      product.produto_id,
      1,
      lista_id,
      product.seletor_medida_id || SeletorDePeso.UNIDADE,
    );
    this.analyticsFacade.addMinhaLista(product);
  }

  /** Changes from other pages may still be on their way. */
  private readonly isEscolha = ({ alteracao }: { alteracao: AlteracaoNaLista }) =>
    alteracao.listaId === this.escolhida && alteracao.produto_id === this.product().produto_id;
}
