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

/*
 * Each file names the next ones only when it is there. So that all come at once, the start page lists
 * what belongs to a piece of the program, in a template of its own. Gives all files that are there then,
 * with those that were `known` before.
 */
const list = (template, known, ...sources) => {
  const files = new Set(known);
  const add = (file) => {
    if (files.has(file)) return;
    files.add(file);
    for (const { path, kind } of outputs[file].imports) if (kind === 'import-statement') add(path);
  };
  for (const source of sources) add(fileOf(source));
  const links = [...files]
    .filter((file) => !known.has(file))
    .map((file) => `<link rel="modulepreload" href="${file}">`);
  change('index.html', (page) =>
    page.replace(`<template id="${template}">`, `$&${links.join('')}`),
  );
  return files;
};
const first = new Set([main]);
const later = list('codigo-geral', first, 'src/app/later.module.ts');
const produto = 'src/pages/catalogue/produto/produto-container.module.ts';
list('codigo-do-produto', later, produto);
// What most customers open next, the nearest first.
list(
  'codigo-seguinte',
  later,
  'src/pages/cart/carrinho/carrinho-container.module.ts',
  produto,
  'src/pages/catalogue/busca/busca-container.module.ts',
  'src/pages/catalogue/departamentos/classificacao-mercadologica-container.module.ts',
  'src/pages/access/login/login-container.module.ts',
  'src/state/context/cliente/cliente-login.effects.ts',
  'src/state/context/cliente/cliente-celular.effects.ts',
  'src/state/context/termos-uso/termos-uso.effects.ts',
  'src/state/purchase/compra-em-processo/compra-em-processo.effects.ts',
  'src/state/purchase/compra-em-processo/taxa-servico.effects.ts',
  'src/state/delivery/endereco/endereco.effects.ts',
  'src/pages/payment/resumo-compra/resumo-compra-container.module.ts',
  'src/pages/payment/perguntas/perguntas-container.module.ts',
  'src/pages/delivery/entrega-retirada/entrega-retirada-container.module.ts',
  'src/pages/delivery/alterar-entrega-retirada/alterar-entrega-retirada-container.component.ts',
  'src/pages/delivery/alterar-horario/alterar-horario-container.component.ts',
  'src/state/delivery/tipo-entrega/tipo-entrega.effects.ts',
  'src/state/delivery/tipo-entrega/tipo-entrega-selecionada.effects.ts',
  'src/state/purchase/compra-em-processo/criar-compra.effects.ts',
  'src/pages/payment/pagamento/pagamento-container.module.ts',
  'src/pages/payment/forma-pagamento/forma-pagamento-container.module.ts',
);
list('codigo-do-cabecalho', first, 'src/app/layout/site-header.component.ts');

const page = readFileSync(dist('index.html'), 'utf8');
const hashes = [...page.matchAll(/<script>(.*?)<\/script>/gs)].map(
  ([, code]) => `'sha256-${createHash('sha256').update(code).digest('base64')}'`,
);
console.log(`For the host's policy, the scripts within index.html: ${hashes.join(' ')}`);
