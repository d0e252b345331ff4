import { execFileSync, spawn } from 'node:child_process';
import { once } from 'node:events';

/** The one without a window takes a third less time than the others. */
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'chrome',
];

/** The browser of tests and measures: a setting, what the machine has, or Debian's package. */
export async function findChromium() {
  const found = process.env.CHROMIUM ?? find();
  if (found) return found;
  console.log('Installing Chromium…');
  const command = `apt-get update && apt-get install -y ${NAMES[0]}`;
  await once(spawn(command, { shell: true, stdio: 'ignore' }), 'close');
  const installed = find();
  if (installed) return installed;
  console.error('This needs Chromium: install it, or name its program in the variable CHROMIUM.');
  process.exit(1);
}

function find() {
  for (const name of NAMES) {
    try {
      return execFileSync('which', [name], { encoding: 'utf8', stdio: 'pipe' }).trim();
    } catch {
      // Not this one.
    }
  }
  return undefined;
}
