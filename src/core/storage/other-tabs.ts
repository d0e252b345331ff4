import { filter, fromEvent } from 'rxjs';

/** Another tab of the storefront has changed or removed what the device keeps under the key. */
export const changedInOtherTab = (key: string) => storage$().pipe(filter((e) => e.key === key));

/** Another tab has emptied the device's storage. */
export const clearedInOtherTab = () => storage$().pipe(filter((e) => e.key === null));

const storage$ = () => fromEvent<StorageEvent>(window, 'storage');
