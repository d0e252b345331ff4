/*
 * Combines facade streams, read as signals, into what the checkout cards show: the address, the
 * slot, the buttons for the questions and whether payment may go on. Cart, fees and discounts come
 * in as inputs, apart from that state. The handlers change little themselves; they navigate to the
 * pages where address, delivery type and answers are edited. The constructor also listens for a
 * delivery whose chosen address was lost, and asks the customer about it through a dialog.
 */
import { Component, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { PerguntaTipo } from '@core/enums';
import { PageView } from '@core/navigation/page-view';
import type { Carrinho } from '@core/records/carrinho';
import type { CompraDesconto, TaxaServico } from '@core/records/compra';
import { LoadStatus } from '@state/base/load-status';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { ALTERAR_TIPO } from '@state/delivery/tipo-entrega/valida-entrega.service';
import { CriarCompraService } from '@state/purchase/compra-em-processo/criar-compra.service';
import { PerguntasFacade } from '@state/purchase/perguntas/perguntas.facade';
import { ButtonComponent } from '@ui/button/button.component';
import { DialogService } from '@ui/dialog/dialog.service';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { CardDetalhesCobrancaComponent } from '@widgets/checkout/card-detalhes-cobranca.component';
import { CardEntregaRetiradaComponent } from '@widgets/checkout/card-entrega-retirada.component';
import { CardPerguntasSobreCompraComponent } from '@widgets/checkout/card-perguntas-sobre-compra.component';
import { combineLatest, distinctUntilChanged, filter, map } from 'rxjs';
import { PERGUNTAS } from '../../delivery/escolha/perguntas-da-escolha';

/** How the purchase arrives, what the branch asks about it and what it costs, on phones. */
@Component({
  selector: 'orv-resumo-compra',
  imports: [
    ButtonComponent,
    CardDetalhesCobrancaComponent,
    CardEntregaRetiradaComponent,
    CardPerguntasSobreCompraComponent,
    FalhaComponent,
    ScreenTitleComponent,
    SkeletonDirective,
  ],
  templateUrl: './resumo-compra.component.html',
  styleUrl: '../cartoes-da-compra/pagina.scss',
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class ResumoCompraComponent {
  private readonly router = inject(Router);
  private readonly dialog = inject(DialogService);
  protected readonly criarCompra = inject(CriarCompraService);
  protected readonly perguntasFacade = inject(PerguntasFacade);
  private readonly carrinhoFacade = inject(CarrinhoFacade);
  private readonly tipoEntregaFacade = inject(TipoEntregaFacade);
  private readonly cdFacade = inject(CdFacade);
  private readonly enderecoFacade = inject(EnderecoFacade);

  /**
   * None of the values derived below reads these four inputs; those come from the facades and from
   * criarCompra alone.
   */
  readonly carrinho = input<Carrinho | null>(null);
  readonly taxaEntrega = input<number>();
  readonly taxaServico = input<TaxaServico | null>(null);
  readonly descontos = input<readonly CompraDesconto[]>([]);

  /**
   * Undefined until the facade first emits, as with the other signals here that have no initial
   * value. The computed values have to tell "not known yet" from false or null.
   */
  private readonly isEntrega = toSignal(this.tipoEntregaFacade.isEntrega$);
  private readonly enderecoEntrega = toSignal(this.enderecoFacade.enderecoEntrega$);
  private readonly enderecosStatus = toSignal(this.enderecoFacade.enderecosStatus$);
  private readonly enderecoRetirada = toSignal(this.cdFacade.enderecoRetiradaCdSelecionado$);
  private readonly cd = toSignal(this.cdFacade.cd$);
  private readonly tipo = toSignal(this.tipoEntregaFacade.tipoEntregaSelecionado$);
  protected readonly horario = toSignal(this.tipoEntregaFacade.horarioSelecionado$);
  /**
   * The empty list lets the computed values read its length before the first emission.
   */
  protected readonly perguntas = toSignal(this.perguntasFacade.perguntasDoPagamento$, {
    initialValue: [],
  });
  private readonly lendoPerguntas = toSignal(this.perguntasFacade.loading$);
  private readonly semPerguntas = toSignal(this.perguntasFacade.hasError$);
  /**
   * A failed reading counts only while there is nothing to show. Questions that are already here
   * stay in use even if hasError$ is true.
   */
  protected readonly faltamPerguntas = computed(
    () => !this.perguntas().length && !!this.semPerguntas(),
  );
  /**
   * Decides in botoesPerguntas between answering and editing; it has no say in whether payment may
   * go on.
   */
  private readonly temRespostas = toSignal(this.perguntasFacade.temRespostas$);
  /**
   * A mandatory question without an answer both holds back podePagar and brings up the main button
   * when there are several questions.
   */
  private readonly faltaResposta = toSignal(
    this.perguntasFacade.temPerguntaObrigatoriaSemResposta$,
  );
  /**
   * Such a store needs no slot: it passes the slot checks in tipoAgendado and podePagar, and its
   * address is shown as for a pickup.
   */
  protected readonly isLojaAutonoma = computed(() => !!this.cd()?.loja_autonoma);
  /**
   * Compared with false, not negated: an isEntrega that is still undefined must not pass for a
   * pickup.
   */
  protected readonly isRetirada = computed(() => this.isEntrega() === false);
  /** Without a slot the card asks for both: the purchase can't go on. */
  protected readonly tipoAgendado = computed(() =>
    this.horario() || this.isLojaAutonoma() ? this.tipo() : null,
  );
  /** A branch says what it wants shown of where it is. */
  protected readonly endereco = computed(() => {
    // While isEntrega is unknown this path is taken, too. A null address becomes undefined, so the
    // card gets one kind of "none".
    if (!this.isRetirada() && !this.isLojaAutonoma()) return this.enderecoEntrega() ?? undefined;
    // An object comes back even when both names are missing, so for a pickup lendoEndereco is
    // false from the start.
    return { titulo: this.enderecoRetirada()?.titulo ?? this.cd()?.nome_site };
  });
  /**
   * Waiting ends with an address, or with a status of SUCCESS or ERROR. A status that is still
   * undefined counts as reading; after an error without an address the waiting is over as well.
   */
  protected readonly lendoEndereco = computed(
    () =>
      !this.endereco() &&
      this.enderecosStatus() !== LoadStatus.SUCCESS &&
      this.enderecosStatus() !== LoadStatus.ERROR,
  );
  /** A single choice is made on the card itself. */
  protected readonly botoesPerguntas = computed(() => {
    const perguntas = this.perguntas();
    const temRespostas = this.temRespostas();
    // Several questions are answered on their own page. With three of them, one mandatory still
    // open and another answered, both "Responder Perguntas" and "Editar respostas" appear.
    if (perguntas.length > 1) {
      if (this.faltaResposta()) {
        return {
          button: 'Responder Perguntas',
          sideButton: temRespostas ? 'Editar respostas' : '',
        };
      }
      // Nothing mandatory is open, so the main button goes and the questions are only offered at
      // the side.
      return { button: '', sideButton: temRespostas ? 'Editar respostas' : 'Responder' };
    }
    // Covers the empty list as well: perguntas[0] is then undefined, which differs from TEXTO, and
    // no button is shown.
    if (perguntas[0]?.tipo !== PerguntaTipo.TEXTO) return { button: '', sideButton: '' };
    return temRespostas
      ? { button: '', sideButton: 'Editar resposta' }
      : { button: 'Responder Pergunta', sideButton: '' };
  });
  /**
   * All four conditions must hold. A customer with a slot and every mandatory answer still waits
   * while the questions are being read or the purchase is being created.
   */
  protected readonly podePagar = computed(
    () =>
      !this.criarCompra.isCriando() &&
      !this.faltaResposta() &&
      // One of them may be mandatory.
      !this.lendoPerguntas() &&
      (!!this.horario() || this.isLojaAutonoma()),
  );

  constructor() {
    // Nothing happens until both streams have emitted. distinctUntilChanged stands before the
    // filter so that a false is remembered: the dialog can come again only after the condition has
    // ended and returned. inject and takeUntilDestroyed need the constructor's injection context.
    combineLatest([this.enderecoFacade.perdeuEnderecoEntrega$, this.tipoEntregaFacade.isEntrega$])
      .pipe(
        map(([perdeu, isEntrega]) => perdeu && isEntrega),
        distinctUntilChanged(),
        filter(Boolean),
        inject(PageView).whenInView(),
        takeUntilDestroyed(),
      )
      .subscribe(() => void this.pedirEndereco());
  }

  /**
   * Going back to the cart drops the answers given so far; abrirPerguntas leaves them in place.
   */
  protected voltar() {
    this.perguntasFacade.limparRespostas();
    void this.router.navigateByUrl('/carrinho');
  }

  protected abrirPerguntas() {
    void this.router.navigateByUrl('/resumo-compra/perguntas/pagamento');
  }

  /**
   * Reached from the page and from pedirEndereco. The query parameter tells the next page that the
   * customer came from this summary.
   */
  protected alterarEndereco() {
    this.carrinhoFacade.verificaItensDesativados();
    void this.router.navigate(['/entrega-retirada'], { queryParams: { isFromResumoCompra: true } });
  }

  /** The chosen address is gone, and nobody has said that the purchase may go to the one shown. */
  private async pedirEndereco() {
    const resposta = await this.dialog.perguntar(PERGUNTAS.escolherEndereco);
    // Read after the dialog has closed, so an address that changed in the meantime is the one
    // used.
    const endereco = this.enderecoEntrega();
    // The address shown is chosen whatever the answer was; "sim" only adds the way to the page
    // where another can be picked.
    if (endereco) this.enderecoFacade.escolherEnderecoEntrega(endereco);
    if (resposta === 'sim') this.alterarEndereco();
  }

  protected alterarTipo() {
    void this.router.navigateByUrl(ALTERAR_TIPO);
  }
}
