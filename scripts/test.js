/**
 * Every check of the project, or those that are named: `npm test -- lint unit`. Says what each one
 * took, and all that a failing or a named one has to say.
 */
import { spawn } from 'node:child_process';
import { setPriority } from 'node:os';
import { findChromium } from './chromium.js';
import { startStore } from './local-store.js';
import { env, install, root, run } from './prepare.js';

const CHECKS = {
  build: ['node', 'scripts/build.js'],
  'build-dev': ['ng', 'build', '--configuration', 'development'],
  unit: ['ng', 'test'],
  lint: ['eslint', '.', '--max-warnings', '0'],
  types: ['tsc', '-p', 'tsconfig.node.json'],
  format: ['prettier', '--check', '.'],
  store: ['node', '--test', 'store-server/**/*.test.ts'],
  'first-screen': ['node', 'scripts/first-screen.js'],
  e2e: ['playwright', 'test'],
};
/** These take the built program, in a browser. */
const NEEDS = { 'first-screen': ['build'], e2e: ['build', 'build-dev'] };

const names = Object.keys(CHECKS);
const asked = process.argv.slice(2);
const unknown = asked.find((name) => !names.includes(name));
if (unknown) {
  console.error(`There is no check "${unknown}", only ${names.join(', ')}.`);
  process.exit(1);
}
const wanted = asked.length ? asked.flatMap((name) => [name, ...(NEEDS[name] ?? [])]) : names;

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
  const [command, ...args] = CHECKS[name];
  const start = Date.now();
  const child = spawn(command, args, {
    cwd: root,
    env: { ...env, STORE_PORT: port, FORCE_COLOR: '0', NO_COLOR: '1' },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  // Nothing waits for the others: they take what the browser tests leave.
  if (!(name in NEEDS) && !isBuild) setPriority(child.pid, 10);
  let output = '';
  child.stdout.on('data', (data) => (output += data));
  child.stderr.on('data', (data) => (output += data));
  const code = await new Promise((resolve) => child.on('close', resolve));
  count(output);
  if (code) failed.push(name);
  if (code || asked.includes(name)) console.log(`\n${output}\n`);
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
