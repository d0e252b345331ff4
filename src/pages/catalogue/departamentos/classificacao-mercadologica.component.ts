/*
 * Turns a list of nodes into a grid of buttons under a title and hands a clicked node back to the
 * parent, which decides what follows. The level given in type chooses both the fallback title and
 * the look of the rows. Projected content comes after the list unconditionally, so it is the
 * parent that has to hold it back while there are rows or while they load.
 */
import { Component, computed, input, output } from '@angular/core';
import { NivelClassificacao } from '@core/enums';
import type { ClassificacaoMercadologica } from '@core/records/produto';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';
import { CabecaPaginaComponent } from '@widgets/page-head/cabeca-pagina.component';
import { ClassificacaoMercadologicaItemComponent } from './classificacao-mercadologica-item.component';

/** One level of the branch's tree as rows. Its content stands where there are none. */
@Component({
  selector: 'orv-classificacao-mercadologica',
  imports: [
    BaseSkeletonComponent,
    CabecaPaginaComponent,
    ClassificacaoMercadologicaItemComponent,
    ScreenTitleComponent,
  ],
  template: `
    <header>
      <orv-screen-title
        leftIcon="icon-arrow_back"
        leftIconColor="secondary"
        [title]="titulo()"
        [showSearchButton]="true"
      />
    </header>
    <main class="orv-page-content">
      <orv-cabeca-pagina [title]="titulo()" />
      <ul>
        @if (isLoading()) {
          @for (lugar of lugares; track $index) {
            <li>
              <orv-base-skeleton
                height="calc(var(--picture) + 1.625rem)"
                radius="var(--corner-md)"
              />
            </li>
          }
        }
        @for (item of items(); track item.classificacao_mercadologica_id) {
          <li>
            <button type="button" (click)="itemClick.emit(item)">
              <orv-classificacao-mercadologica-item
                [isDepartamento]="isDepartamento()"
                [item]="item"
              />
            </button>
          </li>
        }
      </ul>
      <ng-content />
    </main>
  `,
  styles: `
    :host {
      display: contents;
    }
    main {
      padding: var(--space-4) var(--page-inset);

      @media (width > 64em) {
        padding-block: var(--space-5);
      }
    }
    ul {
      --picture: 1.5rem;

      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(20rem, 100%), 1fr));
      gap: var(--space-2);

      @media (width > 64em) {
        --picture: 3.125rem;
      }
    }
    button {
      width: 100%;
      border-radius: var(--corner-md);
      text-align: left;
    }
  `,
})
export class ClassificacaoMercadologicaComponent {
  /** Unless given, that of the level. */
  readonly title = input('');
  /**
   * Any level but DEPARTAMENTO is drawn as sections.
   */
  readonly type = input<NivelClassificacao>(NivelClassificacao.DEPARTAMENTO);
  readonly items = input<readonly ClassificacaoMercadologica[]>([]);
  /**
   * Independent of the items: the placeholders stand ahead of rows that are already there and
   * don't replace them.
   */
  readonly isLoading = input(false);

  /**
   * Carries the same object that came in through items, so the parent can read its link or
   * children without a lookup.
   */
  readonly itemClick = output<ClassificacaoMercadologica>();

  /** Of the rows to come. */
  protected readonly lugares = Array(8);
  /**
   * Passed on to each row, where it becomes the class that decides the picture size.
   */
  protected readonly isDepartamento = computed(
    () => this.type() === NivelClassificacao.DEPARTAMENTO,
  );
  /**
   * An empty title counts as not given: with no title and the default level this yields
   * "Departamentos", while a given title wins at either level.
   */
  protected readonly titulo = computed(
    () => this.title() || (this.isDepartamento() ? 'Departamentos' : 'Seções'),
  );
}
