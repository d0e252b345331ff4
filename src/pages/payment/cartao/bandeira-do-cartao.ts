import { computed, inject, Signal, signal } from '@angular/core';
import { TituloPagamento } from '@core/enums';
import { FormaPagamentosFacade } from '@state/purchase/forma-pagamentos/forma-pagamentos.facade';
import { OpcoesPagamentoService } from '../opcoes/opcoes-pagamento.service';
import { TipoCartao, tipoCartao } from '../opcoes/tipos-cartao';
import { MENOR_NUMERO } from './dados-cartao';

const LOGOS = 5;

/**
 * The brand of a card that is being typed, which is the method of the purchase: found by the number,
 * or named by the customer. To be made where injection is possible.
 */
export class BandeiraDoCartao {
  private readonly opcoes = inject(OpcoesPagamentoService);
  private readonly facade = inject(FormaPagamentosFacade);
  private readonly tipo: Signal<TipoCartao>;

  readonly oferecidas = computed(() => this.opcoes.formasDoTipo(this.tipo()));
  readonly forma = computed(
    () => this.oferecidas().find(({ id }) => id === this.opcoes.forma()?.id) ?? null,
  );
  /** A branch with one card of its own need not ask which it is. */
  private readonly unica = computed(() =>
    this.tipo() === 'privateLabel' && this.oferecidas().length === 1 ? this.oferecidas()[0] : null,
  );
  /** Only the branch itself knows its own cards. */
  private readonly isProcurada = computed(
    () => !!this.opcoes.permitirBandeiraAutomatica() && this.tipo() !== 'privateLabel',
  );
  /** The customer wants to go on, and the brand has not been found yet. */
  private readonly isUrgente = signal(false);
  readonly isEscolhida = computed(
    () =>
      !this.unica() &&
      (!this.isProcurada() ||
        !!this.opcoes.permiteSelecaoManual() ||
        !!this.opcoes.bandeiraNaoAtendida() ||
        this.isUrgente()),
  );
  readonly isDesconhecida = computed(
    () => this.isProcurada() && this.opcoes.permiteSelecaoManual() && !this.forma(),
  );
  readonly logos = computed(() => (this.unica() ? [] : this.oferecidas().slice(0, LOGOS)));

  /** Digits of the number, as they were last looked at. */
  private digitos = '';

  constructor(tipo: Signal<TipoCartao>) {
    this.tipo = tipo;
  }

  /** The brand of this number is known already. */
  lembrar(digitos: string) {
    this.digitos = digitos;
  }

  /** Tells whether it is another number. */
  procurar(digitos: string): boolean {
    if (digitos === this.digitos) return false;
    const isOutro = !digitos.startsWith(this.digitos);
    this.digitos = digitos;
    this.isUrgente.set(false);
    const unica = this.unica();
    if (unica) this.opcoes.escolherForma(digitos ? unica.id : null);
    if (!this.isProcurada()) return true;
    if (isOutro) {
      this.facade.cancelarRequestBuscarBandeiraCartao();
      if (this.forma()) this.opcoes.escolherForma(null);
    }
    if (digitos.length >= MENOR_NUMERO) {
      const titulo = tipoCartao(this.tipo())?.titulo ?? TituloPagamento.CREDITO;
      this.facade.buscarBandeiraCartao(digitos, titulo);
    }
    return true;
  }

  /** Waits no longer: without a brand the customer names it. */
  exigir() {
    this.isUrgente.set(!this.forma());
  }

  /** A brand without a card pays nothing. */
  largar() {
    this.facade.cancelarRequestBuscarBandeiraCartao();
    if (this.forma() && !this.opcoes.portador()) this.opcoes.escolherForma(null);
  }
}
