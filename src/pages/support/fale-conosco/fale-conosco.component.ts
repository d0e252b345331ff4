/*
 * Presents the contacts and the message form in tabs, with all data coming from its parent and
 * each action going back as an output. For display, comQuebras puts a possible line break before
 * each "@" and dot of a contact, as HTML.
 */
import { Component, input, output, viewChild } from '@angular/core';
import { texto } from '@core/html/texto';
import type { Assunto } from '@core/records/atendimento';
import type { Compra } from '@core/records/compra';
import { CardBasicoComponent } from '@ui/card-basico/card-basico.component';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { TabGroupComponent } from '@ui/tabs/tab-group.component';
import { TabComponent } from '@ui/tabs/tab.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { ContatoCardComponent } from './contato-card.component';
import type { Contato } from './contatos';
import { FormMensagemComponent, MensagemDigitada } from './form-mensagem.component';

/** The ways to reach the branch: its contacts, and a message to its staff. */
@Component({
  selector: 'orv-fale-conosco',
  imports: [
    CardBasicoComponent,
    ContatoCardComponent,
    EmptyComponent,
    FalhaComponent,
    FormMensagemComponent,
    ScreenTitleComponent,
    SkeletonDirective,
    TabComponent,
    TabGroupComponent,
  ],
  templateUrl: './fale-conosco.component.html',
  styleUrl: './fale-conosco.component.scss',
  host: { '[class.desktop]': 'isDesktop()' },
})
export class FaleConoscoComponent {
  /** Nothing until they are known. */
  readonly contatos = input<readonly Contato[]>();
  readonly assuntos = input<readonly Assunto[]>([]);
  readonly compras = input<readonly Compra[]>([]);
  readonly usuarioLogado = input(false);
  /**
   * The container also sets this after a failed reading, so loading alone doesn't tell waiting
   * from failure; falhou does.
   */
  readonly loading = input(false);
  readonly falhou = input(false);
  readonly enviando = input(false);
  readonly isDesktop = input(false);

  /**
   * Carries the index of the tab; the container starts its reading at index 1.
   */
  readonly tabChange = output<number>();
  readonly sendMessage = output<MensagemDigitada>();
  /**
   * Asks the parent to read the subjects again.
   */
  readonly repetirClick = output();

  /** An e-mail address that is longer than its line goes on at "@" or a dot. */
  protected readonly comQuebras = (contato: string) =>
    texto`${contato}`.replace(/[@.]/g, '<wbr>$&');

  /**
   * Undefined while the form isn't rendered, hence the optional call below.
   */
  private readonly formMensagem = viewChild(FormMensagemComponent);

  /**
   * The form's text lives in the child; the parent calls this once a message was accepted, as
   * nothing else here empties it.
   */
  limparForm() {
    this.formMensagem()?.limparForm();
  }
}
