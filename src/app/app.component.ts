/*
 * Holds the outlet in which the screens open and starts the work that outlasts a single screen.
 * The constructor does it in one pass: it begins the first navigation, listens to the router, asks
 * the facades for their first data and subscribes to the state's requests for modals. The code for
 * the phone, for a change of centre and for the modals sits behind dynamic imports, so callers
 * await the service before they use it. The notice about missing context stands next to the outlet
 * and does not replace it.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router, RouterOutlet } from '@angular/router';
import { keepPlace } from '@core/dom/place';
import { Plataforma } from '@core/enums';
import { IsApp } from '@core/settings/tokens';
import { NavController } from '@ionic/angular/common';
import { PhonePlugins } from '@services/phone/phone-plugins';
import { lateService } from '@services/program/late-code.service';
import { ClassificacaoMercadologicaFacade } from '@state/catalogue/classificacao-mercadologica/classificacao-mercadologica.facade';
import { CdFacade } from '@state/context/centro-distribuicao/cd.facade';
import { EntregaRetiradaUtilsService } from '@state/context/centro-distribuicao/entrega-retirada-utils.service';
import { AuthService } from '@state/context/cliente/auth.service';
import { TermosUsoModalService } from '@state/context/termos-uso/termos-uso-modal.service';
import { filter, take } from 'rxjs';
import { ContextoAusenteComponent } from './startup/contexto-ausente.component';
import { faltaContexto } from './startup/falta-contexto';
import { openSomething } from './startup/first-navigation';

/** The root of all screens, there before the first of them opens. */
@Component({
  selector: 'orv-root',
  imports: [ContextoAusenteComponent, RouterOutlet],
  template: `
    <router-outlet />
    @defer (when faltaContexto()) {
      @if (faltaContexto()) {
        <orv-contexto-ausente />
      }
    }
  `,
})
export class AppComponent {
  private readonly router = inject(Router);
  private readonly navController = inject(NavController);
  private readonly phoneStartupService = lateService(() =>
    import('./startup/phone-startup.service').then((m) => m.PhoneStartupService),
  );

  private readonly migrarCdService = lateService(() =>
    import('@state/delivery/tipo-entrega/migrar-cd.service').then((m) => m.MigrarCdService),
  );

  private readonly siteModals = lateService(() =>
    import('./modals/site-modals.service').then((m) => m.SiteModalsService),
  );

  protected readonly faltaContexto = toSignal(faltaContexto());

  constructor() {
    keepPlace();
    openSomething(this.router);
    this.rebuildStackAtHome();
    // Injected only so that the service exists from the start; nothing here keeps or calls it.
    inject(AuthService);
    inject(ClassificacaoMercadologicaFacade).loadArvore();
    if (inject(PhonePlugins).platform !== Plataforma.WEB) void this.startPhone();
    inject(CdFacade).getCentroDistribuicaoRetirada();
    this.followStoreLinks();
    // This has to be called from the constructor, as do the methods above that use `inject`:
    // outside an injection context it throws.
    this.answerQuestions();
  }

  /** The branch's home is the bottom of the page stack. */
  private rebuildStackAtHome() {
    this.router.events
      .pipe(filter((event) => event instanceof NavigationEnd))
      .subscribe(({ url }) => {
        // `/loja?cd=3` splits into an empty text, `loja` and `cd=3`, and the second part decides.
        // So `/loja/x` counts as well, while `/lojas` does not. The address compared is the one
        // asked for, before redirects.
        if (url.split(/[/?#]/)[1] === 'loja') this.navController.setDirection('root', true);
      });
  }

  /** Few links name a centre: what follows them is fetched with the first. */
  private followStoreLinks() {
    // `take(1)` ends this subscription with the first finished navigation that matches, so the
    // service is fetched and called once from here.
    this.router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd),
        filter(({ urlAfterRedirects }) => urlAfterRedirects.includes('?cd=')),
        take(1),
      )
      .subscribe(async () => (await this.migrarCdService()).selecionarCdViaParametro());
  }

  /** What the state asks of the storefront's customer. */
  private answerQuestions() {
    inject(TermosUsoModalService).openModalTermosUso$.subscribe(async () =>
      (await this.siteModals()).aprovarTermosUso(),
    );
    // The terms of use are answered in the app and in the storefront alike; the two questions
    // below get their subscribers in the storefront alone.
    if (inject(IsApp)) return;
    const { openModalEntregaRetirada$, openModalSolicitarCep$ } = inject(
      EntregaRetiradaUtilsService,
    );
    openModalEntregaRetirada$.subscribe(async () => (await this.siteModals()).escolherEntrega());
    // This stream also carries values that ask for nothing: only a truthy one opens the modal.
    openModalSolicitarCep$
      .pipe(filter(Boolean))
      .subscribe(async () => (await this.siteModals()).informarCep());
  }

  private async startPhone() {
    (await this.phoneStartupService()).start();
  }
}
