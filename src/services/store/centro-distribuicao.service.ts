/*
 * Finds distribution centres for pickup, for delivery or by id, and checks a move to another one.
 * For pickup the postcode is optional: null, undefined or an empty text leaves the query out.
 * Delivery answers are shared: subscribers to the same observable use one request while it runs,
 * but each call of the method makes a new observable.
 */
import { inject, Service } from '@angular/core';
import { CentroDistribuicao } from '@core/records/filial';
import { share } from 'rxjs';
import { ApiService } from '../clients/api.service';
import { aloud } from '../clients/http-error.interceptor';
import { path } from '../clients/path';

@Service()
export class CentroDistribuicaoService {
  private readonly api = inject(ApiService);

  /** The centres where a purchase can be picked up. */
  getCdsRetirada = (filialId: number, cep?: string | null) =>
    this.api.get<CentroDistribuicao[]>(
      'getCdsRetirada',
      this.api.filialUrl(filialId) +
        '/centros_distribuicoes/retiradas' +
        (cep ? path`?cep=${cep}` : ''),
      [CentroDistribuicao],
    );

  /** The centres that deliver to a postcode. */
  getCdsEntrega = (filialId: number, cep: string) =>
    this.api
      .getData<CentroDistribuicao[]>(
        'getCdsEntrega',
        this.api.filialUrl(filialId) + path`/centros_distribuicoes/cep/${cep}/entrega`,
        [CentroDistribuicao],
      )
      .pipe(share());

  /**
   * The one request here that needs no branch: the centre's id alone makes up the address.
   */
  getCentroDistribuicaoById = (cdId: number) =>
    this.api.get<CentroDistribuicao>(
      'getCentroDistribuicaoById',
      path`/loja/centros_distribuicoes/${cdId}`,
      CentroDistribuicao,
    );

  /** `compra_processo`: a purchase in progress would be cancelled by moving to `cd`. */
  validarCentroDistribuicaoAutonomo = (filialId: number, cdId: number) =>
    this.api
      .getData<{ compra_processo: boolean; cd: CentroDistribuicao }>(
        'validarCentroDistribuicaoAutonomo',
        this.api.filialAndCdUrl(filialId, cdId) + '/validar_loja_autonoma',
        { cd: CentroDistribuicao },
      )
      .pipe(aloud);
}
