/*
 * Leads a visitor through the five steps of the sign-up and keeps what has to last between them:
 * the step shown, the request that grows with each form, and the course of the last code. The
 * confirm methods merge the data of their step into the request. The first two move on by
 * themselves, but confirmSenha merely sends the sign-up: the new customer then arrives through the
 * store, and seguirCliente decides whether a code is needed or all is done. A customer found on
 * loading the page takes the same way, and the back end is asked how far the code has come.
 */
import { Component, computed, DestroyRef, ElementRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { TipoDispositivo } from '@core/enums';
import { PageView } from '@core/navigation/page-view';
import { StepBackService } from '@core/navigation/step-back.service';
import { takePlace } from '@core/navigation/take-place';
import type {
  AddClienteRequest,
  Cliente,
  NovoEndereco,
  SolicitacaoPin,
} from '@core/records/cliente';
import { IsApp } from '@core/settings/tokens';
import { ESTADO_OPTIONS } from '@core/text/form-options';
import { ClienteApiService } from '@services/store/cliente-api.service';
import { ClienteTokenService } from '@services/store/cliente-token.service';
import { AplicativoFacade } from '@state/context/aplicativo/aplicativo.facade';
import { CacheUtilsService } from '@state/context/aplicativo/cache-utils.service';
import { CepFacade } from '@state/context/cep/cep.facade';
import { ClienteFacade } from '@state/context/cliente/cliente.facade';
import { CodigoCompartilhamentoService } from '@state/context/cliente/codigo-compartilhamento.service';
import { FilialFacade } from '@state/context/filial/filial.facade';
import { ParametrosFacade } from '@state/context/parametros/parametros.facade';
import { TelevendasFacade } from '@state/context/televendas/televendas.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { combineLatest, filter, finalize, map, switchMap, take } from 'rxjs';
import { CartaoAcessoComponent } from '../cartao.component';
import type { ClienteValidacao } from '../validar-celular/validar-celular.component';
import { CadastroViewComponent } from './cadastro-view.component';
import { ParceirosFidelidadeService } from './parceiros-fidelidade.service';
import { TextosLegaisService } from './textos-legais.service';

/**
 * Positions, counted from one, in the list of steps of CadastroViewComponent, which compares with
 * the same numbers as plain figures. A step put in between has to be changed in both places.
 */
const SENHA = 3;
const CODIGO = 4;
const CONCLUIDO = 5;

/** Makes a customer of a visitor. */
@Component({
  selector: 'orv-cadastro-container',
  imports: [CadastroViewComponent, CartaoAcessoComponent, FalhaComponent, ScreenTitleComponent],
  providers: [PageView],
  templateUrl: './cadastro-container.component.html',
  styles: `
    :host {
      display: flex;
      flex-direction: column;
    }
    orv-cadastro-view {
      flex: 1 0 auto;
    }
  `,
  host: { class: 'orv-page-content', role: 'main' },
})
export class CadastroContainerComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /**
   * For the subscriptions begun outside the constructor, where takeUntilDestroyed cannot find it
   * by itself.
   */
  private readonly destroyRef = inject(DestroyRef);
  private readonly router = inject(Router);
  private readonly isApp = inject(IsApp);
  /** Where the visitor was going. */
  private readonly redirectTo = inject(ActivatedRoute).snapshot.queryParamMap.get('redirectTo');
  private readonly pageView = inject(PageView);
  private readonly clienteApi = inject(ClienteApiService);
  private readonly clienteToken = inject(ClienteTokenService);
  private readonly codigoCompartilhamento = inject(CodigoCompartilhamentoService);
  private readonly parceirosFidelidade = inject(ParceirosFidelidadeService);
  private readonly dialogService = inject(DialogService);
  private readonly parametrosFacade = inject(ParametrosFacade);
  private readonly filialFacade = inject(FilialFacade);
  protected readonly clienteFacade = inject(ClienteFacade);
  protected readonly cepFacade = inject(CepFacade);
  protected readonly stepBack = inject(StepBackService);
  protected readonly textosLegais = inject(TextosLegaisService);

  /** None until it is known whether a visitor has come. */
  protected readonly step = signal(0);
  protected readonly filial = toSignal(this.filialFacade.filial$);
  protected readonly pinAtivo = toSignal(this.parametrosFacade.pinAtivo$);
  protected readonly emRevisao = toSignal(inject(AplicativoFacade).emRevisao$);
  protected readonly isTelevendas = inject(TelevendasFacade).isTelevendas;
  protected readonly cep = toSignal(this.cepFacade.getData$);
  protected readonly cepFalhou = toSignal(this.cepFacade.error$.pipe(map(Boolean)), {
    initialValue: false,
  });
  protected readonly failure = toSignal(this.clienteFacade.error$);
  /**
   * Holds the number the code is sent to. seguirCliente sets it before a code is asked for, since
   * enviarSms reads it from here.
   */
  protected readonly clienteValidacao = signal<ClienteValidacao | undefined>(undefined);
  /** Course of the last code. */
  private readonly solicitacao = signal<SolicitacaoPin | undefined>(undefined);
  /**
   * This time and the next both come from the back end's answer, so the time left can be worked
   * out without the clock of the device. Both are undefined while no request is known.
   */
  protected readonly tempoMaximo = computed(() => toDate(this.solicitacao()?.expire_at));
  protected readonly tempoInicial = computed(() => toDate(this.solicitacao()?.current_time));

  private readonly clienteLoading = toSignal(this.clienteFacade.loading$);
  private readonly cepLoading = toSignal(this.cepFacade.loading$);
  private readonly validando = signal(false);
  /**
   * One of the three is enough. Before the facades have given a value theirs are undefined, which
   * counts as not loading.
   */
  protected readonly loading = computed(
    () => !!this.clienteLoading() || !!this.cepLoading() || this.validando(),
  );

  /** There is an account, and nothing is known of it: the sign-up must not be sent again. */
  protected readonly naoReconhecido = toSignal(
    combineLatest([this.clienteFacade.cliente$, this.clienteFacade.error$]).pipe(
      map(([cliente, error]) => !cliente && !!error && !!this.clienteToken.getToken()),
    ),
  );

  /** Grows from step to step. */
  private addClienteRequest: AddClienteRequest = {
    tipo_dispositivo: this.isApp ? TipoDispositivo.APLICATIVO : TipoDispositivo.SITE,
  };

  constructor() {
    this.pageView.onEnter(() => this.textosLegais.buscar());
    // Nothing is decided before both are known, as the setting determines whether there is a step
    // for the code. Later values of either come through here too, so seguirCliente has to bear
    // being called again.
    combineLatest([this.clienteFacade.carregado$, this.parametrosFacade.pinAtivo$])
      .pipe(this.pageView.whenInView(), takeUntilDestroyed())
      .subscribe(([cliente, pinAtivo]) => this.seguirCliente(cliente, pinAtivo));
    // The answer to enviarSms comes back this way and brings the times of the new code.
    this.clienteFacade.solicitacaoSMSEfetuada$
      .pipe(takeUntilDestroyed())
      .subscribe((solicitacao) => this.solicitacao.set(solicitacao));
    this.clienteFacade.validarOTPSuccess$
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.updateStepAndScrollTop(CONCLUIDO));
    // Has to be called from the constructor: its takeUntilDestroyed is given no DestroyRef and
    // needs the injection context.
    this.verificaBloqueiaNovosCadastros();
    void inject(CacheUtilsService).checkAplicativoFilialCache();
  }

  protected confirmEndereco(endereco: NovoEndereco) {
    // The form gives the state's sigla, and the request also gets the text that belongs to it. A
    // sigla that is not among the options leaves uf undefined.
    const uf = ESTADO_OPTIONS.find(({ value }) => value === endereco.sigla)?.text;
    this.juntar({ endereco: { ...endereco, uf } });
    this.updateStepAndScrollTop(2);
  }

  protected confirmDadosPessoais(dados: AddClienteRequest) {
    // A second press while a request is on its way is dropped, so the data are not sent for
    // checking twice.
    if (this.loading()) return;
    this.juntar({ ...dados, aplicativo_em_revisao: this.emRevisao() });
    // Raised before the call so that loading() is true at once. finalize lowers it after success,
    // after failure, and when the page is destroyed meanwhile.
    this.validando.set(true);
    this.clienteFacade
      .validarCliente(this.addClienteRequest)
      .pipe(
        finalize(() => this.validando.set(false)),
        takeUntilDestroyed(this.destroyRef),
      )
      // The back end's reason has been told: the customer corrects the data and tries again.
      .subscribe({ next: () => this.updateStepAndScrollTop(3), error: () => undefined });
  }

  /**
   * The partners' questions come before the sign-up is sent. If one is dismissed, nothing is
   * merged or sent and the step stays, so the customer can press again. No step is set at the end
   * either: success comes as a new customer in seguirCliente, failure through the facade's error$.
   */
  protected async confirmSenha(senha: AddClienteRequest) {
    const userExport = await this.parceirosFidelidade.generateUserExports();
    // Loading is looked at after the questions, because another request may have begun while they
    // were open. An empty object of answers is truthy and lets the sign-up go on.
    if (!userExport || this.loading()) return;
    // The request carries both values under a second name as well; the form's own names stay in it
    // through the spread.
    const { password_new: password, recaptcha: captchaToken } = senha;
    this.juntar({ ...senha, userExport, password, captchaToken });
    this.clienteFacade.addCliente(this.addClienteRequest);
  }

  protected goBackStep() {
    this.updateStepAndScrollTop(this.step() - 1);
  }

  protected enviarSms() {
    this.clienteFacade.solicitarEnvioSMS(this.clienteValidacao()?.telefone_celular ?? '');
  }

  /** Nobody comes back to a sign-up that is over. It may have been a step aside. */
  protected goToEntregaRetirada() {
    // A code for a shared list is used on the site alone and goes before redirectTo. It is cleared
    // as soon as it is read, so it leads there just once.
    const codigo = this.isApp ? '' : this.codigoCompartilhamento.getCodigo();
    if (codigo) this.codigoCompartilhamento.clearCodigo();
    const destino = codigo ? `/compartilhar-lista/${codigo}` : this.redirectTo;
    // In the app the choice between delivery and pickup comes first and is told where to go on:
    // without a destination the address is /entrega-retirada?redirectTo=home. On the site the same
    // case gives /loja.
    const page = this.isApp
      ? this.router.createUrlTree(['/entrega-retirada'], {
          queryParams: { redirectTo: destino ?? 'home' },
        })
      : (destino ?? '/loja');
    // A UrlTree becomes its address here; a text stays as it is.
    void takePlace(this.router, String(page));
  }

  /** A new account gets its code once; a later change of its record changes nothing here. */
  private seguirCliente(cliente: Cliente | null, pinAtivo: boolean) {
    // The step is read once, so the branches below judge by where the visitor was when the news
    // came.
    const [step, celular] = [this.step(), cliente?.telefone_celular];
    if (!cliente) {
      // Without a customer, 0 becomes 1, and 4 or 5 start over, as they make no sense without an
      // account. Steps 1 to 3 stay untouched: the visitor may be in the middle of typing.
      if (!step || step >= CODIGO) this.updateStepAndScrollTop(1);
    } else if (step < CODIGO) {
      this.clienteValidacao.set({ telefone_celular: celular ?? '' });
      // Without the check, or without a number to send to, the sign-up is over. Otherwise the step
      // tells the two cases apart: at 3 the account has just been made and gets its first code,
      // while at 0 the page was loaded with a customer already there, who may have a code in hand.
      if (!pinAtivo || !celular) this.updateStepAndScrollTop(CONCLUIDO);
      else if (step === SENHA) this.pedirCodigo();
      else this.retomar();
    }
  }

  /**
   * The order counts. The old times go first, so that the step does not open on a code that has
   * run out, and the step is set before sending, so that further news of the customer finds it at
   * CODIGO and does not ask for another code.
   */
  private pedirCodigo() {
    this.solicitacao.set(undefined);
    this.updateStepAndScrollTop(CODIGO);
    this.enviarSms();
  }

  /** Browsers load a page anew when the customer comes back from reading the code. */
  private retomar() {
    this.filialFacade.filial$
      .pipe(
        take(1),
        switchMap(({ id }) => this.clienteApi.consultaSolicitacaoSMS(id)),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe({
        next: (solicitacao) => {
          this.solicitacao.set(solicitacao);
          // A number already confirmed ends the sign-up, a code that has run out is replaced, and
          // one still good is waited for with its own times. The times are compared as texts,
          // which gives their order in time as long as both have the same sortable form; equal
          // times count as run out.
          if (solicitacao.telefone_celular_validado) this.updateStepAndScrollTop(CONCLUIDO);
          else if (solicitacao.expire_at <= solicitacao.current_time) this.pedirCodigo();
          else this.updateStepAndScrollTop(CODIGO);
        },
        // Without an answer the step for the code opens all the same, with no times, and no new
        // message is sent on its own.
        error: () => this.updateStepAndScrollTop(CODIGO),
      });
  }

  private verificaBloqueiaNovosCadastros() {
    // Both have to hold: the branch blocks new customers, and the CEP is one that is served. Until
    // then the visitor can go on with the sign-up.
    combineLatest([this.filialFacade.filial$, this.cepFacade.cepAtendido$])
      .pipe(
        filter(([filial, atendido]) => filial.bloquear_novos_cadastros_clientes && !!atendido),
        this.pageView.whenInView(),
        takeUntilDestroyed(),
      )
      .subscribe(async () => {
        // Awaited so that the visitor can read the reason before the page changes. The answer
        // itself is not looked at.
        await this.dialogService.perguntar({
          title: 'Cadastro Indisponível',
          subTitle:
            'No momento, não estamos realizando novos cadastros. Por favor tente posteriormente.',
          buttonConfirmText: 'Ok',
          showCloseButton: false,
          disabled: true,
        });
        await this.router.navigateByUrl('/');
      });
  }

  /**
   * Later data win over earlier data of the same name, so a step gone through again replaces its
   * old values. A new object is made, and a request already handed to the facade does not change
   * afterwards.
   */
  private juntar(dados: AddClienteRequest) {
    this.addClienteRequest = { ...this.addClienteRequest, ...dados };
  }

  /**
   * The host element is scrolled, not the window. Without this a new step would open as far down
   * as the last one was left.
   */
  private updateStepAndScrollTop(step: number) {
    this.step.set(step);
    this.host.scrollTo({ top: 0, behavior: 'smooth' });
  }
}

/**
 * No text gives no date, rather than an invalid one.
 */
const toDate = (text?: string) => (text ? new Date(text) : undefined);
