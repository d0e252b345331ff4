/*
 * Presents the menu: who is signed in, the rows, the notifications and the purchases on their way.
 * It decides nothing about which rows appear; they come filtered, and here only the variables in
 * their texts are filled in. Every click leaves as an output, so navigation stays with the parent.
 */
import { Component, computed, input, output } from '@angular/core';
import { formatReais, replaceVariables } from '@core/format/text';
import { GoBackDirective } from '@core/navigation/go-back.directive';
import type { Compra } from '@core/records/compra';
import { BadgeComponent } from '@ui/badge/badge.component';
import { ButtonIconRoundedComponent } from '@ui/button/button-icon-rounded.component';
import { ButtonComponent } from '@ui/button/button.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { MenuItemComponent } from '@widgets/menu/menu-item.component';
import { format, isToday } from 'date-fns';
import type { LinhaMenu } from './linhas-do-menu';
import { PurchaseHistoryItemComponent } from './purchase-history-item.component';

/** Ways to all of the shop, and what there is to know of the customer's purchases. */
@Component({
  selector: 'orv-main-menu',
  imports: [
    BadgeComponent,
    ButtonComponent,
    ButtonIconRoundedComponent,
    GoBackDirective,
    MenuItemComponent,
    PurchaseHistoryItemComponent,
    ScreenTitleComponent,
  ],
  templateUrl: './main-menu.component.html',
  styleUrl: './main-menu.component.scss',
  host: { '[class.desktop]': 'isDesktop()' },
})
export class MainMenuComponent {
  readonly menuItens = input.required<readonly LinhaMenu[]>();
  readonly logged = input(false);
  readonly username = input<string>();
  readonly notificationsCount = input(0);
  readonly cashbackValue = input(0);
  /** The balance can't be had. */
  readonly cashbackFalhou = input(false);
  /** When the balance was read. */
  readonly lastUpdate = input<Date | null>();
  /** On their way. */
  readonly compras = input<readonly Compra[]>([]);
  readonly isTelevendas = input(false);
  readonly isMobile = input(false);
  /**
   * Also puts the class desktop on the host element, for the style sheet.
   */
  readonly isDesktop = input(false);

  readonly menuItemClick = output<LinhaMenu>();
  readonly compraClick = output<Compra>();
  readonly notificationsClick = output();
  readonly loginClick = output();
  readonly createAccountClick = output();

  /**
   * For a customer whose record is still loading this is undefined rather than 'Visitante', so
   * nobody signed in is greeted as a visitor.
   */
  protected readonly displayedUserName = computed(() =>
    this.logged() ? this.username() : 'Visitante',
  );

  /**
   * Runs again when the rows, the balance, its time or its failure change.
   */
  protected readonly linhas = computed(() => {
    // The names must match the variables in the menu items' texts. A failed balance becomes
    // dashes, as the default of 0 would otherwise pass for a real amount.
    const variables = {
      cashback_value: this.cashbackFalhou() ? 'R$ --,--' : formatReais(this.cashbackValue()),
      cashback_update_value: getUpdateTimeStr(this.lastUpdate()),
    };
    // The untouched item travels beside its filled texts, because menuItemClick has to emit the
    // row itself.
    return this.menuItens().map((item) => ({
      item,
      subtitle: replaceVariables(item.subtitle, variables),
      info: replaceVariables(item.info, variables),
    }));
  });
}

function getUpdateTimeStr(quando: Date | null | undefined) {
  // Without a time the variable is filled with nothing.
  if (!quando) return '';
  // date-fns prints what stands in single quotes as it is. On 13 March a balance read at 09:05
  // that day gives 'Atualizado às 09:05', one from 28 February 'Atualizado em 28/02/2024'.
  return format(quando, isToday(quando) ? "'Atualizado às' HH:mm" : "'Atualizado em' dd/MM/yyyy");
}
