/** Whole numbers below a limit, the same in every run. */
export function seeded(seed: number) {
  return (limit: number) => {
    seed = (seed * 48271) % 2147483647;
    return seed % limit;
  };
}
