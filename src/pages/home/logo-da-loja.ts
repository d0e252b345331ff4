/*
 * Joins two streams, the bucket and the branch id, into one signal with two addresses for the same
 * file, which differ in whether the id is passed along. As long as either value is missing both
 * addresses are empty strings, so readers must expect those at first.
 */
import { computed, inject, Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { HeaderUtilsService } from '@core/layout/header-utils.service';
import { BucketsFacade } from '@state/context/buckets/buckets.facade';
import { FilialFacade } from '@state/context/filial/filial.facade';

/** Addresses of a logo: the branch's own, and the chain's. To be called where injection is possible. */
export function logoDaLoja(arquivo: string): Signal<{ logo: string; fallback: string }> {
  const headerUtils = inject(HeaderUtilsService);
  const bucket = toSignal(inject(BucketsFacade).bucketS3$);
  const filialId = toSignal(inject(FilialFacade).filialId$);
  return computed(() => {
    const [pasta, id] = [bucket(), filialId()];
    if (!pasta || !id) return { logo: '', fallback: '' };
    return {
      logo: headerUtils.getAddress(pasta, arquivo, id),
      fallback: headerUtils.getAddress(pasta, arquivo),
    };
  });
}
