/*
 * Shows the freight simulator page: the branch's institutional text and banners above a postcode
 * search. The page text comes from InstitucionalFacade and is picked by slug, while the search
 * runs through FretesStore, which is provided here and so lives as long as this component. A
 * confirmed postcode clears the filter and goes to the store, whose data, loading and error
 * streams come back as signals for the template. The filter is applied here, on the results
 * already loaded, without a new request. Errors part ways: those that semResposta recognises are
 * shown by the child, the others open a dialog.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Failure, semResposta } from '@core/failures/failure';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { PageView } from '@core/navigation/page-view';
import { bannersDaPagina } from '@state/catalogue/banner/banners-da-pagina';
import { InstitucionalFacade } from '@state/context/institucional/institucional.facade';
import { DialogService } from '@ui/dialog/dialog.service';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';
import { filter } from 'rxjs';
import { InstitucionalComponent } from '../institucional.component';
import { FretesStore } from './fretes.store';
import { FiltroFrete, SimularFreteComponent } from './simular-frete.component';

/**
 * Picks the page out of paginas and is also what the banners are requested by, so both must be
 * filed under this slug.
 */
const SLUG = 'simulador-de-frete';

/** Some branches still have the simulation of former times in their text. */
const SIMULACAO_ANTIGA = '/taxas/consultar_frete';

/**
 * Neither flag set means no narrowing, so this shows every result.
 */
const SEM_FILTRO: FiltroFrete = { entrega: false, retirada: false };

/** Tells for a postcode how the branch delivers there, and what it takes for it. */
@Component({
  selector: 'orv-simular-frete-container',
  imports: [
    BaseSkeletonComponent,
    InstitucionalComponent,
    ScreenTitleComponent,
    SimularFreteComponent,
  ],
  template: `
    <header>
      <orv-screen-title
        leftIcon="icon-arrow_back"
        leftIconColor="secondary"
        [title]="pagina()?.titulo || 'Simulador de Frete'"
      />
    </header>
    <main class="orv-page-content">
      <orv-institucional
        [pagina]="texto()"
        [carousel]="carousel()"
        [isMobile]="layoutUtils.isMobile()"
      />
      @if (!pagina() && isLoadingPaginas()) {
        <orv-base-skeleton width="60%" height="1.4rem" />
      }
      <orv-simular-frete
        [tiposEntregas]="tiposEntregas()"
        [hasFilters]="hasFilters()"
        [isLoading]="!!isLoading()"
        [semResposta]="semResposta()"
        [isDesktop]="layoutUtils.isDesktop()"
        [isMobile]="layoutUtils.isMobile()"
        (confirm)="getFretesPorCep($event)"
        (btnLimpar)="limparTiposEntrega()"
        (btnFiltrarTiposEntrega)="filtrarTiposEntrega($event)"
      />
    </main>
  `,
  styles: `
    orv-base-skeleton {
      padding: var(--space-4) var(--space-4) var(--space-6);
    }
  `,
  providers: [FretesStore, PageView],
})
export class SimularFreteContainerComponent {
  protected readonly layoutUtils = inject(LayoutUtilsService);
  private readonly dialogService = inject(DialogService);
  private readonly store = inject(FretesStore);
  private readonly facade = inject(InstitucionalFacade);
  /**
   * requireSync makes toSignal throw unless the stream emits on subscription. In return paginas()
   * is never undefined and can be searched at once.
   */
  private readonly paginas = toSignal(this.facade.paginas$, { requireSync: true });
  protected readonly isLoadingPaginas = toSignal(this.facade.loading$);

  protected readonly pagina = computed(() => this.paginas().find(({ slug }) => slug === SLUG));
  /**
   * A text that holds the old path is dropped whole, not trimmed. The title reads pagina()
   * directly, so it survives even when the text does not. A page not loaded yet gives undefined
   * here as well.
   */
  protected readonly texto = computed(() =>
    this.pagina()?.conteudo.includes(SIMULACAO_ANTIGA) ? undefined : this.pagina(),
  );
  protected readonly carousel = bannersDaPagina('bannersInstitucionais$', (facade) =>
    facade.getBannersInstitucionais(SLUG),
  );

  private readonly tipos = toSignal(this.store.data$, { requireSync: true });
  private readonly error = toSignal(this.store.error$);
  private readonly filtro = signal(SEM_FILTRO);
  protected readonly isLoading = toSignal(this.store.loading$);
  /**
   * The inner semResposta is the imported function, not this signal. With no error the result is
   * false, so the child starts without its failure notice.
   */
  protected readonly semResposta = computed(() => {
    const error = this.error();
    return !!error && semResposta(error as Failure);
  });
  /** Where everything is picked up there is nothing to choose. */
  protected readonly hasFilters = computed(() =>
    this.tipos().some(({ retirada_loja }) => !retirada_loja),
  );
  /**
   * Equal flags let everything through, whether both are on or both off. With only entrega on,
   * retirada is false and just the rows without retirada_loja stay; with only retirada on, just
   * those that have it. The double negation makes a missing retirada_loja count as false.
   */
  protected readonly tiposEntregas = computed(() => {
    const { entrega, retirada } = this.filtro();
    return this.tipos().filter(
      ({ retirada_loja }) => entrega === retirada || !!retirada_loja === retirada,
    );
  });

  constructor() {
    // Takes the errors that the semResposta signal leaves out, so one failure never shows both the
    // notice and the dialog. Empty values are skipped, and the subscription ends with the
    // component.
    this.store.error$
      .pipe(
        filter((error) => !!error && !semResposta(error as Failure)),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.exibeMensagemCepNaoAtendido());
  }

  /**
   * The filter goes back to everything first, so that a choice made for the last postcode does not
   * hide rows of the new one.
   */
  protected getFretesPorCep(cep: string) {
    this.filtro.set(SEM_FILTRO);
    this.store.getFretesPorCep(cep);
  }

  protected filtrarTiposEntrega(filtro: FiltroFrete) {
    this.filtro.set(filtro);
  }

  /**
   * Clearing is a search for an empty postcode, which takes the same path and so resets the filter
   * too.
   */
  protected limparTiposEntrega() {
    this.getFretesPorCep('');
  }

  /**
   * Nothing depends on the answer, so the promise is deliberately dropped with void.
   */
  private exibeMensagemCepNaoAtendido() {
    void this.dialogService.perguntar({
      title: 'Atenção',
      subTitle: `Nossos serviços ainda não estão
      disponíveis em sua região, mas adoraríamos
      recebê-lo em uma de nossas lojas físicas.`,
      disabled: true,
      showCloseButton: false,
      buttonConfirmText: 'Ok, entendi',
    });
  }
}
