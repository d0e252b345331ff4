/*
 * Asks the back end which kinds of delivery a branch offers for a postal code, an address or an
 * existing order, and which slots they have. The methods that go by address start from the path
 * that `freteUrl` builds and add their own ending. Nothing is kept between calls, so each call
 * asks again.
 */
import { inject, Service } from '@angular/core';
import type { TipoCliente } from '@core/enums';
import { AgendaEntrega, TipoEntrega } from '@core/records/entrega';
import { share } from 'rxjs';
import { ApiService } from '../clients/api.service';
import { path } from '../clients/path';

@Service()
export class TipoEntregaApiService {
  private readonly api = inject(ApiService);

  /** Whether the branch delivers to homes at all. */
  realizaEntrega = (filialId: number) =>
    this.api.getData<boolean>(
      'realizaEntrega',
      this.api.filialUrl(filialId) + '/tipo_entregas/realiza_entrega',
      false,
    );

  /**
   * Takes the postal code alone, without distribution centre, address or items, so it can be asked
   * before the customer has given an address.
   */
  getFretesPorCep = (filialId: number, cep: string) =>
    this.api.getData<TipoEntrega[]>(
      'getFretesPorCep',
      this.api.filialUrl(filialId) + path`/tipo_entregas/calcular_frete_cep/cep/${cep}`,
      [TipoEntrega],
    );

  /**
   * `share` lets subscribers that overlap use one request. Nothing is replayed: once the request
   * has ended or the last subscriber has left, a later subscription sends a new one.
   */
  getTiposEntregasEndereco = (
    filialId: number,
    cdId: number,
    enderecoId: number,
    totalItens: number,
    pesoItens: number,
    tipoCliente: TipoCliente,
  ) =>
    this.api
      .getData<TipoEntrega[]>(
        'getTiposEntregasEndereco',
        this.freteUrl(filialId, cdId, enderecoId, totalItens) +
          path`?peso_itens=${pesoItens}&tipo_cliente=${tipoCliente}`,
        [TipoEntrega],
      )
      .pipe(share());

  /** A list with that type alone and its current slots. */
  getTipoEntrega = (
    filialId: number,
    cdId: number,
    enderecoId: number,
    totalItens: number,
    tipoEntregaId: number,
  ) =>
    this.api.getData<TipoEntrega[]>(
      'getTipoEntrega',
      this.freteUrl(filialId, cdId, enderecoId, totalItens) + path`/tipo_entrega/${tipoEntregaId}`,
      [TipoEntrega],
    );

  /** How the products of an exchange or a return would be collected. */
  getTipoEntregaPadrao = (
    filialId: number,
    cdId: number,
    enderecoId: number,
    totalItens: number,
    compraId: number,
  ) =>
    this.api.getData<TipoEntrega[]>(
      'getTipoEntregaPadrao',
      this.freteUrl(filialId, cdId, enderecoId, totalItens) +
        path`/compra/${compraId}/tipo_entrega_padrao`,
      [TipoEntrega],
    );

  /**
   * The answer is a single agenda, so the shape is `AgendaEntrega` itself, without the brackets
   * used for the lists of `TipoEntrega`.
   */
  getHorarios = (filialId: number, cdId: number, tipoEntregaId: number) =>
    this.api.getData<AgendaEntrega>(
      'getHorarios',
      this.api.filialAndCdUrl(filialId, cdId) + path`/tipo_entregas/${tipoEntregaId}/agenda`,
      AgendaEntrega,
    );

  /**
   * For address 7 and 3 items the part added here is
   * `/compras/checkout/calcular_frete/endereco/7/total_itens/3`, so an ending has to start with
   * `/` or `?`. It may stand below the methods that use it because they read it when called, not
   * while the fields are being set up.
   */
  private freteUrl = (filialId: number, cdId: number, enderecoId: number, totalItens: number) =>
    this.api.filialAndCdUrl(filialId, cdId) +
    path`/compras/checkout/calcular_frete/endereco/${enderecoId}/total_itens/${totalItens}`;
}
