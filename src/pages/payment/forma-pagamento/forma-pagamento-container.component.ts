/*
 * Lets the customer pick a side, online or at delivery, and then a method, a saved card or a kind
 * of new card. The chosen method lives in OpcoesPagamentoService and changes with each press,
 * while the side, the kind of new card and the step to the list of kinds are signals held here.
 * The computed values join both, and confirmacao turns them into the destino that confirmar acts
 * on. Creating the page starts the reading of methods and cards, and leaving the view drops a
 * wallet that was not confirmed.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { MomentoPagamento } from '@core/enums';
import { PageView } from '@core/navigation/page-view';
import { StepBackService } from '@core/navigation/step-back.service';
import type { FormaPagamento } from '@core/records/pagamento';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CartaoFacade } from '@state/purchase/cartao/cartao.facade';
import { emParcelas } from '@state/purchase/pagamento/conta';
import { ButtonComponent } from '@ui/button/button.component';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SelectableCardSkeletonComponent } from '@ui/selectable-card/selectable-card-skeleton.component';
import { SelectableCardComponent } from '@ui/selectable-card/selectable-card.component';
import { SwitchComponent } from '@ui/switch/switch.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { filter } from 'rxjs';
import { CartaoSalvoComponent } from '../opcoes/cartao-salvo.component';
import { OpcoesPagamentoService } from '../opcoes/opcoes-pagamento.service';
import { TipoCartao, TIPOS_CARTAO } from '../opcoes/tipos-cartao';
import { CardFormaPagamentoComponent } from './card-forma-pagamento.component';
import { confirmacaoDe, Lado, ladoUnico } from './escolha';

const CARTOES_EXIBIDOS = 3;

/** Where the customer of a phone chooses how to pay the purchase. */
@Component({
  selector: 'orv-forma-pagamento-container',
  imports: [
    ButtonComponent,
    CardFormaPagamentoComponent,
    CartaoSalvoComponent,
    EmptyComponent,
    FalhaComponent,
    NgTemplateOutlet,
    ScreenTitleComponent,
    SelectableCardComponent,
    SelectableCardSkeletonComponent,
    SwitchComponent,
  ],
  templateUrl: './forma-pagamento-container.component.html',
  styleUrl: './forma-pagamento-container.component.scss',
  providers: [PageView],
})
export class FormaPagamentoContainerComponent {
  private readonly router = inject(Router);
  private readonly stepBack = inject(StepBackService);
  protected readonly cartaoFacade = inject(CartaoFacade);
  protected readonly opcoes = inject(OpcoesPagamentoService);
  private readonly isLojaAutonoma = toSignal(inject(CdFacade).isLojaAutonoma$);

  /**
   * Computed, because the block on paying online can arrive or change while the page is open.
   */
  protected readonly ladoOnline = computed(() => ({
    lado: 'online' as Lado,
    label: 'Pagar Online',
    icon: '',
    disabled: this.opcoes.isOnlineBloqueado(),
  }));
  protected readonly ladoEntrega = {
    lado: 'entrega' as Lado,
    label: 'Pagar na Entrega',
    icon: '',
    disabled: false,
  };

  /**
   * A kind without methods is left out: with an empty online.voucher, 'ref' is not offered.
   */
  protected readonly tipos = computed(() => {
    const { online } = this.opcoes.pagamentos();
    return TIPOS_CARTAO.filter(({ titulo }) => online[titulo].length);
  });
  protected readonly carteiras = computed(() => this.opcoes.pagamentos().online.carteira_digital);
  protected readonly naEntrega = computed(() => this.opcoes.pagamentos().entrega.todos_pagamentos);
  protected readonly temFormas = computed(
    () => !!this.tipos().length || !!this.carteiras().length || !!this.naEntrega().length,
  );

  /**
   * Saved cards count as an online option here, though temFormas leaves them out.
   */
  private readonly unico = computed(() =>
    ladoUnico({
      online: !!this.tipos().length || !!this.carteiras().length || !!this.opcoes.cartoes().length,
      entrega: !!this.naEntrega().length,
      isLojaAutonoma: !!this.isLojaAutonoma(),
    }),
  );
  protected readonly temEscolhaDeLado = computed(() => !this.unico());
  /**
   * Read once at creation, so a later change of method doesn't move the customer to the other
   * side.
   */
  protected readonly ladoEscolhido = signal<Lado>(
    this.opcoes.forma()?.pagamento === MomentoPagamento.POS_PAGO ? 'entrega' : 'online',
  );
  /**
   * The block comes first, so it wins even over an 'online' that was chosen before it. Next comes
   * the sole side, and the customer's own choice counts last.
   */
  protected readonly lado = computed(() =>
    this.opcoes.isOnlineBloqueado() ? 'entrega' : (this.unico() ?? this.ladoEscolhido()),
  );

  /**
   * Null means that no kind was pressed here, and tipo then falls back to that of the typed card.
   */
  private readonly tipoEscolhido = signal<TipoCartao | null>(null);
  /** Also that of the card which has been typed before. */
  protected readonly tipo = computed(() => this.tipoEscolhido() ?? this.tipoDoCartaoDigitado());
  private readonly isNovo = signal(false);
  /** Otherwise the kinds of new cards are in their place. */
  protected readonly mostraCartoesSalvos = computed(
    () => this.opcoes.temCartoesSalvos() && !this.tipo() && !this.isNovo(),
  );
  /** Which of the two it will be is not known yet. */
  protected readonly esperaCartoes = computed(() => this.opcoes.esperaCartoes() && !this.tipo());
  protected readonly temMaisCartoes = computed(
    () => this.opcoes.cartoes().length > CARTOES_EXIBIDOS,
  );
  /**
   * With five cards, three are shown until this is true.
   */
  protected readonly mostraTodos = signal(false);
  protected readonly cartoesExibidos = computed(() =>
    this.mostraTodos() ? this.opcoes.cartoes() : this.opcoes.cartoes().slice(0, CARTOES_EXIBIDOS),
  );

  protected readonly confirmacao = computed(() =>
    confirmacaoDe({
      lado: this.lado(),
      tipo: this.tipo(),
      forma: this.opcoes.forma() ?? null,
      cartaoSalvoId: this.opcoes.cartaoSelecionadoId() ?? null,
      temCartoesSalvos: this.opcoes.temCartoesSalvos(),
      isNovo: this.isNovo(),
    }),
  );
  /** A wallet is only tried out until it is confirmed. */
  private carteiraConfirmadaId = this.opcoes.forma()?.id;

  /**
   * The subscription needs no handle, as takeUntilDestroyed ends it with the component.
   */
  constructor() {
    this.opcoes.buscar();
    inject(PageView)
      .isInView$.pipe(
        filter((isInView) => !isInView),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.largarCarteira());
  }

  /**
   * The kind of new card goes first, since a method and a kind are not to be marked together.
   */
  protected escolherForma(forma: FormaPagamento) {
    this.mudarCartaoNovo(null);
    this.opcoes.alternarForma(forma);
  }

  /**
   * Whether the kind was marked has to be read before the method is dropped, because tipo may come
   * from that very method. Pressing 'Pre' twice marks it and then clears it.
   */
  protected escolherTipo(tipo: TipoCartao) {
    const isMarcado = tipo === this.tipo();
    this.opcoes.escolherForma(null);
    this.mudarCartaoNovo(isMarcado ? null : tipo);
  }

  protected confirmar() {
    const { destino } = this.confirmacao();
    if (destino === 'tipos') this.isNovo.set(true);
    if (destino === 'cartao') {
      // The address takes the kind from tipo, so this stands before the line that clears it.
      void this.router.navigate(['/pagamento/cartao', this.tipo()]);
      this.mudarCartaoNovo(null);
    }
    if (destino === 'pagamento') {
      // Noted before going back, or leaving the view would drop the wallet that was just
      // confirmed.
      this.carteiraConfirmadaId = this.opcoes.forma()?.id;
      this.opcoes.informarEscolha();
      this.stepBack.backTo('/pagamento');
    }
  }

  private mudarCartaoNovo(tipo: TipoCartao | null) {
    this.isNovo.set(false);
    this.tipoEscolhido.set(tipo);
  }

  /**
   * Finds the kind from the chosen method when no saved card is selected: a method with id 10
   * listed under online credit gives 'Pre'. While paying online is blocked formasDoTipo is empty,
   * so the result is null.
   */
  private tipoDoCartaoDigitado() {
    const forma = this.opcoes.forma();
    if (!forma || !emParcelas(forma) || this.opcoes.cartaoSelecionadoId()) return null;
    const isDoTipo = ({ tipo }: (typeof TIPOS_CARTAO)[number]) =>
      this.opcoes.formasDoTipo(tipo).some(({ id }) => id === forma.id);
    return TIPOS_CARTAO.find(isDoTipo)?.tipo ?? null;
  }

  /**
   * Other methods stay chosen when the page is left, and so does a wallet that was already chosen
   * when the page was created.
   */
  private largarCarteira() {
    const forma = this.opcoes.forma();
    if (forma?.carteira_digital && forma.id !== this.carteiraConfirmadaId) {
      this.opcoes.escolherForma(null);
    }
  }
}
