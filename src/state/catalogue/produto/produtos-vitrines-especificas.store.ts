/*
 * Loads the products of several showcases with one request and keeps them as a single list. The
 * list is stored under vitrineId, while only the ids in vitrinesId go to the server.
 */
import { inject, Service } from '@angular/core';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { ListasProdutosStore } from './listas-produtos.store';

@Service({ autoProvided: false })
export class ProdutosVitrinesEspecificasStore extends ListasProdutosStore {
  private readonly api = inject(ProdutoApiService);

  /** The products of all those showcases as one list. */
  readonly getVitrineById = this.lista<{ vitrineId: number | string; vitrinesId: number[] }>(
    (centro, { vitrinesId }) => this.api.getVitrinesEspecificas(...centro, vitrinesId),
    ({ vitrineId }) => ({ id: vitrineId, title: '' }),
  );
}
