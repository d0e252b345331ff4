/*
 * Connects the login form to the rest of the application. What the form emits calls a method here,
 * which starts the login through the cliente facade or navigates to the sign-up, the password
 * recovery or the login by phone number. The redirectTo of the page's own URL is handed to the
 * login and to the routes for sign-up and phone. Stored credentials arrive later through a signal
 * and reach the form as an input. When the page is entered by a step back while a token exists, it
 * passes the step on.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { LoginEvent } from '@core/login-event';
import { navigationSettled } from '@core/navigation/navigation-settled';
import { OnePress } from '@core/navigation/one-press';
import { PageView } from '@core/navigation/page-view';
import { StepBackService } from '@core/navigation/step-back.service';
import { steppedBack } from '@core/navigation/stepped-back';
import { BiometricCredentials, BiometricsService } from '@services/phone/biometrics.service';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { CepFacade } from '@state/context/cep/cep.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { CodigoCompartilhamentoService } from '@state/context/cliente/codigo-compartilhamento.service';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { filter, firstValueFrom, map } from 'rxjs';
import { ValidarCepContainerService } from '../../delivery/validar-cep/validar-cep-container.service';
import { LoginComponent } from './login.component';

@Component({
  selector: 'orv-login-container',
  imports: [AsyncPipe, LoginComponent, ScreenTitleComponent],
  template: `
    <orv-screen-title title="Login" leftIcon="icon-arrow_back" />
    @if (layoutUtils.isDesktop()) {
      <h1 class="orv-visually-hidden">Login</h1>
    }
    <orv-login
      [loading]="entrada.isBusy()"
      [loginError]="clienteFacade.error$ | async"
      [loginAlternativo]="(pinAtivo$ | async) ?? false"
      [codigoCompartilhamnento]="codigoCompartilhamento"
      [credenciais]="credenciais()"
      (login)="entrar($event)"
      (redefinirSenhaClick)="redefinirSenha()"
      (validarCepClick)="criarConta()"
      (loginNumeroCelular)="entrarComCelular()"
    />
  `,
  providers: [PageView],
  styleUrl: '../pagina.scss',
  host: { class: 'orv-page-content', role: 'main' },
})
export class LoginContainerComponent {
  private readonly router = inject(Router);
  private readonly route = inject(ActivatedRoute);
  private readonly validarCepContainerService = inject(ValidarCepContainerService);
  /** The visitor has given a postcode already. */
  private readonly cepPesquisado = toSignal(
    inject(CepFacade).enderecoDoCep$.pipe(map((endereco) => !!endereco)),
  );

  protected readonly layoutUtils = inject(LayoutUtilsService);
  protected readonly clienteFacade = inject(ClienteFacade);
  protected readonly pinAtivo$ = inject(ParametrosFacade).pinAtivo$;
  protected readonly codigoCompartilhamento = inject(CodigoCompartilhamentoService).getCodigo();
  protected readonly credenciais = signal<BiometricCredentials | undefined>(undefined);

  /**
   * The login runs inside it, and the template hands its busy state to the form as loading, where
   * submit then refuses another press.
   */
  protected readonly entrada = new OnePress();

  constructor() {
    // The page does not wait for this promise: the form is drawn with no credentials, and a pair
    // that arrives later goes through the signal into the form, whose effect fills it in.
    void inject(BiometricsService)
      .login()
      .then((credenciais) => this.credenciais.set(credenciais));
    this.letBackPass();
  }

  /** Who steps back to the login after coming in by a code or a sign-up goes one page further. */
  private letBackPass() {
    const stepBack = inject(StepBackService);
    const clienteToken = inject(ClienteTokenService);
    inject(PageView).onEnter(async () => {
      // Both conditions count: a forward visit stays here even with a token, and so does a step
      // back without one.
      if (!steppedBack(this.router) || !clienteToken.getToken()) return;
      // The page can be entered while its navigation is still current. Waiting for that one to
      // settle keeps the next step back from starting in the middle of it.
      if (this.router.currentNavigation()) await firstValueFrom(navigationSettled(this.router));
      stepBack.back();
    });
  }

  /** Where the customer wants to go. Read late: the page may be shown again for another place. */
  private get redirectTo() {
    // A missing parameter becomes undefined, and the router then leaves redirectTo out of the URLs
    // built below.
    return this.route.snapshot.queryParamMap.get('redirectTo') ?? undefined;
  }

  protected entrar({ username, password, recaptcha }: LoginEvent) {
    const login = { usuario: username, password, captchaToken: recaptcha };
    return this.entrada.run(() => {
      // The login starts before loading$ is read, because the promise ends at the first false:
      // read earlier, the idle state could end the press at once.
      this.clienteFacade.login(login, this.redirectTo, true);
      return firstValueFrom(this.clienteFacade.loading$.pipe(filter((loading) => !loading)));
    });
  }

  protected redefinirSenha() {
    void this.router.navigateByUrl('/clientes/redefinirSenha');
  }

  protected criarConta() {
    const { redirectTo } = this;
    const cadastro = this.router.createUrlTree(['/cadastrar'], { queryParams: { redirectTo } });
    // Until the facade has emitted an address the signal is undefined, which counts as no
    // postcode. The sign-up's URL then goes along as a string with its redirectTo, so the
    // destination survives the postcode check.
    if (this.cepPesquisado()) void this.router.navigateByUrl(cadastro);
    else void this.validarCepContainerService.validarCep(String(cadastro));
  }

  protected entrarComCelular() {
    void this.router.navigate(['/validar-telefone/login'], {
      queryParams: { redirectTo: this.redirectTo },
    });
  }
}
