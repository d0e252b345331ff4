/*
 * Renders the payment, coupon, invoicing, cashback and product cards of a purchase from sample
 * records built in memory. The class plays the part of the parent page: a card emits an event, the
 * template writes it to a signal, and the signal flows back into the card's inputs, so choices
 * take effect without a server. Events with no state to change only leave a text in the status
 * line. Two helper functions below the class fill in complete payment and coupon records, so each
 * sample states just the values that set it apart.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { TipoFiscal } from '@core/enums';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Cupom } from '@core/records/cliente';
import type { CompraPagamento } from '@core/records/compra';
import type { FormaPagamento } from '@core/records/pagamento';
import { CardCashbackComponent } from '@pages/payment/cartoes-da-compra/card-cashback.component';
import { CardCuponsCompraComponent } from '@pages/payment/cartoes-da-compra/card-cupons-compra.component';
import { CardOpcaoFaturamentoComponent } from '@pages/payment/cartoes-da-compra/card-opcao-faturamento.component';
import { CreditoOpcaoPagamentoSkeletonComponent } from '@pages/payment/cupons/credito-opcao-pagamento-skeleton.component';
import { ModalService } from '@ui/modal/modal.service';
import { CardCashbackDesktopComponent } from '@widgets/checkout/card-cashback-desktop.component';
import { CardPagamentoComponent } from '@widgets/checkout/card-pagamento.component';
import { CardResumoProdutosComponent } from '@widgets/checkout/card-resumo-produtos.component';
import { CupomComponent } from '@widgets/checkout/cupom.component';
import { ModalResumoProdutosComponent } from '@widgets/checkout/modal-resumo-produtos.component';

/**
 * Serves both as a coupon's reason and as a product's description, so one text stretches two
 * different layouts.
 */
const LONGO = 'Devolução parcial de um pedido com produtos que chegaram fora da temperatura';

/** The cards of the checkout with data, without, and with long texts. */
@Component({
  selector: 'orv-checkout-demo',
  imports: [
    CardCashbackComponent,
    CardCashbackDesktopComponent,
    CardCuponsCompraComponent,
    CardOpcaoFaturamentoComponent,
    CardPagamentoComponent,
    CardResumoProdutosComponent,
    CreditoOpcaoPagamentoSkeletonComponent,
    CupomComponent,
  ],
  template: `
    <p role="status">Último toque: {{ last() }}</p>

    <h2>Formas de pagamento</h2>
    <div class="grid">
      <orv-card-pagamento
        [editable]="true"
        [totalCompra]="87.3"
        (alterarPagamentoClick)="last.set('escolher')"
      />
      <orv-card-pagamento [editable]="true" [totalCompra]="0" />
      <orv-card-pagamento
        [editable]="true"
        [totalCompra]="87.3"
        [pagamentos]="[dinheiro]"
        [(valorTroco)]="troco"
        (alterarPagamentoClick)="last.set('alterar')"
      />
      <orv-card-pagamento [editable]="true" [totalCompra]="1200" [pagamentos]="[credito]" />
      <orv-card-pagamento [pagamentos]="[credito, dinheiro]" />
    </div>

    <h2>Cupons</h2>
    <div class="grid">
      <orv-card-cupons-compra (escolherClick)="last.set('escolher cupom')" />
      <orv-card-cupons-compra
        [cupons]="cupons"
        [codigoPromocional]="codigo"
        (escolherClick)="last.set('adicionar cupom')"
        (removerClick)="last.set('remover ' + $event.codigo)"
        (removerCodigoPromocionalClick)="last.set('remover ' + $event)"
      />
      @for (cupom of cupons; track cupom.id) {
        <orv-cupom
          [clickable]="$index !== 3"
          [created]="cupom.created"
          [validade]="cupom.validade"
          [checked]="escolhido() === cupom.id"
          (changed)="escolhido.set($event ? cupom.id : 0)"
        >
          R$ 10,00 | {{ cupom.cupom_motivo.descricao }}
        </orv-cupom>
      }
    </div>

    <h2>Faturamento e cashback</h2>
    <div class="grid">
      <orv-card-opcao-faturamento
        [opcoesFaturamento]="ambos"
        [opcaoFaturamento]="faturamento()"
        (changed)="faturamento.set($event)"
      />
      @if (isDesktop()) {
        <orv-card-cashback-desktop
          [editable]="true"
          [saldoCashback]="50"
          [totalCompra]="200 - cashback()"
          [cashbackAplicado]="cashback()"
          (alterarValorCashbackClick)="cashback.set($event)"
        />
      } @else {
        <orv-card-cashback
          [editable]="true"
          [saldoCashback]="50"
          [totalCompra]="200 - cashback()"
          [cashbackAplicado]="cashback()"
          (alterarValorCashbackClick)="cashback.set($event)"
        />
      }
    </div>

    <h2>Produtos</h2>
    <div class="grid">
      <orv-card-resumo-produtos [produtos]="produtos" (verProdutosClick)="verProdutos()" />
      <orv-card-resumo-produtos (adicionarProdutosClick)="last.set('adicionar produtos')" />
    </div>

    <h2>Carregando</h2>
    <orv-credito-opcao-pagamento-skeleton />
  `,
  styleUrl: './samples.scss',
})
export class CheckoutDemo {
  private readonly modalService = inject(ModalService);
  private readonly layoutUtils = inject(LayoutUtilsService);

  /**
   * The computed follows changes of layout only as far as isDesktop() reads signals. Its result
   * picks one of the two cashback cards, and since both bind the same cashback signal, an amount
   * already applied survives the swap.
   */
  protected readonly isDesktop = computed(() => this.layoutUtils.isDesktop());
  protected readonly last = signal('nenhum');
  /**
   * Bound two ways to the cash card, which can therefore write to it. The type is spelled out
   * because a bare 0 would infer number and refuse null.
   */
  protected readonly troco = signal<number | null>(0);
  /**
   * Each event replaces the applied amount and does not add to it. The total passed down is 200
   * minus this value: applying 30 gives a total of 170, and applying 0 brings back 200, while the
   * balance input stays at 50.
   */
  protected readonly cashback = signal(0);
  /**
   * Holds the id of the one checked coupon, with 0 for none, so no sample coupon may have id 0.
   * Checking id 2 unchecks id 1, because each coupon compares its own id with this single value.
   */
  protected readonly escolhido = signal(0);
  /**
   * Templates cannot see imports, so the enum member is exposed through a field.
   */
  protected readonly ambos = TipoFiscal.AMBOS;
  protected readonly faturamento = signal<TipoFiscal>(TipoFiscal.CUPOM_FISCAL);

  protected readonly dinheiro = pagamento({
    id: 1,
    descricao: 'Dinheiro',
    pagamento: 'Pos',
    mensagem: 'O entregador leva o troco. <b>Confira</b> antes de assinar.',
  });
  /**
   * The spread has to come first: the helper sets cc_number to null and parcelas to 1, and the
   * lines after it override both. Three instalments against parcelas_sem_juros of 2 puts this
   * payment one past that number.
   */
  protected readonly credito = {
    ...pagamento({
      id: 2,
      descricao: 'Cartão de crédito com um nome que não cabe em uma linha só',
      pagamento: 'Pre',
      parcelas_sem_juros: 2,
      juros: 1.99,
    }),
    cc_number: '411111******4321',
    parcelas: 3,
  };
  /**
   * The third argument is days from now until validade: 0.06 is about 86 minutes, 20 is far off,
   * and -2 is already two days past. The fourth coupon, index 3, is the one the template makes not
   * clickable.
   */
  protected readonly cupons = [
    cupom(1, 'Aniversário', 0.06),
    cupom(2, LONGO, 20),
    cupom(3, 'Promoção de inverno', -2),
    cupom(4, 'Indicação', 3),
  ];
  /**
   * The total of 8.73 is 10 percent of 87.3, the valor that the payment helper uses. The const
   * assertion keeps 'P' a literal type where it would otherwise widen to string.
   */
  protected readonly codigo = {
    codigo: 'BEMVINDO10',
    descontoFrete: 0,
    descontosCodigoPromocional: [
      { id: 1, codigo: 'BEMVINDO10', valor: 10, desconto: 'P' as const, total: 8.73 },
    ],
  };
  protected readonly produtos = [
    { descricao: 'Café torrado e moído 500g', quantidade: 3, preco: 10, desconto: 8.5 },
    { descricao: LONGO, quantidade: 0.35, preco: 1249.9 },
    { descricao: 'Taça de vidro', quantidade: 1, preco: 12, brinde: true },
  ];

  /**
   * Hands the modal the same array that the card shows, so both list the same products.
   */
  protected verProdutos() {
    this.modalService.openModal(
      ModalResumoProdutosComponent,
      { ariaLabel: 'Produtos' },
      { produtos: this.produtos },
    );
  }
}

/**
 * The helpers are constants declared after the class, which works because field initializers run
 * when the component is created, after the module has been evaluated. Calling them from a static
 * field would throw a ReferenceError.
 */
const pagamento = (
  forma_pagamento: Partial<FormaPagamento> & Pick<FormaPagamento, 'id' | 'descricao'>,
): CompraPagamento => ({
  id: 1,
  valor: 87.3,
  juros: 0,
  parcelas: 1,
  cc_number: null,
  carteira_digital: false,
  created: '',
  qr_code: null,
  qr_code_text: null,
  deep_link: null,
  forma_pagamento,
});

/**
 * 864e5 is the number of milliseconds in a day, so created lies ten days back. Both dates are
 * fixed when the component is created and do not move while it stays open.
 */
const cupom = (id: number, descricao: string, dias: number): Cupom => ({
  id,
  valor: 10,
  created: new Date(Date.now() - 10 * 864e5),
  validade: new Date(Date.now() + dias * 864e5),
  compra_id: null,
  cupom_motivo: { descricao },
  observacoes: '',
  codigo: `CUPOM${id}`,
});
