/*
 * Connects the steps of an exchange or return to the route, the stores and the page's life. The
 * purchase named in the route is loaded first; its arrival starts the load of the collection
 * types, and a picked type starts that of the reasons. The step component gets these as inputs and
 * reports back the pick, the selection and the final answers, which salvarPedido joins into one
 * request. Replacing the step component drops what was chosen, so that happens just when the
 * counter of requests goes up or a failure takes its place.
 */
import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { rxResource, takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import type { CompraTipo } from '@core/enums';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { StepBackService } from '@core/navigation/step-back.service';
import type { Compra } from '@core/records/compra';
import type { TipoEntrega } from '@core/records/entrega';
import { LoadStatus } from '@state/base/load-status';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { TrocaDevolucaoFacade } from '@state/orders/troca-devolucao/troca-devolucao.facade';
import { MessageService } from '@ui/message/message.service';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { filter, map, skip } from 'rxjs';
import { Carga, cargaDe } from './carga';
import type { Selecao } from './item-troca-devolucao';
import { pedidoTrocaDevolucao, type Revisao } from './pedido';
import { TrocaDevolucaoComponent } from './troca-devolucao.component';

/** Where a customer sends products of a purchase back. */
@Component({
  selector: 'orv-troca-devolucao-container',
  imports: [FalhaComponent, ScreenTitleComponent, TrocaDevolucaoComponent],
  template: `
    <orv-screen-title
      title="Trocas e Devolução"
      leftIcon="icon-arrow_back"
      (goBackClicked)="voltar()"
    />
    @if (falhou()) {
      <orv-falha texto="Não foi possível carregar a compra." (repetirClick)="getCompra()" />
    } @else {
      @for (pedido of [pedido()]; track pedido) {
        <orv-troca-devolucao
          [isDesktop]="layoutUtils.isDesktop()"
          [textoTroca]="textoTroca()"
          [textoDevolucao]="textoDevolucao()"
          [compra]="compra()"
          [motivosReposicao]="motivosReposicao()"
          [tiposEntrega]="tiposEntrega()"
          [enviando]="enviando()"
          [isFinished]="isFinished()"
          (goCancel)="onCancel()"
          (optionChange)="optionChange($event)"
          (itensParaTrocaDevolucao)="selecao = $event"
          (salvarPedido)="salvarPedido($event)"
          (verSolicitacoes)="facade.verSolicitacoes()"
          (repetir)="repetir()"
        />
      }
    }
  `,
  styles: `
    orv-troca-devolucao {
      flex: 1 0 auto;
    }
  `,
  providers: [PageView],
  host: { class: 'orv-page-content', role: 'main' },
})
export class TrocaDevolucaoContainerComponent {
  protected readonly facade = inject(TrocaDevolucaoFacade);
  private readonly tipoEntregaFacade = inject(TipoEntregaFacade);
  private readonly messageService = inject(MessageService);
  private readonly stepBack = inject(StepBackService);
  protected readonly layoutUtils = inject(LayoutUtilsService);
  /**
   * Read once, when the page is created. The route gives text, and the strict comparison with the
   * purchase's id needs a number.
   */
  private readonly compraId = Number(inject(ActivatedRoute).snapshot.paramMap.get('id'));

  /** Nothing while the state holds another page's purchase. */
  private readonly compra$ = this.facade.compra$.pipe(
    map((compra) => (compra?.id === this.compraId ? compra : undefined)),
  );
  protected readonly compra = toSignal(this.compra$);
  private readonly hasError = toSignal(this.facade.hasError$);
  private readonly loading = toSignal(this.facade.loading$);
  private readonly finished = toSignal(this.facade.isFinished$);
  /**
   * With the purchase at hand an error does not take the steps away, since that would destroy the
   * choices made in them.
   */
  protected readonly falhou = computed(() => !!this.hasError() && !this.compra());
  /**
   * There is one loading flag. Before the purchase is there it is taken for its load, afterwards
   * for the sending.
   */
  protected readonly enviando = computed(() => !!this.loading() && !!this.compra());
  /**
   * The flag alone is not enough: without this page's purchase it may speak of another one.
   */
  protected readonly isFinished = computed(() => !!this.finished() && !!this.compra());

  /**
   * rxResource needs an injection context, so both texts are read from field initializers. Their
   * loads do not wait for the purchase.
   */
  private readonly termosTroca = this.lerTexto('termos-de-trocas');
  private readonly termosDevolucao = this.lerTexto('termos-de-devolucao');
  protected readonly textoTroca = computed(() => cargaDe(this.termosTroca));
  protected readonly textoDevolucao = computed(() => cargaDe(this.termosDevolucao));

  /** Made anew by each press, so that the same type is asked for again. */
  private readonly escolha = signal<{ tipo: CompraTipo } | undefined>(undefined);
  /**
   * Until a type is picked params gives undefined, and the resource stays idle without asking for
   * anything. A later pick drops a load still under way, so late reasons of the former type cannot
   * replace the new ones.
   */
  private readonly motivos = rxResource({
    params: () => this.escolha(),
    stream: ({ params: { tipo } }) => this.facade.getMotivos(tipo),
  });
  protected readonly motivosReposicao = computed(() => cargaDe(this.motivos));

  private readonly tiposPadrao = toSignal(this.tipoEntregaFacade.tipoEntregaPadrao$);
  private readonly tiposStatus = toSignal(this.tipoEntregaFacade.tipoEntregaPadraoStatus$);
  /** Ways of collecting the products. */
  protected readonly tiposEntrega = computed((): Carga<TipoEntrega[]> => {
    const compra = this.compra();
    // No load is started for a purchase without an address id, so the status would say nothing
    // about it. The empty list stands for no slot at all.
    if (compra && !compra.endereco.id) return [];
    if (this.tiposStatus() === LoadStatus.ERROR) return null;
    // The list counts with SUCCESS alone. In other states it is held back, even if the store still
    // has one from before.
    return this.tiposStatus() === LoadStatus.SUCCESS ? this.tiposPadrao() : undefined;
  });

  /** Counts them: each begins with nothing chosen. */
  protected readonly pedido = signal(1);
  /**
   * Undefined while the failure message stands in place of the steps, hence the optional call in
   * voltar().
   */
  private readonly passos = viewChild(TrocaDevolucaoComponent);

  /**
   * A plain field will do, since the template writes it and nothing on screen is drawn from it. A
   * new step component reports its empty selection too, which clears what the last request left
   * here.
   */
  protected selecao: Selecao = new Map();

  constructor() {
    this.getCompra();
    // Runs again with each emission of this page's purchase, so a reload also renews the
    // collection types. The undefined that stands for another page's purchase is filtered out.
    this.compra$
      .pipe(filter(Boolean), takeUntilDestroyed())
      .subscribe((compra) => this.getTiposEntrega(compra));
    // Another purchase may have been on screen since. What has been sent is over.
    inject(PageView)
      .isInView$.pipe(
        skip(1),
        filter((isInView) => isInView && (!this.compra() || !!this.finished())),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        if (this.isFinished()) this.pedido.update((pedido) => pedido + 1);
        this.getCompra();
      });
  }

  protected getCompra() {
    this.facade.getCompra(this.compraId);
  }

  /** Whatever could not be loaded. */
  protected repetir() {
    // Loads that succeeded are left alone. Reloading the reasons without need could also empty the
    // selection, which begins anew whenever they change.
    for (const leitura of [this.termosTroca, this.termosDevolucao, this.motivos]) {
      if (leitura.error()) leitura.reload();
    }
    const compra = this.compra();
    // These come from a facade and not from a resource, so their failure is read from the null.
    // They cannot be asked for without the purchase's address.
    if (compra && this.tiposEntrega() === null) this.getTiposEntrega(compra);
  }

  /** What was chosen stays as long as there is a step before. */
  protected voltar() {
    const passos = this.passos();
    // On steps 2 and 3 the arrow goes one step back. On step 1, after the end, or with no steps on
    // screen it leaves the page.
    if (passos?.hasStepBefore()) passos.backStep();
    else this.onCancel();
  }

  protected onCancel() {
    this.stepBack.back();
  }

  protected optionChange(tipo: CompraTipo) {
    this.escolha.set({ tipo });
  }

  protected salvarPedido(revisao: Revisao) {
    // Read once together, so that the check below and the request work on the same values, and the
    // compiler can narrow them.
    const [escolha, compra, tipos] = [this.escolha(), this.compra(), this.tiposEntrega()];
    // What is sent is the first slot of the first type. An empty list, or a type without slots,
    // gives undefined here.
    const horario = tipos?.[0]?.horarios_formatados[0];
    if (!escolha || !compra || !tipos || !horario) {
      return this.explicar(tipos);
    }
    this.facade.confirmaTrocaDevolucao(
      pedidoTrocaDevolucao(escolha.tipo, revisao, compra, this.selecao, tipos[0], horario),
    );
  }

  /** Why nothing can be sent without a time at which the products are collected. */
  private explicar(tipos: Carga<TipoEntrega[]>) {
    // Three cases are told apart: undefined is still loading, null has failed, and a list, even an
    // empty one, has loaded without a usable slot.
    if (tipos === undefined) {
      void this.messageService.openInfoMessage(
        'Estamos carregando a previsão de recolhimento. Aguarde um instante.',
      );
      return;
    }
    this.messageService.openErrorMessage(
      tipos
        ? 'Não há horário disponível para recolher os produtos. Tente mais tarde.'
        : 'Não foi possível carregar a previsão de recolhimento. Tente novamente.',
    );
  }

  private getTiposEntrega({ id, endereco }: Compra) {
    // Without an address id nothing is asked for, and tiposEntrega answers with an empty list by
    // itself.
    if (endereco.id) this.tipoEntregaFacade.getTipoEntregaPadrao(endereco.id, 0, id);
  }

  /**
   * Without params the load starts with the page and runs again just through reload(), which
   * repetir() calls after an error.
   */
  private lerTexto(slug: string) {
    return rxResource({ stream: () => this.facade.getTextoPorSlug(slug) });
  }
}
