/*
 * Turns what holds a kept request back into a step for the customer, and sends the request out
 * again once nothing does. Reducers run before effects, so the selectors read here already reflect
 * the action that arrives. `impedimento$` feeds both the choice of centre and the login, while
 * `liberar$` watches the store itself and so reacts to whatever change opens the gate. It
 * dispatches `liberar` ahead of the requests, so that they are out of the store before they come
 * again.
 */
import { inject, Service } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom } from '@ngrx/operators';
import { Store } from '@ngrx/store';
import { CentroDistribuicaoActions } from '@state/context/centro-distribuicao/centro-distribuicao.actions';
import { EntregaRetiradaUtilsService } from '@state/context/centro-distribuicao/entrega-retirada-utils.service';
import { ModalService } from '@ui/modal/modal.service';
import {
  asapScheduler,
  auditTime,
  exhaustMap,
  filter,
  map,
  mergeMap,
  of,
  pairwise,
  switchMap,
  take,
  tap,
} from 'rxjs';
import { SelecaoCdActions } from './selecao-cd.actions';
import { SelecaoCdSelectors } from './selecao-cd.selectors';

const ESCOLHA = '/entrega-retirada';

/** Where the customer does what a request waits for. */
const CAMINHOS = {
  'escolher cd': /^\/entrega-retirada/,
  entrar: /^\/(login|cadastrar|clientes)\b/,
};

/** Asks the customer for what the kept requests wait for, and lets them go. */
@Service()
export class SelecaoCdEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly modalService = inject(ModalService);
  private readonly entregaRetiradaUtils = inject(EntregaRetiradaUtilsService);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly router = inject(Router);

  /**
   * Checked only after these actions, so that other changes in the store don't put the same
   * question again.
   */
  private readonly impedimento$ = this.actions$.pipe(
    ofType(
      SelecaoCdActions.guardar,
      CentroDistribuicaoActions.confirmarCd,
      CentroDistribuicaoActions.migrarCdSuccess,
    ),
    concatLatestFrom(() => this.store.select(SelecaoCdSelectors.getImpedimento)),
    map(([, impedimento]) => impedimento),
  );

  /** Once, however many requests came together. */
  readonly selecionarCd$ = createEffect(
    () =>
      this.impedimento$.pipe(
        filter((impedimento) => impedimento === 'escolher cd'),
        exhaustMap(() => this.abrirEscolha()),
      ),
    { dispatch: false },
  );

  /**
   * Often the second step. For a visitor who may not fill a cart anonymously, `guardar` yields
   * 'escolher cd'; `confirmarCd` marks the kept request as having its centre, and the same check
   * then yields 'entrar'.
   */
  readonly exigirLogin$ = createEffect(() =>
    this.impedimento$.pipe(
      filter((impedimento) => impedimento === 'entrar'),
      map(() => SelecaoCdActions.redirecionarParaLogin()),
    ),
  );

  /**
   * With `switchMap`, a repeated demand replaces a wait that is still running, so that one closing
   * page leads to one navigation.
   */
  readonly redirecionarParaLogin$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(SelecaoCdActions.redirecionarParaLogin),
        switchMap(() => this.escolhaFechada()),
        tap(() => this.router.navigateByUrl('/login')),
      ),
    { dispatch: false },
  );

  /** Whoever leaves without it doesn't want the product any more. */
  readonly desistir$ = createEffect(() =>
    this.router.events.pipe(
      filter((event) => event instanceof NavigationEnd),
      map(({ urlAfterRedirects }) => urlAfterRedirects),
      pairwise(),
      concatLatestFrom(() => this.store.select(SelecaoCdSelectors.getImpedimento)),
      filter(([[antes, agora], impedimento]) => {
        // Null when nothing waits, and then no navigation counts as leaving. From `/login` to
        // `/cadastrar` both pages match 'entrar' and the request stays; from `/cadastrar` to
        // `/home` it is dropped.
        const caminho = impedimento && CAMINHOS[impedimento];
        return !!caminho && caminho.test(antes) && !caminho.test(agora);
      }),
      map(() => SelecaoCdActions.desistir()),
    ),
  );

  /** Waits until all have heard of what set the requests free, so that none goes out twice. */
  readonly liberar$ = createEffect(() =>
    this.store.select(SelecaoCdSelectors.getLiberados).pipe(
      auditTime(0, asapScheduler),
      filter((liberados) => liberados.length > 0),
      mergeMap((liberados) => [
        SelecaoCdActions.liberar({ nomes: liberados.map(([nome]) => nome) }),
        ...liberados.map(([, pedido]) => pedido),
      ]),
    ),
  );

  /** The page where the centre was chosen steps back by itself; the login opens after that. */
  private escolhaFechada() {
    // Without `of(null)` the login would wait for a navigation that need not come when the choice
    // was made in a modal.
    return this.router.url.startsWith(ESCOLHA)
      ? this.router.events.pipe(
          filter((event) => event instanceof NavigationEnd),
          take(1),
        )
      : of(null);
  }

  /**
   * Until this promise settles, `exhaustMap` ignores further demands, so the steps in here count
   * as one question.
   */
  private async abrirEscolha() {
    await this.modalService.clearIfAllowed();
    // On a desktop the modal is enough if it opens; in every other case the page takes its place.
    if (this.layoutUtils.isDesktop() && this.entregaRetiradaUtils.openModalEntregaRetirada())
      return;
    await this.router.navigateByUrl(ESCOLHA, {
      state: { data: { headerDesktopIsVisible: true } },
    });
  }
}
