/**
 * Checks how much code and style the built shop (`npm run build`) sends before a new customer sees the
 * first products, compressed as it travels.
 */
import { openHome, withPhone } from './phone.js';

/** In kB. Over it? What only a press or another page needs comes late: `src/app/later.module.ts`. */
const LIMIT = 200;

await withPhone(async (onPhone) => {
  const { codeAndStyles } = await onPhone(openHome);
  console.log(`${codeAndStyles.toFixed(1)} kB before the first products, of at most ${LIMIT}`);
  if (codeAndStyles > LIMIT) process.exitCode = 1;
});
