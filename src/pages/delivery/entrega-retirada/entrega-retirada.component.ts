/*
 * Frames the shared choice for a phone with a title, the form and a button to confirm. Both ways
 * out go through the same service: the arrow calls confirmar(false), as the container's back
 * button handler does, and the button calls confirmar without an argument. The button stays
 * disabled while the service is recognising, checking or applying something, so a second press
 * can't overlap with that work.
 */
import { Component, inject, input } from '@angular/core';
import { ButtonComponent } from '@ui/button/button.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { EnderecoEntregaRetiradaComponent } from '../escolha/endereco-entrega-retirada.component';
import { EscolhaEntregaService } from '../escolha/escolha-entrega.service';

/** The choice on a phone, where it counts once it is confirmed. */
@Component({
  selector: 'orv-entrega-retirada',
  imports: [ButtonComponent, EnderecoEntregaRetiradaComponent, ScreenTitleComponent],
  template: `
    <header>
      <orv-screen-title
        title="Entrega e Retirada"
        leftIcon="icon-arrow_back"
        (goBackClicked)="escolha.confirmar(false)"
      />
    </header>
    <main class="orv-page-content">
      <orv-endereco-entrega-retirada [isFromResumoCompra]="isFromResumoCompra()" />
    </main>
    <footer>
      <orv-button
        [disabled]="escolha.isReconhecendo() || escolha.isConferindo() || escolha.isAplicando()"
        (btnClick)="escolha.confirmar()"
      >
        Confirmar
      </orv-button>
    </footer>
  `,
  styleUrl: '../escolha/pagina.scss',
})
export class EntregaRetiradaComponent {
  protected readonly escolha = inject(EscolhaEntregaService);

  readonly isFromResumoCompra = input(false);
}
