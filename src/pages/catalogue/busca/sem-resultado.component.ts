/*
 * Shows tips for a better search and a button for customers who still haven't found their product.
 * Whatever the parent places inside the element is projected above the tips. It takes no inputs
 * and emits nothing: its one action is to navigate away by itself.
 */
import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { ButtonComponent } from '@ui/button/button.component';

/** Helps on when a search has found nothing. */
@Component({
  selector: 'orv-sem-resultado',
  imports: [ButtonComponent],
  template: `
    <ng-content />
    <div class="texto">
      <h2>Sua busca não retornou resultado!</h2>
      <p>
        Tente novamente, aplicando as dicas abaixo ou nos envie detalhes do produto não encontrado
      </p>
      <ol>
        <li>Verifique se a ortografia da palavra está correta</li>
        <li>Procure utilizar o nome exato do que procura, ou utilize palavras relacionadas</li>
        <li>Para buscar um ou mais produtos, acrescente ”;” (ex.: arroz; feijão...)</li>
      </ol>
      <orv-button type="outline" (btnClick)="solicitarProduto()">
        Não encontrou o que procurava?
      </orv-button>
    </div>
  `,
  styles: `
    .texto {
      display: grid;
      gap: var(--space-4);
      max-width: 36rem;
      margin: 0 auto;
      padding: var(--space-5) var(--space-4);
    }
    h2 {
      font-size: var(--text-lg);
      font-weight: 700;
    }
    p,
    ol {
      color: var(--orv-color-secondary-default-main);
    }
    ol {
      display: grid;
      gap: var(--space-2);
      padding-left: 1.5rem;
      list-style: decimal;
    }
  `,
})
export class SemResultadoComponent {
  private readonly router = inject(Router);

  protected solicitarProduto() {
    // The address counts from the root, whatever route the tips are shown under. Nothing waits for
    // the navigation, so its promise is dropped explicitly.
    void this.router.navigateByUrl('/nao-encontrado');
  }
}
