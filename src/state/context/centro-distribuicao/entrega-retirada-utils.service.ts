import { Service } from '@angular/core';
import { BehaviorSubject, Subject } from 'rxjs';

/** Announces that the customer has to choose a way of delivery or to give a postcode. */
@Service()
export class EntregaRetiradaUtilsService {
  private readonly openEntregaRetirada = new Subject<void>();
  private readonly closeEntregaRetirada = new Subject<void>();
  private readonly solicitarCep = new BehaviorSubject<true | null>(null);

  readonly openModalEntregaRetirada$ = this.openEntregaRetirada.asObservable();
  readonly closeModalEntregaRetirada$ = this.closeEntregaRetirada.asObservable();
  readonly openModalSolicitarCep$ = this.solicitarCep.asObservable();

  /** Tells whether the layout in use has such a modal. */
  openModalEntregaRetirada(): boolean {
    this.openEntregaRetirada.next();
    return this.openEntregaRetirada.observed;
  }

  closeModalEntregaRetirada() {
    this.closeEntregaRetirada.next();
  }

  openModalSolicitarCep() {
    this.solicitarCep.next(true);
  }
}
