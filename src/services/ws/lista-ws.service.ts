/*
 * Fetches a shared list by its slug and the participants of a list by its id. Both methods unwrap
 * the answer, so callers get the list or the array itself.
 */
import { inject, Service } from '@angular/core';
import type { Lista, ListaParticipante } from '@core/records/lista';
import { NEEDED } from '@core/records/shape';
import { map } from 'rxjs';
import { path } from '../clients/path';
import { filial, WsService } from '../clients/ws.service';

/**
 * What a caller may count on after `getListaPerSlug`; the other fields of `Lista` aren't promised.
 */
type ListaCompartilhada = Pick<Lista, 'id' | 'nome' | 'slug' | 'cliente'>;

@Service()
export class ListaWsService {
  private readonly ws = inject(WsService);

  /** The list of an invitation. */
  getListaPerSlug = (filialId: number, slug: string) =>
    this.ws
      .get<{ minhaLista: ListaCompartilhada }>(
        'getListaPerSlug',
        path`/loja/minha-listas/view/${slug}`,
        { minhaLista: { id: NEEDED } },
        filial(filialId),
      )
      .pipe(map(({ minhaLista }) => minhaLista));

  /**
   * Goes by the list's id. Whoever has just the slug gets the id from `getListaPerSlug` first.
   */
  getParticipantesMinhaLista = (filialId: number, listaId: number) =>
    this.ws
      .get<{ users: ListaParticipante[] }>(
        'getParticipantesMinhaLista',
        path`/loja/minha-lista-clientes/users/${listaId}`,
        { users: [{ id: NEEDED, cliente: {} }] },
        filial(filialId),
      )
      .pipe(map(({ users }) => users));
}
