import { Component, computed, inject, input, output } from '@angular/core';
import { NivelClassificacao } from '@core/enums';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import type { ClassificacaoMercadologica } from '@core/records/produto';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';
import { ClassificacaoMercadologicaItemComponent } from './classificacao-mercadologica-item.component';

/** One level of the branch's tree as rows. Its content stands where there are none. */
@Component({
  selector: 'orv-classificacao-mercadologica',
  imports: [BaseSkeletonComponent, ClassificacaoMercadologicaItemComponent, ScreenTitleComponent],
  template: `
    <header>
      <orv-screen-title
        leftIcon="icon-arrow_back"
        leftIconColor="secondary"
        [title]="title() || nome()"
        [showSearchButton]="true"
        [isShowDesktop]="true"
        [isDesktop]="layoutUtils.isDesktop()"
      />
    </header>
    <main class="orv-page-content">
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
      display: flex;
      flex-direction: column;
    }
    ul {
      --picture: 1.5rem;

      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(20rem, 100%), 1fr));
      gap: var(--space-2);
      width: 100%;
      max-width: 81.25rem;
      margin: 0 auto;
      padding: var(--space-4);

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
  protected readonly layoutUtils = inject(LayoutUtilsService);

  /** Unless given, that of the level. */
  readonly title = input('');
  readonly type = input<NivelClassificacao>(NivelClassificacao.DEPARTAMENTO);
  readonly items = input<readonly ClassificacaoMercadologica[]>([]);
  readonly isLoading = input(false);

  readonly itemClick = output<ClassificacaoMercadologica>();

  /** Of the rows to come. */
  protected readonly lugares = Array(8);
  protected readonly isDepartamento = computed(
    () => this.type() === NivelClassificacao.DEPARTAMENTO,
  );
  protected readonly nome = computed(() => (this.isDepartamento() ? 'Departamentos' : 'Seções'));
}
