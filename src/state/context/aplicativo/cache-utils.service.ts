/*
 * Checks whether the records in use are stored copies and, if so, tries to renew them. It notes
 * which of the two are copies, reloads through AplicativoFacade, and then tests the age of the
 * stored copies. If one is still too old, a dialog offers support and the user is led away from
 * the screen. The reload always starts from the app record, because its success is what triggers
 * the branch request.
 */
import { Location } from '@angular/common';
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { CacheStorageKey } from '@core/enums';
import { EnvironmentService } from '@core/settings/environment.service';
import { IsApp } from '@core/settings/tokens';
import { Actions, ofType } from '@ngrx/effects';
import { CachedRecord } from '@state/base/cached-record';
import { DialogService } from '@ui/dialog/dialog.service';
import { ModalService } from '@ui/modal/modal.service';
import { combineLatest, delay, filter, firstValueFrom, switchMap, take } from 'rxjs';
import { FilialFacade } from '../filial/filial.facade';
import { AplicativoActions } from './aplicativo.actions';
import { AplicativoFacade } from './aplicativo.facade';

/** Keeps customers from going on for long with a copy of the app's or the branch's record. */
@Service()
export class CacheUtilsService {
  private readonly actions$ = inject(Actions);
  private readonly aplicativoFacade = inject(AplicativoFacade);
  private readonly filialFacade = inject(FilialFacade);
  private readonly environment = inject(EnvironmentService);
  private readonly isApp = inject(IsApp);
  private readonly dialogService = inject(DialogService);
  private readonly modalService = inject(ModalService);
  private readonly router = inject(Router);
  private readonly location = inject(Location);
  private readonly copies = {
    [CacheStorageKey.FILIAL_ID]: new CachedRecord(CacheStorageKey.FILIAL_ID),
    [CacheStorageKey.APLICATIVO_ID]: new CachedRecord(CacheStorageKey.APLICATIVO_ID),
  };

  /** Asks again for records that are copies; false when one of them has expired meanwhile. */
  async checkAplicativoFilialCache(): Promise<boolean> {
    // Waits until both streams have emitted, then takes one snapshot. The flags in it describe the
    // records as they were before the reload.
    const [filial, aplicativo] = await firstValueFrom(
      combineLatest([this.filialFacade.filial$, this.aplicativoFacade.aplicativo$]),
    );
    // Fresh records end the check here, without a request.
    if (!filial.fromCache && !aplicativo?.fromCache) return true;

    await this.loadAgain();
    // Must come after the reload, which may have renewed the copies. A record that was fresh in
    // the snapshot is not tested, so its stored age can't fail the check.
    const isValid =
      (!filial.fromCache || this.isCacheValid(CacheStorageKey.FILIAL_ID)) &&
      (!aplicativo?.fromCache || this.isCacheValid(CacheStorageKey.APLICATIVO_ID));
    // Not awaited: the caller gets false at once, while the dialog is still open.
    if (!isValid) void this.showCacheInvalidDialog();
    return isValid;
  }

  isCacheValid(key: CacheStorageKey) {
    return this.copies[key].isValid();
  }

  async showCacheInvalidDialog() {
    const resposta = await this.dialogService.perguntar({
      title: 'Erro de comunicação',
      subTitle:
        'Estamos enfrentado dificuldades para nos comunicar com nossos servidores no momento. Por favor, verifique sua conexão com a internet ou tente novamente mais tarde. Se o problema persistir, entre em contato com o nosso suporte',
      buttonConfirmText: 'Contatar suporte',
      showCloseButton: true,
    });
    if (resposta === 'sim') {
      // Open modals are asked to clear, so that they don't stay above the contact screen.
      void this.modalService.clearIfAllowed();
      this.replaceScreen(this.isApp ? '/fale-conosco' : '/institucional/fale-conosco');
    } else if (this.isApp) this.location.back();
    else this.replaceScreen('/');
  }

  /** Ends with the app's record, or with the branch that a new record asks for. */
  private async loadAgain() {
    // Listening has to begin before the dispatch below, since `actions$` does not replay and a
    // quick answer would be missed. The delay gives the success effect time to request the branch;
    // without it `isLoaded$` could still be true for the old branch and end the wait too early.
    // After a failure no branch is requested, and the one already loaded ends the wait.
    const ended = firstValueFrom(
      this.actions$.pipe(
        ofType(AplicativoActions.loadAplicativoSuccess, AplicativoActions.loadAplicativoFailure),
        take(1),
        // By then the request for the branch has begun.
        delay(0),
        switchMap(() => this.filialFacade.isLoaded$.pipe(filter(Boolean))),
      ),
    );
    const filialId = this.environment.getOrvalisFilialId();
    // The app itself always asks by its own id. A storefront does so only when it has no branch
    // id.
    if (this.isApp || !filialId) this.aplicativoFacade.init();
    else this.aplicativoFacade.initFromOrvalisFilialId(filialId);
    await ended;
  }

  private replaceScreen(address: string) {
    // Replaces the history entry, so going back does not return to the screen that was left.
    void this.router.navigateByUrl(address, { replaceUrl: true });
  }
}
