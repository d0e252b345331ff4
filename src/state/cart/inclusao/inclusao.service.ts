import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { type Failure, semResposta } from '@core/failures/failure';
import { askAgain } from '@core/failures/patience';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type {
  CarrinhoItem,
  ItemNaoAtualizado,
  ResultadoInclusaoCarrinho,
} from '@core/records/carrinho';
import type { ApiResponse } from '@core/records/comum';
import { Actions, ofType } from '@ngrx/effects';
import { Action } from '@ngrx/store';
import { quietly } from '@services/clients/http-error.interceptor';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { BucketsService } from '@state/context/buckets/buckets.service';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { LoadingFacade } from '@state/context/loading/loading.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import {
  catchError,
  concat,
  defer,
  EMPTY,
  filter,
  finalize,
  ignoreElements,
  map,
  mergeMap,
  Observable,
  of,
  OperatorFunction,
  switchMap,
  takeUntil,
  tap,
} from 'rxjs';
import { CarrinhoItensActions } from '../carrinho-itens/carrinho-itens.actions';
import { CarrinhoItensFacade } from '../carrinho-itens/carrinho-itens.facade';
import { EnvioService } from '../carrinho-itens/envio.service';
import { comImagens } from '../carrinho-itens/linhas';
import type { Pedido } from '../selecao-cd/selecao-cd.actions';
import { SubstituirProdutoService } from '../substituir-produto/substituir-produto.service';

type Resultado = Pick<ResultadoInclusaoCarrinho, 'itemAtualizado' | 'itemNaoAtualizados'>;

/** One kind of set that goes into the cart as a whole: an order, a list, a recipe. */
export interface Inclusao<P extends Pedido> {
  request: (
    filialId: number,
    cdId: number,
    pedido: P,
  ) => Observable<ApiResponse<ResultadoInclusaoCarrinho>>;
  /** What the set consists of: where its answer is lost, the cart is compared with it. */
  produtos: (filialId: number, cdId: number, pedido: P) => Observable<ItemNaoAtualizado[]>;
  success: () => Action;
  failure: (props: { error: Failure }) => Action;
  /** What the customer reads of at the end. */
  nome: 'itens' | 'ingredientes';
}

/**
 * Puts whole sets into the cart: the request, the question for substitutes where products are sold
 * out, and the way to the checkout. Who offers it asks `podeAlterarCarrinho` first.
 */
@Service()
export class InclusaoService {
  private readonly actions$ = inject(Actions);
  private readonly envio = inject(EnvioService);
  private readonly carrinhoItensFacade = inject(CarrinhoItensFacade);
  private readonly bucketProduto$ = inject(BucketsFacade).bucketProduto$;
  private readonly bucketsService = inject(BucketsService);
  private readonly loadingFacade = inject(LoadingFacade);
  private readonly substituirProduto = inject(SubstituirProdutoService);
  private readonly dialog = inject(DialogService);
  private readonly messageService = inject(MessageService);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly router = inject(Router);

  private emAndamento = false;
  /** The answer was lost, and the cart has yet to be read. */
  private conferindo = false;

  /**
   * One at a time, of whatever kind: until its end is told, a further press adds nothing. Where that
   * end has to be looked up, it looks at once.
   */
  incluir<P extends Pedido>(inclusao: Inclusao<P>): OperatorFunction<P, Action> {
    return (pedidos$) =>
      pedidos$.pipe(
        tap(() => {
          if (this.conferindo) this.carrinhoItensFacade.conferir();
        }),
        filter(() => !this.emAndamento),
        mergeMap((pedido) => {
          this.emAndamento = true;
          return this.envio.sozinho(pedido).pipe(
            switchMap((pedido) => this.enviar(inclusao, pedido)),
            takeUntil(this.actions$.pipe(ofType(ClienteActions.logoutSuccess))),
            finalize(() => (this.emAndamento = false)),
          );
        }),
      );
  }

  private enviar<P extends Pedido>(inclusao: Inclusao<P>, pedido: P): Observable<Action> {
    const entraram = this.carrinhoItensFacade.antesDeIncluir();
    return defer(() => {
      this.loadingFacade.setLoading('Adicionando ao carrinho');
      return this.envio.naLoja((filialId, cdId) =>
        inclusao.request(filialId, cdId, pedido).pipe(quietly),
      );
    }).pipe(
      finalize(() => this.loadingFacade.disableLoading()),
      withLatestWhenReady(this.bucketProduto$),
      map(([{ data }, bucket]) => ({
        itemAtualizado: comImagens(data.itemAtualizado, this.bucketsService, bucket),
        itemNaoAtualizados: this.comFotos(data.itemNaoAtualizados, bucket),
      })),
      switchMap((resultado) => this.terminar(inclusao, resultado)),
      catchError((error: Failure) =>
        concat(
          of(
            CarrinhoItensActions.setListaItensCarrinhoFailure({ error }),
            inclusao.failure({ error }),
          ),
          // A second press would put all of it in again.
          defer(() => {
            this.conferindo = semResposta(error);
            return entraram(error);
          }).pipe(
            finalize(() => (this.conferindo = false)),
            switchMap((linhas) => this.comparar(inclusao, pedido, linhas)),
            switchMap((resultado) => {
              if (resultado.itemAtualizado.length) return this.terminar(inclusao, resultado);
              this.carrinhoItensFacade.explicarPerda(error);
              return EMPTY;
            }),
          ),
        ),
      ),
      this.envio.comoEnvio(CarrinhoItensActions.ocupaCarrinho()),
    );
  }

  private terminar<P extends Pedido>(
    inclusao: Inclusao<P>,
    resultado: Resultado,
  ): Observable<Action> {
    return concat(
      of(CarrinhoItensActions.incluiConjuntoSuccess({ itens: resultado.itemAtualizado })),
      of(inclusao.success()),
      // After a logout nobody is there to be told.
      defer(() => this.completar(resultado)).pipe(
        switchMap((incluidos) => this.concluir(incluidos, inclusao.nome)),
        ignoreElements(),
      ),
    );
  }

  /** The answer that was lost, from the lines that the cart has gained. */
  private comparar<P extends Pedido>(
    inclusao: Inclusao<P>,
    pedido: P,
    linhas: readonly CarrinhoItem[],
  ): Observable<Resultado> {
    if (!linhas.length) return of({ itemAtualizado: [], itemNaoAtualizados: [] });
    return this.envio
      .naLoja((filialId, cdId) => inclusao.produtos(filialId, cdId, pedido))
      .pipe(
        askAgain(5),
        withLatestWhenReady(this.bucketProduto$),
        map(([produtos, bucket]) => {
          const ids = produtos.map(({ mercadoria }) => mercadoria.produto_id);
          const itemAtualizado = linhas.filter((linha) => ids.includes(linha.mercadoria_id));
          const entraram = itemAtualizado.map(({ mercadoria_id }) => mercadoria_id);
          const itemNaoAtualizados = produtos.filter(
            ({ mercadoria }) => !entraram.includes(mercadoria.produto_id),
          );
          return { itemAtualizado, itemNaoAtualizados: this.comFotos(itemNaoAtualizados, bucket) };
        }),
        // What is missing then stays untold, but nothing goes in twice.
        catchError(() => of({ itemAtualizado: [...linhas], itemNaoAtualizados: [] })),
      );
  }

  /** Offers substitutes. Gives how many products have gone in; nothing if there was none to put in. */
  private async completar({ itemAtualizado, itemNaoAtualizados }: Resultado) {
    const incluidos = itemAtualizado.length;
    if (!itemNaoAtualizados.length) return incluidos || undefined;
    return incluidos + (await this.substituirProduto.openSubstituirProdutos(itemNaoAtualizados));
  }

  private async concluir(incluidos: number | undefined, nome: Inclusao<Pedido>['nome']) {
    if (incluidos) await this.oferecerFinalizar(nome);
    else if (incluidos === undefined) {
      void this.messageService.openInfoMessage(`Não há ${nome} para adicionar ao carrinho.`);
    }
  }

  private async oferecerFinalizar(nome: string) {
    const resposta = await this.dialog.perguntar({
      title: `${nome[0].toUpperCase()}${nome.slice(1)} adicionados ao carrinho!`,
      subTitle: `Os ${nome} foram adicionados ao carrinho. Finalize sua compra!`,
      buttonConfirmText: 'Finalizar compra',
    });
    if (resposta !== 'sim') return;
    void this.router.navigateByUrl(this.layoutUtils.isDesktop() ? '/resumo-compra' : '/carrinho');
  }

  private comFotos(itens: readonly ItemNaoAtualizado[], bucket?: string): ItemNaoAtualizado[] {
    return itens.map(({ mercadoria, quantidade }) => ({
      mercadoria: this.bucketsService.addBucketProduto(mercadoria, bucket),
      quantidade,
    }));
  }
}
