import { Component, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { PageView } from '@core/navigation/page-view';
import { CupomFacade } from '@state/purchase/cupom/cupom.facade';
import { filter } from 'rxjs';
import { CuponsComponent } from './cupons.component';

/** The customer's credit coupons, read anew at each visit. */
@Component({
  selector: 'orv-cupons-container',
  imports: [CuponsComponent],
  template: `
    <orv-cupons
      [cupons]="cupons()"
      [loaded]="loaded()"
      [falhou]="falhou()"
      (repetirClick)="buscar()"
    />
  `,
  providers: [PageView],
  host: { class: 'orv-page-content', role: 'main' },
})
export class CuponsContainerComponent {
  private readonly cupomFacade = inject(CupomFacade);

  protected readonly cupons = toSignal(this.cupomFacade.meusCupons$, { requireSync: true });
  protected readonly loaded = toSignal(this.cupomFacade.loaded$, { requireSync: true });
  protected readonly falhou = toSignal(this.cupomFacade.hasError$, { requireSync: true });

  constructor() {
    inject(PageView)
      .isInView$.pipe(filter(Boolean), takeUntilDestroyed())
      .subscribe(() => this.buscar());
  }

  protected buscar() {
    this.cupomFacade.getCupons();
  }
}
