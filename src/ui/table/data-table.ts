import type { IconName } from '@core/icons';

interface ColumnHead {
  readonly title: string;
  /** Its share of the table, "1fr" unless told. */
  readonly width?: string;
}

/** What a column shows of each row. */
export interface TextColumn<T> extends ColumnHead {
  readonly text: (row: T) => string | number;
  /** A colour that tells at a glance how the row stands. */
  readonly tone?: (row: T) => 'success' | 'info' | 'error';
}

/** A link that leaves the shop; dimmed on rows that have none. */
export interface LinkColumn<T> extends ColumnHead {
  readonly icon: `icon-${IconName}`;
  readonly link: (row: T) => string | null;
}

export type Column<T> = TextColumn<T> | LinkColumn<T>;

/** An entry of a row's menu. */
export interface RowAction<T> {
  readonly label: string;
  readonly icon: `icon-${IconName}`;
  /** Of the icon. */
  readonly color?: string;
  readonly isOffered: (row: T) => boolean;
  readonly run: (row: T) => void;
}
