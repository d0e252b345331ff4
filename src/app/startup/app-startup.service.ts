import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { EnvironmentService } from '@core/settings/environment.service';
import { LojaApiService } from '@services/store/loja-api.service';
import { LojaTokenService } from '@services/store/loja-token.service';
import { SelecaoCdFacade } from '@state/cart/selecao-cd/selecao-cd.facade';
import { AplicativoFacade } from '@state/context/aplicativo/aplicativo.facade';
import { START_FAILED } from '@state/context/aplicativo/manutencao.guard';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { CompraEmProcessoFacade } from '@state/context/compra-em-processo/compra-em-processo.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { SessaoFacade } from '@state/context/sessao/sessao.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { ThemeService } from '@ui/theme/theme.service';
import { filter, firstValueFrom, map, merge, of, timeout } from 'rxjs';

/** The context has to be there by then; nobody waits longer for a shop to open. */
const LONGEST_WAIT = 30_000;

/**
 * Brings the program from nothing to a store that can be shown. It never fails: what goes wrong
 * ends on the maintenance or the no-connection screen.
 */
@Service()
export class AppStartupService {
  private readonly router = inject(Router);
  private readonly theme = inject(ThemeService);
  private readonly environmentService = inject(EnvironmentService);
  private readonly lojaApi = inject(LojaApiService);
  private readonly lojaToken = inject(LojaTokenService);
  private readonly aplicativoFacade = inject(AplicativoFacade);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly filialFacade = inject(FilialFacade);
  private readonly sessaoFacade = inject(SessaoFacade);
  private readonly selecaoCdFacade = inject(SelecaoCdFacade);
  private readonly tipoEntregaFacade = inject(TipoEntregaFacade);
  private readonly enderecoFacade = inject(EnderecoFacade);
  private readonly compraEmProcessoFacade = inject(CompraEmProcessoFacade);

  async asyncStartup(): Promise<void> {
    try {
      await this.ensureStoreToken();
      this.aplicativoFacade.init();
      this.clienteFacade.init();
      this.sessaoFacade.init();
      this.selecaoCdFacade.init();
      await this.contextIsKnown();
      this.tipoEntregaFacade.init();
      this.enderecoFacade.init();
      this.compraEmProcessoFacade.init();
    } catch (failure) {
      const { status } = failure as { status?: number };
      this.theme.setupTheme();
      void this.router.navigateByUrl('/manutencao', {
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

  /** A branch that has loaded or failed, or an app record that names none. */
  private contextIsKnown() {
    return firstValueFrom(
      merge(this.filialFacade.isLoaded$, this.aplicativoFacade.hasError$).pipe(
        filter(Boolean),
        map(() => undefined),
        timeout({
          first: LONGEST_WAIT,
          with: () => {
            void this.router.navigateByUrl('/sem-conexao');
            return of(undefined);
          },
        }),
      ),
    );
  }
}
