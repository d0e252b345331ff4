/*
 * Draws the home in its loading form by giving the real element components made-up configurations
 * with their loading flag set, so that their own placeholders are used. The two inputs choose
 * between the wide and the narrow layout and decide whether the cashback block takes up room. All
 * else is constant and built once for each instance.
 */
import { Component, input } from '@angular/core';
import { TipoVisualizacaoOmnichannel as Tipo } from '@core/enums';
import type { ConfiguracaoHomeOmnichannel } from '@core/records/produto';
import { CarouselProductComponent } from '@widgets/carousel/carousel-product.component';
import { CashbackComponent } from './cashback.component';
import { GridHomeComponent } from './grid-home.component';
import { PreenchimentoCompletoHomeComponent } from './preenchimento-completo-home.component';

type Visualizacao = ConfiguracaoHomeOmnichannel['tipo_visualizacao'];

/**
 * Fills each field with a neutral value, so that only the display type tells one element from
 * another. `medidas` is spread last and therefore wins: with `{ grid: { qt_colunas: 2 } }` the
 * grid is no longer null, while `largura` and `altura_max` stay 0.
 */
const elemento = (
  id: Tipo,
  descricao: string,
  medidas?: Partial<Visualizacao>,
): ConfiguracaoHomeOmnichannel => ({
  id: 0,
  descricao: '',
  subtitulo: '',
  icone: '',
  link: '',
  iframe: null,
  banners: [],
  tipo_visualizacao: {
    id,
    descricao,
    itens_por_pagina: 0,
    altura_max: 0,
    largura: 0,
    grid: null,
    ...medidas,
  },
  grupo_vitrine: 'nenhum',
  vitrines: [],
});

/** Elements as most homes have them, in their loading form. */
@Component({
  selector: 'orv-home-omnichannel-skeleton',
  imports: [
    CarouselProductComponent,
    CashbackComponent,
    GridHomeComponent,
    PreenchimentoCompletoHomeComponent,
  ],
  template: `
    <div class="colunas" [class.wide]="isDesktop()">
      <orv-preenchimento-completo-home
        [configuracao]="preenchimentoCompleto"
        [isLoading]="true"
        [isDesktop]="isDesktop()"
      />
      @if (clienteLogado()) {
        <orv-cashback [value]="0" [isLoading]="true" />
      }
      <orv-carousel-product
        [isLoading]="true"
        [isMobile]="!isDesktop()"
        [isHomeOmni]="true"
        [showDivider]="true"
      />
      <orv-grid-home [configuracao]="duasColunas" [isLoading]="true" />
      <orv-grid-home [configuracao]="umaColuna" [isLoading]="true" [last]="true" />
    </div>
  `,
  styleUrl: './colunas.scss',
})
export class HomeOmnichannelSkeletonComponent {
  readonly isDesktop = input(false);
  readonly clienteLogado = input(false);

  /**
   * Without measures of its own, because a width or height of 0 makes the component use its
   * default ratio: 1920 / 525 on desktop, 780 / 660 otherwise.
   */
  protected readonly preenchimentoCompleto = elemento(
    Tipo.PREENCHIMENTO_COMPLETO,
    'Preenchimento Completo',
  );
  protected readonly duasColunas = elemento(Tipo.GRID, 'Horizontal Grande', {
    grid: { qt_colunas: 2 },
  });
  protected readonly umaColuna = elemento(Tipo.GRID, 'Horizontal Grande', {
    grid: { qt_colunas: 1 },
  });
}
