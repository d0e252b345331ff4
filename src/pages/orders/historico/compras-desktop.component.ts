/*
 * Describes the tables of the wide order history: which columns they have, how a row's cells are
 * worded and coloured, and which actions a row offers. The lists and the tab come from the shared
 * `HistoricoService`; actions are handed to `AcoesCompraService`. The columns and actions are
 * fixed arrays of functions that take an order, so they need no rebuilding when the list changes.
 */
import { Component, inject } from '@angular/core';
import { DataPipe } from '@core/format/data.pipe';
import { comIniciaisMaiusculas, formatReais } from '@core/format/text';
import type { Compra } from '@core/records/compra';
import { ImagesPath } from '@core/settings/tokens';
import { DropdownButtonDirective } from '@ui/dropdown/dropdown-button.directive';
import { DropdownContentDirective } from '@ui/dropdown/dropdown-content.directive';
import { DropdownDirective } from '@ui/dropdown/dropdown.directive';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { InfiniteScrollComponent } from '@ui/infinite-scroll/infinite-scroll.component';
import { Column, RowAction } from '@ui/table/data-table';
import { DataTableComponent } from '@ui/table/data-table.component';
import { TabGroupComponent } from '@ui/tabs/tab-group.component';
import { TabComponent } from '@ui/tabs/tab.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { AcoesCompraService } from '../acoes/acoes-compra.service';
import { enderecoDeRastreio, opcoesDaCompra, podeFazer } from '../acoes/acoes-da-compra';
import { HistoricoService, TAB_COMPRAS, TAB_TROCAS } from './historico.service';
import { TextoTrocaDevolucaoPipe } from './texto-troca-devolucao.pipe';

/** The order history in a wide window: tables, whose rows offer what can be done with an order. */
@Component({
  selector: 'orv-compras-desktop',
  imports: [
    DataTableComponent,
    DropdownButtonDirective,
    DropdownContentDirective,
    DropdownDirective,
    EmptyComponent,
    FalhaComponent,
    InfiniteScrollComponent,
    TabComponent,
    TabGroupComponent,
    TextoTrocaDevolucaoPipe,
  ],
  templateUrl: './compras-desktop.component.html',
  styleUrl: './compras-desktop.component.scss',
  providers: [DataPipe],
})
export class ComprasDesktopComponent {
  private readonly acoes = inject(AcoesCompraService);
  private readonly data = inject(DataPipe);
  protected readonly historico = inject(HistoricoService);
  protected readonly images = inject(ImagesPath);
  /**
   * A template sees only members of its class, so the tab constants are repeated as fields.
   */
  protected readonly TAB_COMPRAS = TAB_COMPRAS;
  protected readonly TAB_TROCAS = TAB_TROCAS;

  protected readonly colunas: readonly Column<Compra>[] = [
    { title: 'Compra', text: ({ id }) => id },
    { title: 'Data', text: ({ created }) => this.data.transform(created) },
    { title: 'Produtos', text: ({ produtos }) => `${produtos.length} itens` },
    { title: 'Valor Total', text: ({ valor_final }) => formatReais(valor_final) },
    {
      title: 'Status',
      width: '1.5fr',
      text: ({ status_cliente }) => comIniciaisMaiusculas(status_cliente),
      // Looked up by the text as it came, not by the recased one that is shown. A status other
      // than these two gets 'info'.
      tone: ({ status_cliente }) =>
        (({ Finalizada: 'success', Cancelada: 'error' }) as const)[status_cliente] ?? 'info',
    },
  ];
  /**
   * Spreads `colunas`, so it has to stay below it: fields are initialised from top to bottom.
   */
  protected readonly colunasComRastreio: readonly Column<Compra>[] = [
    ...this.colunas,
    { title: 'Rastrear Compra', icon: 'icon-location_on', link: enderecoDeRastreio },
  ];
  /**
   * Each pair names an action and its label. The options built from them are recast into the shape
   * that the table expects.
   */
  protected readonly columnActions: readonly RowAction<Compra>[] = opcoesDaCompra(
    ['repetir', 'Repetir Compra'],
    ['trocar', 'Solicitar Troca ou Devolução'],
    ['cancelar', 'Cancelar Compra'],
    ['pagar', 'Realizar Pagamento'],
  ).map((opcao) => ({
    label: opcao.label,
    icon: opcao.icon,
    color: opcao.cor,
    // Decided for each order, so two rows may offer different actions.
    isOffered: (compra) => podeFazer(compra, opcao),
    run: (compra) => this.acoes.fazer(opcao.acao, compra),
  }));

  /**
   * Gives a row its identity by the order's id, which stays the same when a new request brings new
   * objects.
   */
  protected readonly porId = ({ id }: Compra) => id;
}
