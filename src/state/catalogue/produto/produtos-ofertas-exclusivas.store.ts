/*
 * Lists the exclusive offers for the centre of the logged-in customer. The page number isn't
 * passed on to the request, and reporting of impressions is switched off.
 */
import { inject, Service } from '@angular/core';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { centroDoCliente } from '@state/context/cliente/quem-compra';
import { ProdutosPaginadosStore } from './produtos-paginados.store';

/** Waits for a customer, and goes with them. */
@Service({ autoProvided: false })
export class ProdutosOfertasExclusivasStore extends ProdutosPaginadosStore {
  private readonly api = inject(ProdutoApiService);

  readonly getOfertasExclusivas = this.lista((centro) => this.api.getOfertasExclusivas(...centro), {
    impressoes: false,
  });

  protected override centroDaLista() {
    return centroDoCliente();
  }
}
