import { inject, Service } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PerguntasFacade } from '@state/purchase/perguntas/perguntas.facade';
import { ModalService } from '@ui/modal/modal.service';
import { ModalPerguntasComponent } from './modal-perguntas.component';

/** Asks the branch's questions where the customer has had no page for them. */
@Service()
export class ModalPerguntasService {
  private readonly modalService = inject(ModalService);
  private readonly facade = inject(PerguntasFacade);
  private readonly perguntas = toSignal(this.facade.perguntasDoPagamento$, { initialValue: [] });
  private readonly temObrigatoria = toSignal(this.facade.temPerguntaObrigatoriaSemResposta$);
  private readonly temRespostas = toSignal(this.facade.temRespostas$);
  private readonly pulou = toSignal(this.facade.pulouPerguntas$);

  /** Whether the purchase may go on: it may not once the customer closes the questions. */
  async perguntar(): Promise<boolean> {
    // After a refused order they have been dealt with already.
    const respondeu = !this.temObrigatoria() && (this.temRespostas() || this.pulou());
    if (!this.perguntas().length || respondeu) return true;
    const respostas = await this.modalService.perguntar(
      ModalPerguntasComponent,
      { perguntas: this.perguntas(), temPerguntaObrigatoria: this.temObrigatoria() },
      'salvarPerguntas',
      { ariaLabel: 'Sobre a Compra' },
    );
    if (!respostas) return false;
    if (Object.values(respostas).some(Boolean)) this.facade.responderPerguntas(respostas);
    else this.facade.pularPerguntas(true);
    return true;
  }
}
