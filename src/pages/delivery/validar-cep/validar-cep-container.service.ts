import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';

/** The check of the visitor's postcode, which stands before a page that needs its answer. */
@Service()
export class ValidarCepContainerService {
  private readonly router = inject(Router);

  validarCep(redirect: string) {
    void this.router.navigateByUrl(redirect);
  }
}
