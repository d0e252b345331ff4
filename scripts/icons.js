/**
 * Makes style sheets of all icons named in `src/styles/icons.json`, and the type of their names. A
 * name leads to its drawing: "round/add" in the open Material set, "pix" in `src/styles/icons/`.
 */
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

const path = (file) => new URL(`../${file}`, import.meta.url);
const MATERIAL = 'node_modules/@material-design-icons/svg';

/** What the first screen may show: tabs, titles, tiles, toasts. All others come a moment later. */
const FIRST = new Set([
  ...['home', 'home_filled', 'shopping_cart', 'grocery', 'favorite_border', 'list_alt', 'widgets'],
  ...['account_circle', 'inbox', 'sell', 'search', 'cashback'],
  ...['arrow_back', 'chevron_left', 'chevron_right', 'close', 'add', 'minimize', 'delete_outline'],
  ...['check_circle_filled', 'error_filled', 'format_list_bulleted', 'shopping_basket'],
]);

/** Only what draws, in the short form that an address in a style sheet may have. */
function picture(name, drawing) {
  const file = path(
    drawing.includes('/') ? `${MATERIAL}/${drawing}.svg` : `src/styles/icons/${drawing}.svg`,
  );
  if (!existsSync(file)) {
    console.error(`src/styles/icons.json: the icon "${name}" has no picture "${drawing}".`);
    process.exit(1);
  }
  const content = readFileSync(file, 'utf8')
    .replace(/<svg[^>]*>|<\/svg>|<path[^>]*fill="none" d="M0 0h24v24H0[^>]*>|\n/g, '')
    .replaceAll('"', "'")
    .replaceAll('#', '%23');
  return `url("data:image/svg+xml,<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 24 24'>${content}</svg>")`;
}

const icons = JSON.parse(readFileSync(path('src/styles/icons.json'), 'utf8'));
const names = Object.keys(icons);

const drawings = [...new Set(Object.values(icons))].map((drawing) => {
  const alike = names.filter((name) => icons[name] === drawing);
  const selector = alike.map((name) => `.icon-${name}`).join();
  return {
    isFirst: alike.some((name) => FIRST.has(name)),
    rule: `${selector}{--icon:${picture(alike[0], drawing)}}\n`,
  };
});
const rules = (first) =>
  drawings.filter(({ isFirst }) => isFirst === first).map(({ rule }) => rule);

/** Leaves a file that says so already: another build may be reading it. Tells whether it has changed. */
function write(name, content) {
  const file = path(name);
  if (existsSync(file) && readFileSync(file, 'utf8') === content) return false;
  writeFileSync(file, content);
  return true;
}

write(
  'src/styles/icons.css',
  `[class^='icon-'],[class*=' icon-']{display:inline-block;flex:none;width:1em;height:1em;background:currentColor;mask:var(--icon,linear-gradient(#0000,#0000)) center/contain no-repeat}
${rules(true).join('')}`,
);
write('src/styles/icons-later.css', rules(false).join(''));

const type = `/** Made by scripts/icons.js: what can follow "icon-" in a class. */
export type IconName =
${names.map((name) => `  | '${name}'`).join('\n')};
`;
if (write('src/core/icons.ts', type)) {
  console.log('src/core/icons.ts has changed with the list of icons: commit it too.');
  if (process.env.CI) process.exit(1);
}
