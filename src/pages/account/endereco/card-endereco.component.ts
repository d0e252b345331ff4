/*
 * Shows one address with its title, a single line of text and an edit button, or skeletons while
 * the input is undefined. It changes nothing itself: editClick carries no address, so the parent
 * has to know which card it came from.
 */
import { Component, computed, input, output } from '@angular/core';
import type { Endereco } from '@core/records/cliente';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';

/** One of the customer's addresses, or the place of one that is still to come. */
@Component({
  selector: 'orv-card-endereco',
  imports: [BaseSkeletonComponent],
  template: `
    @if (endereco(); as endereco) {
      <h2 class="orv-text-ellipsis">{{ endereco.titulo }}</h2>
      <p>{{ enderecoFormatado() }}</p>
      <div class="orv-divider"></div>
      <div class="bottom">
        @if (endereco.principal) {
          <span>Principal</span>
        }
        <button
          type="button"
          [attr.aria-label]="'Editar o endereço ' + endereco.titulo"
          (click)="editClick.emit()"
        >
          Editar <i class="icon-chevron_right"></i>
        </button>
      </div>
    } @else {
      <orv-base-skeleton width="6rem" height="1.4rem" />
      <orv-base-skeleton height="1.2rem" />
      <div class="orv-divider"></div>
      <orv-base-skeleton class="button" width="4rem" height="1.3rem" />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: var(--space-3);
      padding: var(--space-4);
      border: 1px solid var(--orv-color-fourth-default-main);
      border-radius: var(--corner-lg);
    }
    h2 {
      font-size: var(--text-md);
    }
    p {
      flex: 1;
      overflow-wrap: anywhere;
      color: var(--orv-color-secondary-default-main);
      font-size: var(--text-sm);
    }
    .bottom {
      display: flex;
      align-items: center;
      justify-content: space-between;
      font-size: var(--text-sm);
    }
    span {
      color: var(--orv-color-primary-main);
      font-weight: 600;
    }
    button {
      display: flex;
      align-items: center;
      margin-left: auto;
      text-decoration: underline;
    }
    .button {
      align-self: flex-end;
    }
  `,
})
export class CardEnderecoComponent {
  readonly endereco = input<Endereco>();
  readonly editClick = output();

  /**
   * Runs only when read, and the template reads it only in the branch that has an address. It
   * follows the input, so a changed address rebuilds the line.
   */
  protected readonly enderecoFormatado = computed(() => {
    // The empty object keeps the destructuring from throwing while there is no address.
    const { logradouro, numero, bairro, cep, cidade, sigla } = this.endereco() ?? {};
    // Street, number, district, postcode, then town and state, as in "Rua Cardeal Arcoverde - 10 -
    // Pinheiros - 05407-002 - São Paulo/SP". The postcode appears just as it is stored; no mask is
    // applied.
    return `${logradouro} - ${numero} - ${bairro} - ${cep} - ${cidade}/${sigla}`;
  });
}
