import { inject, InjectionToken } from '@angular/core';
import { AtualizarCarrinhoService } from '@state/cart/carrinho-itens/atualizar-carrinho.service';
import { CompraEmProcessoService } from '@state/context/compra-em-processo/compra-em-processo.service';
import type { ProdutoChangedEvent } from '../product-card/produto-changed-event';

/** Where the quantities go that customers choose on the cards of a page. */
export interface DestinoDasQuantidades {
  /** Asked at each press, before it shows. Who says no explains it. */
  podeAlterar(): boolean;
  alterar(mudanca: ProdutoChangedEvent): void;
  /** Its cards let customers take out what is sold out. */
  readonly retiraEsgotados?: boolean;
}

/** The cart, unless a page provides another place. */
export const DestinoDasQuantidades = new InjectionToken<DestinoDasQuantidades>(
  'DestinoDasQuantidades',
  {
    factory: () => {
      const compraEmProcesso = inject(CompraEmProcessoService);
      const carrinho = inject(AtualizarCarrinhoService);
      return {
        podeAlterar: () => compraEmProcesso.podeAlterarCarrinho(),
        alterar: (mudanca) => carrinho.setItemCarrinho(mudanca),
      };
    },
  },
);
