/*
 * Reads the customer's coupons, either all or those still available. Neither address names a
 * customer, and both answers run through toCupons, so they have the same form.
 */
import { inject, Service } from '@angular/core';
import { Cupom } from '@core/records/cliente';
import type { Json } from '@core/records/comum';
import { ApiService, mapData } from '../clients/api.service';
import { withDates } from '../clients/dates';

/**
 * Turns validade and created with withDates, which takes each coupon from its JSON form to Cupom.
 */
const toCupons = (cupons: Json<Cupom>[]): Cupom[] =>
  cupons.map((cupom) => withDates(cupom, 'validade', 'created'));

@Service()
export class CupomApiService {
  private readonly api = inject(ApiService);

  getMeusCupons = () =>
    this.api
      .get<Json<Cupom>[]>('getMeusCupons', '/loja/clientes/cupom_credito', [Cupom])
      .pipe(mapData(toCupons));

  getMeusCuponsDisponiveis = () =>
    this.api
      .get<Json<Cupom>[]>('getMeusCuponsDisponiveis', '/loja/clientes/cupom_credito/disponiveis', [
        Cupom,
      ])
      .pipe(mapData(toCupons));
}
