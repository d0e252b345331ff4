/*
 * Shows the image, loading and list controls in figures whose captions name the state on display.
 * Two pieces of state move: `isLoading`, which the button under the skeleton paragraph flips, and
 * `items`, which the infinite list asks `loadMore` to lengthen. The other figures take fixed
 * inputs, so they look the same on each visit.
 */
import { Component, signal } from '@angular/core';
import { ButtonComponent } from '@ui/button/button.component';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { ImageComponent } from '@ui/image/image.component';
import { InfiniteScrollComponent } from '@ui/infinite-scroll/infinite-scroll.component';
import { ProgressBarComponent } from '@ui/progress-bar/progress-bar.component';
import { SelectableCardSkeletonComponent } from '@ui/selectable-card/selectable-card-skeleton.component';
import { SkeletonDirective } from '@ui/skeleton/skeleton.directive';
import { LoadingSpinnerComponent } from '@ui/spinner/loading-spinner.component';

/**
 * The first two figures share this path, so the isLoading one has a picture that could load and
 * shows the flag, not a failure. The other three ask for missing.png to provoke the error.
 */
const PICTURE = 'assets/images/default_image_lg.png';

@Component({
  selector: 'orv-images-demo',
  imports: [
    ButtonComponent,
    EmptyComponent,
    ImageComponent,
    InfiniteScrollComponent,
    LoadingSpinnerComponent,
    ProgressBarComponent,
    SelectableCardSkeletonComponent,
    SkeletonDirective,
  ],
  template: `
    <h2>Imagens</h2>
    <div class="grid pictures">
      <figure>
        <orv-image [imageUrl]="picture" alt="Cesta" />
        <figcaption>carregada</figcaption>
      </figure>
      <figure>
        <orv-image [imageUrl]="picture" [isLoading]="true" />
        <figcaption>isLoading</figcaption>
      </figure>
      <figure>
        <orv-image imageUrl="missing.png" alt="Produto" />
        <figcaption>falhou: a imagem padrão</figcaption>
      </figure>
      <figure>
        <orv-image
          imageUrl="missing.png"
          fallbackImageUrl="assets/images/invitation.svg"
          alt="Logo"
        />
        <figcaption>falhou: fallbackImageUrl</figcaption>
      </figure>
      <figure>
        <orv-image imageUrl="missing.png" [hiddenOnError]="true" />
        <figcaption>falhou: hiddenOnError</figcaption>
      </figure>
    </div>

    <h2>Enquanto carrega</h2>
    <div class="grid">
      <figure>
        <p *orvSkeleton="isLoading(); width: '80%'; repeat: 3">
          Arroz, feijão, café e tudo o que falta em casa.
        </p>
        <orv-button size="small" type="outline" (btnClick)="isLoading.set(!isLoading())">
          Carregar
        </orv-button>
        <figcaption>orvSkeleton</figcaption>
      </figure>
      <figure>
        <orv-selectable-card-skeleton [quantity]="1" />
        <figcaption>orv-selectable-card-skeleton</figcaption>
      </figure>
      <figure>
        <orv-loading-spinner />
        <figcaption>orv-loading-spinner</figcaption>
      </figure>
      <figure>
        <orv-progress-bar [value]="0.25" />
        <orv-progress-bar class="is-checked" [value]="0.5" />
        <orv-progress-bar class="is-disabled" [value]="0.75" />
        <figcaption>orv-progress-bar: is-checked, is-disabled</figcaption>
      </figure>
    </div>

    <h2>Listas</h2>
    <div class="grid">
      <figure>
        <orv-empty />
        <figcaption>orv-empty</figcaption>
      </figure>
      <figure>
        <orv-empty
          title="Nada por aqui"
          text="Seu carrinho está vazio."
          subtitle="Navegue pelas ofertas e adicione produtos."
        />
        <figcaption>com título e subtítulo</figcaption>
      </figure>
      <figure>
        <orv-infinite-scroll class="list" scrollListener="element" (loadMore)="loadMore()">
          @for (item of items(); track item) {
            <p>Produto {{ item }}</p>
          }
        </orv-infinite-scroll>
        <figcaption>orv-infinite-scroll, até 60</figcaption>
      </figure>
    </div>
  `,
  styleUrl: './samples.scss',
  styles: `
    .pictures {
      grid-template-columns: repeat(auto-fill, minmax(9rem, 1fr));
    }
    orv-image {
      aspect-ratio: 1;
      overflow: hidden;
      border-radius: var(--corner-md);
      background: var(--orv-color-complementary-main);
    }
    .list {
      height: 12rem;
      border: 1px solid var(--orv-color-fourth-default-main);
      border-radius: var(--corner-md);

      p {
        padding: var(--space-3) var(--space-4);
      }
    }
  `,
})
export class ImagesDemo {
  protected readonly picture = PICTURE;
  /**
   * Starts true so that the skeleton is seen first. It drives only the paragraph: the isLoading
   * figure above has a literal true and doesn't follow it.
   */
  protected readonly isLoading = signal(true);
  /**
   * `numbersTo` is a const declared below the class. That works because field initialisers run
   * when an instance is made, after the module has been evaluated; a static field here would
   * throw.
   */
  protected readonly items = signal(numbersTo(2));

  protected loadMore() {
    // Rebuilds the list from its length, six longer and cut at 60: 2, 8, 14 and so on to 56, then
    // 60. Later calls set a new array of the same 60 numbers, and as rows are tracked by value
    // they are kept.
    this.items.update(({ length }) => numbersTo(Math.min(60, length + 6)));
  }
}

/**
 * Counts from 1, so `numbersTo(3)` gives 1, 2, 3 and 0 gives an empty array. The numbers must stay
 * distinct because the template uses them as track keys.
 */
const numbersTo = (length: number) => Array.from({ length }, (_, i) => i + 1);
