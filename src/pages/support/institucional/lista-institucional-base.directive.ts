/*
 * Turns a page of the branch into an action: its kind and the surroundings give a destination,
 * which is then opened by the router or by the iframe service. Subclasses call `redirectToPage` to
 * go there, or `destinoDaPagina` to learn of the destination without leaving.
 */
import { Directive, inject } from '@angular/core';
import { Router } from '@angular/router';
import type { PaginaInstitucional } from '@core/records/atendimento';
import { EnvironmentService } from '@core/settings/environment.service';
import { IsApp } from '@core/settings/tokens';
import { IframeService } from '@services/phone/iframe.service';
import { destinoDaPagina } from './destino-da-pagina';

/** What every screen shares that leads to the branch's own pages. */
@Directive()
export abstract class ListaInstitucionalBaseDirective {
  protected readonly router = inject(Router);
  private readonly iframeService = inject(IframeService);
  private readonly isApp = inject(IsApp);
  private readonly domainKey = inject(EnvironmentService).getDomainKey();

  /** `isDesktop`: the page opens beside the menu. */
  protected redirectToPage(pagina: PaginaInstitucional, isDesktop = false) {
    const destino = this.destinoDaPagina(pagina, isDesktop);
    // A page without a usable address ignores the tap.
    if (!destino) return;
    // A destination has either `rota`, within the shop, or `url` with options for the iframe
    // service.
    if ('rota' in destino) this.navigateTo(destino.rota);
    else void this.iframeService.open(destino.url, destino.options);
  }

  protected destinoDaPagina(pagina: PaginaInstitucional, isDesktop = false) {
    const { isApp, domainKey } = this;
    return destinoDaPagina(pagina, { isApp, domainKey, isDesktop });
  }

  protected navigateTo(url: string) {
    void this.router.navigateByUrl(url);
  }
}
