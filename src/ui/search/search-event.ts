export type SearchKind = 'debounce' | 'enter' | 'click' | 'keyup';

/** A wish to search. Outputs carry it; the page never sees it as an event of its own. */
export class SearchEvent extends Event {
  constructor(
    kind: SearchKind,
    readonly value: string,
    readonly originalEvent?: Event,
  ) {
    super(`SearchEvent.${kind}`, originalEvent);
  }
}
