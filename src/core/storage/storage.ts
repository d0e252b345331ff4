import { DOCUMENT, inject, InjectionToken } from '@angular/core';

/** Days for which the holders ask their values to be kept; the device keeps them until removed. */
export const DEFAULT_EXPIRATION_TIME = 365;

export const CLIENTE_TOKEN_KEY = 'cliente-token';
export const CODIGO_COMPARTILHAMENTO_LISTA_KEY = 'codigo-compartilhamento-lista';
export const LGPD_ACEITE_COOKIE_KEY = 'lgpd-aceite-cookie';
export const PREFERENCIAS_KEY = 'preferencias';
export const SESSAO_ID_KEY = 'sessao-id';
export const OPERADOR_TOKEN_KEY = 'operador-token';
export const OPERADOR_KEY = 'operador';
/** The branch that the operator has chosen, by the maker's id. */
export const OPERADOR_FILIAL_KEY = 'operador-filial';

export interface Storage {
  getItem(key: string): string | null;
  setItem(key: string, value: string, expiration?: number, path?: string): void;
  removeItem(key: string, path?: string): void;
  clear(): void;
}

/** What the device keeps between two starts: tokens, the session, cached records, preferences. */
export const Storage = new InjectionToken<Storage>('Storage', {
  factory: () => deviceStorage(inject(DOCUMENT).defaultView),
});

/**
 * The browser's own storage. Where it is refused (blocked by a setting, or full) the shop goes on
 * with a copy that lasts as long as the page.
 */
function deviceStorage(window: Window | null): Storage {
  const memory = new Map<string, string>();
  const local = () => {
    try {
      return window?.localStorage;
    } catch {
      return undefined;
    }
  };
  return {
    getItem: (key) => memory.get(key) ?? local()?.getItem(key) ?? null,
    setItem: (key, value) => {
      try {
        const storage = local();
        if (!storage) throw new Error('no storage');
        storage.setItem(key, value);
        memory.delete(key);
      } catch {
        memory.set(key, value);
      }
    },
    removeItem: (key) => {
      memory.delete(key);
      local()?.removeItem(key);
    },
    clear: () => {
      memory.clear();
      local()?.clear();
    },
  };
}
