/*
 * Shows a notice with a button to try again, in one of two places chosen when it is created. Over
 * an open page it sticks to the bottom edge and publishes its height as '--notice-height' on the
 * root element, for styles to leave room. With no page yet it stands alone in the middle.
 */
import { Component, DestroyRef, DOCUMENT, ElementRef, inject } from '@angular/core';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { ButtonComponent } from '@ui/button/button.component';
import { take } from 'rxjs';

/**
 * Says beneath any page that the centre or the customer's record can't be had: what needs them waits.
 * Both are asked for again by themselves, too.
 */
@Component({
  selector: 'orv-contexto-ausente',
  imports: [ButtonComponent],
  template: `
    <p>Não conseguimos carregar as informações.</p>
    <orv-button type="outline" size="small" (btnClick)="tentar()">Tentar novamente</orv-button>
  `,
  styles: `
    :host {
      position: fixed;
      inset: auto 0 0;
      /* Above what stands for the first page. */
      z-index: var(--layer-page);
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: center;
      gap: var(--space-2) var(--space-4);
      padding: var(--space-3) var(--space-4) calc(var(--space-3) + var(--inset-bottom));
      background: var(--orv-color-app-background-main);
      box-shadow: var(--shadow-3);
    }
    /* The first page has yet to open. */
    :host(.alone) {
      flex-direction: column;
      inset: 0;
      width: fit-content;
      height: fit-content;
      margin: auto;
      box-shadow: none;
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

  private readonly document = inject(DOCUMENT);

  /**
   * Looked up once, so a page that opens later doesn't move the notice. The document field has to
   * be declared above this one, as fields are set in order.
   */
  protected readonly isAlone = !this.document.querySelector('.ion-page');

  constructor() {
    if (!this.isAlone) this.makeRoom();
  }

  /** The page ends above it, with all that can be pressed there. */
  private makeRoom() {
    // inject() works here only because the constructor makes the call; run later, this method
    // would throw.
    const notice = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const { style } = this.document.documentElement;
    const resized = new ResizeObserver(() =>
      style.setProperty('--notice-height', `${notice.offsetHeight}px`),
    );
    // The observer also reports once right after this, which sets the first height. Later reports
    // follow when the text wraps.
    resized.observe(notice);
    inject(DestroyRef).onDestroy(() => {
      resized.disconnect();
      // The property sits on the root element and would outlive the notice, leaving an empty
      // strip.
      style.removeProperty('--notice-height');
    });
  }

  protected tentar() {
    this.clienteFacade.init();
    // One value per press: without take(1) each press would leave a subscription that asks again
    // whenever the branch changes.
    this.filialFacade.filial$
      .pipe(take(1))
      .subscribe(({ centro_distribuicao_padrao_id: id }) =>
        this.cdFacade.getCentroDistribuicaoById(id),
      );
  }
}
