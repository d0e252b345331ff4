import { Location } from '@angular/common';
import { inject, InjectionToken, Service } from '@angular/core';
import { NavigationBehaviorOptions, RedirectCommand, Router } from '@angular/router';
import { takePlace } from './take-place';

/** Pages that stand for the whole shop while it can't open. */
type Parada = '/manutencao' | '/sem-conexao';

/** Starts the shop, again if need be. Ends with the attempt, whatever has come of it. */
export const AbrirLoja = new InjectionToken<() => Promise<void>>('AbrirLoja');

/** The way to a page that stands for the shop, and from there to the page that was asked for. */
@Service()
export class ParadaService {
  private readonly router = inject(Router);
  private readonly location = inject(Location);

  /** The browser keeps it with the page that stands for it, also over a reload. */
  get pedida(): string {
    const { pedida } = (this.location.getState() ?? {}) as { pedida?: string };
    return pedida ?? this.location.path(true).replace(/^\/(manutencao|sem-conexao)$/, '/');
  }

  parar(parada: Parada, options?: NavigationBehaviorOptions) {
    return this.router.navigateByUrl(parada, this.noLugarDaPedida(options));
  }

  /** The way to such a page as the answer of a guard. */
  redirecionar(parada: Parada) {
    return new RedirectCommand(this.router.parseUrl(parada), this.noLugarDaPedida());
  }

  /** Unless another page has been asked for since, and is on its way. */
  async retomar() {
    const { router } = this;
    const proxima = String(router.currentNavigation()?.extractedUrl ?? router.url);
    if (proxima === router.url) await takePlace(router, this.pedida);
  }

  private noLugarDaPedida(options?: NavigationBehaviorOptions): NavigationBehaviorOptions {
    const state = { ...options?.state, pedida: this.pedida };
    return { ...options, state, replaceUrl: true };
  }
}
