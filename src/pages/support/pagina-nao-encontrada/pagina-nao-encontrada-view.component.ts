/*
 * Draws the 404 message and reports the press of its button through an output. It has no router of
 * its own, so the parent decides where the button leads.
 */
import { Component, output } from '@angular/core';
import { ButtonComponent } from '@ui/button/button.component';

/**
 * The number is hidden from screen readers, which start at the heading instead. The host itself
 * carries the main role, so a page that embeds this view needs no main landmark of its own.
 */
@Component({
  selector: 'orv-pagina-nao-encontrada-view',
  imports: [ButtonComponent],
  template: `
    <p class="code" aria-hidden="true">404</p>
    <h1>Página não encontrada</h1>
    <p>A página que você está procurando pode ter sido excluída ou temporariamente removida</p>
    <orv-button type="raised" (btnClick)="redirect()">Voltar para o início</orv-button>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      align-items: center;
      justify-content: center;
      flex: 1 0 auto;
      padding: var(--space-6) var(--space-5);
      text-align: center;
    }
    .code {
      color: var(--orv-color-primary-main);
      font-size: 6rem;
      font-weight: 800;
      line-height: 1;
    }
    h1 {
      margin: var(--space-3) 0 var(--space-2);
      font-size: var(--text-xl);
    }
    p:not(.code) {
      max-width: 24rem;
      color: var(--orv-color-secondary-default-main);
      text-wrap: balance;
    }
    orv-button {
      width: min(100%, 16rem);
      margin-top: var(--space-5);
    }
  `,
  host: { role: 'main' },
})
export class PaginaNaoEncontradaViewComponent {
  readonly redirectPage = output();

  protected redirect() {
    this.redirectPage.emit();
  }
}
