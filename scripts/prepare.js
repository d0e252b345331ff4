/** What both commands need first; runs on any Node from 20 on, with nothing installed yet. */
import { execFileSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));
const bin = join(root, 'node_modules', '.bin');

/** Runs the project's own Node and tools, whatever the machine has. */
export const env = { ...process.env, PATH: bin + delimiter + process.env.PATH };

export function run(command, ...args) {
  execFileSync(command, args, { cwd: root, env, stdio: 'inherit' });
}

/** Installs the packages when there are none or when the lock file is newer. */
export function install() {
  const installed = join(root, 'node_modules', '.package-lock.json');
  const lock = join(root, 'package-lock.json');
  if (existsSync(installed) && statSync(installed).mtime >= statSync(lock).mtime) return;
  console.log('Installing packages…');
  run('npm', 'ci');
}
