import { Service } from '@angular/core';
import { changedInOtherTab } from '@core/storage/other-tabs';
import { StoredRecord } from '@core/storage/stored-record';

const KEY = 'centros-confirmados';

/**
 * The centre that was confirmed last in each branch, by their ids. The device keeps it, so that the
 * next start shows the same prices; `index.html` reads it too.
 */
@Service()
export class CentrosConfirmadosService {
  private readonly cdIds = new StoredRecord<Record<number, number>>(KEY);

  readonly outraAba$ = changedInOtherTab(KEY);

  getCdId(filialId: number): number | undefined {
    return this.cdIds.get()?.[filialId];
  }

  /** Without a centre the branch has none any more. */
  setCdId(filialId: number, cdId?: number) {
    this.cdIds.set({ ...this.cdIds.get(), [filialId]: cdId } as Record<number, number>);
  }
}
