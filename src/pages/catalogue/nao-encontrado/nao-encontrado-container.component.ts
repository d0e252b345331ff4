import { Component } from '@angular/core';
import { RouterTransition } from '@core/enums';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SolicitarProdutoComponent } from '@widgets/listing/solicitar-produto.component';

/** The request for a product that a search has not found. */
@Component({
  selector: 'orv-nao-encontrado-container',
  imports: [ScreenTitleComponent, SolicitarProdutoComponent],
  template: `
    <main class="orv-page-content">
      <orv-screen-title
        title="Não encontrou o que procurava?"
        leftIcon="icon-close"
        leftIconColor="secondary"
        [isShowDesktop]="true"
      />
      <orv-solicitar-produto
        buttonLabel="Enviar Solicitação"
        confirmLabel="Ver produtos similares"
      />
    </main>
  `,
  styles: `
    orv-solicitar-produto {
      display: block;
      max-width: 40rem;
      margin: 0 auto;
      padding: var(--space-5) var(--space-4);
    }
  `,
  host: { '[attr.router-transition-type]': 'routerTransition' },
})
export class NaoEncontradoContainerComponent {
  protected readonly routerTransition = RouterTransition.BackInUp;
}
