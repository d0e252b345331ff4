/*
 * Keeps one record of delivery choices in storage, tied to the customer's id. Reading and changing
 * both go through `getPreferencias`, which waits for the first outcome of loading the customer,
 * checks whose record is stored and starts a new one if it isn't theirs. Changes are therefore
 * written late, never over a record that hasn't been checked.
 */
import { inject, Service } from '@angular/core';
import type { Endereco } from '@core/records/cliente';
import { PREFERENCIAS_KEY } from '@core/storage/storage';
import { StoredRecord } from '@core/storage/stored-record';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { map, Observable, take } from 'rxjs';
import { ClienteFacade } from './cliente.facade';

export interface Preferencias {
  clienteId: number;
  /** Delivery; false means pickup. */
  isEntrega?: boolean;
  enderecoEntrega?: Endereco;
}

/** How the customer had the last purchase delivered. Visitors have no preferences. */
@Service()
export class PreferenciasService {
  private readonly stored = new StoredRecord<Preferencias>(PREFERENCIAS_KEY);
  private readonly clienteTokenService = inject(ClienteTokenService);
  private readonly clienteFacade = inject(ClienteFacade);

  /**
   * Answers once the customer's record has been read, null without one. Another customer's
   * preferences start again, with `isEntrega`.
   */
  getPreferencias(isEntrega?: boolean): Observable<Preferencias | null> {
    return this.clienteFacade.carregado$.pipe(
      take(1),
      map((cliente) => {
        // Only a missing token clears the record. A customer who has a token but couldn't be
        // loaded gets null, and their preferences stay for the next time.
        if (!this.clienteTokenService.getToken()) this.clearPreferencias();
        return cliente && this.getPreferenciasOf(cliente.id, isEntrega);
      }),
    );
  }

  setIsEntrega(isEntrega: boolean) {
    this.change({ isEntrega });
  }

  setEnderecoEntrega(enderecoEntrega: Endereco) {
    this.change({ enderecoEntrega });
  }

  startPreferencias(clienteId: number, isEntrega?: boolean) {
    // Replaces the whole record, so the previous delivery address goes too.
    return this.write({ clienteId, isEntrega });
  }

  clearPreferencias() {
    this.stored.remove();
  }

  private change(change: Partial<Preferencias>) {
    // Merges into what is stored: a new `isEntrega` leaves `enderecoEntrega` as it was. With null
    // nothing is written.
    this.getPreferencias().subscribe(
      (preferencias) => preferencias && this.write({ ...preferencias, ...change }),
    );
  }

  private getPreferenciasOf(clienteId: number, isEntrega?: boolean): Preferencias {
    const stored = this.stored.get();
    // Compared as text, because storage may hold '10' where the customer has 10. A missing record
    // never matches, and starts a new one.
    return String(stored?.clienteId) === String(clienteId) && stored
      ? stored
      : this.startPreferencias(clienteId, isEntrega);
  }

  private write(preferencias: Preferencias) {
    this.stored.set(preferencias);
    return preferencias;
  }
}
