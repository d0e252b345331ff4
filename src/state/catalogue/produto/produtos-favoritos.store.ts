/*
 * Lists a customer's favourites, all of them or those of one department. Neither request takes a
 * page number, so semPaginas has the answer count as the whole list.
 */
import { inject, Service } from '@angular/core';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { centroDoCliente } from '@state/context/cliente/quem-compra';
import { semPaginas } from './listagem.store';
import { ProdutosPaginadosStore } from './produtos-paginados.store';

/** Waits for a customer, and goes with them. */
@Service({ autoProvided: false })
export class ProdutosFavoritosStore extends ProdutosPaginadosStore {
  private readonly api = inject(ProdutoApiService);

  readonly getFavoritos = this.lista((centro) => this.api.getFavoritos(...centro).pipe(semPaginas));

  readonly getFavoritosByDepartamento = this.lista<{ cmId: number; filtro: string }>(
    (centro, { cmId, filtro }) =>
      this.api.getFavoritosByDepartamento(...centro, cmId, filtro).pipe(semPaginas),
    { impressoes: false },
  );

  /**
   * Replaces the centre that the list follows, which is why nothing is requested before somebody
   * has logged in.
   */
  protected override centroDaLista() {
    return centroDoCliente();
  }
}
