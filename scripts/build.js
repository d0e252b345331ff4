/** Builds the program for customers, under `dist/`. */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root, run } from './prepare.js';

run('node', 'scripts/icons.js');
run('ng', 'build');

// Browsers that know this line compile the program while it arrives, and not bit by bit as it starts.
const dist = join(root, 'dist');
const main = join(
  dist,
  readdirSync(dist).find((file) => /^main-.*\.js$/.test(file)),
);
writeFileSync(main, `//# allFunctionsCalledOnLoad\n${readFileSync(main, 'utf8')}`);
