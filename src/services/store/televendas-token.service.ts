/*
 * Keeps the telesales operator's token and record under two storage keys, each with its own get,
 * set and remove. No method here writes or clears both together, so a caller has to do the two
 * steps; while just one of them is present, `isTelevendas` is false.
 */
import { Service } from '@angular/core';
import type { OperadorTelevendas } from '@core/records/atendimento';
import { OPERADOR_KEY, OPERADOR_TOKEN_KEY } from '@core/storage/storage';
import { StoredRecord } from '@core/storage/stored-record';
import { StoredText } from '@core/storage/stored-text';

type Operador = OperadorTelevendas['operador'];

/** The telesales operator who buys for customers: token and record, both or nobody. */
@Service()
export class TelevendasTokenService {
  private readonly token = new StoredText(OPERADOR_TOKEN_KEY);
  private readonly operador = new StoredRecord<Operador>(OPERADOR_KEY);

  /** An operator is at work. */
  isTelevendas = () => !!this.getToken() && !!this.getOperador();

  getToken = () => this.token.get();

  setToken = (token: string) => this.token.set(token);

  clearToken = () => this.token.remove();

  /**
   * A record without keys, `{}`, counts as no operator, so `isTelevendas` is false for it even
   * when there is a token.
   */
  getOperador(): Operador | undefined {
    const operador = this.operador.get();
    return operador && Object.keys(operador).length ? operador : undefined;
  }

  setOperador = (operador: Operador) => this.operador.set(operador);

  clearOperador = () => this.operador.remove();
}
