import { Service } from '@angular/core';
import type { CompraEmProcesso } from '@core/records/compra';

/** Tells which purchases wait for a digital wallet to pay them. */
@Service()
export class PagamentoDigitalService {
  /** The payment that has been given up, whatever its purchase still says of it. */
  desistiuDe: number | null = null;

  isPendente(compra?: CompraEmProcesso | null): boolean {
    return !!compra?.compra_pagamentos?.some(
      ({ id, carteira_digital }) => carteira_digital && id !== this.desistiuDe,
    );
  }
}
