import { DropdownItemEvent } from '../dropdown/dropdown-item-event';

/** A new choice in an `orv-select`. */
export class SelectItemEvent<T = unknown> extends DropdownItemEvent<T> {}
