import { type RunnerTestCase, TestRunner } from 'vitest';

/** Waits until a check holds, nearly as long as the test may take: what it lacks is told then. */
export const eventually = <T>(check: () => T | Promise<T>) =>
  vi.waitFor(check, 0.8 * TestRunner.getCurrentTest<RunnerTestCase>().timeout);
