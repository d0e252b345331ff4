import { inject, Provider, Service } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { SeletorDePeso } from '@core/enums';
import { ListaItensFacade } from '@state/lists/lista-itens/lista-itens.facade';
import { AdicionarNaLista } from '@widgets/product-card/adicionar-na-lista';
import type { ProdutoChangedEvent } from '@widgets/product-card/produto-changed-event';
import { DestinoDasQuantidades } from '@widgets/spin/destino-das-quantidades';

/** The quantities of a list as its pages show and change them. */
@Service({ autoProvided: false })
export class QuantidadesDaListaService implements DestinoDasQuantidades {
  private readonly facade = inject(ListaItensFacade);

  /** Set by the page. */
  listaId = 0;
  readonly retiraEsgotados = true;
  readonly porProduto = toSignal(this.facade.itensDaListaTipoCarrinho$, { requireSync: true });

  /** A purchase in progress closes the cart, not the lists. */
  podeAlterar() {
    return true;
  }

  alterar({ produto, quantity, seletor_medida_id }: ProdutoChangedEvent) {
    const { produto_id = 0 } = produto;
    this.facade.editItemLista(
      produto_id,
      quantity,
      this.listaId,
      seletor_medida_id ?? SeletorDePeso.UNIDADE,
      quantity > (this.porProduto()[produto_id]?.quantidade ?? 0),
    );
  }
}

/** What the tiles of a list's page need. */
export const tilesDaLista: Provider[] = [
  QuantidadesDaListaService,
  { provide: DestinoDasQuantidades, useExisting: QuantidadesDaListaService },
  { provide: AdicionarNaLista, useValue: null },
];
