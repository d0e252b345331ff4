import { inject, Service } from '@angular/core';
import type { Endereco } from '@core/records/cliente';
import { Actions, ofType } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { CepFacade } from '@state/context/cep/cep.facade';
import { ClienteActions } from '@state/context/cliente/cliente.actions';
import { PreferenciasService } from '@state/context/cliente/preferencias.service';
import { firstValueFrom, map } from 'rxjs';
import { EnderecoActions, EnderecoParaSalvar } from './endereco.actions';
import { EnderecoSelectors } from './endereco.selectors';

/** The customer's addresses, and the one that the purchase goes to. */
@Service()
export class EnderecoFacade {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly preferencias = inject(PreferenciasService);
  private readonly cepFacade = inject(CepFacade);

  readonly loading$ = this.store.select(EnderecoSelectors.isLoading());
  readonly loaded$ = this.store.select(EnderecoSelectors.isLoaded());
  readonly error$ = this.store.select(EnderecoSelectors.getError());
  /** By id. */
  readonly enderecos$ = this.store.select(EnderecoSelectors.getEnderecos);
  readonly enderecosArray$ = this.store.select(EnderecoSelectors.getEnderecosArray);
  readonly enderecosStatus$ = this.store.select(EnderecoSelectors.getEnderecosStatus);
  /** Those that the branch delivers to. */
  readonly enderecosEntregaArray$ = this.store.select(EnderecoSelectors.getEnderecosEntregaArray);
  /** Where the purchase goes; null while none is chosen. */
  readonly enderecoEntrega$ = this.store.select(EnderecoSelectors.getEnderecoEntrega);
  /** To be seen or edited. */
  readonly enderecoSelecionado$ = this.store.select(EnderecoSelectors.getEnderecoSelecionado);
  readonly possuiEnderecoCadastrado$ = this.store.select(EnderecoSelectors.possuiEndereco);
  readonly possuiEnderecoPrincipalCadastrado$ = this.store.select(
    EnderecoSelectors.possuiEnderecoPrincipal,
  );

  /** Goes on with the delivery address of the customer's last purchase. */
  init() {
    this.preferencias.getPreferencias().subscribe((preferencias) => {
      const endereco = preferencias?.enderecoEntrega;
      if (!endereco) return;
      this.setEnderecoCep(endereco);
      this.cepFacade.validarCepAtendidoPelaFilial(endereco.cep);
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

  selectEnderecoEntrega(id: number | null) {
    this.store.dispatch(
      EnderecoActions.selectEnderecoEntrega({ enderecoEntregaSelecionadoId: id }),
    );
  }

  /** Without a page to go to, the phone steps back. Tells whether the address is stored. */
  saveEndereco(endereco: EnderecoParaSalvar, urlToRedirect?: string): Promise<boolean> {
    return this.mudar(EnderecoActions.saveEndereco({ endereco, urlToRedirect }));
  }

  /** Tells whether the address is gone. */
  deleteEndereco(enderecoId: number): Promise<boolean> {
    return this.mudar(EnderecoActions.deleteEndereco({ enderecoId }));
  }

  setEnderecoCep(endereco: Endereco) {
    this.store.dispatch(EnderecoActions.setEnderecoCep({ endereco }));
  }

  private mudar(mudanca: Action): Promise<boolean> {
    const resposta = firstValueFrom(
      this.actions$.pipe(
        ofType(
          EnderecoActions.saveEnderecoSuccess,
          EnderecoActions.saveEnderecoFailure,
          EnderecoActions.deleteEnderecoSuccess,
          EnderecoActions.deleteEnderecoFailure,
          ClienteActions.logoutSuccess,
        ),
        map((resposta) => 'message' in resposta),
      ),
    );
    this.store.dispatch(mudanca);
    return resposta;
  }
}
