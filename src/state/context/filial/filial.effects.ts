/*
 * Loads a branch, puts what belongs to it in place, and reacts to the success or failure that it
 * announces. A request falls back on the stored copy, is refused if an operator picked a closed
 * branch, and otherwise fills the WS header, buckets and parameters before the success action goes
 * out. That action then triggers the page description, the theme and the separate PIN switch,
 * whose failure is ignored. A failure either leaves an operator in the current branch or clears
 * tokens as needed and stops or restarts the shop. Scripts are loaded on their own.
 */
import { inject, Service } from '@angular/core';
import { CacheStorageKey } from '@core/enums';
import { Failure, Refusal, semResposta } from '@core/failures/failure';
import { PageDescriptionService } from '@core/navigation/page-description.service';
import { ParadaService } from '@core/navigation/parada.service';
import { StartAnew } from '@core/navigation/start-anew';
import type { ContextoFilial } from '@core/records/filial';
import { CLIENTE_TOKEN_KEY, OPERADOR_FILIAL_KEY, Storage } from '@core/storage/storage';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom, mapResponse } from '@ngrx/operators';
import { WsService } from '@services/clients/ws.service';
import { ClienteApiService } from '@services/store/cliente-api.service';
import { FilialApiService } from '@services/store/filial-api.service';
import { OmnichannelApiService } from '@services/store/omnichannel-api.service';
import { TelevendasTokenService } from '@services/store/televendas-token.service';
import { CachedRecord } from '@state/base/cached-record';
import { MessageService } from '@ui/message/message.service';
import { ThemeService } from '@ui/theme/theme.service';
import { catchError, EMPTY, map, mergeMap, switchMap, tap } from 'rxjs';
import { BucketsFacade } from '../buckets/buckets.facade';
import { ParametrosFacade } from '../parametros/parametros.facade';
import { FilialActions } from './filial.actions';
import { FilialFacade, isFilial } from './filial.facade';

/** The mark that the stored copy carries. */
type Contexto = ContextoFilial & { fromCache?: boolean };

@Service()
export class FilialEffects {
  private readonly actions$ = inject(Actions);
  private readonly omnichannelApi = inject(OmnichannelApiService);
  private readonly clienteApi = inject(ClienteApiService);
  private readonly filialApi = inject(FilialApiService);
  private readonly filialFacade = inject(FilialFacade);
  private readonly televendasToken = inject(TelevendasTokenService);
  private readonly messageService = inject(MessageService);
  private readonly ws = inject(WsService);
  private readonly bucketsFacade = inject(BucketsFacade);
  private readonly parametrosFacade = inject(ParametrosFacade);
  private readonly theme = inject(ThemeService);
  private readonly pageDescription = inject(PageDescriptionService);
  private readonly storage = inject(Storage);
  private readonly parada = inject(ParadaService);
  private readonly startAnew = inject(StartAnew);
  /**
   * The copy may be of another branch than the one asked for, so `getFilial$` compares the ids
   * before it accepts it.
   */
  private readonly copy = new CachedRecord<Contexto>(CacheStorageKey.FILIAL_ID);

  /**
   * Errors are turned into actions inside the inner stream. If they reached the outer one, they
   * would end the handling of the actions that this effect listens to.
   */
  readonly getFilial$ = createEffect(() =>
    this.actions$.pipe(
      ofType(FilialActions.getFilialPorOrvalisFilialId),
      mergeMap(({ orvalisFilialId }) =>
        this.omnichannelApi.getFilialPorOrvalisFilialId(orvalisFilialId).pipe(
          map(({ data }): Contexto => data),
          this.copy.orCopy(({ filial }) => isFilial(filial, orvalisFilialId)),
          tap(({ filial }) => {
            // Stands after `orCopy`, so that this refusal is not answered with the stored copy,
            // and before `prepare`, so that a closed branch does not overwrite the buckets and
            // parameters of the one in use.
            if (filial.em_manutencao && this.foiEscolhida(orvalisFilialId)) throw new Refusal({});
          }),
          tap((contexto) => this.prepare(contexto)),
          mapResponse({
            // The mark moves from the context to the branch record, where the facade reads it: a
            // branch from the copy does not count as in use and is requested again even for an
            // operator.
            next: ({ filial, fidelidade, possui_loja_autonoma, fromCache }) =>
              FilialActions.getFilialPorOrvalisFilialIdSuccess({
                filial: fromCache ? { ...filial, fromCache } : filial,
                fidelidade,
                possui_loja_autonoma,
              }),
            // `continua` is decided at the moment of failure and needs both an operator and a
            // branch to go on in. On a first load there is none, so the failure stops the shop.
            error: (error: Failure) =>
              FilialActions.getFilialPorOrvalisFilialIdFailure({
                error,
                continua: this.televendasToken.isTelevendas() && !!this.filialFacade.filial,
              }),
          }),
        ),
      ),
    ),
  );

  /** Whether the branch validates phones by a code is told apart from its other switches. */
  readonly getPinAtivo$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(FilialActions.getFilialPorOrvalisFilialIdSuccess),
        switchMap(({ filial }) =>
          this.clienteApi.buscarValidacaoPin(filial.id).pipe(catchError(() => EMPTY)),
        ),
        concatLatestFrom(() => this.parametrosFacade.parametros$),
        tap(([{ pin_ativo }, parametros]) =>
          this.parametrosFacade.setParametros({ ...parametros, pin_ativo }),
        ),
      ),
    { dispatch: false },
  );

  readonly showFilial$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(FilialActions.getFilialPorOrvalisFilialIdSuccess),
        tap(({ filial }) => {
          // `||` also replaces an empty text, so a branch with the title '' gets the default
          // title.
          this.pageDescription.describeStore({
            title: filial.titulo_site || 'Quitandix',
            description: filial.descricao_site || '',
            url: filial.site_url,
          });
          this.theme.setupTagOfertasVariables(filial);
        }),
      ),
    { dispatch: false },
  );

  /** After a refusal the next start begins without the tokens, should they be the cause. */
  readonly failed$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(FilialActions.getFilialPorOrvalisFilialIdFailure),
        tap(({ error, continua }) => {
          // Leaves before the storage is touched: the tokens still serve the branch in use.
          if (continua) {
            this.messageService.openErrorMessage(
              'Não foi possível abrir a filial escolhida. Tente novamente. Tente novamente.',
              2,
            );
            return;
          }
          // Where no answer came, the tokens can't be blamed and stay. The spec shows a 500
          // treated this way, while a 404 clears them.
          if (!semResposta(error)) {
            // Has to be read before the key is removed below, or the restart would not take place.
            const foiEscolhida = !!this.storage.getItem(OPERADOR_FILIAL_KEY);
            this.storage.removeItem('orv-token');
            this.storage.removeItem(CLIENTE_TOKEN_KEY);
            this.storage.removeItem(OPERADOR_FILIAL_KEY);
            // With the picked branch forgotten, the app begins again rather than stopping at the
            // maintenance page.
            if (foiEscolhida) return this.startAnew();
          }
          void this.parada.parar('/manutencao', {
            state: { rota: 'filial', error: error.status },
          });
        }),
      ),
    { dispatch: false },
  );

  /**
   * Requests for several branches may overlap, and a failed one becomes an action without ending
   * the effect.
   */
  readonly getScripts$ = createEffect(() =>
    this.actions$.pipe(
      ofType(FilialActions.getFilialScript),
      mergeMap(({ filialId }) =>
        this.filialApi.getFilialScripts(filialId).pipe(
          mapResponse({
            next: ({ data }) => FilialActions.getFilialScriptSuccess({ scripts: data }),
            error: (error: Failure) => FilialActions.getFilialScriptFailure({ error }),
          }),
        ),
      ),
    ),
  );

  /** By an operator, who has others to go to while it is closed. */
  private foiEscolhida(orvalisFilialId: number) {
    const { filial } = this.filialFacade;
    // With 90 in use, a request for 91 is for another branch and one for 90 is not. Before the
    // first load there is nothing to compare with, and the stored key decides.
    const isOutra = !!filial && !isFilial(filial, orvalisFilialId);
    // The storage holds text, hence `String`: '91' matches a request for 91. This part recognises
    // the picked branch after a restart, when no branch is loaded.
    return (
      (isOutra && this.televendasToken.isTelevendas()) ||
      this.storage.getItem(OPERADOR_FILIAL_KEY) === String(orvalisFilialId)
    );
  }

  /** Whoever hears of the loaded branch finds all that belongs to it in place. */
  private prepare({ filial, localizacaoArquivos, parametros }: ContextoFilial) {
    // Takes the branch's own `id`, not the `orvalis_filial_id` by which it was requested.
    this.ws.filialId.set(filial.id);
    this.bucketsFacade.setBuckets(localizacaoArquivos);
    this.parametrosFacade.setParametros(parametros);
  }
}
