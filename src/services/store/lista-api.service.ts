/*
 * Reads, creates, renames, joins and deletes shopping lists. The customer's own lists and the
 * shared ones come from separate addresses. Reading and renaming need branch and cd, while
 * creating, joining and deleting go to the address of the branch alone.
 */
import { inject, Service } from '@angular/core';
import { Lista } from '@core/records/lista';
import { ApiService } from '../clients/api.service';
import { namedByAddress } from '../clients/http-error.interceptor';
import { path } from '../clients/path';

/** The customer's shopping lists. */
@Service()
export class ListaApiService {
  private readonly api = inject(ApiService);

  getMinhasListas = (filialId: number, cdId: number) =>
    this.api.get<Lista[]>(
      'getMinhasListas',
      this.api.filialAndCdUrl(filialId, cdId) + '/listas/personalizadas/minhas_listas',
      [Lista],
    );

  getListasCompartilhadas = (filialId: number, cdId: number) =>
    this.api.get<Lista[]>(
      'getListasCompartilhadas',
      this.api.filialAndCdUrl(filialId, cdId) + '/listas/personalizadas/compartilhadas',
      [Lista],
    );

  getMinhaLista = (filialId: number, cdId: number, listaId: number) =>
    this.api
      .get<Lista>(
        'getMinhaLista',
        this.api.filialAndCdUrl(filialId, cdId) + path`/listas/personalizadas/${listaId}`,
        Lista,
      )
      .pipe(namedByAddress(listaId));

  /**
   * The cd has no effect on the request. Only nome is taken from the argument, so a caller may
   * pass a whole list without sending its other fields.
   */
  criarLista = (filialId: number, _cdId: number, { nome }: Pick<Lista, 'nome'>) =>
    this.api.post<Lista>(
      'criarLista',
      this.api.filialUrl(filialId) + '/listas/add',
      { nome },
      Lista,
    );

  /**
   * Hands the id to put apart from the body, which holds nothing but the name; other changes made
   * to the list do not reach the server.
   */
  editarLista = (filialId: number, cdId: number, lista: Pick<Lista, 'lista_id' | 'nome'>) =>
    this.api.put<Lista>(
      'editarLista',
      this.api.filialAndCdUrl(filialId, cdId) + '/listas/edit',
      lista.lista_id,
      { nome: lista.nome },
      Lista,
    );

  /** Joins a list that someone else shares. */
  participarLista = (filialId: number, convite: Pick<Lista, 'slug'>) =>
    this.api.post(
      'participarLista',
      this.api.filialUrl(filialId) + '/listas/personalizadas/aceitar_convite',
      convite,
    );

  excluirLista = (filialId: number, listaId: number) =>
    this.api.delete('excluirLista', this.api.filialUrl(filialId) + path`/listas/delete/${listaId}`);
}
