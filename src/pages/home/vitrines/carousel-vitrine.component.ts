/*
 * Draws a row for each showcase of a group and, on the configurable home, asks the page for the
 * products. `pedir` emits the request when `configuracao` arrives or changes, and again from the
 * button of the failure notice. The results come in through `vitrines`, from which `visiveis`
 * picks the rows to draw. Without a `configuracao` no request is emitted.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, effect, input, output, untracked } from '@angular/core';
import type { ConfiguracaoHomeOmnichannel } from '@core/records/produto';
import { CarouselProductComponent } from '@widgets/carousel/carousel-product.component';
import { FalhaComponent } from '@widgets/listing/falha.component';
import { ListaProdutosBaseDirective } from '@widgets/listing/lista-produtos-base.directive';
import type { Vitrine } from './grupos-vitrine';

/** Asks the page for the products of an element of the configurable home. */
export interface PedidoVitrine {
  grupoVitrine: ConfiguracaoHomeOmnichannel['grupo_vitrine'];
  /**
   * The element's own id as text, whereas `vitrinesId` carries the ids listed in its `vitrines`.
   */
  vitrineId: string;
  vitrinesId: number[];
}

/** Stands in while a group doesn't know yet what it has. */
const A_CAMINHO: Vitrine = { id: '', title: '', produtos: [], link: '' };

/** The showcases of one group: a row of products each, none without products. */
@Component({
  selector: 'orv-carousel-vitrine',
  imports: [AsyncPipe, CarouselProductComponent, FalhaComponent],
  template: `
    @for (vitrine of visiveis(); track vitrine.id) {
      <orv-carousel-product
        showMoreBtnLabel="Mais Produtos"
        [title]="vitrine.title"
        [produtos]="vitrine.produtos"
        [isLoading]="!vitrine.produtos.length"
        [showAll]="!isMobile()"
        [isMobile]="isMobile()"
        [isHomeOmni]="!!configuracao()"
        [showDivider]="!!configuracao() && !(last() && $last)"
        [aviseMeEnviados]="aviseMeEnviados()"
        [produtosNoCarrinho]="(produtosNoCarrinho$ | async) ?? {}"
        [adsValue]="adsValue()"
        (showMoreClick)="showMoreClick.emit(vitrine.link)"
        (produtoChanged)="produtoChanged.emit($event)"
        (addListClick)="addListClick.emit($event)"
        (aviseMeClick)="aviseMeClick.emit($event)"
      />
    } @empty {
      @if (falhou()) {
        <orv-falha
          imagem=""
          [class.wide]="!isMobile()"
          [texto]="textoFalha()"
          (repetirClick)="pedir()"
        />
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      row-gap: inherit;
    }
    :host(:empty) {
      display: none;
    }
    /* In the place of the products: nothing below moves. */
    orv-falha {
      justify-content: center;
      min-height: 21.4rem;

      &.wide {
        min-height: 24.3rem;
      }
    }
  `,
  providers: [{ provide: ListaProdutosBaseDirective, useExisting: CarouselVitrineComponent }],
})
export class CarouselVitrineComponent extends ListaProdutosBaseDirective {
  /** Of the configurable home; other pages load their showcases themselves. */
  readonly configuracao = input<ConfiguracaoHomeOmnichannel>();
  readonly vitrines = input<readonly Vitrine[]>([]);
  /** Nobody knows what the group has. */
  readonly falhou = input(false);
  readonly isMobile = input(false);
  /** Nothing follows on the page. */
  readonly last = input(false);

  readonly loadGrupoVitrine = output<PedidoVitrine>();
  /** Address of the page that shows all of a showcase. */
  readonly showMoreClick = output<string>();

  /**
   * Drops showcases without products, but while loading with none filled it keeps one row as a
   * placeholder: the first showcase, which may already have a title, or else `A_CAMINHO`. For A
   * and B, both empty, that gives A while loading and nothing afterwards; only then can the
   * template reach the failure notice. Rows that have products stay during a reload.
   */
  protected readonly visiveis = computed(() => {
    const vitrines = this.vitrines();
    const cheias = vitrines.filter(({ produtos }) => produtos.length);
    return this.loading() && !cheias.length ? [vitrines[0] ?? A_CAMINHO] : cheias;
  });

  /**
   * The title may be known although the products are not: with “Favoritos” the text names it, and
   * without a showcase or a title it says 'estes produtos'.
   */
  protected readonly textoFalha = computed(() => {
    const titulo = this.vitrines()[0]?.title;
    return `Não foi possível carregar ${titulo ? `“${titulo}”` : 'estes produtos'}.`;
  });

  constructor() {
    super();
    // Has to be an effect because the input has no value yet while the constructor runs. It also
    // repeats the request when another configuration is set.
    effect(() => this.pedir());
  }

  protected pedir() {
    const elemento = this.configuracao();
    // Ends here without a configuration or a group name. The group 'nenhum' is a name as well and
    // is passed on to the page.
    if (!elemento?.grupo_vitrine) return;
    const { grupo_vitrine: grupoVitrine, id, vitrines: vitrinesId } = elemento;
    // Keeps signals that the page reads while it handles the request from becoming dependencies of
    // the effect; only `configuracao` is to trigger it.
    untracked(() =>
      this.loadGrupoVitrine.emit({ grupoVitrine, vitrineId: String(id), vitrinesId }),
    );
  }
}
