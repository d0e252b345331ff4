/*
 * Tells the customer to follow the link sent by e-mail, or that the link has expired, and offers a
 * button to ask for another. It keeps no state: the inputs choose the text, and resendMail leaves
 * the sending to the parent.
 */
import { Component, input, output } from '@angular/core';
import { ButtonComponent } from '@ui/button/button.component';

/** The e-mail with the link is on its way, or its link has expired. */
@Component({
  selector: 'orv-reenviar-email',
  imports: [ButtonComponent],
  template: `
    @if (linkExpirado()) {
      <p>O link enviado para o seu e-mail <strong>expirou!</strong></p>
      <p>Clique no botão “Reenviar e-mail” para receber um novo link.</p>
    } @else {
      <p>
        Clique no link enviado para <strong>{{ contatoCliente() }}</strong> para validarmos seu
        acesso e você passará para a próxima etapa automaticamente.
      </p>
      <p>Não recebeu o e-mail ainda?</p>
    }
    <orv-button type="outline" [disabled]="loading()" (btnClick)="resendMail.emit()">
      Reenviar e-mail
    </orv-button>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }
    p {
      overflow-wrap: anywhere;
    }
  `,
})
export class ReenviarEmailComponent {
  readonly contatoCliente = input('');
  readonly linkExpirado = input(false);
  /**
   * Disables the button in both cases, while the text stays as it is.
   */
  readonly loading = input(false);

  readonly resendMail = output();
}
