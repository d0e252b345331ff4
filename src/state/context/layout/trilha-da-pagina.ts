import { afterNextRender, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { type Breadcrumb, BreadcrumbStore } from './breadcrumb.store';

const HOME: Breadcrumb = { label: 'Home', link: '/' };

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
      // Whoever comes from outside has a way on, too.
      const trilha = before.length ? before : [HOME];
      return [...trilha, { label: titulo(), link: '' }];
    }),
    abrir: (link: string) => void router.navigateByUrl(link),
  };
}
