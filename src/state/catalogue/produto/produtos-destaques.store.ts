/*
 * Loads the highlights of the selected centre as one titled list.
 */
import { inject, Service } from '@angular/core';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { ListasProdutosStore } from './listas-produtos.store';

@Service({ autoProvided: false })
export class ProdutosDestaquesStore extends ListasProdutosStore {
  private readonly api = inject(ProdutoApiService);

  readonly listaVitrinesDestaques$ = this.listaVitrinesArray$;

  /**
   * The `vitrineId` just labels the list: it isn't sent, so two different ids lead to the same
   * request.
   */
  readonly getVitrineById = this.lista<{ vitrineId: number | string }>(
    (centro) => this.api.getVitrine(...centro),
    ({ vitrineId }) => ({ id: vitrineId, title: 'Destaques' }),
    { impressoes: false },
  );
}
