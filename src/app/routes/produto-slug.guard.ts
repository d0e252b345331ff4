import { inject, Service } from '@angular/core';
import { ActivatedRouteSnapshot, Router } from '@angular/router';

/** "produto/1101-cafe" is an address of former times: here id and name are two pieces. */
@Service()
export class ProdutoSlugGuard {
  private readonly router = inject(Router);

  canActivate({ params, queryParams }: ActivatedRouteSnapshot) {
    const [, id, slug] = /^(\d+)-(.*)$/.exec(params['id']) ?? [];
    return !id || this.router.createUrlTree(['/produto', id, slug], { queryParams });
  }
}
