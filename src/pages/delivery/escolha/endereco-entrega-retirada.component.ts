/*
 * Asks about delivery or pickup, in a page or in a modal, but holds no choice of its own. What is
 * picked lives in `EscolhaEntregaService` and the pickup centres in `CdsRetiradaService`. Both
 * must be provided by a component above, since neither provides itself and none is listed here.
 * That parent also has to call `buscar()`, or the pickup list stays pending.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormaEntrega } from '@core/enums';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { ButtonComponent } from '@ui/button/button.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { CardEnderecoEntregaComponent } from './card-endereco-entrega.component';
import { CdsRetiradaService } from './cds-retirada.service';
import { EscolhaEntregaService } from './escolha-entrega.service';
import { FormasEntregaComponent } from './formas-entrega.component';
import { ListaEnderecosComponent } from './lista-enderecos.component';
import { ListaCdsComponent } from './lista-cds.component';

/**
 * Both sets need the same keys, because `textos` swaps one for the other by `isModal`.
 */
const TEXTOS = {
  pagina: {
    forma: 'Como deseja receber sua compra?',
    cdDaEntrega: 'Em qual loja deseja efetuar sua compra:',
    cdDaRetirada: 'Em qual loja deseja retirar sua compra?',
    cep: 'Informar um CEP',
  },
  modal: {
    forma: 'Como deseja receber a sua compra:',
    cdDaEntrega: 'Selecione a loja que deseja efetuar sua compra:',
    cdDaRetirada: 'Selecione a loja que deseja efetuar sua compra:',
    cep: 'Informe seu cep',
  },
};

/** Asks how the customer wants the purchase, and then where to or where from. */
@Component({
  selector: 'orv-endereco-entrega-retirada',
  imports: [
    ButtonComponent,
    CardEnderecoEntregaComponent,
    FormasEntregaComponent,
    ListaEnderecosComponent,
    ListaCdsComponent,
    SkeletonDirective,
  ],
  templateUrl: './endereco-entrega-retirada.component.html',
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
    }
    .orv-divider {
      margin: var(--space-2) 0;
    }
    h2 {
      font-size: var(--text-md);
    }
  `,
})
export class EnderecoEntregaRetiradaComponent {
  /**
   * The same instance as the parent's: what the parent confirms is what was picked here.
   */
  protected readonly escolha = inject(EscolhaEntregaService);
  protected readonly retirada = inject(CdsRetiradaService);

  readonly isModal = input(false);
  /** A purchase that has been begun can't move to an autonomous store. */
  readonly isFromResumoCompra = input(false);

  /**
   * A template reaches only the members of its class, so the enum is passed on as one.
   */
  protected readonly FormaEntrega = FormaEntrega;
  protected readonly textos = computed(() => TEXTOS[this.isModal() ? 'modal' : 'pagina']);
  protected readonly lugarDoCd = computed(() => (this.isModal() ? 'endereco' : 'exibicao'));
  protected readonly isLojaAutonoma = toSignal(inject(CdFacade).isLojaAutonoma$);
}
