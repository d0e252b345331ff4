/*
 * Holds the sample data and the little state behind a page of navigation controls, from titles and
 * headers to carousels, filters, a table and tabs. The logos and banners are drawn as SVG data
 * URLs, so they need no image files. Most fields are constants for the template. The section
 * filter is live: `choose` rewrites the marks in `sections`, and `filters` is computed from it.
 */
import { Component, computed, signal } from '@angular/core';
import { FilterType } from '@core/enums';
import type { Filtro, OpcaoFiltro } from '@core/records/produto';
import { CarouselCardComponent } from '@ui/carousel/carousel-card.component';
import { StripComponent } from '@ui/carousel/strip.component';
import { HeaderFilterComponent } from '@ui/header/header-filter.component';
import { HeaderComponent } from '@ui/header/header.component';
import { PaginationComponent } from '@ui/pagination/pagination.component';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { TableBodyComponent, TableComponent, TableHeadComponent } from '@ui/table/table.component';
import { TabGroupDesktopComponent } from '@ui/tabs/tab-group-desktop.component';
import { TabGroupComponent } from '@ui/tabs/tab-group.component';
import { TabComponent } from '@ui/tabs/tab.component';

/**
 * Encoding is needed because the colours contain `#`, which would otherwise begin a URL fragment
 * and cut the picture short. The content goes in as raw markup, so it must be well-formed SVG.
 */
const picture = (width: number, height: number, content: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${content}</svg>`,
  )}`;
/**
 * White letters with no background of their own, so they need a coloured bar behind them. The x of
 * 110 is half the width of 220, which centres the anchored text.
 */
const LOGO = picture(
  220,
  32,
  '<text x="110" y="25" text-anchor="middle" font-family="sans-serif" font-size="26" font-weight="800" fill="#fff">mercado</text>',
);
/**
 * Unlike the wide logo, this one paints its own white square, so its letter shows whatever the
 * colour behind it.
 */
const SMALL_LOGO = picture(
  35,
  35,
  '<rect width="35" height="35" fill="#fff"/><text x="17.500" y="26" text-anchor="middle" font-family="sans-serif" font-size="24" font-weight="800" fill="#b3361b">m</text>',
);
/**
 * The text is not escaped, so a label with `&` or `<` would break the picture. All banners can use
 * the gradient id `g` because each data URL is a document of its own.
 */
const banner = (text: string, from: string, to: string) =>
  picture(
    1200,
    320,
    `<linearGradient id="g"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient><rect width="1200" height="320" fill="url(#g)"/><text x="80" y="185" font-family="sans-serif" font-size="72" font-weight="800" fill="#fff">${text}</text>`,
  );

/**
 * The label doubles as the value, so labels within one filter must differ or `choose` would mark
 * two options at once.
 */
const option = (label: string, checked = false): OpcaoFiltro => ({ label, value: label, checked });

@Component({
  selector: 'orv-navigation-demo',
  imports: [
    CarouselCardComponent,
    HeaderComponent,
    HeaderFilterComponent,
    PaginationComponent,
    ScreenTitleComponent,
    StripComponent,
    TabComponent,
    TabGroupComponent,
    TabGroupDesktopComponent,
    TableBodyComponent,
    TableComponent,
    TableHeadComponent,
  ],
  templateUrl: './navigation.demo.html',
  styleUrl: './navigation.demo.scss',
})
export class NavigationDemo {
  protected readonly logo = LOGO;
  protected readonly smallLogo = SMALL_LOGO;
  protected readonly titles = [
    { title: 'Meus endereços', leftIcon: 'icon-arrow_back' },
    {
      title: 'Carrinho',
      leftIcon: 'icon-arrow_back',
      rightIcon: 'icon-delete_outline',
      rightIconColor: 'error',
      rightIconLabel: 'Limpar carrinho',
    },
    { title: 'Frutas e verduras frescas da estação', leftIcon: 'icon-arrow_back', search: true },
    { title: 'Pedido 48213', subtitle: 'Entregue em 12 de maio', leftClose: 'icon-close' },
    { title: 'Notificações', leftIcon: 'icon-arrow_back', isLoading: true },
  ];
  protected readonly headers = [
    { type: 'type_1', logo: LOGO },
    { type: 'type_2', logo: SMALL_LOGO },
  ];

  protected readonly categories = ['Hortifruti', 'Padaria', 'Açougue', 'Bebidas', 'Limpeza'];
  protected readonly products = Array.from({ length: 12 }, (_, i) => `Produto ${i + 1}`);
  protected readonly banners = [
    banner('Semana do churrasco', '#7a1f0f', '#d9642b'),
    banner('Feira fresquinha', '#14532d', '#4d9a4a'),
    banner('Adega selecionada', '#3b1250', '#8a3f92'),
  ];
  protected readonly stays = [4000, 2000, 3000];

  protected readonly sections = signal([
    option('Sucos'),
    option('Refrigerantes', true),
    option('Águas'),
    option('Chás'),
    option('Energéticos'),
    option('Cervejas'),
    option('Vinhos tintos'),
    option('Vinhos brancos'),
    option('Espumantes'),
    option('Destilados'),
    option('Isotônicos'),
    option('Água de coco'),
  ]);
  /**
   * Only the sections follow state. The brands are built afresh on each recomputation, so they
   * come out with Serra and Vale ticked again.
   */
  protected readonly filters = computed<Filtro[]>(() => [
    {
      label: 'Marcas',
      name: 'marcas',
      type: FilterType.INTERNAL,
      multiple: true,
      options: [option('Serra', true), option('Vale', true), option('Campo')],
    },
    {
      label: 'Seções',
      name: 'secoes',
      type: FilterType.EXTERNAL,
      multiple: false,
      options: this.sections(),
    },
  ]);

  protected readonly page = signal(1);
  /**
   * Numbers fall from 48213 to 48184. Days count down from 28 to 01 and start again at 28 for the
   * 29th row, which keeps each date valid, and the third row's total is R$ 134,90. The `as const`
   * keeps the statuses as literal types, so they can index `statusNames`.
   */
  protected readonly orders = Array.from({ length: 30 }, (_, i) => ({
    number: 48213 - i,
    date: `${String(28 - (i % 28)).padStart(2, '0')}/05/2024`,
    total: `R$ ${120 + i * 7},90`,
    status: (['info', 'success', 'error'] as const)[i % 3],
  }));
  protected readonly statusNames = {
    info: 'Em separação',
    success: 'Finalizado',
    error: 'Cancelado',
  };

  protected readonly tabMessage = signal('');

  /**
   * Works like a radio group that can be emptied: ticking Chás clears Refrigerantes, and unticking
   * the marked option leaves none. It builds new objects and a new array, so the signal sees a
   * change and `filters` is computed again.
   */
  protected choose(chosen: OpcaoFiltro) {
    this.sections.update((all) =>
      all.map((one) => ({ ...one, checked: one.value === chosen.value && chosen.checked })),
    );
  }
}
