/*
 * Loads the customer, lets the inner component edit the data, and sends the changes along with the
 * address to go to next. A save passes two gates inside one `OnePress`: `podeSalvar` may refuse
 * it, and `urlToRedirect` may wait for the addresses. Width and URL are taken at opening, so
 * neither a resize nor a navigation changes the forms or the target halfway. `editCliente` is not
 * awaited; from there on the facade's `loading$` keeps the form busy.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { TipoCliente } from '@core/enums';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { OnePress } from '@core/navigation/one-press';
import { PageView } from '@core/navigation/page-view';
import { stillOpen } from '@core/navigation/still-open';
import type { Cliente, EditClienteRequest } from '@core/records/cliente';
import { IsApp } from '@core/settings/tokens';
import { LoadStatus } from '@state/base/load-status';
import { CacheUtilsService } from '@state/context/aplicativo/cache-utils.service';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { filter, firstValueFrom } from 'rxjs';
import { MeusDadosComponent, TipoDeEdicaoMeusDados } from './meus-dados.component';

const COMPLETAR_CADASTRO = '/minha-conta/completar-cadastro';
const { PessoaFisica, PessoaJuridica, Ambos } = TipoDeEdicaoMeusDados;

/** Changes the customer's data: the address tells which, and where the customer goes on to. */
@Component({
  selector: 'orv-meus-dados-container',
  imports: [MeusDadosComponent],
  template: `
    @if (cliente(); as cliente) {
      <orv-meus-dados
        [cliente]="cliente"
        [exibeSexo]="filial()?.exibe_sexo ?? false"
        [tipoDeEdicao]="tipoDeEdicao()"
        [isDesktop]="layoutUtils.isDesktop()"
        [salvando]="envio.isBusy() || loading()"
        (saveMeusDados)="verificarDadosCache(cliente, $event)"
      />
    }
  `,
  host: { class: 'orv-page-content', role: 'main' },
  providers: [PageView],
})
export class MeusDadosContainerComponent {
  private readonly router = inject(Router);
  private readonly isApp = inject(IsApp);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly enderecoFacade = inject(EnderecoFacade);
  private readonly parametrosFacade = inject(ParametrosFacade);
  private readonly cacheUtilsService = inject(CacheUtilsService);
  protected readonly layoutUtils = inject(LayoutUtilsService);

  /** As the page was opened: what is being typed does not go with the width of the window. */
  private readonly isDesktop = this.layoutUtils.isDesktop();
  /**
   * Kept because `router.url` moves on if the customer leaves during a save; `saveMeusDados`
   * compares both worlds.
   */
  private readonly url = this.router.url;

  protected readonly cliente = toSignal(this.clienteFacade.cliente$, { initialValue: null });
  protected readonly loading = toSignal(this.clienteFacade.loading$, { initialValue: false });
  protected readonly filial = toSignal(inject(FilialFacade).filial$);
  /** Before the data are sent. */
  protected readonly envio = new OnePress();

  /**
   * In a wide window, or when completing a registration, a company gets both forms at once. In a
   * narrow one the two have separate addresses: `dados-comerciais` shows the company, anything
   * else the person.
   */
  protected readonly tipoDeEdicao = computed(() => {
    if (this.isDesktop || this.url === COMPLETAR_CADASTRO) {
      return this.cliente()?.tipo_cliente === TipoCliente.PESSOA_JURIDICA ? Ambos : PessoaFisica;
    }
    return this.url === '/minha-conta/dados-comerciais' ? PessoaJuridica : PessoaFisica;
  });

  constructor() {
    // The addresses are requested here although the form doesn't show them: `semEndereco` needs
    // their outcome when saving.
    inject(PageView).onEnter(() => {
      this.clienteFacade.relerCliente();
      this.enderecoFacade.getEnderecos();
    });
  }

  /**
   * A refusal ends the press without sending anything.
   */
  protected verificarDadosCache(cliente: Cliente, dados: EditClienteRequest) {
    return this.envio.run(async () => {
      if (await this.podeSalvar(cliente, dados)) await this.saveMeusDados(cliente, dados);
    });
  }

  /** Another mobile number is about to be validated, which an outdated branch can't do. */
  private async podeSalvar(cliente: Cliente, { telefone_celular }: EditClienteRequest) {
    const pinAtivo = await firstValueFrom(this.parametrosFacade.pinAtivo$);
    // Both sides are in the formatted form, such as (11) 97777-6666; raw digits would look like
    // another number. A missing or empty number counts as unchanged.
    const temOutroCelular =
      !!telefone_celular && telefone_celular !== cliente.telefone_celular_formatado;
    // The order spares work: the branch copy is checked when codes are on and the number differs,
    // and not otherwise.
    return !pinAtivo || !temOutroCelular || this.cacheUtilsService.checkAplicativoFilialCache();
  }

  private async saveMeusDados(cliente: Cliente, dados: EditClienteRequest) {
    // Taken before the wait for the addresses, during which the customer may leave the page.
    const isOpen = stillOpen(this.router);
    const url = await this.urlToRedirect();
    // Data without an e-mail fall back on the record's. A customer who has left meanwhile is given
    // the current address as the target, so the save doesn't pull them away from it.
    this.clienteFacade.editCliente(
      { ...dados, email: dados.email || cliente.email || '' },
      isOpen() ? url : this.router.url,
    );
  }

  private async urlToRedirect() {
    // Comes first, so a narrow window without addresses leads to the address page even when
    // completing a registration. In a wide window the addresses are not waited for.
    if (!this.isDesktop && (await this.semEndereco())) {
      return '/minha-conta/endereco?completar-cadastro=true';
    }
    if (this.url === COMPLETAR_CADASTRO) return '/resumo-compra';
    return this.isApp ? '/minha-conta' : '/minha-conta/perfil';
  }

  /** Addresses that are still to come, or could not be loaded, are not missing. */
  private async semEndereco() {
    const { enderecosStatus$, enderecosArray$ } = this.enderecoFacade;
    // Widened to `LoadStatus[]` so that `includes` accepts any status.
    const ended = [LoadStatus.SUCCESS, LoadStatus.ERROR] as LoadStatus[];
    // Holds the save until the load has ended; a status that already says so passes at once.
    const status = await firstValueFrom(
      enderecosStatus$.pipe(filter((status) => ended.includes(status))),
    );
    // Read after the status, since a list read earlier could still be empty from before the load.
    const enderecos = await firstValueFrom(enderecosArray$);
    return status === LoadStatus.SUCCESS && !enderecos.length;
  }
}
