import { inject, Service } from '@angular/core';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { lojaDoCliente } from '@state/context/cliente/loja-do-cliente';
import { semPaginas } from './listagem.store';
import { ProdutosPaginadosStore } from './produtos-paginados.store';

/** Waits for a customer, and goes with them. */
@Service({ autoProvided: false })
export class ProdutosFavoritosStore extends ProdutosPaginadosStore {
  private readonly api = inject(ProdutoApiService);

  readonly getFavoritos = this.lista((loja) => this.api.getFavoritos(...loja).pipe(semPaginas));

  readonly getFavoritosByDepartamento = this.lista<{ cmId: number; filtro: string }>(
    (loja, { cmId, filtro }) =>
      this.api.getFavoritosByDepartamento(...loja, cmId, filtro).pipe(semPaginas),
    { impressoes: false },
  );

  protected override lojaDaLista() {
    return lojaDoCliente();
  }
}
