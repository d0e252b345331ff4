/*
 * Connects the form for the cashback password to the facade, which gets the new password alone and
 * not the rest of the form's values. Until loading$ has emitted, the async pipe gives null, which
 * counts as not loading.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { CashbackFacade } from '@state/purchase/cashback/cashback.facade';
import { AlterarSenhaCashbackComponent } from './alterar-senha-cashback.component';

/** The password for the partner's own platform. `CashbackEffects` leaves the page once it is stored. */
@Component({
  selector: 'orv-alterar-senha-cashback-container',
  imports: [AlterarSenhaCashbackComponent, AsyncPipe],
  template: `
    <orv-alterar-senha-cashback
      [loading]="(facade.loading$ | async) ?? false"
      [isDesktop]="isDesktop"
      (confirmAlterarSenha)="facade.alterarSenhaCashback($event.password_new)"
    />
  `,
  host: { class: 'orv-page-content', role: 'main' },
})
export class AlterarSenhaCashbackContainerComponent {
  protected readonly facade = inject(CashbackFacade);
  /**
   * Read once, when the page is created; a later change of width does not reach the form.
   */
  protected readonly isDesktop = inject(LayoutUtilsService).isDesktop();
}
