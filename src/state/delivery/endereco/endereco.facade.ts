import { inject, Service } from '@angular/core';
import type { Endereco } from '@core/records/cliente';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { ask } from '@state/base/ask';
import { LoadStatus } from '@state/base/load-status';
import { CepFacade } from '@state/context/cep/cep.facade';
import { PreferenciasService } from '@state/context/cliente/preferencias.service';
import { map } from 'rxjs';
import { EnderecoActions, EnderecoParaSalvar } from './endereco.actions';
import { EnderecoSelectors } from './endereco.selectors';

/** The customer's addresses, and the one that the purchase goes to. */
@Service()
export class EnderecoFacade {
  private readonly store = inject(Store);
  private readonly preferencias = inject(PreferenciasService);
  private readonly cepFacade = inject(CepFacade);
  private readonly enderecosStatus = this.store.selectSignal(EnderecoSelectors.getEnderecosStatus);

  readonly loading$ = this.store.select(EnderecoSelectors.isLoading());
  readonly loaded$ = this.store.select(EnderecoSelectors.isLoaded());
  readonly error$ = this.store.select(EnderecoSelectors.getError());
  /** By id. */
  readonly enderecos$ = this.store.select(EnderecoSelectors.getEnderecos);
  readonly enderecosArray$ = this.store.select(EnderecoSelectors.getEnderecosArray);
  readonly enderecosStatus$ = this.store.select(EnderecoSelectors.getEnderecosStatus);
  /** The addresses that the branch delivers to. */
  readonly enderecosEntregaArray$ = this.store.select(EnderecoSelectors.getEnderecosEntregaArray);
  readonly enderecosEntregaStatus$ = this.store.select(EnderecoSelectors.getEnderecosEntregaStatus);
  /** Where the purchase goes; null while none is chosen. */
  readonly enderecoEntrega$ = this.store.select(EnderecoSelectors.getEnderecoEntrega);
  /** The one chosen is gone; another stands in for it until the customer has been asked. */
  readonly perdeuEnderecoEntrega$ = this.store.select(EnderecoSelectors.perdeuEnderecoEntrega);
  /** To be seen or edited. */
  readonly enderecoSelecionado$ = this.store.select(EnderecoSelectors.getEnderecoSelecionado);
  /** The customer has no address at all. */
  readonly semEndereco$ = this.store.select(EnderecoSelectors.isSemEndereco);
  readonly possuiEnderecoCadastrado$ = this.store.select(EnderecoSelectors.possuiEndereco);
  readonly possuiEnderecoPrincipalCadastrado$ = this.store.select(
    EnderecoSelectors.possuiEnderecoPrincipal,
  );
  /** Each address as the branch has stored it. */
  readonly enderecoSalvo$ = inject(Actions).pipe(
    ofType(EnderecoActions.saveEnderecoSuccess),
    map(({ endereco }) => endereco),
  );

  /** Goes on with the delivery address of the customer's last purchase. */
  init() {
    this.preferencias.getPreferencias().subscribe((preferencias) => {
      const endereco = preferencias?.enderecoEntrega;
      if (!endereco) return;
      this.setEnderecoCep(endereco);
      this.cepFacade.validarCepAtendidoPelaFilial(endereco.cep);
      // The device has only a copy: the list decides whether there still is such an address.
      if (this.enderecosStatus() === LoadStatus.SUCCESS) this.getEnderecos();
    });
  }

  getEnderecos() {
    this.store.dispatch(EnderecoActions.getEnderecos());
  }

  getEnderecosEntrega() {
    this.store.dispatch(EnderecoActions.getEnderecosEntrega());
  }

  selectEndereco(id: number | null) {
    this.store.dispatch(EnderecoActions.selectEndereco({ enderecoSelecionadoId: id }));
  }

  selectEnderecoEntrega(id: number | null, emLugarDoEscolhido = false) {
    this.store.dispatch(
      EnderecoActions.selectEnderecoEntrega({
        enderecoEntregaSelecionadoId: id,
        emLugarDoEscolhido,
      }),
    );
  }

  /** The customer's own choice, which the next purchase begins with, too. */
  escolherEnderecoEntrega(endereco: Endereco) {
    this.selectEnderecoEntrega(endereco.id);
    this.preferencias.setEnderecoEntrega(endereco);
  }

  /** Without a page to go to, the phone steps back. Tells whether the address is stored. */
  async saveEndereco(endereco: EnderecoParaSalvar, urlToRedirect?: string): Promise<boolean> {
    const comando = EnderecoActions.saveEndereco({ endereco, urlToRedirect });
    const { answer } = await ask(this.store, comando, EnderecoActions.saveEnderecoSuccess);
    return !!answer;
  }

  /** Tells whether the address is gone. */
  async deleteEndereco(enderecoId: number): Promise<boolean> {
    const comando = EnderecoActions.deleteEndereco({ enderecoId });
    const { answer } = await ask(this.store, comando, EnderecoActions.deleteEnderecoSuccess);
    return !!answer;
  }

  setEnderecoCep(endereco: Endereco) {
    this.store.dispatch(EnderecoActions.setEnderecoCep({ endereco }));
  }
}
