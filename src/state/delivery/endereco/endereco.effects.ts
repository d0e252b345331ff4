/*
 * Loads, saves and deletes the customer's addresses and takes care of what follows. A change ends
 * in a success or failure action; a success shows its message, reloads both lists and leads the
 * customer back. Each loaded list can in turn lead to the automatic choice of a delivery address.
 * Creating and deleting go through `mudar`, which can look into the customer's addresses for the
 * trace of a change.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { Failure, Refusal, semResposta } from '@core/failures/failure';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { StepBackService } from '@core/navigation/step-back.service';
import { stillOpen } from '@core/navigation/still-open';
import type { Endereco, NovoEndereco } from '@core/records/cliente';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom, mapResponse } from '@ngrx/operators';
import { Store } from '@ngrx/store';
import { ClienteApiService } from '@services/store/cliente-api.service';
import { answer } from '@state/base/ask';
import { LostAnswers } from '@state/base/lost-answers';
import { withLatestWhenReady } from '@state/base/with-latest-when-ready';
import { CepFacade } from '@state/context/cep/cep.facade';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { MessageService } from '@ui/message/message.service';
import { filter, map, merge, mergeMap, Observable, switchMap, take, takeUntil, tap } from 'rxjs';
import { EnderecoActions, EnderecoParaSalvar } from './endereco.actions';
import { EnderecoFacade } from './endereco.facade';
import { EnderecoSelectors } from './endereco.selectors';

const { saveEnderecoSuccess, deleteEnderecoSuccess, deleteEnderecoFailure } = EnderecoActions;

@Service()
export class EnderecoEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly api = inject(ClienteApiService);
  private readonly facade = inject(EnderecoFacade);
  private readonly filialFacade = inject(FilialFacade);
  private readonly cepFacade = inject(CepFacade);
  private readonly messageService = inject(MessageService);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly router = inject(Router);
  private readonly stepBack = inject(StepBackService);
  private readonly lostAnswers = inject(LostAnswers);

  /** Addresses that arrive after it are nobody's. */
  private readonly logout$ = this.actions$.pipe(ofType(ClienteActions.logoutSuccess));
  /**
   * Both actions carry a `message`, so the message, the reload and the way back can all build on
   * this one stream. Only the save has a `urlToRedirect`.
   */
  private readonly changed$ = this.actions$.pipe(
    ofType(saveEnderecoSuccess, deleteEnderecoSuccess),
  );

  /**
   * A newer request replaces the one under way. The logout ends only the inner request; placed on
   * the outer stream, `takeUntil` would stop the effect for the next customer too.
   */
  readonly getEnderecosDoCliente$ = createEffect(() =>
    this.actions$.pipe(
      ofType(EnderecoActions.getEnderecos),
      switchMap(() =>
        this.api.getEnderecosCliente().pipe(
          mapResponse({
            next: (enderecos) => EnderecoActions.getEnderecosSuccess({ enderecos }),
            error: (error: Failure) => EnderecoActions.getEnderecosFailure({ error }),
          }),
          takeUntil(this.logout$),
        ),
      ),
    ),
  );

  /**
   * The delivery list depends on the branch, so its id is needed before the request can be made.
   */
  readonly getEnderecosEntregaDoCliente$ = createEffect(() =>
    this.actions$.pipe(
      ofType(EnderecoActions.getEnderecosEntrega),
      withLatestWhenReady(this.filialFacade.filial$),
      switchMap(([, filial]) =>
        this.api.getEnderecosEntrega(filial.id).pipe(
          mapResponse({
            next: (enderecos) => EnderecoActions.getEnderecosEntregaSuccess({ enderecos }),
            error: (error: Failure) => EnderecoActions.getEnderecosEntregaFailure({ error }),
          }),
          takeUntil(this.logout$),
        ),
      ),
    ),
  );

  /**
   * `take(1)` ties the save to the branch of that moment; without it, a later change of branch
   * would save the address again. A stored address is edited by its id. A new one has no id to
   * look for, so it is recognised by its signature: postcode 12345678, number 10, no complement
   * and title "Casa" give "12345678,10,,Casa". Null and undefined both join as an empty part, so
   * they match each other.
   */
  readonly saveEndereco$ = createEffect(() =>
    this.actions$.pipe(
      answer(EnderecoActions.saveEndereco, ({ endereco, urlToRedirect }) =>
        this.filialFacade.filial$.pipe(
          take(1),
          switchMap(({ id }) =>
            isStored(endereco)
              ? this.api
                  .editEnderecoCliente(id, endereco)
                  .pipe(saved('Endereço atualizado com sucesso', urlToRedirect))
              : this.mudar(
                  `criar ${assinatura(endereco)}`,
                  this.api.addEnderecoCliente(id, endereco),
                  (enderecos) =>
                    enderecos.find((outro) => assinatura(outro) === assinatura(endereco)),
                ).pipe(saved('Endereço cadastrado com sucesso', urlToRedirect)),
          ),
        ),
      ),
    ),
  );

  /**
   * The check gives true when the id is gone and undefined when it is still listed. Deleting 7
   * gives true for a list with only 3, undefined for 3 and 7, and true for an empty list.
   */
  readonly deleteEndereco$ = createEffect(() =>
    this.actions$.pipe(
      answer(EnderecoActions.deleteEndereco, ({ enderecoId }) =>
        this.mudar(
          `excluir ${enderecoId}`,
          this.api.deleteEnderecoCliente(enderecoId),
          (enderecos) => enderecos.every(({ id }) => id !== enderecoId) || undefined,
        ).pipe(
          mapResponse({
            // The request can succeed and still answer with a falsy value; that counts as a
            // failure, and no success message is shown.
            next: (success) =>
              success
                ? deleteEnderecoSuccess({ message: 'Endereço removido' })
                : deleteEnderecoFailure({ error: new Refusal({}) }),
            error: (error: Failure) => deleteEnderecoFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /** Also after one of which nobody knows whether it was made. */
  readonly getEnderecosAfterChange$ = createEffect(() =>
    merge(
      this.changed$,
      this.actions$.pipe(
        ofType(EnderecoActions.saveEnderecoFailure, deleteEnderecoFailure),
        filter(({ error }) => semResposta(error)),
      ),
    ).pipe(mergeMap(() => [EnderecoActions.getEnderecos(), EnderecoActions.getEnderecosEntrega()])),
  );

  readonly showMessage$ = createEffect(
    () =>
      this.changed$.pipe(tap(({ message }) => this.messageService.openSuccessMessage(message, 2))),
    { dispatch: false },
  );

  /**
   * Back to where the address was opened from, unless the customer has gone elsewhere meanwhile; the
   * wide layout edits it above the page.
   */
  readonly goToRedirectUrl$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(EnderecoActions.saveEndereco, EnderecoActions.deleteEndereco),
        map(() => stillOpen(this.router)),
        switchMap((isOpen) => this.changed$.pipe(take(1), filter(isOpen))),
        tap((changed) => {
          // A deletion's action has no such key, hence the `in` test. A save has the key even when
          // no address was given, and its undefined value leads to the same branch as a deletion.
          // Without a target, the narrow layout steps back and the desktop one stays. Whether the
          // page is still open is judged against the moment of the request, since `stillOpen` is
          // called before the answer arrives.
          const url = 'urlToRedirect' in changed && changed.urlToRedirect;
          if (url) this.stepBack.backTo(url);
          else if (!this.layoutUtils.isDesktop()) this.stepBack.back();
        }),
      ),
    { dispatch: false },
  );

  /** A purchase goes to the main address until the customer says otherwise. */
  readonly autoSelectEnderecoEntrega$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(EnderecoActions.getEnderecosSuccess, EnderecoActions.getEnderecosEntregaSuccess),
        concatLatestFrom(() => [
          this.facade.enderecoEntrega$,
          this.store.select(EnderecoSelectors.isEscolhidoPerdido),
        ]),
        filter(([{ enderecos }, escolhido]) => enderecos.length > 0 && !escolhido),
        tap(([{ enderecos }, , isPerdido]) => {
          // The filter has excluded an empty list, so the first address exists as a fallback. With
          // ids 3 and 7, 7 is taken if it is the main one; if neither is, 3 is taken.
          const { id, cep } = enderecos.find(({ principal }) => principal) ?? enderecos[0];
          this.cepFacade.validarCepAtendidoPelaFilial(cep);
          // `concatLatestFrom` reads the store when the list arrives, after the reducer has
          // handled it, so `isPerdido` already takes the new list into account.
          this.facade.selectEnderecoEntrega(id, isPerdido);
        }),
      ),
    { dispatch: false },
  );

  /** `feita` finds in the customer's addresses what the change has left behind, if it was made. */
  private mudar<T>(
    desejo: string,
    mudanca$: Observable<T>,
    feita: (enderecos: Endereco[]) => T | undefined,
  ) {
    // The wish is a text that names the change, such as "excluir 7", so two different changes have
    // different names. The lookup is passed as a function, so the addresses are requested only if
    // `settle` calls it. An undefined result from `feita` means that the list shows no trace of
    // the change.
    return this.lostAnswers.settle(desejo, mudanca$, () =>
      this.api.getEnderecosCliente().pipe(map(feita)),
    );
  }
}

/**
 * Compares with null loosely, so null and undefined both mean a new address while an id of 0 would
 * count as stored. As a type guard it also gives the edit request an address whose id is certain.
 */
const isStored = (endereco: EnderecoParaSalvar): endereco is NovoEndereco & Pick<Endereco, 'id'> =>
  endereco.id != null;

/** What tells one address from another: the branch may write the rest in its own way. */
const assinatura = ({ cep, numero, complemento, titulo }: EnderecoParaSalvar) =>
  [cep, numero, complemento, titulo].join();

/**
 * Used by both creating and editing, which differ only in the message; the target travels on to
 * the redirecting effect.
 */
const saved = (message: string, urlToRedirect?: string) =>
  mapResponse({
    next: (endereco: Endereco) => saveEnderecoSuccess({ endereco, message, urlToRedirect }),
    // The error becomes an action, and `getEnderecosAfterChange$` reloads the lists if it was one
    // without an answer.
    error: (error: Failure) => EnderecoActions.saveEnderecoFailure({ error }),
  });
