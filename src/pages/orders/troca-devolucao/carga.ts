import type { Resource } from '@angular/core';

/** Something that is read: nothing while it is on its way, null when it could not be had. */
export type Carga<T> = T | null | undefined;

export function cargaDe<T>(resource: Resource<T | undefined>): Carga<T> {
  if (resource.isLoading()) return undefined;
  return resource.error() ? null : resource.value();
}
