import { computed, DestroyRef, Directive, inject, OnInit, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { SHORT_ABSENCE } from '@core/dom/back-in-view';
import { navigateAfter } from '@core/navigation/navigation-settled';
import { PageView } from '@core/navigation/page-view';
import type { Lista } from '@core/records/lista';
import type { Filtro, OpcaoFiltro } from '@core/records/produto';
import { FiltroFacade } from '@state/catalogue/filtro/filtro.facade';
import { DEPARTAMENTOS_A_CAMINHO, marcar } from '@state/catalogue/filtro/filtros';
import type { ListaDeProdutos } from '@state/catalogue/produto/listagem.store';
import { ListaItensFacade } from '@state/lists/lista-itens/lista-itens.facade';
import { ListaFacade } from '@state/lists/lista/lista.facade';
import { filter, NEVER, skip, switchMap } from 'rxjs';
import { QuantidadesDaListaService } from './quantidades-da-lista.service';

/**
 * Base of the pages about the list that their address names. They share one set of items: each takes
 * it for itself whenever it comes into view.
 */
@Directive()
export abstract class MinhasListasBaseDirective implements ListaDeProdutos, OnInit {
  protected readonly listaFacade = inject(ListaFacade);
  protected readonly listaItensFacade = inject(ListaItensFacade);
  protected readonly router = inject(Router);
  private readonly filtroFacade = inject(FiltroFacade);
  private readonly pageView = inject(PageView);
  private readonly destroyRef = inject(DestroyRef);
  private readonly quantidadesDaLista = inject(QuantidadesDaListaService);

  readonly listaId = Number(inject(ActivatedRoute).snapshot.paramMap.get('id'));
  private readonly selecionada = toSignal(this.listaFacade.listaSelecionada$);
  /** Stays on show when another page selects its own. */
  readonly lista = toSignal(
    this.listaFacade.listaSelecionada$.pipe(
      filter((lista): lista is Lista => lista?.lista_id === this.listaId),
    ),
  );
  private readonly listaFalhou = toSignal(this.listaFacade.listaFalhou$);
  readonly temFalha = computed(() => !this.lista() && !!this.listaFalhou());

  readonly produtos = toSignal(this.listaItensFacade.itensDaLista$, { requireSync: true });
  readonly status = toSignal(this.listaItensFacade.status$, { requireSync: true });
  readonly quantidades = this.quantidadesDaLista.porProduto;

  /** 0 for all. */
  readonly departamentoId = signal(0);
  private readonly recebidos = signal<readonly Filtro[]>([DEPARTAMENTOS_A_CAMINHO]);
  readonly filtros = computed(() =>
    marcar(this.recebidos(), ({ value }) => Number(value) === this.departamentoId()),
  );

  ngOnInit() {
    this.quantidadesDaLista.listaId = this.listaId;
    this.pageView
      .entries$(SHORT_ABSENCE)
      .pipe(
        switchMap(() => {
          this.listaFacade.selecionarLista(this.listaId);
          if (this.lista() && !this.selecionada()) {
            // It has been deleted while other pages lay above.
            void navigateAfter(this.router, '/minhas-listas', { replaceUrl: true });
            return NEVER;
          }
          this.entrar();
          // Those that are held may belong to another list.
          return this.filtroFacade.filtroMinhasListas$.pipe(
            skip(1),
            filter(this.pageView.isInView),
          );
        }),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe((filtros) => this.receberFiltros(filtros));
  }

  nextPage() {
    this.listaItensFacade.nextPage();
  }

  repetir() {
    this.buscarItens();
  }

  externalFilterClick({ value }: Pick<OpcaoFiltro, 'value'>) {
    this.departamentoId.set(Number(value));
    this.buscarItens();
  }

  /** Once more, for a list that could not be read. */
  buscar() {
    this.buscarLista();
    this.buscarItens();
  }

  /** At each entry: others may have changed the list meanwhile. */
  protected entrar() {
    this.buscar();
  }

  protected buscarLista() {
    this.listaFacade.getLista(this.listaId);
  }

  protected buscarItens() {
    this.listaItensFacade.getItensMinhaLista(this.listaId, this.departamentoId());
  }

  protected buscarFiltros() {
    this.filtroFacade.getFiltroMinhasLista(this.listaId);
  }

  private receberFiltros(filtros: readonly Filtro[]) {
    this.recebidos.set(filtros.slice(0, 1));
    const opcoes = filtros[0]?.options ?? [];
    const isOferecido = opcoes.some(({ value }) => Number(value) === this.departamentoId());
    // The last product of the department has left the list.
    if (this.departamentoId() && !isOferecido) this.externalFilterClick({ value: 0 });
  }
}
