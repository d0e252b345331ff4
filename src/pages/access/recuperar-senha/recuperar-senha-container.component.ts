/*
 * Leads through the password recovery by the step signal: 1 asks for the data, 2 waits for the
 * e-mail, 3 takes the new password and 4 waits for the login. With a chave in the route it starts
 * at 0 and checks the key, which leads to 3, or to 2 with the link marked as expired. Requests go
 * through pedir, which lets one run at a time and keeps loading and failure, while its callbacks
 * move the step. After the change the customer is logged in or brought to the login page.
 */
import { Component, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { describeFailure, Failure, semResposta } from '@core/failures/failure';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { loginPage } from '@core/navigation/login-page';
import { StepBackService } from '@core/navigation/step-back.service';
import { takePlace } from '@core/navigation/take-place';
import type {
  ChaveAcessoResposta,
  LoginRequest,
  RecuperarSenhaRequest,
} from '@core/records/cliente';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { CodigoCompartilhamentoService } from '@state/context/cliente/codigo-compartilhamento.service';
import { LoginDialogsService } from '@state/context/cliente/login-dialogs.service';
import { MessageService } from '@ui/message/message.service';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { filter, finalize, Observable, switchMap, tap, timer } from 'rxjs';
import { CartaoAcessoComponent } from '../cartao.component';
import { ForgotPasswordComponent, NovaSenha } from './forgot-password.component';

/** Time to read that the password has changed. */
const SECONDS_TO_LOGIN = 1.8;

/**
 * For a change that got no reply: whether the old or the new password counts is then unknown.
 */
const SENHA_INCERTA = 'Sua senha pode ter sido alterada. Tente entrar com a nova.';

/** Leads back in who has forgotten the password. The link of the e-mail opens the second half. */
@Component({
  selector: 'orv-recuperar-senha-container',
  imports: [CartaoAcessoComponent, FalhaComponent, ForgotPasswordComponent, ScreenTitleComponent],
  templateUrl: './recuperar-senha-container.component.html',
  styleUrl: '../pagina.scss',
  host: { class: 'orv-page-content', role: 'main' },
})
export class RecuperarSenhaContainerComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly router = inject(Router);
  private readonly stepBack = inject(StepBackService);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly clienteToken = inject(ClienteTokenService);
  private readonly codigoCompartilhamento = inject(CodigoCompartilhamentoService);
  private readonly loginDialogs = inject(LoginDialogsService);
  private readonly messageService = inject(MessageService);
  protected readonly layoutUtils = inject(LayoutUtilsService);

  /** Of the link in the e-mail. */
  private readonly chave = inject(ActivatedRoute).snapshot.paramMap.get('chave');
  /**
   * Known once the link has been checked. The new password needs its id, e-mail and chave_acesso;
   * without the key redefinirSenha sends nothing.
   */
  private cliente?: ChaveAcessoResposta['cliente'];

  /** None while the link is being checked. */
  protected readonly step = signal(this.chave ? 0 : 1);
  protected readonly linkExpirado = signal(false);
  /**
   * Serves twice: it fills the first form again after a step back, and it is what reenviarEmail
   * sends once more.
   */
  protected readonly recuperarSenhaRequest = signal<RecuperarSenhaRequest | undefined>(undefined);
  protected readonly loading = signal(false);
  protected readonly failure = signal<Failure | undefined>(undefined);

  constructor() {
    if (this.chave) this.verificarChave();
  }

  protected verificarChave() {
    // An answer without a cliente means that the link is no longer good, and step 2 offers a new
    // e-mail. If the request itself fails, the step stays as it is and failure is set, so the
    // check can be repeated.
    this.pedir(this.clienteFacade.verificaChaveAcesso(this.chave ?? ''), ({ cliente }) => {
      this.cliente = cliente;
      this.linkExpirado.set(!cliente);
      this.step.set(cliente ? 3 : 2);
    });
  }

  protected onGoNext(value: RecuperarSenhaRequest | NovaSenha) {
    if ('contato' in value) this.recuperarSenha(value);
    else this.redefinirSenha(value);
  }

  /** The captcha's answer was good for one request: the customer gives another one. */
  protected reenviarEmail() {
    const request = this.recuperarSenhaRequest();
    // There is no request to repeat when the page was opened by a link, so the customer starts
    // with the data.
    if (!request || request.captchaToken) return this.step.set(1);
    // A refusal leads back to the form, where the data can be corrected. Without a reply step 2
    // stays, and the same request can be tried again.
    this.recuperarSenha(request, (failure) => {
      if (!semResposta(failure)) this.step.set(1);
    });
  }

  protected voltar() {
    // Step 2 leads to the data even when a link opened the page. From the other steps a visit by
    // link goes to the login and not back in the history, as does one with nothing to step back
    // to.
    if (this.step() === 2) this.step.set(1);
    else if (!this.chave && this.stepBack.canGoBack()) this.stepBack.back();
    else void takePlace(this.router, '/login');
  }

  private recuperarSenha(request: RecuperarSenhaRequest, recusado?: (failure: Failure) => void) {
    // Stored before the answer comes, so the data are still there after a refusal.
    this.recuperarSenhaRequest.set(request);
    this.pedir(
      this.clienteFacade.recuperarSenha(request),
      () => {
        // A link that had expired is replaced by the one just asked for, so its mark must go
        // before step 2 shows.
        this.linkExpirado.set(false);
        this.step.set(2);
      },
      recusado,
    );
  }

  private redefinirSenha({ password_new, password_confirm, recaptcha }: NovaSenha) {
    const { cliente } = this;
    if (!cliente?.chave_acesso) return;
    const params = {
      captchaToken: recaptcha,
      id: cliente.id,
      password: password_new,
      password_new,
      password_confirm,
    };
    this.pedir(
      this.clienteFacade.redefinirSenha(params, cliente.chave_acesso),
      ({ cliente: alterado, message = '' }) => {
        // A reply without the cliente is a refusal although the request succeeded. Wrapped as a
        // failure with the reply's message, it is shown like the others, and the step stays at 3.
        if (!alterado) return this.recusar({ status: 400, error: { message } });
        this.step.set(4);
        if (message) this.messageService.openSuccessMessage(message, 1.5);
        // The login takes the answer that came with this reply, since the one from the form was
        // used up by the change of password.
        const { captchaToken } = alterado;
        this.entrar({ usuario: cliente.email, password: password_new, captchaToken });
      },
      (failure) => {
        // Without a reply the password may have changed, so a login is offered instead of another
        // attempt. A plain refusal keeps the form open with its message.
        if (semResposta(failure)) void this.loginDialogs.oferecerLogin(SENHA_INCERTA);
        else this.recusar(failure);
      },
    );
  }

  private recusar(failure: Failure) {
    // Needed when the refusal came in a successful reply, for which pedir has set no failure. The
    // form's captcha is emptied by it.
    this.failure.set(failure);
    this.messageService.openErrorMessage(describeFailure(failure), 1.5);
  }

  /** Without the captcha's answer that comes with a new password, the customer logs in by hand. */
  private entrar(login: LoginRequest) {
    // Read once and shared by both ways, because getConvite clears the code when it returns a
    // path.
    const convite = this.getConvite();
    const abrirLogin = () => void takePlace(this.router, loginPage(this.router, convite));
    // Fires once, after 1800 ms. From then on error$ is followed, and an error without a token
    // opens the login page. Leaving the page ends the whole chain, also during the wait, so that
    // no login starts afterwards.
    timer(SECONDS_TO_LOGIN * 1000)
      .pipe(
        tap(() => {
          if (login.captchaToken) this.clienteFacade.login(login, convite);
          else abrirLogin();
        }),
        switchMap(() => this.clienteFacade.error$),
        // With a token the login has worked, and the shop is opening.
        filter((error) => !!error && !this.clienteToken.getToken()),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(abrirLogin);
  }

  /** An invitation to a shared list waits for the login; the phone app opens it by its own link. */
  private getConvite() {
    const codigo = this.codigoCompartilhamento.getCodigo();
    // Returns before the code is cleared, so that outside the desktop layout the invitation is
    // kept.
    if (!codigo || !this.layoutUtils.isDesktopWithoutScreenWidth()) return undefined;
    this.codigoCompartilhamento.clearCodigo();
    return `/compartilhar-lista/${codigo}`;
  }

  private pedir<T>(
    request$: Observable<T>,
    respondido: (answer: T) => void,
    recusado?: (failure: Failure) => void,
  ) {
    // A call during a running request is dropped, and neither callback runs. This also holds for a
    // call made directly inside a callback, because finalize releases loading only after it.
    if (this.loading()) return;
    this.loading.set(true);
    // Cleared at the start, so an old failure does not stand beside the new request and the next
    // one reaches the captcha field as a change.
    this.failure.set(undefined);
    // finalize runs after success, after an error and when the page is destroyed, so loading
    // cannot stay set. Destruction also cancels the subscription, and no callback moves a page
    // that is gone.
    request$
      .pipe(
        finalize(() => this.loading.set(false)),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe({
        next: respondido,
        error: (failure: Failure) => {
          this.failure.set(failure);
          recusado?.(failure);
        },
      });
  }
}
