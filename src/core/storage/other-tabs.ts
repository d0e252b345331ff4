import { filter, fromEvent } from 'rxjs';
import type { Storage } from './storage';

/** Another tab of the storefront has changed or removed what the device keeps under the key. */
export const changedInOtherTab = (key: string) => storage$().pipe(filter((e) => e.key === key));

/** Lets the other tabs know that something has happened; nothing stays on the device. */
export function tellOtherTabs(storage: Storage, key: string) {
  storage.setItem(key, 'agora');
  storage.removeItem(key);
}

export const toldByOtherTab = (key: string) =>
  changedInOtherTab(key).pipe(filter(({ newValue }) => !!newValue));

/** Another tab has emptied the device's storage. */
export const clearedInOtherTab = () => storage$().pipe(filter((e) => e.key === null));

const storage$ = () => fromEvent<StorageEvent>(window, 'storage');
