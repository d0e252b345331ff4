/*
 * Keeps two positions over one list of photos: the index of the photo shown and the page of the
 * list in view. Both are linked signals, so they can be set by hand but are computed anew when
 * what they depend on changes: new photos or another starting photo reset the index, and a new
 * index brings its page into view. The slice for a page and the list of pages follow from these.
 */
import { Component, computed, inject, input, linkedSignal, output, signal } from '@angular/core';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { Banner, Produto } from '@core/records/produto';
import type { ProdutosNoCarrinho } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import type { AviseMeEnviados } from '@state/catalogue/produto/produtos-indisponiveis.store';
import { ButtonIconRoundedComponent } from '@ui/button/button-icon-rounded.component';
import { ImageComponent } from '@ui/image/image.component';
import type { ProdutoChangedEvent } from '@widgets/product-card/produto-changed-event';
import { CompraProdutoComponent } from '../produto/compra-produto.component';
import { fotoEm } from '../produto/fotos/foto';
import { MiniaturasComponent } from '../produto/fotos/miniaturas.component';

/** The photos of a product in a wide window or on a tablet, with the way to buy it beside them. */
@Component({
  selector: 'orv-produto-zoom-desktop',
  imports: [
    ButtonIconRoundedComponent,
    CompraProdutoComponent,
    ImageComponent,
    MiniaturasComponent,
  ],
  templateUrl: './produto-zoom-desktop.component.html',
  styleUrl: './produto-zoom-desktop.component.scss',
  host: { '[class.tablet]': 'isTablet()' },
})
export class ProdutoZoomDesktopComponent {
  private readonly layoutUtils = inject(LayoutUtilsService);

  readonly produtoDetalhes = input.required<Produto>();
  /**
   * indice, primeira and the slices all count through this one list.
   */
  readonly imagens = input<readonly Banner[]>([]);
  /** From which to begin. */
  readonly imagemSelecionada = input<Banner>();
  readonly isTablet = input(false);
  readonly produtosNoCarrinho = input<ProdutosNoCarrinho | null>(null);
  readonly aviseMeEnviados = input<AviseMeEnviados>({});

  readonly changed = output<ProdutoChangedEvent>();
  readonly aviseMeClick = output<number>();

  protected readonly fotoEm = fotoEm;
  /**
   * Photos are matched by src, so a different object for the same picture is found too, and the
   * first one wins among duplicates. findIndex gives -1 when there is no match, which Math.max
   * turns into the first photo.
   */
  protected readonly indice = linkedSignal(() =>
    Math.max(
      0,
      this.imagens().findIndex(({ src }) => src === this.imagemSelecionada()?.src),
    ),
  );
  /**
   * Undefined when the list is empty, since the index is still 0 then.
   */
  protected readonly imagem = computed<Banner | undefined>(() => this.imagens()[this.indice()]);
  protected readonly imagemAmpliada = signal(false);

  /**
   * Asks the layout service, not the input isTablet, which sets the host class and which the
   * container fills from isTabletPortrait. A tablet held sideways therefore still gets 6.
   */
  private readonly imagensPorPagina = computed(() => (this.layoutUtils.isTablet() ? 6 : 12));
  /**
   * With 14 photos at 12 to a page, 14 / 12 is rounded up to 2 and the result is [0, 1]; without
   * photos it is empty.
   */
  protected readonly paginas = computed(() =>
    Array.from({ length: Math.ceil(this.imagens().length / this.imagensPorPagina()) }, (_, i) => i),
  );
  /** The page that holds the photo, until the customer turns it. */
  protected readonly paginaAtual = linkedSignal(() =>
    Math.floor(this.indice() / this.imagensPorPagina()),
  );
  /**
   * Position of the page's first photo in the whole list: page 1 at 12 to a page starts at 12, and
   * of 14 photos the slice then holds the last two. A place within the page needs this added
   * before it goes to mostrar.
   */
  protected readonly primeira = computed(() => this.paginaAtual() * this.imagensPorPagina());
  protected readonly imagensPaginadas = computed(() =>
    this.imagens().slice(this.primeira(), this.primeira() + this.imagensPorPagina()),
  );

  protected mostrar(indice: number) {
    // The enlargement belonged to the previous photo; the next one starts at its normal size.
    this.imagemAmpliada.set(false);
    this.indice.set(indice);
  }

  protected toggleImagemAmpliada() {
    this.imagemAmpliada.update((ampliada) => !ampliada);
  }
}
