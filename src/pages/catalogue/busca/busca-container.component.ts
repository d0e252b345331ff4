/*
 * Runs a product search, held as a term and a text of filters. In the storefront the address is
 * the source: buscar, filtrar and ordenar end in mudar, which navigates, and the changed
 * parameters return through busca$. In the app mudar pushes into the subject that busca$ is there.
 * From busca$ the inherited seguirConsulta resets the store and requests products, while the
 * facade supplies the filters on offer. termoPedido bridges the time between asking for a term and
 * its return, so it has to be set before mudar runs.
 */
import { Location, NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NavigationBehaviorOptions, Params } from '@angular/router';
import { FilterType, PaginaFiltro } from '@core/enums';
import { isOrdenacao, isTodos, opcoesEscolhidas } from '@core/format/filtros';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { GoBackDirective } from '@core/navigation/go-back.directive';
import { PageView } from '@core/navigation/page-view';
import type { ClassificacaoMercadologica, Filtro, OpcaoFiltro } from '@core/records/produto';
import { CodeScannerService } from '@services/phone/code-scanner.service';
import { LoadStatus } from '@state/base/load-status';
import { AtualizarCarrinhoService } from '@state/cart/carrinho-itens/atualizar-carrinho.service';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { ClassificacaoMercadologicaFacade } from '@state/catalogue/classificacao-mercadologica/classificacao-mercadologica.facade';
import {
  comEscolhas,
  comTexto,
  marcar,
  parametrosDoTexto,
  substituir,
  textoDosFiltros,
  textoDosParametros,
} from '@state/catalogue/filtro/filtros';
import { BuscaStore } from '@state/catalogue/produto/busca.store';
import { ProdutosFavoritosStore } from '@state/catalogue/produto/produtos-favoritos.store';
import { ProdutosMaisVendidosStore } from '@state/catalogue/produto/produtos-mais-vendidos.store';
import { ButtonIconRoundedComponent } from '@ui/button/button-icon-rounded.component';
import { MessageService } from '@ui/message/message.service';
import { SearchEvent } from '@ui/search/search-event';
import { SearchComponent } from '@ui/search/search.component';
import {
  BehaviorSubject,
  distinctUntilChanged,
  EMPTY,
  map,
  merge,
  Observable,
  switchMap,
  tap,
} from 'rxjs';
import { ListagemComponent } from '../base/listagem.component';
import { PaginaFiltravelDirective } from '../base/pagina-filtravel.directive';
import { BuscaComponent } from './busca.component';
import { CampoDoCabecalho } from './campo-do-cabecalho';
import { LerCodigoComponent } from './ler-codigo.component';
import { SemResultadoComponent } from './sem-resultado.component';

/** What is searched for, and how. Only the customer changes it. */
interface Busca {
  /**
   * Trimmed, and empty while nothing is searched for.
   */
  termo: string;
  /** The chosen filters and the order as the services read them. */
  filtro: string;
}

/** From so many letters on a word is searched for while it is being typed. */
const PRIMEIRAS_LETRAS = 3;
const inicioDe = (termo: string) => termo.slice(0, PRIMEIRAS_LETRAS);

/**
 * A missing term becomes empty. String also covers a parameter that is repeated in the address,
 * which the router hands over as an array.
 */
const doEndereco = (params: Params): Busca => ({
  termo: String(params['termo'] ?? '').trim(),
  filtro: textoDosParametros(params),
});

/**
 * Unmarks the options that isTodos recognises, so that two sets of filters differing only in those
 * give the same text and count as unchanged in filtrar.
 */
const textoDasEscolhas = (filtros: readonly Filtro[]) =>
  textoDosFiltros(marcar(filtros, (opcao) => opcao.checked && !isTodos(opcao)));

/**
 * Finds products by a word or a code. The storefront has its field in the header and keeps the search
 * in the address, the app has both in the page.
 */
@Component({
  selector: 'orv-busca-container',
  imports: [
    BuscaComponent,
    ButtonIconRoundedComponent,
    GoBackDirective,
    LerCodigoComponent,
    ListagemComponent,
    NgTemplateOutlet,
    SearchComponent,
    SemResultadoComponent,
  ],
  templateUrl: './busca-container.component.html',
  styleUrl: './busca-container.component.scss',
  providers: [BuscaStore, PageView, ProdutosFavoritosStore, ProdutosMaisVendidosStore],
})
export class BuscaContainerComponent extends PaginaFiltravelDirective {
  private readonly location = inject(Location);
  private readonly codeScannerService = inject(CodeScannerService);
  private readonly messageService = inject(MessageService);
  protected readonly atualizarCarrinhoService = inject(AtualizarCarrinhoService);
  protected readonly departamentos = inject(ClassificacaoMercadologicaFacade);
  protected readonly store = inject(BuscaStore);
  protected readonly favoritos = inject(ProdutosFavoritosStore);
  protected readonly maisVendidos = inject(ProdutosMaisVendidosStore);

  /** They stand below the others, and would move when those come. */
  protected readonly favoritosAbaixo = computed(() => {
    // A failed request no longer counts as on its way, so the favourites appear then too.
    const status = this.maisVendidos.status();
    const isACaminho = status === LoadStatus.PENDING || status === LoadStatus.LOADING;
    return isACaminho ? [] : this.favoritos.produtos();
  });

  private readonly layoutUtils = inject(LayoutUtilsService);
  protected readonly isSite = this.layoutUtils.isDesktopWithoutScreenWidth();
  /**
   * In the storefront a change of page has to keep the term and filters in the address, and a
   * changed search begins at the page named there.
   */
  protected override readonly consultaNoEndereco = this.isSite;

  protected readonly arvore = toSignal(this.departamentos.arvore$, { requireSync: true });
  protected readonly arvoreFalhou = toSignal(this.departamentos.hasError$);
  protected readonly produtosNoCarrinho = toSignal(inject(CarrinhoItensFacade).produtosNoCarrinho$);

  private readonly inicial = doEndereco(this.route.snapshot.queryParams);
  /**
   * The app begins without a term, whatever the address names, but keeps its filters for the first
   * term to take.
   */
  private readonly buscaDoApp$ = new BehaviorSubject<Busca>({ ...this.inicial, termo: '' });
  private readonly busca$: Observable<Busca> = this.isSite
    ? this.route.queryParams.pipe(map(doEndereco))
    : this.buscaDoApp$;
  /**
   * Has a value at once, which the field initialisers below and the constructor rely on.
   */
  protected readonly busca = toSignal(this.busca$, {
    initialValue: this.isSite ? this.inicial : this.buscaDoApp$.value,
  });
  protected readonly title = computed(() => {
    const { termo } = this.busca();
    return termo ? `Busca por "${termo}"` : 'Busca';
  });

  /**
   * In the storefront termoDigitado is the header's own signal, not a copy: setting it here
   * changes the field there, so it is emptied when this page goes out of view.
   */
  private readonly campoDoCabecalho = inject(CampoDoCabecalho);
  /** What stands in the field. */
  protected readonly termoDigitado = this.isSite
    ? this.campoDoCabecalho.termo
    : signal(this.busca().termo);
  /** The term asked for last: it reaches the address a little later. */
  private termoPedido = '';

  private readonly filtroOrdenacao: Filtro = {
    ...this.filtroFacade.filtroOrdenacao,
    type: FilterType.EXTERNAL,
  };
  /** Keeps the place of the filters that a new term will bring. */
  private readonly filtrosIniciais: Filtro[] = [
    {
      name: 'departamento',
      label: 'Departamentos',
      type: FilterType.INTERNAL,
      multiple: false,
      options: [],
    },
  ];
  private readonly filtrosBusca = toSignal(this.filtroFacade.filtrosBusca$, { requireSync: true });
  /** What the last answer offers, with the choices of the search. */
  protected readonly filtros = linkedSignal<{ busca: Busca; recebidos: Filtro[] }, Filtro[]>({
    source: () => ({
      busca: this.busca(),
      recebidos: [...this.filtrosBusca().filter((f) => !isOrdenacao(f)), this.filtroOrdenacao],
    }),
    // Under the same term the previous filters, marked from the current text, are carried into the
    // received ones. Under another term, say from mel to sal, or on the first run, nothing is
    // carried over and the text alone decides.
    computation: ({ busca: { termo, filtro }, recebidos }, antes) => {
      const atuais = antes?.source.busca.termo === termo ? comTexto(antes.value, filtro) : [];
      return comTexto(comEscolhas(recebidos, atuais), filtro);
    },
  });
  private readonly produtosLoaded = toSignal(this.store.loaded$);
  private readonly filtrosLoaded = toSignal(this.filtroFacade.loaded$);
  /**
   * Both have to be there. Before its first value a signal is undefined, which counts as loading.
   */
  protected readonly isLoadingFilters = computed(
    () => !this.produtosLoaded() || !this.filtrosLoaded(),
  );

  /** A wide list shows its title, unless it has nothing to show. */
  protected readonly temTitulo = computed(() => {
    // An answer without products keeps the title only if some filter is chosen. After a failure
    // without products there is none.
    if (!this.layoutUtils.isDesktop() || !this.busca().termo) return false;
    const status = this.store.status();
    if (this.store.produtos().length || status === LoadStatus.LOADING) return true;
    return status === LoadStatus.SUCCESS && opcoesEscolhidas(this.filtros()).length > 0;
  });

  constructor() {
    super();
    this.pageView.onEnter(() => {
      this.departamentos.loadArvore();
      this.favoritos.getFavoritos();
      this.maisVendidos.getMaisVendidos();
    });

    // A term that buscar asked for leaves the field alone: typing le asks for the empty term, yet
    // both letters stay. A term from elsewhere, such as a step back, is written into the field.
    this.busca$.pipe(takeUntilDestroyed()).subscribe(({ termo }) => {
      // The address may lag behind the field, but a step through the history changes it.
      if (termo !== this.termoPedido) this.termoDigitado.set(termo);
      // Set after the comparison, so that buscar measures the next term against the one now
      // searched for.
      this.termoPedido = termo;
    });
    // A new term puts the placeholder into the state; a change of filters alone does not. It
    // happens at once, while seguirConsulta defers its request, so the placeholder is in place
    // before the products are asked for.
    this.busca$
      .pipe(
        map(({ termo }) => termo),
        distinctUntilChanged(),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.filtroFacade.aplicarFiltro(this.filtrosIniciais, PaginaFiltro.busca));
    // As one text, term and filters are compared together, and a change of either begins the list
    // again. The text serves just for that: listar reads the search itself from the signal.
    this.seguirConsulta({
      store: this.store,
      isSite: () => this.isSite,
      consulta$: this.busca$.pipe(map((busca) => JSON.stringify(busca))),
      listar: () => this.store.buscaProdutos(this.busca()),
    });
    if (this.isSite) this.usarCampoDoCabecalho();
  }

  /**
   * Other pages use the same header, so its events count only while this page is in view. Leaving
   * empties the field, and returning restores the term. A clear arrives without an event and so
   * leads to limpar.
   */
  private usarCampoDoCabecalho() {
    const { search, clear, focus } = this.campoDoCabecalho;
    this.pageView.isInView$
      .pipe(
        tap((isInView) => this.termoDigitado.set(isInView ? this.busca().termo : '')),
        switchMap((isInView) => (isInView ? merge(search, clear) : EMPTY)),
        takeUntilDestroyed(),
      )
      .subscribe((event) => (event ? this.search(event) : this.limpar()));
    if (!this.busca().termo) focus.next();
  }

  /** Too few letters are no term, unless the customer says so. */
  protected search({ type, value }: SearchEvent) {
    // While typing, le has two letters and searches for nothing, lei has three and is searched
    // for. Pressing enter searches for le as well.
    const termo = value.trim();
    const isTermo = type === 'SearchEvent.enter' || termo.length >= PRIMEIRAS_LETRAS;
    this.buscar(isTermo ? termo : '');
  }

  /**
   * Overrides the choice made in buscar, so that clearing takes its own place in the history and a
   * step back finds the term again.
   */
  protected limpar() {
    this.buscar('', { replaceUrl: false });
  }

  protected async scanCode() {
    try {
      const code = await this.codeScannerService.scanBarcode();
      // Without a code the field and the search stay as they were.
      if (!code) return;
      // Has to be written here: buscar records the term as asked for, so the subscription to
      // busca$ will not copy it into the field.
      this.termoDigitado.set(code);
      this.buscar(code);
    } catch {
      this.messageService.openErrorMessage(
        'Ocorreu um erro ao ler código de barras, tente novamente.',
        1.5,
      );
    }
  }

  protected categoriaItemClick({ link }: ClassificacaoMercadologica) {
    void this.router.navigateByUrl(`/departamentos${link}`);
  }

  /**
   * The answer comes once, when the address names this page again. If the customer has changed
   * nothing, filtrar ends without a new search.
   */
  protected abrirFiltros() {
    this.perguntarFiltros(PaginaFiltro.busca, this.filtros()).subscribe((filtros) =>
      this.filtrar(filtros),
    );
  }

  protected filtrar(mudados: readonly Filtro[]) {
    // The argument may hold just some of the filters, as from ordenar, which passes the order
    // alone; the others keep their choices.
    const filtro = textoDasEscolhas(substituir(this.filtros(), mudados));
    if (filtro === textoDasEscolhas(this.filtros())) return;
    this.mudar({ termo: this.busca().termo, filtro });
  }

  /**
   * At most the pressed value stays marked. Pressing an option off leaves no order at all.
   */
  protected ordenar({ value, checked }: OpcaoFiltro) {
    const ordem = this.filtros().filter(isOrdenacao);
    this.filtrar(marcar(ordem, (opcao) => checked && opcao.value === value));
  }

  /** Each term begins without filters, but the first takes those that the address has brought. */
  private buscar(termo: string, options?: NavigationBehaviorOptions) {
    const antes = this.termoPedido;
    // The same term again starts no search, but repeats one that has failed.
    if (termo === antes) {
      if (this.store.status() === LoadStatus.ERROR) this.store.repetir();
      return;
    }
    // Before mudar, because in the app the subject emits during that call, and the subscriber
    // would take the term for a foreign one and overwrite the field.
    this.termoPedido = termo;
    // With filters but no term in the address, searching for mel keeps them; going on from mel to
    // sal drops them. The state marks the entry as typed, for isContinuacao to find next time.
    this.mudar(
      { termo, filtro: antes ? '' : this.busca().filtro },
      { replaceUrl: this.isContinuacao(antes, termo), state: { digitando: true }, ...options },
    );
  }

  /** A word being typed takes one place in the history, however often the customer pauses. */
  private isContinuacao(antes: string, termo: string) {
    // An entry made by a change of filters lacks the mark, so the next term gets a place of its
    // own. On a marked entry, lei and leite share their first three letters and the latter
    // replaces the former, while mel after lei is added.
    const { digitando } = (this.location.getState() ?? {}) as { digitando?: boolean };
    return !!digitando && (!antes || !termo || inicioDe(antes) === inicioDe(termo));
  }

  private mudar(busca: Busca, options?: NavigationBehaviorOptions) {
    if (!this.isSite) return this.buscaDoApp$.next(busca);
    const { termo, filtro } = busca;
    // A null term leaves the address. The page number is not passed on, so the changed search
    // begins at page 1.
    this.mudarEndereco({
      queryParams: { termo: termo || null, ...parametrosDoTexto(filtro) },
      ...options,
    });
  }
}
