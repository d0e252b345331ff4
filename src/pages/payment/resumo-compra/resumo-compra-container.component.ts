import { Component, computed, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { PerguntaTipo } from '@core/enums';
import { freteCobrado } from '@core/format/entrega';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { LoadStatus } from '@state/base/load-status';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { AnalyticsFacade } from '@state/context/analytics/analytics.facade';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import {
  ALTERAR_TIPO,
  ValidaEntregaService,
} from '@state/delivery/tipo-entrega/valida-entrega.service';
import { CriarCompraService } from '@state/purchase/compra-em-processo/criar-compra.service';
import { PerguntasFacade } from '@state/purchase/perguntas/perguntas.facade';
import { ButtonIconRoundedComponent } from '@ui/button/button-icon-rounded.component';
import { ButtonComponent } from '@ui/button/button.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { CardDetalhesCobrancaComponent } from '@widgets/checkout/card-detalhes-cobranca.component';
import { CardEntregaRetiradaComponent } from '@widgets/checkout/card-entrega-retirada.component';
import { CardPerguntasSobreCompraComponent } from '@widgets/checkout/card-perguntas-sobre-compra.component';
import { filter, first } from 'rxjs';

/** The last look at a purchase before it is paid. */
@Component({
  selector: 'orv-resumo-compra-container',
  imports: [
    ButtonComponent,
    ButtonIconRoundedComponent,
    CardDetalhesCobrancaComponent,
    CardEntregaRetiradaComponent,
    CardPerguntasSobreCompraComponent,
    ScreenTitleComponent,
    SkeletonDirective,
  ],
  templateUrl: './resumo-compra-container.component.html',
  styleUrl: '../cartoes-da-compra/pagina.scss',
  providers: [PageView],
})
export class ResumoCompraContainerComponent {
  private readonly router = inject(Router);
  protected readonly criarCompra = inject(CriarCompraService);

  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly tipoEntregaFacade = inject(TipoEntregaFacade);
  private readonly cdFacade = inject(CdFacade);
  private readonly compraFacade = inject(CompraEmProcessoFacade);
  private readonly isEntrega = toSignal(this.tipoEntregaFacade.isEntrega$);
  private readonly enderecoFacade = inject(EnderecoFacade);
  private readonly enderecoEntrega = toSignal(this.enderecoFacade.enderecoEntrega$);
  private readonly enderecosStatus = toSignal(this.enderecoFacade.enderecosStatus$);
  private readonly enderecoRetirada = toSignal(this.cdFacade.enderecoRetiradaCdSelecionado$);
  private readonly cd = toSignal(this.cdFacade.cd$);
  protected readonly tipo = toSignal(this.tipoEntregaFacade.tipoEntregaSelecionado$);
  protected readonly horario = toSignal(this.tipoEntregaFacade.horarioSelecionado$);
  protected readonly carrinho = toSignal(inject(CarrinhoFacade).carrinho$);
  protected readonly taxaServico = toSignal(this.compraFacade.taxaServico$);
  protected readonly perguntasFacade = inject(PerguntasFacade);
  protected readonly perguntas = toSignal(this.perguntasFacade.perguntasDoPagamento$, {
    initialValue: [],
  });
  private readonly temRespostas = toSignal(this.perguntasFacade.temRespostas$);
  private readonly faltaResposta = toSignal(
    this.perguntasFacade.temPerguntaObrigatoriaSemResposta$,
  );
  protected readonly isLojaAutonoma = computed(() => !!this.cd()?.loja_autonoma);
  protected readonly isRetirada = computed(() => this.isEntrega() === false);
  /** A branch says what it wants shown of where it is. */
  protected readonly endereco = computed(() => {
    if (!this.isRetirada() && !this.isLojaAutonoma()) return this.enderecoEntrega() ?? undefined;
    return { titulo: this.enderecoRetirada()?.titulo ?? this.cd()?.nome_site };
  });
  protected readonly lendoEndereco = computed(
    () =>
      !this.endereco() &&
      this.enderecosStatus() !== LoadStatus.SUCCESS &&
      this.enderecosStatus() !== LoadStatus.ERROR,
  );
  protected readonly taxaEntrega = computed(() => {
    const tipo = this.tipo();
    return tipo ? freteCobrado(tipo) : undefined;
  });
  /** A single choice is made on the card itself. */
  protected readonly botoesPerguntas = computed(() => {
    const perguntas = this.perguntas();
    const temRespostas = this.temRespostas();
    if (perguntas.length > 1) {
      if (this.faltaResposta()) {
        return {
          button: 'Responder Perguntas',
          sideButton: temRespostas ? 'Editar respostas' : '',
        };
      }
      return { button: '', sideButton: temRespostas ? 'Editar respostas' : 'Responder' };
    }
    if (perguntas[0]?.tipo !== PerguntaTipo.TEXTO) return { button: '', sideButton: '' };
    return temRespostas
      ? { button: '', sideButton: 'Editar resposta' }
      : { button: 'Responder Pergunta', sideButton: '' };
  });
  protected readonly podePagar = computed(
    () =>
      !this.criarCompra.isCriando() &&
      !this.faltaResposta() &&
      (!!this.horario() || this.isLojaAutonoma()),
  );

  constructor() {
    this.enderecoFacade.getEnderecos();
    this.compraFacade.getTaxaServico();
    // Not over answers that the customer has just given.
    this.perguntasFacade.temRespostas$
      .pipe(
        first((temRespostas) => !temRespostas),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.perguntasFacade.getPerguntas());
    const validaEntrega = inject(ValidaEntregaService);
    inject(PageView)
      .isInView$.pipe(filter(Boolean), takeUntilDestroyed())
      .subscribe(() => validaEntrega.startTimer());
    inject(AnalyticsFacade).iniciarCheckout();
    inject(DestroyRef).onDestroy(() => validaEntrega.stopTimer());
  }

  protected voltar() {
    this.perguntasFacade.limparRespostas();
    void this.router.navigateByUrl('/carrinho');
  }

  protected abrirPerguntas() {
    void this.router.navigateByUrl('/resumo-compra/perguntas/pagamento');
  }

  protected alterarEndereco() {
    void this.router.navigate(['/entrega-retirada'], { queryParams: { isFromResumoCompra: true } });
  }

  /** A wide window has one page for all of it. */
  protected alterarTipo() {
    if (this.layoutUtils.isDesktop()) this.alterarEndereco();
    else void this.router.navigateByUrl(ALTERAR_TIPO);
  }
}
