/*
 * Offers a button for each kind of overlay: short messages, questions, a modal holding a
 * component, and a full page. Each entry in `actions` pairs a label with a function that calls the
 * matching service, and the template turns the entries into buttons. The `ask` method and the
 * modal with content wait for an answer and then report it in an info message.
 */
import { Component, inject, output } from '@angular/core';
import { texto } from '@core/html/texto';
import { ButtonComponent } from '@ui/button/button.component';
import { DialogService } from '@ui/dialog/dialog.service';
import { MessageService } from '@ui/message/message.service';
import { ModalService } from '@ui/modal/modal.service';
import { PageService } from '@ui/page/page.service';

/**
 * Content for the modal that knows nothing of its host: it emits the chosen word and leaves
 * closing to whoever opened it.
 */
@Component({
  selector: 'orv-hosted-demo',
  imports: [ButtonComponent],
  template: `
    <h2 class="orv-modal-title">Como foi a entrega?</h2>
    <div class="orv-modal-buttons">
      <orv-button type="outline" (btnClick)="answered.emit('Ruim')">Ruim</orv-button>
      <orv-button (btnClick)="answered.emit('Boa')">Boa</orv-button>
    </div>
  `,
})
class HostedDemo {
  /**
   * `modal.perguntar` is given this output's name as a string, so renaming one means renaming the
   * other.
   */
  readonly answered = output<string>();
}

@Component({
  selector: 'orv-overlays-demo',
  imports: [ButtonComponent],
  template: `
    @for (action of actions; track action.name) {
      <orv-button type="outline" (btnClick)="action.run()">{{ action.name }}</orv-button>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(100%, 14rem), 1fr));
      gap: var(--space-3);
    }
  `,
})
export class OverlaysDemo {
  private readonly dialog = inject(DialogService);
  private readonly message = inject(MessageService);
  private readonly modal = inject(ModalService);
  private readonly page = inject(PageService);

  /**
   * Names serve as track keys in the template as well as labels, so they must be unique. The arrow
   * functions keep `this` bound when the template calls `run`.
   */
  protected readonly actions = [
    {
      name: 'Aviso de sucesso',
      run: () => this.message.openSuccessMessage('Item adicionado ao carrinho!', 1.5),
    },
    {
      name: 'Aviso de erro',
      run: () =>
        this.message.openErrorMessage('Erro de conexão à Internet. Favor tentar novamente.'),
    },
    { name: 'Aviso de informação', run: () => this.message.openInfoMessage('Loja fechada.') },
    { name: 'Pergunta', run: () => this.ask(false) },
    { name: 'Pergunta na borda', run: () => this.ask(true) },
    {
      name: 'Duas perguntas seguidas',
      // The second question is asked only after the first promise resolves; a rejection would skip
      // it.
      run: async () => {
        await this.dialog.perguntar(
          { title: 'Primeira', buttonConfirmText: 'Seguir' },
          { esperarSair: true },
        );
        await this.dialog.perguntar({ title: 'Segunda', buttonConfirmText: 'Pronto' });
      },
    },
    {
      name: 'Sem saída',
      run: () =>
        this.dialog.perguntar({
          title: 'Atualize o aplicativo',
          subTitle: 'Esta versão já não funciona.',
          disabled: true,
          showCloseButton: false,
          buttonConfirmText: 'Atualizar',
        }),
    },
    {
      name: 'Janela com conteúdo',
      run: async () => {
        // Resolves with the word the component emits, Ruim or Boa. Null or undefined gives 'Sem
        // resposta' instead.
        const answer = await this.modal.perguntar(HostedDemo, {}, 'answered');
        void this.message.openInfoMessage(answer ?? 'Sem resposta');
      },
    },
    {
      name: 'Pergunta sobre uma janela',
      // The modal is opened without waiting for it, so the question is asked while it is still
      // there. No output name is passed, so this entry does nothing with the component's answer.
      run: () => {
        this.modal.openModal(HostedDemo);
        void this.ask(false);
      },
    },
    {
      name: 'Página inteira',
      run: () =>
        this.page.openPage({
          title: 'Termos de uso',
          text: `<p>Ao comprar, você aceita:</p><ul><li>os preços do dia;</li><li>os horários da loja.</li></ul>`,
        }),
    },
  ];

  private async ask(bottom: boolean) {
    // The name carries markup of its own. As a value in the tagged template, it reaches `texto`
    // apart from the literal `<strong>` around it; plain concatenation would lose that
    // distinction.
    const nome = 'Churrasco <b>de domingo</b>';
    const answer = await this.dialog.perguntar({
      title: 'Excluir lista?',
      subTitle: texto`A lista <strong>${nome}</strong> será excluída para todos.`,
      bottom,
      buttonConfirmText: 'Excluir',
      buttonCancelText: 'Cancelar',
    });
    void this.message.openInfoMessage(answer);
  }
}
