/*
 * Sends the customer's request for deletion, with a free remark, and shows that it went out.
 * `submit()` reads the form, runs the request through a `OnePress` and, if it was accepted, sets
 * `solicitacaoEnviada`. What follows depends on the width at opening: a narrow page empties its
 * form, a wide one opens a modal.
 */
import { Component, inject, signal } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { Router } from '@angular/router';
import { accepted } from '@core/failures/accepted';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { OnePress } from '@core/navigation/one-press';
import { StepBackService } from '@core/navigation/step-back.service';
import { stillOpen } from '@core/navigation/still-open';
import { mayHaveArrived } from '@services/clients/http-error.interceptor';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { ButtonComponent } from '@ui/button/button.component';
import { FieldComponent } from '@ui/field/field.component';
import { textControl } from '@ui/form-fields/form-field';
import { ModalService } from '@ui/modal/modal.service';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { ModalSolicitacaoExclusaoComponent } from './modal-solicitacao-exclusao.component';

/** Asks the branch to delete the customer's account. */
@Component({
  selector: 'orv-excluir-conta',
  imports: [ButtonComponent, FieldComponent, ReactiveFormsModule, ScreenTitleComponent],
  templateUrl: './excluir-conta.component.html',
  styleUrl: './excluir-conta.component.scss',
  host: { class: 'orv-page-content', role: 'main', '[class.desktop]': 'isDesktop' },
})
export class ExcluirContaComponent {
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly modalService = inject(ModalService);
  private readonly stepBack = inject(StepBackService);
  private readonly router = inject(Router);

  /** As the page was opened. */
  protected readonly isDesktop = inject(LayoutUtilsService).isDesktop();
  /**
   * Has no validators, so a request without a remark goes out too.
   */
  protected readonly form = new FormGroup({ observacao: textControl() });
  protected readonly envio = new OnePress();
  protected readonly solicitacaoEnviada = signal(false);

  protected async submit() {
    // Taken before the first await, so that it refers to the page on which the button was pressed.
    const isOpen = stillOpen(this.router);
    const { observacao } = this.form.getRawValue();
    const enviada = await this.envio.run(() =>
      accepted(
        this.clienteFacade.solicitarExclusao(observacao).pipe(mayHaveArrived('a sua solicitação')),
      ),
    );
    // Without an accepted request the form keeps its text, and nothing is announced.
    if (!enviada) return;
    this.solicitacaoEnviada.set(true);
    // The request may take a while. In a wide window the modal opens if the customer is still on
    // this page, so that it doesn't appear over another one.
    if (!this.isDesktop) this.form.reset();
    else if (isOpen()) {
      // `fecharModal` is the name of an output of the modal component, passed as a string: rename
      // both together.
      await this.modalService.perguntar(ModalSolicitacaoExclusaoComponent, {}, 'fecharModal', {
        ariaLabel: 'Solicitação enviada',
      });
    }
  }

  protected onCancel() {
    this.stepBack.backTo('/minha-conta/perfil');
  }
}
