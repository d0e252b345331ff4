import { Component, DOCUMENT, inject } from '@angular/core';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { ButtonComponent } from '@ui/button/button.component';
import { take } from 'rxjs';

/**
 * Says over any page that the centre or the customer's record can't be had: what needs them waits.
 * Both are asked for again by themselves, too.
 */
@Component({
  selector: 'orv-contexto-ausente',
  imports: [ButtonComponent],
  template: `
    <p>Não conseguimos carregar as informações.</p>
    <orv-button type="outline" (btnClick)="tentar()">Tentar novamente</orv-button>
  `,
  styles: `
    :host {
      position: fixed;
      /* Above the tab bar, and above what stands for the first page. */
      inset: auto var(--space-3)
        calc(var(--orv-bottom-navigation-space) + var(--inset-bottom) + var(--space-3));
      z-index: var(--layer-page);
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: center;
      gap: var(--space-2) var(--space-4);
      max-width: 40rem;
      margin: auto;
      padding: var(--space-3) var(--space-4);
      border-radius: var(--corner-md);
      background: var(--orv-color-app-background-main);
      box-shadow: var(--shadow-3);
    }
    /* The first page has yet to open. */
    :host(.alone) {
      flex-direction: column;
      inset: 0;
      width: fit-content;
      height: fit-content;
      box-shadow: none;
    }
    p {
      flex: 1 1 auto;
    }
    orv-button {
      flex: none;
    }
  `,
  host: { role: 'alert', '[class.alone]': 'isAlone' },
})
export class ContextoAusenteComponent {
  private readonly filialFacade = inject(FilialFacade);
  private readonly cdFacade = inject(CdFacade);
  private readonly clienteFacade = inject(ClienteFacade);

  protected readonly isAlone = !inject(DOCUMENT).querySelector('.ion-page');

  protected tentar() {
    this.clienteFacade.init();
    this.filialFacade.filial$
      .pipe(take(1))
      .subscribe(({ centro_distribuicao_padrao_id: id }) =>
        this.cdFacade.getCentroDistribuicaoById(id),
      );
  }
}
