import { inject, Service } from '@angular/core';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { lojaDoCliente } from '@state/context/cliente/loja-do-cliente';
import { ProdutosPaginadosStore } from './produtos-paginados.store';

/** Waits for a customer, and goes with them. */
@Service({ autoProvided: false })
export class ProdutosOfertasExclusivasStore extends ProdutosPaginadosStore {
  private readonly api = inject(ProdutoApiService);

  readonly getOfertasExclusivas = this.lista((loja) => this.api.getOfertasExclusivas(...loja), {
    impressoes: false,
  });

  protected override lojaDaLista() {
    return lojaDoCliente();
  }
}
