import { inject, Service } from '@angular/core';
import { SESSAO_ID_KEY } from '@core/storage/storage';
import { StoredText } from '@core/storage/stored-text';
import { SessaoApiService } from '@services/store/sessao-api.service';
import { finalize, map, Observable, of, shareReplay } from 'rxjs';

/**
 * Id of the back end's session on which an anonymous cart hangs. It goes with every request, and is
 * the same in all tabs.
 */
@Service()
export class SessaoService {
  private readonly api = inject(SessaoApiService);
  private readonly sessaoId = new StoredText(SESSAO_ID_KEY);
  private pedido$?: Observable<string>;

  getSessaoId = () => this.sessaoId.get();

  setSessaoId = (sessaoId: string) => this.sessaoId.set(sessaoId);

  /** Asks the back end where the device has none, once for all who wait. */
  obterSessaoId(): Observable<string> {
    const sessaoId = this.getSessaoId();
    if (sessaoId) return of(sessaoId);
    return (this.pedido$ ??= this.api.getSessaoId().pipe(
      map(({ data }) => this.guardar(data.sessao_id)),
      finalize(() => (this.pedido$ = undefined)),
      shareReplay(1),
    ));
  }

  /** A cart may hang already on what another tab has brought meanwhile. */
  private guardar(sessaoId: string) {
    if (!this.getSessaoId()) this.setSessaoId(sessaoId);
    return this.getSessaoId();
  }
}
