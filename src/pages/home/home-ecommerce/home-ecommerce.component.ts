/*
 * Declares the parts of a home whose layout is the same everywhere. The data comes in through
 * inputs, some here and some inherited from HomeVitrinesBaseDirective, and the clicks go out
 * through outputs, so nothing is loaded or navigated to here. BLOCOS fixes the order of the lower
 * blocks; vitrinesDe and isDeTodos each take one of its entries and look up its group with
 * grupoDe.
 */
import { Component, input, output } from '@angular/core';
import { GrupoVitrine } from '@core/enums';
import type { CarrosselBanners, ClassificacaoMercadologica } from '@core/records/produto';
import { HeaderComponent } from '@ui/header/header.component';
import { CarouselCategoryComponent } from '@widgets/carousel/carousel-category.component';
import { CarouselComponent } from '@widgets/carousel/carousel.component';
import { AcoesProdutosDirective } from '@widgets/listing/acoes-produtos.directive';
import { HomeVitrinesBaseDirective } from '@widgets/listing/home-vitrines-base.directive';
import { CarouselVitrineComponent } from '../vitrines/carousel-vitrine.component';
import { grupoDe } from '../vitrines/grupos-vitrine';
import { LocationComponent } from './location.component';

interface Bloco {
  /** The row of the lower banners has no group. */
  grupo?: GrupoVitrine;
  /**
   * Text handed on to the group's vitrines call. MAISVENDIDOS alone sets it; the other blocks pass
   * undefined.
   */
  descricao?: string;
}

/** Below the upper banners and the departments. */
const BLOCOS: readonly Bloco[] = [
  { grupo: GrupoVitrine.OFERTASEXCLUSIVAS },
  { grupo: GrupoVitrine.DEDICADASPORPERFIL },
  { grupo: GrupoVitrine.DESTAQUES },
  { grupo: GrupoVitrine.PRODUTOSPATROCINADOS },
  { grupo: GrupoVitrine.DEDICADASSEMPERFIL },
  {},
  { grupo: GrupoVitrine.FAVORITOS },
  { grupo: GrupoVitrine.MAISVENDIDOS, descricao: 'Mais Vendidos' },
];

/** The home that every branch has: its parts and their order are fixed. */
@Component({
  selector: 'orv-home-ecommerce',
  imports: [
    AcoesProdutosDirective,
    CarouselCategoryComponent,
    CarouselComponent,
    CarouselVitrineComponent,
    HeaderComponent,
    LocationComponent,
  ],
  templateUrl: './home-ecommerce.component.html',
  styleUrl: './home-ecommerce.component.scss',
})
export class HomeEcommerceComponent extends HomeVitrinesBaseDirective {
  readonly retiradaLoja = input(true);
  readonly isLojaAutonoma = input(false);
  readonly endereco = input('');
  readonly isLoadingEndereco = input(false);
  readonly logo = input('');
  readonly fallbackImageUrl = input('');
  readonly clienteLogado = input(false);
  readonly firstCarousel = input<CarrosselBanners | null>(null);
  readonly secondCarousel = input<CarrosselBanners | null>(null);
  readonly categoriaItens = input<readonly ClassificacaoMercadologica[]>([]);

  readonly categoriaItemClick = output<ClassificacaoMercadologica>();
  readonly searchClick = output();
  readonly alterarEnderecoClick = output();

  protected readonly headerTheme = { type: 'type_2', color: { main: '', contrast: '' } };
  protected readonly blocos = BLOCOS;

  /**
   * Passes the component itself, so the group can read its products from the public inputs here
   * and in the base directive; renaming one of those can break the lookup. As a plain method it
   * runs again at each call and keeps no result.
   */
  protected vitrinesDe({ grupo, descricao }: Bloco) {
    return grupoDe(grupo).vitrines(this, { descricao });
  }

  /**
   * True for a group without the doCliente mark, so a group that leaves the mark out counts as one
   * for everybody.
   */
  protected isDeTodos({ grupo }: Bloco) {
    return !grupoDe(grupo).doCliente;
  }
}
