/** Builds the program for customers, under `dist/`. */
import { createHash } from 'node:crypto';
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { install, root, run } from './prepare.js';

const dist = (file) => join(root, 'dist', file);
const change = (file, edit) => writeFileSync(dist(file), edit(readFileSync(dist(file), 'utf8')));

install();
run('node', 'scripts/icons.js');
run('ng', 'build', '--stats-json');

const { outputs } = JSON.parse(readFileSync(dist('browser-stats.json'), 'utf8'));
rmSync(dist('browser-stats.json'));
const fileOf = (source) => Object.keys(outputs).find((file) => outputs[file].entryPoint === source);
const main = fileOf('src/main.ts');

// Browsers that know this line compile the program while it arrives, and not bit by bit as it starts.
change(main, (code) => `//# allFunctionsCalledOnLoad\n${code}`);

// Whoever comes by a product's link would wait for file after file, as each names the next ones.
const files = new Set();
const add = (file) => {
  if (files.has(file) || file === main) return;
  files.add(file);
  for (const { path, kind } of outputs[file].imports) if (kind === 'import-statement') add(path);
};
add(fileOf('src/app/later.module.ts'));
add(fileOf('src/pages/catalogue/produto/produto-container.module.ts'));
const links = [...files].map((file) => `<link rel="modulepreload" href="${file}">`).join('');
change('index.html', (page) => page.replace('<template id="codigo-do-produto">', `$&${links}`));

const page = readFileSync(dist('index.html'), 'utf8');
const hashes = [...page.matchAll(/<script>(.*?)<\/script>/gs)].map(
  ([, code]) => `'sha256-${createHash('sha256').update(code).digest('base64')}'`,
);
console.log(`For the host's policy, the scripts within index.html: ${hashes.join(' ')}`);
