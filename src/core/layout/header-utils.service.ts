import { inject, Service } from '@angular/core';
import { combineLatest, map, Observable } from 'rxjs';
import type { Filial } from '../records/filial';
import { IsApp } from '../settings/tokens';

/** Addresses of the branch's logo. */
@Service()
export class HeaderUtilsService {
  readonly isApp = inject(IsApp);
  /** Part of the addresses, so that a logo changed on the back end shows after the next start. */
  readonly now = Date.now();

  /** The branch's own logo, below the location of the file store. */
  getLogo(bucket$: Observable<string>, filial$: Observable<Pick<Filial, 'id'>>) {
    const file = this.isApp ? 'logo-home-omni' : 'header-site-omni';
    return combineLatest([bucket$, filial$]).pipe(
      map(([bucket, { id }]) => `${bucket}/files/tema/filial-${id}/${file}.png?${this.now}`),
    );
  }

  /** The chain's logo, for a branch without one. */
  getLogoFallback(bucket$: Observable<string>) {
    const file = this.isApp ? 'logo-home-omni' : 'header-site-omni';
    return bucket$.pipe(map((bucket) => `${bucket}/files/tema/${file}.png?${this.now}`));
  }
}
