/*
 * Defines the messages that pass between the address pages, the effects and the reducer. The
 * customer's own list and the delivery list have separate requests and results, and saving and
 * deleting each have a success and a failure. Two more actions record which address is selected,
 * one for each list, and another sets an address directly.
 */
import type { Failure } from '@core/failures/failure';
import type { Endereco, NovoEndereco } from '@core/records/cliente';
import { createAction, props } from '@ngrx/store';

/** An address to be stored; a new one has no id yet. */
export type EnderecoParaSalvar = NovoEndereco & Partial<Pick<Endereco, 'id'>>;

/**
 * Shared by the four failures, so an effect can listen to several of them and read `error` in the
 * same way.
 */
const failure = props<{ error: Failure }>();

/**
 * `urlToRedirect` travels with the save and returns in its success, where the redirecting effect
 * reads it. A deletion's success carries only a message, neither the id nor a new list, so the
 * lists have to be fetched again after it.
 */
export const EnderecoActions = {
  selectEndereco: createAction(
    '[Select Effects] Select Endereco',
    props<{ enderecoSelecionadoId: number | null }>(),
  ),

  getEnderecos: createAction('[Endereco Page] getEnderecos'),
  getEnderecosSuccess: createAction(
    '[Endereco/API] Load Endereco Success',
    props<{ enderecos: Endereco[] }>(),
  ),
  getEnderecosFailure: createAction('[Endereco/API] Load Endereco Failure', failure),

  getEnderecosEntrega: createAction('[Endereco Entrega Page] getEnderecosEntrega'),
  getEnderecosEntregaSuccess: createAction(
    '[Endereco/API] Load Endereco Entrega Success',
    props<{ enderecos: Endereco[] }>(),
  ),
  getEnderecosEntregaFailure: createAction('[Endereco/API] Load Endereco Entrega Failure', failure),

  saveEndereco: createAction(
    '[Endereco/Page] Save Endereco',
    props<{ endereco: EnderecoParaSalvar; urlToRedirect?: string }>(),
  ),
  saveEnderecoSuccess: createAction(
    '[Endereco/API] Save Endereco Success',
    props<{ endereco: Endereco; message: string; urlToRedirect?: string }>(),
  ),
  saveEnderecoFailure: createAction('[Endereco/API] Save Endereco Failure', failure),

  deleteEndereco: createAction('[Endereco/Page] Delete Endereco', props<{ enderecoId: number }>()),
  deleteEnderecoSuccess: createAction(
    '[Endereco/API] Delete Endereco Success',
    props<{ message: string }>(),
  ),
  deleteEnderecoFailure: createAction('[Endereco/API] Delete Endereco Failure', failure),

  selectEnderecoEntrega: createAction(
    '[Select Effects] Select Endereco Entrega',
    props<{
      enderecoEntregaSelecionadoId: number | null;
      /** The one that the customer had chosen is gone: nobody has chosen this one yet. */
      emLugarDoEscolhido?: boolean;
    }>(),
  ),
  /** An address known from the device or from a postcode. */
  setEnderecoCep: createAction('[Endereco/API] Set Endereco Cep', props<{ endereco: Endereco }>()),
};
