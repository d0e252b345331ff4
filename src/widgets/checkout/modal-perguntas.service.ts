import { inject, Service } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PerguntasFacade } from '@state/purchase/perguntas/perguntas.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { ModalService } from '@ui/modal/modal.service';
import { ModalPerguntasComponent } from './modal-perguntas.component';

/** Asks what the branch wants to know before it is paid, where nobody has answered yet. */
@Service()
export class ModalPerguntasService {
  private readonly modalService = inject(ModalService);
  private readonly dialogService = inject(DialogService);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly facade = inject(PerguntasFacade);
  private readonly perguntas = toSignal(this.facade.perguntasDoPagamento$, { initialValue: [] });
  private readonly temObrigatoria = toSignal(this.facade.temPerguntaObrigatoriaSemResposta$);
  private readonly temRespostas = toSignal(this.facade.temRespostas$);
  private readonly pulou = toSignal(this.facade.pulouPerguntas$);
  private leitura?: Promise<boolean>;

  /** Reads the questions while the customer looks at the payment. */
  preparar(compraId: number) {
    this.leitura = this.facade.lerPerguntas(compraId);
  }

  /** Whether the purchase may go on: it may not once the customer closes the questions. */
  async perguntar(compraId: number): Promise<boolean> {
    if (!(await this.ler(compraId))) return false;
    // Phones have a page for those that may stay open.
    const faltam =
      this.layoutUtils.isDesktop() && !!this.perguntas().length && !this.temRespostas();
    if (!this.temObrigatoria() && (!faltam || this.pulou())) return true;
    const respostas = await this.modalService.perguntar(
      ModalPerguntasComponent,
      { perguntas: this.perguntas(), temPerguntaObrigatoria: this.temObrigatoria() },
      'salvarPerguntas',
      { ariaLabel: 'Sobre a Compra' },
    );
    if (!respostas) return false;
    if (Object.values(respostas).some(Boolean)) {
      this.facade.responderPerguntas(respostas);
      this.facade.salvarRespostas(compraId);
    } else this.facade.pularPerguntas(true);
    return true;
  }

  /** Whether the questions are known. The press tries once more by itself. */
  private async ler(compraId: number): Promise<boolean> {
    if (await this.leitura) return true;
    do {
      this.preparar(compraId);
      if (await this.leitura) return true;
    } while ((await this.avisarFalha()) === 'sim');
    return false;
  }

  private avisarFalha() {
    return this.dialogService.perguntar({
      title: 'Não foi possível carregar as perguntas sobre a compra.',
      buttonConfirmText: 'Tentar novamente',
    });
  }
}
