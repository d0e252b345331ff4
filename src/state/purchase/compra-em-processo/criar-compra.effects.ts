/*
 * Turns the cart into a purchase and leads to its payment. A request is first checked for address,
 * slot and answers, and a dialog leads to the page of whatever is missing. If nothing is, the cart
 * is read afresh with its fee and the purchase is sent; when sending fails, the branch is asked
 * which purchase it has in progress, and that decides between accepting it, ending it and sending
 * again, or reporting the failure. Other effects follow the outcome: success opens the payment,
 * failure reloads the cart and explains itself. The customer's choices are held in signals, read
 * at the moment of the request.
 */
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
import { CarrinhoService } from '@services/store/carrinho.service';
import { CompraApiService } from '@services/store/compra-api.service';
import { answer, oneAtATime } from '@state/base/ask';
import { CarrinhoItensFacade } from '@state/cart/carrinho-itens/carrinho-itens.facade';
import { CarrinhoFacade } from '@state/cart/carrinho/carrinho.facade';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { CompraEmProcessoActions } from '@state/context/compra-em-processo/compra-em-processo.actions';
import { CompraEmProcessoSelectors } from '@state/context/compra-em-processo/compra-em-processo.selectors';
import { LoadingFacade } from '@state/context/loading/loading.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaActions } from '@state/delivery/tipo-entrega/tipo-entrega.actions';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { validarHorarioSelecionadoDisponivel } from '@state/delivery/tipo-entrega/valida-entrega.service';
import { DialogConfig, DialogService } from '@ui/dialog/dialog.service';
import {
  catchError,
  EMPTY,
  filter,
  finalize,
  forkJoin,
  map,
  mergeMap,
  Observable,
  of,
  startWith,
  switchMap,
  tap,
} from 'rxjs';
import { PerguntasFacade } from '../perguntas/perguntas.facade';
import { EncerrarCompraService } from './encerrar-compra.service';
import { FALTA_ENTREGA } from './falta-entrega';

const { criarCompra, criarCompraSuccess, criarCompraFailure, criarCompraEmpty } =
  CompraEmProcessoActions;
const { getCompraEmProcessoEmpty } = CompraEmProcessoActions;

/** What a purchase can't do without, with the page where it is given. */
const FALTAS = {
  entrega: FALTA_ENTREGA,
  respostas: {
    title: 'Você deixou de responder uma pergunta obrigatória!',
    subTitle:
      'Para realizar o pagamento da compra, você precisa responder todas as perguntas marcadas como obrigatórias.',
    buttonConfirmText: 'Responder Perguntas',
    page: '/resumo-compra/perguntas/pagamento',
  },
  endereco: {
    title: 'Você ainda não tem um endereço',
    subTitle: 'Cadastre um endereço para continuar.',
    buttonConfirmText: 'Adicionar Novo Endereço',
    page: '/minha-conta/endereco',
  },
} satisfies Record<string, DialogConfig & { page: string }>;

/**
 * What is known before the cart is read. `criar` adds the two omitted fields from the branch's
 * answer.
 */
type Entrega = Omit<CriarCompraPayload, 'carrinho_id' | 'taxa_de_servico'>;

/** Makes a purchase of the cart. */
@Service()
export class CriarCompraEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly api = inject(CompraApiService);
  private readonly carrinhoService = inject(CarrinhoService);
  private readonly encerrarCompra = inject(EncerrarCompraService);
  private readonly carrinhoFacade = inject(CarrinhoFacade);
  private readonly carrinhoItensFacade = inject(CarrinhoItensFacade);
  private readonly cdFacade = inject(CdFacade);
  private readonly tipoEntregaFacade = inject(TipoEntregaFacade);
  private readonly perguntasFacade = inject(PerguntasFacade);
  private readonly loadingFacade = inject(LoadingFacade);
  private readonly dialogService = inject(DialogService);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly router = inject(Router);
  private readonly document = inject(DOCUMENT);
  private readonly enderecoFacade = inject(EnderecoFacade);

  /**
   * These signals stay subscribed as long as this class lives, and read undefined until their
   * source has emitted. The checks below have to cope with that state.
   */
  private readonly carrinho = toSignal(this.carrinhoFacade.carrinho$);
  private readonly filialECd = toSignal(this.cdFacade.filialECdSelecionado$);
  private readonly endereco = toSignal(this.enderecoFacade.enderecoEntrega$);
  private readonly semEndereco = toSignal(this.enderecoFacade.semEndereco$);
  private readonly tipo = toSignal(this.tipoEntregaFacade.tipoEntregaSelecionado$);
  private readonly horario = toSignal(this.tipoEntregaFacade.horarioSelecionado$);
  private readonly faltaResposta = toSignal(
    this.perguntasFacade.temPerguntaObrigatoriaSemResposta$,
  );
  /**
   * An id here means a purchase is already known, which has to be ended before the next one is
   * made.
   */
  private readonly compraId = this.store.selectSignal(
    CompraEmProcessoSelectors.getCompraEmProcessoId,
  );

  /** Each request gets its answer, also where something is missing. */
  readonly criarCompra$ = createEffect(() =>
    this.actions$.pipe(
      answer(
        criarCompra,
        oneAtATime(() => {
          const filialECd = this.filialECd();
          // Even with no branch chosen yet the request is answered, or the one who asked would go
          // on waiting.
          if (!filialECd) return of(criarCompraEmpty());
          const [filial, cd] = filialECd;
          const falta = this.getFalta(cd.loja_autonoma);
          const endereco = this.endereco();
          // The address can be absent with nothing reported missing: an autonomous store skips the
          // check of the delivery, and semEndereco reads undefined until it is known. The dialog
          // is not awaited, so the request is answered at once and the customer may press again.
          if (falta || !endereco) {
            void this.pedir(falta ?? 'endereco');
            return of(criarCompraEmpty());
          }
          this.loadingFacade.setLoading('Criando compra');
          // At an autonomous store no slot is required, so null can be sent.
          const horario = this.horario()?.key ?? null;
          const criar$ = this.criar(filial.id, cd.id, {
            data_entrega: horario,
            data_original_entrega: horario,
            endereco_id: endereco.id,
            tipo_entrega_id: this.tipo()?.id ?? null,
          });
          // With a known purchase, the sending inside criar$ waits until that one has ended. The
          // failure is caught in here, not on the outer stream, so that later requests are still
          // served.
          return (this.compraId() ? this.encerrarAntes(filial.id, criar$) : criar$).pipe(
            catchError((error: Failure) => of(criarCompraFailure({ error }))),
            finalize(() => this.loadingFacade.disableLoading()),
          );
        }),
      ),
    ),
  );

  /** The purchase at an autonomous store brings its type of delivery with it. */
  readonly setarTipoEntregaLojaAutonoma$ = createEffect(() =>
    this.actions$.pipe(
      ofType(criarCompraSuccess),
      concatLatestFrom(() => this.cdFacade.isLojaAutonoma$),
      filter(([, isLojaAutonoma]) => !!isLojaAutonoma),
      mergeMap(([{ compra }]) => [
        TipoEntregaActions.getTipoEntregaSuccess({ tiposEntregas: [compra.tipo_entrega] }),
        TipoEntregaActions.selectTipoEntrega({ tipoEntregaId: compra.tipo_entrega.id }),
      ]),
    ),
  );

  /**
   * Without `dispatch: false` the success action would go back into the store and set this effect
   * off again without end.
   */
  readonly direcionarParaPagamento$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(criarCompraSuccess),
        tap(({ id }) => {
          // The answers are stored under the purchase's id, which exists just from this moment on.
          this.perguntasFacade.salvarRespostas(id);
          this.perguntasFacade.pularPerguntas(false);
          void this.router.navigateByUrl('/pagamento');
        }),
      ),
    { dispatch: false },
  );

  /**
   * Also kept from dispatching, as the failure action would otherwise repeat itself.
   */
  readonly exibirDialogPrimeiraCompra$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(criarCompraFailure),
        tap(({ error }) => {
          // What keeps the branch from it may be in the cart.
          this.carrinhoFacade.getCarrinho();
          this.carrinhoItensFacade.getItensCarrinho();
          void this.explicar(error);
        }),
      ),
    { dispatch: false },
  );

  /**
   * Gives the first thing missing, as one dialog is shown at a time. The address comes first
   * because the other choices hang on it, then the slot, then the answers.
   */
  private getFalta(isLojaAutonoma: boolean): keyof typeof FALTAS | null {
    // Types are offered for an address, also for pickup.
    if (this.semEndereco()) return 'endereco';
    // The chosen slot is compared with those offered now: with 'b' chosen and just 'a' on offer,
    // the result is 'entrega', as if nothing had been chosen.
    const horarios = this.tipo()?.horarios_formatados;
    const agendou = validarHorarioSelecionadoDisponivel(horarios, this.horario());
    if (!isLojaAutonoma && !(this.endereco() && agendou)) return 'entrega';
    // A wide window asks the questions on the payment page.
    return this.faltaResposta() && !this.layoutUtils.isDesktop() ? 'respostas' : null;
  }

  /**
   * Of the cart as the branch has it now: the check and other devices may have changed it. The fee for
   * the one on screen is asked for meanwhile.
   */
  private criar(filialId: number, cdId: number, entrega: Entrega): Observable<Action> {
    // A fee that can't be read becomes null, so it doesn't keep the purchase from being made.
    const getTaxa = (preco?: number) =>
      this.api.getTaxaServico(preco, filialId, cdId).pipe(
        map(({ valor_taxa }) => valor_taxa),
        catchError(() => of(null)),
      );
    const conhecido = this.carrinho()?.preco;
    // Both requests run side by side to save a wait. With 40 on screen and 40 at the branch, the
    // fee already asked for is used. With 90 at the branch that fee is dropped and a second
    // request asks for the one of 90. A cart that can't be read fails the whole creation.
    return forkJoin([this.carrinhoService.getCarrinho(filialId, cdId), getTaxa(conhecido)]).pipe(
      switchMap(([{ data }, taxa]) =>
        (data.preco === conhecido ? of(taxa) : getTaxa(data.preco)).pipe(
          map((taxa_de_servico) => ({ ...data, taxa_de_servico })),
        ),
      ),
      switchMap(({ carrinho_id, preco, taxa_de_servico }) =>
        this.enviar(filialId, cdId, { carrinho_id, ...entrega, taxa_de_servico }, preco),
      ),
    );
  }

  /** There is one purchase at a time: another device may have begun one of an earlier cart. */
  private enviar(
    filialId: number,
    cdId: number,
    pedido: CriarCompraPayload,
    preco: number,
  ): Observable<Action> {
    // Kept as an observable because it may be subscribed to twice: a repeat after ending an
    // earlier purchase sends the request again.
    const criar$ = this.api
      .criarCompra(filialId, cdId, pedido)
      .pipe(map(({ data }) => criarCompraSuccess({ compra: data, id: data.id })));
    return criar$.pipe(
      catchError((failure: Failure) =>
        this.api.getCompraEmProcesso(filialId).pipe(
          catchError(() => of(null)),
          switchMap((resposta) => {
            // Null stands for no purchase in progress and also for a question that failed. Either
            // way the first failure is the one to report.
            if (!resposta) throw failure;
            const compra = resposta.data;
            // Without an answer the purchase may have been made all the same. It is accepted if
            // its value is less than 0.005 from the cart's price and its slot, where it has one,
            // is the one sent. For a cart of 40, a purchase of 40 is taken over, while one of 35
            // is an earlier one. After a refusal nothing is taken over.
            if (semResposta(failure) && isPedida(compra, pedido, preco)) {
              return of(criarCompraSuccess({ compra, id: compra.id }));
            }
            // This is the bare sending, outside the catchError above, so a second failure goes to
            // the caller and is not tried again here.
            return this.encerrarAntes(filialId, criar$);
          }),
        ),
      ),
    );
  }

  /**
   * startWith puts the empty state into the store before the new request goes out, so the ended
   * purchase is gone from it even if the creation then fails. If the earlier one can't be ended,
   * EMPTY completes with neither success nor failure, and nothing is sent.
   */
  private encerrarAntes(filialId: number, criar$: Observable<Action>): Observable<Action> {
    return this.encerrarCompra
      .encerrar(filialId)
      .pipe(
        switchMap((encerrou) =>
          encerrou ? criar$.pipe(startWith(getCompraEmProcessoEmpty())) : EMPTY,
        ),
      );
  }

  private async pedir(falta: keyof typeof FALTAS) {
    // The page is taken out so that the dialog gets just its own settings.
    const { page, ...config } = FALTAS[falta];
    const resposta = await this.dialogService.perguntar(config);
    if (resposta !== 'sim') return;
    // Missing answers need no branch for a wide window, because getFalta reports them just for a
    // narrow one.
    if (!this.layoutUtils.isDesktop()) void this.router.navigateByUrl(page);
    // In a wide window the choice stands on the page itself, which an address leads back to.
    else if (falta === 'entrega') {
      // If the element is not on the page, nothing happens.
      this.document.getElementById('falta-agendar')?.scrollIntoView({ behavior: 'smooth' });
    } else if (falta === 'endereco') {
      // Merging keeps the query parameters of the current address.
      void this.router.navigate(['/entrega-retirada/endereco/novo'], {
        queryParamsHandling: 'merge',
      });
    }
  }

  private async explicar(failure: Failure) {
    // The failure's words may come from the store, so `texto` escapes them: 'Valor <abaixo>' is
    // shown with &lt; and &gt; and not read as markup.
    const resposta = await this.dialogService.perguntar({
      title: 'Não foi possível efetuar a compra',
      subTitle: texto`${describeFailure(failure)}`,
      buttonConfirmText: 'Ir para a Home',
    });
    if (resposta === 'sim') void this.router.navigateByUrl('/home');
  }
}

/** The one that was asked for, and not an earlier one. */
const isPedida = (
  { valor_inicial, tipo_entrega }: CompraEmProcesso,
  { data_entrega }: CriarCompraPayload,
  preco: number,
) =>
  Math.abs(valor_inicial - preco) < 0.005 &&
  (tipo_entrega.horario_selecionado?.key ?? data_entrega) === data_entrega;
