/** Every check of the project. Says what each one took, and all that a failing one has to say. */
import { execFileSync, spawn } from 'node:child_process';
import { startStore } from './local-store.js';
import { env, install, root, run } from './prepare.js';

install();
env.CHROMIUM = chromium();
run('node', 'scripts/icons.js');

const failed = [];
const tests = { passed: 0, failed: 0 };

const { port, server: store } = await startStore(env, process.env.STORE_PORT);

await Promise.all([
  check('format', 'prettier', '--check', '.'),
  check('lint', 'eslint', '.', '--max-warnings', '0'),
  check('types of the server and the browser tests', 'tsc', '-p', 'tsconfig.node.json'),
  check('unit tests', 'ng', 'test'),
  check('store tests', 'node', '--test', 'store-server/**/*.test.ts'),
]);
store.kill();
await check('production build', 'ng', 'build');
await check('development build', 'ng', 'build', '--configuration', 'development');
if (!failed.length) await check('browser tests', 'playwright', 'test');

console.log(failed.length ? `\nFailed: ${failed.join(', ')}` : '\nAll is well.');
console.log(`${tests.passed} passed, ${tests.failed} failed`);
process.exit(failed.length ? 1 : 0);

async function check(name, command, ...args) {
  const start = Date.now();
  const child = spawn(command, args, {
    cwd: root,
    env: { ...env, STORE_PORT: port, FORCE_COLOR: '0', NO_COLOR: '1' },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  let output = '';
  child.stdout.on('data', (data) => (output += data));
  child.stderr.on('data', (data) => (output += data));
  const code = await new Promise((resolve) => child.on('close', resolve));
  count(output);
  if (code) {
    failed.push(name);
    console.log(`\n${output}\n`);
  }
  console.log(`${code ? '✗' : '✓'} ${name} (${Math.round((Date.now() - start) / 1000)} s)`);
}

/** Adds up what the test runners say at their end, each in its own words. */
function count(output) {
  const number = (pattern) => Number(pattern.exec(output)?.[1] ?? 0);
  tests.passed += number(/^ +Tests .*?(\d+) passed/m) + number(/^ℹ pass (\d+)/m);
  tests.failed += number(/^ +Tests .*?(\d+) failed/m) + number(/^ℹ fail (\d+)/m);
  tests.passed += number(/^ +(\d+) passed \(/m);
  tests.failed += number(/^ +(\d+) failed$/m);
}

/** The browser of the browser tests: a setting, what the machine has, or Debian's package. */
function chromium() {
  const find = () => {
    for (const name of ['chromium', 'chromium-browser', 'google-chrome', 'chrome']) {
      try {
        return execFileSync('which', [name], { encoding: 'utf8', stdio: 'pipe' }).trim();
      } catch {
        // Not this one.
      }
    }
    return undefined;
  };
  const found = process.env.CHROMIUM ?? find();
  if (found) return found;
  try {
    console.log('Installing Chromium…');
    execFileSync('apt-get', ['update'], { stdio: 'ignore' });
    execFileSync('apt-get', ['install', '-y', 'chromium'], { stdio: 'ignore' });
    return find();
  } catch {
    console.error(
      'The browser tests need Chromium: install it, or name its program in the variable CHROMIUM.',
    );
    process.exit(1);
  }
}
