import { computed, DestroyRef, inject, Service, signal, Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { Portador } from '@core/records/compra';
import type { CartaoSalvo, FormaPagamento } from '@core/records/pagamento';
import { AnalyticsFacade } from '@state/context/analytics/analytics.facade';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { CartaoFacade } from '@state/purchase/cartao/cartao.facade';
import { FormaPagamentosFacade } from '@state/purchase/forma-pagamentos/forma-pagamentos.facade';
import { TipoCartao, tipoCartao } from './tipos-cartao';

/** Fields on the page that belong to the chosen method, such as those of a new card. */
export interface CamposDoPagamento {
  readonly isValid: Signal<boolean>;
  /** Takes over what stands in the fields now, or shows what is wrong with it. */
  confirmar(): boolean;
}

/** How the purchase will be paid: the same choices on the phone's pages and in the desktop's tabs. */
@Service()
export class OpcoesPagamentoService {
  private readonly analyticsFacade = inject(AnalyticsFacade);
  private readonly compraFacade = inject(CompraEmProcessoFacade);
  private readonly cartaoFacade = inject(CartaoFacade);
  private readonly filialFacade = inject(FilialFacade);
  private readonly formaPagamentosFacade = inject(FormaPagamentosFacade);

  private readonly compra = toSignal(this.compraFacade.compraEmProcesso$);
  /** The card that pays the purchase. */
  readonly portador = computed(() => this.compra()?.portador);
  readonly pagamentos = toSignal(this.formaPagamentosFacade.pagamentos$, { requireSync: true });
  readonly isLoaded = toSignal(this.formaPagamentosFacade.isLoaded$);
  readonly hasError = toSignal(this.formaPagamentosFacade.hasError$);
  /** Paying online is blocked for this purchase. */
  readonly isOnlineBloqueado = toSignal(this.formaPagamentosFacade.removerPrePagos$);
  readonly forma = toSignal(this.formaPagamentosFacade.formaPagamentosSelecionadas$);
  readonly permiteSelecaoManual = toSignal(this.formaPagamentosFacade.permiteSelecaoManual$);
  readonly bandeiraNaoAtendida = toSignal(this.formaPagamentosFacade.bandeiraNaoAtendida$);
  readonly cartoes = toSignal(this.cartaoFacade.cartoes$, { initialValue: [] });
  readonly cartaoSelecionadoId = toSignal(this.cartaoFacade.cartaoSelecionadoId$);
  private readonly lendoCartoes = toSignal(this.cartaoFacade.loading$);
  readonly permitirSalvarCartao = toSignal(this.filialFacade.permitirSalvarCartao$);
  readonly temCartoesSalvos = computed(
    () => !!this.permitirSalvarCartao() && !!this.cartoes().length,
  );
  /** It is not known yet whether there are saved cards. */
  readonly esperaCartoes = computed(
    () => !!this.permitirSalvarCartao() && !!this.lendoCartoes() && !this.cartoes().length,
  );
  private readonly erroNosCartoes = toSignal(this.cartaoFacade.hasError$);
  /** Nobody could say whether there are any. */
  readonly faltamCartoes = computed(
    () => !!this.permitirSalvarCartao() && !!this.erroNosCartoes() && !this.cartoes().length,
  );
  readonly permitirBandeiraAutomatica = toSignal(this.filialFacade.permitirBandeiraAutomatica$);

  /** Set by the fields that are on screen, and cleared by them. */
  readonly campos = signal<CamposDoPagamento | null>(null);

  /** In how many parts; asked once for each choice of a saved card. */
  readonly escolheuParcelas = signal(false);

  /** Called where the fields are made; they count until they go. */
  mostrarCampos(campos: CamposDoPagamento) {
    this.campos.set(campos);
    inject(DestroyRef).onDestroy(() =>
      this.campos.update((atuais) => (atuais === campos ? null : atuais)),
    );
  }

  buscar() {
    this.formaPagamentosFacade.getFormaPagamentos();
    this.buscarCartoes();
  }

  buscarCartoes() {
    this.cartaoFacade.getCartoes();
  }

  /** Cards of this kind can't pay the purchase if there is none. */
  formasDoTipo(tipo: TipoCartao): FormaPagamento[] {
    const titulo = !this.isOnlineBloqueado() && tipoCartao(tipo)?.titulo;
    return titulo ? this.pagamentos().online[titulo] : [];
  }

  /** Without an id none is chosen any more. */
  escolherForma(id?: number | null) {
    if (id) this.formaPagamentosFacade.selectFormaPagamento(id);
    else this.formaPagamentosFacade.resetFormaPagamentoSelecionada();
  }

  /** A press on a method, which drops it if it was the chosen one. */
  alternarForma({ id }: FormaPagamento) {
    this.escolherForma(id === this.forma()?.id ? null : id);
  }

  /** A press on a saved card, of which the branch knows all but the code on its back. */
  alternarCartaoSalvo(cartao: CartaoSalvo) {
    if (cartao.id === this.cartaoSelecionadoId()) return this.escolherForma(null);
    const forma = this.formaDoCartao(cartao);
    if (!forma) return;
    this.usarCartao(forma.id, { ...SEM_DADOS, card_id: cartao.id });
  }

  usarCartao(formaId: number, portador: Portador) {
    this.escolheuParcelas.set(false);
    // Another method drops the card that was there.
    this.formaPagamentosFacade.selectFormaPagamento(formaId);
    this.compraFacade.setPortador(portador);
  }

  informarEscolha() {
    const forma = this.forma();
    const compra = this.compra();
    if (forma && compra) this.analyticsFacade.addPagamentoInfo(forma.id, compra);
  }

  /** No method fits a card of a brand that the branch has given up. */
  formaDoCartao({ adquirente_id, bandeira }: CartaoSalvo): FormaPagamento | undefined {
    return this.pagamentos().online.credito.find(
      (forma) =>
        forma.adquirente_id === adquirente_id &&
        forma.bandeira.toLowerCase() === bandeira.toLowerCase(),
    );
  }
}

const SEM_DADOS: Portador = {
  cc_number: '',
  cc_brand: '',
  cc_holder: '',
  cpf_portador: '',
  cc_expire_month: '',
  cc_expire_year: '',
  cc_cvv: '',
  criar_token: false,
  installments: 1,
};
