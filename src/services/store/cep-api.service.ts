/*
 * Looks up a postcode for a branch, and sends the request of a customer whose postcode is not
 * served.
 */
import { inject, Service } from '@angular/core';
import { ConsultaCep } from '@core/records/filial';
import { ApiService } from '../clients/api.service';
import { quietly } from '../clients/http-error.interceptor';
import { path } from '../clients/path';

@Service()
export class CepApiService {
  private readonly api = inject(ApiService);

  /**
   * The postcode comes first here, but the branch comes first in `addSolicitacaoCep`, which sends
   * it in the body as `filial_id` instead of in the address.
   */
  validarCepAtendidoPelaFilial = (cep: string, filialId: number) =>
    this.api.getData<ConsultaCep>(
      'validarCepAtendidoPelaFilial',
      this.api.filialUrl(filialId) + path`/consultar/cep/${cep}`,
      ConsultaCep,
    );

  /** Asks the branch to deliver to a postcode that it doesn't serve. */
  addSolicitacaoCep = (filialId: number, cep: string, email: string) =>
    this.api
      .postData('addSolicitacaoCep', '/loja/solicitacao_ceps', { cep, email, filial_id: filialId })
      .pipe(quietly);
}
