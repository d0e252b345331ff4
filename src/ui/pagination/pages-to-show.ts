/** Stands for the pages left out. */
const ELLIPSIS = 0;

/** The pages offered on page `page` of `total`, in `places` places (more than four). */
export function pagesToShow(page: number, total: number, places: number): number[] {
  if (!(total > 0)) return [];
  if (total <= places) return range(1, total);

  const half = Math.ceil(places / 2);
  if (page <= half) return [...range(1, places - 1), ELLIPSIS, total];
  if (page > total - half) return [1, ELLIPSIS, ...range(total - places + 2, total)];

  const between = places - 3;
  const start = page - Math.ceil(between / 2) + 1;
  return [1, ELLIPSIS, ...range(start, start + between - 1), ELLIPSIS, total];
}

const range = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, i) => from + i);
