import { DOCUMENT, inject, Service } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { describeFailure, Failure, semResposta } from '@core/failures/failure';
import { texto } from '@core/html/texto';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { CompraEmProcesso, CriarCompraPayload } from '@core/records/compra';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom } from '@ngrx/operators';
import { Action, Store } from '@ngrx/store';
import { CompraApiService } from '@services/store/compra-api.service';
import { CarrinhoSelectors } from '@state/cart/carrinho/carrinho.selectors';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { CompraEmProcessoSelectors } from '@state/context/compra-em-processo/compra-em-processo.selectors';
import { LoadingFacade } from '@state/context/loading/loading.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaActions } from '@state/delivery/tipo-entrega/tipo-entrega.actions';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import {
  ALTERAR_TIPO,
  validarHorarioSelecionadoDisponivel,
} from '@state/delivery/tipo-entrega/valida-entrega.service';
import { DialogConfig, DialogService } from '@ui/dialog/dialog.service';
import {
  catchError,
  filter,
  finalize,
  map,
  mergeMap,
  Observable,
  of,
  startWith,
  switchMap,
  tap,
} from 'rxjs';
import { PerguntasFacade } from '../perguntas/perguntas.facade';

const { criarCompra, criarCompraSuccess, criarCompraFailure, criarCompraEmpty } =
  CompraEmProcessoActions;
const { getCompraEmProcessoEmpty } = CompraEmProcessoActions;

/** What a purchase can't do without, with the page where it is given. */
const FALTAS = {
  entrega: {
    title: 'Você não escolheu e nem agendou sua entrega!',
    subTitle:
      'Para prosseguir com o pagamento é necessário que você escolha um tipo de entrega e agende o melhor dia e horário para receber a sua compra.',
    buttonConfirmText: 'Escolher e agendar entrega',
    page: ALTERAR_TIPO,
  },
  respostas: {
    title: 'Você deixou de responder uma pergunta obrigatória!',
    subTitle:
      'Para realizar o pagamento da compra, você precisa responder todas as perguntas marcadas como obrigatórias.',
    buttonConfirmText: 'Responder Perguntas',
    page: '/resumo-compra/perguntas/pagamento',
  },
  endereco: {
    title: 'Você ainda não tem um endereço',
    subTitle: 'Para prosseguir com o pagamento é necessário que você cadastre um endereço.',
    buttonConfirmText: 'Adicionar Novo Endereço',
    page: '/minha-conta/endereco',
  },
} satisfies Record<string, DialogConfig & { page: string }>;

/** Makes a purchase of the cart. */
@Service()
export class CriarCompraEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly api = inject(CompraApiService);
  private readonly cdFacade = inject(CdFacade);
  private readonly tipoEntregaFacade = inject(TipoEntregaFacade);
  private readonly perguntasFacade = inject(PerguntasFacade);
  private readonly loadingFacade = inject(LoadingFacade);
  private readonly dialogService = inject(DialogService);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly router = inject(Router);
  private readonly document = inject(DOCUMENT);
  private readonly enderecoFacade = inject(EnderecoFacade);

  private readonly filialECd = toSignal(this.cdFacade.filialECdSelecionado$);
  private readonly endereco = toSignal(this.enderecoFacade.enderecoEntrega$);
  private readonly semEndereco = toSignal(this.enderecoFacade.semEndereco$);
  private readonly tipo = toSignal(this.tipoEntregaFacade.tipoEntregaSelecionado$);
  private readonly horario = toSignal(this.tipoEntregaFacade.horarioSelecionado$);
  private readonly faltaResposta = toSignal(
    this.perguntasFacade.temPerguntaObrigatoriaSemResposta$,
  );
  private readonly carrinho = this.store.selectSignal(CarrinhoSelectors.getData());
  private readonly taxaServico = this.store.selectSignal(CompraEmProcessoSelectors.taxaServico);
  private readonly compraId = this.store.selectSignal(
    CompraEmProcessoSelectors.getCompraEmProcessoId,
  );

  /** A purchase may have been made of which nobody has told. */
  private isIncerta = false;

  /** Each request gets its answer, also where something is missing. */
  readonly criarCompra$ = createEffect(() =>
    this.actions$.pipe(
      ofType(criarCompra),
      mergeMap(() => {
        const carrinho = this.carrinho();
        const filialECd = this.filialECd();
        if (!carrinho || !filialECd) return of(criarCompraEmpty());
        const [filial, cd] = filialECd;
        const falta = this.getFalta(cd.loja_autonoma);
        const endereco = this.endereco();
        if (falta || !endereco) {
          void this.pedir(falta ?? 'endereco');
          return of(criarCompraEmpty());
        }
        const horario = this.horario()?.key ?? null;
        return this.criar(filial.id, cd.id, {
          carrinho_id: carrinho.carrinho_id,
          data_entrega: horario,
          data_original_entrega: horario,
          endereco_id: endereco.id,
          tipo_entrega_id: this.tipo()?.id ?? null,
          taxa_de_servico: this.taxaServico()?.valor_taxa ?? null,
        });
      }),
    ),
  );

  /** The purchase at an autonomous store brings its type of delivery with it. */
  readonly setarTipoEntregaLojaAutonoma$ = createEffect(() =>
    this.actions$.pipe(
      ofType(criarCompraSuccess),
      concatLatestFrom(() => this.cdFacade.isLojaAutonoma$),
      filter(([, isLojaAutonoma]) => !!isLojaAutonoma),
      map(([{ compra }]) =>
        TipoEntregaActions.getTipoEntregaSuccess({ tiposEntregas: [compra.tipo_entrega] }),
      ),
    ),
  );

  readonly direcionarParaPagamento$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(criarCompraSuccess),
        tap(({ id }) => {
          this.perguntasFacade.salvarRespostas(id);
          this.perguntasFacade.pularPerguntas(false);
          void this.router.navigateByUrl('/pagamento');
        }),
      ),
    { dispatch: false },
  );

  readonly exibirDialogPrimeiraCompra$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(criarCompraFailure),
        tap(({ error }) => void this.explicar(error)),
      ),
    { dispatch: false },
  );

  private getFalta(isLojaAutonoma: boolean): keyof typeof FALTAS | null {
    // Types are offered for an address, also for pickup.
    if (this.semEndereco()) return 'endereco';
    const horarios = this.tipo()?.horarios_formatados;
    const agendou = validarHorarioSelecionadoDisponivel(horarios, this.horario());
    if (!isLojaAutonoma && !(this.endereco() && agendou)) return 'entrega';
    // A wide window asks the questions on the payment page.
    return this.faltaResposta() && !this.layoutUtils.isDesktop() ? 'respostas' : null;
  }

  private criar(filialId: number, cdId: number, pedido: CriarCompraPayload): Observable<Action> {
    this.loadingFacade.setLoading('Criando compra');
    const criar$ = this.api.criarCompra(filialId, cdId, pedido).pipe(
      map(({ data }) => data),
      catchError((failure: Failure) => this.procurar(filialId, failure)),
      map((compra) => criarCompraSuccess({ compra, id: compra.id })),
    );
    return this.encerrarAnterior(filialId).pipe(
      switchMap((encerrou) =>
        encerrou ? criar$.pipe(startWith(getCompraEmProcessoEmpty())) : criar$,
      ),
      catchError((error: Failure) => of(criarCompraFailure({ error }))),
      finalize(() => this.loadingFacade.disableLoading()),
    );
  }

  /**
   * There is one purchase at a time. An earlier one was made for another address, or of a cart that
   * has changed since. Tells whether there was one.
   */
  private encerrarAnterior(filialId: number): Observable<boolean> {
    if (!this.compraId() && !this.isIncerta) return of(false);
    return this.api.getCompraEmProcesso(filialId).pipe(
      switchMap((answer) =>
        answer
          ? this.api.continuarComprando(filialId, answer.data.id).pipe(map(() => true))
          : of(!!this.compraId()),
      ),
      tap(() => (this.isIncerta = false)),
    );
  }

  /** The purchase may be there although nobody has told, or another window has made it. */
  private procurar(filialId: number, failure: Failure): Observable<CompraEmProcesso> {
    this.isIncerta = semResposta(failure);
    return this.api.getCompraEmProcesso(filialId).pipe(
      catchError(() => of(null)),
      map((answer) => {
        // A request without an answer may still be at work.
        if (!answer) throw failure;
        this.isIncerta = false;
        return answer.data;
      }),
    );
  }

  private async pedir(falta: keyof typeof FALTAS) {
    const { page, ...config } = FALTAS[falta];
    const resposta = await this.dialogService.perguntar(config);
    if (resposta !== 'sim') return;
    if (!this.layoutUtils.isDesktop()) void this.router.navigateByUrl(page);
    // In a wide window the choice stands on the page itself, which an address leads back to.
    else if (falta === 'entrega') {
      this.document.getElementById('falta-agendar')?.scrollIntoView({ behavior: 'smooth' });
    } else if (falta === 'endereco') {
      void this.router.navigate(['/entrega-retirada/endereco/novo'], {
        queryParamsHandling: 'merge',
      });
    }
  }

  private async explicar(failure: Failure) {
    const resposta = await this.dialogService.perguntar({
      title: 'Não foi possível efetuar a compra',
      subTitle: texto`${describeFailure(failure)}`,
      buttonConfirmText: 'Ir para a Home',
    });
    if (resposta === 'sim') void this.router.navigateByUrl('/home');
  }
}
