/*
 * Shows home delivery and pickup as two tabs and keeps them in step with the form held by the
 * choice service. The service is the one source of truth: its form gives the index of the tab, and
 * a change of tab is handed back to it as a form. Each tab holds its own instance of the options,
 * told by an input which form it stands for.
 */
import { Component, computed, inject } from '@angular/core';
import { FormaEntrega } from '@core/enums';
import { TabGroupDesktopComponent } from '@ui/tabs/tab-group-desktop.component';
import { TabComponent } from '@ui/tabs/tab.component';
import { EscolhaEntregaService } from '../escolha/escolha-entrega.service';
import { OpcoesEntregaRetiradaComponent } from './opcoes-entrega-retirada.component';

/**
 * The order has to match that of the tabs in the template, because the index is the only link
 * between them: 0 is home delivery and 1 is pickup.
 */
const FORMAS = [FormaEntrega.TIPO_ENTREGA, FormaEntrega.TIPO_RETIRADA];

/** Home delivery and pickup, each with all that it asks. */
@Component({
  selector: 'orv-tabs-entrega-retirada',
  imports: [OpcoesEntregaRetiradaComponent, TabComponent, TabGroupDesktopComponent],
  template: `
    <h2><i class="icon-package" aria-hidden="true"></i> Opções de entrega e retirada</h2>
    <orv-tab-group-desktop
      [initialIndex]="tab()"
      [preventEmitTabChangeOnInit]="true"
      [separeteDividerFromContent]="false"
      (tabChange)="mudarForma($event)"
    >
      <orv-tab label="Receber em casa" icon="icon-local_shipping">
        <orv-opcoes-entrega-retirada />
      </orv-tab>
      <orv-tab label="Retirar na loja" icon="icon-directions_walk">
        <orv-opcoes-entrega-retirada [isEntrega]="false" />
      </orv-tab>
    </orv-tab-group-desktop>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--space-5);
      border: 1px solid var(--orv-color-fourth-default-main);
      border-radius: var(--corner-lg);
    }
    h2 {
      display: flex;
      align-items: center;
      gap: var(--space-2);
      margin-bottom: var(--space-3);
      padding-bottom: var(--space-4);
      border-bottom: 1px solid var(--orv-component-divider-color-background);
      font-size: var(--text-lg);
    }
    i {
      color: var(--orv-color-secondary-main);
      font-size: var(--text-xl);
    }
    /* The other one may be longer. */
    orv-tab[inert] {
      height: 0;
    }
    orv-opcoes-entrega-retirada {
      padding: var(--space-3) var(--space-2) var(--space-2) var(--space-5);
    }
  `,
})
export class TabsEntregaRetiradaComponent {
  private readonly escolha = inject(EscolhaEntregaService);

  /**
   * A form that is not in the list gives -1, which is no tab.
   */
  protected readonly tab = computed(() =>
    FORMAS.findIndex((forma) => forma === this.escolha.forma()),
  );

  protected mudarForma(tab: number) {
    // Only a real change is passed on. With pickup chosen the tab is 1: an event with 1 is
    // dropped, and one with 0 chooses home delivery. This also keeps a tab that merely follows the
    // service from choosing again.
    if (tab !== this.tab()) this.escolha.escolherForma(FORMAS[tab]);
  }
}
