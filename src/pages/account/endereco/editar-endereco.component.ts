import { Component, computed, DestroyRef, inject, input, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { OnePress } from '@core/navigation/one-press';
import { LoadStatus } from '@state/base/load-status';
import { CepFacade, RespostaCep } from '@state/context/cep/cep.facade';
import type { EnderecoParaSalvar } from '@state/delivery/endereco/endereco.actions';
import { EnderecoFacade } from '@state/delivery/endereco/endereco.facade';
import { take } from 'rxjs';
import { EnderecoModalService } from './endereco-modal.service';
import { EnderecoComponent } from './endereco.component';

/**
 * The address chosen in the state, or a new one, with all that its form asks of the branch. Once it
 * is stored or deleted, a page is left as `EnderecoEffects` tells; a modal is closed.
 */
@Component({
  selector: 'orv-editar-endereco',
  imports: [EnderecoComponent],
  templateUrl: './editar-endereco.component.html',
})
export class EditarEnderecoComponent {
  private readonly cepFacade = inject(CepFacade);
  private readonly enderecoFacade = inject(EnderecoFacade);
  private readonly enderecoModalService = inject(EnderecoModalService);
  private readonly destroyRef = inject(DestroyRef);

  readonly isModalDesktop = input(false);
  /** The look of the checkout, where the address may also move to another postcode. */
  readonly entregaRetiradaTemplate = input(false);
  /** Where the customer goes on to; otherwise back. */
  readonly urlToRedirect = input<string>();

  readonly closeClicked = output();

  protected readonly enderecoSelecionado = toSignal(
    this.enderecoFacade.enderecoSelecionado$.pipe(take(1)),
  );
  protected readonly enderecos = toSignal(this.enderecoFacade.enderecosArray$, {
    initialValue: [],
  });
  private readonly enderecosStatus = toSignal(this.enderecoFacade.enderecosStatus$);
  protected readonly possuiEnderecoCadastrado = computed(() => {
    const { length } = this.enderecos();
    if (this.enderecosStatus() !== LoadStatus.SUCCESS) return true;
    if (!this.isModalDesktop()) return length > 0;
    return !this.enderecoSelecionado() || length > 1;
  });
  protected readonly possuiEnderecoPrincipalCadastrado = computed(
    () =>
      this.enderecosStatus() !== LoadStatus.SUCCESS ||
      this.enderecos().some(({ principal }) => principal),
  );
  /** The main one stays as long as it is that. */
  protected readonly showDeleteButton = computed(
    () =>
      !this.entregaRetiradaTemplate() &&
      this.possuiEnderecoCadastrado() &&
      this.enderecoSelecionado()?.principal === false,
  );

  /** The postcode that the branch is being asked about. */
  private readonly cepEmConsulta = signal('');
  protected readonly resposta = signal<RespostaCep>({});
  private readonly mudanca = new OnePress();
  protected readonly loading = computed(
    () =>
      !!this.cepEmConsulta() ||
      this.mudanca.isBusy() ||
      this.enderecosStatus() === LoadStatus.LOADING,
  );

  constructor() {
    // The next form begins with none.
    this.enderecoFacade.selectEndereco(null);
  }

  protected async changeCep(cep: string) {
    this.resposta.set({});
    this.cepEmConsulta.set(cep);
    const resposta = await this.cepFacade.consultar(cep);
    if (cep !== this.cepEmConsulta()) return;
    this.resposta.set(resposta);
    this.cepEmConsulta.set('');
  }

  protected saveEndereco(endereco: EnderecoParaSalvar) {
    return this.mudar(() => this.enderecoFacade.saveEndereco(endereco, this.urlToRedirect()));
  }

  protected async deleteEndereco() {
    const endereco = this.enderecoSelecionado();
    if (endereco) await this.mudar(() => this.enderecoModalService.excluir(endereco.id));
  }

  private async mudar(mudanca: () => Promise<boolean>) {
    const feita = await this.mudanca.run(mudanca);
    if (feita && this.isModalDesktop() && !this.destroyRef.destroyed) this.closeClicked.emit();
  }
}
