/*
 * Frames the branch's pages with a menu and breadcrumbs, and in a wide window replaces an address
 * that names no page with the first one it can show. The address gives `caminho`; with the menu's
 * rows this gives `pagina`, whose `isPerdida` feeds `substituta`. An effect watches that value and
 * hands it to `substituir`, which navigates. The pages are asked for whenever the view is entered,
 * and the child screens read them from the same facade.
 */
import { Component, computed, effect, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TipoPaginaInstitucional } from '@core/enums';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { enderecoNaArea } from '@core/navigation/endereco-na-area';
import { navigationSettled } from '@core/navigation/navigation-settled';
import { PageView } from '@core/navigation/page-view';
import { NavController } from '@ionic/angular/common';
import { InstitucionalFacade } from '@state/context/institucional/institucional.facade';
import { PageOutletComponent } from '@ui/page/page-outlet.component';
import { MenuContentComponent } from '@widgets/menu/menu-content.component';
import { firstValueFrom } from 'rxjs';
import { ListaInstitucionalBaseDirective } from './lista-institucional-base.directive';
import { menuInstitucional, paginaDoMenu } from './menu-institucional';

const AREA = '/institucional';

/** The frame of the branch's own pages: in a wide window the storefront's pages stand beside them. */
@Component({
  selector: 'orv-institucional-menu-container',
  imports: [MenuContentComponent, PageOutletComponent],
  template: `
    <orv-menu-content
      title="Institucional"
      [isDesktop]="layoutUtils.isDesktop()"
      [menuItens]="menuItens()"
      [activeMenuTitle]="pagina().titulo"
      [breadcrumbs]="pagina().trilha"
      [noPaddingLeft]="true"
      (itemMenuClick)="redirectToPage($event.data, true)"
      (breadCrumbClick)="navigateTo($event)"
    >
      <orv-page-outlet />
    </orv-menu-content>
  `,
  providers: [PageView],
})
export class InstitucionalMenuContainerComponent extends ListaInstitucionalBaseDirective {
  protected readonly layoutUtils = inject(LayoutUtilsService);
  private readonly navController = inject(NavController);
  private readonly facade = inject(InstitucionalFacade);
  /**
   * `requireSync` leaves no undefined to handle, but throws at creation if the stream doesn't emit
   * at once.
   */
  private readonly paginasSite = toSignal(this.facade.paginasSite$, { requireSync: true });
  private readonly isLoading = toSignal(this.facade.loading$);

  private readonly caminho = computed(() => {
    // Parsing leaves out query and fragment: '/institucional/pagina/quem-somos?x=1' gives
    // ['pagina', 'quem-somos']. The root address '/' has no primary group, hence the fallback to
    // an empty list.
    const { primary } = this.router.parseUrl(this.url()).root.children;
    return primary?.segments.slice(1).map(({ path }) => path) ?? [];
  });
  /**
   * May stand below `caminho`, since a computed runs only when it is read, after the fields are
   * filled.
   */
  private readonly url = enderecoNaArea(AREA);
  protected readonly menuItens = computed(() => menuInstitucional(this.paginasSite()));
  protected readonly pagina = computed(() => paginaDoMenu(this.menuItens(), this.caminho()));

  /** Takes the place of an address without a page. Nothing from outside opens by itself. */
  private readonly substituta = computed(() => {
    // An empty string means that the address stays as it is.
    if (!this.layoutUtils.isDesktop() || !this.pagina().isPerdida) return '';
    // The page may be among those that are on their way.
    if (this.caminho().length && this.isLoading()) return '';
    // External pages are dropped by kind, because a link such as '/ofertas' would resolve to a
    // `rota` too. An iframe page with an id has a route here, as `true` asks for the wide layout;
    // one without an id has only a url and falls out in `flatMap`. If no page is left, `rota` is
    // undefined and the effect does nothing.
    const [rota] = this.paginasSite()
      .filter(({ tipo }) => tipo !== TipoPaginaInstitucional.EXTERNA)
      .map((pagina) => this.destinoDaPagina(pagina, true))
      .flatMap((destino) => (destino && 'rota' in destino ? destino.rota : []));
    return rota;
  });

  constructor() {
    super();
    inject(PageView).onEnter(() => this.facade.getPaginasInstitucionais());
    effect(() => {
      const rota = this.substituta();
      if (rota) void this.substituir(rota);
    });
  }

  /** Unless the customer is on the way to somewhere else. */
  private async substituir(rota: string) {
    // Waiting lets a navigation under way finish first. Both conditions are then asked anew,
    // because by that time the customer may have left the area or the address may have found its
    // page.
    if (this.router.currentNavigation()) await firstValueFrom(navigationSettled(this.router));
    if (this.router.url.startsWith(AREA) && rota === this.substituta()) {
      // Nobody has gone anywhere: nothing slides in.
      this.navController.setDirection('forward', false);
      // Replacing the entry keeps the address without a page out of the history; going back to it
      // would only lead here again.
      await this.router.navigateByUrl(rota, { replaceUrl: true });
    }
  }
}
