/*
 * Fetches the showcases dedicated to one branch and distribution centre, as a list whose entries
 * take the shape of `VitrineDedicada`.
 */
import { inject, Service } from '@angular/core';
import { VitrineDedicada } from '@core/records/produto';
import { ApiService } from '../clients/api.service';

@Service()
export class VitrineApiService {
  private readonly api = inject(ApiService);

  getVitrines = (filialId: number, cdId: number) =>
    this.api.getData<VitrineDedicada[]>(
      'getVitrines',
      this.api.filialAndCdUrl(filialId, cdId) + '/vitrines/dedicadas',
      [VitrineDedicada],
    );
}
