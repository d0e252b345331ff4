import { Component, computed, inject, input, output } from '@angular/core';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Produto } from '@core/records/produto';
import { CampanhaPatrocinadoService } from '@services/store/campanha-patrocinado.service';
import type { ProdutosNoCarrinho } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import { CarouselCardComponent } from '@ui/carousel/carousel-card.component';
import { aosPoucos } from '../listing/aos-poucos';
import { CardProdutoSkeletonComponent } from '../product-card/card-produto-skeleton.component';
import { CardProdutoComponent } from '../product-card/card-produto.component';
import { linhaNoCarrinho } from '../product-card/linha-no-carrinho';
import type { ProdutoCard, ProdutoChangedEvent } from '../product-card/produto-changed-event';
import { CarouselHeaderComponent } from './carousel-header.component';

/** So many tiles at most are in view at first, on a phone and in a wide window. */
const IN_VIEW = { strip: 3, row: 7 };

/**
 * A showcase: a title over a row of products. A phone gets the first few and a way to the rest, a
 * wide window all of them.
 */
@Component({
  selector: 'orv-carousel-product',
  imports: [
    CardProdutoComponent,
    CardProdutoSkeletonComponent,
    CarouselCardComponent,
    CarouselHeaderComponent,
  ],
  templateUrl: './carousel-product.component.html',
  styleUrl: './carousel-product.component.scss',
  host: {
    role: 'group',
    '[attr.aria-label]': 'title() || null',
    '[class.strip]': 'isStrip()',
    '[class.alone]': 'isAlone()',
  },
})
export class CarouselProductComponent {
  private readonly layoutUtils = inject(LayoutUtilsService);
  protected readonly campanhaPatrocinado = inject(CampanhaPatrocinadoService);

  readonly produtos = input<readonly Produto[]>([]);
  readonly title = input('');
  /** How many products a phone shows. */
  readonly qtdLimit = input(10);
  readonly showAll = input(false);
  /** On the tile that ends a phone's row; without it there is none. */
  readonly showMoreBtnLabel = input('');
  readonly showAddListButton = input(true);
  /** By product id: the customer has asked to be told when it is back. */
  readonly aviseMeEnviados = input<Readonly<Record<number, boolean>>>({});
  readonly produtosNoCarrinho = input<ProdutosNoCarrinho | null>(null);
  readonly defaultImageUrl = input<string>();
  readonly isLoading = input(false);
  /** Unless given, as the window is. */
  readonly isMobile = input<boolean>();
  readonly showDivider = input(false);
  /** It stands on the configurable home, whose titles are larger. */
  readonly isHomeOmni = input(false);
  /** The branch has sponsored products. */
  readonly adsValue = input(false);

  readonly showMoreClick = output<Event>();
  readonly addListClick = output<ProdutoCard>();
  readonly produtoChanged = output<ProdutoChangedEvent>();
  readonly aviseMeClick = output<number>();

  protected readonly isStrip = computed(() => this.isMobile() ?? this.layoutUtils.isMobile());
  protected readonly isSingle = computed(() => this.produtos().length === 1);
  /** A single product has the row to itself. */
  protected readonly isAlone = computed(() => this.isStrip() && this.isSingle());
  private readonly desenhados = aosPoucos(
    computed(() => Math.min(this.produtos().length, this.isStrip() ? this.qtdLimit() : Infinity)),
    2,
    () => (this.isStrip() ? IN_VIEW.strip : IN_VIEW.row),
  );
  protected readonly shown = computed(() => this.produtos().slice(0, this.desenhados()));
  protected readonly further = computed(() =>
    Math.max(0, this.produtos().length - this.qtdLimit()),
  );

  protected noCarrinho({ produto_id }: Produto) {
    return linhaNoCarrinho(this.produtosNoCarrinho(), produto_id);
  }
}
