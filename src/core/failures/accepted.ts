import { firstValueFrom, Observable } from 'rxjs';

/** Whether a change was accepted. Why it wasn't, the customer is told in passing. */
export const accepted = (change$: Observable<unknown>): Promise<boolean> =>
  firstValueFrom(change$).then(
    () => true,
    () => false,
  );
