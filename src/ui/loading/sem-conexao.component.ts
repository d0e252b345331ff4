/*
 * Shows a fixed picture and a fixed text over the whole page, and places whatever the parent
 * projects, such as a button, below them; it keeps no state and does no checking of the connection
 * itself.
 */
import { Component } from '@angular/core';
import { SEM_CONEXAO_IMAGEM } from './sem-conexao-imagem';

/** Covers the screen while the services can't be reached. */
@Component({
  selector: 'orv-sem-conexao',
  template: `
    <div class="orv-common-backdrop show white">
      <img
        width="128"
        height="128"
        [src]="image"
        alt="imagem representando sem conexão com a internet"
      />
      <div class="text">
        <h1>Algo deu errado</h1>
        <p>Não conseguimos carregar as informações. Verifique sua conexão e tente novamente</p>
      </div>
      <ng-content />
    </div>
  `,
  styles: `
    .orv-common-backdrop {
      gap: var(--space-4);
      padding: var(--space-5);
    }
    .text {
      max-width: 24rem;
      font-weight: 500;
      text-align: center;
    }
    h1 {
      margin-bottom: var(--space-2);
      color: var(--orv-color-primary-main);
      font-size: var(--text-xl);
    }
    p {
      color: var(--orv-color-secondary-default-main);
    }
  `,
})
export class SemConexaoComponent {
  /**
   * A template reaches only members of its class, so the imported constant needs this field to be
   * shown.
   */
  protected readonly image = SEM_CONEXAO_IMAGEM;
}
