import { inject, Service } from '@angular/core';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { semPaginas } from './listagem.store';
import { ProdutosPaginadosStore } from './produtos-paginados.store';

@Service({ autoProvided: false })
export class ProdutosOfertasStore extends ProdutosPaginadosStore {
  private readonly api = inject(ProdutoApiService);

  /** The highlights. */
  readonly getVitrine = this.lista((loja) => this.api.getVitrine(...loja).pipe(semPaginas));

  readonly getOfertasByTag = this.lista<{ tag: string; filtro?: string }>(
    (loja, { tag, filtro = '' }, page) => this.api.getOfertasByTag(...loja, tag, page, filtro),
  );

  readonly getOfertasById = this.lista<{ id: number; filtro: string }>(
    (loja, { id, filtro }, page) => this.api.getOfertasById(...loja, id, filtro, page),
  );

  readonly getTodasOfertas = this.lista<{ filtro: string }>((loja, { filtro }, page) =>
    this.api.getTodasOfertas(...loja, filtro, page),
  );
}
