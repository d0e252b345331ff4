/*
 * Fetches a branch's institutional pages. The shape of `paginas` is a function: a missing list
 * stays missing instead of becoming empty, and a list that did come is completed with
 * `PaginaInstitucional`. Callers therefore have to reckon with no list.
 */
import { inject, Service } from '@angular/core';
import { PaginaInstitucional } from '@core/records/atendimento';
import { complete } from '@core/records/shape';
import { path } from '../clients/path';
import { filial, WsService } from '../clients/ws.service';

@Service()
export class InstitucionalWsService {
  private readonly ws = inject(WsService);

  getPaginasInstitucionais = (filialId: number) =>
    this.ws.get<{ paginas: PaginaInstitucional[] }>(
      'getPaginasInstitucionais',
      path`/loja/paginas/index/${filialId}`,
      // An answer without a list doesn't say that there are no pages.
      { paginas: (paginas) => paginas && complete(paginas, [PaginaInstitucional]) },
      filial(filialId),
    );
}
