/*
 * Fetches a text by its slug. Two things in the answer are called `texto`: the outer one is the
 * record, which `map` unwraps, and the inner one its content.
 */
import { inject, Service } from '@angular/core';
import { map } from 'rxjs';
import { path } from '../clients/path';
import { WsService } from '../clients/ws.service';

@Service()
export class TextoWsService {
  private readonly ws = inject(WsService);

  /** `texto` of the record is HTML. */
  getTextoPorSlug = (slug: string) =>
    this.ws
      .get<{ texto: { texto: string } }>('getTextoPorSlug', path`/loja/textos/slug/${slug}`, {
        texto: {},
      })
      .pipe(map(({ texto }) => texto));
}
