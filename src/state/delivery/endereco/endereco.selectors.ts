/*
 * Reads the address slice: first the data, then one of the two lists, then what is derived from
 * it. The chosen addresses are looked up by id in both lists, so an address that stands in one of
 * them is enough. Results are memoized, and a selector runs again when its inputs have changed.
 */
import { createSelector } from '@ngrx/store';
import { BaseSelectors } from '@state/base/base-selectors';
import { LoadStatus } from '@state/base/load-status';
import { ENDERECO_KEY, enderecoAdapter, EnderecoState } from './endereco.reducer';

/**
 * Made without a parent selector, these take a bare list, so they serve both lists.
 */
const { selectAll, selectEntities } = enderecoAdapter.getSelectors();

/**
 * Fields are initialised from top to bottom, so a selector has to stand below those it is built
 * from.
 */
class Selectors extends BaseSelectors<EnderecoState> {
  private readonly data = this.getData();
  private readonly doCliente = createSelector(this.data, ({ enderecos }) => enderecos);
  private readonly deEntrega = createSelector(
    this.data,
    ({ enderecosEntrega }) => enderecosEntrega,
  );

  readonly getEnderecos = createSelector(this.doCliente, selectEntities);
  readonly getEnderecosArray = createSelector(this.doCliente, selectAll);
  /**
   * The status of this one list; saving an address changes the slice's status but not this one.
   */
  readonly getEnderecosStatus = createSelector(this.data, ({ enderecosStatus }) => enderecosStatus);
  readonly getEnderecosEntregaStatus = createSelector(
    this.data,
    ({ enderecosEntregaStatus }) => enderecosEntregaStatus,
  );
  /**
   * May hold an address while its status is still pending, since setEnderecoCep puts one in.
   */
  readonly getEnderecosEntregaArray = createSelector(this.deEntrega, selectAll);

  /**
   * The customer's list goes first here, and an id that neither list knows gives null, not
   * undefined.
   */
  readonly getEnderecoSelecionado = createSelector(
    this.data,
    ({ enderecoSelecionadoId: id, enderecos, enderecosEntrega }) =>
      id === null ? null : (enderecos.entities[id] ?? enderecosEntrega.entities[id] ?? null),
  );
  /**
   * The delivery list goes first, because an address from the device or a postcode may stand there
   * alone. With id 9 put in by setEnderecoCep it finds 9; once a reading brings just 1 and 2, it
   * gives null.
   */
  readonly getEnderecoEntrega = createSelector(
    this.data,
    ({ enderecoEntregaSelecionadoId: id, enderecos, enderecosEntrega }) =>
      id === null ? null : (enderecosEntrega.entities[id] ?? enderecos.entities[id] ?? null),
  );

  /** One has been chosen that the customer doesn't have any more. */
  readonly isEscolhidoPerdido = createSelector(
    this.data,
    this.getEnderecoEntrega,
    ({ enderecoEntregaSelecionadoId }, endereco) => !!enderecoEntregaSelecionadoId && !endereco,
  );
  /**
   * Stored, not derived: as soon as a substitute is selected the id resolves again and
   * isEscolhidoPerdido turns false, while this one stays true until the next choice.
   */
  readonly perdeuEnderecoEntrega = createSelector(
    this.data,
    ({ perdeuEnderecoEntrega }) => perdeuEnderecoEntrega,
  );

  /** The list has been read, and there is none in it. */
  readonly isSemEndereco = createSelector(
    this.getEnderecosStatus,
    this.getEnderecosArray,
    (status, { length }) => status === LoadStatus.SUCCESS && !length,
  );
  /**
   * Not the opposite of isSemEndereco: before the list has been read, both are false.
   */
  readonly possuiEndereco = createSelector(this.getEnderecosArray, ({ length }) => length > 0);
  /**
   * False for an empty list too.
   */
  readonly possuiEnderecoPrincipal = createSelector(this.getEnderecosArray, (enderecos) =>
    enderecos.some(({ principal }) => principal),
  );
}

export const EnderecoSelectors = new Selectors(ENDERECO_KEY);
