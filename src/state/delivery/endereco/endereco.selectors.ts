import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { ENDERECO_KEY, enderecoAdapter, EnderecoState } from './endereco.reducer';

const { selectAll, selectEntities } = enderecoAdapter.getSelectors();

class Selectors extends BaseSelectors<EnderecoState> {
  private readonly data = this.getData();
  private readonly doCliente = createSelector(this.data, ({ enderecos }) => enderecos);
  private readonly deEntrega = createSelector(
    this.data,
    ({ enderecosEntrega }) => enderecosEntrega,
  );

  readonly getEnderecos = createSelector(this.doCliente, selectEntities);
  readonly getEnderecosArray = createSelector(this.doCliente, selectAll);
  readonly getEnderecosStatus = createSelector(this.data, ({ enderecosStatus }) => enderecosStatus);
  readonly getEnderecosEntregaArray = createSelector(this.deEntrega, selectAll);

  readonly getEnderecoSelecionado = createSelector(
    this.data,
    ({ enderecoSelecionadoId: id, enderecos, enderecosEntrega }) =>
      id === null ? null : (enderecos.entities[id] ?? enderecosEntrega.entities[id] ?? null),
  );
  readonly getEnderecoEntrega = createSelector(
    this.data,
    ({ enderecoEntregaSelecionadoId: id, enderecos, enderecosEntrega }) =>
      id === null ? null : (enderecosEntrega.entities[id] ?? enderecos.entities[id] ?? null),
  );

  readonly possuiEndereco = createSelector(this.getEnderecosArray, ({ length }) => length > 0);
  readonly possuiEnderecoPrincipal = createSelector(this.getEnderecosArray, (enderecos) =>
    enderecos.some(({ principal }) => principal),
  );
}

export const EnderecoSelectors = new Selectors(ENDERECO_KEY);
