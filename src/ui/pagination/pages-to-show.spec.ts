/*
 * Checks which page numbers a pager offers, written as one line with gaps as dots.
 */
import { pagesToShow } from './pages-to-show';

const shown = (page: number, total: number, places: number) =>
  pagesToShow(page, total, places)
    .map((entry) => entry || '…')
    .join(' ');

// Ten pages fit ten places whole. Of eleven, page 5 loses 10, page 7 loses 2, and page 6 loses
// both.
it.each([
  [1, 1, 10, '1'],
  [1, 0, 10, ''],
  [1, NaN, 5, ''],
  [4, 10, 10, '1 2 3 4 5 6 7 8 9 10'],
  [5, 11, 10, '1 2 3 4 5 6 7 8 9 … 11'],
  [6, 11, 10, '1 … 3 4 5 6 7 8 9 … 11'],
  [7, 11, 10, '1 … 3 4 5 6 7 8 9 10 11'],
  [10, 20, 10, '1 … 7 8 9 10 11 12 13 … 20'],
  [16, 20, 10, '1 … 12 13 14 15 16 17 18 19 20'],
  [3, 6, 5, '1 2 3 4 … 6'],
  [4, 6, 5, '1 … 3 4 5 6'],
  [10, 20, 5, '1 … 10 11 … 20'],
  [18, 20, 5, '1 … 17 18 19 20'],
])('on page %s of %s in %s places offers %s', (page, total, places, expected) => {
  expect(shown(page, total, places)).toBe(expected);
});
