/*
 * Asks for the scripts of a branch. FilialScript is a type only, and [{}] describes the list
 * without naming a field.
 */
import { inject, Service } from '@angular/core';
import type { FilialScript } from '@core/records/filial';
import { ApiService } from '../clients/api.service';
import { path } from '../clients/path';

@Service()
export class FilialApiService {
  private readonly api = inject(ApiService);

  getFilialScripts = (filialId: number) =>
    this.api.get<FilialScript[]>('getFilialScripts', path`/loja/filiais/${filialId}/scripts`, [{}]);
}
