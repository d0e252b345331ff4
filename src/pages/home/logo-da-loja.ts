import { computed, inject, Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';

/**
 * Addresses of a logo: the branch's own, and the one of all branches. The time in them has a new
 * logo seen at once. To be called where injection is possible.
 */
export function logoDaLoja(arquivo: string): Signal<{ logo: string; fallback: string }> {
  const bucket = toSignal(inject(BucketsFacade).bucketS3$);
  const filialId = toSignal(inject(FilialFacade).filialId$);
  return computed(() => {
    if (!bucket() || !filialId()) return { logo: '', fallback: '' };
    const pasta = `${bucket()}/files/tema`;
    const nome = `${arquivo}?${Date.now()}`;
    return { logo: `${pasta}/filial-${filialId()}/${nome}`, fallback: `${pasta}/${nome}` };
  });
}
