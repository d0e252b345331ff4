/*
 * Turns the address, the delivery type and the branch into the few texts a card shows, and hands
 * requests for a change to the parent. Pickup and delivery share the card: `retira` decides
 * whether a pickup place is looked for, and `lugar` falls back to the customer's address when
 * there is none.
 */
import { Component, computed, input, output } from '@angular/core';
import { valorFrete } from '@core/format/pagamento';
import type { Endereco } from '@core/records/cliente';
import type { TipoEntrega } from '@core/records/entrega';
import type { CentroDistribuicao } from '@core/records/filial';
import { ButtonComponent } from '@ui/button/button.component';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';

/** How a purchase reaches the customer, with the ways to change it. */
@Component({
  selector: 'orv-card-entrega-retirada',
  imports: [ButtonComponent, CardBasicoComponent],
  templateUrl: './card-entrega-retirada.component.html',
  styleUrl: './card-entrega-retirada.component.scss',
})
export class CardEntregaRetiradaComponent {
  /** The card's title. */
  readonly action = input<string>();
  readonly endereco = input<Partial<Endereco>>();
  readonly isRetirada = input(true);
  readonly isLojaAutonoma = input(false);
  readonly tipoEntrega = input<TipoEntrega | null>();
  /** Where the purchase is picked up. */
  readonly centroDistribuicao = input<CentroDistribuicao>();
  readonly dataEntregaFormatada = input<string>();
  readonly editable = input(true);

  readonly alterarEnderecoClick = output<Partial<Endereco> | undefined>();
  readonly alterarTipoEntregaClick = output<TipoEntrega | null | undefined>();

  /**
   * Goes by the exact title 'Retirada', not by `isRetirada`; another title, or none, gets the
   * truck.
   */
  protected readonly icon = computed(() =>
    this.action() === 'Retirada' ? 'icon-directions_walk' : 'icon-local_shipping',
  );
  protected readonly retira = computed(() => this.isRetirada() || this.isLojaAutonoma());
  /**
   * The label is there only while the card is editable and no type is chosen yet; otherwise it is
   * undefined.
   */
  protected readonly escolher = computed(() => {
    if (!this.editable() || this.tipoEntrega()) return undefined;
    return `Escolher e Agendar ${this.isRetirada() ? 'Retirada' : 'Entrega'}`;
  });
  /** A name, and below it what the name doesn't say. */
  protected readonly lugar = computed(() => {
    // The pickup address of the chosen type comes before the branch's own. `||` rather than `??`
    // matters, since `rua` gives '' when it knows neither street nor number, and '' must fall
    // through to the next source.
    const loja =
      this.retira() && (this.enderecoRetirada() || rua(this.centroDistribuicao()?.endereco));
    if (loja) return { titulo: loja };
    const { titulo = '', complemento, bairro } = this.endereco() ?? {};
    return {
      titulo,
      logradouro: rua(this.endereco()),
      detalhe: [complemento, bairro].filter(Boolean).join(', '),
    };
  });
  /**
   * A fee of 12 with 2 off reads R$ 10,00, and with 12 off it reads Grátis. Without a type the fee
   * stays undefined rather than 0, which would read as free.
   */
  protected readonly frete = computed(() => {
    const { frete, desconto } = this.tipoEntrega() ?? {};
    return valorFrete(frete, desconto || 0);
  });

  /**
   * The address comes as a plain string or as an object. `typeof null` is 'object' as well, hence
   * the `?.` behind that check.
   */
  private readonly enderecoRetirada = computed(() => {
    const endereco = this.tipoEntrega()?.endereco_retirada;
    return typeof endereco === 'object' ? endereco?.endereco_formatado : endereco;
  });
}

/**
 * Missing parts are dropped before joining, so a street without a number gets no trailing comma.
 * The default covers undefined but not null.
 */
const rua = (lugar: Partial<Endereco> = {}) =>
  [lugar.logradouro, lugar.numero].filter(Boolean).join(', ');
