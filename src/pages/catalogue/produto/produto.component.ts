/*
 * Shows a product from the details it is given and reports what the customer does through outputs;
 * it loads nothing itself. The photo signals all derive from the same details: one holds the
 * chosen photo, others hold the thumbnails, the count of further photos and the slides. Cart
 * contents come in as inputs and decide the measure in which a product goes to a list.
 */
import { Component, computed, inject, input, linkedSignal, output } from '@angular/core';
import { SeletorDePeso } from '@core/enums';
import type { Avaliacao, Banner, Combo, Produto, ProdutoDetalhes } from '@core/records/produto';
import type { ProdutosNoCarrinho } from '@state/cart/carrinho-itens/produtos-no-carrinho';
import { ButtonComponent } from '@ui/button/button.component';
import { ClassificacaoComponent } from '@ui/classificacao/classificacao.component';
import { ImageComponent } from '@ui/image/image.component';
import { CarouselMiniComponent } from '@widgets/carousel/carousel-mini.component';
import { CarouselProductComponent } from '@widgets/carousel/carousel-product.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { AdicionarNaLista } from '@widgets/product-card/adicionar-na-lista';
import { CardProdutoComboComponent } from '@widgets/product-card/card-produto-combo.component';
import type { ProdutoCard, ProdutoChangedEvent } from '@widgets/product-card/produto-changed-event';
import { AvaliacoesComponent } from './avaliacoes/avaliacoes.component';
import type { EnviarAvaliacao } from './avaliacoes/avaliar-produto.component';
import { CompraProdutoComponent } from './compra-produto.component';
import { CarouselMultimediaComponent } from './fotos/carousel-multimedia.component';
import { CarouselTagsComponent } from './fotos/carousel-tags.component';
import { fotoEm } from './fotos/foto';
import { MiniaturasComponent } from './fotos/miniaturas.component';
import { TabelaNutricionalComponent } from './tabela-nutricional.component';
import { TagsProdutoComponent } from './tags-produto.component';

/** Photos beside the large one for which there is a place. */
const MINIATURAS = 6;

/** A product from all sides. */
@Component({
  selector: 'orv-produto',
  imports: [
    AvaliacoesComponent,
    ButtonComponent,
    CardProdutoComboComponent,
    CarouselMiniComponent,
    CarouselMultimediaComponent,
    CarouselProductComponent,
    CarouselTagsComponent,
    ClassificacaoComponent,
    CompraProdutoComponent,
    FalhaComponent,
    ImageComponent,
    MiniaturasComponent,
    TabelaNutricionalComponent,
    TagsProdutoComponent,
  ],
  templateUrl: './produto.component.html',
  styleUrl: './produto.component.scss',
  host: { '[class.desktop]': 'isDesktop()' },
})
export class ProdutoComponent {
  readonly produtoDetalhes = input.required<ProdutoDetalhes>();
  /** What stands below may be drawn: nothing will push it away. */
  readonly isCompleto = input(false);
  /**
   * May be undefined as well as null, so a reader has to expect both; the same holds for the
   * combo.
   */
  readonly avaliacao = input<Avaliacao | null>();
  readonly combo = input<Combo | null>();
  readonly produtosCompare = input<readonly Produto[]>([]);
  readonly produtosLeveTambem = input<readonly Produto[]>([]);
  readonly usuarioLogado = input(false);
  readonly isDesktop = input(false);
  readonly produtosNoCarrinho = input<ProdutosNoCarrinho | null>(null);
  readonly combosNoCarrinho = input<ProdutosNoCarrinho | null>(null);
  readonly aviseMeEnviados = input<Readonly<Record<number, boolean>>>({});
  /**
   * A function given as input, not an output, because the caller needs its answer and an output
   * returns none.
   */
  readonly avaliar = input.required<EnviarAvaliacao>();

  readonly voltarClick = output();
  readonly compartilharProduto = output<Produto>();
  /** The photo from which to begin. */
  readonly openZoom = output<Banner | undefined>();
  readonly addListClick = output<ProdutoCard>();
  readonly produtoChanged = output<ProdutoChangedEvent>();
  readonly aviseMeClick = output<number>();

  /**
   * The list service is optional; without it this is false and stays so for the life of the
   * component.
   */
  protected readonly hasListas = !!inject(AdicionarNaLista, { optional: true });
  /**
   * Templates reach only members of the class, so the imported function is made one.
   */
  protected readonly fotoEm = fotoEm;
  /**
   * Can be set to another photo, but falls back to the first when new details arrive, so a photo
   * of the former product does not remain. Undefined if there are no photos.
   */
  protected readonly imagem = linkedSignal<Banner | undefined>(
    () => this.produtoDetalhes().imagens[0],
  );
  protected readonly miniaturas = computed(() =>
    this.produtoDetalhes().imagens.slice(0, MINIATURAS),
  );
  /**
   * The added one counts the photo in the last thumbnail place, which gives way to the number.
   * With 6 photos the result is 0; with 7 it is 7 - 6 + 1 = 2, as five thumbnails stay plain and
   * two photos are left.
   */
  protected readonly maisFotos = computed(() => {
    const { length } = this.produtoDetalhes().imagens;
    return length > MINIATURAS ? length - MINIATURAS + 1 : 0;
  });
  /**
   * Photos come first, so a photo has the same index here as in imagens; videos follow.
   */
  protected readonly slides = computed(() => {
    const { imagens, videos } = this.produtoDetalhes();
    return [...imagens, ...videos];
  });

  /** In the measure that the customer buys it in. */
  protected adicionarListaClick() {
    // A product that is not in the cart has no entry, and the empty object then leads to the unit
    // as the measure.
    const { produto } = this.produtoDetalhes();
    const { seletor_medida_id = SeletorDePeso.UNIDADE } =
      this.produtosNoCarrinho()?.[produto.produto_id] ?? {};
    this.addListClick.emit({ ...produto, seletor_medida_id });
  }

  protected recarregar() {
    location.reload();
  }
}
