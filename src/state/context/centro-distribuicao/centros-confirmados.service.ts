import { inject, Service } from '@angular/core';
import { Storage } from '@core/storage/storage';
import { filter, fromEvent } from 'rxjs';

const KEY = 'centros-confirmados';

/**
 * The centre that was confirmed last in each branch, by their ids. The device keeps it, so that the
 * next start shows the same prices; `public/inicio.js` reads it too.
 */
@Service()
export class CentrosConfirmadosService {
  private readonly storage = inject(Storage);

  /** Another tab has changed it. */
  readonly outraAba$ = fromEvent<StorageEvent>(window, 'storage').pipe(
    filter(({ key }) => key === KEY),
  );

  getCdId(filialId: number): number | undefined {
    return this.read()[filialId];
  }

  /** Without a centre the branch has none any more. */
  setCdId(filialId: number, cdId?: number) {
    this.storage.setItem(KEY, JSON.stringify({ ...this.read(), [filialId]: cdId }));
  }

  private read(): Record<number, number> {
    try {
      return JSON.parse(this.storage.getItem(KEY) ?? '{}') ?? {};
    } catch {
      return {};
    }
  }
}
