/*
 * Turns the configured elements into what this customer gets to see, and draws them bit by bit.
 * `configuracoes` is filtered into `elementos`, and `desenhados` says how many of these are drawn;
 * an observer on the marker `fim` raises that number as the page is scrolled. For showcases, the
 * table behind `grupoDe` reads product lists and loading flags from this component itself, which
 * inherits them from its base directive.
 */
import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { Router } from '@angular/router';
import { GrupoVitrine, TipoVisualizacaoOmnichannel as Tipo } from '@core/enums';
import type {
  ClassificacaoMercadologica,
  ConfiguracaoHomeOmnichannel,
} from '@core/records/produto';
import { ImagesPath } from '@core/settings/tokens';
import { ButtonComponent } from '@ui/button/button.component';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { HeaderComponent } from '@ui/header/header.component';
import { ThemeService } from '@ui/theme/theme.service';
import { CarouselCategoryComponent } from '@widgets/carousel/carousel-category.component';
import { AcoesProdutosDirective } from '@widgets/listing/acoes-produtos.directive';
import { HomeVitrinesBaseDirective } from '@widgets/listing/home-vitrines-base.directive';
import { CarouselVitrineComponent, PedidoVitrine } from '../vitrines/carousel-vitrine.component';
import { grupoDe } from '../vitrines/grupos-vitrine';
import { CarouselHomeComponent } from './carousel-home.component';
import { CashbackComponent } from './cashback.component';
import { GridHomeComponent } from './grid-home.component';
import { HomeOmnichannelSkeletonComponent } from './home-omnichannel-skeleton.component';
import { hasPrimeiraImagem } from './primeira-imagem';
import { PreenchimentoCompletoHomeComponent } from './preenchimento-completo-home.component';

/** The home as the branch has put it together, element by element. */
@Component({
  selector: 'orv-home-omnichannel',
  imports: [
    AcoesProdutosDirective,
    ButtonComponent,
    CarouselCategoryComponent,
    CarouselHomeComponent,
    CarouselVitrineComponent,
    CashbackComponent,
    EmptyComponent,
    GridHomeComponent,
    HeaderComponent,
    HomeOmnichannelSkeletonComponent,
    PreenchimentoCompletoHomeComponent,
  ],
  templateUrl: './home-omnichannel.component.html',
  styleUrls: ['./colunas.scss', './home-omnichannel.component.scss'],
})
export class HomeOmnichannelComponent extends HomeVitrinesBaseDirective {
  private readonly router = inject(Router);
  private readonly themeService = inject(ThemeService);

  /** Null when they couldn't be loaded. */
  readonly configuracoes = input<readonly ConfiguracaoHomeOmnichannel[] | null>([]);
  /** Groups of showcases that could not be read. */
  readonly falhas = input<Readonly<Partial<Record<GrupoVitrine, boolean>>>>({});
  readonly exibeCashback = input(false);
  readonly valorCashback = input(0);
  readonly atualizacaoCashback = input<Date | null>(null);
  readonly isLoadingCashback = input(false);
  readonly headerLogo = input('');
  readonly fallbackImageUrl = input('');
  readonly clienteLogado = input(false);
  /** The branch sells nothing online: there is nothing to search for. */
  readonly semEcommerce = input(false);
  readonly categoriaItens = input<readonly ClassificacaoMercadologica[]>([]);
  readonly showDepartamentos = input(false);

  readonly loadGrupoVitrine = output<PedidoVitrine>();
  readonly categoriaItemClick = output<ClassificacaoMercadologica>();
  /** After a failure. */
  readonly recarregarClick = output();

  protected readonly Tipo = Tipo;
  protected readonly imagemVazio = `${inject(ImagesPath)}shelf.svg`;
  /**
   * Null is treated like an empty list here, so a failure can only be told apart by reading
   * `configuracoes` itself. The filter reads signals: a cashback element joins the list as soon as
   * `exibeCashback` or its loading flag turns true.
   */
  protected readonly elementos = computed(() =>
    (this.configuracoes() ?? []).filter((elemento) => this.hasConteudo(elemento)),
  );
  /** Over a picture that begins at the top; with a colour of its own the header would hide it. */
  protected readonly isHeaderFlutuante = computed(() => {
    if (this.themeService.theme.component.header.color.main) return false;
    // The first element that passed the filter counts, not the first configured: a cashback
    // element hidden from this customer doesn't keep the header from floating over a picture after
    // it. While loading the answer is true because the skeleton begins with such a picture.
    // Without elements it is false.
    const [primeiro] = this.elementos();
    return (
      this.isLoading() ||
      (!this.showDepartamentos() && primeiro?.tipo_visualizacao.id === Tipo.PREENCHIMENTO_COMPLETO)
    );
  });

  /** How many elements are drawn: those further down follow when the customer comes near. */
  protected readonly desenhados = signal(2);
  private readonly fim = viewChild<ElementRef<HTMLElement>>('fim');
  /**
   * Called in a field initializer, where injection is possible, so that its listeners are in place
   * before the template creates the first picture.
   */
  private readonly hasPrimeiraImagem = hasPrimeiraImagem();

  constructor() {
    super();
    // Runs again when the marker, the count or the elements change. A new observer reports at once
    // whether its target is in view, so replacing it after each step lets the count climb on while
    // the marker stays visible; a single observer would keep silent until the marker had left and
    // come back. With 5 elements the count goes 2, 3, 4, 5, and then no observer is made.
    afterRenderEffect((onCleanup) => {
      const fim = this.fim()?.nativeElement;
      if (!fim || this.desenhados() >= this.elementos().length) return;
      // Until the first picture has arrived, the marker itself must be in view. After that the
      // area reaches one more height of the scrolling `main` downwards, so that elements are drawn
      // before the customer gets there.
      const observer = new IntersectionObserver(
        ([{ isIntersecting }]) => isIntersecting && this.desenhados.update((n) => n + 1),
        {
          root: fim.closest('main'),
          rootMargin: this.hasPrimeiraImagem() ? '0px 0px 100%' : '0px',
        },
      );
      observer.observe(fim);
      // Runs before the next pass and when the component is destroyed, so that an old observer
      // can't raise the count a second time.
      onCleanup(() => observer.disconnect());
    });
  }

  protected vitrinesDe(elemento: ConfiguracaoHomeOmnichannel) {
    return grupoDe(elemento.grupo_vitrine).vitrines(this, elemento);
  }

  protected isLoadingGrupo({ grupo_vitrine }: ConfiguracaoHomeOmnichannel) {
    return grupoDe(grupo_vitrine).isLoading(this);
  }

  protected goToBusca() {
    void this.router.navigateByUrl('/busca');
  }

  protected goToExtratoCashback() {
    void this.router.navigateByUrl(this.isDesktop() ? '/minha-conta/cashback' : '/cashback');
  }

  private hasConteudo(elemento: ConfiguracaoHomeOmnichannel) {
    const { tipo_visualizacao, grupo_vitrine, banners, link, descricao } = elemento;
    // Judges by the configuration, not by the products: a showcase without any still passes, and
    // the carousel deals with it. Cashback counts while loading, so that it keeps its place. Other
    // elements need a banner, or a link together with a description; a link alone isn't enough.
    switch (tipo_visualizacao.id) {
      case Tipo.CASHBACK:
        return this.exibeCashback() || this.isLoadingCashback();
      case Tipo.VITRINE:
        return this.clienteLogado() || !grupoDe(grupo_vitrine).doCliente;
      default:
        return !!banners.length || !!(link && descricao);
    }
  }
}
