/*
 * Presents the customer's shopping lists in two groups, own and shared, each described by an
 * object with its lists, texts, picture, columns and row actions. The lists come from ListaFacade,
 * which is asked on entry, and the row actions are handed to MinhaListaContainerService. When a
 * list is created while this page is in view, a dialog offers to open it.
 */
import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { SHORT_ABSENCE } from '@core/dom/back-in-view';
import { formatReais } from '@core/format/text';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import type { Lista } from '@core/records/lista';
import { ImagesPath } from '@core/settings/tokens';
import { LoadStatus } from '@state/base/load-status';
import { ListaFacade } from '@state/lists/lista/lista.facade';
import { ButtonComponent } from '@ui/button/button.component';
import { DialogService } from '@ui/dialog/dialog.service';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { Column, RowAction } from '@ui/table/data-table';
import { DataTableComponent } from '@ui/table/data-table.component';
import { TabGroupComponent } from '@ui/tabs/tab-group.component';
import { TabComponent } from '@ui/tabs/tab.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { filter } from 'rxjs';
import { MinhaListaContainerService } from '../acoes/minha-lista-container.service';
import { ListCardComponent } from './list-card.component';

/** The customer's shopping lists, and those that others share with the customer. */
@Component({
  selector: 'orv-lista-container',
  imports: [
    ButtonComponent,
    DataTableComponent,
    EmptyComponent,
    FalhaComponent,
    ListCardComponent,
    ScreenTitleComponent,
    SkeletonDirective,
    TabComponent,
    TabGroupComponent,
  ],
  templateUrl: './lista-container.component.html',
  styleUrl: './lista-container.component.scss',
  host: { role: 'main', '[class.orv-page-content]': 'isDesktop()' },
  providers: [PageView],
})
export class ListaContainerComponent {
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly pageView = inject(PageView);
  private readonly dialog = inject(DialogService);
  private readonly images = inject(ImagesPath);
  protected readonly router = inject(Router);
  protected readonly facade = inject(ListaFacade);
  protected readonly acoes = inject(MinhaListaContainerService);

  protected readonly isDesktop = computed(() => this.layoutUtils.isDesktop());
  private readonly status = toSignal(this.facade.statusListas$);
  /**
   * Both carregadas and falharam are false for an undefined status or one other than SUCCESS and
   * ERROR, which leaves waiting as a third state.
   */
  protected readonly carregadas = computed(() => this.status() === LoadStatus.SUCCESS);
  protected readonly falharam = computed(() => this.status() === LoadStatus.ERROR);

  /**
   * Used by both groups; the shared one spreads it into a new array and adds the creator. A
   * missing name reads 'Lista' and a missing count 0, as on the cards.
   */
  private readonly colunas: readonly Column<Lista>[] = [
    { title: 'Nome', text: ({ nome }) => nome || 'Lista' },
    { title: 'Produtos', text: ({ quantidade }) => quantidade || 0 },
    { title: 'Participantes', text: (lista) => lista.quantidade_participantes || 0 },
    { title: 'Valor Total', text: ({ preco }) => formatReais(preco) },
  ];
  /**
   * The cart action has to stay first, because the shared group picks it by index 0.
   */
  private readonly columnActions: readonly RowAction<Lista>[] = [
    {
      label: 'Adicionar lista ao carrinho',
      icon: 'icon-shopping_basket',
      // Offered from the first product on: a quantidade of 0 gives false and 1 gives true.
      isOffered: ({ quantidade }) => quantidade > 0,
      run: ({ lista_id }) => this.acoes.comprarListaClick(lista_id),
    },
    {
      label: 'Compartilhar lista',
      icon: 'icon-share',
      isOffered: () => true,
      // Sharing goes by the slug, whereas buying goes by lista_id and the two actions below take
      // the whole list.
      run: ({ slug }) => this.acoes.compartilharLista(slug),
    },
    {
      label: 'Renomear lista',
      icon: 'icon-edit',
      isOffered: () => true,
      run: (lista) => this.acoes.editarListaClick(lista),
    },
    {
      label: 'Excluir lista',
      icon: 'icon-delete_outline',
      isOffered: () => true,
      run: (lista) => this.acoes.deleteListClick(lista),
    },
  ];
  /**
   * Initialisers run from top to bottom, so images, facade, colunas and columnActions must stay
   * declared above this field, which reads them at once. The shared group offers only the buying
   * action, under another label and whatever the quantity. Only the first group sets podeCriar.
   */
  protected readonly grupos = [
    {
      titulo: 'Criadas por mim',
      listas: toSignal(this.facade.minhasListas$, { initialValue: [] }),
      vazio: 'Você ainda não criou nenhuma lista de compras.',
      imagem: `${this.images}list.svg`,
      colunas: this.colunas,
      acoes: this.columnActions,
      podeCriar: true,
    },
    {
      titulo: 'Compartilhadas',
      listas: toSignal(this.facade.compartilhadas$, { initialValue: [] }),
      vazio: 'Você ainda não possui listas compartilhadas.',
      imagem: `${this.images}share.svg`,
      colunas: [
        ...this.colunas,
        { title: 'Criador', text: ({ nome_criador }: Lista) => nome_criador },
      ],
      acoes: [{ ...this.columnActions[0], label: 'Comprar lista', isOffered: () => true }],
    },
  ];

  constructor() {
    // Tied to the entry and not to construction, so that the lists are asked for again when the
    // customer comes back to a page that was kept.
    this.pageView.onEnter(() => this.facade.getListas(), SHORT_ABSENCE);
    // A list may also be created while another page is on show. The filter drops those events, so
    // the dialog does not open from a page out of view. takeUntilDestroyed() needs no argument
    // here because a constructor runs in an injection context.
    this.facade.criarListaSuccess$
      .pipe(
        filter(() => this.pageView.isInView()),
        takeUntilDestroyed(),
      )
      .subscribe((lista) => void this.openSucessDialog(lista));
  }

  /**
   * Gives a list the same key after a reload, even though its object is a new one.
   */
  protected readonly porId = ({ lista_id }: Lista) => lista_id;

  protected goToList({ lista_id }: Lista) {
    // List 42 opens at /minha-conta/minhas-listas/detalhes/42 on the desktop and at
    // /minhas-listas/detalhes/42 on the phone. Both paths are absolute, so the current route plays
    // no part.
    const conta = this.isDesktop() ? '/minha-conta' : '';
    void this.router.navigate([`${conta}/minhas-listas/detalhes`, lista_id]);
  }

  private async openSucessDialog(lista: Lista) {
    const resposta = await this.dialog.perguntar({
      title: 'Lista criada com sucesso!',
      subTitle: 'Você já pode acessá-la e compartilhá-la com seus contatos!',
      buttonConfirmText: 'Acessar Lista',
    });
    // With any answer but 'sim' the customer stays on this page.
    if (resposta === 'sim') this.goToList(lista);
  }
}
