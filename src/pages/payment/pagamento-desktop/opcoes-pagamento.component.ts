/*
 * Builds the payment tabs from the online and delivery groups and keeps track of the open one. The
 * groups come from FormaPagamentosFacade, the rules for the tabs from abas.ts, and the chosen
 * method from OpcoesPagamentoService. Moving to another tab drops that method, whereas reading the
 * same kinds of methods again leaves both the tab and the choice alone.
 */
import { Component, computed, inject, linkedSignal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TelevendasTokenService } from '@services/store/televendas-token.service';
import { FormaPagamentosFacade } from '@state/purchase/forma-pagamentos/forma-pagamentos.facade';
import { PagamentoService } from '@state/purchase/pagamento/pagamento.service';
import { DINHEIRO } from '@state/purchase/pagamento/pedido';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';
import { TabGroupDesktopSkeletonComponent } from '@ui/tabs/tab-group-desktop-skeleton.component';
import { TabGroupDesktopComponent } from '@ui/tabs/tab-group-desktop.component';
import { TabComponent } from '@ui/tabs/tab.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { PagamentoCartaoComponent } from '../cartao/pagamento-cartao.component';
import { CodigoPromocionalOpcaoPagamentoComponent } from '../cupons/codigo-promocional-opcao-pagamento.component';
import { CreditoOpcaoPagamentoSkeletonComponent } from '../cupons/credito-opcao-pagamento-skeleton.component';
import { OpcoesPagamentoService } from '../opcoes/opcoes-pagamento.service';
import { Aba, abaInicial, abasDePagamento } from './abas';
import { CreditoOpcaoPagamentoComponent } from './credito-opcao-pagamento.component';
import { GradeFormasPagamentoComponent } from './grade-formas-pagamento.component';
import { TrocoPagamentoComponent } from './troco-pagamento.component';

/**
 * The placeholder 'online' and the tab 'entrega' have no entry, so a lookup for them gives
 * undefined.
 */
const ICONES: Partial<Record<Aba['id'], string>> = {
  credito: 'icon-credit_card',
  debito: 'icon-credit_card',
  carteira_digital: 'icon-pix',
  voucher: 'icon-fastfood',
  cartao_da_loja: 'icon-card_membership',
};

/** The ways to pay as tabs: one for each kind that is paid online, and one for the door. */
@Component({
  selector: 'orv-opcoes-pagamento',
  imports: [
    CardBasicoComponent,
    CodigoPromocionalOpcaoPagamentoComponent,
    CreditoOpcaoPagamentoComponent,
    CreditoOpcaoPagamentoSkeletonComponent,
    FalhaComponent,
    GradeFormasPagamentoComponent,
    PagamentoCartaoComponent,
    TabComponent,
    TabGroupDesktopComponent,
    TabGroupDesktopSkeletonComponent,
    TrocoPagamentoComponent,
  ],
  templateUrl: './opcoes-pagamento.component.html',
  styleUrl: './opcoes-pagamento.component.scss',
})
export class OpcoesPagamentoComponent {
  private readonly conta = inject(PagamentoService).conta;
  /**
   * Read once at creation, so the tabs don't follow a later change.
   */
  private readonly isTelevendas = inject(TelevendasTokenService).isTelevendas();
  private readonly facade = inject(FormaPagamentosFacade);
  private readonly online = toSignal(this.facade.pagamentosOnline$);
  private readonly entrega = toSignal(this.facade.pagamentosEntrega$);
  protected readonly opcoes = inject(OpcoesPagamentoService);

  protected readonly icones = ICONES;
  protected readonly abas = computed(() =>
    abasDePagamento({
      online: this.online(),
      entrega: this.entrega(),
      isBloqueado: !!this.opcoes.isOnlineBloqueado(),
      isTelevendas: this.isTelevendas,
    }),
  );
  /**
   * Looks at the methods and not at the number of tabs, because 'online' and 'entrega' are there
   * even when empty.
   */
  protected readonly temFormas = computed(() => this.abas().some(({ formas }) => formas.length));
  /**
   * Joined into text because strings compare by value: 'credito,entrega' built twice counts as no
   * change, while a new array would reset the open tab.
   */
  private readonly ids = computed(() =>
    this.abas()
      .map(({ id }) => id)
      .join(),
  );
  /** Starts anew when there are other tabs, not when their methods were read again. */
  protected readonly aberta = linkedSignal({
    source: this.ids,
    // Without untracked, choosing a method would run this again and could move the customer off
    // the tab they opened.
    computation: () => untracked(() => abaInicial(this.abas(), this.opcoes.forma())),
  });

  protected readonly emDinheiro = computed(() => this.opcoes.forma()?.id === DINHEIRO);
  /**
   * False while there is no account yet, as undefined is not 0.
   */
  protected readonly nadaAPagar = computed(() => this.conta()?.total === 0);

  /** The group also tells of the tab that the page has opened. */
  protected handleTabChange(index: number) {
    // Without this check, the report of the tab opened at the start would drop the method that
    // decided which tab to open.
    if (index === this.aberta()) return;
    this.opcoes.escolherForma(null);
    this.aberta.set(index);
  }
}
