import { Service } from '@angular/core';
import { Subject } from 'rxjs';

/** Announces that the storefront has to present the terms of use for approval. */
@Service()
export class TermosUsoModalService {
  private readonly open = new Subject<void>();

  readonly openModalTermosUso$ = this.open.asObservable();

  openModalTermosUso() {
    this.open.next();
  }
}
