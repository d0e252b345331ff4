import { afterNextRender, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { BreadcrumbStore } from './breadcrumb.store';

/** The trail to the page that asks, ended by its title, whatever its route calls it. */
export function trilhaDaPagina(titulo: () => string) {
  const router = inject(Router);
  const route = inject(ActivatedRoute).snapshot;
  const store = inject(BreadcrumbStore);
  const trail = toSignal(store.breadcrumbs$, { initialValue: [] });
  // It is followed from the first page on that shows it.
  afterNextRender(() => {
    if (!store.getFromLastBreadcrumbItem()) store.init(route);
  });
  return {
    itens: computed(() => {
      const before = route.data['breadcrumb'] ? trail().slice(0, -1) : trail();
      return [...before, { label: titulo(), link: '' }];
    }),
    abrir: (link: string) => void router.navigateByUrl(link),
  };
}
