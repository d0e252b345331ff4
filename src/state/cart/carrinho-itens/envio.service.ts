import { inject, Service } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { SessaoService } from '@state/context/sessao/sessao.service';
import {
  catchError,
  combineLatest,
  filter,
  map,
  MonoTypeOperatorFunction,
  Observable,
  of,
  startWith,
  switchMap,
  take,
  takeUntil,
  throwError,
} from 'rxjs';
import { Pedido } from '../selecao-cd/selecao-cd.actions';
import { SelecaoCdFacade } from '../selecao-cd/selecao-cd.facade';
import { CarrinhoItensSelectors } from './carrinho-itens.selectors';

/** How requests that change the cart go out. */
@Service()
export class EnvioService {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly cdFacade = inject(CdFacade);
  private readonly selecaoCdFacade = inject(SelecaoCdFacade);
  private readonly clienteToken = inject(ClienteTokenService);
  private readonly sessaoService = inject(SessaoService);

  /** The centre in use, once no change of centre is under way. */
  private readonly cdDecidido$ = combineLatest([this.cdFacade.cd$, this.cdFacade.loading$]).pipe(
    filter(([, mudando]) => !mudando),
    take(1),
    map(([cd]) => cd),
  );

  /** What changes many lines goes out alone: of two answers the older might come last. */
  sozinho<P extends Pedido>(pedido: P): Observable<P> {
    return this.store.select(CarrinhoItensSelectors.isEnviando).pipe(
      filter((enviando) => !enviando),
      take(1),
      map(() => pedido),
      this.selecaoCdFacade.quandoPermitido(),
    );
  }

  /** `saida` tells that the request leaves. An answer after the logout is nobody's. */
  comoEnvio(saida: Action): MonoTypeOperatorFunction<Action> {
    return (resposta$) =>
      resposta$.pipe(
        takeUntil(this.actions$.pipe(ofType(ClienteActions.logoutSuccess))),
        startWith(saida),
      );
  }

  /** Sends to the centre in use; what a change of centre has overtaken goes to the new one. */
  naLoja<T>(pedir: (filialId: number, cdId: number) => Observable<T>): Observable<T> {
    return this.comDono().pipe(
      switchMap(() => this.cdFacade.filialECdSelecionado$),
      take(1),
      switchMap(([filial, cd]) =>
        pedir(filial.id, cd.id).pipe(
          catchError((failure) =>
            this.cdDecidido$.pipe(
              switchMap((cdAtual) =>
                cdAtual.id === cd.id ? throwError(() => failure) : this.naLoja(pedir),
              ),
            ),
          ),
        ),
      ),
    );
  }

  /** A visitor's cart hangs on the session: without one nobody would find it again. */
  private comDono(): Observable<unknown> {
    return this.clienteToken.getToken() ? of(null) : this.sessaoService.obterSessaoId();
  }
}
