/*
 * Frames the product request form as a screen with a closing icon and a page heading. The form
 * itself lives in the widget, which gets just the labels of its two buttons from here; this
 * component holds no state and handles no result. The heading is given twice, to the screen title
 * and to the page head, so both texts have to be changed together.
 */
import { Component } from '@angular/core';
import { RouterTransition } from '@core/enums';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SolicitarProdutoComponent } from '@widgets/listing/solicitar-produto.component';
import { CabecaPaginaComponent } from '@widgets/page-head/cabeca-pagina.component';

/** The request for a product that a search has not found. */
@Component({
  selector: 'orv-nao-encontrado-container',
  imports: [CabecaPaginaComponent, ScreenTitleComponent, SolicitarProdutoComponent],
  template: `
    <main class="orv-page-content">
      <orv-screen-title
        title="Não encontrou o que procurava?"
        leftIcon="icon-close"
        leftIconColor="secondary"
      />
      <div class="conteudo">
        <orv-cabeca-pagina title="Não encontrou o que procurava?" />
        <orv-solicitar-produto
          buttonLabel="Enviar Solicitação"
          confirmLabel="Ver produtos similares"
        />
      </div>
    </main>
  `,
  styles: `
    .conteudo {
      padding: var(--space-4) var(--page-inset);

      @media (width > 64em) {
        padding-top: var(--space-5);
      }
    }
    orv-solicitar-produto {
      display: block;
      max-width: 40rem;
    }
  `,
  host: { '[attr.router-transition-type]': 'routerTransition' },
})
export class NaoEncontradoContainerComponent {
  /**
   * A field because the host binding can read members of the class but not an imported enum.
   */
  protected readonly routerTransition = RouterTransition.BackInUp;
}
