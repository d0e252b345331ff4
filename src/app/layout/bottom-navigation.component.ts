import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { MENU_ITENS } from '@core/navigation/menu-itens';
import type { Tema } from '@core/records/aplicativo';
import { TelevendasTokenService } from '@services/store/televendas-token.service';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { map } from 'rxjs';
import { NavigationBarComponent } from './navigation-bar.component';

/** The tab bar with the buttons that the branch's theme switches on. */
@Component({
  selector: 'orv-bottom-navigation',
  imports: [NavigationBarComponent],
  template: `
    @if (tabItens().length) {
      <orv-navigation-bar [type]="type()" [tabItens]="tabItens()" [itensInCart]="itensInCart()" />
    }
  `,
})
export class BottomNavigationComponent {
  private readonly televendasToken = inject(TelevendasTokenService);

  readonly itensInCart = input(0);
  readonly bottomNavigationTheme = input<Tema['component']['bottomNavigation']>();

  readonly type = computed(() => this.bottomNavigationTheme()?.type || 'type_1');

  private readonly isLogged = toSignal(inject(ClienteFacade).isLogged$, { initialValue: false });
  /** Operators come in on a page of their own. */
  private readonly isTelevendas = toSignal(
    inject(Router).events.pipe(map(() => this.televendasToken.isTelevendas())),
    { initialValue: this.televendasToken.isTelevendas() },
  );

  readonly tabItens = computed(() => {
    const { buttons = {} } = this.bottomNavigationTheme() ?? {};
    // There is nothing to leave for who has not come in.
    const shown = {
      ...buttons,
      logout: buttons['logout'] && this.isLogged(),
      encerrar_sessao: buttons['encerrar_sessao'] && this.isTelevendas(),
    };
    return Object.entries(shown).flatMap(([key, on]) =>
      on ? MENU_ITENS.filter((item) => item.key === key) : [],
    );
  });
}
