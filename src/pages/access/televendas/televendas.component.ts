/*
 * Takes id and token from the query, hands them to the facade for the login and then wipes them
 * from the address, showing only a spinner meanwhile. Without both values it moves on to the start
 * page.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { takePlace } from '@core/navigation/take-place';
import { TelevendasFacade } from '@state/context/televendas/televendas.facade';
import { LoadingSpinnerComponent } from '@ui/spinner/loading-spinner.component';

/** Where another program sends its telesales operators, with what logs them in. */
@Component({
  selector: 'orv-televendas',
  imports: [LoadingSpinnerComponent],
  template: '<orv-loading-spinner />',
  styles: ':host { display: grid; place-items: center; }',
  host: { role: 'main', 'aria-busy': 'true', 'aria-label': 'Televendas' },
})
export class TelevendasComponent {
  private readonly router = inject(Router);
  private readonly televendasFacade = inject(TelevendasFacade);
  /**
   * Wiping the query makes queryParamMap emit again, now without id and token. This flag, set
   * before that navigation, keeps the second emission from being taken for a visit without
   * credentials and sent to '/'.
   */
  private isEntrando = false;

  constructor() {
    inject(ActivatedRoute)
      .queryParamMap.pipe(takeUntilDestroyed())
      .subscribe((params) => this.entrar(params.get('id'), params.get('token')));
  }

  private entrar(id: string | null, token: string | null) {
    if (id && token) {
      this.isEntrando = true;
      this.televendasFacade.logar(id, token);
      // The token is a password: it stays neither in sight nor in the history.
      void this.router.navigate([], { queryParams: {}, replaceUrl: true });
    } else if (!this.isEntrando) void takePlace(this.router, '/');
  }
}
