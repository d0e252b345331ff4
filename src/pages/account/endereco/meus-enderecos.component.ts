/*
 * Shows the customer's addresses in two columns, placeholders while they load, or an invitation to
 * register the first one. The data come in through inputs, and clicks go out as events: the
 * component neither loads nor changes an address. The list is checked first, then `loading`, so
 * addresses already there stay in sight during a reload.
 */
import { Component, input, output } from '@angular/core';
import type { Endereco } from '@core/records/cliente';
import { ButtonComponent } from '@ui/button/button.component';
import { CardEnderecoComponent } from './card-endereco.component';

/** All addresses of the customer, in a wide window. */
@Component({
  selector: 'orv-meus-enderecos',
  imports: [ButtonComponent, CardEnderecoComponent],
  template: `
    @if (enderecos().length) {
      <ul>
        @for (endereco of enderecos(); track endereco.id) {
          <li>
            <orv-card-endereco [endereco]="endereco" (editClick)="editarEndereco.emit(endereco)" />
          </li>
        }
      </ul>
      <orv-button class="right" (btnClick)="adicionarEndereco.emit()">
        Adicionar endereço
      </orv-button>
    } @else if (loading()) {
      <ul aria-busy="true">
        @for (item of placeholders; track item) {
          <li><orv-card-endereco /></li>
        }
      </ul>
    } @else {
      <div class="empty">
        <i class="icon-house"></i>
        <p>Você ainda não possui nenhum endereço cadastrado</p>
      </div>
      <orv-button (btnClick)="adicionarEndereco.emit()">Cadastrar endereço</orv-button>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      align-items: center;
      gap: var(--space-5);
    }
    ul {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));
      gap: var(--space-4);
      width: 100%;
    }
    li {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
    }
    .right {
      align-self: flex-end;
    }
    .empty {
      padding-top: var(--space-6);
      color: var(--orv-color-secondary-default-main);
      text-align: center;
    }
    i {
      font-size: 4rem;
    }
  `,
})
export class MeusEnderecosComponent {
  /**
   * With both defaults the empty message shows, so a parent that is still fetching has to set
   * `loading`.
   */
  readonly enderecos = input<readonly Endereco[]>([]);
  /** That there are no addresses may only mean that they are still to come. */
  readonly loading = input(false);

  /**
   * Carries the whole record of the card that was clicked.
   */
  readonly editarEndereco = output<Endereco>();
  /**
   * Comes from the button below the list or from the one of the empty state; during loading there
   * is neither.
   */
  readonly adicionarEndereco = output();

  protected readonly placeholders = [1, 2];
}
