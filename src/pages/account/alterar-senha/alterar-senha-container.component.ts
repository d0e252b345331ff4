/*
 * Runs a change of password in three steps: the present password is checked, the new one is
 * stored, and the last step only tells the end. Each confirmed form becomes a request that pedir
 * runs, going on to the next step on success and staying with the failure otherwise. senhaAtual
 * carries the checked password from the first request to the second. senhaIncerta remembers a
 * change that got no answer, which the next attempt settles before it sends another.
 */
import { Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { describeFailure, Failure, semResposta } from '@core/failures/failure';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { OnePress } from '@core/navigation/one-press';
import { StepBackService } from '@core/navigation/step-back.service';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { MessageService } from '@ui/message/message.service';
import {
  catchError,
  firstValueFrom,
  map,
  Observable,
  of,
  switchMap,
  take,
  tap,
  throwError,
} from 'rxjs';
import { AlterarSenhaComponent, NovaSenha, SenhaAtual } from './alterar-senha.component';

@Component({
  selector: 'orv-alterar-senha-container',
  imports: [AlterarSenhaComponent],
  template: `
    <orv-alterar-senha
      [step]="step()"
      [failure]="failure()"
      [disableBtnNext]="envio.isBusy()"
      [isDesktop]="isDesktop"
      (goBack)="goBack()"
      (goBackStep)="goBack()"
      (confirmSenhaAtual)="validarSenhaAtual($event)"
      (confirmSenhaNova)="alterarSenha($event)"
    />
  `,
  host: { class: 'orv-page-content', role: 'main' },
})
export class AlterarSenhaContainerComponent {
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly filialFacade = inject(FilialFacade);
  private readonly messageService = inject(MessageService);
  private readonly stepBack = inject(StepBackService);
  private readonly cliente = toSignal(this.clienteFacade.cliente$);

  /** As the page was opened: what is being typed does not go with the width of the window. */
  protected readonly isDesktop = inject(LayoutUtilsService).isDesktop();
  protected readonly step = signal(1);
  protected readonly envio = new OnePress();
  protected readonly failure = signal<Failure | undefined>(undefined);
  /** As it was checked; it goes along with the new one. */
  private senhaAtual = '';
  /** Sent without an answer: it may be the present one by now. */
  private senhaIncerta = '';

  /**
   * senhaAtual is set before the check answers. It is used only from step 2, which opens once the
   * check succeeds, and a further attempt overwrites it.
   */
  protected validarSenhaAtual({ password, recaptcha }: SenhaAtual) {
    this.senhaAtual = password;
    void this.pedir(this.validarSenha(password, recaptcha), 2);
  }

  protected alterarSenha({ password_new, password_confirm, recaptcha }: NovaSenha) {
    // A function, so that senhaAtual is read when the request is built: esclarecer may have
    // replaced it by then.
    const alterar = () =>
      this.clienteFacade
        .alterarSenha({ password: this.senhaAtual, password_new, password_confirm })
        .pipe(
          tap({
            error: (falha: Failure) => {
              if (semResposta(falha)) this.senhaIncerta = password_new;
            },
          }),
        );
    // When the earlier change turns out to be stored with this same password, nothing is left to
    // send and the page goes straight to step 3.
    void this.pedir(
      this.esclarecer(recaptcha).pipe(
        switchMap((gravada) => (gravada === password_new ? of(true) : alterar())),
      ),
      3,
    );
  }

  protected goBack() {
    if (this.step() === 2) this.irPara(1);
    else this.stepBack.back();
  }

  /**
   * The failure belongs to the step being left, so it is cleared before the other one shows.
   */
  private irPara(step: number) {
    this.failure.set(undefined);
    this.step.set(step);
  }

  /** Tells the password of a change without an answer, if it was stored: then it is the present one. */
  private esclarecer(recaptcha: string): Observable<string | null> {
    // Say A was checked and a change to B got no answer. If B now passes the check, senhaAtual
    // becomes B: asking for B again is done, asking for C changes B to C. If B is refused, the
    // result is null and C is sent with A. If the check gets no answer either, the error goes on
    // and senhaIncerta stays for the next attempt.
    const { senhaIncerta } = this;
    if (!senhaIncerta) return of(null);
    return this.validarSenha(senhaIncerta, recaptcha).pipe(
      map(() => (this.senhaAtual = senhaIncerta)),
      catchError((falha: Failure) => (semResposta(falha) ? throwError(() => falha) : of(null))),
      tap(() => (this.senhaIncerta = '')),
    );
  }

  private validarSenha(password: string, captchaToken: string) {
    return this.filialFacade.filial$.pipe(
      take(1),
      switchMap(({ id }) => {
        const usuario = this.cliente()?.email ?? '';
        return this.clienteFacade.validarSenha(id, { usuario, password, captchaToken });
      }),
      tap({
        // Only a missing answer opens a message here; a refused password is left to the caller, as
        // esclarecer takes it for a normal result.
        error: (falha: Failure) => {
          if (semResposta(falha)) this.messageService.openErrorMessage(describeFailure(falha), 2);
        },
      }),
    );
  }

  private pedir(request$: Observable<unknown>, proximo: number) {
    // Both outcomes are handled inside, so a failed request still ends the run normally and the
    // button can be used again.
    return this.envio.run(() =>
      firstValueFrom(request$).then(
        () => this.irPara(proximo),
        (failure: Failure) => this.failure.set(failure),
      ),
    );
  }
}
