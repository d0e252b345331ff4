import { InjectionToken } from '@angular/core';
import type { ProdutoCard } from './produto-changed-event';

/**
 * Lets the customer choose the shopping list into which a product goes. The button on the cards is
 * there only where somebody provides this.
 */
export interface AdicionarNaLista {
  adicionarNaLista(produto: ProdutoCard): void;
}
export const AdicionarNaLista = new InjectionToken<AdicionarNaLista>('AdicionarNaLista');
