/*
 * Loads the tree of product departments in one request. The tree is asked for per branch and
 * centre, so a change of either calls for loading it again.
 */
import { inject, Service } from '@angular/core';
import { ClassificacaoMercadologica } from '@core/records/produto';
import { ApiService } from '../clients/api.service';

@Service()
export class ClassificacaoMercadologicaApiService {
  private readonly api = inject(ApiService);

  /** The departments with their sections. */
  loadArvore = (filialId: number, cdId: number) =>
    this.api.get<ClassificacaoMercadologica[]>(
      'loadArvore',
      this.api.filialAndCdUrl(filialId, cdId) +
        '/classificacoes_mercadologicas/departamentos/arvore',
      [ClassificacaoMercadologica],
    );
}
