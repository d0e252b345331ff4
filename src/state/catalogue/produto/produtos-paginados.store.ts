import { PAGINA_UNICA, type Paginator } from '@core/records/comum';
import type { Produto } from '@core/records/produto';
import { PAUSE } from '@state/base/fail-and-pause';
import { LoadStatus, pending } from '@state/base/load-status';
import type { Centro } from '@state/context/centro-distribuicao/centro-selecionado';
import { combineLatestWith, filter, Observable, startWith, Subject, switchMap, tap } from 'rxjs';
import { ListaDeProdutos, ListagemStore, ListaRecebida } from './listagem.store';

export interface ProdutosPaginados {
  produtos: Produto[];
  /** Of the last answer; between answers `page` is the page asked for. */
  paginator: Paginator;
}

/** One call of an operation. */
interface Chamada {
  request: (centro: Centro, page: number) => Observable<ListaRecebida>;
  impressoes: boolean;
}

const VAZIO: ProdutosPaginados = { produtos: [], paginator: PAGINA_UNICA };

/**
 * One list of products, which grows page by page or shows one page at a time. The latest call fills
 * it; another centre begins it again.
 */
export abstract class ProdutosPaginadosStore
  extends ListagemStore<ProdutosPaginados>
  implements ListaDeProdutos
{
  readonly produtos = this.selectSignal(({ data }) => data.produtos);
  readonly paginator = this.selectSignal(({ data }) => data.paginator);
  readonly status = this.selectSignal(({ status }) => status);
  readonly produtos$ = this.select(({ data }) => data.produtos);
  readonly paginator$ = this.select(({ data }) => data.paginator);
  readonly page$ = this.select(({ data }) => data.paginator.page);
  readonly status$ = this.select(({ status }) => status);
  /** The last page there is, when the answer to a page behind it has come. */
  readonly ultimaPagina$ = this.select(
    ({ data, status }) => {
      const { page, total_pages } = data.paginator;
      const ultima = Math.max(total_pages, 1);
      return status === LoadStatus.SUCCESS && page > ultima ? ultima : null;
    },
    { debounce: true },
  ).pipe(filter((pagina) => pagina !== null));

  private readonly paginaPedida$ = new Subject<number>();
  /** Where the list begins: an endless one at 1, a numbered one at the page chosen. */
  private primeiraPagina = 1;
  private falhouEm = 0;

  private readonly listar = this.effect<Chamada>((chamadas$) =>
    chamadas$.pipe(
      combineLatestWith(this.contexto$),
      switchMap(([{ request, impressoes }, [centro, bucket]]) =>
        this.paginas().pipe(
          switchMap((page) =>
            this.pedir(
              centro,
              (centro) => request(centro, page),
              ({ data, paginator }) => {
                this.updateProdutosAndPaginator({ produtos: data, paginator }, bucket);
                if (impressoes) this.produtoFacade.enviaImpressao(data);
              },
            ),
          ),
        ),
      ),
    ),
  );

  constructor() {
    super(VAZIO);
  }

  setData({ produtos, paginator = PAGINA_UNICA }: Partial<ProdutosPaginados>) {
    const isContinuacao = paginator.page > this.primeiraPagina;
    this.mudar(({ data }) => ({
      data: {
        produtos: [...(isContinuacao ? data.produtos : []), ...(produtos ?? [])],
        paginator,
      },
      status: LoadStatus.SUCCESS,
    }));
  }

  updateProdutosAndPaginator(
    { produtos = [], paginator }: Partial<ProdutosPaginados>,
    bucket: string,
  ) {
    this.setData({
      produtos: produtos.map((produto) => this.mapProdutos(produto, bucket)),
      paginator,
    });
  }

  override updateError(error: unknown) {
    this.falhouEm = Date.now();
    super.updateError(error);
  }

  /** One page at a time; a page that has failed is asked for again. */
  nextPage() {
    const { status, data } = this.get();
    const { page, total_pages } = data.paginator;
    if (status === LoadStatus.LOADING) return;
    if (status === LoadStatus.ERROR) {
      if (Date.now() - this.falhouEm > PAUSE) this.repetir();
    } else if (page < total_pages) {
      this.setPagina(page + 1);
      this.paginaPedida$.next(page + 1);
    }
  }

  repetir() {
    this.paginaPedida$.next(this.get().data.paginator.page);
  }

  /** Shows that page alone. */
  goToPage(page: number) {
    const { status, data } = this.get();
    const isACaminho = status === LoadStatus.LOADING && page === data.paginator.page;
    this.primeiraPagina = page;
    this.mudar(({ data }) => ({
      data: { produtos: [], paginator: { ...data.paginator, page } },
    }));
    if (!isACaminho) this.paginaPedida$.next(page);
  }

  /** The next call begins at the first page, and keeps what is shown until its answer. */
  resetPage() {
    this.primeiraPagina = 1;
    this.mudar(({ data }) => ({ data: { ...data, paginator: PAGINA_UNICA } }));
  }

  /** Nothing is shown until the answer to the next call, which begins at this page. The status stays. */
  resetState(page = 1) {
    this.primeiraPagina = page;
    this.mudar(() => ({ data: { produtos: [], paginator: { ...PAGINA_UNICA, page } } }));
  }

  /** `impressoes`: the sponsored products of the answer are reported as listed. */
  protected lista<A = void>(
    request: (centro: Centro, argumentos: A, page: number) => Observable<ListaRecebida>,
    { impressoes = true } = {},
  ) {
    return this.effect<A>((chamadas$: Observable<A>) =>
      chamadas$.pipe(
        tap((argumentos) =>
          this.listar({ impressoes, request: (centro, page) => request(centro, argumentos, page) }),
        ),
      ),
    );
  }

  protected esvaziar() {
    this.setState(pending(VAZIO));
  }

  /** The pages of a list that begins now. */
  private paginas() {
    this.setPagina(this.primeiraPagina);
    return this.paginaPedida$.pipe(startWith(this.primeiraPagina));
  }

  private setPagina(page: number) {
    this.mudar(({ data: { produtos, paginator } }) =>
      page === paginator.page ? {} : { data: { produtos, paginator: { ...paginator, page } } },
    );
  }
}
