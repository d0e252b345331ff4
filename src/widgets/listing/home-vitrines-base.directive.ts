import { Directive, input, output } from '@angular/core';
import type { Produto } from '@core/records/produto';
import type { VitrineProdutos } from '@state/catalogue/produto/listas-produtos.store';
import { ListaProdutosBaseDirective } from './lista-produtos-base.directive';

/** Every showcase that a home page can have; its views lay them out. */
@Directive()
export abstract class HomeVitrinesBaseDirective extends ListaProdutosBaseDirective {
  readonly isApp = input(true);
  readonly isDesktop = input(false);
  readonly isMobile = input<boolean>();
  /** The page itself, not a showcase. */
  readonly isLoading = input(true);

  readonly favoritos = input<readonly Produto[]>([]);
  readonly isLoadingVitrineFavoritos = input(false);
  readonly maisVendidos = input<readonly Produto[]>([]);
  readonly isLoadingVitrineMaisVendidos = input(false);
  readonly ofertasExclusivas = input<readonly Produto[]>([]);
  readonly isLoadingVitrineOfertasExclusivas = input(false);
  readonly ofertas = input<readonly Produto[]>([]);
  readonly produtosPatrocinados = input<readonly Produto[]>([]);
  readonly isLoadingVitrineProdutosPatrocinados = input(false);

  /** The showcases for everyone, and those for customers like this one. */
  readonly vitrinesDedicadas = input<readonly VitrineProdutos[]>([]);
  readonly vitrinesDedicadasPerfil = input<readonly VitrineProdutos[]>([]);
  readonly isLoadingVitrinesDedicadas = input(false);
  readonly vitrinesEspecificas = input<readonly VitrineProdutos[]>([]);
  readonly isLoadingVitrinesEspecificas = input(false);
  readonly destaques = input<readonly VitrineProdutos[]>([]);
  readonly isLoadingVitrineDestaques = input(false);

  /** Address of the page that shows all of a showcase: "mais-vendidos", "vitrines/7". */
  readonly showMoreClick = output<string>();
}
