import { Component, inject, signal } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { StepBackService } from '@core/navigation/step-back.service';
import { stillOpen } from '@core/navigation/still-open';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { ButtonComponent } from '@ui/button/button.component';
import { FieldComponent } from '@ui/field/field.component';
import { textControl } from '@ui/form-fields/form-field';
import { ModalService } from '@ui/modal/modal.service';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { firstValueFrom } from 'rxjs';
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
  protected readonly form = new FormGroup({ observacao: textControl() });
  protected readonly enviando = signal(false);
  protected readonly solicitacaoEnviada = signal(false);

  protected async submit() {
    const isOpen = stillOpen(this.router);
    this.enviando.set(true);
    // A refusal is told in passing, like any failure of a request.
    const enviada = await firstValueFrom(
      this.clienteFacade.solicitarExclusao(this.form.getRawValue().observacao),
    ).then(
      ({ success }) => success,
      () => false,
    );
    this.enviando.set(false);
    this.solicitacaoEnviada.set(enviada);
    if (!enviada) return;
    if (!this.isDesktop) this.form.reset();
    else if (isOpen()) {
      await this.modalService.perguntar(ModalSolicitacaoExclusaoComponent, {}, 'fecharModal', {
        ariaLabel: 'Solicitação enviada',
      });
    }
  }

  protected onCancel() {
    this.stepBack.backTo('/minha-conta/perfil');
  }
}
