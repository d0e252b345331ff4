import { inject, Service } from '@angular/core';
import { combineLatest, map, Observable } from 'rxjs';
import type { Filial } from '../records/filial';
import { IsApp } from '../settings/tokens';

/** Addresses of logos, below the location of the file store. */
@Service()
export class HeaderUtilsService {
  readonly isApp = inject(IsApp);
  /**
   * Part of the addresses, so that a logo changed on the back end shows after the next start. The
   * start itself asks for it under the same address.
   */
  readonly now = Math.trunc(performance.timeOrigin);
  private readonly file = this.isApp ? 'logo-home-omni.png' : 'header-site-omni.png';

  getLogo(bucket$: Observable<string>, filial$: Observable<Pick<Filial, 'id'>>) {
    return combineLatest([bucket$, filial$]).pipe(
      map(([bucket, { id }]) => this.getAddress(bucket, this.file, id)),
    );
  }

  getLogoFallback(bucket$: Observable<string>) {
    return bucket$.pipe(map((bucket) => this.getAddress(bucket, this.file)));
  }

  /** The branch's own logo, or the chain's, for a branch without one. */
  getAddress(bucket: string, file: string, filialId?: number) {
    const folder = filialId ? `filial-${filialId}/` : '';
    return `${bucket}/files/tema/${folder}${file}?${this.now}`;
  }
}
