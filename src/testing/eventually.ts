/** Waits until a check holds, for as long as a busy machine may take: `vi.waitFor` alone gives up after a second. */
export const eventually = <T>(check: () => T | Promise<T>) => vi.waitFor(check, 30_000);
