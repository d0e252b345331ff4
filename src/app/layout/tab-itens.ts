import { computed, inject, Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { MENU_ITENS, MenuItem } from '@core/navigation/menu-itens';
import type { Tema } from '@core/records/aplicativo';
import { TelevendasTokenService } from '@services/store/televendas-token.service';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { map } from 'rxjs';

/** The buttons that the branch's theme switches on. To be called where injection is possible. */
export function tabItens(
  theme: () => Tema['component']['bottomNavigation'] | undefined,
): Signal<MenuItem[]> {
  const televendasToken = inject(TelevendasTokenService);
  const isLogged = toSignal(inject(ClienteFacade).isLogged$, { initialValue: false });
  /** Operators come in on a page of their own. */
  const isTelevendas = toSignal(
    inject(Router).events.pipe(map(() => televendasToken.isTelevendas())),
    { initialValue: televendasToken.isTelevendas() },
  );
  return computed(() => {
    const { buttons = {} } = theme() ?? {};
    // There is nothing to leave for who has not come in.
    const shown = {
      ...buttons,
      logout: buttons['logout'] && isLogged(),
      encerrar_sessao: buttons['encerrar_sessao'] && isTelevendas(),
    };
    return Object.entries(shown).flatMap(([key, on]) =>
      on ? MENU_ITENS.filter((item) => item.key === key) : [],
    );
  });
}
