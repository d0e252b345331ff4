/**
 * Every check of the project, or those that are named: `npm test -- lint unit`. Words after `unit` and
 * `e2e` name files: `npm test -- e2e listings` runs those whose path holds the word. Says what each
 * check took, and all that a failing or a named one has to say.
 */
import { spawn } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { setPriority } from 'node:os';
import { join } from 'node:path';
import { stripVTControlCharacters } from 'node:util';
import { findChromium } from './chromium.js';
import { startStore } from './local-store.js';
import { env, install, root, run } from './prepare.js';

const CHECKS = {
  build: 'node scripts/build.js',
  'build-dev': 'ng build --configuration development',
  unit: 'ng test',
  lint: 'eslint . --max-warnings 0',
  types: 'tsc -p tsconfig.node.json',
  format: 'prettier --check .',
  store: 'node --test "store-server/**/*.test.ts"',
  'first-screen': 'node scripts/first-screen.js',
  e2e: 'playwright test --grep-invert @webkit',
  webkit: `if which WebKitWebDriver xvfb-run; then playwright test --grep @webkit
    else echo 'Left out: this machine lacks the packages webkit2gtk-driver and xvfb.'; fi`,
};
/** These take the built program, in a browser. */
const NEEDS = { 'first-screen': ['build'], e2e: ['build', 'build-dev'], webkit: ['build'] };
/** Words name some of their files. */
const WORDS = { unit: [], e2e: [] };

/** Runs when it is named: the browser of iPhones takes longer than a whole run may. */
const EXTRA = 'webkit';

const names = Object.keys(CHECKS);
const named = [];
for (const word of process.argv.slice(2)) {
  if (names.includes(word)) named.push(word);
  else if (named.at(-1) in WORDS) WORDS[named.at(-1)].push(word);
  else {
    console.error(`There is no check "${word}", only ${names.join(', ')}.`);
    process.exit(1);
  }
}
for (const word of WORDS.unit) {
  CHECKS.unit += ` --include "**/*${word}*.spec.ts" --include "**/*${word}*/**/*.spec.ts"`;
}
if (WORDS.e2e.length) {
  CHECKS.e2e += ` ${WORDS.e2e.join(' ')}`;
  NEEDS.e2e = buildsFor(WORDS.e2e);
}
if (named.length) {
  // In a whole run the builds and the unit tests look at these.
  CHECKS.types += ['app', 'spec']
    .map((part) => ` && ngc -p tsconfig.${part}.json --noEmit`)
    .join('');
}
// Checks that run side by side slow each other down.
if (named.length !== 1) env.PATIENCE = named.length ? '20000' : '60000';
const wanted = named.length
  ? named.flatMap((name) => [name, ...(NEEDS[name] ?? [])])
  : names.filter((name) => name !== EXTRA);

// A fresh machine lacks both: the browser comes while the packages do.
const chromium = wanted.some((name) => name in NEEDS) && findChromium();
install();
run('node', 'scripts/icons.js');

const failed = [];
const tests = { passed: 0, failed: 0 };
const { port, server: store } = await startStore(env, process.env.STORE_PORT);

const running = {};
for (const name of names.filter((name) => wanted.includes(name))) running[name] = check(name);
await Promise.all(Object.values(running));
store.kill();

console.log(failed.length ? `\nFailed: ${failed.join(', ')}` : '\nAll is well.');
console.log(`${tests.passed} passed, ${tests.failed} failed`);
process.exit(failed.length ? 1 : 0);

async function check(name) {
  const isBuild = name.startsWith('build');
  // The browser tests take longest: until they can start, the builds have the machine to themselves.
  if (!isBuild) await Promise.all([running.build, running['build-dev']]);
  if (NEEDS[name]?.some((build) => failed.includes(build))) return;
  if (name in NEEDS) env.CHROMIUM = await chromium;
  const start = Date.now();
  const child = spawn(CHECKS[name], {
    cwd: root,
    env: { ...env, STORE_PORT: port },
    stdio: ['ignore', 'pipe', 'pipe'],
    shell: true,
  });
  // Nothing waits for the others: they take what the browser tests leave.
  if (!(name in NEEDS) && !isBuild) setPriority(child.pid, 10);
  const isNamed = named.includes(name);
  let output = '';
  for (const stream of [child.stdout, child.stderr]) {
    stream.on('data', (data) => {
      const text = stripVTControlCharacters(String(data));
      output += text;
      if (isNamed) process.stdout.write(text);
    });
  }
  const code = await new Promise((resolve) => child.on('close', resolve));
  count(output);
  if (code) failed.push(name);
  if (code && !isNamed) console.log(`\n${output}\n`);
  console.log(`${code ? '✗' : '✓'} ${name} (${Math.round((Date.now() - start) / 1000)} s)`);
}

/** The builds that the browser tests of these words run. */
function buildsFor(words) {
  const files = readdirSync(join(root, 'e2e'), { recursive: true })
    .map((file) => join('e2e', file))
    .filter((file) => file.endsWith('.spec.ts') && words.some((word) => file.includes(word)));
  const isForDevelopers = (file) =>
    /dist-dev|CONTROLS/.test(readFileSync(join(root, file), 'utf8'));
  return NEEDS.e2e.filter((build) =>
    files.some((file) => isForDevelopers(file) === (build === 'build-dev')),
  );
}

/** Adds up what the test runners say at their end, each in its own words. */
function count(output) {
  const number = (pattern) => Number(pattern.exec(output)?.[1] ?? 0);
  tests.passed += number(/^ +Tests .*?(\d+) passed/m) + number(/^ℹ pass (\d+)/m);
  tests.failed += number(/^ +Tests .*?(\d+) failed/m) + number(/^ℹ fail (\d+)/m);
  tests.passed += number(/^ +(\d+) passed \(/m);
  tests.failed += number(/^ +(\d+) failed$/m);
}
