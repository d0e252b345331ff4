/*
 * Draws the collections and their banners from inputs, on top of what the base directive for
 * product lists supplies. It also provides itself under that base class, so whatever injects
 * ListaProdutosBaseDirective inside it, or on its host element, gets this very instance. Opening a
 * collection only emits its address; the parent does the navigating.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import type { CarrosselBanners, Colecao } from '@core/records/produto';
import { ImagesPath } from '@core/settings/tokens';
import { path } from '@services/clients/path';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { CarouselProductComponent } from '@widgets/carousel/carousel-product.component';
import { CarouselComponent } from '@widgets/carousel/carousel.component';
import { aosPoucos } from '@widgets/listing/aos-poucos';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { ListaProdutosBaseDirective } from '@widgets/listing/lista-produtos-base.directive';
import { CabecaPaginaComponent } from '@widgets/page-head/cabeca-pagina.component';

/** Every collection of the branch: a row of products each. */
@Component({
  selector: 'orv-colecoes',
  imports: [
    CabecaPaginaComponent,
    CarouselComponent,
    CarouselProductComponent,
    EmptyComponent,
    FalhaComponent,
    ScreenTitleComponent,
  ],
  templateUrl: './colecoes.component.html',
  styleUrl: './colecoes.component.scss',
  providers: [{ provide: ListaProdutosBaseDirective, useExisting: ColecoesComponent }],
})
export class ColecoesComponent extends ListaProdutosBaseDirective {
  readonly carousel = input<CarrosselBanners | null>(null);
  readonly colecoes = input<readonly Colecao[]>([]);
  readonly falhou = input(false);
  readonly isMobile = input(false);

  /** What follows "/colecoes/" in the address of a collection. */
  readonly showMoreClick = output<string>();
  readonly repetirClick = output();

  /** Row after row, so that the first can be used at once. */
  protected readonly desenhadas = aosPoucos(
    computed(() => this.colecoes().length),
    1,
  );
  /**
   * Nothing is put between the injected prefix and the file name, so the prefix has to bring its
   * own closing slash.
   */
  protected readonly imagemVazio = `${inject(ImagesPath)}shelf.svg`;

  /**
   * Of the collection only the id and slug are used: 7 and "verao" become "7/verao".
   */
  protected abrir({ id, slug }: Colecao) {
    this.showMoreClick.emit(path`${id}/${slug}`);
  }
}
