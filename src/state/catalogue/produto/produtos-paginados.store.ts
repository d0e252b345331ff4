import { PAGINA_UNICA, type Paginator } from '@core/records/comum';
import type { Produto } from '@core/records/produto';
import { PAGING_PAUSE } from '@state/base/fail-and-pause';
import { keepIdentity } from '@state/base/keep-identity';
import { LoadStatus, pending } from '@state/base/load-status';
import type { Centro } from '@state/context/centro-distribuicao/centro-selecionado';
import {
  combineLatestWith,
  defer,
  filter,
  forkJoin,
  Observable,
  startWith,
  Subject,
  switchMap,
  tap,
} from 'rxjs';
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
 * it, and reads anew as many pages as it holds; another centre begins it again.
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
  /** The last page that is shown, and the last of them that the latest call has read. */
  private mostradaAte = 0;
  private lidaAte = 0;
  private falhouEm = 0;

  private readonly listar = this.effect<Chamada>((chamadas$) =>
    chamadas$.pipe(
      combineLatestWith(this.contexto$),
      switchMap(([chamada, [centro, bucket]]) =>
        this.paginas().pipe(switchMap((page) => this.ler(chamada, centro, bucket, page))),
      ),
    ),
  );

  constructor() {
    super(VAZIO);
  }

  setData({ produtos, paginator = PAGINA_UNICA }: Partial<ProdutosPaginados>) {
    const isContinuacao =
      paginator.page > this.primeiraPagina && this.lidaAte >= this.primeiraPagina;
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
    const vistos = new Map(this.get().data.produtos.map((produto) => [produto.id, produto]));
    this.setData({
      produtos: produtos.map((produto) =>
        keepIdentity(vistos.get(produto.id), this.mapProdutos(produto, bucket)),
      ),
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
      if (Date.now() - this.falhouEm > PAGING_PAUSE) this.repetir();
    } else if (page < total_pages) {
      this.setPagina(page + 1);
      this.updateStatus(LoadStatus.LOADING);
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
    this.mostradaAte = 0;
    this.lidaAte = page - 1;
    this.mudar(({ data }) => ({
      data: { produtos: [], paginator: { ...data.paginator, page } },
    }));
    if (!isACaminho) this.paginaPedida$.next(page);
  }

  /** The next call begins at the first page, and keeps what is shown until its answer. */
  resetPage() {
    this.primeiraPagina = 1;
    this.mostradaAte = 0;
    this.mudar(({ data }) => ({ data: { ...data, paginator: PAGINA_UNICA } }));
  }

  /** Nothing is shown until the answer to the next call, which begins at this page. The status stays. */
  resetState(page = 1) {
    this.primeiraPagina = page;
    this.mostradaAte = 0;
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
    this.mostradaAte = 0;
    this.setState(pending(VAZIO));
  }

  /** The last of those to be read: at first as far as the list goes. */
  private paginas(): Observable<number> {
    return defer(() => {
      const page = Math.max(this.primeiraPagina, this.mostradaAte);
      this.lidaAte = this.primeiraPagina - 1;
      this.setPagina(page);
      return this.paginaPedida$.pipe(startWith(page));
    });
  }

  private ler(
    { request, impressoes }: Chamada,
    centro: Centro | null,
    bucket: string,
    ate: number,
  ) {
    const de = Math.min(this.lidaAte + 1, ate);
    const isReleitura = de === this.primeiraPagina && this.mostradaAte > 0;
    return this.pedir(
      centro,
      (centro) => forkJoin(Array.from({ length: ate - de + 1 }, (_, i) => request(centro, de + i))),
      (paginas) => {
        const produtos = paginas.flatMap(({ data }) => data);
        const { paginator } = paginas[paginas.length - 1];
        this.updateProdutosAndPaginator({ produtos, paginator }, bucket);
        this.mostradaAte = this.lidaAte = ate;
        if (impressoes && !isReleitura) this.produtoFacade.enviaImpressao(produtos);
      },
      isReleitura,
    );
  }

  private setPagina(page: number) {
    this.mudar(({ data: { produtos, paginator } }) =>
      page === paginator.page ? {} : { data: { produtos, paginator: { ...paginator, page } } },
    );
  }
}
