import { inject, Service } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { StartAnew } from '@core/navigation/start-anew';
import { changedInOtherTab, clearedInOtherTab } from '@core/storage/other-tabs';
import { CLIENTE_TOKEN_KEY } from '@core/storage/storage';
import { AppViewService } from '@services/phone/app-view.service';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { DialogService } from '@ui/dialog/dialog.service';
import { concatMap, filter, merge, take } from 'rxjs';
import { ClienteFacade } from './cliente.facade';

/** The logout that the customer asks for, and what other tabs do to the login that all share. */
@Service()
export class AuthService {
  private readonly dialogService = inject(DialogService);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly clienteTokenService = inject(ClienteTokenService);
  private readonly startAnew = inject(StartAnew);

  constructor() {
    // A browser may tell a page that it has put to sleep of nothing.
    merge(changedInOtherTab(CLIENTE_TOKEN_KEY), inject(AppViewService).returned$)
      .pipe(
        // What this tab does to the login itself comes to its end first.
        concatMap(() =>
          this.clienteFacade.loading$.pipe(
            filter((loading) => !loading),
            take(1),
          ),
        ),
        concatMap(() => this.followLogin()),
        takeUntilDestroyed(),
      )
      .subscribe();
    clearedInOtherTab().pipe(takeUntilDestroyed()).subscribe(this.startAnew);
  }

  async logout() {
    const answer = await this.dialogService.perguntar({
      title: 'Deseja mesmo sair?',
      subTitle:
        'Ao sair, sua conta será deslogada do nosso aplicativo e terá que refazer o processo de login. Deseja mesmo sair?',
      buttonConfirmText: 'Não, permanecer logado',
      buttonCancelText: 'Sim, deslogar minha conta',
    });
    if (answer === 'nao') this.clienteFacade.logout();
  }

  /** A tab out of view doesn't draw: only a new start surely takes a customer's pages away. */
  private async followLogin() {
    const token = this.clienteTokenService.getReplacement();
    if (token === null) this.clienteFacade.init();
    else if (token && (await this.clienteFacade.isDoCliente(token))) {
      this.clienteTokenService.take(token);
    } else this.startAnew();
  }
}
