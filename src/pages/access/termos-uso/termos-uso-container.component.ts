/*
 * Loads the terms of use, shows them through the presentational component and sends its events on
 * to the facade. The mode comes from the modalPage input or else from the query, and decides the
 * transition and whether an approval is demanded. In the "atualizacao" mode an effect ends the
 * visit once no approval is pending; the back button on the screen and the one of the phone share
 * voltar().
 */
import {
  Component,
  computed,
  DestroyRef,
  effect,
  inject,
  input,
  output,
  untracked,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { RouterTransition } from '@core/enums';
import { StepBackService } from '@core/navigation/step-back.service';
import { BackButtonService } from '@services/phone/back-button.service';
import { TermosUsoFacade } from '@state/context/termos-uso/termos-uso.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { TermosUsoComponent } from './termos-uso.component';

/** "atualizacao" asks for the approval of new terms; the others only come from below. */
type Modo = 'cadastro' | 'completar' | 'atualizacao';
/**
 * Typed as unknown so that includes() accepts whatever the query holds, even null, while satisfies
 * still checks the entries against Modo.
 */
const MODOS: readonly unknown[] = ['cadastro', 'completar', 'atualizacao'] satisfies Modo[];

const ROTA = '/termos-uso';

/** The terms of use as a page, or in a modal of the storefront. */
@Component({
  selector: 'orv-termos-uso-container',
  imports: [TermosUsoComponent],
  template: `
    <orv-termos-uso
      [openAsModal]="openAsModal()"
      [isDesktopModal]="!!modalPage()"
      [loading]="loading()"
      [error]="error()"
      [aprovacaoPendente]="aprovacaoPendente()"
      [termosUso]="termosUso()"
      (goBack)="voltar()"
      (confirm)="termosUsoFacade.aprovarTermosUso()"
      (repetirClick)="termosUsoFacade.getTermosUso()"
    />
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
    }
  `,
  host: {
    '[class.orv-page-content]': '!modalPage()',
    '[attr.role]': "modalPage() ? null : 'main'",
    '[attr.router-transition-type]': 'routerTransition()',
  },
})
export class TermosUsoContainerComponent {
  private readonly stepBack = inject(StepBackService);
  private readonly dialogService = inject(DialogService);
  protected readonly termosUsoFacade = inject(TermosUsoFacade);

  /** Of the page the address tells it. */
  readonly modalPage = input<Modo | ''>('');

  /** The terms have been approved. */
  readonly handleAcceptOutput = output();

  protected readonly loading = toSignal(this.termosUsoFacade.loading$, { initialValue: false });
  protected readonly error = toSignal(this.termosUsoFacade.error$);
  protected readonly termosUso = toSignal(this.termosUsoFacade.termosUso$);
  private readonly pendente = toSignal(this.termosUsoFacade.aprovacaoPendente$);

  private readonly query = toSignal(inject(ActivatedRoute).queryParamMap);
  /**
   * An empty modalPage falls through to the address, whose "page" may be missing or be a word that
   * is no Modo. Such a value gives openAsModal false and the transition from the right.
   */
  private readonly modo = computed(() => this.modalPage() || this.query()?.get('page'));
  protected readonly openAsModal = computed(() => MODOS.includes(this.modo()));
  /**
   * A pending approval counts in this mode only: with "cadastro" the terms are merely read, even
   * if the facade reports one.
   */
  protected readonly aprovacaoPendente = computed(
    () => this.modo() === 'atualizacao' && !!this.pendente(),
  );
  protected readonly routerTransition = computed(() =>
    this.openAsModal() ? RouterTransition.BackInUp : RouterTransition.BackInRight,
  );

  constructor() {
    this.termosUsoFacade.getTermosUso();
    // Runs after an approval, and also at the start if there is nothing to approve. The untracked
    // call keeps signals read by listeners of the output from becoming dependencies of this
    // effect.
    effect(() => {
      if (this.modo() === 'atualizacao' && !this.pendente()) untracked(() => this.concluir());
    });

    const backButton = inject(BackButtonService);
    // The handler refers to this instance, so it has to go when the component is destroyed.
    backButton.addRouteHandler(ROTA, () => this.voltar());
    inject(DestroyRef).onDestroy(() => backButton.removeRouteHandler(ROTA));
  }

  /** New terms are not left without an answer, unless they can't be read. */
  protected voltar() {
    if (!this.aprovacaoPendente() || !this.termosUso()) return this.stepBack.back();
    // The answer is dropped: the button of this dialog approves nothing by itself. The approval is
    // made through the confirm event in the template.
    void this.dialogService.perguntar({
      title: 'Por favor, aceite os termos de uso!',
      subTitle: 'É necessário aceitar os termos de uso para continuar a usar o aplicativo.',
      buttonConfirmText: 'Aceitar termos de uso',
    });
  }

  private concluir() {
    // In a modal the opener is told and does the closing; a page takes a step back by itself.
    if (this.modalPage()) this.handleAcceptOutput.emit();
    else this.stepBack.back();
  }
}
