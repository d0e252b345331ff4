/*
 * Keeps several product lists in one entity state, keyed by showcase id, with one status for them
 * all. A call of an operation made by `lista` waits for centre and bucket, runs its request
 * through `pedir`, and stores the answer with picture paths and paginator. Paging methods change
 * only the paginator of one list; fetching the page is up to whoever watches `page$`. When the
 * centre changes, the base class empties the store.
 */
import { PAGINA_UNICA, type Paginator } from '@core/records/comum';
import type { Produto } from '@core/records/produto';
import { createEntityAdapter, EntityState, Update } from '@ngrx/entity';
import { loaded, LoadStatus, pending } from '@state/base/load-status';
import type { Centro } from '@state/context/centro-distribuicao/centro-selecionado';
import { combineLatestWith, mergeMap, Observable } from 'rxjs';
import { ListagemStore, ListaRecebida } from './listagem.store';

/** The products of one showcase. */
export interface VitrineProdutos {
  /** Of the showcase, or of the home's element that shows it. */
  id: number | string;
  title: string;
  /** The showcase is aimed at certain customers. */
  perfil?: boolean;
  produtos: Produto[];
  paginator: Paginator;
}

type Legenda = Pick<VitrineProdutos, 'id' | 'title' | 'perfil'>;

type ListaId = VitrineProdutos['id'];
/**
 * Has no sort order, so lists keep the order of their arrival, and a replaced list keeps its
 * place.
 */
const adapter = createEntityAdapter<VitrineProdutos>();
const { selectAll } = adapter.getSelectors();
/**
 * A list that hasn't come yet counts as a single page, so callers needn't check for it.
 */
const paginatorDe = ({ entities }: EntityState<VitrineProdutos>, id: ListaId) =>
  entities[id]?.paginator ?? PAGINA_UNICA;

/** Several lists of products side by side. */
export abstract class ListasProdutosStore extends ListagemStore<EntityState<VitrineProdutos>> {
  /** In the order in which they first came. */
  readonly listaVitrinesArray$ = this.select(this.data$, selectAll);
  readonly selectEntities$ = this.select(({ data }) => data.entities);
  readonly status$ = this.select(({ status }) => status);

  constructor() {
    super(adapter.getInitialState());
  }

  /**
   * Gives null for a list that isn't there, which differs from a list that came empty.
   */
  produtos$(id: ListaId | null | undefined) {
    return this.select(({ data }) => data.entities[id ?? '']?.produtos ?? null);
  }

  paginator$(id: ListaId) {
    return this.select(({ data }) => paginatorDe(data, id));
  }

  page$(id: ListaId) {
    return this.select(({ data }) => paginatorDe(data, id).page);
  }

  /** A page after the first is added to the products of its list. */
  addListaProdutos(listas: VitrineProdutos[]) {
    this.mudar(({ data }) => ({
      data: adapter.setMany(
        listas.map((lista) =>
          lista.paginator.page > 1
            ? {
                ...lista,
                produtos: [...(data.entities[lista.id]?.produtos ?? []), ...lista.produtos],
              }
            : lista,
        ),
        data,
      ),
      ...loaded,
    }));
  }

  /**
   * An unknown id changes no list, but the store counts as loaded all the same.
   */
  updateLista(update: Update<VitrineProdutos>) {
    this.mudar(({ data }) => ({ data: adapter.updateOne(update, data), ...loaded }));
  }

  /**
   * Clears the error of an earlier request; the lists stay.
   */
  override updateStatus(status: LoadStatus) {
    this.patchState({ status, error: null });
  }

  /**
   * Stops at the last page: of 2 pages, page 1 becomes 2, and a further call does nothing.
   */
  nextPage(id: ListaId) {
    const { page, total_pages } = paginatorDe(this.get().data, id);
    if (page < total_pages) this.setPaginator(id, { page: page + 1 });
  }

  goToPage({ listaId, page }: { listaId: ListaId; page: number }) {
    this.setPaginator(listaId, { page });
  }

  /**
   * Replaces the page counts too, but keeps the products until a first page takes their place.
   */
  resetPage(id: ListaId) {
    this.setPaginator(id, PAGINA_UNICA);
  }

  resetState() {
    this.setState(pending(adapter.getInitialState()));
  }

  /**
   * An answer without a paginator counts as a single page and so replaces its list instead of
   * adding to it.
   */
  updateProdutosAndPaginator({
    bucket,
    produtos,
    paginator = PAGINA_UNICA,
    ...legenda
  }: Legenda & { produtos: Produto[]; paginator?: Paginator; bucket: string }) {
    this.addListaProdutos([
      {
        ...legenda,
        produtos: produtos.map((produto) => this.mapProdutos(produto, bucket)),
        paginator,
      },
    ]);
  }

  /** Calls for different lists go side by side. */
  protected lista<A>(
    request: (centro: Centro, argumentos: A) => Observable<ListaRecebida>,
    legenda: (argumentos: A) => Legenda,
    { impressoes = true } = {},
  ) {
    // `mergeMap` lets a call run on when another one follows; `switchMap` would drop the list
    // still on its way. A new centre or bucket is paired with the latest call.
    return this.effect<A>((chamadas$: Observable<A>) =>
      chamadas$.pipe(
        combineLatestWith(this.contexto$),
        mergeMap(([argumentos, [centro, bucket]]) =>
          this.pedir(
            centro,
            (centro) => request(centro, argumentos),
            ({ data, paginator }) => {
              this.updateProdutosAndPaginator({
                ...legenda(argumentos),
                produtos: data,
                paginator,
                bucket,
              });
              // Sent after the list is stored, with the products as the service gave them.
              if (impressoes) this.produtoFacade.enviaImpressao(data);
            },
            this.isMostrada(legenda(argumentos).id),
          ),
        ),
      ),
    );
  }

  /**
   * A list already here is read again quietly: `pedir` then sets no loading status, and a failure
   * leaves a loaded store as it is.
   */
  protected isMostrada(id: ListaId) {
    return id in this.get().data.entities;
  }

  /**
   * Leaves the status alone, unlike adding or updating.
   */
  protected removeListas(isRemovida: (lista: VitrineProdutos) => boolean) {
    this.mudar(({ data }) => ({ data: adapter.removeMany(isRemovida, data) }));
  }

  protected esvaziar() {
    this.resetState();
  }

  /**
   * Reads the paginator inside `mudar`, so that it builds on the latest state. For a list that
   * isn't in the store, nothing is written.
   */
  private setPaginator(id: ListaId, change: Partial<Paginator>) {
    this.mudar(({ data }) => {
      const paginator = { ...paginatorDe(data, id), ...change };
      return { data: adapter.updateOne({ id: String(id), changes: { paginator } }, data) };
    });
  }
}
