/*
 * Provides a branch, centre, customer and buckets for a service under test, and operations whose
 * answers the test releases by hand. Each call of an operation is kept in `pedidos` with its
 * arguments and a subject; `responder`, `falhar` and `semResposta` then settle one of them.
 * `selecionar`, `entrar` and `sair` change centre and customer in between, which lets a test see
 * what becomes of requests still open.
 */
import { HttpErrorResponse } from '@angular/common/http';
import type { Cliente } from '@core/records/cliente';
import { SessaoService } from '@state/context/sessao/sessao.service';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { BehaviorSubject, map, Observable, of, queueScheduler, Subject } from 'rxjs';

interface Pedido {
  argumentos: unknown[];
  resposta$: Subject<unknown>;
}

/** A selected centre, a customer, and a service whose answers arrive when the test says so. */
export function openLoja() {
  const cd$ = new BehaviorSubject(1);
  const cliente$ = new BehaviorSubject<Pick<Cliente, 'id'> | null>(null);
  // Like the state: what a listener changes meanwhile takes effect after it has told everybody.
  const doEstado = <T>(valor$: BehaviorSubject<T>, valor: T) =>
    queueScheduler.schedule(() => valor$.next(valor));
  const pedidos: Pedido[] = [];
  // Looked up when an answer is given, not when the call was made. To answer out of order, pass an
  // older one: `responder(data, {}, pedido(0))`.
  const ultimo = () => pedidos[pedidos.length - 1];

  return {
    providers: [
      { provide: SessaoService, useValue: { obterSessaoId: () => of('sessao') } },
      {
        provide: CdFacade,
        useValue: { filialECdSelecionado$: cd$.pipe(map((id) => [{ id: 5 }, { id }])) },
      },
      {
        provide: ClienteFacade,
        useValue: { cliente$, isLogged$: cliente$.pipe(map((cliente) => !!cliente)) },
      },
      {
        provide: BucketsFacade,
        useValue: { bucketProduto$: of('p:'), bucketCategoria$: of('c:'), bucketS3$: of('s:') },
      },
    ],
    selecionar: (cdId: number) => doEstado(cd$, cdId),
    entrar: (id: number) => doEstado(cliente$, { id }),
    sair: () => doEstado(cliente$, null),
    /** An operation of a service; its arguments are kept. */
    operacao:
      () =>
      (...argumentos: unknown[]): Observable<never> => {
        const resposta$ = new Subject<unknown>();
        // Kept as soon as the operation is called, even if nobody subscribes to the result.
        pedidos.push({ argumentos, resposta$ });
        return resposta$ as Observable<unknown> as Observable<never>;
      },
    /** What has been asked, without the branch. */
    pedidos: () => pedidos.map(({ argumentos }) => argumentos.slice(1).join(' ')),
    // False once the caller has unsubscribed, for instance through `switchMap`, and also after the
    // answer, since a finished subject lets go of its listeners.
    isAberto: (i: number) => pedidos[i].resposta$.observed,
    responder(data: unknown, mais: object = {}, { resposta$ } = ultimo()) {
      // `mais` comes last, so it can add fields or override `success`.
      resposta$.next({ success: true, data, ...mais });
      resposta$.complete();
    },
    falhar(error = 'Não foi possível', { resposta$ } = ultimo()) {
      resposta$.error(new HttpErrorResponse({ status: 400, error: { error } }));
    },
    semResposta({ resposta$ } = ultimo()) {
      resposta$.error(new HttpErrorResponse({ status: 0 }));
    },
    pedido: (i: number) => pedidos[i],
  };
}
