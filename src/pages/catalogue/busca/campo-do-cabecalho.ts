import { Service, signal } from '@angular/core';
import { SearchEvent } from '@ui/search/search-event';
import { Subject } from 'rxjs';

/**
 * The storefront's search field, which stands in its header. The search page takes it over while it is
 * on screen: it listens then, and says what stands in the field.
 */
@Service()
export class CampoDoCabecalho {
  readonly termo = signal('');
  readonly search = new Subject<SearchEvent>();
  readonly clear = new Subject<void>();
  /** The field takes the focus. */
  readonly focus = new Subject<void>();
}
