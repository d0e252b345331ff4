/*
 * Keeps one product list for each dedicated showcase handed over, and splits the lists by their
 * perfil flag. A call is joined with the current centre and bucket, asks for the products of its
 * showcases in parallel, and hands the mapped lists to the base class together. A call for one
 * showcase takes the same path as a call for several. When saidaDoCliente emits, the lists with a
 * profile are removed and the others stay.
 */
import { inject, Service } from '@angular/core';
import { PAGINA_UNICA } from '@core/records/comum';
import type { VitrineDedicada } from '@core/records/produto';
import { ProdutoApiService } from '@services/store/produto-api.service';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { saidaDoCliente } from '@state/context/cliente/quem-compra';
import { defaultIfEmpty, forkJoin, mergeMap, takeUntil, tap } from 'rxjs';
import { isComPerfil } from '../vitrine-dedicada/vitrine-dedicada.facade';
import { ListasProdutosStore } from './listas-produtos.store';

/** Each centre has showcases of its own: when another one is selected, hand over the new ones. */
@Service({ autoProvided: false })
export class ProdutosVitrineDedicadaStore extends ListasProdutosStore {
  private readonly api = inject(ProdutoApiService);

  /**
   * The flag was set by isComPerfil when getVitrines stored the list: a showcase with perfil_ids
   * [1, 2] is left out here and appears in the stream below.
   */
  readonly listaVitrinesSemPerfil$ = this.select(this.listaVitrinesArray$, (listas) =>
    listas.filter(({ perfil }) => !perfil),
  );
  readonly listaVitrinesComPerfil$ = this.select(this.listaVitrinesArray$, (listas) =>
    listas.filter(({ perfil }) => perfil),
  );

  /** All of them, or none when one fails. */
  readonly getVitrines = this.effect<{ vitrines: VitrineDedicada[] }>((chamadas$) =>
    chamadas$.pipe(
      withLatestWhenReady(this.contexto$),
      mergeMap(([{ vitrines }, [centro, bucket]]) =>
        this.pedir(
          centro,
          (centro) =>
            forkJoin(vitrines.map(({ id }) => this.api.getVitrinesDedicadas(...centro, id))).pipe(
              defaultIfEmpty([]),
            ),
          (respostas) =>
            this.addListaProdutos(
              respostas.map(({ data, paginator = PAGINA_UNICA }, i) => ({
                id: vitrines[i].id,
                title: vitrines[i].descricao,
                perfil: isComPerfil(vitrines[i]),
                produtos: data.map((produto) => this.mapProdutos(produto, bucket)),
                paginator,
              })),
            ),
          vitrines.every(({ id }) => this.isMostrada(id)),
        ),
      ),
    ),
  );

  /**
   * Wraps the showcase in an array of one and leaves the work to getVitrines, where mergeMap lets
   * it run beside calls for other showcases.
   */
  readonly getVitrineById = this.effect<{ vitrine: VitrineDedicada }>((chamadas$) =>
    chamadas$.pipe(tap(({ vitrine }) => this.getVitrines({ vitrines: [vitrine] }))),
  );

  constructor() {
    super();
    // Bound to destroy$, so the subscription ends with the store.
    saidaDoCliente()
      .pipe(takeUntil(this.destroy$))
      .subscribe(() => this.removeListas(({ perfil }) => !!perfil));
  }
}
