/*
 * Leads from a mobile number to a code sent by SMS and on to its validation, or to a login. The
 * last part of the address picks the kind of validation; the first loaded customer then decides
 * between showing the number form, sending a code at once or going to the login page. Requests go
 * to the facade and the answers return through its streams, with aguardaSms telling whether this
 * page is waiting for one. otpSolicitado switches the screens, and clienteValidacao keeps the
 * number for the later steps.
 */
import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { closeOnBack } from '@core/dom/close-on-back';
import { TipoValidacaoCelular } from '@core/enums';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { loginPage } from '@core/navigation/login-page';
import { PageView } from '@core/navigation/page-view';
import { StepBackService } from '@core/navigation/step-back.service';
import { BackButtonService } from '@services/phone/back-button.service';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { CacheUtilsService } from '@state/context/aplicativo/cache-utils.service';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { ButtonComponent } from '@ui/button/button.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { filter, take } from 'rxjs';
import { CartaoAcessoComponent } from '../cartao.component';
import { InserirCelularComponent } from './inserir-celular.component';
import { ClienteValidacao, ValidarCelularComponent } from './validar-celular.component';

const { LOGIN, NUMEROCOMEDICAO, COMPLETARCADASTRO, NUMEROSEMEDICAO, CADASTRO } =
  TipoValidacaoCelular;

/** By the last part of the address. */
const TIPOS: Partial<Record<string, TipoValidacaoCelular>> = {
  login: LOGIN,
  'minha-conta': NUMEROSEMEDICAO,
  'completar-cadastro': COMPLETARCADASTRO,
};

/**
 * Every kind must have an entry here; an empty string fills the place where no text is given.
 */
type Textos = Readonly<Record<TipoValidacaoCelular, string>>;

const tituloMap: Textos = {
  [LOGIN]: 'Entrar com Número de Celular',
  [COMPLETARCADASTRO]: 'Cadastro e Validação de Celular',
  [NUMEROCOMEDICAO]: 'Validar Número de Celular',
  [NUMEROSEMEDICAO]: 'Validar Número de Celular',
  [CADASTRO]: '',
};

const VALIDADO = 'Número de celular validado! O seu número de celular foi validado com sucesso.';
const mensagemValidaoSucessoMap: Textos = {
  [NUMEROCOMEDICAO]: VALIDADO,
  [NUMEROSEMEDICAO]: VALIDADO,
  [COMPLETARCADASTRO]:
    'Número de celular cadastrado e validado! O seu número de celular foi cadastrado e validado com sucesso.',
  [LOGIN]: '',
  [CADASTRO]: '',
};

/** Proves by a code that a mobile number is the customer's, or logs the customer in by it. */
@Component({
  selector: 'orv-validar-numero-celular-container',
  imports: [
    ButtonComponent,
    CartaoAcessoComponent,
    InserirCelularComponent,
    ScreenTitleComponent,
    ValidarCelularComponent,
  ],
  templateUrl: './validar-numero-celular-container.component.html',
  providers: [PageView],
  styleUrls: ['../pagina.scss', './validar-numero-celular-container.component.scss'],
  host: { class: 'orv-page-content', role: 'main' },
})
export class ValidarNumeroCelularContainerComponent {
  private readonly router = inject(Router);
  private readonly stepBack = inject(StepBackService);
  private readonly clienteFacade = inject(ClienteFacade);
  private readonly clienteToken = inject(ClienteTokenService);
  protected readonly layoutUtils = inject(LayoutUtilsService);
  private readonly route = inject(ActivatedRoute).snapshot;
  private readonly tipoDaRota = this.route.paramMap.get('tipo-validacao');
  /**
   * A missing part is dropped: "login" gives "/validar-telefone/login", and null gives
   * "/validar-telefone". The back button handler and the way to the login page use this same path.
   */
  private readonly path = ['/validar-telefone', this.tipoDaRota].filter(Boolean).join('/');

  /**
   * An address that is not in TIPOS counts as NUMEROCOMEDICAO. The kind can still change later, in
   * pedirNumero().
   */
  protected readonly tipoValidacao = signal(TIPOS[this.tipoDaRota ?? ''] ?? NUMEROCOMEDICAO);
  protected readonly titulo = computed(() => tituloMap[this.tipoValidacao()]);
  protected readonly clienteValidacao = signal<ClienteValidacao | undefined>(undefined);
  /** Which screen is shown: for the code, for the number, or none until it is clear which. */
  protected readonly otpSolicitado = signal<boolean | undefined>(undefined);
  protected readonly loading = toSignal(this.clienteFacade.loading$, { initialValue: false });
  protected readonly tempoMaximo = signal<Date | undefined>(undefined);
  protected readonly tempoInicial = signal<Date | undefined>(undefined);

  /** For a number that can be corrected. */
  private readonly pedeCodigo = computed(
    () => !!this.otpSolicitado() && this.tipoValidacao() !== NUMEROSEMEDICAO,
  );

  /** A code has been asked for, and has neither been sent nor refused. */
  private aguardaSms = false;

  constructor() {
    // The answers are subscribed to before the customer is, because abrir() may ask for a code as
    // soon as the customer arrives.
    this.clienteFacade.solicitacaoSMSEfetuada$
      .pipe(takeUntilDestroyed())
      .subscribe(({ telefone_celular_validado, expire_at, current_time }) => {
        // A number already validated brings no new times, so the countdown inputs stay as they
        // were; the page still moves on to the code.
        if (!telefone_celular_validado) {
          this.tempoMaximo.set(new Date(expire_at));
          this.tempoInicial.set(new Date(current_time));
        }
        this.onSmsEnviado();
      });
    // Empty values are dropped. An error that has nothing to do with a request from here changes
    // nothing, as aguardaSms is then false.
    this.clienteFacade.error$
      .pipe(filter(Boolean), takeUntilDestroyed())
      .subscribe(() => this.onSmsRecusado());
    // Only the first customer opens the page. Later updates must not throw the user back to the
    // number or send another code.
    this.clienteFacade.carregado$
      .pipe(take(1), takeUntilDestroyed())
      .subscribe((cliente) => this.abrir(cliente?.telefone_celular ?? ''));

    const { isInView } = inject(PageView);
    closeOnBack(
      computed(() => isInView() && this.pedeCodigo()),
      () => this.onGoBack(),
    );
    const backButton = inject(BackButtonService);
    // Registered and removed under the same path, so the handler does not outlive the page.
    backButton.addRouteHandler(this.path, () => this.onGoBack());
    inject(DestroyRef).onDestroy(() => backButton.removeRouteHandler(this.path));
    void inject(CacheUtilsService).checkAplicativoFilialCache();
  }

  protected onConfirmInserirCelular(cliente: ClienteValidacao) {
    // Stored before sending, because the validation reads the number and the CPF from here.
    this.clienteValidacao.set(cliente);
    this.enviarSms(cliente);
  }

  protected enviarSms({ telefone_celular, documento }: ClienteValidacao) {
    // One request at a time: a repeated click is ignored until the code is reported as sent or
    // refused.
    if (this.aguardaSms) return;
    this.aguardaSms = true;
    // A CPF marks a login. The number form emits an empty one for the other kinds, which leads to
    // the plain request.
    if (documento) this.clienteFacade.solicitaEnvioSMSLogin(telefone_celular, documento);
    else this.clienteFacade.solicitarEnvioSMS(telefone_celular, true);
  }

  protected onConfirmValidarCelular(codigo: string) {
    const { telefone_celular, documento } = this.clienteValidacao() ?? { telefone_celular: '' };
    // A login proves the number, the CPF and the code together. Otherwise the code goes alone,
    // with the success message and the address to go to afterwards, if the query names one.
    if (documento) return this.clienteFacade.validarPin(telefone_celular, documento, codigo);
    this.clienteFacade.validarOTP(
      codigo,
      mensagemValidaoSucessoMap[this.tipoValidacao()],
      this.route.queryParamMap.get('redirectTo') ?? undefined,
    );
  }

  protected onGoBack() {
    // From the code the customer returns to the number to correct it. For NUMEROSEMEDICAO there is
    // no such step, so going back leaves the page.
    if (this.pedeCodigo()) {
      this.otpSolicitado.set(false);
    } else {
      this.stepBack.back();
    }
  }

  /** A number that has just been changed gets its code at once. */
  private abrir(telefone_celular: string) {
    this.clienteValidacao.set({ telefone_celular });
    // The kinds with a number form open it at once. For NUMEROSEMEDICAO a known number gets its
    // code, a token without a number leads to the form, and without a token the customer has to
    // log in first.
    if (this.tipoValidacao() !== NUMEROSEMEDICAO) this.otpSolicitado.set(false);
    else if (telefone_celular) this.enviarSms({ telefone_celular });
    else if (this.clienteToken.getToken()) this.pedirNumero();
    else void this.pedirLogin();
  }

  private pedirNumero() {
    // With the kind changed, the number counts as correctable, and going back from the code
    // returns to the form instead of leaving.
    this.tipoValidacao.set(NUMEROCOMEDICAO);
    this.otpSolicitado.set(false);
  }

  private pedirLogin() {
    // Replaces this entry in the history, so going back from the login does not land here and
    // redirect again.
    return this.router.navigateByUrl(loginPage(this.router, this.path), { replaceUrl: true });
  }

  private onSmsEnviado() {
    // A report that was not awaited here does not switch the screen.
    if (this.aguardaSms) this.otpSolicitado.set(true);
    this.aguardaSms = false;
  }

  /** Without a code there is none to type: the customer looks at the number and tries again. */
  private onSmsRecusado() {
    // Undefined means that the code was requested on opening and no screen is chosen yet, so the
    // number form takes over. Once a screen is shown, a refusal leaves it in place and only allows
    // another request.
    if (this.aguardaSms && this.otpSolicitado() === undefined) this.pedirNumero();
    this.aguardaSms = false;
  }
}
