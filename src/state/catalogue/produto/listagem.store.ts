import { inject, Signal } from '@angular/core';
import { describeFailure, Failure } from '@core/failures/failure';
import { type ApiResponse, PAGINA_UNICA, type Paginator } from '@core/records/comum';
import type { Produto } from '@core/records/produto';
import { tapResponse } from '@ngrx/operators';
import { BaseComponentStore } from '@state/base/base-component-store';
import { LoadStatus, SliceState } from '@state/base/load-status';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { BucketsService } from '@state/context/buckets/buckets.service';
import { Centro, centroSelecionado } from '@state/context/centro-distribuicao/centro-selecionado';
import {
  combineLatest,
  defer,
  EMPTY,
  filter,
  map,
  Observable,
  skip,
  Subject,
  takeUntil,
} from 'rxjs';
import { ProdutoFacade } from './produto.facade';

/** Products as a service lists them. */
export type ListaRecebida = Pick<ApiResponse<Produto[]>, 'data' | 'paginator'>;

/** A list of products as a page shows it, however it comes. */
export interface ListaDeProdutos {
  readonly produtos: Signal<readonly Produto[]>;
  readonly status: Signal<LoadStatus>;
  /** Only of a list that comes page by page. */
  readonly paginator?: Signal<Paginator>;
  nextPage?(): void;
  /** Asks once more for what has failed. */
  repetir(): void;
}

/** For an operation that always answers with the whole list. */
export const semPaginas = map(({ data }: ListaRecebida): ListaRecebida => ({
  data,
  paginator: { ...PAGINA_UNICA, total_items: data.length },
}));

/**
 * What every store of products shares: the centre for which it asks, the pictures, and the course
 * of a request. Prices belong to one centre: when another one is selected, nothing of it is left.
 */
export abstract class ListagemStore<T> extends BaseComponentStore<T> {
  protected readonly buckets = inject(BucketsService);
  protected readonly produtoFacade = inject(ProdutoFacade);
  private readonly outroCentro$ = new Subject<void>();
  /** What an operation waits for: the centre, and where its pictures are. */
  protected readonly contexto$: Observable<[centro: Centro | null, bucket: string]>;

  constructor(data: T) {
    super(data);
    const centro$ = this.centroDaLista();
    this.contexto$ = combineLatest([
      centro$,
      inject(BucketsFacade).bucketProduto$.pipe(filter((bucket) => bucket !== undefined)),
    ]);
    // Subscribed before any operation, which then begins with an empty store.
    centro$.pipe(skip(1), takeUntil(this.destroy$)).subscribe(() => {
      this.outroCentro$.next();
      this.esvaziar();
    });
  }

  /** The centre for which it asks; null while there is none. */
  protected centroDaLista(): Observable<Centro | null> {
    return centroSelecionado();
  }

  /** Back to the state before the first request. */
  protected abstract esvaziar(): void;

  mapProdutos(produto: Produto, bucket: string): Produto {
    return this.buckets.addBucketProduto(produto, bucket);
  }

  /**
   * Changes of the global state are told one after another, and what a listener changes meanwhile
   * waits: `mudanca` sees the store as it is when its turn comes.
   */
  protected mudar(mudanca: (state: SliceState<T>) => Partial<SliceState<T>>) {
    this.setState((state) => ({ ...state, ...mudanca(state) }));
  }

  /**
   * Keeps what a request brings, unless another centre has been selected meanwhile. `isReleitura`:
   * what is shown counts until the answer, and beyond a failure.
   */
  protected pedir<R>(
    centro: Centro | null,
    request: (centro: Centro) => Observable<R>,
    guardar: (resposta: R) => void,
    isReleitura = false,
  ): Observable<R> {
    if (!centro) return EMPTY;
    return defer(() => {
      if (!isReleitura) this.updateStatus(LoadStatus.LOADING);
      return request(centro);
    }).pipe(
      takeUntil(this.outroCentro$),
      tapResponse({
        next: guardar,
        error: (failure: Failure) => {
          if (isReleitura && this.get().status === LoadStatus.SUCCESS) return;
          this.updateError(describeFailure(failure));
        },
      }),
    );
  }
}
