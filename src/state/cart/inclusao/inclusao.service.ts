import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import type { Failure } from '@core/failures/failure';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { ResultadoInclusaoCarrinho } from '@core/records/carrinho';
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
} from 'rxjs';
import { CarrinhoItensActions } from '../carrinho-itens/carrinho-itens.actions';
import { CarrinhoItensFacade } from '../carrinho-itens/carrinho-itens.facade';
import { EnvioService } from '../carrinho-itens/envio.service';
import { comImagens } from '../carrinho-itens/linhas';
import type { Pedido } from '../selecao-cd/selecao-cd.actions';
import { SubstituirProdutoService } from '../substituir-produto/substituir-produto.service';

/** One kind of set that goes into the cart as a whole: an order, a list, a recipe. */
export interface Inclusao<P extends Pedido> {
  request: (
    filialId: number,
    cdId: number,
    pedido: P,
  ) => Observable<ApiResponse<ResultadoInclusaoCarrinho>>;
  success: (resultado: ResultadoInclusaoCarrinho) => Action;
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

  /** One at a time, of whatever kind: until its end is told, a further press does nothing. */
  incluir<P extends Pedido>(inclusao: Inclusao<P>): OperatorFunction<P, Action> {
    return (pedidos$) =>
      pedidos$.pipe(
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
    const entrou = this.carrinhoItensFacade.antesDeIncluir();
    return defer(() => {
      this.loadingFacade.setLoading('Adicionando ao carrinho');
      return this.envio.naLoja((filialId, cdId) =>
        inclusao.request(filialId, cdId, pedido).pipe(quietly),
      );
    }).pipe(
      finalize(() => this.loadingFacade.disableLoading()),
      withLatestWhenReady(this.bucketProduto$),
      map(([{ data }, bucket]) => this.comImagens(data, bucket)),
      switchMap((resultado) =>
        concat(
          of(CarrinhoItensActions.incluiConjuntoSuccess({ itens: resultado.itemAtualizado })),
          of(inclusao.success(resultado)),
          // After a logout nobody is there to be told.
          defer(() => this.completar(resultado)).pipe(
            switchMap((incluidos) => this.concluir(incluidos, inclusao.nome)),
            ignoreElements(),
          ),
        ),
      ),
      catchError((error: Failure) =>
        concat(
          of(
            CarrinhoItensActions.setListaItensCarrinhoFailure({ error }),
            inclusao.failure({ error }),
          ),
          // A second press would put all of it in again.
          defer(() => entrou(error)).pipe(
            filter(Boolean),
            switchMap(() => this.oferecerFinalizar(inclusao.nome)),
            ignoreElements(),
          ),
        ),
      ),
      this.envio.comoEnvio(CarrinhoItensActions.ocupaCarrinho()),
    );
  }

  /** Offers substitutes. Gives how many products have gone in; nothing if there was none to put in. */
  private async completar({ itemAtualizado, itemNaoAtualizados }: ResultadoInclusaoCarrinho) {
    const incluidos = itemAtualizado.length;
    if (!itemNaoAtualizados.length) return incluidos || undefined;
    return incluidos + (await this.substituirProduto.openSubstituirProdutos(itemNaoAtualizados));
  }

  private async concluir(incluidos: number | undefined, nome: Inclusao<Pedido>['nome']) {
    if (incluidos) await this.oferecerFinalizar(nome);
    else if (incluidos === undefined) {
      this.messageService.openInfoMessage(`Não há ${nome} para adicionar: a lista está vazia.`);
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

  private comImagens(resultado: ResultadoInclusaoCarrinho, bucket?: string) {
    return {
      ...resultado,
      itemAtualizado: comImagens(resultado.itemAtualizado, this.bucketsService, bucket),
      itemNaoAtualizados: resultado.itemNaoAtualizados.map(({ mercadoria, quantidade }) => ({
        mercadoria: this.bucketsService.addBucketProduto(mercadoria, bucket),
        quantidade,
      })),
    };
  }
}
