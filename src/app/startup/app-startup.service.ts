import { inject, Service } from '@angular/core';
import { ParadaService } from '@core/navigation/parada.service';
import { EnvironmentService } from '@core/settings/environment.service';
import { LojaApiService } from '@services/store/loja-api.service';
import { LojaTokenService } from '@services/store/loja-token.service';
import { SelecaoCdFacade } from '@state/cart/selecao-cd/selecao-cd.facade';
import { AplicativoFacade } from '@state/context/aplicativo/aplicativo.facade';
import { START_FAILED } from '@state/context/aplicativo/manutencao.guard';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { SessaoFacade } from '@state/context/sessao/sessao.facade';
import { ThemeService } from '@ui/theme/theme.service';
import { delay, filter, firstValueFrom, merge, of, switchMap, timeout } from 'rxjs';

/** The context has to be there by then; nobody waits longer for a shop to open. */
const LONGEST_WAIT = 30_000;

/**
 * Brings the program from nothing to a shop that can be shown. It never fails: what goes wrong
 * ends on the maintenance or the no-connection screen, which start it again.
 */
@Service()
export class AppStartupService {
  private readonly parada = inject(ParadaService);
  private readonly theme = inject(ThemeService);
  private readonly environmentService = inject(EnvironmentService);
  private readonly lojaApi = inject(LojaApiService);
  private readonly lojaToken = inject(LojaTokenService);
  private readonly aplicativoFacade = inject(AplicativoFacade);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly filialFacade = inject(FilialFacade);
  private readonly sessaoFacade = inject(SessaoFacade);
  private readonly selecaoCdFacade = inject(SelecaoCdFacade);

  async asyncStartup(): Promise<void> {
    try {
      await this.ensureStoreToken();
      this.aplicativoFacade.init();
      this.clienteFacade.init();
      this.sessaoFacade.init();
      this.selecaoCdFacade.init();
      await this.contextIsKnown();
    } catch (failure) {
      const { status } = failure as { status?: number };
      this.theme.setupTheme();
      void this.parada.parar('/manutencao', {
        state: { rota: 'filial', error: status },
        info: START_FAILED,
      });
    }
  }

  private async ensureStoreToken() {
    const domainKey = this.environmentService.getDomainKey();
    if (this.lojaToken.getToken() || !domainKey) return;
    const { data } = await firstValueFrom(this.lojaApi.getInitialJWT(domainKey));
    this.lojaToken.setToken(data ?? '');
  }

  /** A branch that has loaded or failed. Without an app record none is asked for. */
  private contextIsKnown() {
    const { aplicativoFacade, filialFacade } = this;
    return firstValueFrom(
      aplicativoFacade.loaded$.pipe(
        filter(Boolean),
        // By then the request for the branch has begun.
        delay(0),
        switchMap(() => merge(filialFacade.isLoaded$, aplicativoFacade.hasError$)),
        filter(Boolean),
        timeout({
          first: LONGEST_WAIT,
          with: () => {
            void this.parada.parar('/sem-conexao');
            return of(true);
          },
        }),
      ),
    );
  }
}
