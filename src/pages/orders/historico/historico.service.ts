/*
 * Keeps the state of the order history and requests its data. Each entry into the page settles the
 * tab, then asks the facade for the orders, the exchange requests and the deadlines. The answers
 * arrive through the facade's streams, which become signals; the loading states, the sections of
 * the second tab and the deadlines are computed from those.
 */
import { computed, DOCUMENT, inject, linkedSignal, Service, Signal, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { steppedBack } from '@core/navigation/stepped-back';
import type { Compra } from '@core/records/compra';
import { LoadStatus } from '@state/base/load-status';
import { CompraFacade } from '@state/orders/compra/compra.facade';
import { AcoesCompraService } from '../acoes/acoes-compra.service';

/** Which tab opens. */
const TAB_KEY = 'historico-de-compras-tab';
export const TAB_COMPRAS = 0;
export const TAB_TROCAS = 1;

type Situacao = 'carregando' | 'falhou' | 'carregada';

/** What has once been loaded stays on screen, whatever becomes of later requests. */
const situacaoDe = (status: Signal<LoadStatus | undefined>) =>
  linkedSignal<LoadStatus | undefined, Situacao>({
    source: status,
    computation: (status, antes) => {
      // Once loaded, LOADING and ERROR change nothing; only PENDING starts afresh. So SUCCESS then
      // ERROR stays 'carregada', while PENDING then ERROR is 'falhou'.
      const isConhecida = antes?.value === 'carregada' && status !== LoadStatus.PENDING;
      if (isConhecida || status === LoadStatus.SUCCESS) return 'carregada';
      return status === LoadStatus.ERROR ? 'falhou' : 'carregando';
    },
  });

/** What the order history shows and does, in any width. Its page provides it. */
@Service({ autoProvided: false })
export class HistoricoService {
  private readonly router = inject(Router);
  private readonly window = inject(DOCUMENT).defaultView;
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly acoes = inject(AcoesCompraService);
  private readonly facade = inject(CompraFacade);

  readonly tab = signal(TAB_COMPRAS);
  /**
   * Until the first entry there is no tab to return to, even if the customer got here by stepping
   * back.
   */
  private foiAberta = false;

  readonly compras = toSignal(this.facade.compras$, { initialValue: [] });
  private readonly paginator = toSignal(this.facade.paginator$);
  private readonly statusCompras = toSignal(this.facade.statusCompras$);
  private readonly situacaoDaLista = situacaoDe(this.statusCompras);
  /** Single orders may be held before the list has come. */
  readonly situacaoCompras = computed(() =>
    this.paginator() ? 'carregada' : this.situacaoDaLista(),
  );
  /** A further page is on its way. */
  readonly isAumentando = computed(() => {
    // Without a paginator both default to 1, and 1 < 1 keeps the first load from counting as a
    // further page. Page 3 of 4 does count while LOADING.
    const { page = 1, total_pages = 1 } = this.paginator() ?? {};
    return this.statusCompras() === LoadStatus.LOADING && page < total_pages;
  });

  private readonly trocasDevolucaoEmAndamento = toSignal(this.facade.trocaDevolucao$, {
    initialValue: [],
  });
  private readonly situacaoDosPedidos = situacaoDe(toSignal(this.facade.statusTrocaDevolucao$));
  /** The second tab needs both lists. */
  readonly situacaoTrocas = computed((): Situacao => {
    // Requests that are held count as loaded whatever the status says. An empty list has to ask
    // the status.
    const pedidos = this.trocasDevolucaoEmAndamento().length
      ? 'carregada'
      : this.situacaoDosPedidos();
    const situacoes = [this.situacaoCompras(), pedidos];
    // A failure outweighs a list still loading, so the second tab doesn't wait for the other
    // answer.
    if (situacoes.includes('falhou')) return 'falhou';
    return situacoes.includes('carregando') ? 'carregando' : 'carregada';
  });
  /**
   * A section without orders is dropped, so an empty result means there is nothing to list.
   */
  readonly secoesTrocas = computed(() =>
    [
      { titulo: 'Em andamento', compras: this.trocasDevolucaoEmAndamento() },
      {
        titulo: 'Compras disponíveis para Troca ou Devolução',
        compras: this.situacaoCompras() === 'carregada' ? this.compras().filter(aceitaTroca) : [],
      },
    ].filter(({ compras }) => compras.length),
  );

  private readonly prazoTroca = toSignal(this.facade.prazoTroca$);
  private readonly prazoDevolucao = toSignal(this.facade.prazoDevolucao$);
  /** Nothing until the deadlines are known. */
  readonly prazos = computed(() => {
    const prazoTroca = this.prazoTroca();
    const prazoDevolucao = this.prazoDevolucao();
    // Compared with null, as 0 days is a known deadline.
    return prazoTroca == null || prazoDevolucao == null ? null : { prazoTroca, prazoDevolucao };
  });

  constructor() {
    inject(PageView).onEnter(() => this.entrar());
  }

  tentarNovamente() {
    // The orders are asked for only if they are what failed; the exchange data is asked for in any
    // case.
    if (this.situacaoCompras() === 'falhou') this.facade.getCompras();
    this.buscarTrocas();
  }

  comprasNextPage() {
    this.facade.nextPage();
  }

  mudarTab(tab: number) {
    if (tab === this.tab()) return;
    this.tab.set(tab);
    // In a narrow window a change of tab also reads the orders again.
    if (!this.layoutUtils.isDesktop()) this.facade.getCompras();
  }

  compraClick({ id }: Compra) {
    void this.router.navigate(['/minha-conta/detalhes-compra', id]);
  }

  /** What can't go back any more is only shown. */
  trocaDevolucaoClick(compra: Compra) {
    if (aceitaTroca(compra)) this.acoes.fazer('trocar', compra);
    else this.compraClick(compra);
  }

  private entrar() {
    // Has to be worked out before `foiAberta` is set, or the first entry could pass for a return.
    const isVolta = this.foiAberta && steppedBack(this.router);
    this.foiAberta = true;
    if (!isVolta) this.tab.set(this.obterTabPreSelecionada());
    this.facade.getCompras();
    this.buscarTrocas();
  }

  private buscarTrocas() {
    this.facade.getTrocaDevolucao();
    this.facade.getPrazoTrocaDevolucao();
  }

  /** Phones keep what was asked for last, for as long as they are open. */
  private obterTabPreSelecionada() {
    try {
      const storage = this.window?.sessionStorage;
      const tab = storage?.getItem(TAB_KEY);
      // A wide window uses the stored choice once: it is read above, then removed, so the next
      // entry opens the first tab.
      if (this.layoutUtils.isDesktop()) storage?.removeItem(TAB_KEY);
      return tab === 'tab-trocas-e-devolucoes' ? TAB_TROCAS : TAB_COMPRAS;
    } catch {
      // Reaching for the storage can throw where the browser denies it; the page then opens on the
      // orders.
      return TAB_COMPRAS;
    }
  }
}

const aceitaTroca = ({ efetuar_troca, efetuar_devolucao }: Compra) =>
  efetuar_troca || efetuar_devolucao;
