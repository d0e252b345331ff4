import { afterNextRender, Component, ElementRef, inject, model } from '@angular/core';
import { ModalComponent } from '@ui/modal/modal.component';
import { SolicitarProdutoComponent } from './solicitar-produto.component';

/** The request for a product that the branch doesn't sell, over the listing that lacks it. */
@Component({
  selector: 'orv-not-found-modal',
  imports: [ModalComponent, SolicitarProdutoComponent],
  template: `
    <orv-modal [(open)]="abrirModalProcurarProduto" ariaLabel="Não encontrou o que procurava?">
      <h2 class="orv-modal-title">Não encontrou o que procurava?</h2>
      <orv-solicitar-produto
        #solicitacao
        class="orv-modal-sub-title"
        (enviada)="abrirModalProcurarProduto.set(false); solicitacao.form.reset()"
      />
    </orv-modal>
  `,
  styles: `
    :host {
      width: 0;
      height: 0;
      padding: 0;
      border: 0;
      overflow: visible;
    }
  `,
  // In the browser's top layer: the tab bar covers the lower end of what lies in a page.
  host: { popover: 'manual' },
})
export class NotFoundModalComponent {
  readonly abrirModalProcurarProduto = model(false);

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Older browsers leave it in the page.
    afterNextRender({ write: () => host.showPopover?.() });
  }
}
