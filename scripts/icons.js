/**
 * Makes style sheets of all icons named in `src/styles/icons.json`, and the type of their names. A
 * name leads to its drawing: "round-add" in the open Material set, "pix" in `src/styles/icons/`.
 */
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { optimize } from 'svgo';

const path = (file) => new URL(`../${file}`, import.meta.url);
const { icons: MATERIAL } = JSON.parse(
  readFileSync(path('node_modules/@iconify-json/ic/icons.json'), 'utf8'),
);

/** What the first screen may show: tabs, titles, tiles, toasts. All others come a moment later. */
const FIRST = new Set([
  ...['home', 'home_filled', 'shopping_cart', 'grocery', 'favorite_border', 'list_alt', 'widgets'],
  ...['account_circle', 'inbox', 'sell', 'search', 'cashback'],
  ...['arrow_back', 'chevron_left', 'chevron_right', 'close', 'add', 'minimize', 'delete_outline'],
  ...['check_circle_filled', 'error_filled', 'format_list_bulleted', 'shopping_basket'],
]);

/** Only what draws. */
function readDrawing(name) {
  const own = path(`src/styles/icons/${name}.svg`);
  const drawing = existsSync(own) ? readFileSync(own, 'utf8') : MATERIAL[name]?.body;
  if (!drawing) {
    console.error(
      `src/styles/icons.json: "${name}" is neither in the Material set nor in src/styles/icons/.`,
    );
    process.exit(1);
  }
  return drawing.replace(/<svg[^>]*>|<\/svg>| fill="currentColor"|\n/g, '');
}

const icons = JSON.parse(readFileSync(path('src/styles/icons.json'), 'utf8'));
const names = Object.keys(icons);

const drawings = [...new Set(Object.values(icons))].map((drawing) => {
  const alike = names.filter((name) => icons[name] === drawing);
  return {
    isFirst: alike.some((name) => FIRST.has(name)),
    selector: alike.map((name) => `.icon-${name}`).join(),
    content: readDrawing(drawing),
  };
});

/** Draws the same with fewer digits, in the form that an address in a style sheet may have. */
const shorten = (svg) =>
  optimize(svg, { multipass: true, floatPrecision: 2 })
    .data.replaceAll('"', "'")
    .replaceAll('#', '%23');

/** All in one picture, side by side with a gap: a browser opens a document for each picture. */
function sheet(drawings) {
  const pitch = 32;
  const last = drawings.length - 1;
  const row = drawings.map(
    ({ content }, i) => `<g transform="translate(${i * pitch})">${content}</g>`,
  );
  const width = last * pitch + 24;
  // WebKit takes a picture without a size of its own for as wide as the icon.
  const size = `width="${width}" height="24" viewBox="0 0 ${width} 24"`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" ${size}>${row.join('')}</svg>`;
  const picture = `data:image/svg+xml,${shorten(svg)}`;
  return [
    `${drawings.map(({ selector }) => selector).join()}{mask-image:url("${picture}")}`,
    ...drawings.map(
      ({ selector }, i) => `${selector}{mask-position:${((100 * i) / last).toFixed(2)}%}`,
    ),
  ].join('\n');
}
const sheetOf = (first) => sheet(drawings.filter(({ isFirst }) => isFirst === first));

/** Leaves a file that says so already: another build may be reading it. Tells whether it has changed. */
function write(name, content) {
  const file = path(name);
  if (existsSync(file) && readFileSync(file, 'utf8') === content) return false;
  writeFileSync(file, content);
  return true;
}

write(
  'src/styles/icons.css',
  `[class^='icon-'],[class*=' icon-']{display:inline-block;flex:none;width:1em;height:1em;background:currentColor;mask:linear-gradient(#0000,#0000) 0/auto 100% no-repeat}
${sheetOf(true)}`,
);
write('src/styles/icons-later.css', sheetOf(false));

const type = `/** Made by scripts/icons.js: what can follow "icon-" in a class. */
export type IconName =
${names.map((name) => `  | '${name}'`).join('\n')};
`;
if (write('src/core/icons.ts', type)) {
  console.log('src/core/icons.ts has changed with the list of icons: commit it too.');
  if (process.env.CI) process.exit(1);
}
