/** The choice of an entry. Outputs carry it; the page never sees it as an event of its own. */
export class DropdownItemEvent<T = unknown> extends Event {
  constructor(
    kind: string,
    readonly value: T,
    readonly text?: string,
    readonly originalEvent?: Event,
  ) {
    super(`DropdownItemEvent.${kind}`, originalEvent);
  }
}
