import { Component, input } from '@angular/core';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';

/** What stands on a page of this folder: the whole page on a phone, a card in a wide window. */
@Component({
  selector: 'orv-cartao-acesso',
  imports: [SkeletonDirective],
  template: `
    @if (loading()) {
      <div aria-busy="true">
        <ng-container *orvSkeleton="true; repeat: 3; height: '3.125rem'" />
      </div>
    } @else {
      <ng-content />
    }
  `,
  styles: `
    :host {
      flex: 1 0 auto;
      display: flex;
      flex-direction: column;
      width: 100%;
      max-width: 40rem;
      margin: 0 auto;
    }
    div {
      display: grid;
      gap: var(--space-4);
      padding: var(--space-4);
    }
    @media (width > 64em) {
      :host {
        flex: none;
        max-width: 28rem;
        margin-top: 8vh;
        border: 1px solid var(--orv-color-fourth-default-main);
        border-radius: var(--corner-lg);
        background: var(--orv-color-app-background-main);
        box-shadow: var(--shadow-2);
      }
    }
  `,
})
export class CartaoAcessoComponent {
  /** What it holds is not known yet. */
  readonly loading = input(false);
}
